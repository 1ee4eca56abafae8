"""How the shop shows its wares: on a pool of warm light, all on one baseline, with nothing round them."""
import bpy
import numpy as np
from mathutils import Vector
from PIL import Image
from scipy.ndimage import gaussian_filter

from assets.goods._studio import faded, photograph

LAMP = 1, .66, .27
BASELINE = .90              # how far down things stand
SHADES = 64                 # of a colour: compressed textures keep no more, and files get smaller
THING = .6                  # the cover from which a pixel is no shadow


def cleared():
    """An empty scene. Meshes stay, for the next picture."""
    for ob in list(bpy.data.objects):
        bpy.data.objects.remove(ob)


def lamp(place, colour, watts, size=.2, aim=(0, 0, 0)):
    """A light besides those of the studio."""
    data = bpy.data.lights.new("accent", "AREA")
    data.color, data.energy, data.size = colour, watts, size
    ob = bpy.data.objects.new("accent", data)
    bpy.context.collection.objects.link(ob)
    ob.visible_camera = False
    ob.location, ob.rotation_euler = place, Vector(np.subtract(place, aim)).to_track_quat("Z", "Y").to_euler()


def displayed(things, path, size, pool=LAMP, shine=0, fills=False, **view):
    """A photograph over its pool of light. shine lets bright things glow by so much. Returns it without the pool."""
    photograph(things, path, size=size, **view)
    bare = _calmed(_standing(Image.open(path).convert("RGBa"), fills))
    height, width = bare.shape[:2]
    y, x = np.mgrid[0:height, 0:width]
    back = np.clip(_depth(things, view.get("yaw", 25), view.get("pitch", 16)) / 2, .05, .10)
    far = np.hypot((x / width - .5) / .5, (y / height - BASELINE + back) / .185)
    light = .78 * _smooth(np.clip(1 - far, 0, 1))
    if shine:
        bare = _glowing(bare, shine)
    _saved(_ending(_over(bare, np.dstack([light[..., None] * pool, light]))), path)
    return bare


def sign(bare, path, size):
    """The thing alone, as large as it fits."""
    (top, bottom), (left, right) = (np.flatnonzero(_solid(bare).any(axis))[[0, -1]] + (-2, 3) for axis in (1, 0))
    cut = Image.fromarray((np.clip(bare, 0, 1) * 255).round().astype(np.uint8), "RGBa").crop((left, top, right, bottom))
    scale = min(size[0] / cut.width, size[1] / cut.height)
    small = cut.resize((round(cut.width * scale), round(cut.height * scale)), Image.LANCZOS).convert("RGBA")
    whole = Image.new("RGBA", size)
    whole.paste(small, ((size[0] - small.width) // 2, size[1] - small.height))
    faded(whole).save(path, optimize=True)


def _ending(picture):
    """Light and shadows fade out before the picture does."""
    height, width = picture.shape[:2]
    rows, columns = (np.minimum(np.arange(size), np.arange(size)[::-1]) / width for size in (height, width))
    inside = _smooth(np.clip(np.minimum(rows[:, None], columns) / .08, 0, 1))
    return picture * np.where(picture[..., 3] < .97, inside, 1)[..., None]


def _saved(picture, path):
    cover = picture[..., 3:]
    colour = np.round(picture[..., :3] / np.maximum(cover, 1e-4) * SHADES) / SHADES * (cover > 0)
    Image.fromarray((np.clip(np.dstack([colour, cover]), 0, 1) * 255).round().astype(np.uint8)).save(path, optimize=True)


def _smooth(share):
    return share * share * (3 - 2 * share)


def _depth(things, yaw, pitch):
    """How high the ground under them is in the picture, as a share of their width or height."""
    corners = np.array([ob.matrix_world @ vertex.co for ob in things for vertex in ob.data.vertices])
    turn, rise = np.radians((yaw, pitch))
    ways = (np.cos(turn), np.sin(turn), 0), (-np.sin(turn), np.cos(turn), 0), (0, 0, 1)
    wide, deep, high = (np.ptp(corners @ way) for way in ways)
    return deep * np.sin(rise) / max(wide, high)


def _solid(picture):
    """All but shadows."""
    return (picture[..., 3] > THING) & (picture[..., :3].max(-1) > .04)


def _standing(photo, fills):
    """On the baseline, and as large as there is room if it fills the picture."""
    rows, columns = (np.flatnonzero(_solid(_values(photo)).sum(axis) > 2)[[0, -1]] for axis in (1, 0))
    (width, height), scale, middle = photo.size, 1, photo.width / 2
    if fills:
        scale, middle = min(.95 * width / np.ptp(columns), .87 * height / np.ptp(rows)), columns.mean()
    corner = middle - width / 2 / scale, rows[1] - round(height * BASELINE) / scale
    return _values(photo.transform(photo.size, Image.Transform.AFFINE, (1 / scale, 0, corner[0], 0, 1 / scale, corner[1]),
                                   Image.Resampling.BICUBIC))


def _calmed(picture):
    """Soft shadows without their grain."""
    shadow = (picture[..., :3].max(-1) < .03) & (picture[..., 3] < .97)
    weight = gaussian_filter(shadow.astype(float), 3)
    smooth = gaussian_filter(picture[..., 3] * shadow, 3) / np.maximum(weight, 1e-3)
    picture[shadow] = 0
    picture[..., 3] += smooth * shadow
    return picture


def _values(image):
    return np.asarray(image, float) / 255


def _over(upper, lower):
    return upper + lower * (1 - upper[..., 3:])


def _glowing(picture, strength):
    bright = np.clip(picture[..., :3] - .45, 0, 1) * picture[..., 3:]
    total = 0
    for reach in (.012, .045):
        total = total + gaussian_filter(bright, (reach * len(picture),) * 2 + (0,)) * strength
    light = np.clip(total, 0, 1)
    cover = picture[..., 3:] + (1 - picture[..., 3:]) * light.max(-1, keepdims=True)
    return np.concatenate([picture[..., :3] + light * (1 - picture[..., :3]), cover], -1)
