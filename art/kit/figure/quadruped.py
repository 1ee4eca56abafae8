"""Four-legged figures: their skeleton, the solver of their poses, and their gaits.

All channels are 0 when the animal stands. Positions are metres, angles degrees; "out" counts away from the middle.

    at                               the pelvis: left, ahead, up
    hips, spine, chest, neck, head   bend down, lean left, twist left
    tail                             raise, lean, wag left; each of its bones adds as much
    jaw                              opening
    fore_l, hind_l                   the paw: out, ahead, up
    toes_l, heel_l                   how far a fore or hind paw is tipped onto its toes
    limp                             of fore and hind legs: 0 = the paws keep to the ground, 1 = to the body
"""
from dataclasses import dataclass

import numpy as np
from scipy.spatial.transform import Rotation

from ..glb import UNITS_PER_METRE
from .ik import UP, euler, frame, in_world, mix, square_to, triangle, unit
from .motion import cycle, footwork
from .pose import BACK, Pose
from .skeleton import SIDES, Skeleton

ACROSS = np.array((1., 0., 0.))
LEGS = {"fore": ("UpperArm", "Forearm", "Hand", "Finger0"), "hind": ("Thigh", "Calf", "HorseLink", "Foot")}
TAIL = "Tail", "Tail1", "Tail2"
PAW_LENGTH, PAW_HEIGHT = .07, .035
# Balls that rest on the ground when the body lies: bone, centre, radius.
PADS = [("Pelvis", (0, 0, -.04), .10), ("Spine1", (0, -.12, -.08), .14), ("Head", (0, -.10, -.02), .05)]
STANDING = Pose().but(at=(0, 0, 0), jaw=0, limp=(0, 0), tail=(0, 0, 0), **dict.fromkeys(BACK.values(), (0, 0, 0)),
                      **{name + side: value for name, value in dict(fore=(0, 0, 0), hind=(0, 0, 0), toes=0, heel=0).items()
                         for side in ("_l", "_r")})

# Where the joints of a large dog are when it stands: left, behind, up.
DOG = {
    "Pelvis": (None, (0, .30, .60)), "Spine": ("Pelvis", (0, .15, .62)), "Spine1": ("Spine", (0, -.03, .61)),
    "Neck": ("Spine1", (0, -.29, .62)), "Head": ("Neck", (0, -.50, .79)), "Jaw": ("Head", (0, -.535, .745)),
    "Tail": ("Pelvis", (0, .41, .60)), "Tail1": ("Tail", (0, .50, .50)), "Tail2": ("Tail1", (0, .56, .38)),
    "L Clavicle": ("Spine1", (.045, -.18, .64)), "L UpperArm": ("L Clavicle", (.085, -.31, .45)),
    "L Forearm": ("L UpperArm", (.090, -.19, .36)), "L Hand": ("L Forearm", (.085, -.215, .145)),
    "L Finger0": ("L Hand", (.085, -.235, .035)),
    "L Thigh": ("Pelvis", (.075, .31, .54)), "L Calf": ("L Thigh", (.085, .20, .36)),
    "L HorseLink": ("L Calf", (.080, .385, .205)), "L Foot": ("L HorseLink", (.080, .355, .035)),
}


def skeleton(joints=DOG, root="Bip01"):
    """joints: bone -> (parent, position); those of the right side follow from the left."""
    result = Skeleton(root)
    for letter, side in SIDES.items():
        for name, (parent, position) in joints.items():
            if letter == "L" or name.startswith("L "):
                offset = np.subtract(position, joints[parent][1] if parent else 0) * (side, 1, 1)
                result.add(name.replace("L ", letter + " "), parent and parent.replace("L ", letter + " "), offset)
    return result


def solve(pose, skeleton):
    """(position of the pelvis, bone -> local rotation)."""
    animal = _Animal(pose, skeleton)
    for letter in SIDES:
        animal.set_leg(letter, "fore", "Spine1", "toes", pose["limp"][0])
        animal.set_leg(letter, "hind", "Pelvis", "heel", pose["limp"][1])
    local = {name: animal.turned[bone.parent].inv() * animal.turned[name] for name, bone in skeleton.items()}
    return animal.positions["Pelvis"], local


class _Animal:
    """A pose being solved: the position and the world rotation of every bone that is settled."""

    def __init__(self, pose, skeleton):
        self.pose, self.skeleton = pose, skeleton
        self.standing = {name: position for name, (position, _) in skeleton.bind_pose().items()}
        self.turned, self.positions = {None: Rotation.identity()}, {None: in_world(pose["at"])}
        for name, channel in BACK.items():
            bend, lean, twist = pose[channel]
            self._turn_further(name, euler("YXZ", lean, bend, twist))
        self._turn_further("Jaw", euler("X", float(pose["jaw"])))
        for name in TAIL:
            raised, lean, wag = pose["tail"]
            self._turn_further(name, euler("YXZ", lean, raised, wag))
        lowest = min((self.positions[name] + self.turned[name].apply(centre))[2] - radius for name, centre, radius in PADS)
        self.positions = {name: position - UP * min(lowest, 0) for name, position in self.positions.items()}

    def _joint(self, name):
        parent = self.skeleton[name].parent
        return self.positions[parent] + self.turned[parent].apply(self.skeleton[name].offset)

    def _set(self, name, rotation):
        self.positions[name], self.turned[name] = self._joint(name), rotation

    def _turn_further(self, name, rotation):
        self._set(name, self.turned[self.skeleton[name].parent] * rotation)

    def set_leg(self, letter, leg, trunk, tip, limp):
        *bones, paw = (f"{letter} {bone}" for bone in LEGS[leg])
        shift = in_world(self.pose[f"{leg}_{letter.lower()}"], SIDES[letter])
        tipped, with_trunk = float(self.pose[f"{tip}_{letter.lower()}"]), self.turned[trunk]
        goal = self.standing[paw] + shift + UP * PAW_LENGTH * np.sin(np.radians(max(tipped, 0)))
        goal += (self.positions[trunk] + with_trunk.apply(goal - self.standing[trunk]) - goal) * limp
        goal[2] = max(goal[2], PAW_HEIGHT)
        if leg == "fore":
            # The shoulder blade swings along with the leg.
            self._turn_further(f"{letter} Clavicle", euler("X", 45 * np.clip(-shift[1], -.35, .35)))
        offsets = [self.skeleton[bone].offset for bone in (*bones[1:], paw)]
        turns = _leg(goal - self._joint(bones[0]), offsets, with_trunk.apply(ACROSS), pantograph=leg == "hind",
                     fold=np.clip(600 * shift[2], 0, 80))
        for bone, turn in zip(bones, turns):
            self._set(bone, turn)
        self._set(paw, mix(Rotation.identity(), with_trunk, limp) * euler("X", tipped))


def _leg(way, bones, across, pantograph, fold):
    """World rotations of three bones that together lead the given way.

    A hind leg opens and closes like a pantograph: its first and third bone stay parallel. In a fore leg the third goes
    with the second, but folds back as it is lifted."""
    first, second, third = bones
    fold = euler("X", 0 if pantograph else fold)
    if pantograph:
        first = first + third
    else:
        second = second + fold.apply(third)
    lengths = np.linalg.norm(first), np.linalg.norm(second)
    distance = np.clip(np.linalg.norm(way), abs(lengths[0] - lengths[1]) * 1.02, sum(lengths) * .999)
    line = unit(way)
    hinge = square_to(line, across)
    along, off = triangle(*lengths, distance)
    bent = np.sign(np.cross(first, second)[0])
    joint = line * along - np.cross(hinge, line) * off * bent
    upper = _turn(first, joint, hinge)
    lower = _turn(second, line * distance - joint, hinge)
    return upper, lower, (upper if pantograph else lower) * fold


def _turn(rest, way, hinge):
    """The rotation of a bone that points elsewhere than when it stood, about a hinge that lay across the body."""
    return frame(square_to(unit(way), hinge), way) * frame(square_to(unit(rest), ACROSS), rest).inv()


@dataclass
class Stride:
    """What one paw does in a gait: it lands at a phase, stays for a share of the cycle, and is lifted to a height."""
    lands: float
    stance: float
    lift: float
    ahead: float = 0
    out: float = 0
    push: float = 45
    fold: float = 70

    def at(self, phase, stride):
        """(position, tipping) when the body covers stride metres a cycle."""
        ahead, standing, swinging = footwork(phase - self.lands, self.stance, stride)
        up = self.lift * np.sin(np.pi * swinging ** .8)
        if swinging:
            tipped = self.push * (1 - swinging) ** 2 + self.fold * np.sin(np.pi * swinging ** .8) * (1 - swinging)
        else:
            tipped = self.push * max((standing - .6) / .4, 0) ** 2
        return (self.out, self.ahead + ahead, up), tipped


def gait(speed, length, strides, body):
    """A loop at speed units a second. strides: one for each of fore_l, fore_r, hind_l, hind_r; body(phase) poses the rest."""
    distance = speed / UNITS_PER_METRE * length

    def pose(phase):
        legs = {}
        for leg, stride in strides.items():
            legs[leg], legs[leg.replace("fore", "toes").replace("hind", "heel")] = stride.at(phase, distance)
        return body(phase).but(**legs)

    return cycle(length, pose, speed=speed, footfalls=[stride.lands * length for stride in strides.values()])
