"""A day's ration: a strapped carton, a tin and a flask."""
import numpy as np

from assets.goods._good import Good
from kit.finishes import CANVAS, PLASTIC, STAINLESS, STEEL, Finish
from kit.marks import polygon, stamp
from kit.sdf import step
from kit.typefaces import CAPTION, inked

CARTON = Finish((.50, .38, .24), (.66, .55, .40), .9, wear=.7, dirt=.6, streaks=.10, relief=.00003)
LABEL = Finish((.16, .27, .15), (.62, .60, .52), .7, wear=.5, dirt=.5)
UP = (0, 0, 1)
good = Good("energypackB", yaw=26)

# carton with its flaps and straps
W, D, H = .088, .046, .150
good.box((-W, -D, 0), (W, D, H), CARTON, .0022)
for x0, x1 in ((-W - .0012, -.0012), (.0012, W + .0012)):
    good.box((x0, -D - .0012, H - .001), (x1, D + .0012, H + .0022), CARTON.shaded(1.06), .0008)
STRAP = CANVAS.tinted(.22, .26, .15)
good.box((-W - .0022, -.0115, -.0005), (W + .0022, .0115, H + .0040), STRAP, .0012)
good.box((.030, -D - .0024, -.0005), (.050, D + .0024, H + .0046), STRAP, .0012)
good.box((.0265, -D - .0062, .098), (.0535, -D - .0015, .122), STEEL, .002, 2)
good.box((.0315, -D - .0072, .103), (.0485, -D - .0058, .117), STRAP, .0006)

# the tin, with beads and a ring pull
TIN = (-.052, -.086)
tin = [(0, .0330), (.0015, .0345), (.0050, .0345), (.0062, .0332)]
tin += [(z + dz, .0332 - dr) for z in (.010, .060) for dz, dr in ((0, 0), (.002, .0009), (.004, 0))]
tin = sorted(tin) + [(.0700, .0332), (.0712, .0346), (.0752, .0346), (.0758, .0330), (.0735, .0322)]
good.lathe((*TIN, 0), UP, tin, STAINLESS, sides=40)
good.lathe((*TIN, .0165), UP, [(0, .0334), (.0005, .0337), (.0405, .0337), (.041, .0334)], LABEL, sides=40)
ring = [(TIN[0] + .0095 * np.cos(a) + .008, TIN[1] + .0075 * np.sin(a), .0752) for a in np.linspace(0, 2 * np.pi, 17)[:-1]]
good.cord(ring, .0011, STEEL, 6, closed=True)
good.lathe((TIN[0] - .0045, TIN[1], .0730), UP, [(0, .0035), (.0022, .0035), (.0028, .0022)], STEEL, sides=12)

# the flask
FLASK = (.036, -.080)
flask = [(0, .0180), (.002, .0205), (.075, .0205), (.086, .0170), (.093, .0105), (.100, .0105)]
good.lathe((*FLASK, 0), UP, flask, PLASTIC.tinted(.12, .30, .42), sides=28)
good.lathe((*FLASK, .098), UP, [(0, .0118), (.001, .0126), (.014, .0126), (.0155, .0112)], PLASTIC.tinted(.90, .55, .07),
           sides=20)

BOLT = polygon((.10, .5), (-.30, -.06), (-.04, -.06), (-.14, -.5), (.30, .10), (.02, .10))
INK, CREAM, YELLOW = (.12, .10, .07), (.88, .84, .70), (.95, .70, .10)


def round_tin(shape, height, size):
    """Printed on the side that faces the viewer."""
    def mask(place, normal):
        x, y = place[0] - TIN[0], place[1] - TIN[1]
        around = np.arctan2(x, -y) - .35
        return shape(around * .0337 / size, (place[2] - height) / size) * (np.abs(around) < 1.3) * (np.hypot(x, y) < .036)
    return mask


marks = [(stamp(inked("RATION"), (-.022, -D, .125), (0, -1, 0), .018, worn=.35), INK),
         (stamp(inked("24 H  3600 KCAL", CAPTION), (-.022, -D, .103), (0, -1, 0), .0085, worn=.35), INK),
         (stamp(BOLT, (W, .026, .10), (1, 0, 0), .045, worn=.35), INK),
         (stamp(BOLT, (W, -.029, .10), (1, 0, 0), .03, worn=.35), INK), (round_tin(inked("BEEF"), .044, .0135), CREAM),
         (round_tin(inked("IN ITS OWN GRAVY", CAPTION), .0305, .0048), CREAM),
         (lambda place, normal: step(.0004, 0, np.abs(place[2] - .0235) - .0014)
          * (np.hypot(place[0] - TIN[0], place[1] - TIN[1]) < .036), YELLOW)]
good.write(marks, scale=1.7, pitch=18)
good.show_large()
