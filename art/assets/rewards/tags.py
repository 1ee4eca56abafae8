"""The calendar's supply tags: painted sheet metal with a hole, worn at the edges. That of the seventh day is twice as wide."""
import numpy as np
from PIL import Image

from assets.interface._canvas import Canvas, cut, smoothstep, union
from kit import paths

HEIGHT, CORNER = 250, 13
PAINT, AMBER, STEEL = np.array([.205, .235, .215]), np.array([.55, .38, .08]), np.array([.60, .63, .66])


def stripes(c, bottom):
    """Warning stripes along the lower edge."""
    return ((c.x + c.y) % 16 < 8) * (abs(c.y - bottom) < 5)


def tag(name, width, wide=False):
    c = Canvas(width, HEIGHT, oversampling=2)
    middle = width / 2
    right, bottom = width - 1, HEIGHT - 1
    whole = c.polygon((CORNER, 1), (width - CORNER, 1), (right, CORNER), (right, bottom), (1, bottom), (1, CORNER))
    hole = c.disc(middle, 17, 6.5)
    sheet = cut(whole, hole)
    bolts = [c.disc(x, y, 2.6) for x in (9, width - 9) for y in (HEIGHT - 9, 22)] if wide else []
    relief = union(c.ring(middle, 17, 8.6, 3.4), c.edge(c.shrunk(whole, 3.2), 1.3), *bolts)

    height = c.blurred(sheet, .8) * 2 + c.blurred(relief, .5) * 1.1 + .10 * c.noise(1.2, 4) + .5 * c.noise(22, 6)
    slope_y, slope_x = np.gradient(height * c.scale)
    light = np.clip(.5 - .30 * slope_x - .42 * slope_y, 0, 1.25)

    # Bare metal shows along the edges, and in a few scratches.
    edge = smoothstep(0, 1, 2 * c.blurred(cut(np.ones(c.shape, np.float32), sheet), 3.5))
    rubbed = edge * (.78 + .45 * c.noise(1.1, 9) + .3 * c.noise(5, 2)) + .4 * c.blurred(relief, .4) * c.noise(3, 1)
    worn = smoothstep(.38, .58, rubbed)
    worn = np.maximum(worn, .5 * smoothstep(2.9, 3.3, c.noise(.8, 11) + .5 * c.noise(9, 2)))
    dirt = smoothstep(.2, 2.2, c.noise(14, 8) + .6 * c.noise(2.5, 3)) * .28 + smoothstep(150, 250, c.y) * .15
    is_striped = stripes(c, HEIGHT - 20) if wide else np.zeros(c.shape)
    colour = np.where(is_striped[..., None] > 0, AMBER, PAINT) * (1 - dirt[..., None])
    colour = colour * (1 - worn[..., None]) + STEEL * .75 * worn[..., None]
    colour = np.clip(colour * (.45 + 1.1 * light[..., None]), 0, 1)
    c.paint(sheet, np.concatenate([colour, np.ones_like(light)[..., None]], -1))
    Image.fromarray(c.pixels()).save(paths.content(f"Texture/UI/Rewards/{name}.png"), optimize=True)


if __name__ == "__main__":
    tag("tag", 92)
    tag("tag_wide", 190, wide=True)
