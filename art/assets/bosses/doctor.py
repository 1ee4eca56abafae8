"""Doctor Edgar: thin as a stick in a coat to his shins, with the serum in tanks on his back and what it made of his right arm."""
from dataclasses import dataclass

import numpy as np

from assets.bosses._boss import laid_out, write_model
from assets.zombies.mshunter_hood import Tails
from kit.figure.attachment import Attachment, Piece
from kit.figure.cloth import band
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.flesh import complexion
from kit.figure.headwear import Hair, Hat
from kit.figure.look import Build, Face, Look, Wound
from kit.figure.person import BodyPart, HeadPart
from kit.figure.proportions import Stretch
from kit.materials import flat, lines, mix
from kit.sdf import F, Ball, Box, Loft, blend, clouds, noise, step, vec

SCALE = 1.41
SERUM, STEEL, RUBBER, BRASS = vec(.42, 1, .30), vec(.50, .51, .52), vec(.13, .12, .11), vec(.62, .47, .22)
COAT = (.70, .70, .64)


@dataclass
class Respirator(Hat):
    """A rubber mask with two drums, and above it a surgeon's mirror on its band."""
    DRUM = Loft((.036, -.082, -.066), (.062, -.128, -.086), [(0, .021, .021), (.3, .028, .028), (1, .028, .028)])
    MIRROR = vec(.010, -.122, .072), np.array(((1, 0, 0), (0, .92, .39), (0, -.39, .92)), np.float32)

    def _mirror(self, at):
        centre, turn = self.MIRROR
        return turn @ (at.p - centre[:, None])

    def distance(self, at):
        snout = Ball((0, -.078, -.064), (.046, .044, .046))(at.half)
        mask = np.minimum(snout, np.maximum(at.skull - F(.006), np.abs(at.z + F(.062) + at.y * F(.30)) - F(.009)))
        drums = self.DRUM(at.half) - F(.0020) * band(self.DRUM.along(at.half) % F(.22), .11, .05)
        x, y, z = self._mirror(at)
        disc = np.maximum(np.hypot(x, z) - F(.058), np.abs(y - np.hypot(x, z) ** 2 * F(-3.2)) - F(.0045))
        disc = np.maximum(disc, F(.0085) - np.hypot(x, z))
        strap = np.maximum(at.skull - F(.0045), np.abs(at.z - F(.052) - at.y * F(.10)) - F(.011))
        rims = np.abs(np.hypot(at.x - F(.0315), at.z) - F(.0235)) - F(.0055)
        rims = np.maximum(np.maximum(rims, at.skull - F(.016)), np.maximum(at.y + F(.045), -at.skull - F(.008)))
        return np.min([blend(mask, drums, F(.004)), disc, strap, rims], 0)

    def paint(self, at):
        x, y, z = self._mirror(at)
        on_mirror = (np.hypot(x, z) < .064) * (np.abs(y) < .02)
        colour = flat(RUBBER, at.count) * (1 + clouds(at.p, .04, 391) * F(.2))
        colour = mix(colour, STEEL * F(.8), (self.DRUM.along(at.half) > .28) * (self.DRUM(at.half) < .008))
        colour = mix(colour, BRASS, (np.hypot(at.x - F(.0315), at.z) < .031) * (at.y < -.045) * (at.z > -.03))
        shine = vec(.78, .82, .84)[:, None] * (F(.75) + F(.35) * step(-.05, .05, x + z))
        return mix(colour, mix(shine, vec(.35, .30, .26), step(.050, .054, np.hypot(x, z))), on_mirror)


class Coat(Top):
    """White once; what he works with has run down it."""

    def paint(self, at):
        colour = super().paint(at)
        spill = noise(at.p, .035, 392, (1, 1, 9)) + clouds(at.p, .12, 393, 3) * F(.7)
        colour = mix(colour, vec(.40, .50, .16), step(.9, 1.6, spill) * F(.6))
        pens = band(at.p[0] % F(.014), .007, .0035) * (np.abs(at.p[0] - F(.062)) < .020) * (np.abs(at.z - F(1.335)) < .016)
        return mix(colour, vec(.12, .20, .42), pens * (at.y < 0))


class Skirts(Tails):
    def paint(self, at):
        colour = super().paint(at)
        soaked = step(.62, .30, at.z) + noise(at.p, .03, 394, (1, 1, 10)) * F(.5)
        return mix(mix(colour, vec(.40, .50, .16), step(1.1, 1.7, clouds(at.p, .12, 393, 3)) * F(.6)), vec(.19, .05, .035),
                   step(.35, 1.3, soaked) * F(.75))


@dataclass
class Growth:
    """The right arm: cramped muscle under skin that has burst, with veins full of serum."""

    def distance(self, at):
        lumps = np.maximum(clouds(at.p, .045, 395, 2), -.4) * F(.009) + F(.004)
        right = np.where(at.p[0] < 0, F(0), F(1))
        return np.max([at.arm - lumps, F(.12) - at.down_arm, right, at.down_arm - F(1.02)], 0)

    def paint(self, at):
        colour = mix(complexion(at.p, at.look), vec(.52, .24, .25), step(-.3, 1.0, clouds(at.p, .05, 395, 2)) * F(.7))
        veins = np.maximum(lines(at.p + noise(at.p, .04, 396) * F(.010), .09, .08, 397), lines(at.p, .045, .06, 398) * F(.6))
        return mix(colour, vec(.30, .62, .16), veins * F(.85))


TUBES = [(-.155, -16, .33), (-.055, -5, .44), (.055, 5, .40), (.155, 16, .30)]     # left, lean, top


def _tube(p, x, lean):
    """Along a tank's own axis."""
    angle = np.radians(lean)
    away = p[0] - F(x)
    return away * F(np.cos(angle)) - p[2] * F(np.sin(angle)), p[1] - F(.175), away * F(np.sin(angle)) + p[2] * F(np.cos(angle))


def tanks(p):
    glass = []
    for x, lean, top in TUBES:
        u, v, w = _tube(p, x, lean)
        inside = np.abs(w - F(top - .20)) - F(.20)
        caps = np.abs(np.abs(w - F(top - .20)) - F(.185)) - F(.022)
        round_ = np.hypot(u, v)
        glass += [np.maximum(round_ - F(.037), inside), np.maximum(round_ - F(.045), caps)]
    frame = np.minimum(Box((0, .115, .02), (.11, .022, .17), .01)(p), Box((0, .150, .02), (.19, .018, .022), .006)(p))
    return np.minimum(np.min(glass, 0), frame)


def serum(p):
    """0..1 where glass shows what is in it, with bubbles."""
    result = np.zeros(p.shape[1], F)
    for x, lean, top in TUBES:
        u, v, w = _tube(p, x, lean)
        result = np.maximum(result, (np.hypot(u, v) < .0405) * (np.abs(w - F(top - .20)) < .160) * step(.150, .120,
                                                                                                        w - F(top - .20)))
    return result * (F(.62) + F(.38) * step(.2, 1.0, noise(p, .013, 399))) * (p[1] > .135)


def tanks_paint(p, normal):
    colour = mix(flat(STEEL * F(.62), p.shape[1]), vec(.30, .17, .10), step(.2, 1.3, clouds(p, .06, 400, 3)) * F(.6))
    return mix(colour, SERUM * F(.75), serum(p))


def tanks_glow(p):
    return SERUM[:, None] * serum(p) * F(.85)


# For each finger: how far ahead it grows, the degrees by which it is spread, its length.
NEEDLES = [(.030, 8, .30), (.010, 3, .36), (-.012, -2, .37), (-.034, -8, .32), (.048, 26, .25)]
STUMP = Ball((0, 0, -.035), (.034, .050, .052))


def syringe(ahead, spread, length):
    """A finger: the barrel of a syringe with what is left in it, and a needle."""
    cos, sin = F(np.cos(np.radians(spread))), F(np.sin(np.radians(spread)))

    def inside(p):
        y, z = -p[1] - F(ahead), -p[2] - F(.050)
        return np.hypot(p[0] - F(.010), y * cos - z * sin), y * sin + z * cos

    def shape(p):
        off, along = inside(p)
        barrel = np.maximum(off - F(.0125), np.abs(along - F(.065)) - F(.050))
        ring = np.maximum(off - F(.0165), np.abs(along - F(.112)) - F(.006))
        point = np.maximum(off - np.interp(along, (.1, length), (.0065, .0012)).astype(F),
                           np.abs(along - F(length / 2)) - F(length / 2))
        return np.min([barrel, ring, point], 0)

    def paint(p, normal):
        _, along = inside(p)
        return mix(flat((.68, .69, .70), p.shape[1]), SERUM * F(.75), (along > .020) * (along < .102))

    return Piece("R Hand", shape, paint)


def stump_paint(p, normal):
    return mix(flat((.40, .25, .22), p.shape[1]), vec(.28, .46, .16), lines(p, .03, .08, 401) * F(.7))


LOOK = Look(
    skin=(.60, .58, .50),
    build=Build(limbs=.66, waist=.66, shoulders=.82, hips=.74, neck=.68, hands=.95, bony=1.5, arms_out=3),
    face=Face(size=1.10, width=.88, length=1.14, jaw=.85, chin=1.4, brow=1.3, nose=1.2, nose_width=.9, hook=1, ears=1.2,
              cheeks=-1.4, eyes_open=1.7, gape=.5, scowl=1.2, iris=(.62, 1, .36)),
    clothes=[Coat(COAT, sleeves=(.92, .16), hem=.93, loose=.010, neckline=.16, collar=.020, pockets=True, torn=.45),
             Skirts(COAT, hem=.20, flare=.020, pleats=.010, torn=.7), Trousers((.16, .17, .19), loose=.006, torn=.2),
             Shoes((.10, .08, .07), top=.10, slim=.85), Growth()],
    headwear=[Hair((.62, .62, .58), thick=.010, bald=1, fall=.05), Respirator()],
    proportions={"Pelvis": Stretch(1.1, 1.0, 1.0), "Spine": Stretch(1.22, 1.0, 1.0), "Spine1": Stretch(1.14, 1.0, 1.0, lean=14),
                 "Neck": Stretch(1.35, .9, .9, lean=16), "Head": Stretch(1.05, 1.05, 1.05), "Jaw": Stretch(1.05, 1.05, 1.05),
                 "L UpperArm": Stretch(1.30, 1.0, 1.0), "L Forearm": Stretch(1.40, 1.0, 1.0), "L Hand": Stretch(1.45, 1.1, 1.1),
                 "R Clavicle": Stretch(1.1, 1.7, 1.7), "R UpperArm": Stretch(1.42, 3.3, 3.2),
                 "R Forearm": Stretch(1.62, 4.7, 4.3), "R Hand": Stretch(1.8, 2.5, 2.5), "Thigh": Stretch(1.34, 1.0, 1.0),
                 "Calf": Stretch(1.42, 1.0, 1.0), "Foot": Stretch(1.1, 1.05, 1.25)},
    wounds=[Wound((-.30, -.02, 1.27), .022)],
    blood=.7, gorged=.2, seed=43)

if __name__ == "__main__":
    body = BodyPart(LOOK)
    pack = Attachment(LOOK, [Piece("Spine1", tanks, tanks_paint, tanks_glow, halves=(0, 1, 0))], (-.36, .06, 1.00),
                      (.36, .26, 1.72), (0, 0, 520, 190), (1700, 560, 180), cell=.004)
    claw = Attachment(LOOK, [Piece("R Hand", STUMP, stump_paint), *(syringe(*needle) for needle in NEEDLES)],
                      (-.92, -.20, .44), (-.36, .16, 1.04), (528, 0, 496, 190), (1300, 420, 140), cell=.003)
    write_model("ms_doctor", [laid_out(body, (0, 198, 1024, 474), (5400, 1800, 850)), pack, claw,
                              laid_out(HeadPart(LOOK), (0, 680, 1024, 344), (3300, 760, 260))], body.skeleton, SCALE)
