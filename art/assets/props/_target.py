"""Targets of the firing range: boards on a steel foot, painted by hand."""
import numpy as np

from kit.finishes import RUST, STEEL
from kit.sdf import F, step


def foot(kit, height):
    """The foot lies before the hinge, so that the board can fold back."""
    kit.box((-.30, -.05, 0), (.30, .03, .035), RUST.shaded(.8), bevel=.004)
    for x in (-.11, .11):
        kit.box((x - .022, .012, .02), (x + .022, .045, height), STEEL.shaded(.6), bevel=.003)


def ring(inner, outer):
    """For stamps."""
    def shape(u, v):
        reach = np.hypot(u, v)
        return (step(outer, outer - .03, reach) * step(inner - .03, inner, reach)).astype(F)
    return shape
