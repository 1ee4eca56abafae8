"""Packs a mesh's UV islands into a rectangle of the texture: the largest first, each into the first gap that fits."""
import bmesh
import numpy as np
from PIL import Image, ImageDraw
from scipy.ndimage import binary_dilation
from scipy.signal import fftconvolve

from .. import bake

CELL = 4
QUARTER_TURNS = [np.linalg.matrix_power(np.array([[0, 1], [-1, 0]]), n) for n in range(4)]


def pack(ob, rectangle, size, texel_density):
    """rectangle: left, bottom, width, height in texels of a texture size wide; texel_density(centre): how many an island gets."""
    left, bottom, width, height = rectangle
    mesh = bmesh.new()
    mesh.from_mesh(ob.data)
    layer = mesh.loops.layers.uv.active
    islands = list(bake.islands(mesh, layer))
    centres = [np.mean([face.calc_center_median() for face in island], 0) for island in islands]
    shapes = [_true_to_size(island, layer) * texel_density(centre) for island, centre in zip(islands, centres)]
    scale = np.sqrt(.74 * width * height / sum(map(_area, shapes))) / CELL
    while not (placed := _place_all([shape * scale for shape in shapes], height // CELL, width // CELL)):
        scale *= .96
    for index, island in enumerate(islands):
        for loop, uv in zip((loop for face in island for loop in face.loops), placed[index]):
            loop[layer].uv = (uv * CELL + (left, bottom)) / size
    mesh.to_mesh(ob.data)
    mesh.free()


def _true_to_size(island, layer):
    """The island's corners in metres. A scrap that the unwrapper drew out to a needle is kept short."""
    shape = np.array([loop[layer].uv for face in island for loop in face.loops])
    extent = np.linalg.norm(np.ptp([vertex.co for face in island for vertex in face.verts], axis=0))
    by_area = np.sqrt(sum(face.calc_area() for face in island) / (_area(shape) + 1e-12))
    return shape * min(by_area, 2 * extent / (np.ptp(shape, axis=0).max() + 1e-9))


def _area(corners):
    a, b, c = corners[0::3], corners[1::3], corners[2::3]
    return np.abs(np.cross(b - a, c - a)).sum() / 2


def _place_all(shapes, rows, columns):
    """Index -> placed shape, or None if they do not fit."""
    taken, placed = np.zeros((rows, columns), np.float32), {}
    for index in sorted(range(len(shapes)), key=lambda i: -np.ptp(shapes[i], axis=0).prod()):
        turns = QUARTER_TURNS if _area(shapes[index]) > 40 else QUARTER_TURNS[:1]
        options = [option for turn in turns if (option := _first_gap(shapes[index] @ turn, taken))]
        if not options:
            return None
        _, row, column, stamp, shape = min(options, key=lambda option: option[0])
        taken[row:row + stamp.shape[0], column:column + stamp.shape[1]] += stamp
        placed[index] = shape + (column, row)
    return placed


def _first_gap(shape, taken):
    """(how far right it reaches, row, column, its cells, the shape from their corner), or None."""
    shape = shape - shape.min(0) + 1
    stamp = _stamp(shape)
    if np.greater(stamp.shape, taken.shape).any():
        return None
    columns, rows = np.nonzero(fftconvolve(taken, stamp[::-1, ::-1], mode="valid").T < .5)
    return (columns[0] + stamp.shape[1], rows[0], columns[0], stamp, shape) if len(rows) else None


def _stamp(shape):
    stamp = Image.new("L", tuple(shape.max(0).astype(int) + 2))
    pen = ImageDraw.Draw(stamp)
    for triangle in shape.reshape(-1, 6).tolist():
        pen.polygon(triangle, fill=1, outline=1)
    return binary_dilation(np.array(stamp)).astype(np.float32)
