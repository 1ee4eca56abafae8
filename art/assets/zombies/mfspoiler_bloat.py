"""Blown up by gas until the skin shines. The trunk can burst away, and leaves the legs standing."""
from dataclasses import dataclass

import numpy as np

from assets.zombies._zombie import save
from kit.figure import layout, model
from kit.figure.clothes import Shoes, Trousers
from kit.figure.flesh import BONE, complexion, meat
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look
from kit.figure.person import BodyPart, HeadPart
from kit.figure.proportions import Reshaped, Stretch
from kit.materials import flat, lines, mix
from kit.sdf import F, Ball, Loft, clouds, noise, step, vec

MIDDLE = vec(0, -.045, 1.13)
# Bones that a clip pushes outwards when the gas in him works.
LOBES = {"L Belly": (1, 0, 0), "R Belly": (-1, 0, 0), "Front Belly": (0, -1, 0), "Back Belly": (0, 1, 0)}


@dataclass
class TautSkin:
    """So thin over the balloon that its veins show, with boils that are about to break themselves."""

    def distance(self, at):
        return np.max([at.skin - F(.0012), F(.90) - at.z, at.z - F(1.48), at.on_arm - F(.3)], 0)

    def paint(self, at):
        p, thin = at.p, step(.90, 1.02, at.z) * step(1.48, 1.34, at.z) * step(.3, .05, at.on_arm)
        colour = mix(complexion(p, at.look), vec(.80, .66, .46), thin * F(.35))
        veins = np.maximum(lines(p + noise(p, .05, 254) * F(.012), .13, .07, 255), lines(p, .06, .05, 256) * F(.6))
        colour = mix(colour, vec(.30, .16, .24), veins * thin * F(.6))
        boils = step(1.15, 2.1, noise(p, .017, 251)) * thin
        return mix(mix(colour, vec(.52, .25, .19), step(0, .4, boils) * F(.8)), vec(.74, .64, .38), step(.45, .8, boils))


@dataclass
class Braces:
    """All that still holds his trousers, which have slipped below the belly."""
    colour: tuple = (.42, .12, .10)

    def distance(self, at):
        return np.max([at.trunk - F(.007), np.abs(at.x - F(.150) + step(1.2, 1.45, at.z) * F(.04)) - F(.019), F(.88) - at.z,
                       at.on_arm - F(.4)], 0)

    def paint(self, at):
        return flat(self.colour, at.count) * (1 + clouds(at.p, .05, 155) * F(.12))


class Slipped(Trousers):
    def distance(self, at):
        return np.maximum(super().distance(at), at.z - F(.915) + np.minimum(at.y, 0) * F(-.10))


LOOK = Look(
    skin=(.66, .60, .44),
    build=Build(limbs=1.40, waist=1.45, shoulders=1.28, hips=1.34, neck=1.75, hands=.92, belly=.6, bust=.5, arms_out=27),
    face=Face(size=1.05, width=1.12, length=.96, jaw=1.1, chin=.8, nose=.55, nose_width=1.6, ears=.8, cheeks=1.3, eyes_open=.75,
              gape=.9, mouth_width=.9, snarl=.5, scowl=.5, iris=(.95, .90, .45)),
    clothes=[TautSkin(), Braces(), Slipped((.24, .25, .30), length=(.52, .62), loose=.007, torn=.6),
             Shoes((.18, .14, .11), slim=1.1)],
    headwear=[Hair((.20, .16, .11), bald=.9, mange=.7)],
    proportions={"Thigh": Stretch(.86, 1.05, 1.05), "Calf": Stretch(.84, 1.1, 1.1), "Head": Stretch(.92, .92, .92),
                 "Jaw": Stretch(.92, .92, .92), "Neck": Stretch(.55, 1.1, 1.1)},
    blood=.45,
    gorged=.8,
    seed=29)


class Bloated(BodyPart):
    """The body with its balloon, and with bones that make it swell."""
    bounds = (-.96, -.80, -.03), (.96, .60, 1.66)

    def __init__(self):
        super().__init__(LOOK)
        self.anatomy.masses.append((Ball(MIDDLE, (.335, .325, .295)), .04))
        for name, way in LOBES.items():
            self.anatomy.skeleton.add(name, "Spine", np.array(way) * .1)
        self.skeleton = Reshaped(self.anatomy.skeleton, LOOK.proportions)

    @staticmethod
    def above_tear(p):
        return p[2] - F(.875) - noise(p, .05, 252) * F(.012)

    def weights(self, p):
        weights = super().weights(p)
        out = (p - MIDDLE[:, None]) / np.linalg.norm(p - MIDDLE[:, None], axis=0)
        trunk = sum(weights[bone] for bone in ("Pelvis", "Spine", "Spine1")) * step(.90, 1.02, p[2]) * step(1.44, 1.30, p[2])
        lobes = {name: np.maximum(vec(*way) @ out, 0) ** 2 * trunk for name, way in LOBES.items()}
        left = 1 - sum(lobes.values()) / np.maximum(sum(weights[bone] for bone in ("Pelvis", "Spine", "Spine1")), F(1e-6))
        return weights | {bone: weights[bone] * left for bone in ("Pelvis", "Spine", "Spine1")} | lobes


class Trunk(Bloated):
    """All that bursts."""
    rectangle, triangles = layout.BODY_ABOVE_STRIP, (2950, 760, 196)

    def distance(self, p):
        return np.maximum(super().distance(p), -self.above_tear(p))


class Legs(Bloated):
    """What remains: legs and hips, ending in torn flesh that lies hidden in the trunk until then."""
    rectangle, triangles = layout.STRIP, (1150, 310, 140)

    def distance(self, p):
        above = self.above_tear(p)
        hidden = super().distance(p) + step(-.012, .02, above) * F(.016) + step(.01, .08, above) * F(.05)
        shreds = F(.06) + clouds(p, .05, 253, 3) * F(.025)
        backbone = Loft((0, .06, .86), (.01, .05, 1.04), [(0, .022, .024), (.8, .019, .020), (1, .010, .011)])
        return np.minimum(np.maximum(hidden, above - shreds), backbone(p) - np.abs(np.sin(p[2] * F(95))) * F(.004))

    def colour(self, p, normal, occlusion):
        above = self.above_tear(p)
        gore = mix(meat(p), BONE, step(.07, .10, above) * step(.05, .03, np.hypot(p[0], p[1] - F(.055))))
        return mix(super().colour(p, normal, occlusion), gore * occlusion, step(-.006, .004, above))


if __name__ == "__main__":
    trunk = Trunk()
    save(model.build([trunk, Legs(), HeadPart(LOOK)], trunk.skeleton, "mfspoiler_bloat"), "mfspoiler_bloat")
