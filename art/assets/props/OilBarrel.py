"""A red fuel drum that says what it will do, and the scorched skin it wears once it burns."""
from assets.props._drum import HEIGHT, RADIUS, drum
from assets.props._prop import AROUND, STENCIL_BLACK, STENCIL_WHITE, WARNING_YELLOW, on_side, write
from kit import paths
from kit.finishes import PAINT, RUST
from kit.marks import lettering, polygon, stamp
from kit.sdf import clouds, noise, step
from kit.surface import save_jpeg

RED = PAINT.tinted(.74, .11, .07)
kit = drum("OilBarrel", RED)

FLAME = polygon((0, -.52), (.26, -.42), (.36, -.16), (.28, .16), (.19, .00), (.14, .30), (-.02, .60), (-.08, .24), (-.16, .08),
                (-.25, .24), (-.36, -.14), (-.26, -.42))


def diamond(reach):
    return polygon((0, reach), (reach, 0), (0, -reach), (-reach, 0))


def rust_runs(place, normal):
    from_rims = step(.25, 0, place[2]) + step(1.0, HEIGHT, place[2]) * .6
    return step(1.1, 2, noise(place, .04, 1, (1, 1, 9)) * .5 + clouds(place, .25, 2) * .6 + from_rims) * .8


def soot(place, normal):
    return step(-1.2, .7, clouds(place, .3, 5, 5) + place[2] - .7) * .93


marks = []
for facing in AROUND:
    sign = (on_side(facing, RADIUS, .63), facing, .23)
    marks += [(stamp(diamond(1), *sign, worn=.3), STENCIL_BLACK), (stamp(diamond(.9), *sign, worn=.3), WARNING_YELLOW),
              (stamp(FLAME, *sign, worn=.2), STENCIL_BLACK),
              (stamp(lettering("DANGER"), on_side(facing, RADIUS - .03, 1.07), facing, .135, worn=.6), STENCIL_WHITE)]
marks.append((rust_runs, (.25, .13, .08)))
surface = write(kit, marks, size=768)
burnt = surface.colour("burnt", [*marks, (soot, (.07, .06, .055))], {RED: RUST.tinted(.52, .17, .08)})
save_jpeg(burnt, paths.content("Texture/Props/OilBarrel_broken.jpg"))
