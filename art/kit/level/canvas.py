"""A small image to paint on. Places are given from the lower left, in fractions of its size unless it has a span."""
import numpy as np
from PIL import Image, ImageColor, ImageDraw, ImageFilter, ImageFont
from scipy.ndimage import gaussian_filter

from .tiles import mix, step

# From the package fonts-urw-base35.
BLOCK, NARROW = "NimbusSans-Bold.otf", "NimbusSansNarrow-Bold.otf"
SERIF, SPRAYED = "URWBookman-Demi.otf", "URWGothic-DemiOblique.otf"
OVERSAMPLING = 2


class Canvas:
    def __init__(self, width, height, colour, span=(0, 0, 1, 1), seed=0):
        self.size, self.span, self.rng = (width, height), span, np.random.default_rng((seed, width, height))
        self._use(Image.new("RGB", (width * OVERSAMPLING, height * OVERSAMPLING), colour))

    def rect(self, box, colour):
        self._pen.rectangle(self._box(box), colour)

    def frame(self, box, colour, pixels):
        self._pen.rectangle(self._box(box), outline=colour, width=round(pixels * OVERSAMPLING))

    def oval(self, box, colour):
        self._pen.ellipse(self._box(box), colour)

    def disc(self, x, y, radius, colour):
        self.oval((x - radius, y - radius, x + radius, y + radius), colour)

    def polygon(self, points, colour):
        self._pen.polygon([self._pixel(*point) for point in points], colour)

    def line(self, points, colour, pixels=1.0):
        self._pen.line([self._pixel(*point) for point in points], colour, round(pixels * OVERSAMPLING), "curve")

    def fade(self, box, bottom, top):
        x0, y0, x1, y1 = map(round, self._box(box))
        column = np.linspace(ImageColor.getrgb(top), ImageColor.getrgb(bottom), y1 - y0).astype("u1")
        self._image.paste(Image.fromarray(column[:, None]).resize((x1 - x0, y1 - y0)), (x0, y0))

    def text(self, text, box, colour, font=BLOCK, halo=None):
        """As tall as the box, and squeezed if it would be wider."""
        face = ImageFont.truetype(font, 120)
        letters = Image.new("L", (120 * len(text) + 40, 200))
        ImageDraw.Draw(letters).text((20, 20), text, 255, face)
        letters = letters.crop(letters.getbbox())
        x0, y0, x1, y1 = self._box(box)
        width = min(x1 - x0, letters.width * (y1 - y0) / letters.height * 1.15)
        mask = Image.new("L", self._image.size)
        mask.paste(letters.resize((round(width), round(y1 - y0)), Image.LANCZOS), (round((x0 + x1 - width) / 2), round(y0)))
        if halo:
            self._image.paste(halo, mask=mask.filter(ImageFilter.GaussianBlur(12)).point(lambda value: min(value * 2, 255)))
        self._image.paste(colour, mask=mask)

    def noise(self, grain, stretch=1.0, octaves=3):
        """Blotches of about `grain` pixels with finer ones on them, deviation 1."""
        total = 0
        for octave in range(octaves):
            spread = grain / 2.5 ** octave
            layer = gaussian_filter(self.rng.standard_normal(self.size[::-1]), (spread * stretch, spread), mode="wrap")
            total = total + layer / layer.std() * .55 ** octave
        return total / total.std()

    def cover(self, colour, fraction):
        """Mixes a colour in; `fraction` holds one value for each pixel, rows from the top."""
        mask = Image.fromarray((np.clip(fraction, 0, 1) * 255).astype("u1")).resize(self._image.size, Image.BILINEAR)
        self._image.paste(colour, mask=mask)

    def weathered(self, amount=1.0):
        """The finished pixels: faded, with rain streaks and dirt."""
        pixels = self.pixels() * (1 + self.noise(5) * .03 * amount + self.noise(.9) * .02 * amount)[..., None]
        pixels = mix(pixels, pixels.mean(2, keepdims=True), .2 * amount)
        streaks = step(-.3, 2.4, self.noise(2.5, 9) * .6 + self.noise(16) * .7)
        return mix(pixels, (.13, .115, .095), streaks * .42 * amount)

    def pixels(self):
        return np.asarray(self._image.resize(self.size, Image.LANCZOS)) / 255

    def mirror(self):
        self._use(self._image.transpose(Image.FLIP_LEFT_RIGHT))

    def _use(self, image):
        self._image, self._pen = image, ImageDraw.Draw(image)

    def _pixel(self, x, y):
        x0, y0, x1, y1 = self.span
        return (x - x0) / (x1 - x0) * self._image.width, (y1 - y) / (y1 - y0) * self._image.height

    def _box(self, box):
        (x0, y0), (x1, y1) = self._pixel(*box[:2]), self._pixel(*box[2:])
        return min(x0, x1), min(y0, y1), max(x0, x1), max(y0, y1)
