"""The bare body below the head as distance fields, in the bind pose."""
from functools import cached_property

import numpy as np

from ..sdf import F, Ball, Loft, blend, carve, noise, step, unit, vec
from . import skeleton

STUMP_TOP = 1.578


def melt(field, shapes, p):
    """A field with (shape, softness) pairs blended on."""
    for shape, softness in shapes:
        field = blend(field, shape(p), softness)
    return field


def _upright(rows):
    """A loft from (height, half width, half depth, forward shift) rows."""
    low, high = rows[0][0], rows[-1][0]
    return Loft((0, .005, low), (0, .005, high), [((z - low) / (high - low), *rest) for z, *rest in rows], cap=.03)


def _scaled(rows, factor):
    return [(t, side * factor, front * factor, *shift) for t, side, front, *shift in rows]


class Anatomy:
    """The shapes of the left half; the right half is asked for with mirrored points."""

    def __init__(self, look):
        self.look, self.build = look, look.build
        self.skeleton = skeleton.humanoid(self.build.shoulders, self.build.hips, self.build.arms_out)
        joints = {name: position.astype(F) for name, (position, _) in self.skeleton.bind_pose().items()}
        self.shoulder, self.elbow, self.wrist = joints["L UpperArm"], joints["L Forearm"], joints["L Hand"]
        self.hip, self.knee, self.ankle = joints["L Thigh"], joints["L Calf"], joints["L Foot"]
        self._trunk()
        self._limbs()
        self._hand(curl=.35 + .65 * look.decay)

    def _trunk(self):
        b = self.build
        hips, waist, wide = b.hips, b.waist, b.shoulders
        deep = (waist + wide) / 2
        seat = [(.845, .085 * hips, .062, 0), (.92, .160 * hips, .102 * hips, -.006)]
        chest = [(1.26, .160 * deep, .112 * deep, .002), (1.34, .168 * wide, .113 * deep, -.003),
                 (1.405, .160 * wide, .096 * deep, -.010),
                 (1.455, .112 * wide, .072 * deep, -.018), (1.495, .062 * b.neck, .056 * b.neck, -.02), (1.515, .045, .045, -.02)]
        self.trunk = _upright([*seat, (.99, .156 * hips, .100 * hips, 0), (1.08, .141 * waist, .092 * waist, .004),
                               (1.16, .146 * waist, .099 * waist, .005), *chest])
        # Loose cloth hangs straight from the chest.
        widest = max(hips, waist)
        self.drape = _upright([(.70, .178 * widest, .120 * widest, -.004), (.92, .170 * widest, .114 * widest, -.005),
                               (1.10, .156 * waist, .107 * waist, .002), *chest])
        slope = _scaled([(0, .030, .032), (1, .030, .040)], max(b.limbs, .9) ** 1.3)
        self.masses = [(Ball((.068 * hips, .058, .925), (.078 * hips, .066 * hips, .085)), .04),
                       (Ball((.080 * wide, .085 * deep, 1.345), (.055, .030, .075)), .035),
                       (Loft((.025, .038, 1.485), self.shoulder + vec(-.02, .004, .008), slope), .035)]
        if b.bust:
            self.masses.append((Ball((.052 * wide, -.076 * deep, 1.28), vec(.078, .056, .058) * (.75 + .3 * b.bust)), .04))
        if b.belly:
            self.masses.append((Ball((0, -.045 - .035 * b.belly, 1.09), vec(.15, .12, .14) + vec(.07, .075, .045) * b.belly),
                                .06))
        self.neck = Loft((0, .030, 1.44), (0, .004, 1.62), _scaled([(0, .060, .058), (.4, .050, .053), (1, .050, .054)], b.neck))
        self.sinews = [(Loft((.010, -.044, 1.445), (.034 * b.neck, .012, 1.58), [(0, .008, .008), (1, .011, .011)]), .012),
                       (Ball((0, -.036 * b.neck, 1.515), (.010, .012, .016)), .012)]

    def _limbs(self):
        thick = self.build.limbs
        self.upper_arm = Loft(self.shoulder, self.elbow, _scaled(
            [(.02, .044, .050), (.2, .048, .053), (.5, .041, .047), (.85, .035, .037), (1, .036, .036)], thick), cap=.05)
        self.forearm = Loft(self.elbow, self.wrist, _scaled([(0, .036, .036), (.22, .037, .042), (.6, .028, .032)], thick)
                            + _scaled([(.9, .019, .026), (1.04, .019, .027)], thick ** .5))
        self.thigh = Loft(self.hip, self.knee, _scaled(
            [(-.02, .078, .090), (.25, .078, .087, .004), (.6, .064, .070, .005), (.9, .049, .053), (1, .049, .053, .003)],
            thick ** .8))
        self.calf = Loft(self.knee, self.ankle, _scaled(
            [(0, .049, .052, .003), (.1, .045, .049), (.3, .051, .056, -.010), (.65, .036, .039, -.004), (.9, .027, .032),
             (1.05, .031, .037)],
            thick ** .7))
        self.heel, self.toes = self.ankle * vec(1, 1, 0) + vec(0, .028, .032), self.ankle * vec(1, 1, 0) + vec(.008, -.155, .018)
        self.foot = Loft(self.heel, self.toes,
                         [(0, .028, .032), (.35, .033, .042, .016), (.75, .043, .023, .003), (1, .042, .015, -.002)],
                         front=(0, 0, 1), cap=.03)

    def _hand(self, curl):
        along, front, size = unit(self.wrist - self.elbow), vec(0, -1, 0), .95 * self.build.hands
        self.palm_way = np.cross(along, front)

        def at(down, ahead, inwards):
            return self.wrist + (along * F(down) + front * F(ahead) + self.palm_way * F(inwards)) * F(size)

        def bone(start, end, thick, thin, softness):
            return Loft(start, end, _scaled([(0, thick, thick), (1, thin, thin)], size), front=front, cap=thin), softness

        self.palm = Loft(at(-.01, 0, 0), at(.085, 0, 0), _scaled([(0, .017, .026), (.5, .016, .040), (1, .012, .043)], size),
                         front=front)
        self.fingers, self.tips = [], [at(.092, .080, .040)]
        for i, (length, across) in enumerate([(.092, .034), (.102, .0115), (.095, -.0115), (.076, -.033)]):
            knuckle = at(.088 - .004 * abs(i - 1), across, -.002)
            middle = at(.088 + length * .52, across * 1.42, (.006 + .004 * i) * curl)
            tip = at(.088 + length * (1.02 - .2 * curl), across * 1.62, (.042 + .004 * i) * curl)
            self.fingers += [bone(knuckle, middle, .0105, .0092, .008), bone(middle, tip, .0096, .0066, .003)]
            self.tips.append(tip)
        self.fingers += [bone(at(.012, .022, .006), at(.052, .062, .020), .017, .0115, .015),
                         bone(at(.052, .062, .020), self.tips[0], .0115, .0075, .004)]


class BodyPoints:
    """Points near a body, and what skin, clothes and weights want to know of them."""

    def __init__(self, anatomy, p, normal=None):
        self.anatomy, self.look, self.p, self.normal = anatomy, anatomy.look, p, normal
        self.half = np.stack([np.abs(p[0]), p[1], p[2]])
        self.x, self.y, self.z = self.half
        self.count, self.seed = p.shape[1], anatomy.look.seed

    def by_side(self, left, right):
        return np.where(self.p[0] > 0, F(left), F(right))

    @cached_property
    def trunk(self):
        return melt(self.anatomy.trunk(self.half), self.anatomy.masses, self.half)

    @cached_property
    def drape(self):
        return blend(self.trunk, self.anatomy.drape(self.half), .015)

    @cached_property
    def neck(self):
        return self.anatomy.neck(self.half)

    @cached_property
    def arm(self):
        return blend(self.anatomy.upper_arm(self.half), self.anatomy.forearm(self.half), .008)

    @cached_property
    def hand(self):
        field = self.anatomy.palm(self.half)
        near = field < .13
        field[near] = melt(field[near], self.anatomy.fingers, self.half[:, near])
        return field

    @cached_property
    def leg(self):
        return blend(self.anatomy.thigh(self.half), self.anatomy.calf(self.half), .008)

    @cached_property
    def down_arm(self):
        """0 at the shoulder, 1 at the wrist."""
        return self.anatomy.upper_arm.along(self.half) * F(skeleton.UPPER_ARM / (skeleton.UPPER_ARM + skeleton.FOREARM))

    @cached_property
    def down_leg(self):
        """0 at the hip, 1 at the ankle."""
        return (self.anatomy.hip[2] - self.z) / (self.anatomy.hip[2] - self.anatomy.ankle[2])

    @cached_property
    def on_arm(self):
        """0..1: fades over the shoulder, but is sharp where the arm hangs free."""
        softness = F(.008) + F(.045) * step(.30, .05, self.down_arm)
        limb = np.minimum(self.arm, self.hand)
        return step(-softness, softness, self.trunk - limb) * step(.08, .16, self.x) * (self.z > .72) * (limb < self.leg)

    @cached_property
    def ribs(self):
        """0..1, high on a rib."""
        return step(.32, .10, np.abs((self.z + F(.35) * self.x * np.sign(-self.y)) / F(.033) % 1 - F(.5)))

    @cached_property
    def wound(self):
        """Distance to the edge of the nearest wound."""
        holes = [Ball(wound.centre, wound.radius)(self.p) for wound in self.look.wounds]
        return np.min([np.ones(self.count, F), *holes], 0) + noise(self.p, .028, 5) * F(.006)

    @cached_property
    def in_rib_cage(self):
        return step(1.12, 1.16, self.z) * step(1.42, 1.39, self.z) * (1 - self.on_arm)

    @cached_property
    def stump(self):
        """Height over the torn end of the neck, which lies hidden in the head."""
        return self.z - F(STUMP_TOP) - F(.38) * self.y - noise(self.p, .02, 7) * F(.005)

    @cached_property
    def skin(self):
        anatomy, bony = self.anatomy, F(self.anatomy.build.bony)
        spine = step(.022, .004, self.x) * (self.y > 0) * (1 + np.sin(self.z * F(170)) * F(.5)) * step(1, 1.1, self.z)
        collarbone = step(.014, 0, np.abs(self.z - F(1.428) - self.x * F(.1))) * (self.y < 0)
        ribs = self.ribs * self.in_rib_cage * step(.01, .04, self.x)
        trunk = self.trunk - bony * (ribs * F(.0035) + spine * F(.006) + collarbone * F(.004))
        field = melt(blend(trunk, self.neck, .025), anatomy.sinews, self.half)
        field = blend(field, blend(self.arm, self.hand, .008), .022)
        field = blend(field, blend(self.leg, anatomy.foot(self.half), .02), .02)
        field = carve(field, np.maximum(self.wound, -field - F(.020) + self.ribs * self.in_rib_cage * F(.012)), .006)
        backbone = Loft((0, .018, 1.55), (0, .012, 1.615), [(0, .014, .014), (1, .011, .011)])(self.half)
        return np.minimum(np.maximum(field, self.stump), backbone)
