"""What the hero holds before his eye: a thing with moving parts, two arms, and clips.

Everything is described in gun space: x right, y ahead, z up. Turns are degrees: muzzle up, roll right, turn left.
"""
from bisect import bisect_right
import bpy
import numpy as np
from mathutils import Matrix, Vector
from mathutils.bvhtree import BVHTree
from scipy.interpolate import PchipInterpolator
from scipy.spatial.transform import Rotation
from . import bake, hand
from .glb import Glb, Space
from .hard import turned
from .surface import to_image

KEYS_PER_SECOND = 60
STILL = (0, 0, 0)
GUN_SPACE = Space((-1, 0, 0), (0, 0, 1), (0, 1, 0))


def frame_of(shift=STILL, turn=STILL):
    return Matrix.Translation(shift) @ turned(turn).to_4x4()


def solid_of(ob, place=STILL):
    """What a Grip closes its fingers round, moved to a place."""
    return BVHTree.FromPolygons([vertex.co + Vector(place) for vertex in ob.data.vertices],
                                [face.vertices for face in ob.data.polygons])


class Clip:
    """Tracks by name. A part's keys are (time, shift, turn), or (time,) at rest; an arm's are (time, grip)."""

    def __init__(self, length, **tracks):
        self.length = length
        self.grips = {side: tracks.pop(side) for side in hand.SIDES if side in tracks}
        self.curves = {part: PchipInterpolator([key[0] for key in keys], [(*key[1:], STILL, STILL)[:2] for key in keys])
                       for part, keys in tracks.items()}

    def move(self, part, time):
        curve = self.curves.get(part)
        return frame_of(*curve(np.clip(time, curve.x[0], curve.x[-1]))) if curve else Matrix()

    def grips_at(self, side, time, resting):
        """The grip that is left, the one that is reached, and how far the hand has come."""
        keys = self.grips.get(side, [(0, resting)])
        index = bisect_right([key[0] for key in keys], time)
        (start, before), (end, after) = keys[max(index - 1, 0)], keys[min(index, len(keys) - 1)]
        share = (time - start) / (end - start) if end > start else 0
        return before, after, share * share * (3 - 2 * share)


class SkinnedModel(Glb):
    """A model file that begins with bones. They are given as name -> (parent, frame at rest), parents first."""

    def __init__(self, bones):
        super().__init__(GUN_SPACE)
        self.bones, self.nodes = bones, {None: None}
        for name, (parent, frame) in bones.items():
            self.nodes[name] = self.node(name, parent=self.nodes[parent],
                                         **_local(frame, bones[parent][1] if parent else Matrix()))
        self.skin({self.nodes[name]: (frame.translation, _rotation(frame)) for name, (_, frame) in bones.items()})

    def baked_material(self, name, albedo=None, size=None):
        """The material of an object of that name which a Surface has dressed, its maps scaled to the size.

        albedo: the path of a texture that is stored elsewhere."""
        def texture(image):
            image = to_image(bpy.data.images[image])
            return self.texture(image.resize((size, size)) if size else image, quality=85)

        return self.material(name, metal=1, albedo=self.texture(albedo) if albedo else texture(name),
                             normal=texture(name + "_normal"), surface=texture(name + "_surface"))

    def mesh(self, ob, material, origin=STILL, copy=""):
        """An object whose vertex groups are named as the bones, but for what a copy has before them.

        origin: where the file's origin lies in the object's space."""
        places, normals, uvs = (values.reshape(-1, values.shape[-1]) for values in bake.corners(ob.data))
        vertices = bake.read(ob.data.loop_triangles, "vertices", 3, np.int32).ravel()
        corners = np.column_stack([vertices, normals.round(2), uvs.round(5)])
        _, first, order = np.unique(corners, axis=0, return_index=True, return_inverse=True)
        weights = np.zeros((len(ob.data.vertices), len(self.bones)))
        column = [list(self.bones).index(copy + group.name) for group in ob.vertex_groups]
        for vertex in ob.data.vertices:
            for membership in vertex.groups:
                weights[vertex.index, column[membership.group]] = membership.weight
        part = self.primitive(places[first] - origin, order.reshape(-1, 3), normals[first], uvs[first] * (1, -1) + (0, 1),
                              weights=weights[vertices[first]], material=material)
        self.node(ob.name + copy.rstrip("_").title(), [part], skin=0)

    def animate(self, name, keyframes):
        """A clip from the frames of all bones at each key. Bones that never leave their rest pose are left out."""
        times = np.arange(len(keyframes)) / KEYS_PER_SECOND
        # The root stands still, and so keeps the length of a clip in which nothing moves.
        places, turns = {self.nodes["root"]: np.zeros((len(times), 3))}, {}
        for bone, (parent, rest) in list(self.bones.items())[1:]:
            above = self.bones[parent][1]
            poses = [frames.get(parent, above).inverted() @ frames[bone] for frames in keyframes]
            resting = above.inverted() @ rest
            if any((pose.translation - resting.translation).length > 1e-5 for pose in poses):
                places[self.nodes[bone]] = [pose.translation for pose in poses]
            if any(pose.to_quaternion().rotation_difference(resting.to_quaternion()).angle > 1e-3 for pose in poses):
                turns[self.nodes[bone]] = Rotation.concatenate([_rotation(pose) for pose in poses])
        self.clip(name, times, places, turns)


class ViewModel(SkinnedModel):
    """What the hero holds, without his arms: those are a model of their own that takes over these bones.

    parts: name -> (parent, pivot), parents first, beginning with "body"; grips: side -> resting Grip."""

    def __init__(self, eye, parts, grips):
        self.parts, self.grips, self.eye = parts, grips, Vector(eye)
        self.pivots = {name: frame_of(pivot) for name, (_, pivot) in parts.items()}
        above = {"root": None, **{name: parent or "root" for name, (parent, _) in parts.items()}}
        for side in grips:
            above.update(hand.parents(side))
        resting = self._frames(Clip(0), 0)
        super().__init__({name: (parent, resting[name]) for name, parent in above.items()})

    def locator(self, name, at, turn, bone="body"):
        """A place that follows the body. The game looks for it among the renderers, hence the speck of a mesh."""
        speck = self.primitive([(0, 0, 0), (.0001, 0, 0), (0, .0001, 0)], [(0, 1, 2)])
        frame = frame_of(Vector(at) - self.eye, turn)
        self.node(name, [speck], parent=self.nodes[bone], **_local(frame, self.bones[bone][1]))

    def add(self, clips):
        for name, clip in clips.items():
            self.animate(name, [self._frames(clip, key / KEYS_PER_SECOND)
                               for key in range(round(clip.length * KEYS_PER_SECOND) + 1)])

    def _frames(self, clip, time):
        """Every bone's frame at a moment, as the aiming eye sees it."""
        moves, frames = {"root": Matrix()}, {}
        for part, (parent, _) in self.parts.items():
            frames[part] = moves[parent or "root"] @ self.pivots[part] @ clip.move(part, time)
            moves[part] = frames[part] @ self.pivots[part].inverted()
        for side, resting in self.grips.items():
            before, after, share = clip.grips_at(side, time, resting)
            start, end = (moves[grip.on] @ grip.frame for grip in (before, after))
            turn = start.to_quaternion().slerp(end.to_quaternion(), share)
            frame = Matrix.LocRotScale(start.translation.lerp(end.translation, share), turn, None)
            angles = before.angles + (after.angles - before.angles) * share
            elbow = before.elbow.lerp(after.elbow, share) + moves["body"].translation
            frames.update(hand.posed(side, frame, angles, elbow))
        to_eye = Matrix.Translation(-self.eye)
        return {"root": Matrix(), **{name: to_eye @ frame for name, frame in frames.items()}}


def _rotation(frame):
    w, *axis = frame.to_quaternion()
    return Rotation.from_quat([*axis, w])


def _local(frame, above):
    local = above.inverted() @ frame
    return dict(position=local.translation, rotation=_rotation(local))
