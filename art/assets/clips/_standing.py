"""Standing about."""
from assets.clips._poses import STAND
from kit.figure.motion import cycle, keyed, pulse, wave


def sway(t):
    twitch = pulse(t, .62, .018) - .6 * pulse(t, .67, .02)
    return STAND.plus(
        at=(.03 * wave(t), .012 * wave(2 * t), .004 * wave(2 * t)), spine=(2.5 * wave(t, .1), 2.5 * wave(t, -.1), 2 * wave(t, .3)),
        chest=(2 * wave(2 * t), 2 * wave(t, -.2) + 3 * twitch, 3 * wave(t, .2)), jaw=4 * wave(2 * t) + 6 * twitch,
        head=(4 * wave(t, .4), 6 * wave(t, -.3) + 13 * twitch, 6 * wave(t, .55)),
        hand_l=(.015 * wave(t, -.2), .04 * wave(t, .35), .05 * twitch), hand_r=(-.02 * wave(t, -.2), .04 * wave(t, .2), 0))


def heave(t):
    """Head hanging, breathing hard, the hands cramped."""
    breath, snap = wave(3 * t), pulse(t, .45, .06)
    return STAND.plus(
        at=(-.02 * wave(t), .015 * wave(t, .2), -.02 + .006 * breath), spine=(7 + 1.5 * breath, -5, 0),
        chest=(6 + 3.5 * wave(3 * t, -.1) - 8 * snap, -6, 4 * wave(t)), jaw=5 + 5 * breath + 8 * snap,
        head=(8 - 3 * wave(3 * t, -.2) - 20 * snap, -20 + 4 * wave(t), 8 * wave(t, .3)),
        hand_l=(0, -.09, -.05 + .01 * breath), hand_r=(-.04, .22, .19 + .02 * breath), wrist_r=(36 + 8 * wave(6 * t), 45))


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
