"""Hours of the day: the light that a bake throws on a level, its air, and the colours of its sky.

A level names its own Hour, or takes one for any height of the sun from `hour_at`. Colours are amounts of linear light,
those of a Palette are as the screen shows them.
"""
from dataclasses import dataclass, fields, is_dataclass, replace

import numpy as np

from .site import normalized
from .surfaces import BULB

UNLIT = .16                             # the brightness that a painted lit window or sign keeps without power


@dataclass(frozen=True)
class Palette:
    """The colours of the painted sky."""
    tones: dict                         # by degrees above the horizon; the lowest is the fog's
    glow: tuple                         # round the sun
    cloud: tuple
    cloud_rim: tuple
    skyline: tuple
    stars: float = 0.0


@dataclass(frozen=True)
class Hour:
    name: str
    sun_direction: tuple                # towards the sun, or the moon
    sun: tuple
    zenith: tuple
    horizon: tuple
    afterglow: tuple                    # added to the sky round the sun
    daylight: float                     # 0 at night, 1 at dusk, 2 by day: the more, the less its lamps tell
    body_sun: tuple                     # the light on what moves, which has only probes
    sky_light: tuple
    ground_light: tuple
    fog: tuple
    fog_density: float
    exposure: float = 3.4               # the light that white stands for in the light map
    sky: Palette = None                 # none indoors
    power_cuts: tuple = ()              # the circuits that are dead

    def power(self, lamp):
        return 0 if lamp.circuit in self.power_cuts else lamp.power * lamp.at_dusk ** self.daylight

    def glow(self, chart):
        lit = chart.faces[0].surface.glow
        return lit if lit and chart.circuit not in self.power_cuts else (0, 0, 0)

    def paint(self, chart):
        """The share of its brightness that a chart's picture keeps. Those of lit windows and signs were painted with power."""
        surface = chart.faces[0].surface
        is_picture = surface.sprite not in (None, BULB.sprite)
        return UNLIT if is_picture and surface.glow and chart.circuit in self.power_cuts else 1

    def sky_patches(self, up, around):
        """The light from each of up * around patches of the sky."""
        row, column = np.mgrid[0:up, 0:around].reshape(2, -1) + .5
        y, angle = row / up, column / around * 2 * np.pi - np.pi
        directions = np.stack([np.sin(angle) * np.sqrt(1 - y * y), y, np.cos(angle) * np.sqrt(1 - y * y)], 1)
        near_sun = np.maximum(directions @ normalized(np.array(self.sun_direction)), 0) ** 5
        return (np.outer(1 - y, self.horizon) + np.outer(y, self.zenith) + np.outer(near_sun, self.afterglow)).astype("f4")


NIGHT = Hour(
    "night", (.78, .56, -.26), sun=(.16, .27, .48), zenith=(.17, .30, .62), horizon=(.20, .32, .56), afterglow=(.02, .04, .07),
    daylight=0, body_sun=(.07, .1, .16), sky_light=(.2, .27, .45), ground_light=(.1, .09, .1), fog=(.02, .03, .052),
    fog_density=.01,
    sky=Palette({0: (.16, .19, .26), 8: (.16, .19, .28), 30: (.08, .12, .21), 90: (.04, .06, .13)},
                glow=(.10, .13, .17), cloud=(.07, .09, .14), cloud_rim=(.34, .38, .44), skyline=(.10, .12, .18), stars=.6))
DUSK = Hour(
    "dusk", (.88, .17, -.44), sun=(2.6, 1.0, .38), zenith=(.80, 1.20, 1.85), horizon=(.90, 1.22, 1.72), afterglow=(.9, .36, .06),
    daylight=1, body_sun=(.5, .22, .08), sky_light=(.40, .48, .66), ground_light=(.17, .17, .2), fog=(.07, .105, .16),
    fog_density=.009,
    sky=Palette({0: (.37, .40, .47), 7: (.47, .45, .50), 18: (.35, .41, .52), 40: (.22, .30, .44), 90: (.13, .19, .32)},
                glow=(.72, .27, -.14), cloud=(.20, .23, .31), cloud_rim=(1.35, .56, .12), skyline=(.31, .32, .39)))
DAY = Hour(
    "day", (.5, .7, -.5), sun=(3.5, 2.85, 2.05), zenith=(.60, .86, 1.25), horizon=(.85, 1.0, 1.18), afterglow=(.5, .42, .24),
    daylight=2, body_sun=(1.1, .95, .72), sky_light=(.62, .70, .84), ground_light=(.38, .36, .31), fog=(.42, .49, .55),
    fog_density=.005, exposure=4.4,
    sky=Palette({0: (.73, .76, .78), 8: (.68, .76, .82), 30: (.45, .62, .80), 90: (.24, .42, .66)},
                glow=(.34, .27, .12), cloud=(.74, .76, .79), cloud_rim=(.46, .42, .34), skyline=(.58, .64, .70)))
INDOORS = Hour(
    "indoors", (.3, .9, .2), sun=(0, 0, 0), zenith=(0, 0, 0), horizon=(0, 0, 0), afterglow=(0, 0, 0), daylight=0,
    body_sun=(.1, .1, .1), sky_light=(.34, .36, .4), ground_light=(.16, .15, .15), fog=(.012, .014, .018), fog_density=.006)

BY_SUN_HEIGHT = {-8: NIGHT, 10: DUSK, 45: DAY}


def hour_at(name, sun_height, bearing, **changes):
    """The hour at which the sun stands at this height and this bearing, in degrees above the horizon and to the right of +x.

    Dawn is a low sun in the east. After nightfall it is the moon that shines, from 34 degrees."""
    heights = list(BY_SUN_HEIGHT)
    upper = int(np.clip(np.searchsorted(heights, sun_height), 1, len(heights) - 1))
    low, high = heights[upper - 1], heights[upper]
    fraction = float(np.clip((sun_height - low) / (high - low), 0, 1))
    mixed = _blended(BY_SUN_HEIGHT[low], BY_SUN_HEIGHT[high], fraction)
    up, turn = np.radians(sun_height if sun_height > 0 else 34), np.radians(bearing)
    direction = np.cos(up) * np.cos(turn), np.sin(up), -np.cos(up) * np.sin(turn)
    return replace(mixed, name=name, sun_direction=tuple(np.round(direction, 3).tolist()), **changes)


def in_fog(hour, density):
    """Without sun or shadows: everything is lit by the grey all round."""
    grey = np.add(hour.zenith, hour.horizon) / 2 + np.multiply(hour.sun, .12)
    air = np.multiply(hour.fog, .6) + .4 * np.mean(hour.fog) + .02
    shown = np.sqrt(air * 1.25)
    plain = Palette(dict.fromkeys((0, 90), tuple(shown)), (0, 0, 0), tuple(shown), (0, 0, 0), tuple(shown * .97))
    return replace(hour, sun=tuple(np.multiply(hour.sun, .04)), zenith=tuple(grey), horizon=tuple(grey), afterglow=(0, 0, 0),
                   body_sun=tuple(np.multiply(hour.body_sun, .1)), fog=tuple(air), fog_density=density, sky=plain)


def _blended(a, b, fraction):
    """Two values of one kind, however deep, mixed number by number."""
    if is_dataclass(a):
        return replace(a, **{each.name: _blended(getattr(a, each.name), getattr(b, each.name), fraction) for each in fields(a)})
    if isinstance(a, dict):
        heights = sorted({*a, *b})
        tones = [np.transpose([np.interp(heights, list(each), channel) for channel in zip(*each.values())]) for each in (a, b)]
        return dict(zip(heights, map(tuple, tones[0] + (tones[1] - tones[0]) * fraction)))
    if isinstance(a, tuple):
        return tuple(_blended(*pair, fraction) for pair in zip(a, b))
    return a + (b - a) * fraction if isinstance(a, (int, float)) else a
