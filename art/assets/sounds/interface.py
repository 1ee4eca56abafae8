"""What the menus say: clicks, rewards, and the noises of arsenal and chests. All is tuned to the music's D minor."""
import numpy as np

from assets.sounds._foley import clang, click, drop, grit, knock, rustle, slide, tinkle
from kit.instruments import hertz
from kit.mastering import write
from kit.synth import (band, bend, burst, decay, drive, full, glide, mix, noise, resonate, ring, saw, scatter, seconds, space,
                       street,
                       swell, thump, tone, wander)

CLICK, REWARD, SHOT = -25, -22, -13    # a shot in a menu is no shot in the street


def chime(note, length):
    return ring(length, [hertz(note) * ratio for ratio in (1, 2, 3.01, 4.2)])


def small_hall(*layers):
    return space(mix(*layers), .5, .2, 7000, stereo=True)


def confirm():
    return small_hall((0, 1, click(.8, .9)), (0, .3, chime("D5", .15)), (.05, .35, chime("A5", .25)))


def choose():
    return small_hall((0, 1, click(1.1, .6)), (0, .25, chime("A5", .1)))


def back():
    return small_hall((0, 1, click(.65, .9)), (0, .3, chime("A4", .15)), (.05, .35, chime("D4", .25)))


def refusal():
    buzz = band(saw(.3, hertz("D3")) + saw(.3, hertz("Eb3")), high=1300) * decay(.3, .005)
    return small_hall((0, 1, buzz), (.13, 1, buzz))


def medal():
    """Begins when the shot that earned it has rung out."""
    return small_hall((.15, .7, thump(.15, 240, 110)), (.15, .4, click(1.2, 0)), (.15, .6, chime("A5", .5)),
                      (.21, .7, chime("D6", .8)))


def coins():
    return small_hall((0, .7, tinkle(3100, .3)), (.02, 1, scatter(.45, 16, lambda: tinkle(3600, .25), 1.4)),
                      (.05, .3, chime("A6", .6)))


def tab():
    """A switch that snaps over."""
    return small_hall((0, .8, click(1.35, .35)), (.018, .25, burst(.02, 2500, 9000)), (0, .12, chime("D6", .08)))


def equip():
    """A weapon comes off its rack, the sling follows, and the bolt is let go."""
    return small_hall((0, .35, rustle(.16)), (.05, .35, slide(.10, 1100, 2000)), (.15, 1, click(.75, 1)),
                      (.25, .3, slide(.07, 2000, 1300)), (.31, .9, click(.95, .8)), (.33, .12, tinkle(2800, .3)))


def boxget():
    """Something heavy is set down, and it is good."""
    return small_hall((0, .9, knock(170)), (0, .6, thump(.2, 150, 62)), (.03, .25, click(.7, .8)), (.08, .45, chime("D5", .5)),
                      (.15, .45, chime("F5", .5)), (.22, .6, chime("A5", .9)),
                      (.24, .2, scatter(.5, 12, lambda: tinkle(4200, .25), 1.4)))


def burn():
    """A line of fire runs over steel and leaves it new."""
    length = .95
    fire = noise(length, 250, 5200) * np.exp(.8 * wander(length, 26)) * swell(length, .22, .5)
    hiss = resonate(noise(length, 1500, 11000), (bend(length, 2200, 4200, 7200), 1800)) * swell(length, .35, .3)
    sparks = scatter(.8, 60, grit, 1)
    return small_hall((0, .7, full(fire)), (0, .35, full(hiss)), (.08, .5, sparks), (.66, .4, chime("A5", .5)),
                      (.66, .25, chime("D6", .7)))


def boxopen():
    """At the moments of the chest's clip: two latches, light at the seam, the lid."""
    creak = resonate(drive(tone(.4, glide(.4, 95, 190, .2) * (1 + .08 * wander(.4, 40))), 6), (900, 300),
                     (1700, 500)) * swell(.4, .1, .12)
    light = mix(*((i * .055, .5 + i * .08, chime(note, 1.5)) for i, note in enumerate(("D5", "A5", "D6", "F6", "A6"))))
    rise = noise(.5, 900, 7000) * (np.linspace(0, 1, len(seconds(.5))) ** 2.5) * swell(.5, .1, .04)
    return small_hall((.03, 1, click(.8, .8)), (.10, .9, click(.88, .8)), (.28, .30, full(creak)), (.22, .28, full(rise)),
                      (.71, .9, knock(130)), (.71, .9, thump(.35, 130, 48)), (.70, .5, clang(240, .6)), (.70, .5, light),
                      (.74, .25, scatter(1.1, 34, lambda: tinkle(4600, .3), 1.3)))


def upgrade():
    """A ratchet tightens a part, a blow seats it."""
    ratchet = [(.045 * i, .45 + .05 * i, click(1.2 + .05 * i, .15)) for i in range(5)]
    return small_hall(*ratchet, (.26, 1, clang(420, .5)), (.26, .9, thump(.25, 170, 60)), (.26, .35, burst(.05, 1800, 10000)),
                      (.30, .5, chime("A5", .6)), (.37, .7, chime("D6", 1.0)), (.28, .25, scatter(.4, 14, grit, 1.6)))


def stamp():
    """A rubber stamp comes down on paper, and on the desk beneath."""
    return mix((0, 1, thump(.17, 205, 64)), (0, .55, burst(.05, 320, 1900, .0004)), (.004, .3, scatter(.08, 16, grit, 1)))


def eat():
    """A wrapper, two bites and a swallow."""
    def bite():
        return mix((0, .9, scatter(.10, 26, grit, 1.2)), (0, .35, burst(.05, 300, 1800)), (.03, .25, thump(.06, 240, 130)))

    wrapper = full(scatter(.26, 40, grit, 1)) * .8
    gulp = mix((0, 1, tone(.16, glide(.16, 210, 120, .05)) * swell(.16, .03, .09)), (.05, .35, drop(300, 600)))
    return mix((0, .28, wrapper), (.27, 1, bite()), (.47, .85, bite()), (.64, .6, bite()), (.86, .55, gulp))


def fire():
    """A shot through sheet metal, near by."""
    bang = drive(mix((0, 1.2, burst(.10, 2200, 11000, .0001)), (0, 1.3, burst(.2, 500, 3000)), (0, 1, burst(.3, 110, 560, .002))),
                 6)
    return mix((0, 1, street(mix((0, 1, bang), (0, 1.1, drive(thump(.26, 300, 82), 1.8))), .8, .3, stereo=True)),
               (.012, .35, clang(520, .45)), (.05, .16, tinkle(3200, .25)))


for name, make in (("button1", confirm), ("button2", choose), ("back", back), ("tab", tab)):
    write(f"Sound/UI/{name}", make, CLICK)
write("Sound/UI/equip", equip, CLICK + 2)
for name, make in (("UI/boxget", boxget), ("UI/diss", burn), ("UI/upgrade", upgrade), ("UI/stamp", stamp), ("Effect/eat", eat),
                   ("Effect/error", refusal),
                   ("Effect/medal", medal), ("Effect/coin_show", coins)):
    write(f"Sound/{name}", make, REWARD)
write("Sound/UI/boxopen", boxopen, REWARD + 2)
write("Sound/Gun/fire", fire, SHOT, takes=3)
