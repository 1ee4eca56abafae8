"""What bullets do to flesh and things, up to blowing them apart."""
import numpy as np
from assets.sounds._foley import clang, drop, grit, knock, squelch, tinkle
from kit.mastering import write
from kit.synth import (about, band, burst, chance, decay, drive, full, glide, mix, noise, ring, saw, scatter, space, street,
                       swell, thump, tone, wander)

HIT, WOUND, BREAK, BLAST = -22, -20, -16, -9.5

# The shot would drown a hit that began with it, and the skin the bone behind it.
FLIGHT, INTO_BONE = .035, .05


def near(x):
    """The level's reverb adds the place; alone, an impact needs only the ground that it lies on."""
    return space(x, .25, .1, 6000)


def smack(weight=1.0):
    """Skin splits before the flesh behind it gives way. Its highs are where a shot leaves room."""
    slap = mix((0, 1, burst(.06, 2600, 9000, .0002)), (.004, .7, burst(.09, 2000, 6500, .0008)))
    return drive(mix((0, 1, full(slap)), (.001, .35 * weight, full(burst(.07, 130, 420, .0015)))), 4)


def flesh():
    return near(mix((FLIGHT, 1, smack()), (FLIGHT + .012, .4, band(squelch(.16), low=1200))))


def bone():
    """A hollow crack with a pitch, which nothing else in a body has."""
    pitch = about(1550, .05)
    notes = pitch, pitch * 1.85
    shell = mix((0, .5, ring(.1, notes)), *((0, gain, full(burst(length, note * .88, note * 1.12, .0003)))
                                            for note, gain, length in zip(notes, (1, .7), (.1, .07))))
    return drive(mix((0, 1, shell), (0, .3, burst(.012, 2500, 12000, .0001)),
                     (about(.018), .24, burst(.012, 1500, 9000, .0001))), 3.5)


def skull():
    """It cracks, and what was inside follows."""
    crunch = scatter(.09, 26, grit, 1.2)
    return near(mix((FLIGHT, 1, bone()), (FLIGHT + .01, .8, crunch), (FLIGHT + .03, .5, smack(.4)),
                    (FLIGHT + .05, .4, squelch(.25))))


def head_burst():
    pop = drive(mix((0, 1, thump(.3, 260, 60)), (0, .6, burst(.12, 300, 3000)), (0, 1, scatter(.1, 30, grit))), 3)
    splashes = scatter(.55, 9, lambda: squelch(.08), 1.3)
    return street(mix((INTO_BONE, 1, pop), (.075, 1, squelch(.5)), (.3, .3, splashes), (.2, .14, scatter(.7, 24, drop))), .6, .15)


def ricochet():
    length = about(.4, .3)
    pitch = glide(length, about(4200, .2), about(1500, .2), .16) * (1 + .02 * wander(length, 300))
    return tone(length, pitch) * (1 + .5 * tone(length, 70)) * decay(length, .03) ** .6


def metal():
    dent = mix((FLIGHT, 1, clang(about(520, .3), .45)), (FLIGHT, .4, thump(.08, 400, 190)), (.05, .07, ricochet()))
    return near(dent)


def rock():
    chip = drive(mix((0, 1, burst(.06, 900, 8000, .0001)), (0, .9, thump(.08, 320, 130)), (0, .5, burst(.11, 250, 1300))), 2)
    return near(mix((FLIGHT, 1, chip), (.06, .35, scatter(.4, 45, grit)), (.05, .07 * chance.rand(), ricochet())))


def wood():
    return near(mix((FLIGHT, 1, knock()), (FLIGHT, .5, thump(.1, 260, 120)), (.04, .45, scatter(.14, 22, grit))))


def struck(surface):
    """An arrow stays in it, and trembles."""
    def hit():
        tremble = (tone(.3, about(210, .15)) * decay(.3, .05)
                   * (1 + .6 * np.sin(2 * np.pi * 34 * np.linspace(0, .3, len(tone(.3, 210))))))
        return mix((0, 1, surface()), (FLIGHT, .35, tremble))
    return hit


def crate():
    splinters = drive(mix((0, 1, knock(150)), (0, .8, thump(.25, 170, 70)), (0, 1.2, scatter(.22, 110, grit))), 2.5)
    return street(mix((0, 1, splinters), (.12, .75, scatter(.85, 20, lambda: knock(about(330, .4)), 1.5))), .8, .25)


def pane():
    """It cracks, bursts, and comes down in pieces on the pavement."""
    burst_open = drive(mix((0, 1, burst(.03, 2500, 13000, .0001)), (0, .5, thump(.09, 420, 180)),
                           (.004, .9, scatter(.16, 90, lambda: tinkle(about(4200, .4), .07)))), 2)
    shards = scatter(.95, 60, lambda: tinkle(about(3300, .45), .13), 1.7)
    return street(mix((0, 1, burst_open), (.28, .55, shards), (.45, .3, scatter(.8, 70, grit, 1.2))), 1, .25)


def wall():
    """Bricks give way, and tumble over each other."""
    collapse = drive(mix((0, 1, thump(.4, 130, 48)), (0, .8, burst(.3, 120, 1400, .002)), (0, .9, scatter(.35, 80, grit))), 3)
    bricks = scatter(1.1, 26, lambda: mix((0, 1, knock(about(420, .35))), (0, .7, burst(.04, 600, 4000))), 1)
    rubble = noise(1.2, 150, 1500) * np.exp(.8 * wander(1.2, 18)) * decay(1.2, .05) ** .5
    return street(mix((0, 1, collapse), (.15, .65, bricks), (.05, .25, rubble), (.3, .35, scatter(1.2, 90, grit, 1.2))), 1.2, .3)


def blast(length):
    """The front of the wave, the ground's answer, and a roll that darkens as it leaves."""
    def roll(time, low, high):
        return burst(time, low, high, .006) * np.exp(.6 * wander(time, 22))

    return drive(mix((0, 1.3, burst(.25, 900, 10000, .0002)), (0, 2, thump(length * .35, 150, 44)),
                     (0, .9, roll(length * .3, 400, 2600)), (0, .8, roll(length * .6, 120, 700)),
                     (.02, .6, roll(length, 35, 170))), 4)


def grenade():
    return street(mix((0, 1, blast(2.2)), (.25, .25, scatter(1.6, 160, grit, 1.6))), 2.4, .55)


def oil_drum():
    fireball = noise(2, 90, 1100) * np.exp(.5 * wander(2, 14)) * decay(2, .25) ** .6
    scrap = scatter(1.3, 7, lambda: clang(about(300, .4)), 1.2)
    return street(mix((0, 1, blast(3)), (0, .4, clang(140, 1)), (.08, .25, fireball), (.7, .14, scrap)), 2.6, .55)


def sparks():
    arc = full(saw(.4, 100) * noise(.4, 1200, 9000)) * np.clip(.4 + 1.5 * wander(.4, 35), 0, 1) * swell(.4, .003, .25)
    return mix((0, .8, arc), (0, 1, grit()), (0, .8, scatter(.55, 40, grit)))


def gift():
    return mix((0, 1, knock(210)), (0, .4, scatter(.12, 30, grit)), (.03, .7, scatter(.5, 22, lambda: tinkle(2900, .35), 1.5)))


write("Sound/Gun/hit_zombie", flesh, WOUND, takes=4)
write("Sound/Gun/hit_head", lambda: near(mix((INTO_BONE, 1, bone()))), WOUND, takes=3)
for name, make in (("hit_metal", metal), ("hit_rock", rock), ("hit_wood", wood)):
    write(f"Sound/Gun/{name}", make, HIT, takes=4)
for name, make in (("hit_metal", metal), ("hit_rock", rock), ("hit_wood", wood)):
    write(f"Sound/Bow/{name}", struck(make), HIT, takes=2)
write("Sound/Gun/headshot", skull, WOUND, takes=3)
write("Sound/Effect/boomhead", head_burst, BREAK - 3, takes=3)
write("Sound/Effect/box_broken", crate, BREAK, takes=2)
write("Sound/Effect/glass_broken", pane, BREAK, takes=2)
write("Sound/Effect/wall_broken", wall, BREAK + 2, takes=2)
write("Sound/Effect/gifthit", gift, BREAK - 2)
write("Sound/Effect/lightning_spark", sparks, HIT - 2, takes=3)
write("Sound/Effect/grenade_boom", grenade, BLAST, takes=2)
write("Sound/Effect/oilbox_boom", oil_drum, BLAST, takes=2)
