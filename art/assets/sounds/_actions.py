"""The steel of each weapon, and how it moves."""
from assets.sounds._foley import Steel, tinkle
from kit.synth import scatter

# The lowest and highest note of what moves in it, and the seconds for which it rings: thin sheet rings, polymer doesn't.
STEEL = {name: Steel(name, *notes) for name, notes in {
    "M629": (1500, 8000, .07), "M1911": (900, 5000, .05), "DE": (620, 4200, .07), "P99": (1700, 7000, .02),
    "M93R": (2100, 9000, .03), "M92F": (1300, 6500, .04), "Death": (700, 3000, .10), "AK47": (800, 4500, .09),
    "M4": (1900, 7500, .04), "HK416": (1500, 6000, .03), "Famas": (2300, 9500, .03), "AUG": (650, 3000, .02),
    "G36": (1100, 3800, .02), "SCAR": (700, 3600, .05), "P90": (2600, 8000, .02), "MP5": (1700, 5200, .05),
    "MP7": (2900, 10000, .02), "Ghost": (1200, 9000, .12), "M249": (1000, 5600, .06), "M60": (560, 3200, .08),
    "Gatling": (1400, 7800, .06), "Tommy": (760, 5200, .07), "MadMax": (420, 2600, .12), "Cakra": (1250, 7600, .30),
    "Shark": (900, 4000, .06), "SELVA": (1400, 3600, .01), "Dragon": (820, 3900, .08), "MGL-140": (480, 2500, .06),
    "Swift": (1300, 4200, .02), "Elune": (1900, 8200, .22), "Xmas1300": (760, 4200, .05), "FN": (1150, 5600, .04),
    "SPAS12": (520, 3400, .09), "Xm1014": (980, 5000, .04), "KSG": (1400, 4400, .02), "UTS15": (640, 2600, .02),
    "3Crown": (880, 6200, .10), "M21": (980, 5400, .06), "LeeEnfield": (1350, 6400, .07), "AWP": (1050, 7200, .05),
    "MSR": (1700, 8600, .04), "M82A1": (430, 2900, .10),
}.items()}

# Of what loads itself: the seconds until the bolt is stopped and until it is home again, and how loud both are in the shot.
# A light bolt on a stiff spring is quick, a heavy one slow, and thin receivers tell more of it.
CYCLES = {
    "M1911": (.026, .074, .42), "DE": (.034, .098, .34), "P99": (.022, .062, .75), "M92F": (.020, .052, .34),
    "M93R": (.013, .036, .38), "Death": (.030, .090, .30), "AK47": (.036, .088, .42), "M4": (.024, .058, .24),
    "AUG": (.030, .072, .20), "HK416": (.021, .050, .32), "SCAR": (.038, .094, .30), "G36": (.028, .066, .40),
    "Famas": (.015, .040, .26), "P90": (.018, .047, .36), "MP5": (.022, .061, .50), "MP7": (.016, .043, .42),
    "Ghost": (.030, .080, .22), "M249": (.026, .064, .34), "M60": (.042, .104, .40), "Gatling": (.008, .024, .16),
    "Tommy": (.033, .082, .50), "MadMax": (.040, .110, .34), "Dragon": (.040, .092, .24), "Xm1014": (.046, .125, .36),
    "M21": (.034, .084, .26), "M82A1": (.055, .160, .34),
}

# Thinner and shorter than what it goes into.
MAGAZINES = {name: Steel(name + " magazine", steel.low * .7, steel.high * .6, steel.life * .6) for name, steel in STEEL.items()}


def cycled(weapon):
    """The shot throws the bolt back, and a spring brings it home."""
    back, home, gain = CYCLES[weapon]
    return (back, gain * .75, STEEL[weapon].struck(.3)), (home, gain, STEEL[weapon].struck(.9))


def pumped(weapon, at=.24, gain=.5):
    """The case out and the next shell up."""
    steel = STEEL[weapon]
    return ((at, gain * .45, steel.slid(.10)), (at + .105, gain * .9, steel.struck(.7)),
            (at + .155, gain * .4, steel.slid(.09, rising=False)), (at + .25, gain, steel.struck(1.2)))


def bolted(weapon, at=.42, gain=.4):
    """The handle up, the bolt back, forward, and the handle down."""
    steel = STEEL[weapon]
    return ((at, gain * .7, steel.struck(.2)), (at + .05, gain * .5, steel.slid(.10)), (at + .155, gain * .7, steel.struck(.4)),
            (at + .2, gain * .4, steel.slid(.10, rising=False)), (at + .31, gain * .8, steel.struck(.5)),
            (at + .36, gain, steel.struck(.9)), (at + .33, .03, tinkle()))


def linked(weapon):
    """The belt moves on, and its links fall."""
    return *cycled(weapon), (.04, .12, scatter(.12, 7, lambda: tinkle(3400, .07), 1))
