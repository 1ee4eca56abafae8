"""The head as a distance field. It is modelled at life size around the point between the ears, at the height of the eyes."""
from functools import cached_property

import numpy as np
from scipy.spatial.transform import Rotation

from ..sdf import F, Ball, Loft, blend, carve, clouds, noise, step, vec
from .anatomy import melt

CENTRE = vec(0, -.006, 1.678)
EYE, EYE_RADIUS = vec(.0315, -.0685, 0), .0135
TOOTH_WIDTH = .0078


def turn(x, y, z):
    """The axes of a shape that is turned by these angles, in degrees."""
    return Rotation.from_euler("ZXY", (z, x, y), degrees=True).as_matrix().astype(F)


def _rod(start, end, thick, thin):
    return Loft(start, end, [(0, thick, thick), (1, thin, thin)], front=(.01, -1, .3))


class Head:
    """The shapes of a face's left half."""

    def __init__(self, look):
        self.look, self.face = look, look.face
        face = look.face
        self.drop = .016 * face.gape
        self.mouth_height = -.069 - self.drop / 2
        chin = vec(.008, -.074 - .006 * face.chin + self.drop * .3, -.100 - self.drop)
        corner = vec(.048 * face.jaw, -.004, -.070 - self.drop * .2)
        full = max(face.cheeks, 0)
        self.cranium = Ball((0, .008, .030), (.072, .094, .080))
        self.masses = [
            (Ball((0, -.040, .038), (.058, .048, .052)), .015),                                               # forehead
            (Ball((0, -.030, -.034), (.057, .053, .062)), .015),                                              # middle of the face
            (Ball((0, -.062, self.mouth_height + .004), (.031, .031, .030 + self.drop / 2)), .012),           # muzzle
            (_rod(corner, chin + vec(.008, .008, 0), .014, .011), .020),                                      # jaw
            (_rod(corner, (.056, .002, -.025), .012, .010), .018),
            (Ball(chin, (.015 * face.chin, .015, .015)), .010),
            (Ball((0, -.022, -.082 - self.drop * .4), vec(.036, .048, .024) + vec(.016, .014, .026) * full),
             .02),  # under the chin
            (Ball((0, .013, -.066), (.050 * look.build.neck, .054 * look.build.neck, .075)), .02),            # top of the neck
            (Ball((.042, -.055, -.023), (.017, .018, .013)), .014),                                           # cheekbone
            (_rod((.050, -.046, -.019), (.060, -.004, -.014), .008, .006), .016),
            (_rod((.010, -.082, .018 - .004 * face.scowl), (.048, -.066, .021), .006 + .004 * face.brow, .005 + .003 * face.brow),
             .012)]
        if full:
            self.masses.append((Ball((.036, -.040, -.052), vec(.028, .034, .038) * (.6 + .4 * full)), .018))
        self.hollows = [(Ball((.031, -.088, .001), (.019, .018, .0125)), .011),
                        (Ball((.085, -.045, .024), (.015, .024, .022)), .016)]
        if face.cheeks < 0:
            self.hollows.append((Ball((.088 + .006 * face.cheeks, -.072, -.060), (.032, .034, .026)), .018))
        self._nose()
        self.ear = Ball((.073, .010, -.012), vec(.0065, .015, .026) * face.ears, turn(12, -8, 22))
        self.ear_hollow = Ball((.079, .005, -.013), vec(.006, .009, .017) * face.ears, turn(12, -8, 22))

    def _nose(self):
        size, wide = self.face.nose, self.face.nose_width
        if not size:
            self.nose, self.nostril = [], Ball((.005, -.088, -.032), (.0075, .024, .015), turn(0, 14, 0))
            return
        tip = vec(0, -.090 - .014 * size, -.030 - .007 * size)
        ridge = [(0, .006, .008), (.5, .008 * wide, .016, .003 * self.face.hook - .007), (1, .009 * wide, .016, -.007)]
        self.nose = [(Loft((0, -.081, .006), tip, ridge, cap=.008), .009),
                     (Ball((.0115 * wide, -.089 - .003 * size, tip[2] - .003), (.0075, .010, .0072)), .005)]
        self.nostril = Ball((.009 * wide, -.094 - .004 * size, tip[2] - .010), (.0042, .006, .0045))


class HeadPoints:
    """Points near a head. p is in the head's own space, stretched to the proportions of the face."""

    def __init__(self, head, world, normal=None):
        self.head, self.look, self.face, self.world, self.normal = head, head.look, head.face, world, normal
        self.count, self.seed = world.shape[1], head.look.seed
        p = (world - CENTRE[:, None]) / F(self.face.size)
        p[0] /= F(self.face.width)
        p[2] /= 1 + F(self.face.length - 1) * step(.01, -.03, p[2])
        # No face is the same on both sides, least of all a dead one.
        p[2] += noise(p, .11, 20 + self.seed) * F(.0016 * self.look.decay)
        slack = step(-.035, -.075, p[2]) * step(.01, -.04, p[1]) * F(self.face.wry)
        p[2] += slack * p[0] * F(.22)
        p[0] -= slack * step(-.055, -.11, p[2]) * F(.008)
        self.p, self.half = p, np.stack([np.abs(p[0]), p[1], p[2]])
        self.x, self.y, self.z = self.half

    def near(self, centre, radius, stretch=(1, 1, 1)):
        """1 at a place and its mirror image, fading to 0 at the radius."""
        offset = (self.half - vec(*centre)[:, None]) / vec(*stretch)[:, None]
        return step(radius, radius * .25, np.sqrt((offset * offset).sum(0)))

    @cached_property
    def skull(self):
        """The head without its features: what hair and hats lie on."""
        return melt(self.head.cranium(self.half), self.head.masses, self.half)

    @cached_property
    def eyeball(self):
        return Ball(EYE, EYE_RADIUS)(self.half) + self.in_lost_eye

    @cached_property
    def in_lost_eye(self):
        return (self.p[0] * self.face.lost_eye > 0).astype(F)

    @cached_property
    def eye_slit(self):
        """Below zero between the lids."""
        across = (self.x - EYE[0]) / F(.0140)
        almond = (1 - across * across) * F(self.face.eyes_open)
        slant = across * F(.0016 * self.face.scowl)
        upper_lid = np.where(self.p[0] * self.face.wry > 0, F(.0038 - .0022 * abs(self.face.wry)), F(.0038))
        return np.maximum(self.z - slant - almond * upper_lid, -self.z + slant * F(.4) - almond * F(.0052))

    @cached_property
    def gash(self):
        return self.gash_above(0)

    def gash_above(self, height):
        """Distance to the edge of the nearest gash, from the point raised by this height."""
        here, nearest = np.stack([self.p[0], self.z + F(height)]), np.ones(self.count, F)
        for gash in self.face.gashes:
            offset, way = here - vec(*gash.start)[:, None], vec(*gash.end) - vec(*gash.start)
            along = np.clip(way @ offset / (way @ way), 0, 1)
            width = F(gash.width) * (F(.3) + F(2.8) * along * (1 - along))
            nearest = np.minimum(nearest, np.hypot(*(offset - way[:, None] * along)) - width * (1 + self._ragged))
        return nearest + np.maximum(self.y + F(.01), 0)

    @cached_property
    def _ragged(self):
        return clouds(self.p, .018, 27 + self.seed, 3) * F(.2)

    @cached_property
    def lips(self):
        """Below zero between the lips, seen from the front: a wide opening with its corners pulled down."""
        face = self.face
        across = self.x / F(.030 * face.mouth_width)
        height = self.z - F(self.head.mouth_height + .002 * face.snarl) + across * across * F(.005 * face.snarl)
        half_open = F(self.head.drop / 2 + .0065 * face.snarl + .0004)
        opening = np.abs(height) - half_open * (1 - np.minimum(across, 2) ** F(3.2)) + np.maximum(across - 1, 0) * F(.01)
        opening += noise(self.p, .012, 23 + self.seed) * F(.0009 * self.look.decay)
        if face.torn_cheek:
            tear = Ball((face.torn_cheek * .040, -.066, self.head.mouth_height + .007), (.024, .036, .017))(self.p)
            opening = np.minimum(opening, tear + noise(self.p, .014, 24) * F(.0025))
        return np.maximum(opening, self.y + F(.034))

    @cached_property
    def arch(self):
        """(distance outwards from the row of teeth, place along the row counted in teeth)."""
        x, y = self.x / F(.82), self.y + F(.057)
        return np.hypot(x, y) - F(.0305), np.arctan2(self.p[0] / F(.82), -y) * F(.028 / TOOTH_WIDTH)

    @cached_property
    def bite(self):
        """How far a point is from the cutting edge, towards the root of its tooth."""
        along = self.arch[1]
        upper = self.z > self.head.mouth_height
        chance = np.sin(np.floor(along) * F(12.9) + upper * F(4.1) + F(self.seed * 1.7))
        uneven = (chance * F(.0012) + (chance > .93) * F(.006)) * F(self.look.decay)
        rounded = np.abs(along % 1 - F(.5)) ** 2 * F(.007 * self.look.decay)
        return np.abs(self.z - F(self.head.mouth_height)) - F(self.head.drop / 2) - uneven - rounded + F(.001)

    @cached_property
    def teeth(self):
        """Teeth and gums."""
        rows = np.maximum(np.abs(self.arch[0] + F(.002)) - F(.0042), -self.bite)
        rows = np.maximum(rows, self.skull + F(.0015))
        return np.maximum(rows,
                          np.maximum(np.abs(self.z - F(self.head.mouth_height)) - F(self.head.drop / 2 + .016), self.y + F(.045)))

    @cached_property
    def cavity(self):
        """The inside of the mouth."""
        inner = np.maximum(np.abs(self.z - F(self.head.mouth_height)) - F(self.head.drop / 2 + .001), self.arch[0])
        between_lips = np.maximum(self.lips, -self.arch[0] - F(.004))
        return np.maximum(np.minimum(inner, between_lips), self.y + F(.056) - self.x * F(.4))

    @cached_property
    def wrinkles(self):
        """0..1 in the furrows of forehead, brow, eyes and cheeks."""
        x, z = self.x, self.z + noise(self.p, .025, 12) * F(.0014)

        def line(distance, width=.0016):
            return step(width, 0, np.abs(distance))

        forehead = line((z + x * x * F(2.5)) % F(.0105) - F(.005)) * F(.4)
        forehead *= step(.030, .038, z) * step(.072, .058, z) * step(.052, .02, x)
        frown = line(x - F(.0055) - (z - F(.012)) * F(.12)) * step(.004, .012, z) * step(.040, .024, z) * F(self.face.scowl)
        bags = line(np.hypot((x - EYE[0]) * F(.72), z - F(.002)) - F(.0165), .002) * step(-.002, -.010, z) * F(.8)
        fold = line(x - F(.019) - np.sqrt(np.maximum(F(-.034) - z, 0)) * F(.085), .0026)
        fold *= step(-.032, -.040, z) * step(-.098, -.068, z)
        return np.minimum(forehead + frown + bags + fold, 1) * step(-.04, -.055, self.y) * F(.3 + .7 * self.look.decay)

    @cached_property
    def skin(self):
        head, field = self.head, self.skull
        for hollow, softness in head.hollows:
            field = carve(field, hollow(self.half), softness)
        field = blend(field, Ball(EYE, EYE_RADIUS + .0022)(self.half), .005)
        field = carve(field, np.maximum(self.eye_slit, np.maximum(self.y + F(.066), np.abs(self.x - EYE[0]) - F(.015))), .0015)
        field = carve(field, Ball(EYE + vec(0, -.006, 0), (.016, .016, .013))(self.half) + (1 - self.in_lost_eye), .004)
        field = carve(melt(field, head.nose, self.half), head.nostril(self.half), .003)
        field = blend(field, carve(head.ear(self.half), head.ear_hollow(self.half), .003), .005)
        field = field - step(.0085, .002, self.lips) * F(.0024) + self.wrinkles * F(.0011)
        field = field + step(.001, -.003, self.gash) * F(.0026)
        return carve(field, self.cavity, .0025)
