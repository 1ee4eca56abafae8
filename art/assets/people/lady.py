"""An old lady of the first class, with a stick, a handbag, and a seat that she has paid for. Her clips are inside her own file."""
import numpy as np

from assets.people._person import ClosedHands
from kit.figure import layout, model, motion
from kit.figure.attachment import Attachment, Piece
from kit.figure.clothes import Shoes, Skirt, Top
from kit.figure.finery import Pearls
from kit.figure.glasses import Glasses
from kit.figure.headwear import Hair
from kit.figure.hold import FIST, where
from kit.figure.look import Build, Face, Look
from kit.figure.motion import Step, cycle, gait, pulse, wave
from kit.figure.person import HeadPart
from kit.figure.pose import UPRIGHT
from kit.materials import flat, mix
from kit.paths import content
from kit.sdf import F, Box, clouds, vec

COAT, LEATHER, GOLD, EBONY, SILVER = (.50, .34, .56), vec(.30, .10, .09), vec(.86, .68, .34), vec(.16, .09, .06), vec(.78, .78, .80)

LOOK = Look(
    skin=(.95, .70, .58),
    build=Build(limbs=.86, waist=1.02, shoulders=.88, hips=1.08, neck=.84, hands=.86, bust=.5),
    face=Face(size=1.05, width=.98, length=.98, jaw=.88, chin=.9, brow=.2, nose=.85, nose_width=.9, hook=.5, cheeks=.1, scowl=.3,
              eyes_open=1.1, gape=0, snarl=0, mouth_width=.78, lips=(.66, .20, .24), iris=(.34, .46, .58), brows=(.78, .77, .76)),
    clothes=[Top(COAT, hem=1.0, loose=.014, fitted=True, neckline=.10, collar=.014, torn=0),
             Skirt(COAT, hem=.40, flare=.020, pleats=.004, torn=0), Pearls(), Shoes((.20, .12, .12), top=.15, slim=.88)],
    headwear=[Hair((.88, .88, .90), thick=.015, bun=True), Glasses((.70, .56, .30))],
    gorged=0, blood=0, decay=0, seed=47)

# She leans a little on the stick, and carries the bag on her left forearm.
REST = UPRIGHT.but(at=(-.01, -.01, .935), hips=(4, 0, 0), spine=(5, 0, 0), chest=(6, 0, 0), neck=(6, 0, 0), head=(-10, 0, 0),
                   foot_l=(.09, 0, .085), foot_r=(.10, .03, .085), knee=4,
                   hand_r=(.07, .20, -.43), elbow_r=(.7, -1, -.2), wrist_r=(0, 0),
                   hand_l=(-.02, .27, -.27), elbow_l=(.6, -.6, -1), wrist_l=(0, 20))
HAND, HAND_TURN = where(REST, "R Hand")
FOREARM_TURN = where(REST, "L Forearm")[1]
KNOB = np.array(FIST)
LENGTH = (HAND + HAND_TURN.apply(KNOB))[2]


def upright(turn, origin):
    """The same axes as the world's in that pose, for what hangs straight down in it."""
    matrix = turn.as_matrix().astype(F)
    return lambda p: matrix @ (p - np.array(origin, F)[:, None])


def stick(p):
    q = upright(HAND_TURN, KNOB)(p)
    shaft = np.maximum(np.hypot(q[0], q[1]) - F(.0125), np.maximum(q[2], -q[2] - F(LENGTH)))
    return np.minimum(shaft, Box((0, .005, .004), (.016, .062, .016), .014)(q))


def stick_paint(p, _normal):
    q = upright(HAND_TURN, KNOB)(p)
    return mix(flat(EBONY, p.shape[1]), SILVER, ((q[2] > -.07) * (q[2] < -.03) + (q[2] < F(.03 - LENGTH))).astype(F))


BAG = (0, 0, -.15)


def bag(p):
    q = upright(FOREARM_TURN, BAG)(p)
    body = Box((0, 0, -.22), (.050, .125, .085), .02)(q)
    loops = np.abs(np.hypot(q[1] / F(.085), (q[2] + F(.14)) / F(.155)) - 1) * F(.09) - F(.009)
    return np.minimum(body, np.max([loops, np.abs(q[0]) - F(.012), F(-.15) - q[2]], 0))


def bag_paint(p, _normal):
    q = upright(FOREARM_TURN, BAG)(p)
    clasp = (np.abs(q[2] + F(.142)) < .010) + (np.hypot(q[1], q[2] + F(.155)) < .022)
    return mix(flat(LEATHER, p.shape[1]) * (1 + clouds(p, .04, 48) * F(.12)), GOLD, np.minimum(clasp, 1).astype(F))


def stand(t):
    glance = pulse(t, .3, .1) - pulse(t, .7, .1)
    return REST.plus(at=(.005 * wave(t), 0, 0), chest=(wave(2 * t), 0, 3 * glance), head=(0, 0, 22 * glance))


def walk(t):
    """Small steps, her back as straight as it still gets; the stick goes ahead with the left foot."""
    dip, sway = -wave(2 * t, .17), wave(t, -.03)
    return REST.plus(at=(.010 * sway, 0, -.008 + .008 * dip), hips=(0, -2 * sway, -3 * wave(t, .25)), spine=(0, 2 * sway, 0),
                     chest=(0, 0, 3 * wave(t, .25)), head=(wave(2 * t), -sway, 0),
                     hand_r=(0, .09 * wave(t, .25), .015 + .025 * wave(t, .05)), hand_l=(0, 0, .008 * dip))


def scold(t):
    """She ducks for nobody. She shakes her stick at whoever shot."""
    shake = wave(6 * t)
    return REST.plus(chest=(-6, 0, 6), head=(2, 0, 5 * wave(2 * t))).but(
        hand_r=(.10, .34 + .02 * shake, .10 + .05 * shake), elbow_r=(1, 0, -.8), wrist_r=(0, 40), jaw=3 + 3 * wave(5 * t))


body = ClosedHands(LOOK)
things = Attachment(LOOK, [Piece("R Hand", stick, stick_paint), Piece("L Forearm", bag, bag_paint)], (-1.1, -.60, -.10), (.9, .60, 1.4),
                    layout.SHORT_STRIP, (420, 130, 50))
body.rectangle, body.triangles = layout.BODY_ABOVE_STRIP, np.subtract(body.triangles, things.triangles)
lady = model.build([body, things, HeadPart(LOOK)], body.skeleton, "lady")
motion.add_clips(lady, {
    "Stand": cycle(6, stand),
    "Walk": gait(1.2, 1.0, Step(0, .66, .035, out=.08, heel=7, push=20), Step(.5, .66, .035, out=.08, heel=7, push=20), walk),
    "Scold": cycle(2, scold)})
lady.save(content("Models/Person/lady.glb"))
