"""Standing about."""
from assets.clips._poses import STAND
from kit.figure.motion import cycle, keyed, pulse, wave


def sway(t):
    """Rocks from foot to foot and paws at the air; twice the jaw snaps."""
    snap = pulse(t, .2, .035) + pulse(t, .3, .025)
    twitch = pulse(t, .62, .018) - .6 * pulse(t, .67, .02)
    return STAND.plus(
        at=(.045 * wave(t), .025 * wave(2 * t) + .02 * snap, .006 * wave(2 * t) - .01),
        spine=(3 * wave(t, .1), 3.5 * wave(t, -.1), 4 * wave(t, .3)),
        chest=(3 * wave(2 * t), 3 * wave(t, -.2) + 5 * twitch, 7 * wave(2 * t, .2)), neck=(9 * snap, 0, 0),
        head=(4 * wave(t, .4) - 17 * snap, 9 * wave(t, -.3) + 18 * twitch, -6 * wave(2 * t, .2)),
        jaw=3 * wave(4 * t) + 15 * snap + 6 * twitch,
    ).but(hand_l=(.09 + .04 * wave(2 * t), .36 - .09 * wave(2 * t, .2), -.17 + .09 * wave(2 * t, -.1) + .05 * twitch),
          hand_r=(.12, .29 + .09 * wave(2 * t, .2), -.29 - .07 * wave(2 * t, -.1)),
          wrist_l=(4 + 24 * wave(2 * t, -.3), 65), wrist_r=(16 - 20 * wave(2 * t, -.3), 60), elbow=(.25, -.4, -1))


def heave(t):
    """Head hanging, breathing hard, the hands cramped."""
    breath, snap = wave(3 * t), pulse(t, .45, .06)
    return STAND.plus(
        at=(-.02 * wave(t), .015 * wave(t, .2), -.02 + .006 * breath), spine=(7 + 1.5 * breath, -5, 0),
        chest=(6 + 3.5 * wave(3 * t, -.1) - 8 * snap, -6, 4 * wave(t)), jaw=5 + 5 * breath + 8 * snap,
        head=(8 - 3 * wave(3 * t, -.2) - 20 * snap, -20 + 4 * wave(t), 8 * wave(t, .3)),
        hand_l=(.08 + .08 * snap, .04 + .06 * snap, .12 + .02 * breath + .16 * snap), wrist_l=(-20 - 10 * wave(5 * t), 0),
        hand_r=(.04 + .10 * snap, .24, .26 + .02 * breath + .14 * snap), wrist_r=(20 + 8 * wave(6 * t) - 40 * snap, 45))


def crave(t):
    """Kept from its prey for the moment: it leans in, paws at the air and snaps."""
    snap = pulse(t, .3, .035) + pulse(t, .42, .035) + pulse(t, .85, .04)
    return STAND.plus(
        at=(.03 * wave(t), .03 + .03 * wave(2 * t), -.02), spine=(2 * wave(2 * t, -.1), 3 * wave(t, -.1), 4 * wave(t, .1)),
        chest=(-3, 3 * wave(t, -.2), 7 * wave(t, .1)), neck=(5 * snap, 0, 0), jaw=13 - 17 * snap,
        head=(-4 - 4 * snap, 9 * wave(t, -.3) - 7, -8 * wave(t, .1)),
    ).but(hand_l=(.05, .35 - .10 * wave(t, .1), -.25 + .09 * wave(2 * t, .3)), wrist_l=(15 + 24 * wave(2 * t, .1), 65),
          hand_r=(.07, .33 + .10 * wave(t, .1), -.28 + .08 * wave(2 * t, -.1)), wrist_r=(15 + 24 * wave(2 * t, -.3), 60))


def look(side):
    return STAND.plus(at=(.025 * side, 0, .01), hips=(0, 0, 7 * side), spine=(-4, 0, 9 * side), chest=(-5, 0, 13 * side),
                      neck=(0, 0, 16 * side), head=(2, -6, 28 * side), hand_l=(0, -.06 * side, -.02), hand_r=(0, .06 * side, 0))


SNIFF = dict(head=(-12, 8, 0), jaw=8)

CLIPS = {
    "Idle": cycle(4, sway),
    "Idle2": cycle(4, heave),
    "Crave": cycle(2.6, crave),
    "Look": keyed((0, STAND), (.5, look(1)), (1.2, look(1).plus(**SNIFF)), (1.8, look(-1)), (2.4, look(-1).plus(**SNIFF)),
                  (3, STAND)),
}
