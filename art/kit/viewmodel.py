"""What the hero holds before his eye: a thing with moving parts, two arms, and clips.

Everything is described in gun space: x right, y ahead, z up. Turns are degrees: muzzle up, roll right, turn left.
"""
from bisect import bisect_right
import bpy
import numpy as np
from mathutils import Matrix, Vector
from mathutils.bvhtree import BVHTree
from scipy.interpolate import PchipInterpolator
from . import arms, export, hand
from .hard import turned

FPS = 60
FACING_BACK = Matrix.Rotation(np.pi, 4, "Z")        # model files look along -y
STILL = (0, 0, 0)


def frame_of(shift=STILL, turn=STILL):
    return Matrix.Translation(shift) @ turned(turn).to_4x4()


def solid_of(ob):
    """What a Grip closes its fingers round."""
    return BVHTree.FromPolygons([vertex.co for vertex in ob.data.vertices], [face.vertices for face in ob.data.polygons])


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


class ViewModel:
    """parts: name -> (parent, pivot), parents first, beginning with "body"; grips: side -> resting Grip."""

    def __init__(self, thing, eye, parts, grips):
        self.parts, self.grips = parts, grips
        self.to_file = FACING_BACK @ Matrix.Translation(-Vector(eye))
        self.bones = {"root": (None, frame_of(eye))}
        self.bones.update({name: (parent or "root", frame_of(pivot)) for name, (parent, pivot) in parts.items()})
        for side in grips:
            self.bones.update(hand.bones(side))
        self.rig = self._armature()
        for mesh in (thing, *arms.make(grips)):
            self._bind(mesh)

    def mark(self, name, at, turn, child=None):
        """A speck of mesh that follows the body: the game finds such places among the renderers."""
        mesh = bpy.data.meshes.new(name)
        mesh.from_pydata([(0, 0, 0), (.0001, 0, 0), (0, .0001, 0)], [], [(0, 1, 2)])
        speck = _linked(name, mesh)
        speck.parent, speck.parent_type, speck.parent_bone = self.rig, "BONE", "body"
        bpy.context.view_layer.update()
        speck.matrix_world = self.to_file @ frame_of(at, turn) @ FACING_BACK
        if child:
            _linked(child, None).parent = speck

    def write(self, path, clips):
        bpy.context.scene.render.fps = FPS
        self.rig.animation_data_create()
        for name, clip in clips.items():
            track = self.rig.animation_data.nla_tracks.new()
            track.name, track.mute = name, True
            track.strips.new(name, 0, self._action(name, clip))
        export.glb(str(path), animated=True)

    def _armature(self):
        rig = _linked("rig", bpy.data.armatures.new("rig"))
        bpy.context.view_layer.objects.active = rig
        bpy.ops.object.mode_set(mode="EDIT")
        for name, (parent, frame) in self.bones.items():
            bone = rig.data.edit_bones.new(name)
            bone.tail = (0, .02, 0)
            bone.matrix = self.to_file @ frame
            bone.parent = rig.data.edit_bones.get(parent or "")
        bpy.ops.object.mode_set(mode="OBJECT")
        return rig

    def _bind(self, ob):
        ob.data.transform(self.to_file)
        ob.parent = self.rig
        ob.modifiers.new("rig", "ARMATURE").object = self.rig

    def _frames(self, clip, time):
        """Every bone's frame at a moment."""
        moves, frames = {"root": Matrix()}, {"root": self.bones["root"][1]}
        for part in self.parts:
            parent, pivot = self.bones[part]
            frames[part] = moves[parent] @ pivot @ clip.move(part, time)
            moves[part] = frames[part] @ pivot.inverted()
        for side, resting in self.grips.items():
            before, after, share = clip.grips_at(side, time, resting)
            start, end = (moves[grip.on] @ grip.frame for grip in (before, after))
            turn = start.to_quaternion().slerp(end.to_quaternion(), share)
            frame = Matrix.LocRotScale(start.translation.lerp(end.translation, share), turn, None)
            angles = before.angles + (after.angles - before.angles) * share
            elbow = before.elbow.lerp(after.elbow, share) + moves["body"].translation
            frames.update(hand.posed(side, frame, angles, elbow))
        return frames

    def _action(self, name, clip):
        action = bpy.data.actions.new(name)
        moments = [self._frames(clip, frame / FPS) for frame in range(round(clip.length * FPS) + 1)]
        for bone, (parent, rest) in list(self.bones.items())[1:]:
            from_rest = rest.inverted() @ self.bones[parent][1]
            poses = [from_rest @ frames[parent].inverted() @ frames[bone] for frames in moments]
            turns = [pose.to_quaternion() for pose in poses]
            for previous, turn in zip(turns, turns[1:]):
                turn.make_compatible(previous)
            _key(action, f'pose.bones["{bone}"].location', [pose.translation for pose in poses])
            _key(action, f'pose.bones["{bone}"].rotation_quaternion', turns)
        return action


def _linked(name, data):
    ob = bpy.data.objects.new(name, data)
    bpy.context.collection.objects.link(ob)
    return ob


def _key(action, path, values):
    for index, channel in enumerate(np.array(values).T):
        curve = action.fcurves.new(path, index=index)
        curve.keyframe_points.add(len(channel))
        curve.keyframe_points.foreach_set("co", np.column_stack([np.arange(len(channel)), channel]).ravel())
        curve.update()
