"""What a polluter spits, as it hits the hero's face."""
from functools import partial
from assets.sounds._foley import drop, punch, squelch
from kit.mastering import write
from kit.synth import mix, scatter, street


def spitted():
    return street(mix((0, .6, punch(.6)), (0, 1, squelch(.55)), (.12, .6, squelch(.3)),
                      (.2, .3, scatter(.8, 14, partial(drop, 250, 900), 1.3))), .4, .1)


write("Sound/Hero/spitted", spitted, -15, takes=2)
