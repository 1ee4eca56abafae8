"""What any level needs: geometry with baked light, collision, a walk mesh, grime, and the writer of its files.

Unlike the rest of the kit, everything here is in the game's own space: units, x right, y up, z forward.
"""
