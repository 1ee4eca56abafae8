"""Clicks and rewards, tuned to the music's D minor."""
from assets.sounds._foley import click, tinkle
from kit.instruments import hertz
from kit.mastering import write
from kit.synth import band, decay, mix, ring, saw, scatter, space, thump

CLICK, REWARD = -25, -22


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
    return small_hall((0, .7, thump(.15, 240, 110)), (0, .4, click(1.2, 0)), (0, .6, chime("A5", .5)), (.06, .7, chime("D6", .8)))


def coins():
    return small_hall((0, .7, tinkle(3100, .3)), (.02, 1, scatter(.45, 16, lambda: tinkle(3600, .25), 1.4)),
                      (.05, .3, chime("A6", .6)))


for name, make in (("button1", confirm), ("button2", choose), ("back", back)):
    write(f"Sound/UI/{name}", make, CLICK)
write("Sound/Effect/error", refusal, REWARD)
write("Sound/Effect/medal", medal, REWARD)
write("Sound/Effect/coin_show", coins, REWARD)
