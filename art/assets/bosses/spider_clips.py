"""The Spider's clips. The faces take turns: one leads and looks, the other hangs and waits.

Channels count from how it stands; "out" is away from the middle.

    at, hips, chest          as in a pose; the chest bends with all limbs but the last pair
    neck_l, head_l, jaw_l    her; with _r, him
    foot0_l to foot3_l       where a limb stands, from the front: out, ahead, up
    limp                     0 = the limbs keep to the ground, 1 = to the body, with the knees drawn in
"""
import numpy as np
from scipy.spatial.transform import Rotation

from assets.bosses._boss import write_clips
from assets.bosses.spider import LIMBS, SCALE, SKELETON
from kit.figure.ik import UP, euler, frame, in_world, square_to, triangle, unit
from kit.figure.motion import UNITS_PER_METRE, cycle, dropping, footwork, keyed, pulse, wave
from kit.figure.pose import Pose
from kit.figure.skeleton import SIDES

SPEED, BEAT = 7, .38
STABS, LEAVES, LANDS = .85, .36, .26
FEET = [f"foot{i}" for i in range(4)]
KNEE_CLEARANCE = .03


class _Spider:
    """A pose being solved: the position and the world rotation of every bone that is settled."""

    def __init__(self, pose, skeleton):
        self.pose, self.skeleton = pose, skeleton
        self.standing = {name: position for name, (position, _) in skeleton.bind_pose().items()}
        self.turned, self.positions = {None: Rotation.identity()}, {None: in_world(pose["at"])}
        self._bend("Pelvis", "hips")
        self._bend("Spine", "chest")
        self.place("Head", self.turned["Spine"])
        for letter, side in SIDES.items():
            for bone in ("Neck", "Head"):
                self._bend(f"{letter} {bone}", f"{bone.lower()}_{letter.lower()}")
            self.place(f"{letter} Jaw", self.turned[f"{letter} Head"] * euler("X", float(pose[f"jaw_{letter.lower()}"])))
            for index in range(4):
                self._set_limb(letter, side, index)

    def place(self, name, rotation):
        bone = self.skeleton[name]
        self.positions[name] = self.positions[bone.parent] + self.turned[bone.parent].apply(bone.offset)
        self.turned[name] = rotation

    def _bend(self, name, channel):
        bend, lean, twist = self.pose[channel]
        self.place(name, self.turned[self.skeleton[name].parent] * euler("YXZ", lean, bend, twist))

    def _set_limb(self, letter, side, index):
        upper, lower = f"{letter} Leg{index}", f"{letter} Shin{index}"
        trunk = self.skeleton[upper].parent
        self.place(upper, self.turned[trunk])
        stands = np.array(LIMBS[index][2]) * (side, 1, 1)
        goal = stands + in_world(self.pose[f"foot{index}_{letter.lower()}"], side)
        limp, body = float(self.pose["limp"]), self.turned[trunk]
        goal += (self.positions[trunk] + body.apply(goal - self.standing[trunk]) - goal) * limp
        goal[2] = max(goal[2], 0)

        rests = self.skeleton[lower].offset, stands - self.standing[lower]
        lengths = [np.linalg.norm(rest) for rest in rests]
        way = goal - self.positions[upper]
        distance = np.clip(np.linalg.norm(way), abs(lengths[0] - lengths[1]) * 1.02, sum(lengths) * .998)
        line, along = unit(way), triangle(*lengths, distance)
        outwards = unit(stands * (1, .6, 0))
        knee = self._above_ground(upper, line, along, body.apply(outwards * (.35 + .65 * limp) + (0, 0, 1 - 1.3 * limp)))
        joint = line * along[0] + knee * along[1]
        hinge, resting = np.cross(line, knee), np.cross(unit(sum(rests)), square_to(unit(sum(rests)), rests[0]))
        for name, rest, leads in zip((upper, lower), rests, (joint, line * distance - joint)):
            self.place(name, frame(hinge, leads) * frame(resting, rest).inv())

    def _above_ground(self, upper, line, along, knee):
        """The way to the knee, raised just so far that it clears the ground."""
        def raised(share):
            way = square_to(line, knee * (1 - share) + UP * share)
            return way, (self.positions[upper] + line * along[0] + way * along[1])[2] > KNEE_CLEARANCE

        low, high = 0.0, 1.0
        if raised(low)[1]:
            return raised(low)[0]
        for _ in range(8):
            middle = (low + high) / 2
            low, high = (low, middle) if raised(middle)[1] else (middle, high)
        return raised(high)[0]


def solve(pose, skeleton):
    """(position of the pelvis, bone -> local rotation)."""
    spider = _Spider(pose, skeleton)
    return spider.positions["Pelvis"], {name: spider.turned[bone.parent].inv() * spider.turned[name]
                                        for name, bone in skeleton.items()}


def leading(him):
    """What necks, heads and jaws do when he leads (1), she does (0), or both (.5)."""
    def held(lead):
        hanging = np.clip(1 - 1.5 * lead, 0, 1)
        return (48 * hanging - 8 * lead, 0, 0), (26 * hanging - 4 * lead, 0, 0), 4 + 12 * hanging
    (neck_l, head_l, jaw_l), (neck_r, head_r, jaw_r) = held(1 - him), held(him)
    return dict(neck_l=neck_l, head_l=head_l, jaw_l=jaw_l, neck_r=neck_r, head_r=head_r, jaw_r=jaw_r)


REST = Pose().but(at=(0, 0, 0), hips=(0, 0, 0), chest=(0, 0, 0), limp=0,
                  **{name + side: value for name, value in {"neck": (0, 0, 0), "head": (0, 0, 0), "jaw": 0,
                                                            **dict.fromkeys(FEET, (0, 0, 0))}.items()
                     for side in ("_l", "_r")})
STAND = REST.but(**leading(.5))


def idle(t):
    """It hangs in its limbs and feels the ground, while one face wakes and the other sinks."""
    him = .5 + .5 * np.tanh(3.2 * wave(t)) / np.tanh(3.2)
    taps = {foot + side: (0, .06 * tap, .10 * tap) for foot, side, tap in
            (("foot0", "_l", pulse(t, .18, .020) + pulse(t, .24, .020)), ("foot1", "_r", pulse(t, .44, .022)),
             ("foot0", "_r", pulse(t, .68, .020) + pulse(t, .74, .020)), ("foot2", "_l", pulse(t, .92, .022)))}
    return STAND.but(**leading(him)).plus(
        at=(.020 * wave(t, .1), .012 * wave(2 * t), .016 * wave(2 * t, .2)), hips=(1.5 * wave(2 * t), 2 * wave(t), 2 * wave(t)),
        chest=(2 * wave(2 * t, .1), 0, 4 * wave(t, .1)), head_l=(0, 9 * wave(2 * t), 8 * wave(t, .3)),
        head_r=(0, -9 * wave(2 * t, .1), 8 * wave(t, .3)), **taps)


def scuttles(t):
    """Four limbs carry, four reach; the trunk glides between them."""
    stride = SPEED / SCALE / UNITS_PER_METRE * BEAT
    feet = {}
    for index, foot in enumerate(FEET):
        for letter, half in (("l", 0), ("r", .5)):
            ahead, _, swing = footwork(t - (half + .5 * (index % 2) + .04 * index), .56, stride)
            feet[f"{foot}_{letter}"] = .03 * np.sin(np.pi * swing), ahead, .15 * np.sin(np.pi * swing ** .8)
    return STAND.plus(at=(0, 0, -.035 + .010 * wave(2 * t)), hips=(3, 2.5 * wave(t), 2 * wave(t, .25)),
                      chest=(-2 + 1.5 * wave(2 * t, .2), 0, 3 * wave(t)), neck=(-4, 0, 0),
                      head=(2 * wave(2 * t, .1), 3 * wave(t), 0), jaw=8).but(**feet)


def stabs():
    """His. It rears up with four limbs in the air, holds them there, and brings them down where the player stands."""
    low = STAND.but(**leading(.8)).plus(at=(0, -.12, -.10), hips=(4, 0, 0))
    reared = STAND.but(**leading(1)).plus(at=(0, -.16, .16), hips=(-30, 0, 0), chest=(-14, 0, 0), neck_r=(18, 0, 0),
                                          head_r=(22, 0, 0)).but(
        jaw_r=26, foot0_l=(-.08, .14, 1.02), foot0_r=(-.08, .14, 1.08), foot1_l=(-.10, .30, .74), foot1_r=(-.10, .30, .78))
    held = reared.plus(at=(0, -.02, .01), chest=(-4, 0, 0), foot0=(.03, -.04, .04), foot1=(.03, -.03, .03))
    down = STAND.but(**leading(1)).plus(at=(0, .26, .0), hips=(3, 0, 0), chest=(3, 0, 0), neck_r=(-12, 0, 0),
                                        head_r=(-2, 0, 0)).but(
        jaw_r=38, foot0_l=(-.36, .62, .0), foot0_r=(-.36, .66, .0), foot1_l=(-.42, .74, .06), foot1_r=(-.42, .78, .06))
    torn = down.plus(at=(0, -.06, .01), foot0=(0, -.16, 0), foot1=(0, -.14, 0))
    lifted = STAND.but(**leading(.8)).plus(at=(0, .08, -.02), foot0=(-.10, .22, .14), foot1=(-.10, .20, .16))
    return keyed((0, STAND), (.20, low), (.46, reared), (.70, held), (STABS, down), (1.0, torn), (1.16, torn), (1.40, lifted),
                 (1.7, STAND), blows=[STABS], footfalls=[STABS],
                 events=[("AnimatorEventAttack", STABS), ("AnimatorEventAttackEnd", 1.4)])


def reaps():
    """Hers. It leans to her side, opens two limbs like scythes and draws them across."""
    low = STAND.but(**leading(.2)).plus(at=(-.05, -.06, -.08), hips=(2, -5, 0))
    drawn = STAND.but(**leading(0)).plus(at=(.05, -.12, .08), hips=(-14, 12, 20), chest=(-6, 4, 16), neck_l=(6, 0, -16),
                                         head_l=(8, 12, -16)).but(
        jaw_l=22, foot0_l=(.50, .02, .62), foot1_l=(.12, .22, .78), foot0_r=(.04, -.06, 0))
    held = drawn.plus(at=(0, -.01, .01), hips=(-2, 0, 3), foot0_l=(.03, -.05, .03), foot1_l=(.02, -.04, .03))
    across = STAND.but(**leading(0)).plus(at=(-.04, .24, -.02), hips=(6, -5, -10), chest=(4, -4, -12), neck_l=(-20, 0, 10),
                                          head_l=(-4, -8, 8)).but(
        jaw_l=36, foot0_l=(-.42, .66, .20), foot1_l=(-.62, .86, .30), foot0_r=(.10, -.04, 0))
    past = across.plus(hips=(0, 0, -6), chest=(0, 0, -6)).but(foot0_l=(-.82, .44, .12), foot1_l=(-.98, .66, .22))
    lifted = STAND.but(**leading(.2)).plus(at=(0, .06, -.02)).but(foot0_l=(-.20, .16, .18), foot1_l=(-.20, .16, .24))
    return keyed((0, STAND), (.20, low), (.48, drawn), (.70, held), (STABS, across), (.98, past), (1.14, past), (1.42, lifted),
                 (1.75, STAND), blows=[STABS], events=[("AnimatorEventAttack", STABS), ("AnimatorEventAttackEnd", 1.42)])


def flinches():
    struck = STAND.plus(at=(.03, -.16, -.12), hips=(-14, 8, 8), chest=(-10, 6, 10), neck=(-24, 0, 14), head=(-14, 10, 12),
                        jaw=26).but(foot0_l=(.10, -.06, .42), foot0_r=(.06, -.04, .20), foot1_r=(.10, 0, .16))
    return keyed((0, STAND), (.10, struck), (.30, struck.towards(STAND, .35)), (.7, STAND))


def curls_up():
    """All limbs stretch, it turns over, and they close over the belly like a hand. The faces go on moving for a while."""
    stretched = STAND.plus(at=(0, -.04, .18), hips=(-8, 10, 0), neck=(-26, 0, 0), head=(-18, 0, 0), jaw=34,
                           foot0=(.16, .10, .12), foot1=(.10, 0, .06), foot2=(.10, 0, .03), foot3=(.12, -.10, .06))
    tilting = stretched.plus(at=(.06, 0, .08), hips=(4, 44, 0)).but(limp=.5)
    turning = REST.but(at=(.20, 0, .28), hips=(0, 112, 0), neck=(14, 0, 0), head=(4, 0, 0), jaw=24, limp=1,
                       foot0=(-.06, -.10, -.06), foot1=(-.20, 0, -.10), foot2=(-.20, 0, -.10), foot3=(-.06, .10, -.06))
    over = REST.but(at=(.34, 0, -.220), hips=(0, 180, 0), chest=(4, 0, 0), neck=(30, 0, 0), head=(-4, 0, 0), jaw=26, limp=1,
                    foot0=(-.10, -.14, -.20), foot1=(-.36, -.04, -.24), foot2=(-.36, .04, -.24), foot3=(-.12, .16, -.20))
    closed = over.but(foot0=(-.56, -.46, -.40), foot1=(-1.00, -.21, -.48), foot2=(-.94, .18, -.44), foot3=(-.61, .48, -.36),
                      jaw=16, neck_l=(22, 0, 12), neck_r=(26, 0, -10))
    opened = closed.plus(foot0=(.16, .08, .04), foot1=(.20, 0, .06), foot2=(.12, 0, .05), head_l=(0, 0, 14), jaw_l=10)
    return keyed((0, STAND), (.14, stretched), (.44, stretched.plus(at=(0, 0, .02))), (.72, tilting), (1.0, turning),
                 *dropping((1.06, turning.towards(over, .12)), (1.34, over)), (1.48, over.plus(at=(0, 0, .03))), (1.60, over),
                 (2.05, closed), (2.30, opened), (2.46, closed), (2.72, opened.towards(closed, .4)), (2.9, closed),
                 (3.2, closed), footfalls=[1.34])


FLYING = STAND.plus(at=(0, 0, .10), hips=(-10, 0, 0), chest=(-6, 0, 0), neck=(-6, 0, 0), jaw=26, foot0=(-.14, .40, .62),
                    foot1=(-.10, .34, .50), foot2=(-.08, -.24, .22), foot3=(-.10, -.32, .16))


def flies(t):
    return FLYING.plus(hips=(2 * wave(t), 0, 0), foot0=(.04 * wave(2 * t), 0, .05 * wave(2 * t)),
                       foot1=(.04 * wave(2 * t, .3), 0, .05 * wave(2 * t, .3)))


def leaps():
    low = STAND.plus(at=(0, -.10, -.22), hips=(-6, 0, 0), neck=(-8, 0, 0), jaw=12)
    off = STAND.plus(at=(0, .12, .24), hips=(-16, 0, 0), neck=(-4, 0, 0), jaw=24).but(foot0=(-.06, .18, .42),
                                                                                      foot1=(-.04, .14, .30))
    return keyed((0, STAND), (.20, low), (.29, low.plus(at=(0, -.01, -.01))), (LEAVES + .04, off), (.66, flies(0)),
                 events=[("AnimatorEventJumpStart", LEAVES)])


def lands():
    low = STAND.plus(at=(0, .04, -.24), hips=(6, 0, 0), chest=(4, 0, 0), neck=(-14, 0, 0), jaw=20, foot0=(.06, .06, 0),
                     foot1=(.08, .02, 0), foot2=(.08, -.02, 0), foot3=(.06, -.06, 0))
    touching = STAND.plus(at=(0, .02, -.02), jaw=24, foot0=(.04, .08, 0), foot1=(.06, .03, 0), foot2=(.06, -.03, 0),
                          foot3=(.04, -.06, 0))
    return keyed((0, flies(0)), (LANDS, touching), (.38, low), (.52, low.plus(at=(0, 0, .02))), (.9, STAND), footfalls=[LANDS])


CLIPS = {
    "Idle": cycle(5, idle),
    "Walk": cycle(BEAT, scuttles, speed=SPEED, footfalls=[0, BEAT / 2]),
    "Stab": stabs(),
    "Reap": reaps(),
    "Hit": flinches(),
    "Leap": leaps(),
    "Fly": cycle(.8, flies),
    "Land": lands(),
    "Die": curls_up(),
}

if __name__ == "__main__":
    write_clips("ms_spider", CLIPS, SKELETON, SCALE, solve)
