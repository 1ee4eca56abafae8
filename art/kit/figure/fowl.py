"""Hens: their skeleton, body and pose. A hen is one closed surface; it bursts as a whole."""
from dataclasses import dataclass

import numpy as np

from ..materials import flat, mix
from ..sdf import F, Ball, Loft, clouds, noise, step, vec
from . import quadruped
from .beast import Beast, BeastPoints, Flesh
from .flesh import OLD_BLOOD, complexion, meat, soiled
from .ik import euler, in_world
from .layout import TEXTURE_SIZE
from .skeleton import SIDES

UP = 0, 0, 1
SKELETON = quadruped.skeleton({
    "Pelvis": (None, (0, .02, .36)), "Neck": ("Pelvis", (0, -.10, .42)), "Head": ("Neck", (0, -.175, .57)),
    "Tail": ("Pelvis", (0, .13, .42)), "L Wing": ("Pelvis", (.088, -.06, .43)), "L Thigh": ("Pelvis", (.055, .02, .31)),
    "L Calf": ("L Thigh", (.062, .050, .185)), "L Foot": ("L Calf", (.062, .005, .026))}, root="Hen")
JOINTS = {name: position for name, (position, _) in SKELETON.bind_pose().items()}
EYE, EYE_RADIUS = vec(.0285, -.203, .580), .0095


@dataclass
class HenLook:
    feathers: tuple
    tips: tuple             # the colour of wing tips and tail
    skin: tuple
    comb: tuple = (.50, .05, .05)
    legs: tuple = (.66, .50, .20)
    eyes: tuple = (1, .86, .42)
    bald: float = .3        # how much of the plumage has fallen out
    blood: float = 1
    decay: float = 1
    seed: int = 0


class Hen(Beast):
    bounds, cell = ((-.17, -.30, -.004), (.17, .37, .68)), .0032
    triangles, rectangle, occlusion_reach = (4600, 2400, 1100), (0, 0, TEXTURE_SIZE, TEXTURE_SIZE), .5
    joint_softness, joint_reach = .008, .04

    def __init__(self, look):
        self.look = look
        self.comb = [Ball((0, y, z), (.0075, .018, high)) for y, z, high in
                     ((-.215, .612, .022), (-.192, .624, .030), (-.166, .618, .028), (-.145, .600, .020))]
        self.comb.append(Ball((.011, -.222, .532), (.0075, .012, .026)))
        self.beak = Loft((0, -.212, .574), (0, -.268, .556), [(0, .017, .016), (.55, .011, .011), (1, .003, .004)], UP)
        self.limbs = list(self._shank())
        super().__init__(SKELETON, [*self._trunk(), *self._head(), *self._wing(), *self._thigh(), *self.limbs])

    @staticmethod
    def _trunk():
        body = Loft((0, .17, .40), (0, -.135, .365), [(0, .030, .035, .015), (.22, .078, .080), (.55, .102, .112, -.012),
                                                      (.85, .078, .092, .002), (1.02, .034, .050, .014)], UP)
        plume = [(0, .030, .034), (.4, .017, .036), (.85, .010, .030), (1, .005, .012)]
        return [Flesh("Pelvis", body), *(Flesh("Tail", Loft((0, .12, .42), end, plume, UP), .02)
                                         for end in ((.012, .23, .63), (.020, .30, .55), (.016, .32, .45)))]

    def _head(self):
        neck = Loft((0, -.070, .39), JOINTS["Head"], [(-.1, .066, .074), (.35, .045, .052), (.8, .032, .036), (1.05, .029, .031)])
        return [Flesh("Neck, Head", neck, .05), Flesh("Head", Ball((0, -.188, .577), (.030, .041, .034)), .015),
                *(Flesh("Head", part, .004) for part in self.comb), Flesh("Head", self.beak, .004),
                Flesh("Head", Ball(EYE, EYE_RADIUS), .002)]

    @staticmethod
    def _wing():
        wing = Loft((.092, -.075, .41), (.118, .175, .345), [(0, .014, .034), (.3, .020, .066, -.004), (.7, .014, .056, -.012),
                                                             (.95, .008, .026, -.022), (1.04, .004, .010, -.026)], UP)
        return [Flesh("L Wing", wing, .006)]

    @staticmethod
    def _thigh():
        thigh = Loft(JOINTS["L Thigh"], JOINTS["L Calf"], [(-.1, .040, .056), (.4, .034, .044), (1, .015, .017)])
        return [Flesh("L Thigh", thigh, .03)]

    @staticmethod
    def _shank():
        ankle = JOINTS["L Foot"]
        yield Flesh("L Calf", Loft(JOINTS["L Calf"], ankle, [(0, .015, .016), (.3, .0105, .011), (1, .012, .012)]), .008)
        for x, y in ((-.034, -.066), (.002, -.084), (.040, -.062), (0, .046)):
            toe = [(0, .010, .010), (.7, .008, .008), (1, .004, .004)]
            yield Flesh("L Foot", Loft(ankle, ankle + vec(x, y, -.018), toe, UP), .005)

    def paint(self, at):
        look = self.look
        row = (at.y - at.z * F(.35)) / F(.021) + noise(at.p, .03, 213) * F(.12)
        across = (at.z + at.x) / F(.020) + np.floor(row) * F(.5)
        rim = step(.70, 1.25, row % 1 + F(.75) * (2 * (across % 1) - 1) ** 2)
        worn = noise(at.p, .005, 201, (1, 4, 1)) * F(.07) + clouds(at.p, .08, 203 + look.seed) * F(.06)
        tips = np.maximum(step(.10, .24, at.y), at.belonging("L Wing") * step(.02, .14, at.y) * F(.8))
        colour = mix(flat(look.feathers, at.count), look.tips, tips) * (1 - F(.40) * rim + worn)
        bald = step(.9 - look.bald, 1.15 - look.bald, clouds(at.p, .09, 207 + look.seed, 3) * F(.5) + F(.1))
        colour = mix(colour, complexion(at.p * F(2), look) * F(.85), bald)
        colour = mix(colour, meat(at.p) * F(.8), step(.72, .95, bald * (F(.5) + clouds(at.p, .05, 209 + look.seed) * F(.4))))
        breast = step(.02, -.12, at.y) * step(.56, .40, at.z) * F(.62) + step(-.21, -.24, at.y) * F(.7)
        colour = soiled(colour, at.p * F(2), F(.22), (breast + F(.08)) * F(look.blood), look.seed)
        legs = np.min([flesh.shape(at.half) for flesh in self.limbs], 0)
        scales = F(.82) + F(.18) * step(.2, .6, at.z / F(.009) % 1)
        colour = mix(colour, flat(look.legs, at.count) * scales, step(.004, .001, legs))
        comb = np.min([part(at.half) for part in self.comb], 0)
        colour = mix(colour, flat(look.comb, at.count) * (1 + noise(at.p, .006, 211) * F(.15)), step(.005, .001, comb))
        horn = mix(flat((.60, .44, .18), at.count), OLD_BLOOD, step(-.235, -.262, at.y))
        colour = mix(colour, horn, step(.003, .001, self.beak(at.half)))
        colour = mix(colour, (.07, .02, .02), step(.017, .011, np.linalg.norm(at.half - EYE[:, None], axis=0)))
        return mix(colour, look.eyes, self._on_eye(at))

    @staticmethod
    def _on_eye(at):
        return step(.0018, .0005, Ball(EYE, EYE_RADIUS)(at.half)) * step(.0262, .030, at.x)

    def emission(self, p):
        """The eyes of the dead throw light back."""
        return flat(self.look.eyes, p.shape[1]) * self._on_eye(BeastPoints(self, p)) * F(self.look.decay)

    def detail(self, p):
        return np.maximum(step(.50, .56, p[2]) * F(.3), step(.21, .17, p[2]) * F(.45))


def pose(at=(0, 0, 0), body=0, neck=0, head=0, tail=0, wings=(0, 0), left=(0, 0), right=(0, 0)):
    """at: left, ahead, up. Angles bend down; wings are spread and raised; a leg swings back and folds its shank."""
    turns = {"Pelvis": euler("X", body), "Neck": euler("X", neck), "Head": euler("X", head), "Tail": euler("X", tail)}
    for (letter, side), (swing, fold) in zip(SIDES.items(), (left, right)):
        spread, raised = wings
        turns |= {f"{letter} Wing": euler("ZX", -side * spread, raised), f"{letter} Thigh": euler("X", swing - body),
                  f"{letter} Calf": euler("X", fold), f"{letter} Foot": euler("X", -.8 * (swing + fold))}
    return in_world(at), turns


def solve(posed, skeleton):
    shift, turns = posed
    return skeleton["Pelvis"].offset + shift, turns
