"""The spoiler: it waddles, its belly pulses, and when it bursts only the legs are left to fall."""
import numpy as np

from assets.clips._poses import STAND
from assets.clips._write import write
from assets.zombies.mfspoiler_bloat import LOBES, LOOK, Bloated
from kit.figure import pose
from kit.figure.motion import Step, cycle, dropping, gait, keyed, pulse, wave
from kit.figure.person import BodyPart
from kit.figure.rigged import RiggedModel

WALK = 1.5
SWELLS = .075       # metres that the belly's bones move out at a swell of 1
BONES = BodyPart(LOOK).skeleton

BLOATED = STAND.but(
    at=(0, .01, .81), hips=(-4, 0, 0), spine=(-5, 0, 0), chest=(-4, 0, 0), neck=(12, 0, 0), head=(4, 5, 0), jaw=6, swell=.1,
    foot_l=(.17, .05, .085), foot_r=(.17, -.03, .085), sole=(0, 24), knee=18,
    hand_l=(.20, .10, -.34), hand_r=(.20, .06, -.36), elbow=(.8, -.6, .1), wrist=(20, 30))


def throb(t):
    """Two strokes like a heart's."""
    return .16 * pulse(t, .25, .07) + .10 * pulse(t, .45, .07)


def stand(t):
    return BLOATED.plus(at=(.03 * wave(t), 0, .006 * wave(2 * t)), hips=(0, 3 * wave(t), 0),
                        chest=(2 * wave(2 * t), -3 * wave(t), 0),
                        head=(4 * wave(t, .2), 5 * wave(t), 0), jaw=4 * wave(2 * t), swell=throb(2 * t),
                        hand_l=(.02 * wave(2 * t), 0, .03 * wave(2 * t)), hand_r=(.02 * wave(2 * t), 0, .03 * wave(2 * t, .1)))


def waddle(t):
    """Rocks from one leg to the other, since the belly leaves no room to swing them."""
    over = wave(t, -.03)
    return BLOATED.plus(at=(.045 * over, 0, .018 * wave(2 * t, -.05)), hips=(0, -7 * over, -12 * wave(t, .25)),
                        spine=(0, 4 * over, 4 * wave(t, .25)), chest=(0, 5 * wave(t, -.12), 9 * wave(t, .25)),
                        head=(2 * wave(2 * t), -4 * wave(t, -.2), 0), jaw=5 * wave(t),
                        swell=throb(2 * t) + .05 * wave(2 * t, .1),
                        hand_l=(.03 * wave(t), .05 * wave(t, .3), .05 * wave(t, -.1)),
                        hand_r=(-.03 * wave(t), -.05 * wave(t, .3), -.05 * wave(t, -.1)))


def flinch():
    struck = BLOATED.plus(at=(0, -.07, -.03), hips=(-5, 5, 8), chest=(-5, 0, 10), head=(-14, 10, 10), jaw=16, swell=-.45,
                          hand=(.10, .10, .20))
    return keyed((0, BLOATED), (.07, struck), (.16, struck.plus(swell=.9)), (.26, struck.towards(BLOATED, .5).plus(swell=-.1)),
                 (.5, BLOATED))


# Hands pressed to the belly, then flung away by it.
HOLDING = BLOATED.plus(at=(0, -.02, -.05), spine=(9, 0, 0), chest=(8, 0, 0)).but(
    head=(14, 0, 0), jaw=2, hand=(-.02, .42, -.26), elbow=(1, -.2, .1), wrist=(30, 60), swell=.5)
BURSTING = BLOATED.plus(at=(0, 0, .03), hips=(-6, 0, 0), spine=(-8, 0, 0), chest=(-10, 0, 0)).but(
    neck=(-10, 0, 0), head=(-30, 0, 0), jaw=32, hand=(.46, .06, .20), elbow=(.6, -.6, -.8), wrist=(-30, 20), swell=1.9)


def legs_alone(bursts):
    """Keys for what is left: thrown back a step, swaying, then down on the knees and over."""
    rocked = BURSTING.but(at=(.02, -.10, .79), hips=(-14, 4, 0), foot_l=(.17, .05, .085), foot_r=(.18, -.28, .085), swell=0)
    swaying = rocked.but(at=(-.04, -.06, .78), hips=(8, -8, 6))
    kneeling = rocked.but(at=(.02, .10, .42), limp=1, hips=(6, 8, 6), foot=(.17, -.16, .10), swell=0)
    fallen = kneeling.but(at=(.16, .34, .15), hips=(76, 30, 14), foot_l=(.02, -.20, .09), foot_r=(.20, -.16, .12),
                                        knee_l=20, knee_r=30, swell=0)
    return [(bursts + .12, rocked), (bursts + .42, swaying), (bursts + .66, swaying.plus(at=(.06, 0, 0), hips=(-10, 14, 0))),
            *dropping((bursts + .80, swaying), (bursts + 1.06, kneeling)), (bursts + 1.28, kneeling.plus(hips=(6, 6, 0))),
            *dropping((bursts + 1.34, kneeling.plus(hips=(12, 8, 0))), (bursts + 1.62, fallen)), (bursts + 1.9, fallen)]


def bursts_near():
    """Time enough to see it coming: it holds its belly, which doubles, sinks once more and gives way."""
    bursts = .80
    return keyed((0, BLOATED), (.20, HOLDING), (.40, HOLDING.plus(swell=.6)), (.50, HOLDING.plus(swell=.1)),
                 (bursts - .06, BURSTING), (bursts, BURSTING.plus(swell=.5)), *legs_alone(bursts), blows=[bursts],
                 footfalls=[bursts + 1.06],
                 events=[("BoomBodyNear", bursts)])


def bursts_far():
    bursts = .42
    return keyed((0, BLOATED), (.10, HOLDING.towards(BLOATED, .3)), (bursts - .08, BURSTING), (bursts, BURSTING.plus(swell=.4)),
                 *legs_alone(bursts), footfalls=[bursts + 1.06], events=[("BoomBodyFar", bursts)])


def solve(posed, _):
    """The swell travels as a fourth number of the pelvis."""
    pelvis, rotations = pose.solve(posed, BONES)
    return np.append(pelvis, posed["swell"]), rotations


class SwellingModel(RiggedModel):
    def pose_clip(self, name, times, pelvis, rotations):
        pelvis, swell = np.split(np.array(pelvis), [3], 1)
        places = {self.bones[bone]: self.skeleton[bone].offset + swell * SWELLS * np.array(way) for bone, way in LOBES.items()}
        self.clip(name, times, {self.bones["Pelvis"]: pelvis, **places},
                  {self.bones[bone]: turns for bone, turns in rotations.items()})


def both(**step):
    return Step(0, **step), Step(.5, **step)


CLIPS = {
    "Idle": cycle(2.4, stand),
    "Walk": gait(WALK, .92, *both(stance=.63, lift=.05, out=.17, heel=6, push=18, toes_out=24, swing_out=.05), waddle),
    "Hit": flinch(),
    "BurstNear": bursts_near(),
    "BurstFar": bursts_far(),
}

if __name__ == "__main__":
    write("mfspoiler_bloat", CLIPS, Bloated().skeleton, solve, SwellingModel)
