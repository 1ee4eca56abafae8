"""The living, whom the hero must be able to tell from the dead with his eyes shut: clear voices that rise, and breath."""
from functools import partial

from kit.mastering import write
from kit.synth import about, chance, mix, street
from kit.throat import Throat

VOICES = {"m": Throat(136, rough=.16, growl=.03, breath=.22, wet=0),
          "f": Throat(238, size=.87, rough=.12, growl=.02, breath=.3, wet=0)}


def call(throat):
    """Two syllables, the second higher and longer: it carries over a street."""
    vowels = chance.choice(["ea", "ao", "ei"])
    first = throat.cry(about(.2), vowels[0], (1.5, 1.65), (.8, 1), 2)
    second = throat.cry(about(.5), vowels[1] + "@", (2.05, 2.15, 1.85, 1.6), (1, 1, .8, .3), 2.4)
    return street(mix((0, .8, first), (.24, 1, second)), 1, .25)


def hurt(throat):
    cry = throat.cry(about(.34, .2), chance.choice(["A@", "ae@", "a@u"]), (1.9, 2.3, 1.7, 1.1), (1, 1, .6, .2), 2.4)
    return street(mix((0, 1, cry), (.36, .2, throat.whisper(.35, "a@", (1, .7, 0)))), .7, .18)


def die(throat):
    """It breaks off, and only the air is left."""
    cry = throat.cry(about(.9), "aA@u", (2.3, 2.5, 2.1, 1.4, .9), (1, 1, .8, .4, .1), 2.6)
    return street(mix((0, 1, cry), (.85, .35, throat.whisper(.8, "a@u", (.8, .6, 0)))), 1, .25)


for ending, voice in VOICES.items():
    for make, level, takes in ((call, -17, 3), (hurt, -17, 4), (die, -16, 2)):
        write(f"Sound/Person/{make.__name__}_{ending}", partial(make, voice), level, takes)
