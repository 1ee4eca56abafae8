"""The paper that holds the dead official down: yellow, with a spell in red. The origin is at its upper edge."""
import numpy as np

from kit import bake, export, hard
from kit.finishes import CANVAS
from kit.paths import content
from kit.sdf import clouds, step
from kit.surface import Surface

WIDE = .175
bake.clear()
kit = hard.Kit("Talisman")
kit.bar([(0, 0), (-.020, -.10), (-.012, -.24), (.010, -.36), (-.012, -.44)], WIDE, .004, CANVAS.tinted(.86, .70, .22), bevel=0)

# Strokes of the brush, from (left, up) to (left, up).
STROKES = [((0, -.020), (-.045, -.070)), ((0, -.020), (.045, -.070)), ((-.022, -.082), (.022, -.082)), ((0, -.066), (0, -.125)),
           ((-.052, -.125), (.052, -.125)), ((-.052, -.125), (-.058, -.330)), ((.052, -.125), (.058, -.330)),
           ((-.030, -.155), (.030, -.155)), ((-.030, -.155), (-.030, -.205)), ((.030, -.155), (.030, -.205)),
           ((-.030, -.205), (.030, -.205)), ((-.030, -.180), (.030, -.180)), ((0, -.205), (0, -.265)),
           ((0, -.235), (-.034, -.275)), ((0, -.235), (.034, -.275)), ((-.028, -.300), (.028, -.300)),
           ((.028, -.300), (-.026, -.335)), ((-.026, -.335), (.030, -.362)), ((.030, -.362), (-.012, -.405))]


def spell(place, normal):
    here, nearest = place[[0, 2]], np.full(place.shape[1], 1.)
    for start, end in STROKES:
        way = np.subtract(end, start)
        offset = here - np.array(start)[:, None]
        along = np.clip(way @ offset / (way @ way), 0, 1)
        nearest = np.minimum(nearest, np.hypot(*(offset - way[:, None] * along)) - .0035 - .003 * along)
    return step(.0015, -.0005, nearest) * .92


def singed(place, normal):
    edge = np.minimum(WIDE / 2 - np.abs(place[0]), place[2] + .44)
    return step(.022, .002, edge + clouds(place, .04, 451, 3) * .006) * .7


surface = Surface(kit.build(), 256, 10)
surface.dress([(spell, (.60, .05, .03)), (singed, (.26, .16, .07))])
export.glb(content("Models/Zombie/talisman.glb"))
