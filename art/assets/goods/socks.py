"""A knitted Christmas stocking, full to the brim."""
import numpy as np
from scipy.interpolate import PchipInterpolator
from scipy.spatial import cKDTree

from assets.goods._good import Good
from kit.finishes import CANVAS, Finish, GOLD, PLASTIC
from kit.sdf import step

WOOL = Finish((.60, .045, .04), (.74, .16, .12), .95, wear=.1, dirt=.35, grain=CANVAS.grain, streaks=.12, relief=.00012)
FUR = Finish((.87, .86, .82), (.95, .95, .93), .95, wear=0, dirt=.35, streaks=.14, relief=.0004)
good = Good("socks", yaw=12)

leg = [(-.030, 0, .165), (-.030, 0, .140), (-.029, 0, .110), (-.026, 0, .078), (-.015, 0, .050), (.012, 0, .036), (.042, 0, .031),
       (.066, 0, .030), (.080, 0, .031), (.0865, 0, .032)]
thick = [(.026, .034), (.026, .034), (.026, .034), (.027, .036), (.028, .038), (.028, .033), (.028, .030), (.025, .027),
         (.017, .018), (.004, .004)]
good.cord(leg, thick, WOOL, 20, steps=26)

# the cuff: tufts of wool round a roll
chance = np.random.default_rng(2)
rings = []
for z, radius in ((.152, .026), (.150, .034), (.158, .0400), (.170, .0415), (.182, .0415), (.194, .0400), (.201, .035),
                  (.199, .027)):
    tufts = radius + chance.uniform(-.0016, .0022, 40)
    rings.append([(-.030 + r * 1.06 * np.cos(a), r * .84 * np.sin(a), z + chance.uniform(-.0012, .0012))
                  for r, a in zip(tufts, np.linspace(0, 2 * np.pi, 40, endpoint=False))])
good._add(rings, FUR, 0)
loop = [(-.066, 0, .196), (-.074, 0, .212), (-.068, 0, .228), (-.060, 0, .214), (-.060, 0, .196)]
good.cord(loop, .0022, WOOL, 8, steps=20)

# what is in it: a candy cane, a present, a pine twig
STICK = PLASTIC.tinted(.90, .88, .84)
cane = [(-.040, .006, .170), (-.041, .006, .222), (-.038, .006, .240), (-.028, .006, .249), (-.017, .006, .243),
        (-.013, .006, .229)]
good.cord(cane, .0058, STICK, 10, steps=24)
PAPER, BOW = PLASTIC.tinted(.05, .30, .17), GOLD
present = [good.box((-.0165, -.0135, -.02), (.0165, .0135, .024), PAPER, .0012),
           good.box((-.0030, -.0139, -.02), (.0030, .0139, .0246), BOW, .0004),
           good.box((-.0169, -.0030, -.02), (.0169, .0030, .0246), BOW, .0004)]
for turn in (25, 155, -25, -155):
    a = np.radians(turn)
    bow = [(r * np.cos(a), r * np.sin(a), .0245 + h) for r,
           h in ((0, 0), (.006, .008), (.0125, .008), (.0125, .002), (.004, -.0005))]
    present.append(good.cord(bow, (.0016), BOW, 6, steps=12))
for piece in present:
    piece.move(turn=(8, 16, 20)).move((-.008, -.006, .202))
PINE = PLASTIC.tinted(.09, .24, .10)
for side in (-1, 1):
    for i in range(10):
        at = np.array((-.050 - .0004 * i, -.010, .196 + .0034 * i))
        needle = at + np.array((side * .011 - .003, -.004, .009)) * (1 - i / 22)
        good.cord([at, needle], .0009, PINE, 4)


def patches(place, normal):
    heel = step(.034, .031, np.hypot(place[0] + .040, place[2] - .040))
    toe = step(.0575, .0595, place[0] + .004 * np.cos(place[2] * 90))
    return np.maximum(heel, toe) * (place[2] < .09)


def pattern(place, normal):
    """A row of knitted diamonds between two lines."""
    around = np.arctan2(place[1], place[0] + .030) * 10 / np.pi
    z = (place[2] - .122) / .0105
    diamond = (np.abs((around % 1) - .5) * 2 + np.abs(z) < .95) & (np.abs((around % 1) - .5) * 2 + np.abs(z) > .4)
    return (diamond | (np.abs(np.abs(z) - 1.35) < .12)) * (np.hypot(place[0] + .030, place[1]) < .0385) * 1.0


way = PchipInterpolator(range(len(cane)), cane)(np.linspace(0, len(cane) - 1, 90))


def twist(place, normal):
    """The cane's red stripes."""
    far, along = cKDTree(way).query(place.T)
    around = np.arctan2(place[1] - .006, np.hypot(*(place - way[along].T)[::2]) * np.sign(place[0] - way[along][:, 0]))
    return (np.sin(along * .9 + around) > .2) * (far < .0064)


good.write([(patches, (.84, .82, .76)), (pattern, (.88, .86, .80)), (twist, (.72, .04, .04))], scale=1.6, pitch=8, whole=True)
