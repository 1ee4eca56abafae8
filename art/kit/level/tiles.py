"""Seamless wall and ground textures. A painter returns colour and height, with rows running upwards."""
import numpy as np
from scipy.fft import irfft2, rfft2
from scipy.ndimage import fourier_gaussian, gaussian_filter

N = 1024
Y, X = np.mgrid[0:N, 0:N] / N


def soft(cells, seed, stretch=1.0):
    """Seamless noise with about that many bumps across, deviation 1."""
    spread = N / cells / 2.5
    spectrum = rfft2(np.random.default_rng(seed).standard_normal((N, N)))
    noise = irfft2(fourier_gaussian(spectrum, (spread * stretch, spread), N))
    return (noise - noise.mean()) / noise.std()


def clouds(cells, seed, octaves=5, stretch=1.0):
    return sum(soft(cells * 2 ** i, seed + i, stretch) * .55 ** i for i in range(octaves)) * .8


def step(a, b, x):
    t = np.clip((x - a) / (b - a), 0, 1)
    return t * t * (3 - 2 * t)


def mix(a, b, fraction):
    return a + (np.asarray(b, float) - a) * np.asarray(fraction)[..., None]


def shaded(colour, brightness):
    return np.asarray(colour) * brightness[..., None]


def cracks(cells, seed, width=.03):
    """Thin winding lines where two halves of a noise meet."""
    return step(width, 0, np.abs(clouds(cells, seed, 5))) * step(0, 1, soft(cells * .7, seed + 9))


def courses(rows, columns, seed, stagger=0.0):
    """Laid stones: each pixel's distance to the nearest joint, and a tone from 0 to 1 for its stone."""
    row = (Y * rows).astype(int)
    x = X * columns + stagger * (row % 2)
    edge = np.minimum((.5 - np.abs(x % 1 - .5)) * N / columns, (.5 - np.abs(Y * rows % 1 - .5)) * N / rows)
    return edge, np.random.default_rng(seed).random((rows, columns))[row, x.astype(int) % columns]


def plating(columns, rows, spacing, inset):
    """Staggered plates of a ship's side: their seams, and the rivets along them. Distances are in pixels."""
    x, y = (X * columns + (Y * rows).astype(int) * .5) % 1, Y * rows % 1
    across, up = np.minimum(x, 1 - x) * N / columns, np.minimum(y, 1 - y) * N / rows
    beside, along = np.where(across < up, (across, Y * N), (up, X * N))
    return step(4, 1.5, np.minimum(across, up)), step(6, 4, np.hypot(beside - inset, along % spacing - spacing / 2))


def embossed(colour, height):
    """Relief painted in as lit from above: under baked light it does the work of a normal map for nothing."""
    height = gaussian_filter(height, .8, mode="wrap")
    slope = np.roll(height, 1, 0) - np.roll(height, -1, 0) + (np.roll(height, 1, 1) - np.roll(height, -1, 1)) * .4
    hollow = height - gaussian_filter(height, 4, mode="wrap")
    return shaded(colour, np.clip(1 + slope * .45 + hollow * .25, .45, 1.4))


def brick():
    edge, tone = courses(32, 10, 1, stagger=.5)
    joint = step(3.6, 1.6, edge + soft(120, 1) * .7)
    colour = mix(np.array((.54, .35, .28)), (.40, .27, .24), step(.3, 1, tone))
    colour = mix(mix(colour, (.60, .46, .36), step(.88, .92, tone)), (.27, .22, .21), step(.07, .04, tone))
    colour = mix(shaded(colour, 1 + clouds(40, 5) * .06 + soft(300, 8) * .04), (.46, .44, .41), joint)
    colour = mix(colour, (.62, .60, .56), step(.8, 2.4, clouds(6, 15, 5, 1.6)) * .35)
    height = 1 - joint * .9 + soft(200, 3) * .07 + tone * .15
    return mix(colour, (.14, .13, .12), step(.1, 2, clouds(4, 11, 5, 2.5)) * .3), height


def plaster():
    """Old render, streaked by rain, fallen off in places."""
    colour = shaded((.70, .68, .63), 1 + clouds(6, 20) * .045 + soft(400, 20) * .025)
    colour = mix(colour, (.42, .40, .36), step(.2, 1.9, clouds(16, 27, 4, 6)) * .35)
    loose, split = clouds(5, 41, 7), cracks(5, 50)
    fallen, flaked = step(1.90, 1.94, loose), step(1.35, 1.39, loose)
    colour = mix(mix(colour, (.55, .54, .51), flaked * .8), (.26, .24, .21), split * .7)
    wall, wall_height = (np.tile(part[::2, ::2], (2, 2) + (1,) * (part.ndim - 2)) for part in brick())
    height = 2 - fallen * 1.2 - flaked * .5 + wall_height * fallen * .5 + clouds(50, 20) * .07 - split * .5
    return mix(colour, wall * .9, fallen), height


def asphalt():
    colour = shaded((.335, .335, .345), 1 + soft(520, 40) * .09 + soft(220, 41) * .05 + clouds(6, 42) * .06)
    split = np.maximum(cracks(3, 60, .022), cracks(7, 68, .03) * .7)
    colour = mix(colour, (.52, .51, .49), step(2.1, 2.8, soft(300, 44)) * .7)
    colour = mix(colour, (.42, .39, .34), step(.8, 2.2, clouds(7, 80)) * .4)
    return mix(colour, (.10, .095, .09), split * .85), soft(420, 40) * .12 - split * .9


def paving():
    edge, tone = courses(6, 6, 60)
    joint, split = step(4.5, 1.5, edge + soft(90, 60) * .8), cracks(5, 70)
    colour = shaded((.48, .47, .45), .88 + tone * .22 + clouds(12, 60) * .06 + soft(400, 60) * .04)
    colour = mix(mix(colour, (.16, .17, .13), joint * .85), (.17, .16, .14), split * .8)
    height = 1 - joint - split * .6 + tone * .35 + soft(300, 60) * .06
    return mix(colour, (.27, .25, .21), step(.4, 2, clouds(5, 80)) * .5), height


def setts():
    """Small worn stones of old squares, with dirt and moss between them."""
    edge, tone = courses(22, 15, 150, stagger=.5)
    joint = step(7, 1.5, edge + soft(120, 150) * 1.1)
    colour = shaded((.40, .395, .39), .74 + tone * .42 + clouds(9, 151) * .06 + soft(400, 152) * .05)
    colour = mix(colour, (.40, .33, .27), step(.82, .9, tone) * .5)
    colour = mix(colour, mix(np.array((.12, .115, .10)), (.15, .18, .09), step(0, 1.5, clouds(5, 155))), joint * .9)
    height = step(0, 15, edge) * 2.2 + tone * .5 + soft(260, 153) * .08
    return mix(colour, (.22, .20, .17), step(.5, 2, clouds(4, 160)) * .4), height


def earth():
    """Trodden soil with stones and dead grass."""
    grass, stones = clouds(9, 180, 5), step(1.7, 2.3, soft(170, 186))
    blades = soft(330, 187, 3) * .5 + soft(200, 188) * .5
    colour = shaded((.35, .30, .24), 1 + clouds(20, 182) * .1 + soft(420, 183) * .09)
    colour = mix(colour, shaded((.37, .35, .25), 1 + blades * .14), step(-.6, 1.2, grass + blades * .5) * .8)
    return mix(colour, (.50, .48, .45), stones * .8), stones * 1.4 + blades * step(-.6, 1.2, grass) * .45 + soft(260, 184) * .25


def water():
    """Dark, with small waves."""
    waves = clouds(14, 170, 4, .35)
    return shaded((.16, .21, .21), 1 + waves * .16 + clouds(4, 175) * .1), waves * .9


def concrete():
    colour = shaded((.60, .59, .565), 1 + clouds(8, 80) * .07 + soft(300, 80) * .04)
    colour = mix(colour, (.33, .31, .28), step(.1, 1.8, clouds(10, 87, 4, 4)) * .45)
    split, pits = cracks(4, 110), step(2.3, 2.9, soft(130, 82))
    return mix(colour, (.2, .19, .17), np.maximum(split * .7, pits * .5)), clouds(60, 80) * .1 - split * .6 - pits * .6


def glazed():
    """The white tiles of hospitals and butchers."""
    edge, tone = courses(12, 8, 90, stagger=.5)
    joint, missing = step(4, 2, edge), step(.022, .018, tone)
    colour = mix(shaded((.76, .79, .77), .93 + tone * .09 + clouds(8, 91) * .025), (.40, .39, .36), np.maximum(joint, missing))
    return mix(colour, (.42, .39, .30), step(.4, 2.2, clouds(9, 95, 4, 4)) * .4), 1 - np.maximum(joint, missing) * .7


def panels():
    """The clean walls of laboratories: enamelled sheets that have seen a few years, and worse."""
    edge, tone = courses(3, 4, 200)
    seam, screw = step(3.4, 1.2, edge), _screws(3, 4)
    scuffs = step(1.9, 2.6, soft(90, 203, .12)) * step(0, 1, clouds(4, 204))
    colour = shaded((.82, .835, .845), .96 + tone * .05 + clouds(5, 201) * .018)
    colour = mix(colour, (.62, .60, .55), step(.5, 2.4, clouds(16, 205, 4, 9)) * .4)
    colour = mix(mix(colour, (.50, .51, .52), scuffs * .5), (.25, .26, .28), np.maximum(seam, screw * .6))
    return colour, (1 - seam) * 2.4 + screw * .8


def _screws(rows, columns, inset=20):
    """Their heads, in the corners of each panel."""
    x, y = (np.minimum(place * N % pitch, pitch - place * N % pitch) for place, pitch in ((X, N / columns), (Y, N / rows)))
    return step(5, 3, np.hypot(x - inset, y - inset))


def planks():
    edge, tone = courses(1, 8, 100)
    joint, grain = step(6, 2, edge), clouds(60, 100, 4, 14)
    colour = mix(shaded((.56, .45, .33), .76 + tone * .4 + grain * .11), (.43, .42, .40),
                 step(.1, 1.5, clouds(5, 109, 4, 3)) * .6)
    return mix(colour, (.09, .075, .06), joint), (1 - joint) * 1.2 + grain * .14


def cloth():
    weave, folds = np.sin(X * np.pi * 180) * np.sin(Y * np.pi * 180), clouds(7, 130, 3, 3).T
    colour = shaded((.72, .70, .66), 1 + weave * .05 + folds * .07)
    return mix(colour, (.36, .32, .26), step(.2, 2, clouds(5, 135)) * .5), folds * 3


def painted_metal():
    rust = clouds(7, 126, 6, 1.8)
    runs, bare = step(.3, 1.2, clouds(14, 140, 4, 7) * .5 + rust * .6), step(1.15, 1.3, rust)
    colour = mix(shaded((.72, .73, .73), 1 + clouds(6, 120) * .05), (.52, .43, .34), runs * .5)
    return mix(mix(colour, (.46, .33, .24), bare), (.31, .22, .17), step(1.5, 2, rust)), -bare * .4


def corrugated():
    colour, height = painted_metal()
    wave = np.sin(Y * np.pi * 32)
    return shaded(colour, .88 + wave * .10), height + wave * 4


# name: painter, the units that one tile covers, size of the texture
TILES = {
    "brick": (brick, 5.2, 1024), "plaster": (plaster, 10.4, 1024), "asphalt": (asphalt, 9.5, 1024),
    "paving": (paving, 6.5, 1024), "panels": (panels, 10.4, 1024),
    "setts": (setts, 7.5, 1024), "concrete": (concrete, 5.5, 512), "glazed": (glazed, 4.4, 512), "water": (water, 14, 512),
    "earth": (earth, 9, 1024), "planks": (planks, 3.2, 512), "cloth": (cloth, 3, 256),
    "painted_metal": (painted_metal, 5, 512), "corrugated": (corrugated, 5, 512)}
