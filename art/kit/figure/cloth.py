"""What all garments are made of: folds, tears, frayed edges and printed patterns. `at` is BodyPoints."""
import numpy as np

from ..materials import flat, mix
from ..sdf import F, clouds, noise, step, vec


def band(value, centre, half_width):
    """1 within a stripe, with edges as soft as a texel."""
    return step(half_width + .0012, half_width - .0012, np.abs(value - centre))


def patch(at, x, z, half_width, half_height, both_sides=False):
    """Distance to a rectangle on the figure's front."""
    across = (at.x if both_sides else at.p[0]) - F(x)
    return np.maximum(np.maximum(np.abs(across) - F(half_width), np.abs(at.z - F(z)) - F(half_height)), at.y)


def folds(at, seed, stretch):
    """Sharp ridges with soft valleys between them, about -1..1."""
    bent = at.p + noise(at.p, .14, seed + 3)[None] * F(.022)
    return F(.8) - np.sqrt(noise(bent, .07, seed + at.seed, stretch) ** 2 + F(.02))


def rags(at, amount, seed):
    """Above zero where cloth is torn away, as it is over every wound; seat and bust stay covered."""
    holes = (clouds(at.p, .15, seed + at.seed, 3, (1, 1, 1.5)) - F(2.3 - 1.4 * amount)) * F(.04)
    holes -= step(.20, .12, np.abs(at.z - F(.92))) * F(.06) + step(1.18, 1.24, at.z) * (at.y < 0) * F(.06 * at.look.build.bust)
    return np.maximum(holes, F(.010) - at.wound + noise(at.p, .03, seed) * F(.006))


def frayed(at, amount):
    return noise(at.p, .035, 41 + at.seed, (1, 1, 3)) * F(.004 + .022 * amount)


def fabric(at, colour, pattern):
    """Cloth with its pattern running round trunk, arms and legs, and its seams."""
    arm = at.anatomy.upper_arm
    offset, sleeve = at.half - arm.a[:, None], at.on_arm > .5
    u = np.where(sleeve, np.arctan2(arm.side @ offset, arm.front @ offset) * F(.055), np.arctan2(at.p[0], -at.y) * F(.15))
    v = np.where(sleeve, arm.axis @ offset, at.z)
    cloth = flat(colour, at.count)
    if pattern == "plaid":
        cloth = _plaid(cloth, u, v)
    elif pattern == "dots":
        cloth = _dots(cloth, u, v)
    elif pattern == "camouflage":
        cloth = _camouflage(cloth, at.p)
    elif pattern == "checks":
        cloth = cloth * (1 - F(.42) * (step(.45, .55, u / F(.034) % 1) + step(.45, .55, v / F(.034) % 1)))
    elif pattern == "black stripes":
        cloth = mix(cloth, vec(.10, .10, .12), band(v % F(.090), .045, .0225))
    elif pattern == "blue stripes":
        cloth = mix(cloth, vec(.10, .19, .42), band(v % F(.036), .018, .0085))
    seams = np.maximum(band(at.on_arm, .5, .02), band(at.y, .012, .0004))
    return cloth * (1 + clouds(at.p, .06, 135, 3) * F(.06) + noise(at.p, .004, 139) * F(.025)) * (1 - F(.2) * seams)


def _plaid(cloth, u, v):
    across, down = (np.abs(metres / F(.085) % 1 - F(.5)) for metres in (u, v))
    dark = (step(.30, .42, across) + step(.30, .42, down)) * F(.3)
    return mix(cloth * (1 - dark), vec(.62, .55, .42), step(.04, .02, np.minimum(across, down)) * F(.55))


def _dots(cloth, u, v):
    row = v / F(.030)
    from_dot = np.hypot((u / F(.034) + np.floor(row) / 2) % 1 - F(.5), row % 1 - F(.5))
    return mix(cloth, vec(.80, .77, .68), step(.27, .20, from_dot) * F(.85))


def _camouflage(cloth, p):
    for seed, (colour, rarity) in enumerate((((.30, .25, .16), .25), ((.16, .18, .12), .5), ((.58, .55, .40), .75))):
        cloth = mix(cloth, colour, step(rarity, rarity + .08, clouds(p, .10, 91 + 4 * seed, 3, (1.3, 1.3, .8))))
    return cloth
