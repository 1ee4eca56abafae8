"""What all the living are made from."""
from kit.figure import model
from kit.figure.person import BodyPart, HeadPart
from kit.paths import content
from kit.sdf import Loft, unit, vec

# Length of each finger, and where its knuckle is across the palm.
FINGERS = (.092, .034), (.102, .0115), (.095, -.0115), (.076, -.033)


class ClosedHands(BodyPart):
    """Fingers bent round a grip or the edge of a box, since no clip can bend them."""

    def __init__(self, look):
        super().__init__(look)
        anatomy, size = self.anatomy, .95 * look.build.hands
        along = unit(anatomy.wrist - anatomy.elbow)

        def at(down, ahead, inwards):
            return anatomy.wrist + (along * down + vec(0, -1, 0) * ahead + anatomy.palm_way * inwards) * size

        def bone(start, end, thick, thin):
            rows = [(0, thick * size, thick * size), (1, thin * size, thin * size)]
            return Loft(start, end, rows, front=vec(0, -1, 0), cap=thin * size), .004

        thumb = [at(.012, .022, .006), at(.048, .052, .028), at(.070, .040, .052)]
        fingers = [[at(.086, across, -.002), at(.088 + .36 * length, across * 1.02, .014), at(.084 + .30 * length, across, .046),
                    at(.076 + .06 * length, across * .98, .050)] for length, across in FINGERS]
        anatomy.fingers = [bone(start, end, .0112 - .0012 * joint, .0102 - .0014 * joint)
                           for finger in fingers for joint, (start, end) in enumerate(zip(finger, finger[1:]))]
        anatomy.fingers += [bone(thumb[0], thumb[1], .017, .0125), bone(thumb[1], thumb[2], .0125, .009)]
        anatomy.tips = [thumb[-1], *(finger[-1] for finger in fingers)]


def make(name, look):
    body = ClosedHands(look)
    person = model.build([body, HeadPart(look)], body.skeleton, name)
    person.save(content(f"Models/Person/{name}.glb"))
