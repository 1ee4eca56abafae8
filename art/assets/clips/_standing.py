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


def look(side):
    return STAND.plus(at=(.025 * side, 0, .01), hips=(0, 0, 7 * side), spine=(-4, 0, 9 * side), chest=(-5, 0, 13 * side),
                      neck=(0, 0, 16 * side), head=(2, -6, 28 * side), hand_l=(0, -.06 * side, -.02), hand_r=(0, .06 * side, 0))


SNIFF = dict(head=(-12, 8, 0), jaw=8)

CLIPS = {
    "Idle": cycle(4, sway),
    "Idle2": cycle(4, heave),
    "Look": keyed((0, STAND), (.5, look(1)), (1.2, look(1).plus(**SNIFF)), (1.8, look(-1)), (2.4, look(-1).plus(**SNIFF)),
                  (3, STAND)),
}
