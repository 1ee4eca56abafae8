"""What only the subway is made of: bevelled tiles, a floor of stone chips, iron rings, old stones between the rails, and the
enamel of its trains."""
import numpy as np
from scipy.spatial import cKDTree

from kit.level.own_tile import OwnTile
from kit.level.surfaces import METAL_TAG, Surface
from kit.level.tiles import N, X, Y, clouds, courses, cracks, mix, shaded, soft, step

BEVELLED, DADO, TERRAZZO, BALLAST = (Surface(name) for name in ("bevelled", "dado", "terrazzo", "ballast"))
TUBBING, LIVERY, LINING, TREADS, CINDERS = (Surface(name, METAL_TAG)
                                            for name in ("tubbing", "livery", "lining", "treads", "cinders"))


def _laid(rows, columns, seed, tone_of):
    """Glazed tiles in running bond, with a bevel; some have fallen off the mortar."""
    edge, tone = courses(rows, columns, seed, stagger=.5)
    joint, missing = step(3.4, 1.6, edge), step(.026, .022, tone + step(.4, 2, clouds(3, seed + 1)) * -.02)
    bevel = step(11, 5, edge)
    crazed = cracks(9, seed + 2, .012) * .4
    colour = shaded(tone_of(tone), 1 + clouds(7, seed + 3) * .05 + soft(300, seed + 4) * .02 - bevel * .10)
    colour = mix(colour, (.10, .095, .085), np.maximum(joint * .9, crazed))
    mortar = shaded((.27, .25, .22), 1 + soft(160, seed + 5) * .10)
    return mix(colour, mortar, missing), step(2, 11, edge) * 2.4 * (1 - missing) - joint * .5


def bevelled():
    """Cream once; under ninety years of lamps, smoke and hands the colour of old teeth."""
    colour, height = _laid(18, 9, 701, lambda tone: mix(np.full((N, N, 3), (.435, .41, .345)), (.38, .345, .275), tone))
    colour = mix(colour, (.19, .17, .14), step(.0, 1.9, clouds(5, 710, 5, 3)) * .62)
    return mix(colour, (.27, .19, .12), step(1.1, 2.2, clouds(12, 715, 4, 7)) * .5), height


def dado():
    """Bottle green, for the height at which people lean."""
    colour, height = _laid(18, 9, 721, lambda tone: mix(np.full((N, N, 3), (.125, .235, .225)), (.09, .175, .185), tone))
    colour = mix(colour, (.105, .10, .085), step(.2, 2, clouds(5, 730, 5, 2)) * .6)
    return mix(colour, (.30, .31, .27), step(1.3, 2.3, clouds(14, 735, 4, 8)) * .45), height


def terrazzo():
    """Stone chips in dark cement between strips of brass, trodden dull."""
    across, up = np.minimum(X * 3 % 1, 1 - X * 3 % 1) * N / 3, np.minimum(Y * 3 % 1, 1 - Y * 3 % 1) * N / 3
    strip, cell = step(4.4, 3, np.minimum(across, up)), ((X * 3).astype(int) + (Y * 3).astype(int)) % 2
    pale, dark, red = (step(low, low + .35, soft(grain, seed)) for low, grain, seed in
                       ((1.15, 210, 741), (1.2, 170, 742), (1.75, 190, 743)))
    colour = mix(np.full((N, N, 3), (.305, .30, .28)), (.225, .245, .245), cell)
    colour = mix(mix(mix(colour, (.47, .45, .40), pale * .7), (.13, .135, .14), dark * .7), (.36, .21, .17), red * .7)
    colour = shaded(colour, 1 + clouds(6, 744) * .06)
    colour = mix(colour, (.165, .15, .13), step(.1, 2, clouds(4, 745)) * .6)
    split = np.maximum(cracks(3, 750, .014), cracks(6, 755, .014) * .6)
    colour = mix(mix(colour, (.36, .29, .17), strip * .8), (.07, .065, .06), split * .9)
    return colour, -split * 1.6 + strip * .4 + soft(300, 746) * .05


def tubbing():
    """Rings of cast iron, bolted together; lime and rust weep from their joints."""
    across, up = np.minimum(X * 4 % 1, 1 - X * 4 % 1) * N / 4, np.minimum(Y * 2 % 1, 1 - Y * 2 % 1) * N / 2
    flange = step(24, 18, np.minimum(across, up))
    joint = step(3.5, 1.5, np.minimum(across, up))
    beside, along = np.where(across < up, (across, Y * N), (up, X * N))
    bolt = step(8, 5.5, np.hypot(beside - 12, along % 64 - 32))
    rust, lime = clouds(7, 761, 5, 1.6), step(.9, 2.1, clouds(11, 762, 4, 8))
    colour = shaded((.275, .275, .27), 1 + clouds(9, 763) * .07 + soft(260, 764) * .05)
    colour = mix(colour, (.30, .205, .145), step(.3, 1.9, rust + flange * .35) * .55)
    colour = mix(colour, (.47, .455, .41), lime * .5)
    colour = mix(colour, (.10, .095, .09), step(.2, 2, clouds(4, 765)) * .6)
    return mix(colour, (.06, .055, .05), joint * .9), flange * 3 + bolt * 2.2 - joint * 2 + soft(200, 766) * .12


def ballast():
    """Sharp stones, black with oil and the dust of brakes."""
    middles = np.random.default_rng(770).random((2600, 2))
    distances, nearest = cKDTree(middles, boxsize=1).query(np.stack([X, Y], -1), k=2)
    gap, tone = (distances[..., 1] - distances[..., 0]) * N, np.random.default_rng(771).random(2600)[nearest[..., 0]]
    between = step(6, 1.5, gap + soft(160, 772))
    colour = shaded((.275, .285, .295), .72 + tone * .52 + soft(320, 774) * .07)
    colour = mix(colour, (.25, .165, .115), step(.3, 1.8, clouds(5, 775)) * .55)
    colour = mix(colour, (.13, .12, .11), step(.4, 2, clouds(4, 776)) * .6)
    return mix(colour, (.06, .055, .05), between * .9), np.minimum(gap, 14) * .22 + tone * 1.2 - between


def livery():
    """A carriage's side, 5 units high from its hem: yellow below the windows, ivory above, plates with rivets, grime."""
    y = (Y * 5 + .5) % 5 - .5                                   # above the carriage's floor, from -.5 to 4.5
    plate = np.minimum(X * 3 % 1, 1 - X * 3 % 1) * N / 3
    row = np.minimum(np.abs(y - 1.62), np.abs(y - 4.1)) * N / 5
    seam = np.maximum(step(3.2, 1.2, plate), step(3.2, 1.2, row))
    rivet = step(4.4, 3, np.hypot(np.where(plate < row, plate, row) - 11, np.where(plate < row, Y * N, X * N) % 34 - 17))
    upper = step(1.6, 1.62, y) * step(4.12, 4.1, y)
    colour = mix(np.full((N, N, 3), (.43, .325, .135)), (.40, .385, .33), upper)
    colour = mix(colour, (.10, .17, .17), step(.09, .075, np.abs(y - 1.40)))
    colour = shaded(colour, 1 + clouds(5, 781) * .07 + soft(300, 782) * .03)
    rust = clouds(9, 783, 5, 1.8)
    runs = step(.2, 1.7, clouds(18, 784, 4, 9) + rust * .3)
    dirty = np.clip(step(2.6, -.6, y + clouds(6, 785) * .5) * .75 + runs * .5, 0, .9)
    colour = mix(colour, (.135, .115, .095), dirty)
    bare = step(1.6, 1.72, rust + step(40, 4, plate) * .5 + soft(90, 786) * .15)
    return mix(mix(colour, (.25, .17, .125), bare), (.06, .05, .045), seam * .7), (1 - seam) * 1.2 + rivet * 1.8 - bare * .6


def lining():
    """Inside a carriage: sheets with a fine pattern between strips of aluminium, scratched by everybody with a key."""
    across, up = np.minimum(X * 2 % 1, 1 - X * 2 % 1) * N / 2, np.minimum(Y * 2 % 1, 1 - Y * 2 % 1) * N / 2
    strip = step(15, 11, np.minimum(across, up))
    screw = step(7, 5, np.hypot(np.minimum(across, up), np.where(across < up, Y * N, X * N) % 128 - 64))
    figure = step(.24, .2, np.abs(X * 32 % 1 - .5) + np.abs(Y * 32 % 1 - .5))
    keys = np.maximum(cracks(4, 791, .012), step(2, 2.4, soft(60, 792, .08)) * .6) * step(0, 1, clouds(4, 793))
    colour = mix(np.full((N, N, 3), (.30, .345, .335)), (.20, .255, .255), figure * .8)
    colour = mix(shaded(colour, 1 + clouds(6, 794) * .08), (.52, .53, .50), keys * .7)
    colour = mix(colour, (.17, .145, .115), step(.1, 1.8, clouds(6, 795, 5, 2)) * .65)
    colour = mix(mix(colour, (.40, .405, .395), strip), (.14, .14, .135), screw)
    return colour, strip * 2 + screw - keys * .3


def treads():
    """The ribs of an escalator's steps, polished by soles, with what they have ground into the grooves."""
    rib = step(-.15, .35, np.cos(X * 2 * np.pi * 20))
    worn, dirt = step(-.4, 1.6, clouds(4, 801)), step(-.2, 1.6, clouds(6, 802, 5, 2))
    colour = mix(np.full((N, N, 3), (.13, .15, .175)), (.29, .35, .41), rib)
    colour = mix(colour, (.45, .52, .59), rib * worn * .6)
    colour = mix(shaded(colour, 1 + soft(200, 803) * .08), (.15, .14, .13), dirt * .4)
    return colour, rib * 2.4 - dirt * .3


def cinders():
    """Burnt to lumps, which still glow where two of them touch. It is seen by its own light."""
    middles = np.random.default_rng(811).random((420, 2))
    distances, nearest = cKDTree(middles, boxsize=1).query(np.stack([X, Y], -1), k=2)
    gap, tone = ((distances[..., 1] - distances[..., 0]) * N + soft(90, 812) * 3,
                 np.random.default_rng(813).random(420)[nearest[..., 0]])
    alive = step(-.2, 1.3, clouds(4, 814))
    heat = step(16, 0, gap) * alive
    colour = mix(np.full((N, N, 3), (.035, .032, .033)), (.085, .080, .078), step(.7, 1, tone) * (1 - alive))
    colour = mix(colour, (.30, .035, .008), np.maximum(heat, alive * tone * .35))
    return mix(colour, (.95, .30, .05), step(.45, 1, heat)), step(0, 20, gap) * 1.5


def tiles():
    return {"bevelled": OwnTile(bevelled, 4.6), "dado": OwnTile(dado, 4.6), "terrazzo": OwnTile(terrazzo, 6.6, 768),
            "tubbing": OwnTile(tubbing, 7, 768), "ballast": OwnTile(ballast, 5.6), "livery": OwnTile(livery, 5, 640),
            "lining": OwnTile(lining, 3.4),
            "treads": OwnTile(treads, 2.6, 256), "cinders": OwnTile(cinders, 2.2, 256)}
