"""The hero's own body: steps, breath, heart, and what is done to it."""
from assets.sounds._foley import click, grit, punch, rustle, slide, squelch, tinkle
from kit.mastering import write, write_loop
from kit.synth import about, burst, chance, drive, mix, noise, scatter, space, swell, thump, wrapped
from kit.throat import Throat

HERO = Throat(128, rough=.22, growl=.08, breath=.3, wet=0)


def step():
    """A boot on gritty asphalt, heel and then sole, and the gear that swings with it."""
    def fall():
        return mix((0, 1, thump(.1, about(190), 85)), (0, .55, burst(.08, 300, 2200, .002)))

    return mix((0, 1, fall()), (about(.055), .5, fall()), (.005, .6, scatter(.16, 30, grit)), (.1, .1, rustle(.22)),
               (.12, .04 * chance.rand(), tinkle(3000, .08)))


def run(steps=10, stride=.31):
    layers = [(.02 + i * stride + chance.uniform(0, .012), about(.85 if i % 2 else 1), step()) for i in range(steps)]
    return wrapped(space(mix(*layers), .5, .15), steps * stride)


def heart(period, pitch):
    def beat(pitch):
        return drive(mix((0, 1, thump(period * .45, pitch * 1.7, pitch)),
                         (0, .3, burst(period * .25, pitch * 1.5, pitch * 5, .004))), 3)

    return wrapped(mix((.01, 1, beat(pitch)), (period * .34, .7, beat(pitch * 1.2))), period)


def clawed():
    return mix((0, 1, punch(1.4)), (0, .7, slide(.12, 2600, 900)), (.03, .45, squelch(.25)))


def grunt():
    length = about(.3, .2)
    voice = HERO.cry(length, chance.choice(["@a@", "A@u", "a@r"]), (1.35, 1.45, 1.1, .8), (1, 1, .6, .2), 2.5)
    return mix((.07, 1, voice), (length, .2, HERO.whisper(.3, "@@u", (1, .6, 0))))


def gasp():
    catch = HERO.cry(.12, "@A", (1.3, 1.7), (.5, 1), 1)
    return mix((0, 1, HERO.whisper(.3, "@aA", (.3, 1, .9))), (.17, .2, catch), (.5, .45, HERO.whisper(.5, "a@u", (1, .6, 0))))


def injection():
    hiss = noise(.45, 3000, 9000) * swell(.45, .02, .4)
    return mix((0, .7, click(1.3, .2)), (.04, .5, punch(.6)), (.07, .16, hiss), (.45, .4, HERO.whisper(.6, "u@a", (.2, 1, .3))))


write_loop("Sound/Hero/footstep", run, -28)
# The game plays this one between 0.4 and 1 times as fast, so it is written quick and high.
write_loop("Sound/Hero/heartbeat_lowhp", lambda: heart(.42, 105), -16)
write_loop("Sound/Effect/heartbeat", lambda: heart(.8, 70), -21)
write("Sound/Hero/attacked", clawed, -15, takes=3)
write("Sound/Hero/hurt1", grunt, -17, takes=4)
write("Sound/Hero/shit", gasp, -20, takes=2)
write("Sound/Effect/injection", injection, -19)
