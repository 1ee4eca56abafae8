"""Tells whether a rebuilt file looks or sounds like the one it would replace: two runs seldom agree to the byte."""
import io
from functools import cache

import numpy as np
from PIL import Image
from scipy.spatial import cKDTree
from scipy.spatial.transform import Rotation

from kit.mastering import read
from sheet.model import Model
from sheet.studio import Studio, View

TOLERANCE = 2e-3    # metres, seconds, shares of a texture or of a turn
WEIGHTS = {"NORMAL": .02, "COLOR_0": .2, "JOINTS": .1}      # of what may differ more than that
SCENERY = 12        # metres from which on views from outside would miss too much
VIEWS = [(0, 5), (90, 5), (180, 5), (270, 5), (40, 75), (220, -75)]
SIZE = 640, 640
STRAIGHT = 0, 0, 0, 1
BENT = Rotation.from_euler("XYZ", (18, 9, 9), degrees=True)


def outdated(results):
    """results: new file -> old file, of one script. Returns the new ones that must replace the old."""
    due = [new for new, old in results.items() if not (old.exists() and alike(old, new))]
    if any(_images is COMPARISONS.get(new.suffix) for new in due):
        # A model that only looks the same has its textures laid out anew.
        due += [new for new, old in results.items()
                if new not in due and new.suffix == ".glb" and not _same_surface(Model(old), Model(new))]
    return due


def alike(old, new):
    """Whether the old file can stay. It goes if the new one says the same in clearly fewer bytes."""
    if old.read_bytes() == new.read_bytes():
        return True
    compare = COMPARISONS.get(new.suffix)
    return bool(compare) and old.stat().st_size < new.stat().st_size * 1.05 and compare(old, new)


def _images(old, new):
    with Image.open(old) as old, Image.open(new) as new:
        return old.mode == new.mode and _same_pixels(old, new)


def _same_pixels(old, new):
    """Noise averages out over a few pixels; what is drawn differently does not."""
    if old.size != new.size:
        return False
    old, new = old.convert("RGBA"), new.convert("RGBA")
    blocks = np.abs(np.subtract(*(np.asarray(image.reduce(8), float) for image in (old, new))))
    return blocks.max() < 40 and np.quantile(blocks, .99) < 4


def _sounds(old, new):
    old, new = read(old), read(new)
    return old.shape == new.shape and np.std(old - new) < .05 * np.std(old)


def _models(old, new):
    old, new = Model(old), Model(new)
    return _same(_outline(old), _outline(new)) and (_same_surface(old, new) or _drawn_alike(old, new))


def _outline(model):
    """Bones, materials and clips: all but the meshes and their textures."""
    clips = {name: {" ".join(track): np.column_stack(keys) for track, keys in clip.tracks.items()}
             for name, clip in model.clips.items()}
    corners = [model.arrays[primitive["indices"]].size for primitive in model.primitives()]
    images = [np.mean(Image.open(io.BytesIO(image)).convert("RGB"), (0, 1)) for image in model.images]
    nodes = {model.nodes[index].get("name"): matrix for index, matrix in model.world().items()}
    extras = {node.get("name"): node.get("extras") for node in model.nodes}
    return {"nodes": nodes, "extras": extras, "materials": model.json.get("materials"), "clips": clips,
            "corners": np.array(corners) / 1e5, "images": np.array(images) / 3e3}


def _same(old, new):
    if isinstance(old, dict) and isinstance(new, dict):
        return old.keys() == new.keys() and all(_same(old[key], new[key]) for key in old)
    if isinstance(old, list) and isinstance(new, list):
        return len(old) == len(new) and all(map(_same, old, new))
    if isinstance(old, np.ndarray):
        return old.shape == new.shape and np.allclose(old, new, atol=TOLERANCE)
    return old == new or isinstance(old, float) and isinstance(new, float) and abs(old - new) < TOLERANCE


def _same_surface(old, new):
    """The same triangles, in whatever order, with the same textures."""
    def same_corners(primitives):
        old, new = primitives
        return old.data.shape == new.data.shape and all(
            np.isfinite(one.query(other.data, distance_upper_bound=TOLERANCE)[0]).all()
            for one, other in ((old, new), (new, old)))

    return len(old.images) == len(new.images) and all(map(same_corners, zip(_corners(old), _corners(new)))) and all(
        map(_images, map(io.BytesIO, old.images), map(io.BytesIO, new.images)))


def _corners(model):
    """For each primitive, the corners of its triangles as points of many dimensions."""
    for primitive in model.primitives():
        values = {name: model.arrays[index] for name, index in primitive["attributes"].items()}
        if "JOINTS_0" in values:
            joints, shares = values.pop("JOINTS_0"), values.pop("WEIGHTS_0")
            values["JOINTS"] = np.zeros((len(joints), joints.max() + 1))
            np.add.at(values["JOINTS"], (np.arange(len(joints))[:, None], joints), shares)
        rows = np.hstack([values[name] * WEIGHTS.get(name, 1) for name in sorted(values)])
        yield cKDTree(rows[model.arrays[primitive["indices"]][:, 0]])


def _drawn_alike(old, new):
    """Whoever thins out and unwraps a mesh anew gets other triangles, but from no side may it look different."""
    pose = {(node.get("name"), "rotation"): (Rotation.from_quat(node.get("rotation", STRAIGHT)) * BENT).as_quat()
            for node in old.nodes if "mesh" not in node}
    for mesh in (name for name in old.mesh_names if not name.endswith(("_mid", "_far"))):
        pieces = [model.pieces(pose, mesh) for model in (old, new)]
        low, high = (bound([bound(piece.positions, 0) for piece in pieces[0]], 0) for bound in (np.min, np.max))
        extent = np.linalg.norm(high - low)
        if extent > SCENERY or not all(_same_pixels(*(
                _studio().shoot(model, part, View((low + high) / 2, extent, yaw, pitch), SIZE)
                for model, part in zip((old, new), pieces))) for yaw, pitch in VIEWS):
            return False
    return True


@cache
def _studio():
    return Studio()


COMPARISONS = {".glb": _models, ".png": _images, ".jpg": _images, ".ogg": _sounds}
