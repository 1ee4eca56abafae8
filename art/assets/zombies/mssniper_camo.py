"""A marksman of the cordon, still under his net of grass and rags, the rifle grown to his hand."""
from dataclasses import dataclass

import numpy as np

from assets.zombies._marksman import RIFLE_IN_HAND
from assets.zombies._zombie import save
from kit.figure import layout, model
from kit.figure.attachment import Attachment, Piece
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.headwear import Hat
from kit.figure.look import Build, Face, Look, Wound
from kit.materials import flat, mix
from kit.sdf import F, Ball, Box, blend, carve, clouds, noise, step, vec

CAMOUFLAGE = (.40, .40, .27)
GRASS, STRAW, BURLAP = vec(.22, .25, .13), vec(.50, .45, .27), vec(.33, .27, .18)


def clumps(p):
    """0..1, high where a bundle of grass hangs over the next."""
    bent = p + noise(p, .14, 261)[None] * F(.02)
    return np.maximum(1 - np.abs(noise(bent, .055, 262, (1, 1, 2.4))), 0)


def straw(p, count):
    blades = noise(p, .006, 268, (1, 1, 9))
    colour = mix(flat(GRASS, count), STRAW, step(-.2, 1.1, noise(p, .030, 263, (1, 1, 5)) + blades * F(.4)))
    colour = mix(colour, BURLAP, step(.1, .8, clouds(p, .09, 264)))
    return colour * (F(.50) + F(.60) * clumps(p) + blades * F(.12))


@dataclass
class Netting:
    """Over shoulders, arms and back, down to the thighs. It hangs open in front."""

    def distance(self, at):
        shag = clumps(at.p)
        ends = F(.76) + F(.12) * step(0, -.06, at.y) - shag * F(.06) - at.z
        body = np.maximum(at.drape - F(.016) - shag * F(.022), ends)
        arm = np.maximum(at.arm - F(.014) - shag * F(.022), (at.down_arm - F(.70) - shag * F(.10)) * F(.55))
        chest = np.maximum(at.x - F(.045) - step(1.1, 1.4, at.z) * F(.02), np.maximum(at.y, at.z - F(1.44)))
        return carve(blend(body, arm, F(.05)), chest, F(.02))

    def paint(self, at):
        return straw(at.p, at.count)


@dataclass
class GrassHood(Hat):
    def distance(self, at):
        hood = blend(Ball((0, .008, .034), (.092, .114, .100))(at.p), Ball((0, .030, -.090), (.112, .114, .105))(at.p), F(.05))
        face = Ball((0, -.115, -.030), (.060, .105, .082))(at.p)
        return carve(hood - clumps(at.p * F(1.3)) * F(.020), face, F(.010))

    def paint(self, at):
        return straw(at.world, at.count)


def rifle(p):
    """Lies along -Y with the grip at the origin."""
    x, y, z = p
    def rod(height, radius, back, front):
        return np.maximum(np.hypot(x, z - F(height)) - F(radius), np.maximum(F(front) - y, y - F(back)))

    receiver = Box((0, -.070, .050), (.020, .140, .028), .006)(p)
    butt = np.maximum(np.maximum(np.abs(x) - F(.019),
                                 np.abs(z - F(.034) + (y - F(.05)) * F(.06)) - F(.026) - (y - F(.05)) * F(.10)),
                      np.maximum(F(.04) - y, y - F(.36)))
    grip = Box((0, .012, -.020), (.017, .024, .055), .010)(p)
    forend = Box((0, -.330, .044), (.024, .140, .026), .010)(p)
    magazine = Box((0, -.100, -.010), (.014, .036, .050), .004)(p)
    scope = np.min([rod(.118, .017, .050, -.250), rod(.118, .026, .075, .020), rod(.118, .030, -.200, -.290)], 0)
    mounts = np.minimum(Box((0, -.010, .092), (.012, .014, .022), .003)(p), Box((0, -.150, .092), (.012, .014, .022), .003)(p))
    barrel = np.minimum(rod(.056, .0125, -.40, -.84), rod(.056, .020, -.80, -.90))
    rags = np.minimum(rod(.056, .026, -.47, -.66), rod(.118, .027, -.06, -.14)) - noise(p, .022, 266) * F(.004)
    return np.min([receiver, butt, grip, forend, magazine, scope, mounts, barrel, rags], 0)


def rifle_paint(p, normal):
    x, y, z = p
    wooden = np.maximum((y > .045) * (z < .085), (y < -.19) * (y > -.475) * (z < .074)).astype(F)
    colour = mix(flat((.15, .155, .155), p.shape[1]), vec(.24, .22, .15), wooden)
    wrapped = np.maximum((y < -.465) * (y > -.665), (z > .085) * (y < -.055) * (y > -.145)).astype(F)
    colour = mix(colour, BURLAP * F(1.1), wrapped)
    lens = (np.abs(y + F(.290)) < .004) * (np.hypot(x, z - F(.118)) < .024)
    colour = mix(colour, vec(.55, .70, .85), lens.astype(F))
    return colour * (1 + clouds(p, .03, 267) * F(.15))


def in_hand(field):
    """Asks something that is described in the rifle's axes from those of the hand."""
    turn, grip = RIFLE_IN_HAND
    turn, grip = turn.as_matrix().T.astype(F), np.array(grip, F)[:, None]
    return lambda p, *normal: field(turn @ (p - grip), *(turn @ n for n in normal))


LOOK = Look(
    skin=(.52, .53, .44),
    build=Build(limbs=1.08, waist=1.05, shoulders=1.06, neck=1.1),
    face=Face(jaw=1.15, chin=1.2, brow=1.3, cheeks=-.7, gape=.4, snarl=1.5, mouth_width=1.15, lost_eye=1, eyes_open=1.3,
              iris=(.95, .55, .28)),
    clothes=[Top(CAMOUFLAGE, "camouflage", hem=.92, loose=.010, collar=.02, torn=.2),
             Trousers(CAMOUFLAGE, "camouflage", length=(.84, .84), loose=.014, torn=.3), Netting(),
             Shoes((.20, .17, .12), top=.25)],
    headwear=[GrassHood()],
    wounds=[Wound((-.11, -.085, .72), .040)],
    gorged=.4,
    blood=.7,
    seed=30)

RIFLE = Attachment(LOOK, [Piece("R Hand", in_hand(rifle), in_hand(rifle_paint))], (-1.5, -1, .1), (0, 1, 1.9), layout.STRIP,
                   (900, 260, 36))

if __name__ == "__main__":
    zombie = model.person(LOOK, "mssniper_camo", RIFLE)
    zombie.joint_above("Spine1", "Bip01 Spine1")
    save(zombie, "mssniper_camo")
