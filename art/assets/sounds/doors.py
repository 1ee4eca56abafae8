"""Doors that slide in a rail."""
import numpy as np

from assets.sounds._foley import clang, click, slide
from kit.mastering import write
from kit.synth import band, full, mix, noise, scatter, space, swell, thump, wander

STOP = 1.05


def slide_open():
    """The bolt, two rollers that have not been oiled since, and the stop."""
    rumble = band(noise(STOP, 60, 420) * np.exp(.7 * wander(STOP, 14)), low=60) * swell(STOP, .35, .2)
    joints = scatter(STOP - .2, 7, lambda: click(.6, .8), 1)
    stop = mix((0, 1, clang(170, .4)), (0, .9, thump(.16, 150, 60)))
    return space(mix((0, .5, click(.8)), (.04, .8, full(rumble)), (.04, .22, slide(STOP - .04, 520, 760)), (.12, .18, joints),
                     (STOP, .8, stop)), .25, .1, 6000)


write("Sound/Effect/door_slide", slide_open, -20, takes=2)
