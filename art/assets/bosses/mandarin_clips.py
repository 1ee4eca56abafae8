"""The clips of the buried official. He hops with both feet at once and his arms straight out, until his frenzy: then he runs."""
import numpy as np

from assets.bosses._boss import paced, write_clips
from assets.bosses.mandarin import BRAID, SCALE, SLEEVES, Corpse
from kit.figure import pose
from kit.figure.ik import in_world
from kit.figure.motion import Step, cycle, dropping, gait, keyed, pulse, wave
from kit.figure.pose import UPRIGHT
from kit.figure.skeleton import ANKLE_HEIGHT, SIDES

HOP, SHORT_HOP, RUN, CREEP = 7.16, 3, 10, 3.5
HOP_CYCLE, RUN_CYCLE = .56, .48
STRIKES, SCISSORS, CALLED, BARED, FRENZIED = .80, .76, 2.05, 1.05, 2.3
BODY = Corpse()
TALL, HEEL = 1.003, -.05


def solve(posed, skeleton):
    pelvis, turns = pose.solve(posed, BODY.plain)
    hung = BRAID.hang(skeleton, pelvis, turns, in_world(posed["braid"]))
    for letter, sleeve in SLEEVES.items():
        channel = letter.lower()
        hung |= sleeve.hang(skeleton, pelvis, turns, in_world(posed[f"falls_{channel}"], SIDES[letter]),
                            posed[f"taut_{channel}"])
    return pelvis, turns | hung


# falls: where the ends of his sleeves are drawn (out, ahead, up); taut: how many of a sleeve's four links fly out.
STAND = UPRIGHT.but(at=(0, 0, TALL), jaw=4, foot=(.065, 0, ANKLE_HEIGHT), sole=(0, 3), knee=2, hand=(.05, .615, .02),
                    elbow=(.7, 0, -.7), wrist=(0, 10), braid=(0, 0, -1), falls_l=(0, .06, -1), falls_r=(0, .06, -1), taut_l=0,
                    taut_r=0)
# Low over the ground with his chin up, arms and sleeves swept back.
LOW = STAND.but(at=(0, -.10, .70), hips=(42, 0, 0), spine=(12, 0, 0), chest=(10, 0, 0), neck=(-16, 0, 0), head=(-40, 0, 0),
                jaw=18, foot_l=(.15, .18, ANKLE_HEIGHT), foot_r=(.15, -.10, ANKLE_HEIGHT), knee=16, hand=(.34, .10, -.40),
                elbow=(1, -.5, .3), falls=(.1, -.5, -1), braid=(0, -.5, -1))


def idle(t):
    """A corpse does not breathe. But it listens, and its head turns by jerks."""
    turn = 14 * (np.tanh(30 * (t % 1 - .22)) - np.tanh(30 * (t % 1 - .50))) - 11 * (np.tanh(30 * (t % 1 - .62)) - np.tanh(30 * (
        t % 1 - .82)))
    shiver = pulse(t, .24, .02) + pulse(t, .64, .02)
    return STAND.plus(at=(.004 * wave(t), 0, 0), hips=(.8 * wave(t), .8 * wave(t, .25), 0), head=(0, 0, turn), jaw=9 * shiver,
                      hand=(0, 0, .008 * wave(2 * t)), falls_l=(.10 * wave(t), .10 * wave(2 * t), 0),
                      falls_r=(.10 * wave(t, .4), .10 * wave(2 * t, .3), 0), braid=(.06 * wave(t), 0, 0))


def hopping(stance, height):
    """On the ground he gives a little at the knees; all else stays stiff, and what hangs from him lags behind."""
    def posed(t):
        t %= 1
        landed = t < stance
        up = -.045 * np.sin(np.pi * t / stance) if landed else height * np.sin(np.pi * (t - stance) / (1 - stance))
        lag = wave(t, -.10)
        return STAND.plus(at=(0, .02, -.035 + up), hips=(5 + 2.5 * lag, 0, 0), head=(-4 - 3 * lag, 0, 0),
                          jaw=5 * pulse(t, .08, .07), hand=(0, 0, -.035 * wave(t, -.04)),
                          falls=(.04, -.38 + .26 * wave(t, .10), .22 * wave(t, .45)),
                          braid=(0, -.35 + .25 * wave(t, .1), .2 * wave(t, .45)))

    return posed


def both_feet(stance, lift):
    return (Step(0, stance=stance, lift=lift, out=.065, heel=2, push=24, toes_out=3),) * 2


def running(low):
    def posed(t):
        return LOW.but(at=(0, -.04, low), hips=(56, 0, 0), knee=12, hand=(.24, -.46, .02), elbow=(1, -.2, .6), wrist=(-10, 20),
                       falls=(.22, -1, -.10), braid=(0, -1, -.1)).plus(
            at=(.02 * wave(t, -.03), 0, .030 * wave(2 * t, .12)), hips=(3 * wave(2 * t), -3 * wave(t), -9 * wave(t, .25)),
            chest=(-3 * wave(2 * t), 0, 9 * wave(t, .25)), head=(0, 0, 3 * wave(t, .2)),
            hand_l=(.04 * wave(t), 0, .07 * wave(2 * t)), hand_r=(.04 * wave(t, .5), 0, .07 * wave(2 * t, .2)),
            falls_l=(.12 * wave(2 * t), 0, .34 * wave(2 * t, .2)), falls_r=(.12 * wave(2 * t, .3), 0, .34 * wave(2 * t, .6)),
            braid=(.25 * wave(t), 0, .3 * wave(2 * t)))

    return posed


def one_by_one(stance, lift):
    return (Step(0, stance=stance, lift=lift, out=.10, heel=4, push=42, toes_out=6),
            Step(.5, stance=stance, lift=lift, out=.10, heel=4, push=42, toes_out=6))


def prowl(t):
    """Sways like a snake before it strikes, and draws his sleeves over the ground."""
    return LOW.plus(at=(.07 * wave(t), .02 * wave(2 * t), .02 * wave(2 * t, .2)), hips=(0, -4 * wave(t), 6 * wave(t, .1)),
                    chest=(3 * wave(2 * t), 5 * wave(t), 6 * wave(t, .3)), head=(0, 8 * wave(t, .2), 4 * wave(t)),
                    jaw=8 * wave(2 * t), hand_l=(.06 * wave(t), .08 * wave(2 * t), .04 * wave(t)),
                    hand_r=(-.06 * wave(t), .08 * wave(2 * t, .3), -.04 * wave(t)), falls_l=(.3 * wave(t), 0, 0),
                    falls_r=(-.3 * wave(t), 0, 0), braid=(.3 * wave(t, .8), 0, 0))


def stepped(ahead, up=0.0):
    """Both feet that far ahead."""
    return dict(foot=(.065, ahead, ANKLE_HEIGHT + up))


def lash():
    """His arms go up and over his head like the bar of a gate; he hops at his man, and the sleeves unroll before him."""
    crouched = STAND.but(at=(0, -.05, .86), hips=(12, 0, 0), hand=(-.02, .57, -.24), jaw=8)
    drawn = STAND.but(at=(0, -.07, .965), hips=(-9, 0, 0), spine=(-6, 0, 0), chest=(-8, 0, 0), neck=(8, 0, 0), head=(6, 0, 0),
                      jaw=24, hand=(.04, .16, .60), elbow=(.9, .2, 0), falls=(.1, -1, -.55), braid=(0, -.3, -1))
    raised = drawn.but(at=(0, -.06, .93), hips=(2, 0, 0), chest=(-3, 0, 0), hand=(.16, .42, .42), falls=(1, -.1, -.1))
    leaping = drawn.but(at=(0, .18, 1.10), hips=(2, 0, 0), hand=(.04, .32, .52), falls=(.1, -.5, 1), **stepped(.18, .16))
    struck = STAND.but(at=(0, .46, .92), hips=(17, 0, 0), spine=(6, 0, 0), chest=(6, 0, 0), head=(-20, 0, 0), jaw=20,
                       hand=(.02, .62, -.02), taut=4, falls=(0, 1, .2), braid=(0, .2, -1), **stepped(.46))
    after = struck.but(at=(0, .46, .90), hand=(.02, .58, -.20), taut=2.2, falls=(0, .8, -1))
    hung = STAND.plus(at=(0, .46, -.01)).but(falls=(0, .3, -1), **stepped(.46))
    back = STAND.plus(at=(0, .23, .08)).but(falls=(0, .4, -1), **stepped(.23, .10))
    return keyed((0, STAND), (.14, crouched), (.30, raised), (.46, drawn), (.56, drawn.plus(at=(0, -.02, 0), chest=(-3, 0, 0))),
                 (.67, leaping), (.74, leaping.towards(struck, .5).but(falls=(0, .6, .9), taut=.8)), (STRIKES, struck),
                 (.90, struck.plus(at=(0, .01, -.01))), (1.06, after), (1.28, hung), (1.44, back),
                 (1.58, STAND.plus(at=(0, 0, -.04))), (1.75, STAND), blows=[STRIKES], footfalls=[STRIKES, 1.56],
                 events=[("AnimatorEventAttackEnd", STRIKES)])


def scissor():
    """Rears up with his sleeves spread like wings, and claps them together on his man."""
    start = prowl(0)
    spread = LOW.but(at=(0, -.16, .86), hips=(4, 0, 0), spine=(-6, 0, 0), chest=(-12, 0, 0), neck=(0, 0, 0), head=(-10, 0, 0),
                     jaw=30, hand=(.56, -.16, .22), elbow=(.2, -.6, -.8), taut=2.6, falls=(.7, -.7, -.3))
    held = spread.plus(at=(0, -.02, .01), chest=(-3, 0, 0), hand=(0, -.03, .04))
    clapped = LOW.but(at=(0, .62, .76), hips=(38, 0, 0), spine=(8, 0, 0), chest=(4, 0, 0), neck=(-10, 0, 0), head=(-34, 0, 0),
                      jaw=26, foot_l=(.14, .86, ANKLE_HEIGHT), foot_r=(.14, .14, ANKLE_HEIGHT + .05), sole_r=(36, 6),
                      hand=(-.08, .60, -.02), elbow=(.9, 0, -.4), taut=4, falls=(-.3, 1, 0))
    through = clapped.plus(at=(0, .02, -.03)).but(hand=(-.22, .44, -.24), taut=1.6, falls=(-.3, .4, -1))
    back = start.plus(at=(0, .26, .03)).but(foot_l=(.15, .44, .17), foot_r=(.15, .06, ANKLE_HEIGHT))
    return keyed((0, start), (.32, spread), (.56, held), (SCISSORS, clapped), (.88, clapped.plus(at=(0, .01, 0))),
                 (1.04, through), (1.30, back), (1.55, start), blows=[SCISSORS], footfalls=[SCISSORS],
                 events=[("AnimatorEventAttackEnd", SCISSORS)])


def call():
    """Stamps on the lid of the earth, and draws them out of it by the sleeves."""
    low = STAND.but(at=(0, -.03, .82), hips=(14, 0, 0), spine=(8, 0, 0), head=(6, 0, 0), hand=(.02, .52, -.34))
    high = STAND.but(at=(0, 0, 1.24), hips=(-4, 0, 0), chest=(-8, 0, 0), head=(-14, 0, 0), jaw=26, hand=(.30, .16, .53),
                     elbow=(.9, .2, 0), falls=(1, -.1, -.3), **stepped(0, .26))
    landed = STAND.but(at=(0, 0, .84), hips=(16, 0, 0), spine=(6, 0, 0), head=(-14, 0, 0), jaw=12, hand=(.06, .56, -.26),
                       taut=3, falls=(.4, 1, -.6))
    drawing = STAND.but(at=(0, -.04, .96), hips=(-5, 0, 0), spine=(-6, 0, 0), chest=(-10, 0, 0), neck=(-6, 0, 0),
                        head=(-16, 0, 0), jaw=30, hand=(.42, .22, .42), elbow=(.9, -.2, -.3), taut=.6, falls=(.8, .3, -1))
    trembling = [(1.42 + .07 * step, drawing.plus(hand=(.010 * way, 0, .012 * way), head=(2 * way, 3 * way, 0),
                                                  falls=(.12 * way, .1 * way, 0)))
                 for step, way in enumerate((0, 1, -1, 1, -1, 1, -1))]
    return keyed((0, STAND), (.24, low), (.50, high), *dropping((.56, high), (.76, landed)),
                 (.92, landed.plus(at=(0, 0, -.01))), *trembling, (2.04, STAND.but(hand=(-.02, .60, .10), taut=1)),
                 (2.35, STAND), footfalls=[.76], events=[("AnimatorEventCallEnd", CALLED)])


def frenzy():
    """What held him was the paper: he shakes under it, tears it off, and nothing is stiff any longer."""
    def jerk(way, bend=0.0):
        return STAND.but(at=(.02 * way, 0, .95), hips=(bend, -5 * way, 0), chest=(bend, -5 * way, 8 * way),
                         head=(bend, 12 * way, 30 * way), jaw=16, hand_l=(.04, .56, .10 * way), hand_r=(.04, .56, -.10 * way),
                         falls=(.25 * way, .2, -1))

    arched = STAND.but(at=(0, -.08, .93), hips=(-10, 0, 0), spine=(-12, 0, 0), chest=(-14, 0, 0), neck=(-12, 0, 0),
                       head=(-20, 0, 0), jaw=32, hand=(.10, .34, .30), elbow=(1, .1, -.3), taut=.5, falls=(1, .1, -.5))
    torn = LOW.but(at=(0, .02, .74), hips=(48, 0, 0), spine=(18, 0, 0), chest=(18, 0, 0), neck=(8, 0, 0), head=(6, 0, 0),
                   hand=(.46, .10, -.34), taut=2.4, falls=(1, .1, -.4))
    screams = LOW.but(at=(0, -.10, .88), hips=(6, 0, 0), spine=(-6, 0, 0), chest=(-14, 0, 0), neck=(-10, 0, 0),
                      head=(-26, 0, 0), jaw=36, hand=(.54, -.14, -.10), elbow=(.3, -.8, -.4), taut=1.2, falls=(.7, -.5, -1))
    shaking = [(1.50 + .08 * step, screams.plus(head=(3 * way, 4 * way, 0), hand=(0, 0, .02 * way),
                                                falls=(.1 * way, .1 * way, 0)))
               for step, way in enumerate((0, 1, -1, 1, -1, 0))]
    return keyed((0, STAND), (.14, jerk(1)), (.28, jerk(-1)), (.42, jerk(1, 6)), (.56, jerk(-1, 6)), (.78, arched),
                 (.86, arched.plus(at=(0, -.01, 0))), (BARED, torn), (1.20, torn.plus(at=(0, .01, -.02))), *shaking, (2.2, LOW),
                 (2.4, prowl(0)), events=[("AnimatorEventFenzyDissmissObject", BARED), ("AnimatorEventFrenzyEnd", FRENZIED)])


def tilted(posed, back):
    """The whole figure tipped back over its heels, by degrees, without a joint bent."""
    sine, cosine = np.sin(np.radians(back)), np.cos(np.radians(back))

    def turned(place, pivot=0.0):
        out, ahead, up = place
        return out, pivot + (ahead - pivot) * cosine - up * sine, (ahead - pivot) * sine + up * cosine

    return posed.but(at=turned(posed["at"], HEEL), **{name: turned(posed[name], HEEL) for name in ("foot_l", "foot_r")},
                     **{name: turned(posed[name]) for name in ("hand_l", "hand_r")},
                     **{name: posed[name] - (back, 0) for name in ("sole_l", "sole_r")}).plus(hips=(-back, 0, 0))


def hit():
    """Rocks on his heels like a skittle."""
    return keyed((0, STAND), (.12, tilted(STAND, 13).but(jaw=22, falls=(0, .7, -1))),
                 (.30, tilted(STAND, 4).but(falls=(0, -.2, -1))), (.42, tilted(STAND, -3).but(falls=(0, -.2, -1))),
                 (.56, tilted(STAND, 1)), (.7, STAND), footfalls=[.34])


def felled():
    """He sways, and goes over backwards in one piece, like a felled tree. Then his arms remember that they are dead."""
    stunned = STAND.but(jaw=30, head=(-8, 0, 0), falls=(0, .3, -1))
    airborne = stunned.but(falls=(.1, .9, -1), braid=(.7, .2, -1))
    falling = [(.95 + .95 * share, tilted(airborne, 86 * (.10 * share + .90 * share ** 3)))
               for share in (0, .25, .45, .6, .72, .82, .91, 1)]
    lying = tilted(stunned, 86).but(neck=(16, 0, 0), head=(4, 0, 0), falls=(.5, .5, -1), braid=(1, .1, -.5))
    bounced = lying.plus(at=(0, 0, .07), foot=(0, 0, .03))
    right = lying.but(hand_r=(.58, .14, -.02), elbow_r=(0, -.4, 1), wrist_r=(0, 0), head=(4, 0, -12), falls_r=(1, .3, -.3))
    still = right.but(hand_l=(.50, .32, -.02), elbow_l=(0, -.4, 1), wrist_l=(0, 0), head=(4, 0, 16), falls_l=(1, .5, -.3),
                      jaw=16)
    return keyed((0, STAND), (.14, tilted(stunned, 9)), (.40, tilted(stunned, -4)), (.66, tilted(stunned, 5)), *falling,
                 (1.99, bounced), (2.09, lying), (2.38, lying), *dropping((2.40, lying), (2.72, right)),
                 *dropping((2.84, right), (3.12, still)), (3.4, still), footfalls=[1.9, 2.09])


CLIPS = {
    "Idle": cycle(5, idle),
    "Hop": paced(HOP, SCALE, gait, HOP_CYCLE, *both_feet(.30, .20), hopping(.30, .25)),
    "ShortHop": paced(SHORT_HOP, SCALE, gait, HOP_CYCLE, *both_feet(.42, .09), hopping(.42, .12)),
    "Prowl": cycle(2.6, prowl),
    "Run": paced(RUN, SCALE, gait, RUN_CYCLE, *one_by_one(.34, .26), running(.74)),
    "Creep": paced(CREEP, SCALE, gait, RUN_CYCLE * 1.5, *one_by_one(.55, .16), running(.70)),
    "Strike": lash(),
    "FrenzyStrike": scissor(),
    "Call": call(),
    "Frenzy": frenzy(),
    "Hit": hit(),
    "Die": felled(),
}

if __name__ == "__main__":
    write_clips("ms_mandarin", CLIPS, BODY.skeleton, SCALE, solve)
