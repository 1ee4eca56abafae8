"""Glass that cracks in rays and rings around the point where it is struck."""
import numpy as np

from assets.patterns._pattern import Canvas, Pattern, mixed
from kit.sdf import step


def cracked(name, width, height, rays, rings, seed, struck=(0, 0), **settings):
    """The rings are shares of the way from the point to the border; the first bounds the frame."""
    pattern, chance = Pattern(name, width, height, **settings), np.random.default_rng(seed)
    struck = np.array(struck, float)
    sides = rays // 4
    corners = pattern.outline
    border = [np.array(start) + np.subtract(end, start) * i / sides for start, end in zip(corners, corners[1:] + corners[:1])
              for i in range(sides)]
    # Far out the rings are as square as the pane, near the point they are round.
    rays_out = [corner - struck for corner in border]
    reach = min(np.hypot(*ray) for ray in rays_out)
    loops = [border]
    for number, share in enumerate(rings):
        room = min(1 - share, share - (rings[number + 1] if number + 1 < len(rings) else 0)) * .42
        ring = []
        for i, ray in enumerate(rays_out):
            # The frame's teeth stand out in turn.
            there = share + (room * 1.3 * (-1) ** i if number == 0 else 0) + chance.uniform(-room, room) * .6
            there *= 1 + (reach / np.hypot(*ray) - 1) * (1 - share) ** .7
            ring.append(struck + there * (ray + np.array([-ray[1], ray[0]]) * chance.uniform(-.07, .07)))
        loops.append(ring)
    for outer, inner in zip(loops, loops[1:]):
        for i in range(rays):
            j = (i + 1) % rays
            pattern.polygons.append([outer[i], outer[j], inner[j], inner[i]])
    last = loops[-1]
    for i in range(0, rays, 2):
        pattern.polygons.append([struck, last[i], last[i + 1], last[(i + 2) % rays]])
    pattern.ring = loops[1]
    return pattern


def paint(pattern, size=256, dust=.5, body=.16):
    """Clear, with dust along its edges. The inside shines pale green."""
    canvas = Canvas(pattern, size)
    from_edge = np.minimum(pattern.width / 2 - abs(canvas.x), pattern.height / 2 - abs(canvas.z))
    dirt = step(.55, 0, from_edge + canvas.noise(.6, 1) * .12) * dust + step(.3, 2.2, canvas.noise(.25, 2, (1, 7))) * .14
    dirt += step(.8, 2, canvas.noise(1.1, 3)) * .08
    colour = mixed(np.full((*dirt.shape, 3), (.50, .62, .66)), (.46, .44, .38), np.clip(dirt * 1.4, 0, 1))
    # The sky, mirrored in old glass that is not quite even.
    slant = (canvas.x * .8 + canvas.z + canvas.noise(1.4, 5) * .1) / (pattern.width * .5)
    wide, narrow = (step(low, low + soft, slant % 1) * step(high, high - soft, slant % 1)
                    for low, high, soft in ((.10, .42, .07), (.52, .62, .03)))
    sheen = np.maximum(wide, narrow)
    colour = mixed(colour, (.80, .88, .92), sheen * .55)
    shine = .85 + .1 * canvas.noise(.5, 4)
    colour = np.where(canvas.inside[..., None], shine[..., None] * (.70, .94, .86), colour)
    canvas.save(colour, alpha=np.where(canvas.inside, .7, body + dirt + sheen * .07))
