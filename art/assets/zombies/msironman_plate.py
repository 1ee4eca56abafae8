"""A foundry hand a head taller than others, who riveted boiler plate to himself before he died."""
from dataclasses import dataclass

import numpy as np

from assets.zombies._zombie import make
from kit.figure import layout
from kit.figure.attachment import Attachment, Piece
from kit.figure.cloth import band
from kit.figure.clothes import Shoes
from kit.figure.headwear import Hat
from kit.figure.look import Build, Face, Look
from kit.figure.proportions import Stretch
from kit.materials import flat, mix
from kit.sdf import F, Ball, Box, blend, carve, clouds, noise, step, vec

STEEL, RUST, EDGE = vec(.27, .28, .30), vec(.36, .19, .10), vec(.62, .62, .62)


def iron(p, edges, rivets):
    """Rusty plate, bright where it rubs."""
    colour = mix(flat(STEEL, p.shape[1]), RUST, step(-.7, .9, clouds(p, .16, 211, 3)) * F(.9))
    colour = mix(colour, RUST * F(.5), step(.3, 1.3, noise(p, .03, 212, (1, 1, 8))) * F(.6))
    return mix(colour * (1 - F(.55) * edges), EDGE, rivets * F(.45))


@dataclass
class Plates:
    """Bands of iron that overlap like tiles, over trunk, arms and legs."""
    thick: float = .032
    tall: float = .105

    def _bands(self, at):
        """(height on the plate, 0 below to 1 above; distance to the nearest rivet in its row)."""
        down_limb = np.where(at.on_arm > .5, at.down_arm * F(.55), np.where(at.z < .86, at.down_leg * F(.83) + F(.02), -at.z))
        share = (-down_limb / F(self.tall)) % 1
        around = np.where(at.on_arm > .5, at.y, np.where(at.z < .86, at.y + at.x * F(.3), at.x + at.y * F(.3)))
        return share, np.hypot(around % F(.052) - F(.026), (share - F(.18)) * F(self.tall))

    def distance(self, at):
        share, rivet = self._bands(at)
        relief = (1 - share) * F(.006) + step(.011, .006, rivet) * F(.004)
        trunk = np.maximum(at.drape - F(self.thick) - relief, np.maximum(F(.80) - at.z, at.z - F(1.47) + at.x * F(.1)))
        arm = np.maximum(at.arm - F(self.thick * .6) - relief, (at.down_arm - F(.95)) * F(.55))
        leg = np.maximum(at.leg - F(self.thick * .6) - relief, np.maximum((at.down_leg - F(.90)) * F(.8), at.z - F(.90)))
        return blend(blend(trunk, arm, F(.014)), leg, F(.014))

    def paint(self, at):
        share, rivet = self._bands(at)
        return iron(at.p, step(.88, .97, share), step(.010, .006, rivet))


@dataclass
class Bucket(Hat):
    """A welder's helmet, shut for good: two holes and a grille."""

    def _shell(self, p):
        wall = (np.hypot(p[0] / F(.108), (p[1] - F(.004)) / F(.128)) - 1) * F(.115)
        top = p[2] - F(.118) + p[0] ** 2 * F(2.5) + p[1] ** 2 * F(1.6)
        return -blend(-np.maximum(wall, F(-.150) - p[2]), -top, F(.012))

    def _rivet(self, p):
        around = np.arctan2(p[0], -p[1]) % F(.36) - F(.18)
        return np.hypot(around * F(.115), np.minimum(np.abs(p[2] - F(.070)), np.abs(p[2] + F(.128))))

    def distance(self, at):
        p = self.tilted(at, 3, -3)
        hollow = np.maximum(self._shell(p) + F(.012), F(-.2) - p[2])
        field = self._shell(p) - step(.009, .005, self._rivet(p)) * F(.004) - band(p[0], 0, .012) * (p[1] < 0) * F(.006)
        slits = np.maximum(np.maximum(np.abs(np.abs(p[0]) - F(.034)) - F(.022), np.abs(p[2] - F(.004)) - F(.010)), p[1])
        grille = np.maximum(np.maximum(np.abs(p[0] % F(.018) - F(.009)) - F(.004), np.abs(p[2] + F(.090)) - F(.026)), p[1])
        grille = np.maximum(grille, np.abs(p[0]) - F(.050))
        return carve(carve(field, np.minimum(slits, grille), F(.002)), hollow, F(.002))

    def paint(self, at):
        p = self.tilted(at, 3, -3)
        return iron(at.world, band(p[2], .052, .002), step(.008, .005, self._rivet(p)))


def shoulder(letter):
    """A quarter of a boiler's dome."""
    side = F(1 if letter == "L" else -1)

    def shape(p):
        q = p - vec(.02 * side, 0, .0)[:, None]
        dome = Ball((0, 0, -.03), (.145, .150, .135))(q)
        rim = np.abs(q[2] + F(.055)) - F(.012)
        return np.minimum(np.maximum(dome, F(-.06) - q[2]), np.maximum(Ball((0, 0, -.03), (.155, .160, .160))(q), rim))

    def paint(p, normal):
        around = np.arctan2(p[0], p[1]) % F(.35) - F(.175)
        return iron(p, band(p[2], -.040, .003), step(.009, .005, np.hypot(around * F(.15), p[2] + F(.055))))

    return Piece(f"{letter} UpperArm", shape, paint, halves=(0, 1, 0))


def boiler(p):
    tank = np.minimum(Box((0, .21, .10), (.155, .085, .17), .07)(p), Box((0, .21, .10), (.162, .092, .012), .004)(p))
    pipes = [np.maximum(np.hypot(p[0] - F(x), p[1] - F(.23)) - F(.032), np.maximum(p[2] - F(top), F(.15) - p[2]))
             for x, top in ((.085, .52), (-.085, .42))]
    return np.minimum(tank, np.min(pipes, 0))


def boiler_iron(p, normal):
    soot = step(.30, .50, p[2])
    rivet = np.hypot(p[0] % F(.05) - F(.025), p[2] % F(.09) - F(.045))
    return iron(p, band(p[2] % F(.09), .045, .002), step(.009, .005, rivet)) * (1 - F(.75) * soot)


LOOK = Look(
    skin=(.44, .40, .36),
    build=Build(limbs=1.2, waist=1.18, shoulders=1.2, hips=1.15, neck=1.3, hands=1.35, arms_out=9),
    face=Face(size=1.05, iris=(1, .45, .15), eyes_open=1.5),
    clothes=[Plates(), Shoes((.16, .15, .15), top=.14, slim=1.25)],
    headwear=[Bucket()],
    proportions={"Pelvis": Stretch(1.1, 1.15, 1.15), "Spine": Stretch(1.15, 1.2, 1.2),
                 "Spine1": Stretch(1.2, 1.3, 1.25, lean=6),
                 "Clavicle": Stretch(1.15, 1.25, 1.2), "UpperArm": Stretch(1.25, 1.3, 1.3), "Forearm": Stretch(1.3, 1.45, 1.4),
                 "Hand": Stretch(1.4, 1.4, 1.4), "Neck": Stretch(.8, 1.2, 1.2), "Head": Stretch(1.08, 1.08, 1.08),
                 "Jaw": Stretch(1.08, 1.08, 1.08),
                 "Thigh": Stretch(1.08, 1.3, 1.3), "Calf": Stretch(1.10, 1.35, 1.3), "Foot": Stretch(1.2, 1.3, 1.25)},
    blood=.6,
    gorged=0,
    seed=24)

if __name__ == "__main__":
    make("msironman_plate", LOOK,
         Attachment(LOOK, [shoulder("L"), shoulder("R"), Piece("Spine1", boiler, boiler_iron, halves=(0, 1, 0))],
                    (-.45, -.2, 1.10), (.45, .34, 1.78), layout.STRIP, (900, 260, 90), cell=.005))
