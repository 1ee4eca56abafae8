"""Ammunition that is seen both in a gun and flying from it."""
from kit.finishes import BRASS, PLASTIC, STEEL


def shotgun_shell(kit, base, way, bone=None, hull=PLASTIC):
    kit.lathe(base, way, [(0, .0112), (.0016, .0112), (.002, .0103), (.015, .0103)], BRASS, bone, sides=12)
    kit.lathe(base, way, [(.015, .010), (.059, .010), (.061, .0085), (.059, .007)], hull, bone, sides=12)
    kit.lathe(base, way, [(-.0003, .003), (.001, .003)], STEEL, bone, sides=8)
