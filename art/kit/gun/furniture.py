"""What a gun is held by: grips, fore-ends, stocks and rails."""
import numpy as np
from ..finishes import BLACK, PARKERISED, POLYMER, RUBBER, WALNUT
from .parts import STOCK, belongs_to

# (height, back, front, half width) of a pistol grip below its top.
GRIP = np.array([(0, -.040, .014, .0135), (-.018, -.034, .009, .0135), (-.051, -.052, 0, .016), (-.091, -.068, -.020, .0155),
                 (-.106, -.068, -.028, .013)])


def pistol_grip(gun, y, top, finish=WALNUT, length=.106, square=2.6):
    """A rifle's grip, raked back below (y, top)."""
    sections = GRIP * (length / .106, 1, 1, 1) + (top, y, y, 0)
    gun.loft("z", [tuple(section) for section in sections], finish, .002, square)


def ribbed(gun, start, end, low, high, half, finish, pitch=.0135, depth=.002, square=2.6):
    """A fore-end with grooves for the fingers."""
    ribs = [(y + dy, low + dip, high - dip, half - dip) for y in np.arange(start + .027, end - .02, pitch)
            for dy, dip in ((0, 0), (pitch * .6, 0), (pitch * .8, depth))]
    gun.loft("y", [(start, low + .006, high - .004, half - .0055), (start + .010, low, high, half), *ribs,
                   (end - .012, low, high, half), (end, low + .007, high - .005, half - .0065)],
             finish, 0, square, sides=14, between=1)


@belongs_to(STOCK)
def butt_pad(gun, y, low, high, half, thickness=.022, finish=RUBBER):
    gun.loft("y", [(y, low, high, half), (y - thickness, low, high, half - .001)], finish, .004, sides=20, between=1)


def accessory_rail(gun, start, end, z, half=.0105, up=1, finish=BLACK):
    """A toothed rail for sights and lights; it stands on the height z, or hangs from it if up is -1."""
    def block(y0, y1, foot, top, width, bevel=0):
        gun.box((-width, y0, min(foot, top)), (width, y1, max(foot, top)), finish, bevel)

    block(start, end, z, z + up * .0035, half * .8, .0006)
    for y in np.arange(start, end - .005, .010):
        block(y, y + .0056, z + up * .0034, z + up * .0068, half)


def fore_grip(gun, y, top, length=.085, radius=.0135, finish=POLYMER):
    """An upright handle under the fore-end, with grooves for the fingers."""
    grooves = [(far, radius - dip) for start in np.arange(.016, length - .014, .012)
               for far, dip in ((start, 0), (start + .008, 0), (start + .010, .0012))]
    gun.lathe((0, y, top), (0, -.04, -1), [(0, radius * .95), (.010, radius), *grooves, (length - .008, radius * 1.06),
                                           (length, radius * .8)], finish, .0006, 14)


def bipod(gun, y, top, length=.15, spread=.014, finish=PARKERISED):
    """Two legs folded forward under the barrel."""
    gun.box((-spread - .004, y - .010, top - .014), (spread + .004, y + .012, top), finish, .0015)
    for side in (-1, 1):
        foot = (side * (spread + .005), y + length, top - .022)
        gun.tube((side * spread, y, top - .010), foot, .0052, finish, sides=10)
        gun.lathe(foot, (0, 1, -.08), [(-.006, .0070), (.012, .0078), (.016, .0050)], RUBBER, .0005, 10)


def chequering(middle, height, half_width=.018, half_height=.038, slope=.36):
    """A mark for both cheeks of a grip that leans by slope: a field of cut diamonds round (middle, height)."""
    def mask(place, normal):
        _, y, z = place
        field = np.hypot((y - middle - (z - height) * slope) / half_width, (z - height) / half_height)
        grooves = np.maximum(np.sin((y + z * .6) * 1100), np.sin((y - z * .6) * 1100)) > .6
        return np.maximum(grooves * (field < 1), np.abs(field - 1) < .04) * (np.abs(normal[0]) > .3) * .8
    return mask
