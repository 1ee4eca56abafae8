"""A festival gone bad: a dumpling the size of a truck, bound in reed leaves, with the prow of a dragon boat for a head."""
from dataclasses import dataclass

import numpy as np

from assets.bosses._boss import laid_out, write_model
from kit.figure.attachment import Attachment, Piece
from kit.figure.cloth import band
from kit.figure.look import Build, Face, Look
from kit.figure.part import Part
from kit.figure.person import BodyPart
from kit.figure.proportions import Reshaped, Stretch
from kit.materials import flat, lines, mix
from kit.sdf import F, Ball, Loft, blend, clouds, noise, step, vec

SCALE = 1.8
LACQUER, JADE, GILT, BONE = vec(.62, .085, .05), vec(.10, .36, .24), vec(.84, .62, .20), vec(.80, .74, .58)
TIMBER, CORD, RICE, ROCK = vec(.36, .25, .15), vec(.70, .55, .30), vec(.74, .70, .56), vec(.42, .40, .37)
LEAF = .13                  # metres from the edge of one leaf to that of the next
HINGE = 0, .015, .055       # of the jaw, counted from the bone of the head


def overlap(place):
    """0..1 across each leaf, from the edge that lies on top."""
    return place / F(LEAF) % 1


def leaves(p, place):
    """Reed leaves that have been boiled, and then left to rot."""
    across, which = overlap(place), np.floor(place / F(LEAF))
    tone = F(.5) + F(.5) * np.sin(which * F(12.9))
    colour = mix(flat((.22, .29, .12), p.shape[1]), vec(.40, .43, .18), tone)
    colour = colour * (1 + np.sin(across * F(75)) * F(.10) + noise(p, .02, 461) * F(.06))
    colour = mix(colour, vec(.37, .25, .12), step(.1, 1.3, clouds(p, .12, 462, 3)) * F(.85))
    return colour * (1 - F(.62) * step(.90, .99, across)) * (1 + F(.28) * step(.07, .01, across))


@dataclass
class Bandages:
    """The same leaves, wound round arms and legs."""

    @staticmethod
    def _place(at):
        return np.where(at.on_arm > .5, at.down_arm * F(.55) + at.y * F(.55), at.z + at.x * F(.45))

    def distance(self, at):
        thick = F(.010) + F(.012) * (1 - overlap(self._place(at)))
        arm = np.maximum(at.arm - thick, (at.down_arm - F(.93)) * F(.55) + noise(at.p, .05, 463) * F(.012))
        leg = np.maximum(at.leg - thick, F(.13) - at.z + noise(at.p, .05, 463) * F(.012))
        return np.min([arm, leg, at.trunk - F(.006)], 0)

    def paint(self, at):
        return leaves(at.p, self._place(at))


class Limbs(BodyPart):
    """Arms and legs; the trunk between them is never seen."""

    def __init__(self):
        super().__init__(LOOK)
        bones = self.anatomy.skeleton
        bones["Jaw"].offset = np.array(HINGE)
        self.skeleton = Reshaped(bones, LOOK.proportions)
        self.bounds = (-.86, -.42, -.03), (.86, .28, 1.62)

    def detail(self, p):
        return .02 + .3 * ((np.abs(p[0]) > .22) | (p[2] < .62))

    @staticmethod
    def texel_density(centre):
        return 1 if abs(centre[0]) > .24 or centre[2] < .62 else .2


class Dumpling(Part):
    """A pyramid with soft edges. At one corner the leaves have burst, and rice wells out."""
    bounds, cell, triangles = ((-.74, -.62, .54), (.74, .66, 1.56)), .005, (3000, 1200, 520)
    APEX, BASE, WIDE, DEEP = 1.80, .62, .62, .49
    CORDS = (.78, .10, 0), (.80, -.11, .6), (1.02, .09, 2.2), (1.05, -.10, .2), (1.26, .06, 1.0), (1.28, -.06, 0)
    TEAR = Ball((.40, -.36, .80), (.17, .16, .15))

    def _hull(self, p):
        height = F(self.APEX) - p[2]
        share = height / F(self.APEX - self.BASE)
        puffed = F(.035) * np.sin(np.clip(share, 0, 1) * F(np.pi))
        side = (np.abs(p[0]) - F(self.WIDE) * share) * F(.88) - puffed
        front = (np.abs(p[1] - F(.02)) - F(self.DEEP) * share) * F(.92) - puffed
        below = F(self.BASE) - p[2] - F(.05) * (1 - np.hypot(p[0] / F(.6), p[1] / F(.5)))
        walls = -blend(-side, -front, F(.13))
        return -blend(-walls, -below, F(.12)) + noise(p, .28, 464) * F(.010)

    @staticmethod
    def _around(p):
        return np.arctan2(p[1] - F(.02), p[0])

    def _place(self, p):
        """Leaves run round it in a spiral that closes behind."""
        return p[2] * F(.9) + self._around(p) * F(12 * LEAF / (2 * np.pi))

    def _torn(self, p):
        return self.TEAR(p) + noise(p, .06, 465) * F(.022)

    def _from_cord(self, p):
        """How far off the nearest cord a point lies, along the leaves."""
        around = self._around(p)
        return np.min([np.abs(p[2] - F(level) - F(rise) * np.sin(around + F(shift))) for level, rise, shift in self.CORDS], 0)

    def distance(self, p):
        hull = self._hull(p)
        torn = step(.012, -.012, self._torn(p))
        grains = np.abs(noise(p, .030, 466, (1, 1, 1.7))) * F(.016)
        leaf = F(.010) * (1 - overlap(self._place(p))) * (1 - torn) - torn * (F(.012) - grains)
        return np.maximum(hull - np.maximum(leaf, F(.021) * step(.027, .006, self._from_cord(p))), p[2] - F(1.50))

    def colour(self, p, normal, occlusion):
        torn = self._torn(p)
        rice = flat(RICE, p.shape[1]) * (F(.72) + F(.5) * np.abs(noise(p, .030, 466, (1, 1, 1.7))))
        rice = mix(rice, vec(.30, .05, .05), step(.9, 1.2, noise(p, .055, 467)))
        rice = mix(rice, vec(.36, .42, .18), step(.3, 1.4, clouds(p, .10, 468, 3)) * F(.6))
        leaf = mix(leaves(p, self._place(p)), vec(.17, .14, .09), step(.84, .58, p[2] + clouds(p, .10, 469, 3) * F(.05)) * F(.65))
        colour = np.where(torn < 0, rice, leaf)
        colour = mix(colour, vec(.20, .13, .07), band(torn, .006, .008))
        cord = mix(flat(CORD, p.shape[1]), vec(.34, .20, .10), step(-.2, .2, np.sin(self._around(p) * F(65) + p[2] * F(30))))
        return np.where(self._from_cord(p) < .0225, cord, colour) * occlusion

    def weights(self, p):
        chest, spine = step(1.12, 1.36, p[2]), step(.84, 1.10, p[2])
        return {"Spine1": chest, "Spine": (1 - chest) * spine, "Pelvis": (1 - chest) * (1 - spine)}

    def detail(self, p):
        return .15 + .4 * step(.03, .0, np.abs(self._torn(p)))

    def chart(self, p):
        share = (F(self.APEX) - p[2]) / F(self.APEX - self.BASE)
        to_side = np.abs(p[0]) - F(self.WIDE) * share > np.abs(p[1] - F(.02)) - F(self.DEEP) * share
        walls = np.where(to_side, 1 + (p[0] > 0), 3 + (p[1] > 0))
        return np.select([p[2] < self.BASE + .02, p[2] > 1.49], [0, 5], walls)


def tube(start, end, *rows, flat_way=(0, 0, 1)):
    return Loft(start, end, rows, front=flat_way)


class Prow(Part):
    """Carved, lacquered and gilt, and cracked by the sun. Shapes are those of the left half."""
    bounds, cell, triangles = ((-.33, -.52, 1.26), (.33, .40, 2.12)), .0036, (3900, 1300, 620)
    NECK = tube((0, .060, 1.28), (0, .035, 1.70), (0, .185, .190), (.4, .135, .150), (1, .100, .115), flat_way=(0, -1, 0))
    SKULL = tube((0, .13, 1.735), (0, -.43, 1.705), (0, .080, .080), (.25, .122, .105), (.5, .100, .076), (.8, .076, .050),
                 (1, .082, .050))
    JAW = tube((0, .045, 1.645), (0, -.35, 1.505), (0, .086, .045), (.5, .072, .028), (1, .058, .026))
    TONGUE = tube((0, .00, 1.675), (0, -.35, 1.575), (0, .040, .012), (.6, .036, .010), (1, .010, .006))
    
    CHEEK = Ball((.070, -.02, 1.73), (.070, .085, .075))
    EYE = Ball((.080, -.115, 1.795), (.038, .040, .038))
    GILDED = [tube((.030, -.215, 1.790), (.118, .020, 1.850), (0, .018, .016), (.6, .030, .022), (1, .012, .012)),
              Ball((.040, -.415, 1.752), (.036, .038, .030)),
              tube((.050, .030, 1.810), (.150, .170, 1.990), (0, .034, .034), (1, .021, .021)),
              tube((.150, .170, 1.990), (.135, .115, 2.095), (0, .021, .021), (1, .006, .006)),
              tube((.105, .105, 1.905), (.235, .120, 2.020), (0, .022, .022), (1, .006, .006)),
              tube((.062, -.410, 1.700), (.200, -.455, 1.640), (0, .013, .013), (1, .009, .009)),
              tube((.200, -.455, 1.640), (.265, -.375, 1.520), (0, .009, .009), (1, .004, .004))]
    MANE = [tube((.085, .050, low), (out, back, high), (0, .020, .045), (.5, .014, .040), (1, .005, .008))
            for low, out, back, high in ((1.640, .265, .215, 1.560), (1.700, .300, .290, 1.700), (1.770, .250, .330, 1.860),
                                         (1.800, .070, .370, 1.960))]

    @staticmethod
    def _teeth(half, root, tip):
        """A row of them along the edge of a jaw, between two heights that may change along it."""
        edge = np.interp(half[1], (-.42, -.10), (.060, .076)).astype(F)
        share = np.clip((half[2] - tip) / (root - tip), 0, 1.2)
        cones = np.hypot(half[0] - edge, (half[1] + F(.42)) % F(.046) - F(.023)) - F(.017) * share
        beyond = np.abs(half[2] - (root + tip) / 2) - np.abs(root - tip) / 2
        return np.max([cones * F(.9), beyond, half[1] + F(.12), F(-.41) - half[1]], 0)

    def _fields(self, p):
        """Of neck, skull, jaw, tongue, eyes, what is gilt, the mane, upper and lower teeth."""
        half = np.stack([np.abs(p[0]), p[1], p[2]])
        jaw_top = F(1.645) + (half[1] - F(.045)) * F(.354) + F(.020)
        skull = blend(self.SKULL(half), self.CHEEK(half), F(.03))
        return np.stack([self.NECK(half), skull, self.JAW(half), self.TONGUE(half), self.EYE(half),
                         np.min([shape(half) for shape in self.GILDED], 0), np.min([shape(half) for shape in self.MANE], 0),
                         self._teeth(half, F(1.672), F(1.615)),
                         self._teeth(half + vec(.004, 0, 0)[:, None], jaw_top, jaw_top + F(.050))])

    

    @staticmethod
    def _from_pupil(p):
        return np.hypot(p[1] + F(.128), p[2] - F(1.795))

    @staticmethod
    def _scales(p):
        """0..1, low where one scale ends on the next."""
        row = p[2] / F(.042) + np.abs(p[0]) * F(4)
        along = p[1] / F(.052) + np.floor(row) / 2
        return np.hypot(along % 1 - F(.5), (row % 1) * F(.8))

    def distance(self, p):
        fields = self._fields(p)
        fields[0] -= F(.006) * step(.75, .30, self._scales(p))
        fields[1] -= F(.004) * step(.75, .30, self._scales(p)) * (p[1] > -.06)
        return fields.min(0)

    def colour(self, p, normal, occlusion):
        which, count = self._fields(p).argmin(0), p.shape[1]
        scales = self._scales(p)
        jade = mix(flat(JADE, count) * (F(1.15) - F(.45) * scales), GILT, band(scales, .62, .05) * F(.8))
        lacquer = mix(flat(LACQUER, count), GILT, band(p[1] % F(.085), .04, .007) * (p[1] < -.17))
        skull = np.where((p[1] > -.06) & (p[2] > 1.70), jade, lacquer)
        flames = mix(flat(LACQUER * F(1.15), count), GILT, step(.16, .27, np.abs(p[0])) * F(.85))
        gilt = flat(GILT, count)
        bone = mix(flat(BONE, count), vec(.34, .06, .04), step(.0, 1.1, noise(p, .03, 474)) * F(.75))
        pupil = self._from_pupil(p)
        eye = mix(mix(flat((.92, .88, .74), count), vec(.95, .35, .06), step(.026, .023, pupil)), vec(.03, .02, .02),
                  step(.012, .010, pupil))
        colour = np.choose(which[None], [jade, skull, lacquer, flat((.50, .10, .10), count), eye, gilt, flames, bone, bone])
        weathered = step(.75, 1.05, clouds(p, .07, 471, 3) + lines(p, .06, .05, 472) * F(.9)) * np.isin(which, (0, 1, 2, 5, 6))
        wood = flat(TIMBER, count) * (1 + noise(p, .008, 473, (1, .15, 1)) * F(.25))
        return mix(colour, wood, weathered * F(.9)) * occlusion

    def emission(self, p):
        pupil = self._from_pupil(p)
        glows = step(.027, .022, pupil) * step(.009, .012, pupil) * (self._fields(p).argmin(0) == 4)
        return vec(1, .42, .08)[:, None] * glows

    def weights(self, p):
        which = self._fields(p).argmin(0)
        jaw = np.isin(which, (2, 3, 8)) * step(.035, -.02, p[1])
        head = np.where(which == 0, step(1.52, 1.66, p[2]), F(1)) * (1 - jaw)
        neck = (1 - jaw - head) * step(1.36, 1.50, p[2])
        return {"Jaw": jaw, "Head": head, "Neck": neck, "Spine1": 1 - jaw - head - neck}

    def detail(self, p):
        return .25 + .3 * (p[1] < -.05)

    def chart(self, p):
        which = self._fields(p).argmin(0)
        part = np.select([which == 0, np.isin(which, (2, 3, 8)), which == 6], [0, 1, 2], 3)
        inside = np.where(part == 1, p[2] > F(1.645) + (p[1] - F(.045)) * F(.354), p[2] < 1.69) & (part % 2 == 1) & (p[1] < .02)
        return part * 4 + 2 * inside + (p[0] > 0)


# On his right shoulder, tied together: what he throws.
BOULDERS = [((-.335, .190, .400), .205), ((-.105, .300, .250), .165)]


def boulders(p):
    rocks = np.min([Ball(centre, radius)(p) for centre, radius in BOULDERS], 0)
    return rocks + clouds(p, .16, 481, 2) * F(.018) - _net(p) * F(.010)


def _net(p):
    """0..1 on the ropes that hold them."""
    return np.maximum(band((p[0] + p[2] * F(.7)) % F(.17), .085, .011), band((p[0] - p[2] * F(.9) + p[1]) % F(.19), .095, .011))


def boulders_paint(p, normal):
    colour = flat(ROCK, p.shape[1]) * (1 + clouds(p, .07, 482, 4) * F(.22)) * (1 - F(.4) * lines(p, .08, .05, 483))
    colour = mix(colour, vec(.25, .31, .14), step(.1, .8, normal[2]) * step(.0, 1.0, clouds(p, .08, 484, 3)) * F(.7))
    return mix(colour, CORD * F(.9), _net(p))


LOOK = Look(
    skin=(.44, .52, .36),
    build=Build(limbs=1.30, waist=1.0, shoulders=1.34, hips=1.5, neck=1.0, hands=1.05),
    face=Face(),
    clothes=[Bandages()], headwear=[],
    proportions={"UpperArm": Stretch(1.25, 1.45, 1.45), "Forearm": Stretch(1.50, 1.75, 1.70), "Hand": Stretch(2.30, 2.15, 2.15),
                 "Neck": Stretch(1.0, 1.05, 1.05), "Head": Stretch(1.22, 1.22, 1.22), "Jaw": Stretch(1.22, 1.22, 1.22),
                 "Thigh": Stretch(.62, 1.45, 1.40), "Calf": Stretch(.62, 1.65, 1.60), "Foot": Stretch(1.25, 1.55, 1.35)},
    blood=.5, gorged=0, seed=47)

if __name__ == "__main__":
    body = Limbs()
    load = Attachment(LOOK, [Piece("Spine1", boulders, boulders_paint, halves=(0, 1, 0))], (-.60, -.06, 1.26), (.12, .52, 1.90),
                      (768, 680, 256, 344), (560, 200, 80), cell=.005)
    write_model("ms_dumpling", [laid_out(body, (0, 0, 1024, 290), (4000, 1300, 560)),
                              laid_out(Dumpling(), (0, 298, 1024, 374), Dumpling.triangles), load,
                              laid_out(Prow(), (0, 680, 760, 344), Prow.triangles)], body.skeleton, SCALE)
