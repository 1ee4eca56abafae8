"""The voices of the Spider: a man's that has dried up, a girl's that is far too sweet, and nails on stone."""
from dataclasses import replace

from assets.sounds._foley import click, punch, squelch
from kit.mastering import write
from kit.synth import about, burst, chance, full, mix, noise, resonate, ring, scatter, space, street, swell, thump
from kit.throat import Throat

VOICE, LOUD, ROAR = -16, -15, -13
MAN = Throat(104, size=1.12, rough=.95, growl=.55, breath=.9, wet=.2)
GIRL = Throat(292, size=.80, rough=.22, growl=.05, breath=.6, wet=.1)


def nail():
    """One claw that is set down."""
    return mix((0, 1, click(about(1.5), .25)), (0, .35, burst(.03, 1800, 8000)), (.004, .25, thump(.06, 260, 140)))


def hollow(x):
    """As if out of a well: one hears it before one knows from where."""
    return space(full(x), 1.7, .38)


def girl(length, vowels, tune, effort, strain=2.0):
    other = replace(GIRL, pitch=GIRL.pitch * 1.012)
    return mix((0, 1, GIRL.cry(length, vowels, tune, effort, strain)),
               (.018, .5, other.cry(length, vowels, tune, effort, strain)))


def walks():
    """Eight feet, and both of them whispering."""
    steps = [(i * .095 + chance.uniform(0, .024), chance.uniform(.5, 1), nail()) for i in range(15)]
    whispers = (.1, .30, GIRL.whisper(.9, "ieaei", (.2, 1, .5, .9, .1))), (.45, .35, MAN.whisper(1.0, "a@oa", (.2, 1, .6, .1)))
    return hollow(mix(*steps, *whispers))


def his_blow():
    """A breath drawn in through the teeth, the shout, and four claws on the ground. The game plays it .1 s into the blow."""
    return street(mix((0, .5, MAN.whisper(.45, "ie", (.3, 1))),
                      (.32, 1, MAN.cry(.85, "@Aaa@", (1.1, 2.3, 2.5, 1.9, .9), (.6, 1, 1, .8, .1), 5)),
                      (.75, .9, thump(.3, 130, 45)), *((.75 + i * .018, .8, nail()) for i in range(4))), 1, .25)


def her_blow():
    """She giggles, and then she screams."""
    giggle = [(i * .105, .5, girl(.095, "ie", (1.2 + .08 * i, 1.4 + .08 * i), (1, .3))) for i in range(4)]
    return street(mix(*giggle, (.42, 1, girl(.75, "iAAe", (1.6, 3.1, 3.3, 2.2), (.7, 1, 1, .1), 4.5)),
                      (.64, .5, burst(.26, 900, 7000, .12)), (.75, .6, nail()), (.80, .6, nail())), 1, .25)


def he_laughs():
    beats = [(i * .21 + .01 * i * i, 1 - .06 * i, MAN.cry(.19, "@a", (1.6 - .09 * i, 1.1 - .05 * i), (1, .2), 3))
             for i in range(8)]
    return hollow(mix(*beats, (2.2, .5, MAN.whisper(.6, "a@", (.9, .1)))))


def she_laughs():
    """Up a scale, and down it again."""
    notes = 1.2, 1.35, 1.5, 1.6, 1.8, 1.6, 1.5, 1.35, 1.2, 1.0
    beats = [(i * .145, .8, girl(.13, "ie", (note * 1.12, note), (1, .25))) for i, note in enumerate(notes)]
    return hollow(mix(*beats, (1.55, .45, girl(.7, "uiu", (1.3, 1.7, 1.1), (.3, .7, .05)))))


def is_hurt():
    return street(mix((0, .6, punch(.8)), (.02, .9, MAN.cry(.45, "Aea", (2.3, 2.5, 1.3), (1, .9, .1), 5)),
                      (.05, .8, girl(.5, "iAe", (2.6, 3.0, 1.8), (1, .9, .1), 4)), (.03, .4, squelch(.4))), .8, .2)


def dies():
    """Both at once, then one after the other; the limbs close with the sound of knuckles."""
    knuckles = scatter(.9, 22, lambda: mix((0, 1, click(about(.9), .5)), (0, .4, ring(.03, (about(900), about(1500))))), 1)
    rattle = full(resonate(noise(.9, 200, 3000) * swell(.9, .1, .6), (about(500), 140)))
    return street(mix((0, .9, MAN.cry(1.5, "AaAoou", (2.5, 2.8, 2.0, 1.4, 1, .6), (1, 1, .9, .6, .3, .05), 5)),
                      (0, 1, girl(1.9, "iAAeiu", (2.8, 3.4, 3.0, 2.2, 1.6, 1), (1, 1, 1, .7, .4, .05), 4.5)),
                      (1.34, 1.1, thump(.6, 110, 36)), (1.36, .5, squelch(.6)), (1.6, .7, knuckles), (2.2, .25, rattle)), 1.7,
                      .35)


for make, name, level, takes in ((walks, "b3001", VOICE, 2), (his_blow, "b3002", LOUD, 2), (her_blow, "b3003", LOUD, 2),
                                 (he_laughs, "b3004", VOICE, 1), (she_laughs, "b3005", VOICE, 1), (is_hurt, "b3006", LOUD, 2),
                                 (dies, "b3007", ROAR, 1)):
    write(f"Sound/Zombie/zjiayeziboss/{name}", make, level, takes)
