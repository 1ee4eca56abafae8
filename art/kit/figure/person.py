"""The two parts of a person. The head is one of its own, so that it can vanish and leave the neck's stump."""
import numpy as np

from ..sdf import F, step
from . import flesh, layout, weights
from .anatomy import Anatomy, BodyPoints
from .head import EYE, Head, HeadPoints
from .part import Part
from .proportions import Reshaped


class BodyPart(Part):
    bounds, cell = ((-.74, -.38, -.03), (.74, .28, 1.66)), .004

    def __init__(self, look):
        self.look, self.anatomy = look, Anatomy(look)
        self.skeleton = Reshaped(self.anatomy.skeleton, look.proportions) if look.proportions else self.anatomy.skeleton

    def _layers(self, at):
        return np.stack([at.skin, *(garment.distance(at) for garment in self.look.clothes)])

    def distance(self, p):
        return self._layers(BodyPoints(self.anatomy, p)).min(0)

    def colour(self, p, normal, occlusion):
        at = BodyPoints(self.anatomy, p, normal)
        layer = self._layers(at).argmin(0)
        result = np.empty_like(p)
        for index, garment in enumerate([None, *self.look.clothes]):
            here = layer == index
            at = BodyPoints(self.anatomy, p[:, here], normal[:, here])
            result[:, here] = flesh.body_stains(garment.paint(at), at) if garment else flesh.body_skin(at)
        return result * occlusion

    def weights(self, p):
        return weights.of_body(BodyPoints(self.anatomy, p))

    def detail(self, p):
        """The hands that reach for the player come first, then what frames the face."""
        at = BodyPoints(self.anatomy, p)
        return np.maximum(.1 + .2 * step(1.2, 1.4, at.z), .5 * (at.on_arm > .5) * (at.down_arm > 1))

    def chart(self, p):
        """Front and back of trunk and limbs, soles, palms."""
        at, anatomy = BodyPoints(self.anatomy, p), self.anatomy
        side, front = p[0] > 0, at.y < .012
        on_palm = anatomy.palm_way @ (at.half - anatomy.wrist[:, None]) > .002 + np.maximum(at.down_arm - 1.24, 0) * .55
        arm = at.on_arm > .5
        part = np.select([arm & (at.down_arm > 1), arm, at.z < .11, at.z < .52, at.z < .90], [10, 20, 30, 40, 50], 60)
        face = np.select([part == 10, part == 30], [on_palm, (at.z < .008) + 2 * (at.x > anatomy.ankle[0])], front)
        return np.where(at.stump > -.003, 0, part + 2 * face + side * (part < 60))

    @staticmethod
    def texel_density(centre):
        """The player sees mostly the front, from the belt up."""
        x, y, z = centre
        if z < .9 and abs(x) < .3:
            return .8 if z > .02 else .45
        return 1.25 if y < 0 else .9


class HeadPart(Part):
    """Headwear may have a room (the corners of a box that holds it), a glow, and an underside, which is charted apart."""
    bounds, cell = ((-.15, -.22, 1.38), (.15, .19, 1.89)), .0016
    triangles = (2380, 430, 170)
    rectangle = layout.HEAD_RECTANGLE
    occlusion_reach = .3

    def __init__(self, look):
        self.look, self.head = look, Head(look)
        rooms = [self.bounds, *(item.room for item in look.headwear if hasattr(item, "room"))]
        self.bounds = np.min([low for low, _ in rooms], 0), np.max([high for _, high in rooms], 0)

    def _layers(self, at):
        return np.stack([at.skin, at.eyeball, at.teeth, *(item.distance(at) for item in self.look.headwear)])

    def distance(self, p):
        return self._layers(HeadPoints(self.head, p)).min(0) * F(self.look.face.size)

    def colour(self, p, normal, occlusion):
        at = HeadPoints(self.head, p, normal)
        skin = flesh.face_skin(at)
        for item in self.look.headwear:
            skin = item.on_scalp(skin, at)
        worn = [flesh.head_stains(item.paint(at), at) * occlusion for item in self.look.headwear]
        # Eyes and teeth get little occlusion: they are what shows of a face in the dusk.
        return np.choose(self._layers(at).argmin(0)[None],
                         [skin * occlusion, flesh.eyes(at), flesh.teeth(at) * occlusion ** F(.3), *worn])

    def emission(self, p):
        at = HeadPoints(self.head, p)
        layer = self._layers(at).argmin(0)
        glow = flesh.eye_emission(at) * (layer < 2)
        for index, item in enumerate(self.look.headwear, 3):
            if hasattr(item, "glow"):
                glow += item.glow(at) * (layer == index)
        return glow

    def weights(self, p):
        return weights.of_head(HeadPoints(self.head, p))

    def detail(self, p):
        at = HeadPoints(self.head, p)
        return .2 + .3 * step(-.03, -.06, at.y) * step(.05, .03, at.z) + .2 * at.near(EYE, .03)

    def chart(self, p):
        at = HeadPoints(self.head, p)
        bare = self._layers(at).argmin(0) < 3
        on_skull = bare | (at.skull < .004)
        face = on_skull & (at.y < -.045) & (at.z < .042)
        nose = face & (at.y < -.088) & (at.z > -.046) & (at.z < -.004)
        underside = on_skull & (at.z < -.095) & (at.y > -.05)
        mouth, upper, standing_off = at.lips < 0, at.z > self.head.mouth_height, at.skull > .018
        brims = sum(100 * item.underside(at) for item in self.look.headwear if hasattr(item, "underside"))
        return brims + np.select([mouth & (at.arch[0] < -.005), mouth, nose, underside, face, at.z > .05],
                                 [0, 10 + upper, 20, 30, 40 + upper, 50 + standing_off], 60 + (p[0] > 0) + 2 * standing_off)

    @staticmethod
    def texel_density(centre):
        """The face gets most texels, what is under the chin fewest."""
        _, y, z = centre
        if y < -.06 and z < 1.72:
            return 2 if z > 1.6 else 1.5
        return .6 if z < 1.59 else 1
