"""The Wolf King: once a captain, of whose coat some rags, the braid and the buttons are left."""
from dataclasses import dataclass

import numpy as np
from scipy.spatial.transform import Rotation

from assets.bosses._boss import laid_out, write_model
from assets.zombies.mshunter_hood import Tails
from kit.figure.canine import CanineHead, CanineLook
from kit.figure.cloth import band
from kit.figure.clothes import Top, Trousers
from kit.figure.gear import BRASS, Belt
from kit.figure.look import Build, Face, Look, Wound
from kit.figure.part import Part, Transplant
from kit.figure.person import BodyPart
from kit.figure.proportions import Reshaped, Stretch
from kit.materials import flat, mix
from kit.sdf import F, Loft, blend, clouds, noise, step, unit, vec

SCALE = 1.80
FUR, SILVER, NAVY = vec(.215, .205, .225), vec(.60, .59, .60), (.150, .190, .330)
TAIL = {"Tail": ("Pelvis", (0, .085, .015)), "Tail1": ("Tail", (0, .115, -.130)), "Tail2": ("Tail1", (0, .070, -.190))}
# Where the canine head sits, how large it is, and the hinge of its jaw, counted from the bone of the head.
SKULL, HEAD_SIZE, HINGE = vec(0, -.055, 1.690), 1.58, (0, -.065, -.012)


def pelt(p, silver):
    """Black strands with silver tips."""
    strands = noise(p, .012, 411, (1, 1, 5)) * F(.22) + noise(p, .004, 412, (1, 1, 6)) * F(.14)
    grey = np.clip(silver + strands * F(.75) + clouds(p, .10, 413, 3) * F(.16), 0, 1)
    return mix(flat(FUR, p.shape[1]), SILVER, grey) * (1 + strands)


def tufts(p):
    """0..1: high on a lock of fur that hangs down."""
    return 1 - np.minimum(np.abs(noise(p, .050, 414, (1, 1, 3.2))) * F(1.1), 1)


@dataclass
class Fur:
    """Short on belly and limbs, and a mane that runs down from the skull between the shoulders."""
    MANE = Loft((0, .050, 1.22), (0, .060, 1.74), [(0, .075, .070), (.3, .170, .135), (.55, .195, .165), (.8, .165, .170),
                                                   (1, .100, .115)])

    def _mane(self, at):
        return step(.010, -.012, self.MANE(at.half) - (at.skin + F(.01)))

    def distance(self, at):
        sleeves = step(.35, .75, at.down_arm) * at.on_arm
        feathers = sleeves * step(-.02, .04, at.y) * F(.014) + step(.80, .55, at.z) * step(.12, .30, at.z) * step(.0, .05,
                                                                                                                  at.y) * F(.014)
        bare = at.on_arm * step(.93, 1.03, at.down_arm)
        locks = tufts(at.p)
        short = at.skin - (F(.009) + feathers) * (F(.42) + F(.58) * locks) * (1 - bare) + bare * F(.004)
        return blend(short, self.MANE(at.half) + (1 - locks) * F(.042), F(.02))

    def paint(self, at):
        belly = step(.0, -.08, at.y) * step(.14, .04, at.x) * (1 - at.on_arm)
        colour = pelt(at.p, F(.16) + self._mane(at) * F(.50) + belly * F(.2) - step(1.58, 1.68, at.z) * F(.3))
        return colour * (F(.70) + F(.36) * tufts(at.p))


@dataclass
class Epaulettes:
    """Gold braid on both shoulders, half torn off on the right."""

    def _plate(self, at):
        q = at.half - at.anatomy.shoulder[:, None] - vec(-.012, .002, .052)[:, None]
        return q, np.hypot(q[0] / F(.078), q[1] / F(.066))

    def distance(self, at):
        q, wide = self._plate(at)
        board = np.maximum((wide - 1) * F(.066), np.abs(q[2] + q[0] * F(.42)) - F(.011))
        fringe = np.maximum(np.abs((wide - 1) * F(.066)) - F(.010),
                            np.abs(q[2] + q[0] * F(.42) + F(.030)) - F(.034) - noise(at.p, .012, 415) * F(.006))
        return np.minimum(board, np.maximum(fringe, F(-.02) - q[0]))

    def paint(self, at):
        q, wide = self._plate(at)
        cords = F(.72) + F(.30) * np.sin(np.arctan2(q[1], q[0]) * F(46)) * (wide > .85)
        return BRASS[:, None] * F(.85) * cords * (1 + clouds(at.p, .03, 416) * F(.18))


class Coat(Top):
    """Two rows of buttons, braid across the chest."""

    def paint(self, at):
        colour = super().paint(at)
        front = (at.y < 0) * (1 - at.on_arm)
        braid = band(at.z % F(.052), .026, .0055) * (at.x > .030) * (at.x < .100) * (at.z > 1.10) * (at.z < 1.36) * front
        button = band(np.hypot(at.x - F(.102), at.z % F(.052) - F(.026)), 0, .0085) * (at.z > 1.10) * (at.z < 1.36) * front
        cuff = band(at.down_arm, .80, .016) * (at.on_arm > .5)
        return mix(colour, BRASS * F(.8), np.maximum(np.maximum(braid, button), cuff))


class Brush(Part):
    """The tail."""
    bounds, cell, triangles = ((-.16, .00, .38), (.16, .52, 1.14)), .004, (520, 180, 70)
    ROOT = Loft((0, .075, .985), (0, .205, .845), [(0, .036, .036), (.5, .052, .054), (1, .074, .076)], front=(0, 0, 1))
    MIDDLE = Loft((0, .205, .845), (0, .275, .655), [(0, .074, .076), (.6, .092, .094), (1, .084, .086)], front=(0, -1, 0))
    TIP = Loft((0, .275, .655), (0, .300, .455), [(0, .084, .086), (.5, .056, .058), (1, .006, .006)], front=(0, -1, 0))

    def distance(self, p):
        body = blend(blend(self.ROOT(p), self.MIDDLE(p), F(.03)), self.TIP(p), F(.03))
        return body + (1 - tufts(p)) * F(.016) - F(.004)

    def colour(self, p, normal, occlusion):
        return pelt(p, F(.15) + step(.60, .48, p[2]) * F(.5)) * (F(.70) + F(.36) * tufts(p)) * occlusion

    def weights(self, p):
        first, second, third = step(.990, .940, p[2]), step(.90, .79, p[2]), step(.71, .60, p[2])
        return {"Pelvis": 1 - first, "Tail": first - second, "Tail1": second - third, "Tail2": third}

    def chart(self, p):
        return (p[0] > 0).astype(int)


class Wolf(BodyPart):
    """The body of a man with claws and a tail. Its feet are so long that it stands on its toes."""

    def __init__(self):
        super().__init__(LOOK)
        bones = self.anatomy.skeleton
        bones["Jaw"].offset = np.array(HINGE)
        self.tailless = Reshaped(bones, LOOK.proportions)
        for name, (parent, offset) in TAIL.items():
            bones.add(name, parent, offset)
        self.skeleton = Reshaped(bones, LOOK.proportions)
        self.bounds = (-.80, -.42, -.03), (.80, .30, 1.70)
        self._grow_claws()

    def _grow_claws(self):
        anatomy = self.anatomy
        joints = [finger for finger, _ in anatomy.fingers]
        for last in (joints[1], joints[3], joints[5], joints[7], joints[9]):
            way = unit(last.axis + anatomy.palm_way * F(.35))
            tip = last.a + last.axis * F(last.length)
            claw = Loft(tip - last.axis * F(.012), tip + way * F(.052), [(0, .0085, .0085), (.5, .0062, .0070),
                                                                         (1, .0012, .0012)], front=anatomy.palm_way)
            anatomy.fingers.append((claw, .003))
        anatomy.tips = [finger.a + finger.axis * F(finger.length * .6) for finger, _ in anatomy.fingers[-5:]]


LOOK = Look(
    skin=(.20, .17, .17),
    build=Build(limbs=1.30, waist=.90, shoulders=1.26, hips=.94, neck=1.5, hands=1.12, bony=.2, arms_out=4),
    face=Face(),
    clothes=[Fur(), Trousers((.50, .46, .38), length=(.42, .30), loose=.012, torn=1.0),
             Coat(NAVY, sleeves=(.86, .34), hem=1.0, loose=.019, gap=.030, neckline=.12, collar=0, buttons=False, torn=1.0),
             Tails(NAVY, hem=.50, flare=.035, pleats=.012, torn=1), Belt((.24, .15, .08), over=.034), Epaulettes()],
    headwear=[],
    proportions={"Spine": Stretch(1.05, 1.0, 1.0), "Spine1": Stretch(1.15, 1.36, 1.36, lean=14),
                 "Clavicle": Stretch(1.1, 1.2, 1.2), "UpperArm": Stretch(1.26, 1.22, 1.22),
                 "Forearm": Stretch(1.36, 1.22, 1.22), "Hand": Stretch(1.55, 1.35, 1.35),
                 "Neck": Stretch(.95, 1.25, 1.25, lean=16), "Thigh": Stretch(1.0, 1.30, 1.34), "Calf": Stretch(.92, 1.02, 1.06),
                 "Foot": Stretch(1.1, 1.45, 1.95)},
    wounds=[Wound((-.11, -.09, 1.15), .035)],
    blood=.5, gorged=0, seed=44)
CANINE = CanineLook(fur=tuple(FUR), markings=(.34, .32, .31), skin=(.24, .19, .19), eyes=(1, .72, .16), mange=0, blood=1.1,
                    decay=1, seed=44)


def head():
    skull = vec(0, -.530, .806)
    return Transplant(CanineHead(CANINE), SKULL - skull * F(HEAD_SIZE), Rotation.identity(), HEAD_SIZE,
                      {"Neck": "Neck", "Head": "Head", "Jaw": "Jaw"}, None)


if __name__ == "__main__":
    body = Wolf()
    write_model("ms_wolfking", [laid_out(body, (0, 0, 1024, 672), (7400, 2100, 950)), laid_out(Brush(), (560, 680, 464, 344),
                                                                                               (900, 280, 110)),
                                laid_out(head(), (0, 680, 552, 344), (3300, 800, 280))], body.skeleton, SCALE)
