"""A giant of a lumberjack, a chain saw grown into the stump of his left arm and a belt of grenades across his chest."""
import numpy as np

from assets.zombies._zombie import make
from kit.figure import layout
from kit.figure.anatomy import Anatomy, BodyPoints
from kit.figure.attachment import Attachment, Piece
from kit.figure.cloth import band
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Belt
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Gash, Look, Wound
from kit.figure.proportions import Stretch
from kit.figure.straps import Strap
from kit.materials import flat, mix
from kit.sdf import F, Ball, Box, clouds, noise, step, vec

ENGINE, ORANGE = vec(.16, .16, .17), vec(.62, .26, .08)
BAR_END = -.78


def engine(p):
    block = np.minimum(Box((0, .010, -.045), (.072, .098, .125), .022)(p), Box((.05, .02, .0), (.050, .060, .070), .02)(p))
    handle = np.abs(np.hypot(p[1] + F(.055), (p[2] + F(.02)) * F(.8)) - F(.105)) - F(.012)
    handle = np.maximum(np.maximum(handle, np.abs(p[0] + F(.01)) - F(.014)), p[1] + F(.05))
    vents = np.maximum(np.abs(p[2] % F(.024) - F(.012)) - F(.004), F(.060) - p[0])
    return np.minimum(np.maximum(block, -vents), handle)


def engine_paint(p, normal):
    colour = mix(flat(ORANGE, p.shape[1]), ENGINE, np.maximum(step(-.01, .01, -p[1] - F(.02)), step(.068, .074, np.abs(p[0]))))
    worn = step(.5, 1.2, clouds(p, .05, 231, 4))
    return mix(mix(colour, vec(.40, .36, .33), worn * F(.7)), vec(.16, .03, .025), step(.1, 1.1, noise(p, .05, 232)) * F(.8))


def bar_outline(p):
    """Distance from the edge of the guide bar, which ends in a half circle."""
    tip = np.minimum(p[2] - F(BAR_END + .062), 0)
    return np.hypot(p[1] - F(.005), tip) - F(.062)


def bar(p):
    edge = bar_outline(p)
    teeth = np.where((p[2] % F(.036)) < F(.020), F(.014), F(.002))
    chain = np.maximum(np.abs(p[0]) - F(.0085), np.maximum(edge - teeth, F(-.010) - edge))
    return np.maximum(np.minimum(np.maximum(np.abs(p[0]) - F(.0060), edge), chain), p[2] + F(.14))


def bar_paint(p, normal):
    edge = bar_outline(p)
    colour = mix(flat((.37, .37, .36), p.shape[1]), vec(.24, .16, .11), step(-.2, 1.2, clouds(p, .06, 233, 4)) * F(.8))
    colour = mix(colour, vec(.10, .10, .11), step(-.012, -.008, edge))
    gore = step(-.9, 1.2, clouds(p, .05, 234, 5) + step(-.4, BAR_END, p[2]) * F(.9) + step(-.02, 0, edge) * F(.5) - F(.3))
    return mix(colour, vec(.21, .035, .028), gore * F(.85))


LOOK = Look(
    skin=(.56, .50, .42),
    build=Build(limbs=1.35, waist=1.12, shoulders=1.25, hips=1.12, neck=1.45, hands=1.2, belly=.25, arms_out=6),
    face=Face(size=1.06, width=1.06, length=1.05, jaw=1.4, chin=1.6, brow=2, nose=.9, nose_width=1.4, cheeks=-.1, beard=1,
              gape=1.3, torn_cheek=-1, scowl=1.8, iris=(1, .55, .22), gashes=[Gash((.02, .095), (.062, .01), .010)]),
    clothes=[Top((.42, .15, .12), "plaid", sleeves=(.62, .26), hem=.95, loose=.009, torn=.8),
             Trousers((.25, .24, .20), loose=.014, torn=.5), Belt((.11, .08, .05), over=.022), Strap((.17, .12, .08)),
             Shoes((.17, .12, .08), top=.26, slim=1.2)],
    headwear=[Hair((.20, .12, .07), thick=.005, bald=.5, mange=.5)],
    proportions={"Spine": Stretch(1.08, 1.15, 1.15), "Spine1": Stretch(1.15, 1.3, 1.25, lean=14),
                 "Neck": Stretch(.85, 1.3, 1.3, lean=10),
                 "Clavicle": Stretch(1.15, 1.25, 1.2), "UpperArm": Stretch(1.15, 1.25, 1.25),
                 "Forearm": Stretch(1.15, 1.3, 1.3),
                 "Hand": Stretch(1.2, 1.2, 1.2), "Thigh": Stretch(1.05, 1.2, 1.2), "Calf": Stretch(1.05, 1.2, 1.2),
                 "Foot": Stretch(1.1, 1.2, 1.2)},
    wounds=[Wound((.44, -.03, 1.06), .045)],
    seed=27)


def grenade(x):
    """One that hangs on the bandolier, so far to his left."""
    height, reach = Strap.height(x), np.linspace(-.4, 0, 400, dtype=F)
    line = np.stack([np.full(400, x, F), reach, np.full(400, height, F)])
    surface = reach[np.argmax(BodyPoints(Anatomy(LOOK), line).drape < .030)]
    centre = vec(x, surface - .020, height) - Anatomy(LOOK).skeleton.bind_pose()["Spine1"][0].astype(F)

    def shape(p):
        q = p - centre[:, None]
        cap = np.maximum(np.hypot(q[0], q[1]) - F(.012), np.abs(q[2] - F(.046)) - F(.012))
        lever = np.maximum(np.abs(q[0]) - F(.006), np.maximum(np.abs(q[1] + F(.030)) - F(.004),
                                                              np.abs(q[2] - F(.024)) - F(.030)))
        return np.min([Ball(centre, (.031, .031, .042))(p), cap, lever], 0)

    def paint(p, normal):
        q = p - centre[:, None]
        grooves = np.maximum(band(q[2] % F(.020), .010, .002), band(np.arctan2(q[0], q[1]) % F(.785), .39, .05))
        colour = flat((.16, .18, .12), p.shape[1]) * (1 - F(.5) * grooves * (np.abs(q[2]) < .034))
        return mix(colour, vec(.33, .32, .30), np.maximum(step(.036, .040, q[2]),
                                                          step(-.027, -.029, q[1]) * (np.abs(q[0]) < .007)))

    return Piece("Spine1", shape, paint)


SAW = Piece("L Hand", engine, engine_paint), Piece("L Hand", bar, bar_paint)


def arms(look):
    """The saw, and the grenades on the bandolier."""
    return Attachment(look, [*SAW, *map(grenade, (-.110, -.040, .030, .100))], (-.20, -.36, .24), (1.06, .16, 1.46), layout.STRIP,
                      (1250, 330, 50))


if __name__ == "__main__":
    make("msthrower_saw", LOOK, arms(LOOK))
