"""Poses, and the solver that turns one into bone rotations.

A pose says where the pelvis, the feet and the hands are and how the back is bent; knees and elbows follow, and
nothing sinks into the ground. Places are metres, angles degrees. Channels that end in _l or _r count "out" away
from the middle, so the same numbers do the same on both sides.

    at                               the pelvis: left, ahead, up
    hips, spine, chest, neck, head   bend forward, lean left, twist left
    jaw                              opening
    foot_l                           the ankle: out, ahead, up
    sole_l                           toes down, toes out
    knee_l                           splay
    limp                             0 = the soles keep their own angle, 1 = the feet hang from the calves
    hand_l                           the wrist, counted from the shoulder along the world's axes: out, ahead, up
    grip_l                           a place in the world (out, ahead, up) and how firmly the wrist keeps to it, 0..1
    elbow_l                          where it points, along the chest's axes: out, ahead, up
    wrist_l                          bend towards the palm, turn the palm down
"""
import numpy as np
from scipy.spatial.transform import Rotation

from .ik import UP, euler, frame, in_world, mix, square_to, triangle, unit
from .skeleton import ANKLE_HEIGHT, SIDES

HANDS = "hand_l", "hand_r"
FINGERTIPS = 0, 0, -.18
SOLE = [(0, .05, -ANKLE_HEIGHT), (0, -.17, -ANKLE_HEIGHT)]
BACK = {"Pelvis": "hips", "Spine": "spine", "Spine1": "chest", "Neck": "neck", "Head": "head"}
# Balls that rest on the ground when a body lies: bone, centre, radius.
PADS = [("Pelvis", (.06, 0, 0), .11), ("Pelvis", (-.06, 0, 0), .11), ("Spine1", (.09, -.01, .13), .11),
        ("Spine1", (-.09, -.01, .13), .11), ("Head", (0, -.01, .08), .10)]


class Pose(dict):
    """Channels by name. Naming a paired channel without its side means both."""

    def but(self, **changes):
        """A copy with some channels replaced."""
        result = Pose(self)
        for name, value in changes.items():
            for channel in (name + "_l", name + "_r") if name + "_l" in self else (name,):
                result[channel] = np.array(value, float)
        return result

    def plus(self, **changes):
        """A copy with some channels moved further."""
        shifts = Pose(dict.fromkeys(self, 0)).but(**changes)
        return Pose({name: self[name] + shift for name, shift in shifts.items()})

    def towards(self, other, share):
        between = Pose({name: value + (other[name] - value) * share for name, value in self.items()})
        return between.reaching(self.reaches() + (other.reaches() - self.reaches()) * share)

    def reaches(self):
        return np.array([np.linalg.norm(self[hand]) for hand in HANDS if hand in self])

    def reaching(self, reaches):
        """A copy with the wrists at these distances from the shoulders: a hand swings on an arc, not through the body."""
        return self.but(**{hand: unit(self[hand]) * reach for hand, reach in zip(HANDS, reaches)})

    def mirrored(self):
        other_side = {"_l": "_r", "_r": "_l"}
        result = Pose({name[:-2] + other_side.get(name[-2:], name[-2:]): value for name, value in self.items()})
        return result.but(at=self["at"] * (-1, 1, 1), **{name: self[name] * (1, -1, -1) for name in BACK.values()})


_LIMBS = dict(foot=(.11, 0, ANKLE_HEIGHT), sole=(0, 8), knee=6, hand=(.08, .04, -.53), grip=(0, 0, 0, 0), elbow=(.6, -.8, -.4),
              wrist=(8, 15))
UPRIGHT = Pose().but(at=(0, 0, .95), jaw=0, limp=0, **dict.fromkeys(BACK.values(), (0, 0, 0)),
                     **{name + side: value for name, value in _LIMBS.items() for side in ("_l", "_r")})


def solve(pose, skeleton):
    """(position of the pelvis, bone -> local rotation)."""
    figure = _Figure(pose, skeleton)
    for letter in SIDES:
        figure.set_leg(letter)
        figure.set_arm(letter)
    local = {name: figure.turned[bone.parent].inv() * figure.turned[name] for name, bone in skeleton.items()}
    return figure.position("Pelvis"), local


class _Figure:
    """A pose being solved: the world rotation of every bone that is settled."""

    def __init__(self, pose, skeleton):
        self.pose, self.skeleton, self.pelvis = pose, skeleton, in_world(pose["at"])
        self.turned = {None: Rotation.identity()}
        for name, channel in BACK.items():
            bend, lean, twist = pose[channel]
            self.turned[name] = self.turned[skeleton[name].parent] * euler("YXZ", lean, bend, twist)
        self.turned["Jaw"] = self.turned["Head"] * euler("X", float(pose["jaw"]))
        lowest = min((self.position(name) + self.turned[name].apply(skeleton.carried(name, centre)))[2] - radius
                     for name, centre, radius in PADS)
        self.pelvis = self.pelvis - UP * min(lowest, 0)

    def position(self, name):
        parent = self.skeleton[name].parent
        return self.position(parent) + self.turned[parent].apply(self.skeleton[name].offset) if parent else self.pelvis

    def _lengths(self, *names):
        """Of the bones that lead to the named ones."""
        return [np.linalg.norm(self.skeleton[name].offset) for name in names]

    def set_leg(self, letter):
        ankle, sole = in_world(self._channels(letter)("foot"), SIDES[letter]), self.skeleton.carried(f"{letter} Foot", SOLE)
        for _ in range(3):
            self._reach_with_leg(letter, ankle)
            ankle[2] = max(ankle[2], -self.turned[f"{letter} Foot"].apply(sole)[:, 2].min())

    def _reach_with_leg(self, letter, ankle):
        side, channel, hip = SIDES[letter], self._channels(letter), self.position(f"{letter} Thigh")
        line = unit(ankle - hip)
        across = self.turned["Pelvis"].apply((1, 0, 0))
        knee = Rotation.from_rotvec(line * np.radians(-side * channel("knee"))).apply(np.cross(line, across))
        lengths = self._lengths(f"{letter} Calf", f"{letter} Foot")
        thigh, calf = _two_bones(hip, ankle, *lengths, knee, across * side, hinge_sign=1, clearance=.06)
        toes_down, toes_out = channel("sole")
        foot = mix(euler("ZX", side * toes_out, toes_down), calf * euler("X", 48), float(self.pose["limp"]))
        self.turned.update({f"{letter} Thigh": thigh, f"{letter} Calf": calf, f"{letter} Foot": foot})

    def set_arm(self, letter):
        side, channel = SIDES[letter], self._channels(letter)
        chest = self.turned["Spine1"]
        self.turned[f"{letter} Clavicle"] = chest
        shoulder, grip = self.position(f"{letter} UpperArm"), channel("grip")
        wrist = shoulder + in_world(channel("hand"), side)
        wrist += (in_world(grip[:3], side) - wrist) * grip[3]
        wrist[2] = max(wrist[2], .04)

        # The shoulder goes along with an arm that is raised or reaches ahead.
        lengths = self._lengths(f"{letter} Forearm", f"{letter} Hand")
        _, behind, above = chest.inv().apply(wrist - shoulder) / sum(lengths)
        self.turned[f"{letter} Clavicle"] = chest * euler("ZY", side * 16 * behind, -side * (7 * (above + 1) ** 2 - 4))
        shoulder = self.position(f"{letter} UpperArm")
        elbow, outwards = chest.apply(in_world(channel("elbow"), side)), chest.apply((side, 0, 0))
        upper, fore = _two_bones(shoulder, wrist, *lengths, elbow, outwards, hinge_sign=-1, clearance=.045)

        bend, palm_down = channel("wrist")
        hand = fore * euler("ZY", -side * palm_down, side * bend)
        height = shoulder[2] - (upper.apply(UP) * lengths[0] + fore.apply(UP) * lengths[1])[2]
        hand = _above_ground(hand, side, height, np.linalg.norm(self.skeleton.carried(f"{letter} Hand", FINGERTIPS)))
        palm_on_ground = frame(UP * side, hand.apply(UP) * (1, 1, 0))
        hand = mix(hand, palm_on_ground, grip[3] * np.clip((.2 - height) / .15, 0, 1))
        self.turned.update({f"{letter} UpperArm": upper, f"{letter} Forearm": fore * euler("Z", -side * palm_down / 2),
                            f"{letter} Hand": hand})

    def _channels(self, letter):
        return lambda name: self.pose[f"{name}_{letter.lower()}"]


def _two_bones(start, goal, first, second, pole, outwards, hinge_sign, clearance):
    """Rotations of two bones that reach for a goal. The joint points to the pole, or further out if the ground is there."""
    line = unit(goal - start)
    distance = np.clip(np.linalg.norm(goal - start), .12, (first + second) * .998)
    along, radius = triangle(first, second, distance)
    centre = start + line * along
    pole = square_to(line, pole)
    if centre[2] + pole[2] * radius < clearance:
        highest = square_to(line, UP)
        level = np.cross(line, highest)
        rise = np.clip((clearance - centre[2]) / (radius * max(highest[2], 1e-3)), -1, .3)
        pole = highest * rise + level * np.copysign(np.sqrt(1 - rise ** 2), level @ (pole + outwards * .25))
    joint, hinge = centre + pole * radius, np.cross(pole, line) * hinge_sign
    return frame(hinge, start - joint), frame(hinge, joint - start - line * distance)


def _above_ground(hand, side, height, length):
    """The hand tipped up, back first, just so far that its fingers clear the ground."""
    fingers = hand.apply(-UP)
    too_steep = np.arcsin(-fingers[2]) - np.arcsin(np.clip((height - .04) / length, 0, 1))
    return Rotation.from_rotvec(unit(np.cross(hand.apply((side * .6, 0, -1)), UP)) * max(too_steep, 0)) * hand
