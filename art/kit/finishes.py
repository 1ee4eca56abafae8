"""What machined things are made of. Colours are display RGB; sizes suit a thing held in the hand."""
from dataclasses import dataclass, replace
from typing import Callable
import bpy
import numpy as np
from .sdf import F, clouds, noise, step


# A grain maps places to a height of about -1..1, which shades the colour and dents the normal map.

def cast(p):
    return noise(p, .0016, 301) * F(.4) + noise(p, .012, 302) * F(.25)


def brushed(p):
    return noise(p, .0009, 303, (1, 45, 1)) * F(.5) + noise(p, .006, 304, (1, 12, 1)) * F(.3)


def stippled(p):
    return noise(p, .0020, 305) * F(.8)


def grained(stretch):
    """Wood whose fibres run along the stretched axis."""
    def grain(p):
        rings = np.sin(noise(p, .030, 306, stretch) * F(9))
        return rings * F(.35) + noise(p, .0014, 307, stretch) * F(.35) + noise(p, .02, 308, stretch) * F(.3)
    return grain


def woven(p):
    return np.sin(p * F(2200)).sum(0) * F(.3) + noise(p, .01, 309) * F(.3)


@dataclass(frozen=True)
class Finish:
    colour: tuple
    worn: tuple                 # what shows on edges and in scratches
    rough: float
    metal: float = 0
    wear: float = .5
    dirt: float = .4
    grain: Callable = cast
    streaks: float = .06        # how much the grain shades the colour
    relief: float = .00002      # depth of the grain in metres

    def tinted(self, *colour):
        return replace(self, colour=colour)

    def shaded(self, brightness):
        return self.tinted(*(channel * brightness for channel in self.colour))


STAINLESS = Finish((.58, .58, .59), (.90, .90, .90), .36, 1, dirt=.55, grain=brushed, streaks=.07, relief=.000006)
STEEL = Finish((.50, .50, .52), (.85, .85, .85), .34, 1, grain=brushed, relief=.000006)
BLUED = Finish((.27, .28, .30), (.66, .66, .66), .56, 1, wear=.5, streaks=.09)
PARKERISED = Finish((.29, .30, .29), (.56, .56, .54), .66, 1, streaks=.10)
BLACK = Finish((.17, .17, .18), (.36, .36, .37), .64, .6, wear=.35)
BRASS = Finish((.85, .66, .32), (1, .86, .55), .28, 1, dirt=.3)
GOLD = replace(STAINLESS, colour=(.88, .69, .30), worn=(1, .92, .66))
COPPER = BRASS.tinted(.78, .44, .28)
POLYMER = Finish((.17, .17, .18), (.30, .30, .30), .70)
RUBBER = Finish((.14, .135, .13), (.24, .23, .22), .80, grain=stippled, streaks=.18, relief=.00016)
WALNUT = Finish((.33, .21, .135), (.50, .37, .25), .62, grain=grained((1, 9, 1)), streaks=.24, relief=.00003)
LAMINATE = replace(WALNUT, colour=(.40, .235, .14), worn=(.60, .44, .28))
PLASTIC = Finish((.66, .10, .07), (.80, .30, .22), .42, wear=.2, dirt=.25)
SIGHT_PAINT = Finish((1, .33, .08), (1, .45, .2), .6, wear=0, dirt=0)
HOLLOW = Finish((.03, .03, .03), (.03, .03, .03), .9, wear=0, dirt=0)
GLASS = Finish((.22, .36, .50), (.2, .3, .4), .06, 1, wear=0, dirt=.1, relief=0)
PAINT = Finish((.30, .34, .22), (.30, .22, .17), .50, wear=.8, dirt=.7, streaks=.04)
RUST = Finish((.38, .22, .14), (.50, .33, .22), .90, dirt=.7, streaks=.3, relief=.00008)
TIMBER = Finish((.52, .41, .28), (.64, .55, .42), .85, dirt=.7, grain=grained((1, 10, 1)), streaks=.24, relief=.00012)
CANVAS = Finish((.47, .42, .30), (.56, .52, .40), .95, dirt=.7, grain=woven, streaks=.10, relief=.00008)

_by_material = {}


def placeholder(finish):
    """A material that stands for a finish until the object is painted."""
    material = bpy.data.materials.new("finish")
    _by_material[material.name] = finish
    return material


def of(material):
    return _by_material[material.name]


def sheen(normal):
    """The bands of light and dark that polished metal would mirror of a street; the game's shader mirrors a plain sky."""
    return np.interp(normal[2], (-1, -.6, -.25, -.05, .12, .35, .6, .85, 1),
                     (.6, .85, .42, .85, 1, 1.35, .70, 1.25, .95)).astype(F)


def paint(finish, p, open_air, edge):
    """Colour (3, n) and roughness of a finish at places p, given how open and how near to an edge they lie."""
    colour = np.array(finish.colour, F)[:, None] * (1 + finish.grain(p) * F(finish.streaks) + clouds(p, .05, 310, 3) * F(.045))
    blotches = clouds(p, .022, 314)
    grime = np.maximum(step(.92, .40, open_air), step(.3, 1.8, blotches) * F(.45)) * F(finish.dirt)
    colour += (np.array((.13, .11, .09), F)[:, None] - colour) * grime
    chips = noise(p, .0035, 318) * F(.16) + noise(p, .03, 319) * F(.16)
    scratches = step(.05, .0, np.abs(noise(p, .02, 320, (1, 3, 1)))) * step(1.0, 1.7, noise(p, .014, 321))
    bare = np.maximum(step(.35, .85, edge + chips) * step(.5, .8, open_air), scratches * F(.6)) * F(min(finish.wear * 1.5, 1))
    colour += (np.array(finish.worn, F)[:, None] - colour) * bare
    return colour, finish.rough + grime * F(.35) + blotches * F(.04) - bare * F(.1)
