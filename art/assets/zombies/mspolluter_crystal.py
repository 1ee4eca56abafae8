"""A hunchback from whose spine crystals have broken. The pus that feeds them shines through a sac on his belly."""
import numpy as np

from assets.zombies._zombie import make
from kit.figure import layout
from kit.figure.attachment import Attachment, Piece
from kit.figure.clothes import Trousers
from kit.figure.gear import Belt
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound
from kit.figure.proportions import Stretch
from kit.materials import flat, lines, mix
from kit.sdf import F, Ball, blend, clouds, noise, step, unit, vec

LOOK = Look(
    skin=(.50, .53, .42),
    build=Build(limbs=1.12, shoulders=1.15, waist=1.05, neck=1.2, hands=1.2, bony=.5),
    face=Face(size=1.02, width=1.04, jaw=1.25, chin=1.2, nose=.5, nose_width=1.3, brow=1.7, ears=.7, cheeks=-.4, gape=1.8,
              mouth_width=1.25, torn_cheek=-1, lost_eye=1, iris=(.70, 1, .45)),
    clothes=[Trousers((.27, .25, .22), length=(.62, .48), torn=.8), Belt()],
    headwear=[Hair((.14, .13, .10), bald=.8, mange=.8)],
    proportions={"Spine": Stretch(1.05, 1.1, 1.1, lean=16), "Spine1": Stretch(1.1, 1.25, 1.2, lean=36),
                 "Neck": Stretch(.8, 1.25, 1.25, lean=24), "Clavicle": Stretch(1.1, 1.2, 1.2),
                 "UpperArm": Stretch(1.2, 1.15, 1.15), "Forearm": Stretch(1.25, 1.3, 1.25), "Hand": Stretch(1.3, 1.25, 1.25),
                 "Thigh": Stretch(.92, 1.1, 1.1), "Calf": Stretch(.90, 1.1, 1.1)},
    wounds=[Wound((0, -.125, 1.13), .085), Wound((.05, .10, 1.34), .060)],
    gorged=.5,
    seed=23)

PUS = vec(.80, .84, .30)


class Crystal:
    """A six-sided column with a slanting point."""

    def __init__(self, root, way, length, radius):
        self.root, self.axis = vec(*root), unit(way)
        self.length, self.radius = F(length), F(radius)
        side = unit(np.cross(self.axis, (.3, .2, 1)))
        self.sides = np.array([np.cos(a) * side + np.sin(a) * np.cross(self.axis, side) for a in np.arange(6) * np.pi / 3], F)

    def __call__(self, p):
        offset = p - self.root[:, None]
        along, out = self.axis @ offset, (self.sides @ offset).max(0)
        point = F(.83) * out + F(.55) * (along - self.length)
        return np.maximum(np.maximum(out - self.radius * (F(.8) + F(.25) * along / self.length), point), -along)

    def depth(self, p):
        """0 at the point, 1 at the root."""
        return np.clip(1 - self.axis @ (p - self.root[:, None]) / self.length, 0, 1)


def crystal(x, z, way, length, radius):
    shape = Crystal((x, .035, z), way, length, radius)

    def paint(p, normal):
        facets = F(.75) + F(.45) * step(-.6, .9, normal[2] + F(.4) * normal[0])
        smoke = step(-1, 1.2, clouds(p, .09, 205)) * F(.7)
        colour = mix(flat((.30, .42, .36), p.shape[1]), vec(.10, .14, .13), smoke) * facets
        colour = mix(colour, vec(.60, .72, .58), np.maximum(lines(p, .05, .08, 201), step(.12, 0, shape.depth(p))) * F(.6))
        return mix(colour, vec(.30, .08, .06), step(.70, .95, shape.depth(p) + noise(p, .02, 202) * F(.08)))

    def glow(p):
        return flat((.34, .50, .14), p.shape[1]) * (step(.35, .95, shape.depth(p)) * F(.75) + lines(p, .05, .08, 201) * F(.25))

    return Piece("Spine1", shape, paint, glow, shape.sides[0])


def sac(p):
    lobes = [((0, -.190, -.085), (.118, .105, .130)), ((.070, -.165, -.010), (.070, .070, .075)),
             ((-.060, -.170, -.170), (.075, .075, .070))]
    field = Ball(*lobes[0])(p)
    for lobe in lobes[1:]:
        field = blend(field, Ball(*lobe)(p), F(.05))
    return field - veins(p) * F(.003)


def sac_skin(p, normal):
    """A membrane with something dark afloat behind it."""
    colour = mix(flat((.50, .42, .26), p.shape[1]), vec(.34, .16, .12), step(-.4, 1, clouds(p, .09, 204, 4)))
    return mix(colour, vec(.22, .05, .06), veins(p))


def veins(p):
    bent = p + noise(p, .06, 206)[None] * F(.012)
    return np.maximum(lines(bent, .09, .26, 203), lines(bent, .045, .18, 207) * F(.7))


def sac_glow(p):
    return flat(PUS, p.shape[1]) * (F(.14) + F(.36) * step(.9, -.6, clouds(p, .09, 204, 4))) * (1 - F(.9) * veins(p))


CRYSTALS = [
    crystal(.02, .19, (.05, .75, .75), .46, .050), crystal(-.09, .13, (-.40, .80, .60), .38, .042),
    crystal(.11, .11, (.45, .85, .45), .34, .040), crystal(-.04, .04, (-.12, 1, .35), .33, .038),
    crystal(.05, -.04, (.20, 1, .10), .24, .032), crystal(-.15, .19, (-.75, .35, .75), .30, .036),
    crystal(.16, .20, (.80, .30, .70), .36, .040), crystal(-.08, -.05, (-.35, 1, -.05), .17, .026),
    crystal(.07, .22, (.30, .45, 1), .27, .032)]

if __name__ == "__main__":
    make("mspolluter_crystal", LOOK,
         Attachment(LOOK, CRYSTALS, (-.52, -.05, 1.08), (.56, .62, 1.90), layout.REST_OF_STRIP, (560, 200, 80), cell=.005),
         Attachment(LOOK, [Piece("Spine1", sac, sac_skin, sac_glow, (0, 1, 0))], (-.20, -.34, .88), (.20, -.02, 1.34),
                    layout.SHORT_STRIP, (420, 110, 40)))
