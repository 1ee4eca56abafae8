"""The voices of the special enemies. Each kind is known by one thing that none of the others does: the dog barks, the iron man
breathes through steel, the jumper clicks, the polluter gargles, the screamer sobs, and the spoiler's belly talks."""
from dataclasses import replace
from functools import partial

import numpy as np

from assets.sounds._foley import Steel, clang, click, drop, punch, squelch
from kit.mastering import write
from kit.synth import (about, band, bend, burst, chance, drive, full, mix, noise, resonate, ring, scatter, space, street, swell,
                       thump, tone, unit, wander)
from kit.throat import Throat

QUIET, VOICE, LOUD, ROAR = -18, -16, -15, -13

DOG = Throat(150, size=.78, rough=1, growl=.75, breath=.5, wet=.3)
PUPPY = Throat(620, size=.7, rough=.3, growl=0, breath=.3, wet=0)
GIANT = Throat(54, size=1.7, rough=.8, growl=.6, breath=.45, wet=.2)
INSECT = Throat(310, size=.62, rough=1, growl=.9, breath=1.2, wet=.1)
GARGLER = Throat(74, size=1.15, rough=1, growl=.7, breath=.4, wet=1)
WOMAN = Throat(330, size=.86, rough=.35, growl=0, breath=.7, wet=.1)
BELLY = Throat(44, size=1.5, rough=1, growl=1, breath=.2, wet=.9)
BOOT, ARMOUR = Steel("boot", 420, 5200, .22), Steel("armour", 900, 7000, .12)
DEAD_MAN = Throat(80, size=1.2, rough=1, growl=.8, breath=.6, wet=.8)


# The dog.

def bark(effort=1.0, throat=DOG):
    return throat.cry(about(.19), "uAo", (1.1, about(2.3), 1.2), (.5 * effort, effort, .3 * effort), 4)


def growl(length):
    return replace(DOG, pitch=62, growl=1).cry(length, "r@rr", (1, 1.2, 1.1, .9), (.3, .8, .9, .3), 3)


def dog_wander():
    pants = [(about(i * .24, .03), .35, DOG.whisper(.15, "A@", (.3, 1, .2))) for i in range(6)]
    return street(mix(*pants, (.5, .5, growl(.8))), .5, .12)


def dog_attack():
    return street(mix((0, .8, growl(.35)), (.22, 1, bark()), (.40, .8, click(.7, 0))), .5, .15)


def dog_attacked():
    return street(PUPPY.cry(about(.32), "iAi", (1.1, 1.9, 1), (1, .9, .2), 1.5), .5, .15)


def dog_barks():
    return street(mix(*((about(.34 * i, .1), about(.9), bark()) for i in range(4))), 1.1, .25)


def dog_back():
    return street(mix((0, 1, growl(1.5)), (1.2, .35, PUPPY.cry(.4, "ii", (1.3, 1), (.5, .1), 1))), .6, .15)


def dog_die():
    return street(mix((0, 1, PUPPY.cry(.5, "iAie", (1.2, 2, 1.5, .7), (1, 1, .7, .1), 1.5)),
                      (.45, .5, PUPPY.cry(.6, "iu", (1.1, .6), (.6, .05), 1))), .7, .2)


# The iron man.

def helmet(x):
    """As it sounds inside a boiler."""
    return unit(x) + .9 * unit(resonate(x, (310, 40), (520, 50), (1180, 70))) + .25 * unit(band(x, 2200, 5200))


def iron_voice(length, vowels, tune, effort):
    return space(mix((0, 1, helmet(GIANT.cry(length, vowels, tune, effort, 3.5)))), .5, .3)


def iron_born():
    voice = iron_voice(1.7, "uoAau", (1, 1.6, 1.8, 1.4, .8), (.4, 1, 1, .8, .2))
    return street(mix((0, .4, clang(300, .5)), (.05, 1, voice)), 1.2, .2)


def iron_attack():
    return street(mix((0, 1, iron_voice(.8, "oAa", (1.4, 2, 1.1), (.7, 1, .3))), (.05, .5, clang(220, .7)),
                      (.05, .7, thump(.3, 130, 45))), .9, .2)


def iron_attacked():
    return street(mix((0, .9, clang(420, .8)), (.1, 1, iron_voice(1, "Aou", (1.7, 1.2, .8), (1, .7, .2))),
                      (.7, .4, clang(260, .4))), .9, .2)


def iron_die():
    return street(iron_voice(1.9, "Aaou@", (1.8, 1.7, 1.2, .8, .5), (1, 1, .8, .5, .1)), 1.4, .25)


def iron_step():
    """A boot of plate that comes down flat, and the armour that follows."""
    plates = [(about(at, .1), gain, ARMOUR.struck(.4)) for at, gain in ((.07, .5), (.12, .35), (.19, .2))]
    return space(mix((0, .6, full(burst(.28, 45, 170, .003))), (0, 1, BOOT.struck(.5)), *plates), .5, .15)


def iron_falls():
    debris = scatter(.9, 9, lambda: clang(chance.uniform(260, 700), .3), 1.5)
    fall = mix((0, 1, thump(.7, 95, 30)), (0, .7, burst(.3, 80, 900)), (0, .5, clang(170, 1.1)), (.06, .4, debris))
    return street(fall, 1.2, .25)


# The jumper.

def ticks(length, count, quickening=1.0):
    """Joints, or teeth: dry clicks in a run."""
    def tick():
        return mix((0, 1, ring(.02, (about(2100), about(3400), about(4700)))), (0, .4, burst(.006, 2500, 9000)))

    return mix(*((place * length, about(.8, .3), tick()) for place in np.linspace(0, 1, count) ** quickening))


def jumper_wander():
    return street(mix((0, 1, ticks(about(.7), chance.randint(9, 16), about(1, .3))),
                      (.2, .22, INSECT.whisper(.8, "ie@", (.2, 1, .1)))), .6, .2)


def jumper_born():
    """The clicks run together into a screech."""
    screech = INSECT.cry(1.1, "eiAi", (1, 2.1, 2.4, 1.5), (.4, 1, 1, .2), 4)
    return street(mix((0, .6, ticks(.45, 22, .7)), (.3, 1, screech)), 1.3, .3)


def jumper_attack():
    return street(mix((0, 1, INSECT.cry(.45, "iAe", (1.4, 2.2, 1.2), (.8, 1, .3), 4)), (.1, .5, ticks(.15, 7))), .6, .18)


def jumper_attacked():
    return street(mix((0, 1, INSECT.cry(.25, "ei", (2.2, 1.4), (1, .3), 3)), (.1, .5, ticks(.2, 8, 1.6))), .5, .15)


def jumper_die():
    cry = INSECT.cry(.9, "iAe@", (2.4, 2, 1.2, .6), (1, .9, .6, .1), 4)
    return street(mix((0, 1, cry), (.7, .8, ticks(.9, 12, 1.9))), 1, .25)


# The polluter.

def bubbles(length, count, low=180, high=700):
    return scatter(length, count, partial(drop, low, high), 1)


def gargle(length, vowels, tune, effort):
    voice = GARGLER.cry(length, vowels, tune, effort, 3)
    return mix((0, 1, full(voice)), (0, .5, bubbles(length, round(length * 30))), (0, .3, squelch(length)))


def polluter_wander():
    return street(gargle(about(1.5, .2), "uou@", (.9, 1.2, 1, .7), (.3, .8, 1, .2)), .7, .18)


def polluter_spit():
    """It hawks, and lets go."""
    hawk = replace(GARGLER, breath=1.3, growl=1).cry(.75, "r@A", (.7, 1, 1.6), (.3, .8, 1), 4)
    return street(mix((0, .8, hawk), (.15, .5, bubbles(.6, 26)), (.88, 1, burst(.16, 500, 5000, .004)), (.88, .9, squelch(.3)),
                      (.88, .6, GARGLER.cry(.3, "ua", (1.5, 1), (1, .2), 4))), .7, .18)


def polluter_born():
    return street(gargle(1.2, "oAa@", (1.3, 2, 2.2, 1.3), (.6, 1, 1, .3)), .9, .2)


def polluter_attack():
    return street(gargle(.6, "rAa", (1.6, 2.3, 1.2), (.8, 1, .3)), .7, .18)


def polluter_attacked():
    return street(mix((0, 1, gargle(.4, "A@u", (1.9, 1.3, .9), (1, .7, .2))), (0, .3, ring(.5, (1870, 2940, 4420)))), .7, .18)


def polluter_die():
    return street(mix((0, 1, gargle(1.3, "Aaou", (2, 1.7, 1, .6), (1, 1, .6, .2))), (1, .6, bubbles(1.3, 30, 120, 500)),
                      (1.1, .22, scatter(.7, 8, lambda: ring(.4, (about(2300, .3), about(3700, .3))), 1.3))), 1, .22)


def polluter_frenzy():
    under = replace(GARGLER, pitch=46, size=1.5, growl=.9, wet=.5)
    tune, effort = (.9, 1.8, 2.4, 2.2, 2.3, 1.3), (.4, 1, 1, 1, .9, .2)
    return street(mix((0, 1, GARGLER.cry(2, "uaAaAo", tune, effort, 5)), (.02, .7, under.cry(2, "uaAaAo", tune, effort, 5)),
                      (0, .3, bubbles(1.9, 50))), 2, .4)


# The screamer.

def sob(length, low=1.0):
    """Breath that catches, and a thin voice on it."""
    return mix((0, .5, WOMAN.whisper(.12, "@e", (1, .3))),
               (.1, 1, WOMAN.cry(length, "uiu", (low, 1.25 * low, .9 * low), (.25, .7, .1), 1)))


def screamer_wander():
    count = chance.randint(2, 4)
    return street(mix(*((i * about(.5), 1 - i * .15, sob(about(.42), 1 - i * .08)) for i in range(count))), 1.6, .4)


def screamer_born():
    return street(WOMAN.cry(1.3, "uiAi", (1, 1.9, 2.2, 1.5), (.4, .9, 1, .2), 2), 1.4, .35)


def screamer_attack():
    return street(WOMAN.cry(.45, "iAe", (1.6, 2.6, 1.6), (.8, 1, .2), 3), .8, .25)


def screamer_attacked():
    return street(WOMAN.cry(.3, "Aie", (2, 1.8, 1.3), (1, .6, .1), 2), .8, .25)


def screamer_die():
    return street(mix((0, 1, WOMAN.cry(1.5, "Aiiu", (2.4, 2.1, 1.5, .8), (1, .9, .5, .05), 2)),
                      (1.4, .5, WOMAN.whisper(.9, "u@", (.8, .05)))), 1.8, .4)


def screamer_roar():
    """Two voices a quarter tone apart, which beat in the ears."""
    length, tune, effort = 2.3, (1.6, 2.9, 3, 2.95, 3.05, 2.9, 1.8), (.5, 1, 1, 1, 1, .9, .1)
    high = replace(WOMAN, rough=.8, breath=.5)
    other = replace(high, pitch=high.pitch * 1.03)
    first, second = (voice.cry(length, "AAiAAAe", tune, effort, 5) for voice in (high, other))
    whistle = tone(length, 2480 * (1 + .012 * wander(length, 9))) * swell(length, .15, .5)
    return street(mix((0, 1, first), (.01, .8, second), (0, .1, whistle)), 2.4, .45, stereo=True)


# The spoiler.

def rumble(length):
    """A gut: gas that is squeezed through something thick, and bursts out of it."""
    squeezed = resonate(noise(length, 60, 900), (190 * np.exp(.5 * wander(length, 5)), 60), (540, 160))
    pressure = np.clip(wander(length, 9) + .3, 0, 1) ** 1.5 * swell(length, .01, .06)
    return mix((0, 1, full(squeezed * pressure)),
               (0, .9, bubbles(length, round(length * 18), 160, 520)), (0, .3, squelch(length)))


def creak(length):
    """Skin that is stretched too far."""
    pitch = bend(length, 190, 260, 330, 300) * (1 + .05 * wander(length, 30))
    slips = np.clip(tone(length, 46 * (1 + .5 * wander(length, 7))), 0, 1) ** 2
    return full(resonate(tone(length, pitch) * slips + .1 * noise(length, 300, 2500) * slips, (about(700), 160), (1500, 240)))


def spoiler_wander():
    belch = BELLY.cry(about(.8, .2), "or@o", (1, 1.3, .9), (.5, 1, .3), 3)
    return street(mix((0, .8, rumble(about(1.3, .2))), (about(.3, .5), .8, belch)), .7, .18)


def spoiler_born():
    """It swells."""
    moan = BELLY.cry(1.1, "uoA", (.9, 1.4, 2.2), (.3, .7, 1), 3)
    return street(mix((0, .9, creak(1.2)), (0, .7, rumble(1.1)), (.1, .8, moan)), .8, .18)


def spoiler_attacked():
    belch = BELLY.cry(.45, "oru", (1.8, 1.3, .9), (1, .8, .2), 3)
    return street(mix((0, .8, punch(1.2)), (.02, .8, creak(.3)), (.05, 1, belch)), .6, .15)


def spoiler_boom():
    rain = scatter(1.2, 60, partial(drop, 250, 1100), 1.6)
    return street(mix((0, 1, punch(1.8)), (0, .9, thump(.5, 150, 40)), (0, .8, burst(.3, 150, 3500)), (0, 1, squelch(.8)),
                      (.12, .5, rain)), 1.4, .25)


def spoiler_blood():
    """What comes down."""
    lumps = [(share, about(.8, .3), mix((0, .6, punch(.5)), (0, .7, squelch(.2)))) for share in np.sort(chance.rand(7)) * .8]
    return street(mix(*lumps, (0, .4, scatter(1.1, 40, partial(drop, 300, 1300), 1.3))), .6, .15)


# The reborn.

def reborn():
    """Flesh parts, and something wet pushes out of it."""
    tears = [(i * .35, about(.7, .2), squelch(about(.5, .3))) for i in range(6)]
    cracks = scatter(1.8, 9, lambda: mix((0, 1, burst(.03, 400, 3500)), (0, .6, thump(.06, 300, 120))), 1)
    gurgle = replace(DEAD_MAN, wet=1).cry(1.7, "@ruo@", (.6, .8, 1, 1.3, .8), (.2, .6, .8, 1, .2), 3)
    return street(mix(*tears, (.2, .7, cracks), (.5, .8, gurgle)), .9, .2)


def reborn_roar():
    """Without a head, out of an open chest."""
    chest = replace(DEAD_MAN, pitch=58, size=1.8, breath=1.1)
    tune, effort = (.8, 1.7, 2.3, 2, 1.9, 1), (.3, 1, 1, 1, .8, .1)
    return street(mix((0, 1, chest.cry(1.9, "uoAAou", tune, effort, 5)), (0, .6, DEAD_MAN.cry(1.9, "uoAAou", tune, effort, 5)),
                      (0, .25, bubbles(1.8, 30))), 1.9, .4)


# The soldier's rifle, a street away.

def far_shot():
    crack = mix((0, 1, burst(.05, 900, 9000, .0001)), (.002, 1, burst(.25, 120, 1800)), (0, .9, thump(.25, 160, 50)))
    return street(drive(crack, 3), 2.4, .6)


KINDS = {
    "zdog": [(dog_wander, "wander", QUIET, 3), (dog_attack, "attack", LOUD, 3), (dog_attacked, "attacked", VOICE, 3),
             (dog_barks, "roar", LOUD, 2), (dog_back, "back", VOICE, 1), (dog_die, "die", VOICE, 2)],
    "zironman": [(iron_born, "born", LOUD, 1), (iron_attack, "attack", LOUD, 2), (iron_attacked, "attacked", VOICE, 1),
                 (iron_die, "die", LOUD, 1), (iron_step, "step", VOICE, 3), (iron_falls, "die_ground", LOUD, 1)],
    "zjumper": [(jumper_wander, "wander", VOICE, 4), (jumper_born, "born", LOUD, 1), (jumper_attack, "attack", LOUD, 2),
                (jumper_attacked, "attacked", VOICE, 2), (jumper_die, "die", VOICE, 1)],
    "zpolluter": [(polluter_wander, "wander", VOICE, 3), (polluter_spit, "spit", LOUD, 2), (polluter_born, "born", LOUD, 1),
                  (polluter_attack, "attack", LOUD, 2), (polluter_attacked, "attacked", VOICE, 2),
                  (polluter_die, "die", VOICE, 1), (polluter_frenzy, "frenzy", ROAR, 1)],
    "zscreamer": [(screamer_wander, "wander", VOICE, 4), (screamer_born, "born", LOUD, 1), (screamer_attack, "attack", LOUD, 2),
                  (screamer_attacked, "attacked", VOICE, 2), (screamer_die, "die", VOICE, 1), (screamer_roar, "roar", ROAR, 1)],
    "zspoiler": [(spoiler_wander, "wander", VOICE, 3), (spoiler_born, "born", LOUD, 1), (spoiler_attacked, "attacked", VOICE, 2),
                 (spoiler_boom, "boom", ROAR, 2), (spoiler_blood, "blood", VOICE, 1)],
}

for folder, sounds in KINDS.items():
    for make, name, level, takes in sounds:
        write(f"Sound/Zombie/{folder}/{name}", make, level, takes)
write("Sound/Zombie/reborn_reborn", reborn, LOUD)
write("Sound/Zombie/reborn_roar", reborn_roar, ROAR)
write("Sound/Zombie/sniper_shot", far_shot, LOUD, takes=2)
