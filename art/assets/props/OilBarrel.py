"""A red fuel drum that says what it will do, and the scorched skin it wears once it burns."""
from assets.props._prop import AROUND, STENCIL_BLACK, STENCIL_WHITE, WARNING_YELLOW, on_side, write
from kit import bake, hard, paths
from kit.finishes import PAINT, RUST, STEEL
from kit.marks import lettering, polygon, stamp
from kit.sdf import clouds, noise, step
from kit.surface import save_jpeg

RADIUS, HEIGHT, RED = .45, 1.26, PAINT.tinted(.74, .11, .07)
bake.clear()
kit = hard.Kit("OilBarrel")
hoops = [(z + dz, RADIUS + out) for z in (.36, .90) for dz, out in ((-.035, 0), (-.012, .02), (.012, .02), (.035, 0))]
kit.lathe((0, 0, 0), (0, 0, 1), [(0, .468), (.035, .468), (.045, RADIUS), *hoops, (HEIGHT - .045, RADIUS), (HEIGHT - .035, .468),
                                 (HEIGHT, .468), (HEIGHT, .44), (HEIGHT - .04, .435)], RED, sides=20)
for x, radius in ((.28, .06), (-.30, .035)):
    kit.tube((x, 0, HEIGHT - .04), (x, 0, HEIGHT - .01), radius, STEEL, bevel=0, sides=8)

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
