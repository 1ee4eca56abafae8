"""The skeleton of the hero's hand, and poses that find their own way round what they hold.

Hand space is that of a right hand: wrist at the origin, fingers along y, back of the hand up, thumb towards -x.
The left hand is its mirror image.
"""
from dataclasses import dataclass
import numpy as np
from mathutils import Matrix, Vector
from scipy.optimize import least_squares
from .hard import turned

PALM = Vector((0, .060, -.016))
MIRROR = Matrix.Scale(-1, 4, (1, 0, 0))
SIDES = ("right", "left")


@dataclass(frozen=True)
class Finger:
    """Its pose is four angles: the spread towards the thumb's side, then the bend of each joint."""
    name: str
    root: tuple
    turn: tuple
    lengths: tuple
    radii: tuple
    rest: tuple
    limits: tuple = ((-20, -15, 0, 0), (25, 92, 105, 75))

    def frames(self, angles):
        """Where each of the three joints lies in hand space, and the tip."""
        frame = Matrix.Translation(self.root) @ (turned(self.turn) @ turned((0, 0, angles[0]))).to_4x4()
        frames = []
        for bend, length in zip(angles[1:], self.lengths):
            frames.append(frame @ turned((-bend, 0, 0)).to_4x4())
            frame = frames[-1] @ Matrix.Translation((0, length, 0))
        return frames + [frame]

    def reaching(self, point):
        """The most relaxed pose that puts the tip on a point."""
        def strain(angles):
            miss = (self.frames(angles)[-1].translation - point) * 3000
            return [*miss, angles[0] * .2, (angles[2] - 25) * .1, (angles[3] - angles[2] * .7) * .3]
        return least_squares(strain, (1, 20, 25, 15), bounds=self.limits, diff_step=.01).x

    def closing(self, touches):
        """Closes until it touches; the joints beyond a touching bone go on."""
        angles, first_free = np.array((0., -10, 5, 5)), 0
        while first_free < 3 and (angles[1 + first_free:] < self.limits[1][1 + first_free:]).any():
            angles[1 + first_free:] += (1.5, 1.3, .8)[first_free:]
            angles = np.minimum(angles, self.limits[1])
            joints = [frame.translation for frame in self.frames(angles)]
            for bone in range(first_free, 3):
                if any(touches(joints[bone].lerp(joints[bone + 1], t), self.radii[bone + 1]) for t in (.6, 1)):
                    first_free = bone + 1
        return angles


FINGERS = (
    Finger("thumb", (-.020, .020, -.006), (-14, -58, 36), (.044, .035, .027), (.0155, .0118, .0110, .0094), (0, 0, 12, 12),
           ((-50, -35, -8, -15), (45, 50, 60, 75))),
    Finger("index", (-.0305, .090, .001), (0, 0, 1), (.043, .026, .020), (.0118, .0106, .0098, .0087), (11, 20, 25, 15)),
    Finger("middle", (-.0095, .094, .003), (0, 0, 0), (.047, .029, .021), (.0118, .0107, .0099, .0088), (2, 20, 25, 15)),
    Finger("ring", (.0110, .090, .001), (0, 2, 0), (.044, .027, .020), (.0113, .0102, .0095, .0084), (-8, 20, 25, 15)),
    Finger("little", (.0300, .082, -.003), (0, 5, -1), (.035, .021, .018), (.0104, .0094, .0087, .0078), (-19, 20, 25, 15)),
)


def bone_name(side, finger, joint):
    return f"{side}_{finger.name}{joint + 1}"


def mirrored(side, frame):
    return MIRROR @ frame @ MIRROR if side == "left" else frame


class Grip:
    """A hand's pose in the space of the bone it holds on to.

    The middle of the palm lies at `at` and faces `palm`; the knuckles are towards `along`; the forearm points at `elbow`,
    which does not move with the gun. A finger given by name puts its tip on that point. The others close round `solid`
    (a BVH tree), keeping `gap` from it, or, without one, bend by `curl` degrees a joint.
    """

    def __init__(self, side, at, along, palm, elbow, on="body", solid=None, gap=0, curl=25, **tips):
        self.on, self.elbow = on, Vector(elbow)
        y = Vector(along).normalized()
        x = Vector(palm).cross(y).normalized()
        self.frame = Matrix.Translation(at) @ Matrix((x, y, x.cross(y))).transposed().to_4x4() @ Matrix.Translation(-PALM)
        to_gun = self.frame @ MIRROR if side == "left" else self.frame

        def touches(point, radius):
            return solid.find_nearest(to_gun @ point)[3] < radius * .9 + gap

        def pose(finger):
            if finger.name in tips:
                return finger.reaching(to_gun.inverted() @ Vector(tips[finger.name]))
            if finger.name == "thumb":
                return finger.rest
            return finger.closing(touches) if solid else (0, curl, curl * 1.2, curl * .7)

        self.angles = np.array([pose(finger) for finger in FINGERS], float)


def parents(side):
    """Name -> parent of every bone of one arm, parents first."""
    result = {f"{side}_forearm": "root", f"{side}_hand": f"{side}_forearm"}
    for finger in FINGERS:
        names = [bone_name(side, finger, joint) for joint in range(3)]
        result.update(zip(names, [f"{side}_hand", *names]))
    return result


def relaxed():
    """Both arms as they are modelled, in hand space with the forearm straight behind the hand: name -> (parent, frame)."""
    result = {"root": (None, Matrix())}
    for side in SIDES:
        frames = posed(side, Matrix(), [finger.rest for finger in FINGERS], Vector((0, -1, 0)))
        result.update({name: (parent, frames[name]) for name, parent in parents(side).items()})
    return result


def posed(side, frame, angles, elbow):
    """Name -> frame of every bone of an arm whose hand lies at frame."""
    turn = frame.to_quaternion()
    swing = (turn @ Vector((0, 1, 0))).rotation_difference(frame.translation - elbow)
    result = {f"{side}_forearm": Matrix.LocRotScale(frame.translation, swing @ turn, None), f"{side}_hand": frame}
    for finger, pose in zip(FINGERS, angles):
        for joint, local in enumerate(finger.frames(pose)[:3]):
            result[bone_name(side, finger, joint)] = frame @ mirrored(side, local)
    return result
