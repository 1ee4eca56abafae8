"""The Butcher: shaped like a pear, a sack over a head that is far too small, and a rack of cleavers on his back."""
from dataclasses import dataclass

import numpy as np

from assets.bosses._boss import laid_out, write_model
from kit.figure.attachment import Attachment, Piece
from kit.figure.cloth import band
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.fist import clench
from kit.figure.headwear import Hat
from kit.figure.look import Build, Face, Look, Wound
from kit.figure.part import Part
from kit.figure.person import BodyPart, HeadPart
from kit.figure.proportions import Stretch
from kit.materials import flat, lines, mix
from kit.sdf import F, Ball, Box, Loft, blend, carve, clouds, noise, step, vec

SCALE = 2.0
IRON, EDGE, WOOD = vec(.30, .30, .31), vec(.66, .66, .65), vec(.26, .15, .09)
DRIED, FRESH = vec(.17, .035, .025), vec(.27, .032, .024)


@dataclass
class Sack(Hat):
    """Sewn from meal bags, tied round the neck, with two holes burnt into it."""
    colour: tuple = (.50, .42, .29)

    def distance(self, at):
        p = at.p
        cloth = blend(Ball((0, .006, .024), (.087, .108, .104))(p), Ball((0, -.040, -.045), (.064, .070, .070))(p), F(.04))
        peak = Loft((0, .02, .09), (.022, .058, .186), [(0, .062, .066), (.5, .034, .036), (1, .010, .010)])
        cloth = blend(cloth, peak(p), F(.05))
        skirt = Loft((0, .010, -.08), (0, .014, -.25), [(0, .074, .082), (.25, .062, .068), (1, .142, .130)])
        cloth = blend(cloth, skirt(p), F(.02))
        creases = np.maximum(noise(p, .040, 341, (1, 1, 2.4)), 0) * F(.007) * step(.10, .0, p[2])
        rope = np.abs(p[2] + F(.122)) - F(.008)
        cord = np.maximum(np.hypot(p[0], p[1] - F(.012)) - F(.084), rope)
        holes = Ball((.0315, -.100, .002), (.0200, .050, .0170))(at.half) + noise(p, .012, 342) * F(.002)
        return np.minimum(carve(cloth - creases, holes, F(.003)), cord)

    def paint(self, at):
        p = at.p
        weave = np.sin(p[2] * F(2100)) * np.sin((p[0] + p[1]) * F(1500)) * F(.06)
        colour = flat(self.colour, at.count) * (1 + clouds(p, .05, 343, 3) * F(.14) + weave)
        seam = band(p[0], .004, .0025) * (p[1] < 0) * step(.0, .02, np.abs(p[2]))
        stitches = band(p[2] % F(.016), .008, .003) * band(p[0], .004, .009) * (p[1] < 0)
        colour = mix(colour, vec(.12, .09, .07), np.maximum(seam, stitches) * F(.8))
        burnt = step(.034, .020, np.hypot(at.x - F(.0315), p[2] - F(.002))) * (p[1] < -.03)
        colour = mix(colour, vec(.05, .035, .03), burnt * F(.9))
        # What he eats, and what he breathes out.
        mouth = step(.060, .012, np.hypot(p[0] * F(1.0), (p[2] + F(.072)) * F(1.1))) * (p[1] < -.02)
        soaked = step(.45, .75, mouth + noise(p, .02, 344) * F(.16) + step(-.07, -.20, p[2]) * (p[1] < -.02) * F(.35))
        return mix(mix(colour, DRIED, soaked * F(.85)), vec(.14, .10, .07), band(p[2], -.122, .009))


@dataclass
class Straps:
    """Of the apron: over the shoulders, and crossed behind."""
    colour: tuple = (.20, .13, .08)

    def distance(self, at):
        front = np.abs(at.x - F(.085) - step(1.30, 1.44, at.z) * F(.02)) - F(.017)
        behind = np.abs(at.x - np.abs(at.z - F(1.18)) * F(.50)) - F(.017)
        around = np.abs(at.z - F(1.045)) - F(.020)
        strap = np.where(at.y < 0, np.maximum(front, F(1.25) - at.z), np.minimum(behind, around))
        return np.max([at.trunk - F(.022), strap, F(1.0) - at.z, at.on_arm - F(.4)], 0)

    def paint(self, at):
        return flat(self.colour, at.count) * (1 + clouds(at.p, .05, 155) * F(.2))


class Apron(Part):
    """Ox hide from chest to shins, so stiff with old blood that it stands by itself."""
    bounds, cell = ((-.48, -.50, .20), (.48, .06, 1.50)), .005
    HEIGHTS = .20, .55, .90, 1.08, 1.22, 1.34, 1.48
    WIDE = .46, .43, .385, .345, .30, .25, .22
    DEEP = .395, .390, .378, .372, .326, .228, .174

    def _hull(self, p):
        wide, deep = (np.interp(p[2], self.HEIGHTS, row).astype(F) for row in (self.WIDE, self.DEEP))
        warp = noise(p, .30, 351) * F(.016) + np.maximum(noise(p, .13, 352, (1, 1, 2.5)), 0) * F(.010)
        return (np.hypot(p[0] / wide, p[1] / deep) - 1) * np.minimum(wide, deep) - warp * step(1.3, .9, p[2])

    @staticmethod
    def _edge(p):
        """Distance to its outline, seen from the front."""
        half = np.interp(p[2], (.2, .60, 1.02, 1.10, 1.22, 1.30, 1.5), (.30, .325, .315, .250, .155, .130, .122)).astype(F)
        hem = F(.25) + np.abs(p[0]) * F(.20) + noise(p, .05, 353) * F(.016) - p[2]
        torn = Ball((.22, -.35, .27), (.055, .2, .13))(p) + noise(p, .04, 354) * F(.012)
        return np.maximum(np.max([np.abs(p[0]) - half - noise(p, .06, 355) * F(.004), hem, p[2] - F(1.425), p[1] + F(.015)], 0),
                          -torn)

    def distance(self, p):
        edge = self._edge(p)
        rim = band(edge, -.012, .007) * F(.004)
        pocket = np.maximum(np.abs(p[0] + F(.02)) - F(.16), np.abs(p[2] - F(.86)) - F(.09))
        board = np.abs(self._hull(p)) - F(.0085) - rim - step(.004, -.004, pocket) * F(.010)
        return np.maximum(board, edge)

    def colour(self, p, normal, occlusion):
        edge = self._edge(p)
        hide = flat((.37, .295, .210), p.shape[1]) * (1 + clouds(p, .16, 356, 4) * F(.24) + noise(p, .006, 357) * F(.06))
        hide = mix(hide, vec(.15, .11, .08), step(.5, 1.4, clouds(p, .09, 365, 4)) * F(.55))
        hide = mix(hide, vec(.24, .17, .12), lines(p, .07, .05, 358) * F(.45) + step(-.024, -.004, edge) * F(.4))
        hide = mix(hide, vec(.20, .14, .10), band(edge, -.020, .0022) * band(p[2] % F(.02), .01, .006))
        # Wiped hands at the belly, runs down from there, and a hem that has stood in it.
        hands = np.min([np.hypot((p[0] - F(x)) * F(1.3), p[2] - F(z)) - F(.07) for x,
                        z in ((.15, 1.0), (-.17, .97), (-.05, 1.14))],
                       0)
        runs = noise(p, .030, 359, (1, 1, 14)) + clouds(p, .10, 360, 3) * F(.6)
        soaked = step(.62, .26, p[2]) * F(1.5) + step(.07, -.05, hands) * F(1.2) + step(1.2, .5, p[2]) * F(.35)
        spatter = step(1.45, 1.8, noise(p, .026, 366) + clouds(p, .2, 367, 2) * F(.5))
        blood = np.maximum(step(.55, 1.15, soaked + runs * F(.42)), spatter * F(.9))
        colour = mix(hide, mix(flat(DRIED, p.shape[1]), FRESH, step(.3, 1.2, runs)), blood * F(.93))
        behind = step(.1, .5, normal[1])
        return mix(colour, vec(.16, .11, .08), behind * F(.7)) * occlusion

    def weights(self, p):
        chest, spine = step(1.20, 1.36, p[2]), step(1.00, 1.16, p[2])
        knee = step(.78, .40, p[2]) * F(.42)
        left = step(-.20, .20, p[0])
        return {"Spine1": chest, "Spine": (1 - chest) * spine, "Pelvis": (1 - spine) * (1 - knee),
                "L Thigh": (1 - spine) * knee * left, "R Thigh": (1 - spine) * knee * (1 - left)}

    def chart(self, p):
        return (self._hull(p) > 0).astype(int)


def cleaver(p, normal=None):
    """One with its edge to +x and the blade up: its distance, or with a normal its colour."""
    x, y, z = p
    blade = np.maximum(np.abs(x - F(.040)) - F(.085), np.abs(z - F(.33)) - F(.190))
    blade = np.maximum(blade, -(np.hypot(x - F(.085), z - F(.475)) - F(.019)))
    thick = F(.0045) + F(.006) * step(.10, -.04, x)
    handle = np.maximum(np.hypot(x + F(.012), y) - F(.020) - F(.004) * np.sin(z * F(60)), np.abs(z + F(.005)) - F(.145))
    if normal is None:
        return np.minimum(np.maximum(blade, np.abs(y) - thick), handle)
    colour = mix(flat(IRON, p.shape[1]), vec(.34, .19, .11), step(-.2, 1.1, clouds(p, .08, 361, 4)) * F(.6))
    colour = mix(colour, EDGE, step(.095, .112, x) * F(.85))
    colour = mix(colour, DRIED, step(.2, 1.2, noise(p, .05, 362, (1, 1, 2)) + step(.3, .5, z) * F(.3)) * F(.8))
    return mix(colour, WOOD[:, None] * (1 + noise(p, .01, 363, (1, 1, 8)) * F(.2)), step(.146, .138, z))


def spare(place, lean, turn, size):
    """A cleaver on his back. lean: degrees towards his left; turn: 1 or -1, which way its edge points."""
    angle = np.radians(lean)
    cos, sin = F(np.cos(angle)), F(np.sin(angle))

    def inside(p):
        x, y, z = (p - vec(*place)[:, None]) / F(size)
        return np.stack([(x * cos - z * sin) * F(turn), y, x * sin + z * cos])

    return Piece("Spine1", lambda p: cleaver(inside(p)) * F(size), lambda p, normal: cleaver(inside(p), normal),
                 halves=(0, 1, 0))


def rack(p):
    """The board and chains on which they hang."""
    board = Box((0, .170, -.02), (.16, .016, .15), .010)(p)
    links = np.abs(np.sin((p[0] + p[2]) * F(95))) * F(.005)
    chain = np.maximum(np.hypot(p[1] - F(.200), (p[2] - F(.045) - p[0] * F(.12))) - F(.011) - links, np.abs(p[0]) - F(.21))
    return np.minimum(board, chain)


def rack_paint(p, normal):
    planks = band(p[0] % F(.08), .04, .002)
    wood = flat(WOOD, p.shape[1]) * (1 + noise(p, .012, 364, (1, 1, 9)) * F(.25)) * (1 - F(.6) * planks)
    return mix(wood, IRON * F(.8), step(.188, .192, p[1]))


LOOK = Look(
    skin=(.62, .50, .42),
    build=Build(limbs=1.42, waist=1.48, shoulders=1.05, hips=1.58, neck=1.5, hands=1.45, belly=1.2, bust=.7, arms_out=27),
    face=Face(size=1, eyes_open=1.7, iris=(1, .42, .12), gape=.6),
    clothes=[Top((.43, .40, .35), sleeves=(.30, .26), hem=.95, loose=.006, collar=0, buttons=False, torn=.5),
             Trousers((.37, .33, .28), loose=.012, torn=.3), Straps(), Shoes((.30, .31, .27), top=.34, slim=1.3)],
    headwear=[Sack()],
    proportions={"Pelvis": Stretch(1.1, 1.36, 1.25), "Spine": Stretch(1.1, 1.24, 1.18), "Spine1": Stretch(1.05, .94, 1.02,
                                                                                                          lean=6),
                 "Clavicle": Stretch(1.0, 1.1, 1.1), "UpperArm": Stretch(1.12, 1.15, 1.15), "Forearm": Stretch(1.22, 1.5, 1.45),
                 "Hand": Stretch(1.35, 1.35, 1.35), "Neck": Stretch(.55, .9, .9, lean=8), "Head": Stretch(.66, .66, .66),
                 "Jaw": Stretch(.66, .66, .66), "Thigh": Stretch(.78, 1.34, 1.30), "Calf": Stretch(.78, 1.42, 1.38),
                 "Foot": Stretch(1.2, 1.35, 1.25)},
    wounds=[Wound((.46, -.04, 1.10), .035)],
    blood=1, gorged=0, seed=41)

if __name__ == "__main__":
    spares = [spare((.10, .212, -.02), 24, 1, 1.15), spare((-.10, .234, -.04), -24, -1, 1.15)]
    gear = Attachment(LOOK, [Piece("Spine1", rack, rack_paint, halves=(0, 1, 0)), *spares], (-.50, .12, .90), (.50, .34, 1.92),
                      (0, 0, 1024, 190), (1300, 420, 160), cell=.005)
    body = BodyPart(LOOK)
    clench(body.anatomy)
    body.bounds = (-.90, -.42, -.03), (.90, .28, 1.66)
    write_model("ms_butcher", [laid_out(body, (0, 198, 1024, 474), (6600, 1900, 900)), gear,
                               laid_out(Apron(), (408, 680, 616, 344), (1500, 420, 180)),
                               laid_out(HeadPart(LOOK), (0, 680, 400, 344), (1900, 500, 200))], body.skeleton, SCALE)
