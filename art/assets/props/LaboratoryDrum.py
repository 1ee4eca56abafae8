"""What laboratory 9 gets rid of. It has leaked."""
from assets.props._drum import HEIGHT, RADIUS, drum
from assets.props._prop import AROUND, STENCIL_BLACK, on_side, write
from kit.finishes import PAINT
from kit.marks import lettering, stamp
from kit.sdf import clouds, noise, step


def leaks(place, normal):
    return step(.9, 1.5, noise(place, .05, 1, (1, 1, 8)) * .5 + clouds(place, .2, 4) * .4 + step(.3, HEIGHT, place[2]) * .9) * .9


def dirt(place, normal):
    return step(.8, 2, noise(place, .06, 2, (1, 1, 7)) * .6 + step(.5, 0, place[2]) * .9) * .7


marks = [(dirt, (.16, .15, .08))]
for facing in AROUND:
    marks.append((stamp(lettering("9"), on_side(facing, RADIUS, .63), facing, .44, worn=.3), STENCIL_BLACK))
write(drum("LaboratoryDrum", PAINT.tinted(.80, .66, .12)), [*marks, (leaks, (.30, .85, .12))], size=512)
