"""A court official who was buried standing: stiff as a plank, in a robe to the ground, with sleeves twice as long as his arms."""
from dataclasses import dataclass

import numpy as np

from assets.bosses._boss import laid_out, write_model
from kit.figure.cloth import band, fabric
from kit.figure.clothes import Shoes, Skirt, Top
from kit.figure.headwear import Hat
from kit.figure.look import Build, Face, Look
from kit.figure.part import Part
from kit.figure.person import BodyPart, HeadPart
from kit.figure.proportions import Reshaped, Stretch
from kit.figure.trailing import Trailing
from kit.materials import flat, mix
from kit.sdf import F, Ball, Loft, clouds, noise, step, unit, vec

SCALE = 1.32
NAVY, GOWN, GOLD = vec(.155, .200, .340), vec(.46, .15, .13), vec(.78, .59, .22)
SCARLET, SILK = vec(.62, .09, .065), vec(.78, .74, .64)
LINK, CUFF = .22, .04           # metres of a sleeve between two of its bones, and from the wrist to the first
SLEEVES = {letter: Trailing(f"{letter} Sleeve", f"{letter} Hand", (0, 0, -CUFF), LINK, (.42, .10, 0, 0)) for letter in "LR"}
BRAID = Trailing("Braid", "Head", (0, .128, .000), .17, (.5, .2, 0, 0))


def moth_eaten(colour, p, seed):
    """Years under the earth: mould below, dust above."""
    mould = step(.5, 1.6, clouds(p, .11, seed, 3) + step(.6, .1, p[2]) * F(.5))
    return mix(colour, vec(.34, .35, .25), mould * F(.36))


class Gown(Skirt):
    """Waves and slanting stripes run round its hem."""

    def paint(self, at):
        around = np.arctan2(at.y, at.p[0]) * F(.21)
        colour = fabric(at, GOWN, "plain")
        above = at.z - F(self.hem)
        swell = np.abs(np.sin(around * F(42))) * F(.030)
        stripes = np.floor((around * F(.9) + at.z) / F(.020)) % 4
        silks = GOLD * F(.9), NAVY * F(1.3), SILK * F(.8), SCARLET
        sea = np.choose(stripes.astype(int)[None], [flat(silk, at.count) for silk in silks])
        colour = mix(colour, GOLD, band(above, F(.245) + swell, .007))
        colour = mix(colour, sea, step(.238, .234, above - swell))
        colour = mix(colour, GOLD, step(1.15, 1.4, clouds(at.p, .055, 431, 2)) * (above > .29) * F(.8))
        return moth_eaten(colour, at.p, 432) * (1 - F(.85) * step(-.5, -.85, at.normal[2]))


class Surcoat(Skirt):
    def paint(self, at):
        colour = fabric(at, NAVY, "plain")
        colour = mix(colour, GOLD, np.maximum(band(at.z, self.hem + .035, .012), band(at.x, 0, .007) * (at.y < 0)))
        return moth_eaten(colour, at.p, 433) * (1 - F(.85) * step(-.5, -.85, at.normal[2]))


class Jacket(Top):
    """On its breast the square that tells his rank: a white crane before a red sun."""

    def paint(self, at):
        colour = moth_eaten(fabric(at, NAVY * F(1.2), "plain"), at.p, 433)
        x, z = at.p[0], at.z - F(1.245)
        square = np.maximum(np.abs(x), np.abs(z)) - F(.098) + F(10) * np.maximum(at.on_arm > .5, at.y > 0)
        ground = mix(flat((.15, .27, .34), at.count), GOLD, step(.5, .8, np.sin(z * F(150) + np.sin(x * F(70)) * 2)) * F(.7))
        ground = mix(ground, SCARLET * F(1.2), step(.026, .024, np.hypot(x - F(.045), z - F(.045))))
        wings = np.abs(z - F(.012) - np.abs(x + F(.012)) * F(.55)) - F(.016) * step(.075, .0, np.abs(x + F(.012)))
        bird = np.minimum(wings, np.hypot((x + F(.012)) * F(1.9), z + F(.018)) - F(.036))
        ground = mix(ground, SILK * F(1.15), step(.002, -.001, bird))
        colour = mix(colour, ground, step(.001, -.001, square))
        return mix(colour, GOLD, band(square, -.004, .006))


@dataclass
class Beads:
    """A string of a hundred and eight, down to the belt."""

    def _string(self, at):
        half_way = F(.098) * np.sqrt(np.clip((at.z - F(1.09)) / F(.38), 0, 1))
        return np.hypot((at.x - half_way) * F(.85), at.drape - F(.034))

    def distance(self, at):
        bead = F(.0125) * (F(.72) + F(.40) * np.abs(np.sin(at.z * F(105))))
        return np.max([self._string(at) - bead, F(.98) - at.z, at.z - F(1.46), at.y + F(.01)], 0)

    def paint(self, at):
        large = band(at.z % F(.125), .06, .016)
        return mix(flat((.46, .10, .07), at.count), vec(.35, .62, .50), large) * (F(.7) + F(.5) * np.abs(np.sin(at.z * F(105))))


@dataclass
class CourtHat(Hat):
    """A brim of black velvet that is turned up all round, red silk over the crown, a gilt knob and a peacock's feather."""
    FEATHER = Loft((0, .03, .150), (0, .232, .055), [(0, .006, .010), (.35, .005, .016), (.8, .004, .030), (1, .002, .008)],
                   front=(1, 0, 0))

    def _profile(self, at):
        p = self.tilted(at, 5, 2)
        return p, np.hypot(p[0], (p[1] - F(.006)) * F(.87))

    @staticmethod
    def _slope(r, z, start, end):
        """Distance to a line in the profile."""
        way = vec(*end) - vec(*start)
        along = np.clip(((r - F(start[0])) * way[0] + (z - F(start[1])) * way[1]) / (way @ way), 0, 1)
        return np.hypot(r - F(start[0]) - along * way[0], z - F(start[1]) - along * way[1])

    def distance(self, at):
        p, r = self._profile(at)
        brim = self._slope(r, p[2], (.087, .030), (.150, .112)) - F(.0085) - noise(p, .012, 434) * F(.0012)
        threads = np.sin(np.arctan2(p[0], p[1]) * F(46) + noise(p, .03, 435)) * F(.0022) * step(.02, .06, r)
        crown = self._slope(r, p[2], (0, .150), (.112, .088)) - F(.012) - threads
        cap = np.maximum(Ball((0, .006, .045), (.088, .104, .092))(p), F(.030) - p[2])
        knob = np.minimum(Ball((0, .006, .190), (.018, .018, .023))(p),
                          np.maximum(np.hypot(p[0], p[1] - F(.006)) - F(.013), np.abs(p[2] - F(.163)) - F(.012)))
        return np.min([brim, crown, cap, knob, self.FEATHER(p)], 0)

    def paint(self, at):
        p, r = self._profile(at)
        brim = self._slope(r, p[2], (.087, .030), (.150, .112)) < .013
        velvet = flat((.085, .080, .095), at.count) * (1 + noise(p, .010, 434) * F(.2))
        silk = SCARLET[:, None] * (F(.9) + F(.35) * np.sin(np.arctan2(p[0], p[1]) * F(46) + noise(p, .03, 435)))
        colour = np.where(brim, velvet, silk)
        colour = mix(colour, GOLD * F(1.15), (p[2] > .158) * (r < .03))
        eye = np.hypot(p[0], self.FEATHER.along(p) * F(.22) - F(.176))
        plume = mix(mix(flat((.10, .34, .27), at.count), GOLD, band(eye, .018, .005)), vec(.08, .16, .42), eye < .011)
        return np.where(self.FEATHER(p) < .003, plume, colour)


class Collar(Part):
    """It stands out over the shoulders like a pair of eaves."""
    bounds, cell, triangles = ((-.37, -.22, 1.42), (.37, .24, 1.60)), .004, (420, 160, 60)

    @staticmethod
    def _sheet(p):
        x, y = np.abs(p[0]), np.abs(p[1] - F(.012))
        return (1 - x / F(.34) - y / F(.185)) * F(.155), p[2] - (F(1.540) - F(.24) * x + F(.85) * x * x - F(.40) * y)

    def distance(self, p):
        inside, above = self._sheet(p)
        hole = F(.064) - np.hypot(p[0], p[1] - F(.012))
        return np.max([-inside, np.abs(above) * F(.92) - F(.0075), hole], 0)

    def colour(self, p, normal, occlusion):
        inside, _ = self._sheet(p)
        colour = mix(flat(NAVY, p.shape[1]), GOLD, step(.9, 1.2, clouds(p, .04, 436, 2)) * F(.8))
        colour = mix(mix(colour, SCARLET, step(.030, .028, inside)), GOLD, np.maximum(band(inside, .030, .004), inside < .008))
        return moth_eaten(colour, p, 437) * occlusion

    def weights(self, p):
        return {"Spine1": np.ones(p.shape[1], F)}

    def chart(self, p):
        return (self._sheet(p)[1] > 0) + 2 * (p[0] > 0)


class Sleeves(Part):
    """Wide dark cuffs, and the white silk that falls out of them."""
    bounds, cell, triangles = ((-1.14, -.16, .10), (1.14, .16, 1.17)), .004, (2500, 800, 280)

    def __init__(self, anatomy):
        self.wrist, self.along = anatomy.wrist, unit(anatomy.wrist - anatomy.elbow)
        self.palm = np.cross(self.along, vec(0, -1, 0))

        def tube(start, end, rows):
            return Loft(self.wrist + self.along * F(start), self.wrist + self.along * F(end), rows, cap=.01)

        self.cuff = tube(-.20, .055, [(0, .050, .056), (.5, .060, .082), (1, .058, .128)])
        self.silk = tube(-.02, .90, [(0, .040, .095), (.12, .034, .100), (.35, .027, .106), (1, .021, .128)])

    def _half(self, p):
        return np.stack([np.abs(p[0]), p[1], p[2]])

    def _down(self, p):
        """Metres beyond the wrist."""
        return self.along @ (self._half(p) - self.wrist[:, None])

    def distance(self, p):
        half, down = self._half(p), self._down(p)
        folds = np.sin(p[1] * F(88) + noise(p, .20, 438) * F(1.6)) * F(.0055) * step(.02, .25, down)
        return np.minimum(self.cuff(half), self.silk(half) - folds)

    def colour(self, p, normal, occlusion):
        half, down = self._half(p), self._down(p)
        cloth = moth_eaten(flat(NAVY * F(.8), p.shape[1]), p, 433)
        cloth = mix(cloth, GOLD, np.maximum(band(down, .040, .009), band(down, -.010, .005)))
        cloth = mix(cloth, SCARLET, band(down, .015, .016))
        silk = SILK[:, None] * (1 + clouds(p, .05, 439, 3) * F(.10))
        dirt = step(.35, .95, down + clouds(p, .10, 440, 3) * F(.16))
        silk = mix(mix(silk, vec(.36, .31, .22), dirt * F(.6)), vec(.26, .035, .025),
                   step(.62, .92, down + noise(p, .05, 441, (1, 1, 3)) * F(.12)) * F(.8))
        return np.where(self.cuff(half) < self.silk(half) + F(.004), cloth, silk) * occlusion

    def weights(self, p):
        down = self._down(p)
        joints = [CUFF + LINK * index for index in range(4)]
        held = [step(-.05, .01, down), *(step(joint - .05, joint + .05, down) for joint in joints), F(0)]
        loose = step(-.002, .004, self.cuff(self._half(p)))        # the cuff keeps to the arm
        weights = {}
        for letter, here in (("L", p[0] > 0), ("R", p[0] <= 0)):
            bones = [f"{letter} Hand", *SLEEVES[letter].bones]
            shares = [(held[index] - held[index + 1]) * loose * here for index in range(5)]
            weights.update(zip(bones, shares))
            weights[f"{letter} Hand"] = weights[f"{letter} Hand"] + held[0] * (1 - loose) * here
            weights[f"{letter} Forearm"] = (1 - held[0]) * here
        return weights

    def chart(self, p):
        return (self.palm @ (self._half(p) - self.wrist[:, None]) > 0) + 2 * (p[0] > 0)


class Braid(Part):
    bounds, cell, triangles = ((-.05, .07, .86), (.05, .20, 1.68)), .003, (420, 150, 50)
    HAIR = Loft((0, .090, 1.655), (0, .142, .900), [(0, .026, .020), (.08, .026, .024), (.80, .017, .017), (.84, .010, .010),
                                                    (.90, .021, .021), (1, .008, .008)])

    def distance(self, p):
        plaits = np.abs(np.sin(p[2] * F(62) + (p[0] > 0) * F(np.pi / 2)))
        return self.HAIR(p) - plaits * F(.005) * step(.03, .06, self.HAIR.along(p)) * (self.HAIR.along(p) < .8)

    def colour(self, p, normal, occlusion):
        hair = flat((.085, .075, .070), p.shape[1]) * (1 + noise(p, .004, 442, (1, 1, 6)) * F(.35))
        return mix(hair, SCARLET, step(.80, .805, self.HAIR.along(p))) * occlusion

    def weights(self, p):
        joints = [1.605 - BRAID.link * index for index in range(4)]
        held = [F(1), *(step(joint + .04, joint - .04, p[2]) for joint in joints), F(0)]
        return {bone: (held[index] - held[index + 1]) * np.ones(p.shape[1], F) for index,
                bone in enumerate(["Head", *BRAID.bones])}

    def chart(self, p):
        return (p[0] > 0).astype(int)


LOOK = Look(
    skin=(.47, .58, .56),
    build=Build(limbs=.92, waist=.95, shoulders=1.02, hips=.92, neck=.95, hands=.5, bony=.6),
    face=Face(size=1.12, width=.92, length=1.12, jaw=.95, chin=1.1, brow=1.25, nose=.9, cheeks=-1.3, eyes_open=1.5, gape=.9,
              snarl=1.9, mouth_width=1.1, scowl=1.2, lips=(.20, .08, .12), iris=(.62, .95, 1)),
    clothes=[Gown(tuple(GOWN), hem=.13, flare=.014, pleats=.004, torn=.35),
             Surcoat(tuple(NAVY), hem=.50, flare=.034, pleats=.004, torn=.25),
             Jacket(tuple(NAVY), hem=1.0, loose=.018, sleeves=(.86, .86), neckline=.02, collar=0, buttons=False, torn=.1),
             Beads(), Shoes((.08, .08, .10), top=.16, sole=(.66, .63, .55), slim=1.05)],
    headwear=[CourtHat()],
    proportions={"Spine": Stretch(1.06, 1.0, 1.0), "Spine1": Stretch(1.06, 1.0, 1.0), "UpperArm": Stretch(1.12, 1.0, 1.0),
                 "Forearm": Stretch(1.18, 1.0, 1.0), "Thigh": Stretch(1.06, 1.0, 1.0), "Calf": Stretch(1.06, 1.0, 1.0)},
    blood=.25, gorged=.5, seed=46)


class Corpse(BodyPart):
    """plain is the skeleton of a man, without what hangs from it."""

    def __init__(self):
        super().__init__(LOOK)
        bones = self.anatomy.skeleton
        self.plain = Reshaped(bones, LOOK.proportions)
        for trailing in (*SLEEVES.values(), BRAID):
            trailing.grow(bones)
        self.skeleton = Reshaped(bones, LOOK.proportions)

    def detail(self, p):
        """The hands are never seen."""
        return .1 + .2 * step(1.0, 1.2, p[2])


if __name__ == "__main__":
    body, head = Corpse(), HeadPart(LOOK)
    head.bounds, head.cell = ((-.21, -.24, 1.38), (.21, .30, 1.95)), .002
    write_model("ms_mandarin", [laid_out(body, (0, 0, 1024, 444), (4300, 1500, 700)),
                               laid_out(Sleeves(body.anatomy), (0, 452, 760, 220), Sleeves.triangles),
                               laid_out(Collar(), (768, 452, 256, 140), Collar.triangles),
                               laid_out(Braid(), (768, 600, 256, 72), Braid.triangles),
                               laid_out(head, (0, 680, 1024, 344), (4100, 950, 320))], body.skeleton, SCALE)
