"""Headwear for work that can kill: lamps, masks and hoods."""
from dataclasses import dataclass

import numpy as np

from ..materials import flat, mix
from ..sdf import F, Ball, Loft, blend, carve, clouds, noise, step, vec
from .cloth import band
from .gear import plain
from .headwear import HardHat, Hat

STEEL, RUBBER = vec(.48, .48, .46), vec(.10, .10, .105)


class LampHelmet(HardHat):
    """The lamp still burns."""
    LIGHT = vec(1, .94, .72)

    def _lamp(self, at):
        """(distance from the lamp's axis, how far ahead)."""
        p = self.tilted(at, 11, -7)
        return np.hypot(p[0], p[2] - F(.082)), -p[1]

    def distance(self, at):
        off, ahead = self._lamp(at)
        housing = np.maximum(off - F(.026), np.abs(ahead - F(.104)) - F(.022))
        glass = np.maximum(off - F(.021), np.abs(ahead - F(.118)) - F(.012))
        return np.minimum(super().distance(at), np.minimum(housing, glass))

    def _lit(self, at):
        off, ahead = self._lamp(at)
        return step(.0225, .0205, off) * (ahead > .1235)

    def paint(self, at):
        off, ahead = self._lamp(at)
        colour = mix(super().paint(at), STEEL * F(.6), (off < .029) * (ahead > .090))
        return mix(colour, self.LIGHT, self._lit(at))

    def glow(self, at):
        return flat(self.LIGHT, at.count) * self._lit(at)


class GasMask(Hat):
    """Rubber over the whole face; what is behind the glasses glimmers."""
    FACE, MUZZLE = Ball((0, -.036, -.020), (.072, .078, .082)), Ball((0, -.060, -.080), (.046, .050, .050))
    LENS = vec(.0345, -.092, .006)
    CAN = Loft((0, -.098, -.070), (0, -.158, -.092), [(0, .030, .030), (.18, .038, .038), (1, .038, .038)], front=(0, 0, 1))

    def _lens(self, at):
        """(distance from the axis of the nearer glass, how far ahead)."""
        q = at.half - self.LENS[:, None]
        way = vec(.30, -.954, 0)
        ahead = way @ q
        return np.sqrt(np.maximum((q * q).sum(0) - ahead * ahead, 0)), ahead

    def distance(self, at):
        face = blend(self.FACE(at.half), self.MUZZLE(at.half), .02)
        face = np.max([face, at.y - F(.004), at.z - F(.052) - noise(at.p, .05, 175) * F(.002)], 0)
        off, ahead = self._lens(at)
        rims = np.maximum(np.abs(off - F(.0235)) - F(.0045), np.abs(ahead - F(.002)) - F(.013))
        glass = np.maximum(off - F(.022), np.abs(ahead + F(.002)) - F(.010))
        can = self.CAN(at.half) - F(.0018) * band(self.CAN.along(at.half) % F(.24), .12, .06)
        around = np.minimum(np.abs(at.z - F(.030) + at.y * F(.14)), np.abs(at.z + F(.052) + at.y * F(.20)))
        straps = np.maximum(np.maximum(at.skull - F(.007), around - F(.009)), F(-.015) - at.y)
        return np.min([face, rims, glass, can, straps], 0)

    def paint(self, at):
        off, ahead = self._lens(at)
        colour = flat(RUBBER, at.count) * (1 + clouds(at.p, .04, 176) * F(.2))
        colour = mix(colour, STEEL * F(.75), (self.CAN(at.half) < .003) * (self.CAN.along(at.half) > .12))
        colour = mix(colour, STEEL, (np.abs(off - F(.0235)) < .006) * (ahead > -.004))
        pane = vec(.10, .13, .12)[:, None] * (F(1) + F(1.6) * step(-.012, .016, at.p[0] * F(.4) + at.z))
        return mix(colour, pane, step(.0205, .0190, off) * (ahead > -.004))

    def glow(self, at):
        off, ahead = self._lens(at)
        return flat(at.face.iris, at.count) * step(.0150, .0030, off) * (ahead > -.004) * F(.9)


@dataclass
class Hood(Hat):
    """Over the whole head, open before the face. visor: the colour of a pane, most of which has been torn out."""
    colour: tuple
    wide: float = 1
    visor: tuple = None
    OPENING = Ball((0, -.125, -.022), (.062, .090, .088))

    def _shell(self, at):
        crown, neck = vec(.094, .114, .100) * self.wide, vec(.112, .114, .105) * self.wide
        bent = at.p + noise(at.p, .10, 174)[None] * F(.020)
        creases = np.sqrt(noise(bent, .070, 177, (1, 1, 1.6)) ** 2 + F(.02)) * F(.007 * self.wide)
        return blend(Ball((0, .008, .034), crown)(at.p), Ball((0, .026, -.092), neck)(at.p), F(.05)) - creases

    def distance(self, at):
        shell, opening = self._shell(at), self.OPENING(at.p)
        hollow = np.maximum(shell + F(.010), opening - F(.012))
        hood = carve(carve(shell, opening, F(.008)), hollow, F(.003))
        hood = np.minimum(hood, np.maximum(np.abs(opening) - F(.005), np.abs(shell) - F(.006)))
        if not self.visor:
            return hood
        torn = Ball((.006, -.11, -.018), (.046, .09, .062))(at.p) + noise(at.p, .030, 178) * F(.012)
        pane = np.maximum(np.maximum(np.abs(shell + F(.003)) - F(.0024), opening), -torn)
        return np.minimum(hood, np.maximum(pane, at.y))

    def paint(self, at):
        opening = self.OPENING(at.p)
        colour = plain(self.colour, at) * (1 - F(.5) * (self._shell(at) < -.0075))
        if self.visor:
            colour = mix(colour, vec(.09, .09, .09), step(.010, .007, np.abs(opening)))
            streak = step(-.01, .03, at.p[0] + at.z * F(.5))[None]
            colour = mix(colour, vec(*self.visor)[:, None] * (F(.7) + F(.45) * streak), step(-.005, -.007, opening))
        return colour


@dataclass
class Balaclava(Hat):
    """A diver's, of rubber."""
    colour: tuple
    FACE = Ball((0, -.120, -.030), (.058, .080, .080))

    def distance(self, at):
        return np.max([at.skull - F(.0065), -self.FACE(at.p), F(-.125) - at.z], 0)

    def paint(self, at):
        stripes = np.maximum(band(self.FACE(at.p), .007, .003), band(at.p[0], 0, .006) * (at.z > .05))
        return mix(flat(RUBBER, at.count), self.colour, stripes)


@dataclass
class DivingMask(Hat):
    """The glass is gone. The snorkel stands up beside the left ear."""
    colour: tuple
    MOUTHPIECE = Loft((.060, -.078, -.080), (.100, -.030, -.030), [(0, .012, .012), (1, .012, .012)])
    PIPE = Loft((.100, -.030, -.034), (.094, .030, .190),
                [(0, .012, .012), (.78, .012, .012), (.80, .0145, .0145), (1, .0145, .0145)])
    room = (-.15, -.22, 1.38), (.17, .19, 1.93)

    @staticmethod
    def _outline(at):
        """Round both eyes and the nose, seen from the front."""
        low = at.z + F(.008) + np.maximum(F(.02) - at.x, 0) * F(.5)
        return (((at.x / F(.064)) ** 4 + (np.abs(low) / F(.040)) ** 4) ** F(.25) - 1) * F(.045)

    def distance(self, at):
        outline = self._outline(at)
        frame = np.max([np.abs(outline) - F(.0065), F(-.114) + at.x * at.x * F(6) - at.y, at.y + F(.045)], 0)
        strap = np.max([at.skull - F(.0075), np.abs(at.z - F(.010) - at.y * F(.10)) - F(.011), F(-.050) - at.y], 0)
        return np.min([frame, strap, self.MOUTHPIECE(at.p), self.PIPE(at.p)], 0)

    def paint(self, at):
        pipe = np.minimum(self.MOUTHPIECE(at.p), self.PIPE(at.p)) < .003
        frame = (np.abs(self._outline(at)) < .009) * (at.y < -.085)
        colour = mix(flat(RUBBER, at.count), self.colour, np.maximum(pipe, frame))
        return mix(colour, vec(.95, .42, .08), pipe * (self.PIPE.along(at.p) > .79))
