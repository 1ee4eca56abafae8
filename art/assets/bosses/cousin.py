"""The Butcher's cousin, once a fireman: a wedge that stands on its point, in a coat that has burst over his shoulders."""
from dataclasses import dataclass

import numpy as np

from assets.bosses._boss import laid_out, write_model
from kit.figure.attachment import Attachment, Piece
from kit.figure.cloth import band
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.fist import clench
from kit.figure.headwear import Hat
from kit.figure.look import Build, Face, Gash, Look, Wound
from kit.figure.part import Part
from kit.figure.person import BodyPart, HeadPart
from kit.figure.proportions import Stretch
from kit.materials import flat, mix
from kit.sdf import F, Ball, blend, clouds, noise, step, vec

SCALE = 2.0
COAT, SOOT = (.50, .37, .15), vec(.07, .06, .05)
LIME, SILVER = vec(.74, .80, .16), vec(.80, .81, .78)
RED, BRASS, WOOD, STEEL = vec(.62, .07, .045), vec(.70, .52, .20), vec(.50, .33, .17), vec(.55, .55, .54)


def reflective(colour, off, half):
    """Lime tape with a silver stripe."""
    return mix(mix(colour, LIME, band(off, 0, half) * F(.95)), SILVER, band(off, 0, half * .36))


def charred(colour, p, amount):
    return mix(colour, SOOT, step(.9 - amount, 1.7 - amount, clouds(p, .17, 421, 4)) * F(.85))


@dataclass
class FireHelmet(Hat):
    """High, with a comb from front to back, a shield over the brow and a brim that covers the neck."""

    def _shield(self, p):
        leaning = p[1] + F(.128) - (p[2] - F(.09)) * F(.22)
        outline = np.maximum(np.abs(p[0]) - F(.040) - (p[2] - F(.10)) * F(.16), np.abs(p[2] - F(.104)) - F(.052))
        return np.maximum(np.abs(leaning) - F(.006), outline)

    def distance(self, at):
        p = self.tilted(at, 4, 3)
        dome = Ball((0, .006, .046), (.094, .116, .112))(p)
        ribs = np.min([np.abs(p[0]), np.abs(np.abs(p[0]) - F(.052))], 0)
        behind = step(-.02, .17, p[1])
        dome = np.maximum(dome - step(.009, .004, ribs) * F(.005), F(.040) - behind * F(.060) - p[2])
        comb = np.maximum(np.abs(p[0]) - F(.009), Ball((0, .014, .060), (.05, .112, .134))(p))
        comb = np.maximum(comb, F(.05) - p[2])
        outline = (np.hypot(p[0] / (F(.128) + F(.012) * behind), (p[1] - F(.040)) / F(.186)) - 1) * F(.14)
        droop = p[2] - F(.044) + behind * F(.050) + p[0] * p[0] * F(2.6)
        brim = np.maximum(outline, np.abs(droop) - F(.0055))
        return np.min([blend(dome, brim, .010), comb, self._shield(p)], 0)

    def paint(self, at):
        p = self.tilted(at, 4, 3)
        colour = self.scuffed(tuple(RED), at)
        outline = (np.hypot(p[0] / F(.134), (p[1] - F(.040)) / F(.186)) - 1) * F(.14)
        colour = mix(colour, BRASS, band(outline, 0, .006) * F(.8))
        colour = charred(colour, p, .25)
        shield = self._shield(p) < .004
        face = mix(flat(tuple(BRASS), at.count) * (1 + noise(p, .01, 422) * F(.08)), SOOT,
                   np.maximum(band(np.abs(p[0]), .012, .004) * band(p[2], .10, .028),
                              band(p[2], .104, .004) * (np.abs(p[0]) < .026)))
        return mix(colour, face, shield * F(1))


@dataclass
class TurnoutCoat(Top):
    """Heavy, with tape round chest, belly and arms; it has split where he has grown."""

    def distance(self, at):
        split = np.abs(at.x - F(.02) * noise(at.p, .05, 423)) - F(.022) - F(.050) * step(1.02, 1.34, at.z)
        return np.maximum(super().distance(at), np.minimum(-split - noise(at.p, .03, 424) * F(.006), at.y))

    def paint(self, at):
        colour = charred(super().paint(at), at.p, .45)
        on_arm = at.on_arm > .5
        off = np.where(on_arm, (np.abs(at.down_arm - F(.56)) - F(.24)) * F(.5), np.abs(at.z - F(1.17)) - F(.115))
        return reflective(colour, off, .019) * (1 + noise(at.p, .05, 425) * F(.10))


@dataclass
class BunkerTrousers(Trousers):
    def paint(self, at):
        return reflective(charred(super().paint(at), at.p, .5), at.down_leg * F(.8) - F(.60), .022)


@dataclass
class WornHose:
    """Two windings of hose from the left shoulder to the right hip."""
    radius: float = .021

    @staticmethod
    def _across(at):
        """How far to the side of the line between both windings."""
        return np.abs(at.p[2] - F(1.22) - at.p[0] * F(1.05)) * F(.69)

    def distance(self, at):
        tube = np.hypot(np.maximum(at.trunk - F(.026), F(-.01)), np.abs(self._across(at) - F(self.radius))) - F(self.radius)
        return np.max([tube, F(.98) - at.z, at.z - F(1.475), at.on_arm - F(.45)], 0)

    def paint(self, at):
        across = self._across(at)
        weave = np.sin((at.p[0] * F(.7) + at.p[2] * F(.7) + at.y) * F(900)) * F(.05)
        hose = flat((.72, .60, .33), at.count) * (1 + weave + clouds(at.p, .05, 426, 3) * F(.14))
        hose = mix(hose, RED * F(.8), band(across, self.radius, .004) * F(.8))
        return hose * (1 - F(.6) * step(.006, 0, across))


class Tails(Part):
    """What hangs of the coat behind him, split to the belt and burnt at the hem."""
    bounds, cell = ((-.34, -.16, .36), (.34, .40, 1.10)), .005

    @staticmethod
    def _hull(p):
        grown = step(1.05, .40, p[2])
        wide, deep = F(.170) + grown * F(.10), F(.122) + grown * F(.17)
        wrinkles = noise(p, .10, 431, (1, 1, 4)) * F(.014) * grown
        return (np.hypot(p[0] / wide, p[1] / deep) - 1) * np.minimum(wide, deep) - wrinkles

    @staticmethod
    def _edge(p):
        """Distance to the outline of both tails, seen from behind."""
        split = F(.004) + step(1.0, .4, p[2]) * F(.055) - np.abs(p[0] + noise(p, .10, 432) * F(.008))
        hem = F(.46) + noise(p, .055, 433) * F(.030) + np.abs(np.abs(p[0]) - F(.13)) * F(.5) - p[2]
        hole = Ball((.17, .25, .62), (.035, .2, .06))(p) + noise(p, .03, 434) * F(.01)
        return np.max([split, hem, p[2] - F(1.07), F(-.015) - p[1] + step(1.0, .5, p[2]) * F(.03), -hole], 0)

    def distance(self, p):
        return np.maximum(np.abs(self._hull(p)) - F(.0085), self._edge(p))

    def colour(self, p, normal, occlusion):
        edge = self._edge(p)
        colour = flat(COAT, p.shape[1]) * (F(.66) + clouds(p, .10, 435, 3) * F(.12) + noise(p, .005, 436) * F(.04))
        colour = reflective(charred(colour, p, .4), p[2] - F(.60), .024)
        colour = mix(colour, SOOT, step(-.050, -.004, edge + noise(p, .03, 437) * F(.010)) * F(.95))
        inner = step(.1, -.3, normal[0] * p[0] + normal[1] * p[1])
        return mix(colour, vec(.16, .13, .10), inner * F(.8)) * occlusion

    def weights(self, p):
        follow = step(.95, .50, p[2]) * F(.55)
        left = step(-.05, .05, p[0])
        return {"Pelvis": 1 - follow, "L Thigh": follow * left, "R Thigh": follow * (1 - left)}

    def chart(self, p):
        return (self._hull(p) > 0).astype(int) + 2 * (p[0] > 0)


def _axe_axes(p):
    """The axe that he was fought with, in its own axes: the handle along z, the edge to +x."""
    x, y, z = p - vec(.120, .150, .135)[:, None]
    lean, back = np.radians(30), np.radians(34)
    x, z = x * F(np.cos(lean)) - z * F(np.sin(lean)), x * F(np.sin(lean)) + z * F(np.cos(lean))
    y, z = y * F(np.cos(back)) - z * F(np.sin(back)), y * F(np.sin(back)) + z * F(np.cos(back))
    return x, y, z


def axe(p):
    x, y, z = _axe_axes(p)
    handle = np.maximum(np.hypot(x, y * F(1.5)) - F(.0165), np.abs(z - F(.19)) - F(.24))
    head = np.maximum(np.abs(x) - F(.030) - np.abs(y + F(.01)) * F(.35), np.abs(z) - F(.012))
    return np.minimum(handle, np.maximum(head, np.abs(y) - F(.115)))


def axe_paint(p, normal):
    x, y, z = _axe_axes(p)
    wood = flat(tuple(WOOD), p.shape[1]) * (1 + noise(p, .01, 441, (1, 1, 8)) * F(.2))
    steel = mix(flat(tuple(RED), p.shape[1]), STEEL, step(.060, .085, np.abs(y)))
    return charred(mix(wood, steel, step(.022, .016, np.abs(z))), p, .2)


LOOK = Look(
    skin=(.50, .33, .27),
    build=Build(limbs=1.42, waist=1.0, shoulders=1.36, hips=.84, neck=1.75, hands=1.42, bony=.25, arms_out=24),
    face=Face(size=1.10, width=1.10, length=1.02, jaw=1.45, chin=1.4, brow=1.9, nose=.6, nose_width=1.4, cheeks=-.5, gape=1.5,
              mouth_width=1.25, snarl=1.5, scowl=1.8, eyes_open=1.5, iris=(1, .50, .08), torn_cheek=-1,
              gashes=[Gash((.05, .05), (.03, -.05), .007)]),
    clothes=[BunkerTrousers((.24, .20, .13), length=(.90, .90), loose=.014, torn=.4),
             TurnoutCoat(COAT, sleeves=(.86, .62), hem=.98, loose=.010, neckline=.20, gap=.060, collar=0, buttons=False,
                         torn=.75),
             WornHose(), Shoes((.09, .085, .08), top=.36, slim=1.1)],
    headwear=[FireHelmet()],
    proportions={"Pelvis": Stretch(1.0, .98, .98), "Spine": Stretch(1.10, 1.16, 1.10), "Spine1": Stretch(1.24, 1.80, 1.52,
                                                                                                         lean=7),
                 "Clavicle": Stretch(1.42, 1.6, 1.6), "UpperArm": Stretch(1.24, 1.58, 1.55),
                 "Forearm": Stretch(1.26, 1.54, 1.52), "Hand": Stretch(1.38, 1.38, 1.38),
                 "Neck": Stretch(.70, 1.5, 1.4, lean=8), "Head": Stretch(1.0, 1.0, 1.0), "Jaw": Stretch(1.0, 1.0, 1.0),
                 "Thigh": Stretch(1.06, .98, 1.0), "Calf": Stretch(1.04, .82, .84), "Foot": Stretch(1.05, 1.0, 1.05)},
    wounds=[Wound((-.13, -.10, 1.10), .035), Wound((.40, -.03, 1.14), .028)],
    blood=.7, gorged=.7, seed=44)

if __name__ == "__main__":
    body = BodyPart(LOOK)
    clench(body.anatomy, handle=.034)
    body.bounds = (-.92, -.42, -.03), (.92, .30, 1.66)
    head = HeadPart(LOOK)
    head.bounds = (-.18, -.24, 1.38), (.18, .30, 1.93)
    stuck = Attachment(LOOK, [Piece("Spine1", axe, axe_paint, halves=(1, 0, 0))], (-.20, .02, 1.12), (.50, .62, 1.90),
                       (0, 0, 400, 190), (420, 160, 60), cell=.005)
    write_model("ms_cousin", [laid_out(body, (0, 198, 1024, 474), (6400, 1950, 900)),
                                laid_out(Tails(), (520, 680, 504, 344), (1300, 380, 160)), stuck,
                                laid_out(head, (0, 680, 512, 344), (2900, 700, 260))], body.skeleton, SCALE)
