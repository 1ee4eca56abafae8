"""Streets: houses, wrecks and furniture from flat pieces, with baked light, collision and a walkable surface.

Unlike the rest of the kit, everything here is in the game's own space: units, x right, y up, z forward.
"""
