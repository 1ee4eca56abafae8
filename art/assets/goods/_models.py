"""Finished models of the game, as things to be photographed."""
from functools import cache

import bpy
import numpy as np
from mathutils import Matrix
from PIL import Image, ImageDraw
from scipy.ndimage import binary_dilation, gaussian_filter

from kit import paths
from sheet.model import Model

STANDING = np.array(((1, 0, 0), (0, 0, -1), (0, 1, 0)))     # a file's axes to ours: it faces -y
AIMED = np.array(((0, 0, 1), (1, 0, 0), (0, 1, 0)))         # its muzzle towards +x, its right side towards -y

# Where models bear words, which pictures of the shop do without: corners of boxes.
WORDS = {
    "ammobox": [((-.150, -.09, .030), (.040, -.07, .112)), ((-.170, -.06, .040), (-.145, .06, .090))],
    "bloodbox": [((-.150, -.09, .020), (.150, -.055, .094))],
    "boxcopper": [((-.100, -.23, .055), (.100, -.19, .190))],
    "boxsilver": [((-.080, -.23, .066), (.080, -.19, .146))],
    "grenade": [((-.020, -.05, .006), (.020, -.02, .022))],
    "hongbao": [((-.0165, -.02, .037), (.0165, 0, .071))],
    "yuebing": [((-.0275, .0145, .0280), (.0035, .0455, .0340))],
    "Death": [((.708, -.157, -.074), (.744, -.143, -.056))],
    "SELVA": [((.326, -.04, -.117), (.386, .04, -.093))],
}

RAISED = {"yuebing": ((-.0245, .0175, .0285), (.0005, .0425, .0302))}          # a character that is pressed flat, too


@cache
def good(name, open_by=None, without=()):
    """A thing of Models/Items. open_by: the moment of its clip OPEN; without: corners of boxes whose faces are left out."""
    model = Model(paths.ROOT / f"content/Models/Items/{name}.glb")
    pose = None if open_by is None else model.clips["OPEN"].at(open_by)
    return _mesh(name, model, model.pieces(pose), STANDING, words=WORDS.get(name, ()), without=without)


@cache
def prop(name):
    model = Model(paths.ROOT / f"content/Models/Props/{name}.glb")
    return _mesh(name, model, model.pieces(), STANDING)


@cache
def gun(name, skin=1):
    """One weapon in one of its skins, its middle in the origin."""
    model = Model(paths.ROOT / f"content/bundles/{name}/{name}_Hand.glb")
    piece = max(model.pieces(), key=lambda piece: len(piece.positions))         # the others mark muzzle and shells
    colours = Image.open(paths.ROOT / f"content/bundles/{name}/{name}_{skin}.jpg")
    data = _mesh(name, model, [piece], AIMED, colours, WORDS.get(name, ()))
    corners = np.array([vertex.co for vertex in data.vertices])
    data.transform(Matrix.Translation(-(corners.min(0) + corners.max(0)) / 2))
    return data


def _mesh(name, model, pieces, axes, skin=None, words=(), without=()):
    points = np.concatenate([piece.positions for piece in pieces]) @ axes.T
    if name in RAISED:
        low, high = RAISED[name]
        points[(points > low).all(1) & (points[:, :2] < high[:2]).all(1), 2] = high[2]
    normals = np.concatenate([piece.normals for piece in pieces]) @ axes.T
    uvs = np.concatenate([piece.uvs for piece in pieces])
    starts = np.cumsum([0, *(len(piece.positions) for piece in pieces)])
    faces = np.concatenate([piece.indices.reshape(-1, 3) + start for piece, start in zip(pieces, starts)])
    for low, high in without:
        faces = faces[~((points[faces] > low) & (points[faces] < high)).all((1, 2))]
    data = bpy.data.meshes.new(name)
    data.from_pydata(points.tolist(), [], faces.tolist())
    data.uv_layers.new().data.foreach_set("uv", (uvs * (1, -1) + (0, 1))[faces].ravel())
    data.polygons.foreach_set("use_smooth", [True] * len(faces))
    data.use_auto_smooth = True
    data.normals_split_custom_set_from_vertices((normals / np.linalg.norm(normals, axis=1)[:, None]).tolist())

    source = pieces[0].material
    maps = source["pbrMetallicRoughness"]
    albedo = skin or model.image(maps["baseColorTexture"]["index"])
    if words:
        albedo = _wordless(albedo.convert("RGB"), uvs, faces, points, words)
    data.materials.append(_material(name, albedo, model.image(source["normalTexture"]["index"]),
                                    model.image(maps["metallicRoughnessTexture"]["index"])))
    return data


def _material(name, albedo, normal, surface):
    made = bpy.data.materials.new(name)
    made.use_nodes = True
    nodes, link = made.node_tree.nodes, made.node_tree.links.new
    shader, bumps, parts = nodes["Principled BSDF"], nodes.new("ShaderNodeNormalMap"), nodes.new("ShaderNodeSeparateColor")

    def colours(pixels, space):
        pixels = pixels.convert("RGBA")
        image = bpy.data.images.new(name, *pixels.size)
        image.colorspace_settings.name = space
        image.pixels.foreach_set((np.asarray(pixels.transpose(Image.FLIP_TOP_BOTTOM), np.float32) / 255).ravel())
        node = nodes.new("ShaderNodeTexImage")
        node.image = image
        return node.outputs["Color"]

    link(colours(albedo, "sRGB"), shader.inputs["Base Color"])
    link(colours(normal, "Non-Color"), bumps.inputs["Color"])
    link(bumps.outputs[0], shader.inputs["Normal"])
    link(colours(surface, "Non-Color"), parts.inputs[0])
    link(parts.outputs["Green"], shader.inputs["Roughness"])
    link(parts.outputs["Blue"], shader.inputs["Metallic"])
    return made


def _wordless(albedo, uvs, faces, points, boxes):
    """Paints over what lies in the boxes with the colours round about on the same faces."""
    size = np.array(albedo.size)
    whole, words = Image.new("L", albedo.size), np.zeros(albedo.size[::-1], bool)
    for low, high in boxes:
        corners = points[faces]
        near = faces[(corners.min(1) < high).all(1) & (corners.max(1) > low).all(1)]
        for corners, at in zip(points[near], uvs[near] * size):
            ImageDraw.Draw(whole).polygon([tuple(point) for point in at], 255)
            start, end = np.floor(at.min(0)).astype(int), np.ceil(at.max(0)).astype(int) + 1
            x, y = np.meshgrid(np.arange(start[0], end[0]), np.arange(start[1], end[1]))
            sides = np.column_stack([at[1] - at[0], at[2] - at[0]])
            if abs(np.linalg.det(sides)) < 1e-6:
                continue
            share = np.einsum("ij,jkl->ikl", np.linalg.inv(sides), np.stack([x + .5 - at[0][0], y + .5 - at[0][1]]))
            place = corners[0] + np.moveaxis(share, 0, -1) @ (corners[1:] - corners[0])
            found = (share.min(0) > -.02) & (share.sum(0) < 1.02) & ((place > low) & (place < high)).all(-1)
            inside = (x >= 0) & (y >= 0) & (x < size[0]) & (y < size[1]) & found
            words[y[inside], x[inside]] = True
    pixels = np.asarray(albedo, float)
    known = (np.asarray(whole) > 0) & ~binary_dilation(words, iterations=2)
    painted, missing = pixels.copy(), binary_dilation(words, iterations=2)
    for reach in (4, 12, 40, 120):
        weight = gaussian_filter(known.astype(float), reach)
        here = missing & (weight > .02)
        blurred = np.stack([gaussian_filter(pixels[..., i] * known, reach) for i in range(3)], -1)
        painted[here] = blurred[here] / weight[here][:, None]
        missing = missing & ~here
    return Image.fromarray(painted.round().astype(np.uint8))
