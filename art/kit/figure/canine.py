"""Dogs and wolves: body and head, each a closed surface, so that the head can burst."""
from dataclasses import dataclass

import numpy as np

from ..materials import flat, mix
from ..sdf import F, Ball, Loft, blend, carve, clouds, noise, step, unit, vec
from . import layout, quadruped
from .beast import Beast, BeastPoints, Flesh
from .flesh import BONE, BRUISE, complexion, meat, soiled

UP = 0, 0, 1
SKELETON = quadruped.skeleton()
JOINTS = {name: position for name, (position, _) in SKELETON.bind_pose().items()}
# Body and head overlap in a sleeve of the neck. The body ends in a stump inside the head.
NECK_ROOT, NECK_TOP, STUMP = (0, -.25, .575), (0, -.50, .775), .70
EYE, EYE_RADIUS, GAZE = vec(.0290, -.600, .824), .0112, unit((.72, -.68, .12))
NOSE = Ball((0, -.737, .777), (.013, .010, .011))


@dataclass
class CanineLook:
    fur: tuple
    markings: tuple         # the colour of legs and muzzle
    skin: tuple             # where the fur has fallen out
    eyes: tuple = (.86, .80, .50)
    mange: float = .5
    wounds: tuple = ()      # a large one in the flank shows the ribs
    blood: float = 1
    decay: float = 1
    seed: int = 0


class Canine(Beast):
    def __init__(self, look, flesh):
        super().__init__(SKELETON, flesh)
        self.look = look

    def coat(self, at, marked, blood):
        look = self.look
        streaks = noise(at.p, .010, 161, (1, 3.5, 2)) * F(.16) + noise(at.p, .004, 162, (1, 4, 2)) * F(.12)
        fur = mix(flat(look.fur, at.count), look.markings, marked) * (1 + streaks)
        patches = clouds(at.p, .11, 163 + look.seed, 4) + noise(at.p, .012, 164, (1, 3, 2)) * F(.35)
        grown = step(.7, 0, patches + F(look.mange - .7)) * F(.93)
        colour = mix(complexion(at.p * F(1.6), look) * F(.8), fur, grown)
        return soiled(colour, at.p, F(.30), (blood + F(.05)) * F(look.blood), look.seed)


class CanineBody(Canine):
    bounds = (-.17, -.50, -.015), (.17, .68, .80)
    NECK = Loft(NECK_ROOT, NECK_TOP, [(-.1, .060, .105), (.3, .052, .078), (.7, .045, .060), (1, .043, .055)], UP)
    BACKBONE = Loft((0, -.38, .685), (0, -.455, .75), [(0, .013, .013), (1, .010, .010)])

    def __init__(self, look):
        super().__init__(look, [*self._trunk(), *self._fore_leg(), *self._hind_leg()])

    def _trunk(self):
        """Starved: a deep chest, a tucked belly, and hips and withers that stand out."""
        trunk = Loft((0, .41, .56), (0, -.35, .56), [
            (0, .042, .048, .012), (.12, .068, .080, .008), (.32, .050, .060, .026), (.55, .080, .094, -.006),
            (.78, .088, .128, -.022), (.93, .066, .094, -.024), (1.01, .036, .052, -.002)], UP)
        tail = Loft((0, .38, .615), (0, .57, .35), [(0, .026, .026), (.3, .015, .017, -.016), (1.05, .007, .008, .010)])
        return [Flesh("Pelvis, Spine, Spine1", trunk),
                Flesh("Neck", self.NECK, .04),
                Flesh("Spine1", Ball((0, -.17, .655), (.026, .10, .028)), .03),
                Flesh("Pelvis", Ball((.040, .30, .625), (.022, .050, .022)), .025),
                Flesh("Tail, Tail1, Tail2", tail, .03)]

    def _fore_leg(self):
        shoulder = Loft((.050, -.18, .62), JOINTS["L UpperArm"], [(0, .022, .050), (.6, .030, .050), (1, .026, .036)])
        return [Flesh("L Clavicle", shoulder, .035),
                _bone("L UpperArm", "L Forearm", .04, (0, .028, .038), (.6, .030, .042), (1, .024, .030)),
                _bone("L Forearm", "L Hand", .02,
                      (-.12, .016, .020, -.012), (.1, .024, .032), (.55, .015, .018), (1, .017, .019)),
                _bone("L Hand", "L Finger0", .012, (0, .017, .018), (.5, .014, .014), (1, .018, .018)),
                *_paw("L Finger0")]

    def _hind_leg(self):
        thigh = Loft(JOINTS["L Thigh"] + vec(-.012, 0, .03), JOINTS["L Calf"], [
            (-.1, .036, .070), (.35, .040, .082, -.018), (.8, .030, .046, -.004), (1, .026, .034)])
        return [Flesh("L Thigh", thigh, .035),
                _bone("L Calf", "L HorseLink", .02,
                      (0, .026, .034), (.25, .026, .036, -.006), (.65, .014, .018), (1, .013, .017)),
                _bone("L HorseLink", "L Foot", .012,
                      (-.10, .010, .012, -.012), (.05, .014, .020), (.5, .012, .014), (1, .017, .017)),
                *_paw("L Foot")]

    def ribs(self, at):
        """0..1, high on a rib."""
        return step(.34, .12, np.abs((at.y + F(.30) * at.z) / F(.031) % 1 - F(.5)))

    def flank(self, at):
        inside = step(-.33, -.28, at.y) * step(.02, -.02, at.y) * step(.43, .47, at.z) * step(.66, .62, at.z)
        return inside * at.belonging("Spine", "Spine1")

    def wound(self, at):
        """Distance to the edge of the nearest wound."""
        holes = [Ball(wound.centre, wound.radius)(at.p) for wound in self.look.wounds]
        return np.min([np.ones(at.count, F), *holes], 0) + noise(at.p, .03, 171) * F(.008)

    def surface(self, at):
        ribs, spine = self.ribs(at), step(.018, .004, at.x) * step(.60, .63, at.z) * (at.y > -.3)
        field = at.body - ribs * self.flank(at) * F(.0045) - spine * (1 + np.sin(at.y * F(150)) * F(.6)) * F(.0045)
        field = carve(field, np.maximum(self.wound(at), -field - F(.018) + ribs * F(.013)), .004)
        stump = (self.NECK.along(at.half) - F(STUMP)) * F(self.NECK.length) - noise(at.p, .02, 172) * F(.006)
        return np.minimum(np.maximum(field, stump), self.BACKBONE(at.half))

    def paint(self, at):
        wound, on_chest = self.wound(at), step(-.28, -.38, at.y) * step(.60, .45, at.z)
        on_paws = step(.10, .02, at.z) * step(0, -.1, at.y)
        blood = np.max([step(.07, 0, wound) * F(.8), on_chest * F(.5), on_paws * F(.46)], 0)
        colour = mix(self.coat(at, step(.30, .12, at.z), blood), BRUISE, step(.02, .002, wound) * F(.8))
        inside = mix(meat(at.p) * F(.75), BONE, step(.45, .85, self.ribs(at)) * self.flank(at))
        colour = mix(colour, inside, step(.002, -.002, wound))
        return mix(colour, meat(at.p) * F(1.1), step(STUMP - .02, STUMP - .008, self.NECK.along(at.half)) * (at.z > .6))

    @staticmethod
    def texel_density(centre):
        return 1.2 if centre[2] > .35 else .9


class CanineHead(Canine):
    bounds, cell = ((-.10, -.80, .60), (.10, -.34, .96)), .0018
    triangles, rectangle, occlusion_reach = (2380, 430, 170), layout.HEAD_RECTANGLE, .35
    joint_softness, joint_reach = .006, .05
    TONGUE = Loft((0, -.59, .744), (0, -.685, .724), [(0, .015, .006), (.7, .014, .005), (1, .009, .003)], UP)

    def __init__(self, look):
        self.teeth = [
            *(_tooth("Head", *at) for at in (
                ((.0175, -.704, .746), -.032, .0055), ((.0060, -.720, .744), -.011, .0042), ((.0245, -.650, .748), -.015, .0050),
                ((.0270, -.632, .749), -.017, .0060), ((.0215, -.674, .747), -.011, .0042))),
            *(_tooth("Jaw", *at) for at in (
                ((.0135, -.694, .712), .029, .0050), ((.0045, -.702, .711), .011, .0042), ((.0195, -.650, .719), .013, .0050),
                ((.0215, -.628, .722), .015, .0055), ((.0170, -.670, .715), .010, .0042)))]
        super().__init__(look, [*self._skull(), *self._jaw(), *self.teeth])

    def _skull(self):
        neck = Loft(NECK_ROOT, NECK_TOP, [(.62, .050, .067), (.8, .047, .060), (1.05, .042, .052)], UP)
        muzzle = Loft((0, -.555, .796), (0, -.722, .768),
                      [(0, .043, .044), (.25, .033, .036), (.7, .028, .028), (1, .021, .021)], UP)
        ear = Loft((.034, -.500, .838), (.055, -.480, .935), [(0, .022, .008), (.35, .020, .005), (1, .004, .003)], (.5, -1, 0))
        return [Flesh("Head", Ball((0, -.530, .806), (.048, .072, .050))),
                Flesh("Neck, Head", neck, .03),
                Flesh("Head", muzzle, .022),
                Flesh("Head", Ball((.036, -.550, .772), (.020, .045, .030)), .018),             # cheek
                Flesh("Head", Ball((.030, -.578, .833), (.014, .022, .006)), .010),             # brow
                Flesh("Head", NOSE, .004),
                Flesh("Head", ear, .006)]

    def _jaw(self):
        jaw = Loft((0, -.545, .748), (0, -.706, .706), [(0, .036, .022), (.3, .027, .016), (.8, .020, .012), (1, .015, .009)], UP)
        return [Flesh("Jaw", jaw, .012), Flesh("Jaw", self.TONGUE, .002)]

    def surface(self, at):
        ahead, along = GAZE @ (at.half - EYE[:, None]), np.cross(UP, GAZE).astype(F) @ (at.half - EYE[:, None]) / F(.0125)
        eye_slit = np.abs(at.z - EYE[2] + along * F(.0020)) - F(.0066) * (1 - along * along)
        lids = blend(at.body, Ball(EYE, EYE_RADIUS + .0022)(at.half), .008)
        field = carve(lids, np.maximum(eye_slit, F(.002) - ahead), .0012)
        if self.look.decay:
            torn_ear = Ball((-.060, -.47, .945), (.03, .04, .038))(at.p) + noise(at.p, .012, 173) * F(.003)
            field = carve(field, torn_ear, .002)
        return blend(field, Ball(EYE, EYE_RADIUS)(at.half), .0015)

    def paint(self, at):
        muzzle, underside = step(-.57, -.70, at.y), step(-.60, -.66, at.y) * step(.785, .765, at.z)
        colour = self.coat(at, underside, muzzle * (F(.5) + step(.78, .70, at.z) * F(.25)))
        from_teeth = np.min([tooth.shape(at.half) for tooth in self.teeth], 0)
        gums = np.maximum(step(.010, .003, from_teeth), step(.003, 0, self.TONGUE(at.half)))
        colour = mix(colour, vec(.40, .10, .10), gums * F(.9))
        bloody = step(-.3, 1.2, noise(at.p, .012, 174)) * F(.6 * self.look.blood)
        enamel = mix(flat((.80, .72, .52), at.count), vec(.42, .12, .08), bloody)
        colour = mix(colour, enamel, step(.0018, .0004, from_teeth))
        colour = mix(colour, vec(.05, .04, .04), step(.004, .001, NOSE(at.half)))
        socket = step(.020, .012, np.linalg.norm(at.half - EYE[:, None], axis=0))
        colour = mix(colour, vec(.06, .02, .02), socket * F(.8))
        colour = mix(colour, vec(.30, .10, .07), step(.0017, .0004, Ball(EYE, EYE_RADIUS)(at.half)))
        return mix(colour, self.look.eyes, self.iris(at))

    def iris(self, at):
        on_ball = step(.0017, .0004, Ball(EYE, EYE_RADIUS)(at.half))
        return on_ball * step(.70, .82, GAZE @ (at.half - EYE[:, None]) / F(EYE_RADIUS))

    def emission(self, p):
        """The eyes of the dead throw light back."""
        return flat(self.look.eyes, p.shape[1]) * self.iris(BeastPoints(self, p)) * F(self.look.decay)


def _bone(name, end, softness, *rows):
    return Flesh(name, Loft(JOINTS[name], JOINTS[end], rows), softness)


def _paw(bone):
    ankle, toes = JOINTS[bone], JOINTS[bone] + vec(0, -.050, -.016)
    pad = Flesh(bone, Ball((ankle + toes) / 2 + vec(0, .006, -.002), (.024, .036, .019)), .012)
    rows = [(0, .009, .009), (.8, .010, .012), (1, .008, .009)]
    return [pad, *(Flesh(bone, Loft(ankle + vec(x * .7, -.012, 0), toes + vec(x, y, 0), rows, UP), .006)
                   for x, y in ((-.021, .010), (-.007, 0), (.007, 0), (.021, .010)))]


def _tooth(bone, gum, length, thick):
    """length is negative for an upper tooth. The root reaches into the jaw."""
    x, y, z = gum
    rows = [(0, thick, thick * 1.2), (.7, thick * .7, thick * .8), (1, thick * .2, thick * .2)]
    return Flesh(bone, Loft((x, y, z - np.sign(length) * .008), (x * 1.04, y - .003, z + length), rows), .0015)
