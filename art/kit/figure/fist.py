"""Hands that are closed for good round what they hold."""
import numpy as np

from ..sdf import Loft, unit, vec

# Metres from the wrist to the middle of the grip on an average hand: down the hand, and towards the palm.
GRIP = .070, .034


def clench(anatomy, handle=.020):
    """Bends the fingers round a handle of that radius, which runs ahead through the hanging hand."""
    along, front, size = unit(anatomy.wrist - anatomy.elbow), vec(0, -1, 0), .95 * anatomy.build.hands
    inwards = np.cross(along, front)
    down, deep = GRIP

    def at(lower, ahead, inner):
        return anatomy.wrist + (along * lower + front * ahead + inwards * inner) * size

    def bone(start, end, thick, thin, softness):
        return Loft(start, end, [(0, thick * size, thick * size), (1, thin * size, thin * size)], front=front,
                    cap=thin * size), softness

    def around(degrees, ahead, reach):
        angle = np.radians(degrees)
        return at(down + np.sin(angle) * reach, ahead, deep - np.cos(angle) * reach)

    reach = handle / size + .009
    anatomy.palm = Loft(at(-.01, 0, 0), at(.080, 0, -.002),
                        [(0, .018 * size, .027 * size), (.5, .018 * size, .041 * size), (1, .014 * size, .043 * size)],
                        front=front)
    anatomy.fingers = []
    for across in (.034, .0115, -.0115, -.033):
        bend = [around(degrees, across, reach) for degrees in (38, 100, 165, 235)]
        anatomy.fingers += [bone(start, end, .0118, .0112, .006) for start, end in zip(bend, bend[1:])]
    thumb = at(.012, .024, .010), at(.034, .052, deep + .004), around(192, .040, reach + .012)
    anatomy.fingers += [bone(thumb[0], thumb[1], .0170, .0130, .014), bone(thumb[1], thumb[2], .0130, .0105, .004)]
    anatomy.tips = [thumb[2]]
