"""What lies on the ration card: a punched hole, and the ring round the day that is due."""
import numpy as np

from assets.interface._canvas import Canvas, around, cut, smoothstep

HOLE = 14.5


def punch():
    """The card's thickness shows at the lower edge, the punch has pressed its rim down."""
    c = Canvas(38, 38)
    edge = HOLE + 0.35 * c.noise(2, 1)
    hole = (c.distance(19, 19) < edge).astype(np.float32)
    pressed = cut((c.distance(19, 19) < edge + 2.6).astype(np.float32), hole)
    c.paint(c.blurred(pressed, 0.5) * 0.55, c.gradient(c.y, (4, "#4a3a20"), (34, "#fff3d4")))
    c.paint(hole, "#8d7a55")
    return c.paint(hole * (c.distance(19, 17.6) < edge), c.gradient(c.y, (4, "#06080a"), (32, "#1b2027")))


def punch_next():
    """Drawn by hand, in red wax pencil."""
    c = Canvas(42, 42)
    turns = np.linspace(-24, 372, 120)
    for wide, cover in ((3.4, 0.55), (1.9, 0.95)):
        ring = c.line(wide, *[around(21, 21, 17.0 + 1.5 * np.sin(np.radians(turn * 0.62)), turn) for turn in turns])
        c.paint(ring * cover * smoothstep(-1.5, -0.4, c.noise(0.5, 3)), "#e0341c")
    return c


SPRITES = {"punch": punch, "punch_next": punch_next}
