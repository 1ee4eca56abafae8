"""Contact sheets of everything under content/: models from several sides, clips in six frames, and pictures.

Words on the command line keep only the sheets whose names contain one of them.
"""
import sys
from itertools import groupby

import numpy as np
from PIL import Image, ImageDraw

from kit.figure.layout import HEAD_SHARE
from kit.paths import ROOT, out
from sheet.gltf import Model
from sheet.studio import BACKGROUND, Studio, View, floor

CONTENT = ROOT / "content"
CLIP_FRAMES, CLIPS_A_SHEET = 6, 8
STAND_IN = CONTENT / "Models/Zombie/mswalker_grey.glb"
FLOOR = floor()


def joined(pictures, columns):
    """Pictures of one size in rows."""
    width, height = pictures[0].size
    sheet = Image.new("RGB", (width * min(columns, len(pictures)), height * -(-len(pictures) // columns)), BACKGROUND)
    for index, picture in enumerate(pictures):
        sheet.paste(picture, (index % columns * width, index // columns * height))
    return sheet


def labelled(picture, text):
    ImageDraw.Draw(picture).text((5, 3), text, fill=(255, 225, 150))
    return picture


def triangles(pieces):
    return sum(piece.indices.size for piece in pieces) // 3


def is_figure(model):
    return "body_far" in model.mesh_names


def idle_pose(model):
    clips = model.clips or Model(CONTENT / "Clips/Zombie.glb").clips
    return clips["Idle"].at(0)


def figure_sheet(studio, model):
    """All round, the lighter meshes, and close up with and without the head."""
    pose = idle_pose(model)

    def whole(mesh, yaw):
        pieces = model.pieces(pose, mesh)
        picture = studio.shoot(model, pieces + FLOOR, View((0, .90, 0), 2.05, yaw), (300, 620))
        return labelled(picture, f"{mesh} {triangles(pieces)}")

    def close(yaw, hidden_rows=0):
        return studio.shoot(model, model.pieces(only="body"), View((0, 1.64, .02), .46, yaw), (450, 450), hidden_rows)

    sheet = Image.new("RGB", (1800, 1070))
    sheet.paste(joined([whole("body", yaw) for yaw in (0, -40, 90, 180)] + [whole("body_mid", 0), whole("body_far", 0)], 6))
    sheet.paste(joined([close(0), close(35), close(-100), close(-20, HEAD_SHARE)], 4), (0, 620))
    return sheet


def line_up(studio, models, view, size):
    pictures = [studio.shoot(model, model.pieces(idle_pose(model), "body"), view, size) for model in models]
    return joined([labelled(picture, model.path.stem) for picture, model in zip(pictures, models)], 6)


def thing_row(studio, model):
    pieces = model.pieces()
    places = np.concatenate([piece.places for piece in pieces])
    centre, span = (places.min(0) + places.max(0)) / 2, np.linalg.norm(np.ptp(places, axis=0))
    row = joined([studio.shoot(model, pieces, View(centre, span * .9, yaw, 20), (300, 250)) for yaw in (35, 125, 230)], 3)
    return labelled(row, f"{model.path.stem} {triangles(pieces)}")


def clip_row(studio, model, name, clip):
    """Figures are seen from the side over a tiled floor; what is held, from the eye at the origin."""
    if is_figure(model):
        x, _, z = np.mean([model.pieces(clip.at(time), "body_far")[0].places.mean(0) for time in (0, clip.length)], 0)
        mesh, ground, view = "body", FLOOR, View((x * 1.3, .85, z * 1.3), 2.3, -58, 14)
    else:
        mesh, ground, view = None, [], View((0, 0, .2), .3, 180, 0, field_of_view=74)
    frames = [studio.shoot(model, model.pieces(clip.at(time), mesh) + ground, view, (240, 220))
              for time in np.linspace(0, clip.length, CLIP_FRAMES)]
    return labelled(joined(frames, CLIP_FRAMES), f"{name} {clip.length:.2f} s")


def picture_tile(path):
    picture = Image.open(path).convert("RGBA")
    label = f"{path.stem} {picture.width}x{picture.height}"
    picture.thumbnail((316, 300))
    tile = Image.new("RGB", (320, 320), BACKGROUND)
    tile.paste(picture, (2, 18), picture)
    return labelled(tile, label)


def by_folder(paths):
    ordered = sorted(paths, key=lambda path: (path.parent, path.name))
    return groupby(ordered, lambda path: "-".join(path.parent.relative_to(CONTENT).parts))


def sheets(studio):
    """(name, function that draws it) for every sheet."""
    models = [Model(path) for path in sorted(CONTENT.rglob("*.glb"))]
    figures = [model for model in models if is_figure(model)]
    yield "figures", lambda: line_up(studio, figures, View((0, .92, 0), 2.02, -15), (320, 600))
    yield "faces", lambda: line_up(studio, figures, View((0, 1.57, .12), .5, -12), (320, 420))
    for model in figures:
        yield f"figure-{model.path.stem}", lambda: figure_sheet(studio, model)
    things = {model.path: model for model in models if model.mesh_names and not is_figure(model)}
    for folder, group in by_folder(things):
        yield f"models-{folder}", lambda: joined([thing_row(studio, things[path]) for path in group], 2)
    for model in models:
        clips, actor = list(model.clips.items()), model if model.mesh_names else Model(STAND_IN)
        for page, start in enumerate(range(0, len(clips), CLIPS_A_SHEET), 1):
            rows = clips[start:start + CLIPS_A_SHEET]
            yield f"clips-{model.path.stem}-{page}", lambda: joined([clip_row(studio, actor, *row) for row in rows], 1)
    for folder, group in by_folder([*CONTENT.rglob("*.png"), *CONTENT.rglob("*.jpg")]):
        yield f"pictures-{folder}", lambda: joined([picture_tile(path) for path in group], 6)


def main(words):
    for name, draw in sheets(Studio()):
        if not words or any(word.lower() in name.lower() for word in words):
            path = out(f"sheets/{name}.jpg")
            draw().save(path, quality=92)
            print(path)


main(sys.argv[1:])
