"""A supersampled drawing surface for interface sprites. Measures are interface units, from the top left."""
import math

import numpy as np
from PIL import Image, ImageColor, ImageDraw
from scipy import ndimage

DENSITY = 2  # pixels of the atlas for one unit
OVERSAMPLING = 4
WHITE = "#ffffff"


def rgba(colour):
    return np.array(ImageColor.getcolor(colour, "RGBA"), np.float32) / 255


def around(x, y, radius, degrees):
    """The point at that angle, clockwise from twelve o'clock."""
    return x + radius * math.sin(math.radians(degrees)), y - radius * math.cos(math.radians(degrees))


def smoothstep(low, high, value):
    t = np.clip((value - low) / (high - low), 0, 1)
    return t * t * (3 - 2 * t)


def union(*masks):
    return np.maximum.reduce(masks)


def cut(mask, *holes):
    return mask * (1 - union(*holes))


class Canvas:
    """Shapes are masks (arrays from 0 to 1); `paint` lays colour through them."""

    def __init__(self, width, height, border=None, oversampling=OVERSAMPLING, density=DENSITY):
        self.width, self.height, self.border, self.density = width, height, border, density
        self.scale = density * oversampling
        self.shape = (height * self.scale, width * self.scale)
        self.y, self.x = (np.indices(self.shape, np.float32) + 0.5) / self.scale
        self.premultiplied = np.zeros(self.shape + (4,), np.float32)

    def polygon(self, *points):
        image = Image.new("L", self.shape[::-1])
        ImageDraw.Draw(image).polygon([(x * self.scale - 0.5, y * self.scale - 0.5) for x, y in points], fill=255)
        return np.asarray(image, np.float32) / 255

    def box(self, left, top, right, bottom, radius=0.0):
        dx = np.maximum(np.maximum(left + radius - self.x, self.x - right + radius), 0)
        dy = np.maximum(np.maximum(top + radius - self.y, self.y - bottom + radius), 0)
        return (np.hypot(dx, dy) <= radius).astype(np.float32)

    def distance(self, x, y):
        return np.hypot(self.x - x, self.y - y)

    def disc(self, x, y, radius, radius_y=None):
        return (np.hypot((self.x - x) / radius, (self.y - y) / (radius_y or radius)) <= 1).astype(np.float32)

    def ring(self, x, y, radius, width, start=0, end=360):
        angle = np.degrees(np.arctan2(self.x - x, y - self.y))
        return ((abs(self.distance(x, y) - radius) <= width / 2) & ((angle - start) % 360 <= end - start)).astype(np.float32)

    def line(self, width, *points):
        mask = np.zeros(self.shape, bool)
        for (ax, ay), (bx, by) in zip(points, points[1:]):
            dx, dy = bx - ax, by - ay
            along = np.clip(((self.x - ax) * dx + (self.y - ay) * dy) / (dx * dx + dy * dy), 0, 1)
            mask |= np.hypot(self.x - ax - along * dx, self.y - ay - along * dy) <= width / 2
        return mask.astype(np.float32)

    def star(self, x, y, outer, inner, points=5):
        return self.polygon(*[around(x, y, inner if i % 2 else outer, i * 180 / points) for i in range(points * 2)])

    def grown(self, mask, units):
        return (ndimage.distance_transform_edt(mask < 0.5) <= units * self.scale).astype(np.float32)

    def shrunk(self, mask, units):
        inside = ndimage.distance_transform_edt(np.pad(mask, 1) >= 0.5)[1:-1, 1:-1]
        return (inside > units * self.scale).astype(np.float32)

    def edge(self, mask, units):
        return cut(mask, self.shrunk(mask, units))

    def blurred(self, mask, units):
        return ndimage.gaussian_filter(mask, units * self.scale)

    def noise(self, grain, seed):
        """Smooth noise with mean 0 and deviation 1."""
        field = self.blurred(np.random.default_rng(seed).standard_normal(self.shape).astype(np.float32), grain)
        return (field - field.mean()) / field.std()

    def gradient(self, along, *stops):
        """Colours by position: `along` is self.x, self.y or any field, a stop is (position, colour)."""
        positions = [position for position, _ in stops]
        colours = np.array([rgba(colour) for _, colour in stops])
        return np.stack([np.interp(along, positions, colours[:, channel]) for channel in range(4)], -1)

    def paint(self, mask, colour=WHITE):
        colour = rgba(colour) if isinstance(colour, str) else colour
        alpha = (mask * colour[..., 3])[..., None]
        self.premultiplied *= 1 - alpha
        self.premultiplied[..., :3] += colour[..., :3] * alpha
        self.premultiplied[..., 3:] += alpha
        return self

    def turn(self, degrees):
        self.premultiplied = ndimage.rotate(self.premultiplied, -degrees, reshape=False, order=1)
        return self

    def outline(self, units=1.0, colour="#05070ad0"):
        """Puts a dark rim behind what is painted, so that it reads on any ground."""
        painted = self.premultiplied
        self.premultiplied = np.zeros_like(painted)
        self.paint(self.grown(painted[..., 3], units), colour)
        self.premultiplied = painted + self.premultiplied * (1 - painted[..., 3:])
        return self

    def pixels(self):
        factor = self.scale // self.density
        small = self.premultiplied.reshape(self.height * self.density, factor, self.width * self.density, factor, 4).mean((1, 3))
        small[..., :3] /= np.maximum(small[..., 3:], 1e-5)
        # Clear pixels take the nearest colour, or filtering would darken the edges.
        rows, columns = ndimage.distance_transform_edt(small[..., 3] < 1 / 255, return_distances=False, return_indices=True)
        small[..., :3] = small[rows, columns, :3]
        return np.round(np.clip(small, 0, 1) * 255).astype(np.uint8)
