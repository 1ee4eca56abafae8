"""Clips from poses: keyed ones, gaits whose feet keep to the ground, and the files that hold them."""
from dataclasses import dataclass, field, replace
from typing import Callable

import numpy as np
from scipy.interpolate import PchipInterpolator
from scipy.spatial.transform import Rotation

from ..glb import UNITS_PER_METRE
from ..paths import ROOT
from .pose import Pose, solve
from .skeleton import ANKLE_HEIGHT

TABLES = ROOT / "art/assets/clips/moments"
FRAMES_A_SECOND = 30
MOST_DEGREES_A_FRAME = 75
HEEL, BALL = .05, .17
# Seconds by which loose parts trail the pelvis in a keyed clip.
LAG = {"chest": .015, "neck": .03, "head": .045, "wrist_l": .04, "wrist_r": .04}


@dataclass
class Clip:
    length: float
    pose: Callable[[float], Pose]
    loop: bool = False
    speed: float = 0
    blows: list = field(default_factory=list)
    footfalls: list = field(default_factory=list)
    events: list = field(default_factory=list)      # (name, moment) of all that the state machine hears of

    def mirrored(self):
        return replace(self, pose=lambda time: self.pose(time).mirrored())


def wave(phase, shift=0.0):
    return np.sin(2 * np.pi * (phase + shift))


def pulse(phase, at, width):
    """A bump of height 1 that repeats with the phase."""
    return np.exp(-(((phase - at + .5) % 1 - .5) / width) ** 2)


def cycle(length, pose, **facts):
    """A loop from a function of the phase, 0..1."""
    return Clip(length, lambda time: pose(time / length), loop=True, **facts)


def keyed(*keys, **facts):
    """A clip through (time, pose) keys that starts and ends at rest."""
    length = keys[-1][0]
    times, poses = zip((-1, keys[0][1]), *keys, (length + 1, keys[-1][1]))
    curves = {name: PchipInterpolator(times, [pose[name] for pose in poses]) for name in poses[0]}
    reaches = PchipInterpolator(times, [pose.reaches() for pose in poses])

    def pose(time):
        trailing = min(1, (length - time) / .2)
        return Pose({name: curve(time - LAG.get(name, 0) * trailing) for name, curve in curves.items()}).reaching(reaches(time))

    return Clip(length, pose, **facts)


def dropping(start, end):
    """Keys from one key to another that gather speed like a falling weight and stop dead."""
    (begin, high), (finish, low) = start, end
    return [(begin + (finish - begin) * share, high.towards(low, .35 * share + .65 * share ** 2))
            for share in (0, .35, .65, .9, 1)]


def footwork(phase, stance, stride):
    """(how far a foot is ahead of the middle of its step, share of its time on the ground, share of its swing)."""
    phase, travel = phase % 1, stride * stance
    if phase < stance:
        share = phase / stance
        return travel * (.5 - share), share, 0
    share = (phase - stance) / (1 - stance)
    follow_through = stride * (1 - stance) * .6 * share * (1 - share) * (2 * share - 1)
    return travel * (share * share * (3 - 2 * share) - .5) + follow_through, 1, share


@dataclass
class Step:
    """What one foot does in a gait."""
    lands: float
    stance: float
    lift: float
    out: float = .10
    ahead: float = 0
    heel: float = 12
    push: float = 35
    toes_out: float = 8
    swing_out: float = 0

    def at(self, phase, stride):
        """(foot, sole) when the body covers stride metres a cycle. On the ground the foot rolls from heel to ball."""
        ahead, standing, swinging = footwork(phase - self.lands, self.stance, stride)
        up, out = self.lift * np.sin(np.pi * swinging ** .75), self.swing_out * np.sin(np.pi * swinging)
        if swinging:
            eased = swinging * swinging * (3 - 2 * swinging)
            pitch = self.push + (-self.heel - self.push) * eased ** 1.5 + 90 * up * (1 - swinging)
        else:
            pitch = -self.heel * max(1 - standing / .2, 0) + self.push * max((standing - .55) / .45, 0) ** 2
        pivot, angle = BALL if pitch > 0 else -HEEL, np.radians(pitch)
        ahead += pivot * (1 - np.cos(angle)) + ANKLE_HEIGHT * np.sin(angle)
        up += pivot * np.sin(angle) + ANKLE_HEIGHT * np.cos(angle)
        return (self.out + out, self.ahead + ahead, up), (pitch, self.toes_out)


def gait(speed, length, left, right, body):
    """A loop for a figure that the game moves at speed units a second; body(phase) poses all but the feet."""
    stride = speed / UNITS_PER_METRE * length

    def pose(phase):
        (foot_l, sole_l), (foot_r, sole_r) = left.at(phase, stride), right.at(phase, stride)
        return body(phase).but(foot_l=foot_l, sole_l=sole_l, foot_r=foot_r, sole_r=sole_r)

    return cycle(length, pose, speed=speed, footfalls=[left.lands * length, right.lands * length])


def add_clips(model, clips, solve=solve):
    for name, clip in clips.items():
        times = np.linspace(0, clip.length, round(clip.length * FRAMES_A_SECOND) + 1)
        pelvis, rotations = zip(*(solve(clip.pose(time), model.skeleton) for time in times))
        tracks = {bone: Rotation.concatenate([frame[bone] for frame in rotations]) for bone in rotations[0]}
        _refuse_pops(name, times, tracks)
        model.pose_clip(name, times, pelvis, tracks)


def _refuse_pops(name, times, tracks):
    """A limb that passes through the way its joint should point flips over between two frames."""
    for bone, track in tracks.items():
        turns = np.degrees((track[:-1].inv() * track[1:]).magnitude())
        if turns.max() > MOST_DEGREES_A_FRAME:
            raise ValueError(f"{name}: {bone} jumps by {turns.max():.0f} degrees at {times[turns.argmax()]:.2f} s")


def write_table(name, clips):
    """What those who write state machines need to know of each clip: seconds, units a second, and the moments of its events."""
    def moments(times):
        return " ".join(f"{time:.2f}" for time in times) or "-"

    with open(TABLES / f"{name}.tsv", "w") as table:
        print("clip", "length", "loop", "speed", "blows", "footfalls", "events", sep="\t", file=table)
        for name, clip in clips.items():
            events = " ".join(f"{event}@{time:.2f}" for event, time in clip.events) or "-"
            print(name, f"{clip.length:g}", str(clip.loop).lower(), f"{clip.speed:g}", moments(clip.blows),
                  moments(clip.footfalls), events, sep="\t", file=table)
