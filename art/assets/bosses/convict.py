"""The Convict: grown into an ape's build in the quarry, his head still in the cage and the wall he was chained to on his back."""
from dataclasses import dataclass

import numpy as np

from assets.bosses._boss import laid_out, write_model
from kit.figure.attachment import Attachment, Piece
from kit.figure.clothes import Top, Trousers
from kit.figure.look import Build, Face, Gash, Look, Wound
from kit.figure.person import BodyPart, HeadPart
from kit.figure.proportions import Stretch
from kit.materials import flat, mix
from kit.sdf import F, Ball, Box, clouds, noise, step, vec

SCALE = 2.3
IRON, RUST, BRICK, MORTAR = vec(.20, .19, .19), vec(.34, .17, .09), vec(.45, .20, .13), vec(.50, .47, .42)
ORANGE = (.78, .33, .07)


def iron(p, normal):
    colour = mix(flat(IRON, p.shape[1]), RUST, step(-.4, 1.0, clouds(p, .07, 381, 4)) * F(.85))
    return mix(colour, vec(.47, .43, .40), step(.9, 1.5, noise(p, .012, 382)) * F(.6))


def cage(p):
    """Eight bars and three hoops, closed above by a plate."""
    q = p - vec(0, -.012, .068)[:, None]
    wide = np.hypot(q[0], q[1] * F(.92))
    high = np.maximum(q[2] - F(.065), 0)
    dome = np.hypot(wide, high * F(1.1)) - F(.150)
    around = np.arctan2(q[0], -q[1])
    spacing = F(np.pi / 4)
    off = np.abs((around + spacing / 2) % spacing - spacing / 2) * wide
    bars = np.hypot(np.maximum(np.abs(dome) - F(.003), 0), off) - F(.0105)
    hoops = np.min([np.hypot(dome, q[2] - F(z)) - F(.0125) for z in (-.115, .050)], 0)
    lid = np.maximum(np.abs(dome) - F(.008), wide - F(.050))
    collar = np.maximum(np.abs(np.hypot(q[0], q[1]) - F(.135)) - F(.026), np.abs(q[2] + F(.128)) - F(.010))
    lock = Box((0, -.172, -.112), (.028, .014, .030), .006)(q)
    return np.min([np.maximum(np.minimum(bars, hoops), F(-.130) - q[2]), lid, collar, lock], 0)


def shackle(letter):
    """A cuff on the forearm with what is left of its chain."""
    side = F(1 if letter == "L" else -1)

    def shape(p):
        ring = np.maximum(np.abs(np.hypot(p[0], p[1]) - F(.049)) - F(.012), np.abs(p[2] + F(.205)) - F(.030))
        q = p - vec(.064 * side, 0, -.215)[:, None]
        links = [_link(q, i) for i in range(5)]
        return np.min([ring, *links], 0)

    return Piece(f"{letter} Forearm", shape, iron, halves=(0, 1, 0))


def _link(q, index):
    """One of a hanging chain: a flattened ring, every other one turned."""
    x, y = (q[0], q[1]) if index % 2 else (q[1], q[0])
    z = q[2] + F(.014 + .030 * index)
    long = np.hypot(x, np.maximum(np.abs(z) - F(.008), 0))
    return np.hypot(long - F(.0125), y) - F(.0050)


WALL = Box((0, .238, .000), (.255, .115, .165), .012)
BITES = [Ball(place, size) for place, size in (((.27, .25, .175), (.12, .2, .08)), ((-.28, .31, -.17), (.09, .12, .10)),
                                               ((-.10, .35, .185), (.10, .07, .06)), ((.26, .19, -.17), (.06, .1, .06)),
                                               ((.10, .37, -.17), (.07, .06, .05)))]


def wall(p):
    """Bricks in rough mortar, with bites out of its corners and the ends of its iron."""
    solid = np.maximum(WALL(p) + _joints(p) * F(.005), -np.min([bite(p) for bite in BITES], 0) - noise(p, .05, 383) * F(.010))
    rods = [np.maximum(np.hypot(p[0] - F(x) - (p[2] - F(.1)) * F(lean), p[1] - F(y)) - F(.009), np.abs(p[2] - F(.15)) - F(.115))
            for x, y, lean in ((-.16, .22, -.25), (.05, .27, .12), (.17, .21, .35))]
    return np.minimum(solid, np.min(rods, 0))


def _joints(p):
    """1 in the mortar between the bricks."""
    row = p[2] / F(.062)
    across = (p[0] + p[1]) / F(.15) + np.floor(row) / 2
    return np.maximum(step(.10, .05, F(.5) - np.abs(row % 1 - F(.5))), step(.05, .025, F(.5) - np.abs(across % 1 - F(.5))))


def wall_paint(p, normal):
    course = np.floor(p[2] / F(.062)) * F(7.3) + np.floor((p[0] + p[1]) / F(.15) + np.floor(p[2] / F(.062)) / 2) * F(3.1)
    brick = flat(BRICK, p.shape[1]) * (F(.95) + np.sin(course * F(5.1)) * F(.16) + noise(p, .01, 385) * F(.09))
    colour = mix(brick, MORTAR, np.maximum(_joints(p) * F(.9), step(1.0, 1.6, clouds(p, .08, 386, 3)) * F(.6)))
    return mix(colour, RUST, step(.006, .014, WALL(p)) * (p[2] > .1) * F(.9))


@dataclass
class Chains:
    """They hold the wall: over both shoulders and round the chest, and have worn grooves."""
    over: float = .020

    def _run(self, at):
        """(distance from the nearest chain's middle, how far along it)."""
        cross = np.abs(at.x - np.abs(at.z - F(1.235)) * F(.52))
        belt = np.abs(at.z - F(1.16) - at.x * F(.10))
        return np.minimum(cross, belt), np.where(cross < belt, at.z * F(1.15), at.x + at.y)

    def distance(self, at):
        off, along = self._run(at)
        links = np.abs(along % F(.046) - F(.023)) / F(.023)
        return np.max([at.trunk - F(self.over) - F(.004) * links, off - F(.011) - F(.006) * (1 - links), F(1.1) - at.z,
                       at.on_arm - F(.35)], 0)

    def paint(self, at):
        return iron(at.p, None)


@dataclass
class Number(Top):
    """Stencilled on what is left of a prison blouse."""

    def paint(self, at):
        colour = super().paint(at)
        p, row = at.p, np.abs(at.z - F(1.30)) < F(.020)
        digits = step(-.1, .2, np.sin(p[0] * F(230)) + np.sin(p[2] * F(310)) * F(.8)) * row
        digits *= (np.abs(p[0] - F(.075)) < F(.046)) * (at.y < 0)
        return mix(colour, vec(.10, .07, .05), digits * F(.8))


LOOK = Look(
    skin=(.46, .38, .33),
    build=Build(limbs=1.62, waist=1.10, shoulders=1.42, hips=1.0, neck=1.7, hands=1.55, bony=.5, belly=.15, arms_out=8),
    face=Face(size=1.02, width=1.12, length=.95, jaw=1.5, chin=1.6, brow=2.4, nose=.5, nose_width=1.7, ears=.7, cheeks=-.3,
              gape=1.7, mouth_width=1.3, snarl=1.7, scowl=2, eyes_open=1.5, iris=(1, .62, .12),
              gashes=[Gash((-.05, .07), (-.02, .02), .008)]),
    clothes=[Number(ORANGE, sleeves=(.22, .12), hem=1.02, loose=.008, neckline=.10, collar=0, buttons=False, torn=1.0),
             Trousers(ORANGE, length=(.72, .55), loose=.013, torn=.9), Chains()],
    headwear=[],
    proportions={"Pelvis": Stretch(1.0, 1.15, 1.15), "Spine": Stretch(1.05, 1.25, 1.2, lean=6),
                 "Spine1": Stretch(1.15, 1.38, 1.32, lean=10), "Clavicle": Stretch(1.15, 1.3, 1.3),
                 "UpperArm": Stretch(1.38, 1.40, 1.40), "Forearm": Stretch(1.62, 1.62, 1.62), "Hand": Stretch(1.55, 1.5, 1.5),
                 "Neck": Stretch(.55, 1.2, 1.2, lean=12), "Head": Stretch(1.0, 1.0, 1.0), "Thigh": Stretch(.62, 1.36, 1.36),
                 "Calf": Stretch(.58, 1.40, 1.40), "Foot": Stretch(1.25, 1.45, 1.35)},
    wounds=[Wound((.12, .06, 1.22), .04), Wound((-.36, -.02, 1.22), .03)],
    blood=.7, gorged=.9, seed=42)

if __name__ == "__main__":
    body = BodyPart(LOOK)
    body.bounds = (-.84, -.40, -.03), (.84, .32, 1.66)
    iron_work = Attachment(LOOK, [Piece("Head", cage, iron, halves=(0, 1, 0)), shackle("L"), shackle("R")], (-.72, -.26, .80),
                           (.72, .22, 1.92), (520, 680, 504, 344), (3300, 1100, 420), cell=.004)
    masonry = Attachment(LOOK, [Piece("Spine1", wall, wall_paint, halves=(0, 1, 0))], (-.34, .10, 1.04), (.34, .46, 1.68),
                         (0, 0, 1024, 190), (1300, 420, 130), cell=.006)
    write_model("ms_convict", [laid_out(body, (0, 198, 1024, 474), (5200, 1900, 900)), iron_work, masonry,
                              laid_out(HeadPart(LOOK), (0, 680, 512, 344), (2100, 500, 200))], body.skeleton, SCALE,
                _EdgeLight=[2.4, 3, 4.2, 0])
