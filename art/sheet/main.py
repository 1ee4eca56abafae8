"""Contact sheets of everything under content/: models from several sides, clips in six frames, and images.

Words on the command line keep only the sheets whose names contain one of them.
"""
import sys
from functools import cache, partial
from itertools import groupby

import numpy as np
from PIL import Image, ImageDraw

from kit.figure.layout import HEAD_SHARE
from kit.paths import ROOT, out
from sheet.model import Model
from sheet.studio import BACKGROUND, Studio, View, floor

CONTENT = ROOT / "content"
CLIP_FRAMES, CLIPS_A_SHEET = 6, 8
FLOOR = floor()


def joined(images, columns):
    """Images of one size in rows."""
    width, height = images[0].size
    sheet = Image.new("RGB", (width * min(columns, len(images)), height * -(-len(images) // columns)), BACKGROUND)
    for index, image in enumerate(images):
        sheet.paste(image, (index % columns * width, index // columns * height))
    return sheet


def labelled(image, text):
    ImageDraw.Draw(image).text((5, 3), text, fill=(255, 225, 150))
    return image


def triangles(pieces):
    return sum(piece.indices.size for piece in pieces) // 3


def is_figure(model):
    return "body_far" in model.mesh_names


@cache
def shared_clips(root):
    """The clips made for all models whose skeleton begins with this node."""
    return next((clips for clips in map(Model, sorted((CONTENT / "Clips").glob("*.glb"))) if clips.nodes[0]["name"] == root))


def actor_for(clips, figures):
    """The creature whose clips they are, or anybody with such a skeleton; None for those of cameras and things."""
    fitting = [model for model in reversed(figures) if model.nodes[0]["name"] == clips.nodes[0]["name"]]
    return next((model for model in fitting if model.path.stem == clips.path.stem), next(iter(fitting), None))


def idle_pose(model):
    clips = model.clips or shared_clips(model.nodes[0]["name"]).clips
    return clips.get("Idle", next(iter(clips.values()))).at(0)


def box(pieces, inside=lambda piece: slice(None)):
    """Centre and extent of what is drawn, or of a part of it."""
    positions = np.concatenate([piece.positions[inside(piece)] for piece in pieces])
    return (positions.min(0) + positions.max(0)) / 2, np.ptp(positions, axis=0)


def head(piece):
    """What lies in the texture's rows for heads, or all of a creature that leaves them empty."""
    inside = piece.uvs[:, 1] < HEAD_SHARE
    return inside if inside.any() else slice(None)


def head_view(model, pose, yaw):
    centre, extent = box(model.pieces(pose, "body"), head)
    return View(centre, max(extent) * 1.3, yaw)


def figure_sheet(studio, model):
    """All round, the lighter meshes, and close up with and without the head."""
    pose = idle_pose(model)
    _, extent = box(model.pieces(pose, "body"))

    def whole(mesh, yaw):
        pieces = model.pieces(pose, mesh)
        image = studio.shoot(model, pieces + FLOOR, View((0, .90, 0), max(2.05, 2.1 * max(extent[::2])), yaw), (300, 620))
        return labelled(image, f"{mesh} {triangles(pieces)}")

    def close(yaw, hidden_rows=0):
        return studio.shoot(model, model.pieces(only="body"), head_view(model, None, yaw), (450, 450), hidden_rows)

    sheet = Image.new("RGB", (1800, 1070))
    sheet.paste(joined([whole("body", yaw) for yaw in (0, -40, 90, 180)] + [whole("body_mid", 0), whole("body_far", 0)], 6))
    sheet.paste(joined([close(0), close(35), close(-100), close(-20, HEAD_SHARE)], 4), (0, 620))
    return sheet


def line_up(studio, models, view, size):
    """view: for a model and its pose."""
    poses = map(idle_pose, models)
    images = [studio.shoot(model, model.pieces(pose, "body"), view(model, pose), size) for model, pose in zip(models, poses)]
    return joined([labelled(image, model.path.stem) for image, model in zip(images, models)], 6)


def thing_row(studio, model):
    pieces = model.pieces()
    centre, extent = box(pieces)
    views = [View(centre, np.linalg.norm(extent) * .9, yaw, 20) for yaw in (35, 125, 230)]
    row = joined([studio.shoot(model, pieces, view, (300, 250)) for view in views], 3)
    return labelled(row, f"{model.path.stem} {triangles(pieces)}")


def clip_row(studio, model, name, clip):
    """Figures are seen from the side over a tiled floor; what is held, from the eye at the origin."""
    if is_figure(model):
        x, _, z = np.mean([model.pieces(clip.at(time), "body_far")[0].positions.mean(0) for time in (0, clip.length)], 0)
        mesh, ground, view = "body", FLOOR, View((x * 1.3, .85, z * 1.3), 2.3, -58, 14)
    else:
        mesh, ground, view = None, [], View((0, 0, .2), .3, 180, 0, field_of_view=74)
    frames = [studio.shoot(model, model.pieces(clip.at(time), mesh) + ground, view, (240, 220))
              for time in np.linspace(0, clip.length, CLIP_FRAMES)]
    return labelled(joined(frames, CLIP_FRAMES), f"{name} {clip.length:.2f} s")


def image_tile(path):
    image = Image.open(path).convert("RGBA")
    label = f"{path.stem} {image.width}x{image.height}"
    image.thumbnail((316, 300))
    tile = Image.new("RGB", (320, 320), BACKGROUND)
    tile.paste(image, (2, 18), image)
    return labelled(tile, label)


def by_folder(paths):
    ordered = sorted(paths, key=lambda path: (path.parent, path.name))
    return groupby(ordered, lambda path: "-".join(path.parent.relative_to(CONTENT).parts))


def sheets(studio):
    """(name, function that draws it) for every sheet."""
    models = [Model(path) for path in sorted(CONTENT.rglob("*.glb"))]
    figures = [model for model in models if is_figure(model)]
    yield "figures", lambda: line_up(studio, figures, lambda *_: View((0, .92, 0), 2.02, -15), (320, 600))
    yield "faces", lambda: line_up(studio, figures, partial(head_view, yaw=-12), (320, 420))
    for model in figures:
        yield f"figure-{model.path.stem}", lambda: figure_sheet(studio, model)
    things = {model.path: model for model in models if model.mesh_names and not is_figure(model)}
    for folder, group in by_folder(things):
        yield f"models-{folder}", lambda: joined([thing_row(studio, things[path]) for path in group], 2)
    for model in models:
        clips, actor = list(model.clips.items()), model if model.mesh_names else actor_for(model, figures)
        for page, start in enumerate(range(0, len(clips) if actor else 0, CLIPS_A_SHEET), 1):
            rows = clips[start:start + CLIPS_A_SHEET]
            yield f"clips-{model.path.stem}-{page}", lambda: joined([clip_row(studio, actor, *row) for row in rows], 1)
    for folder, group in by_folder([*CONTENT.rglob("*.png"), *CONTENT.rglob("*.jpg")]):
        yield f"images-{folder}", lambda: joined([image_tile(path) for path in group], 6)


def main(words):
    for name, draw in sheets(Studio()):
        if not words or any(word.lower() in name.lower() for word in words):
            path = out(f"sheets/{name}.jpg")
            draw().save(path, quality=92)
            print(path)


main(sys.argv[1:])
