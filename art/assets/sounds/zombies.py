"""The voices of the dead: thin men ("ms"), fat men ("mf") and women ("fs"), and the two monsters that are heard in the town."""
from dataclasses import replace
from functools import partial
from assets.sounds._foley import drop
from kit.mastering import write
from kit.synth import about, chance, duration, mix, scatter, street
from kit.throat import Throat

VOICES = {
    "ms": Throat(92, size=1.1, rough=.8, growl=.55, breath=.42, wet=.35),
    "mf": Throat(62, size=1.32, rough=.75, growl=.75, breath=.3, wet=.6),
    "fs": Throat(215, size=.92, rough=.65, growl=.35, breath=.6, wet=.3),
}
CRAWLER = Throat(48, size=1.05, rough=1, growl=.8, breath=.7, wet=.8)
GIANT = Throat(58, size=1.6, rough=.9, growl=.7, breath=.5, wet=.4)
GROAN, CRY, ROAR = -14, -13.5, -13


def one_of(*choices):
    return choices[chance.randint(len(choices))]


def doubled(throat, *cry):
    """With a second, lower voice in the same throat, as no living one has."""
    under = replace(throat, pitch=throat.pitch * .53, size=throat.size * 1.18, growl=.85)
    return mix((0, 1, throat.cry(*cry)), (.01, .5, under.cry(*cry)))


def after_breath(throat, length, cry):
    return street(mix((0, .22, throat.whisper(length, "o@A", (.2, .7, 1, .2))), (length * .95, 1, cry)), .8, .2)


def wander(throat):
    """A long moan, and the air that rattles out after it."""
    tune = one_of((.8, 1.1, 1.2, 1, .65), (1.25, 1.1, .9, 1, .6), (.75, .9, 1.35, 1.1, .8, .55), (.9, 1.2, .8, 1.15, .6))
    effort = one_of((.3, .9, 1, .7, .25), (.5, 1, .45, .9, .6, .2), (.2, .5, 1, .8, .2))
    moan = doubled(throat, about(1.6, .25), one_of("uoa@r", "r@aao", "u@Aa@u", "oaaru", "urra@"), tune, effort, 2.2)
    rattle = throat.whisper(.5, "@ou", (.8, 1, .1))
    return street(mix((0, 1, moan), (duration(moan) - .2, .2, rattle)), .8, .2)


def born(throat):
    """It has seen its prey."""
    tune = one_of((1.2, 2.2, 2.4, 2.1, 1.2), (1.5, 2.5, 2, 2.2, 1.6, 1), (1, 1.6, 2.3, 2.5, 1.4))
    return after_breath(throat, .22,
                        doubled(throat, about(1.25, .2), one_of("raaA@", "@AAar", "oaAa@"), tune, (.5, 1, 1, .9, .3), 4.5))


def attack(throat):
    tune = one_of((1.5, 2.4, 2, 1.2), (2.2, 2.3, 1.7, 1.1), (1.3, 1.8, 2.5, 1.4))
    snarl = replace(throat, rough=1, breath=throat.breath * 1.6)
    return street(doubled(snarl, about(.62, .2), one_of("rAar", "eAa@", "raa@"), tune, (.7, 1, .9, .3), 5), .7, .18)


def attacked(throat):
    grunt = doubled(throat, about(.36, .25), one_of("A@u", "a@r", "e@o", "oau"), (about(2, .2), 1.6, .9), (1, .8, .2), 3.5)
    return street(mix((.06, 1, grunt)), .7, .18)


def die(throat):
    """A cry that sinks and drowns."""
    cry = doubled(throat, about(.95, .2), one_of("Aa@ou", "aaoru", "eA@ru"),
                  (about(2.1), 1.8, 1.2, .8, .5), (1, 1, .7, .45, .2), 3)
    drowning = replace(throat, pitch=38, wet=1, growl=.9).cry(.7, "@ou", (1.2, 1, .6), (.7, 1, .1))
    end = duration(cry) - .25
    return street(mix((.06, 1, cry), (end, .35, drowning), (end, .1, scatter(.6, 22, partial(drop, 200, 700), 1.3))), .8, .2)


def roar():
    cry = (2.8, "uraaAaa@ou", (.9, 1.7, 2.2, 2.1, 2.2, 1.8, 1.3, .7), (.3, .9, 1, 1, .9, .7, .15), 5)
    return street(mix((0, 1, doubled(GIANT, *cry)), (.05, .45, VOICES["ms"].cry(*cry))), 2.6, .55)


def giant_breath():
    return street(doubled(GIANT, 1.9, "uo@aou", (.7, 1, 1.2, .9, .6), (.3, .8, 1, .7, .2), 2.5), 2, .45)


for ending, voice in VOICES.items():
    for make, level, takes in ((wander, GROAN, 5), (born, CRY, 3), (attack, CRY, 4), (attacked, GROAN, 4), (die, GROAN, 4)):
        write(f"Sound/Zombie/{make.__name__}_{ending}", partial(make, voice), level, takes)
for number in (1, 2, 3):
    write(f"Sound/Zombie/wander_{number}", partial(wander, CRAWLER), GROAN)
write("Sound/Zombie/zbutcher/b1004", roar, ROAR)
write("Sound/Zombie/zironman/wander", giant_breath, GROAN)
