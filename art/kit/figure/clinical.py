"""What a laboratory fastens to its patients."""
import numpy as np

from ..sdf import F, noise, unit, vec
from .headwear import Hat

RED, BLUE, YELLOW, WHITE = vec(.78, .10, .08), vec(.12, .30, .74), vec(.90, .72, .12), vec(.92, .92, .88)


class Electrodes(Hat):
    """Pads on a shaved head, with wires that run together at the nape."""
    PADS = vec((.040, -.072, .066), (-.046, -.066, .060), (.066, -.016, .070), (-.068, .004, .064), (.010, -.030, .108),
               (-.012, .040, .106))
    COLOURS = np.stack([RED, BLUE, YELLOW, RED, BLUE, YELLOW], 1)
    NAPE, MIDDLE = vec(0, .088, -.030), vec(0, .008, .030)

    def _pads(self, at):
        """Distance to the edge of each."""
        return np.stack([np.linalg.norm(at.p - pad[:, None], axis=0) - F(.0135) for pad in self.PADS])

    def _wires(self, at):
        """The same for the wires, across the skull only."""
        sway = noise(at.p, .05, 195) * F(.004)
        fields = []
        for pad in self.PADS:
            across, offset = unit(np.cross(pad - self.MIDDLE, self.NAPE - self.MIDDLE)), at.p - pad[:, None]
            ahead = np.maximum(-(unit(self.NAPE - pad) @ offset), -F(.002) - offset[1])
            fields.append(np.maximum(np.abs(across @ offset + sway) - F(.0030), ahead))
        return np.stack(fields)

    def distance(self, at):
        pads = self._pads(at).min(0)
        lifted = at.skull - F(.0040) - F(.0035) * (pads < 0)
        return np.max([lifted, np.minimum(pads, self._wires(at).min(0)), F(-.060) - at.z], 0)

    def paint(self, at):
        pads = self._pads(at)
        wires = self.COLOURS[:, np.minimum(pads, self._wires(at)).argmin(0)]
        return np.where((np.abs(pads + F(.003)).min(0) < .0035) & (at.skull > .005), WHITE[:, None], wires)


class Leads:
    """What is left of the wires, torn off at the wall: they hang down the chest."""
    LINES = (.030, .10, 1.02), (-.050, -.05, .84), (-.006, .03, .92)     # start, drift, end
    COLOURS = np.stack([RED, BLUE, YELLOW], 1) * F(.9)

    def _lines(self, at):
        sway = noise(at.p * vec(0, 0, 1)[:, None], .12, 196) * F(.012)
        return np.stack([np.maximum(np.abs(at.p[0] - F(x) - (F(1.46) - at.z) * F(drift) - sway * F(1 + 9 * x)) - F(.0065),
                                    F(end) - at.z) for x, drift, end in self.LINES])

    def distance(self, at):
        return np.max([at.drape - F(.020), self._lines(at).min(0), at.z - F(1.46), at.y], 0)

    def paint(self, at):
        return self.COLOURS[:, self._lines(at).argmin(0)]
