"""Garments. Each has a distance field and a colour, both asked with BodyPoints; where several overlap, the outermost shows."""
from dataclasses import dataclass

import numpy as np

from ..materials import flat, mix
from ..sdf import F, Loft, blend, clouds, noise, step, vec
from .cloth import band, fabric, folds, frayed, patch, rags

WAIST = 1.01


@dataclass
class Top:
    """Shirt, jacket or coat. sleeves: how far down each arm, 0..1; neckline: how deep the V; gap: how wide it hangs open."""
    colour: tuple
    pattern: str = "plain"
    sleeves: tuple = (.93, .93)
    hem: float = .90
    loose: float = .008
    fitted: bool = False
    neckline: float = .05
    gap: float = 0
    collar: float = .016
    buttons: bool = True
    pockets: bool = False
    stripe: tuple = None
    torn: float = .4

    def _opening(self, at):
        """Above zero inside the neckline and the open front."""
        round_neck = np.minimum(F(.062 * at.anatomy.build.neck + .008) - np.hypot(at.x, at.y - F(.018)), at.z - F(1.42))
        v = np.minimum((at.z - F(1.46 - self.neckline)) * F(.42), F(.062)) - at.x
        if self.gap:
            v = np.maximum(v, F(self.gap) * (1 + step(1.3, .9, at.z) * F(.6)) - at.x)
        return np.maximum(round_neck, np.minimum(v, -at.y))

    def distance(self, at):
        creases = folds(at, 31, (.8, .8, 2.2)) * step(1.45, 1.25, at.z)
        creases += folds(at, 32, (2, 2, .55)) * step(.16, 0, np.abs(at.z - F(1.06)))
        creases = np.maximum(creases + F(.4), 0) + np.maximum(folds(at, 33, (.45, .6, 1.1)), 0) * F(.6)
        body = (at.trunk if self.fitted else at.drape) - F(self.loose) - creases * F(.0035 + self.loose * .3)
        field = np.maximum(body, F(self.hem) - at.z + frayed(at, self.torn))
        if max(self.sleeves):
            bunched = F(.35) + step(.25, 0, np.abs(at.down_arm - F(.55)))
            sleeve = at.arm - F(self.loose) - F(.008) * step(.5, 1, at.down_arm)
            sleeve -= np.maximum(folds(at, 35, (.9, 1.8, .6)) + F(.4), 0) * bunched * F(.005)
            cuff = (at.down_arm - at.by_side(*self.sleeves)) * F(.55) + frayed(at, self.torn * .7)
            field = blend(field, np.maximum(sleeve, cuff), .014)
        else:
            straps = F(.120 * at.anatomy.build.shoulders)
            field = np.maximum(field, np.minimum(at.x - straps - step(1.40, 1.24, at.z) ** 2 * F(.08), at.z - F(1.24)))
        field = np.maximum(field, self._opening(at))
        if self.collar:
            field = np.minimum(field, self._collar(at))
        return np.maximum(field, rags(at, self.torn, 51))

    def _collar(self, at):
        rim = at.z - F(1.492) - F(.42) * at.y
        ring = np.maximum(at.neck - F(self.loose + .020) + rim * F(.75), np.abs(rim) - F(self.collar))
        return np.maximum(ring, np.minimum(F(.020 + self.gap) - at.x - rim * F(.5), -at.y))

    def paint(self, at):
        colour = fabric(at, self.colour, self.pattern)
        front = (at.y < 0) * (1 - at.on_arm)
        if self.stripe:
            outer = np.abs(at.y - F(.012))
            on_top = (at.normal[2] > 0) * (at.x > .08) * np.maximum(at.on_arm, at.z > 1.42)
            colour = mix(colour, self.stripe,
                         np.maximum(band(outer, .012, .006) * on_top, band(at.z, 1.31, .022) * (1 - at.on_arm)))
        if self.pockets:
            pocket = patch(at, .085 * at.anatomy.build.shoulders, 1.295, .038, .045, both_sides=True)
            colour = colour * (1 - F(.45) * np.maximum(band(pocket, 0, .0015), band(at.z, 1.315, .0015) * (pocket < 0)))
        if self.buttons:
            colour = colour * (1 - F(.35) * band(at.x, .014, .0012) * front)
            colour = mix(colour, vec(.16, .14, .12), band(np.hypot(at.x, at.z % F(.085) - F(.04)), 0, .005) * front)
        if self.neckline > .15 and self.collar:
            lapel = band(self._opening(at) + step(1.46 - self.neckline, 1.42, at.z) * F(.04), -.004, .002)
            colour = colour * (1 - F(.5) * lapel * front)
        return colour * (1 - F(.22) * step(-.010, -.004, self._opening(at)))


@dataclass
class Trousers:
    """length: how far down each leg, 0..1."""
    colour: tuple
    pattern: str = "plain"
    length: tuple = (.97, .97)
    loose: float = .010
    stripe: tuple = None
    torn: float = .4

    def distance(self, at):
        bunched = F(.3) + step(.72, .98, at.down_leg) + step(.16, 0, np.abs(at.down_leg - F(.5)))
        bunched += step(.2, 0, at.down_leg) * F(.5)
        creases = np.maximum(folds(at, 37, (1.7, 1.7, .6)) + F(.4), 0) * bunched + np.maximum(folds(at, 38, (.8, .8, 4)), 0)
        leg = at.leg - F(self.loose) * (1 + F(1.5) * step(.55, .95, at.down_leg)) * step(-.25, .2, at.down_leg)
        leg -= creases * F(.0055)
        leg = np.maximum(leg, (at.down_leg - at.by_side(*self.length)) * F(.8) + frayed(at, self.torn))
        seat = np.maximum(at.trunk - F(.006), at.z - F(WAIST))
        return np.maximum(blend(seat, leg, .018), rags(at, self.torn, 57))

    def paint(self, at):
        colour = fabric(at, self.colour, self.pattern)
        if self.pattern == "denim":
            worn = step(.42, .55, at.z) * step(.95, .72, at.z) * step(.3, .95, np.abs(at.normal[1])) * F(.55)
            colour = mix(colour, vec(*self.colour) * F(1.5) + F(.1), worn * (1 + noise(at.p, .006, 131, (1, 1, 6)) * F(.2)))
        if self.stripe:
            colour = mix(colour, self.stripe, band(at.y, .005, .011) * (at.normal[0] * at.p[0] > 0))
        pockets = band(np.hypot(at.x - F(.16), at.z - F(WAIST)), .075, .0015) * (at.y < 0)
        fly = band(at.p[0], .016, .0012) * (at.z > .87) * (at.y < 0)
        return colour * (1 - F(.45) * np.maximum(pockets, fly))


@dataclass
class Skirt:
    """Also the tails of a coat. It is solid: the legs come out of its dark underside."""
    colour: tuple
    pattern: str = "plain"
    hem: float = .60
    flare: float = .03
    pleats: float = .008
    torn: float = .4

    def distance(self, at):
        hips, down = at.anatomy.build.hips, (F(WAIST + .06) - at.z) / F(.45)
        over_hips = step(-.1, .38, down)
        waist = F(.140 * at.look.build.waist + .010)
        wide = waist + (F(.160 * hips) - waist) * over_hips + F(.040 + self.flare) * down
        deep = waist * F(.7) + (F(.120 * hips) - waist * F(.7)) * over_hips + F(self.flare - .006) * down
        around = np.arctan2(at.y, at.p[0])
        ripple = np.sin(around * 11 + noise(at.p, .25, 7) * F(1.5)) * F(self.pleats) * down + folds(at, 39, (.9, .9, 3)) * F(.003)
        field = (np.hypot(at.x / wide, (at.y - F(.016) * over_hips) / deep) - 1) * deep - ripple
        field = blend(field, at.trunk - F(.005), .012)
        return np.maximum(field, np.maximum(at.z - F(WAIST + .07), F(self.hem) - at.z + frayed(at, self.torn)))

    def paint(self, at):
        return fabric(at, self.colour, self.pattern) * (1 - F(.85) * step(-.5, -.85, at.normal[2]))


@dataclass
class Shoes:
    """top: the height of the shaft."""
    colour: tuple
    top: float = .10
    sole: tuple = (.07, .06, .06)
    slim: float = 1

    def distance(self, at):
        rows = [(0, .036, .040), (.35, .041, .052, .018), (.72, .049, .033, .006), (1.03, .043, .025, .003)]
        last = Loft(at.anatomy.heel, at.anatomy.toes, [(t, w * self.slim, *rest) for t, w, *rest in rows], front=(0, 0, 1),
                    cap=.04)
        shaft = np.maximum(at.leg - F(.009), at.z - F(self.top))
        outline = last(np.stack([at.x, at.y, np.full(at.count, .03, F)]))
        sole = np.maximum(outline - F(.003), at.z - F(.022))
        return np.maximum(np.minimum(blend(last(at.half), shaft, .015), sole), -at.z - F(.004))

    def paint(self, at):
        colour = flat(self.colour, at.count) * (1 + clouds(at.p, .04, 141) * F(.15))
        laces = band(at.x, at.anatomy.ankle[0], .016) * band((at.z - at.y) % F(.02), .01, .003) * (at.y < -.02) * (at.y > -.11)
        return mix(mix(colour, vec(*self.sole) * F(.8) + F(.1), laces * (at.z > .05)), self.sole, step(.026, .022, at.z))
