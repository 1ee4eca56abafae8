"""Magazines and ammunition. What moves in a reload is made inside gun.moving()."""
import numpy as np
from ..finishes import BLUED, BRASS, COPPER, PARKERISED, PLASTIC, STEEL
from .frames import AHEAD
from .parts import BULLET, CLIP, belongs_to


@belongs_to(CLIP)
def magazine(gun, top, length, lean=0, bend=0, depth=.064, half=.0115, ribs=(), finish=PARKERISED, floor=BLUED):
    """Hangs down from the middle of its mouth (y, z), leaning forward by degrees and bending by more on the way.

    ribs are shares of its depth, from front to back."""
    turns = np.radians(np.linspace(lean, lean + bend, round(bend / 5) + 1 if bend else 2))
    step = length / (len(turns) - 1)
    ways = np.column_stack([np.sin(turns), -np.cos(turns)])
    middle = np.array(top) + np.vstack([(0, 0), np.cumsum((ways[1:] + ways[:-1]) / 2 * step, 0)])
    ahead = np.column_stack([np.cos(turns), np.sin(turns)]) * depth / 2

    def strip(front, back, first=0, last=None):
        return [*map(tuple, (middle + ahead * front)[first:last]), *map(tuple, (middle + ahead * back)[first:last][::-1])]

    gun.plate(strip(1, -1), -half, half, finish, .0025, 2)
    for share in ribs:
        gun.plate(strip(share + .09, share - .09, 1 if bend else 0), -half - .0017, half + .0017, finish, .0014)
    end = [middle[-1] + ahead[-1] * side * 1.08 + ways[-1] * down for side,
           down in ((1, -.005), (-1, -.005), (-1, .002), (1, .002))]
    gun.plate([tuple(point) for point in end], -half - .002, half + .002, floor)


@belongs_to(BULLET)
def cartridge(gun, base, length=.056, radius=.0055, way=AHEAD, bullet=BRASS):
    """A bottlenecked round, such as the one on top of a magazine."""
    gun.lathe(base, way, [(0, radius), (length * .57, radius * .91), (length * .68, radius * .73)], BRASS, sides=10)
    gun.lathe(base, way, [(length * .66, radius * .70), (length * .85, radius * .55), (length, radius * .18)], bullet, sides=10)


@belongs_to(BULLET)
def pistol_round(gun, base, way=AHEAD):
    gun.lathe(base, way, [(0, .0056), (.019, .0056)], BRASS, sides=10)
    gun.lathe(base, way, [(.018, .0054), (.024, .0046), (.028, .002)], COPPER, sides=10)


@belongs_to(BULLET)
def shotgun_shell(kit, base, way, hull=PLASTIC):
    kit.lathe(base, way, [(0, .0112), (.0016, .0112), (.002, .0103), (.015, .0103)], BRASS, sides=12)
    kit.lathe(base, way, [(.015, .010), (.059, .010), (.061, .0085), (.059, .007)], hull, sides=12)
    kit.lathe(base, way, [(-.0003, .003), (.001, .003)], STEEL, sides=8)
