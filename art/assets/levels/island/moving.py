"""What the wind and the waves move: palm tops, flags, a boat at its buoy, and the foam that runs up the sand."""
import numpy as np
from scipy.ndimage import gaussian_filter

from kit import paths
from kit.level import props
from kit.level.atlas import image_of
from kit.level.surfaces import CLOTH
from kit.level.tiles import clouds, step
from kit.street.fittings import bar

from assets.levels.island._scenes import SCENES
from assets.levels.island._things import RED, WHITE, WOOD, boat, crown


def palm_top(site):
    crown(site, 9, 4, 4.2)


def flag(site):
    """One strip of it, hung at x 0; Life sews several together."""
    for y, dye in ((0, (.9, .2, .12)), (.8, (.95, .78, .2))):
        site.two_sided([(0, y, 0), (0, y + .8, 0), (.75, y + .8, 0), (.75, y, 0)], CLOTH.tinted(*dye))


def yacht(site):
    """At anchor, with furled sails; its bow is at +z."""
    boat(site, WHITE, 11)
    site.box((-.9, .9), (1, 1.7), (-2.2, 1.8), WHITE.tinted(.9), skip="y")
    site.box((-.92, .92), (1.2, 1.5), (-2, 1.4), RED.tinted(.3), skip="yY")
    bar(site, (0, 1, 1), (0, 12.5, .6), .1, WHITE)
    bar(site, (0, 2.6, .9), (0, 2.7, -4.6), .08, WOOD)
    site.pipe([(0, 2.8, .7), (0, 3, -2), (0, 2.8, -4.4)], (.2, .3, .14), CLOTH, 6)
    for z in (5, -5.2):
        bar(site, (0, 12.4, .6), (0, 1.4, z), .02, RED.tinted(.4))


def foam(name, alpha):
    pixels = np.dstack([np.ones((*alpha.shape, 3)), np.clip(alpha, 0, 1)])
    image_of(pixels[::2, ::2]).save(paths.content(f"Texture/Levels/{name}.png"))


def lace(seed):
    """The holes that the foam tears into, seamless both ways."""
    return step(.62, .10, np.abs(clouds(9, seed, 4))[:512])


def wash():
    """Its upper edge runs up the sand; behind it the water is thin."""
    up = np.mgrid[1:0:512j, 0:1:1024j][0]
    edge = .86 + clouds(5, 500, 4)[256] * .05
    behind = edge - up
    return (step(0, .012, behind) * step(.16, .02, behind) + lace(510) * step(0, .03, behind) * step(.75, .1, behind) * .8) * .95


def crests():
    """Broken lines of white that come in from the sea."""
    up = np.mgrid[1:0:512j, 0:1:1024j][0]
    lines = [step(.06, .0, np.abs(up - middle - clouds(4, seed, 3)[100] * .04)) * step(-.5, .5, clouds(5, seed + 5, 3)[300])
             for seed, middle in ((520, .25), (540, .72))]
    return gaussian_filter(sum(lines), 1.2) * (.5 + .5 * lace(530))


for name, build in (("IslandPalmTop", palm_top), ("IslandFlag", flag), ("IslandYacht", yacht)):
    props.save(next(iter(SCENES)), name, build, roughness=.8)
foam("wash", wash())
foam("crests", crests())
