"""Reads a .glb and poses it, as far as a contact sheet needs."""
import io
from dataclasses import dataclass

import numpy as np
from PIL import Image
from scipy.spatial.transform import Rotation

from kit.glb import Glb
from kit.paths import CONTENT


@dataclass
class Piece:
    """Posed triangles of one material."""
    positions: np.ndarray
    normals: np.ndarray
    uvs: np.ndarray
    indices: np.ndarray
    material: dict


class Clip:
    """Tracks by node name, so that a clip of one file can pose the model of another. Positions count from the node's rest."""

    def __init__(self, model, animation):
        self.tracks = {}
        for channel in animation["channels"]:
            sampler, target = animation["samplers"][channel["sampler"]], channel["target"]
            node, values = model.nodes[target["node"]], model.arrays[sampler["output"]]
            if target["path"] == "translation":
                values = values - node.get("translation", (0, 0, 0))
            self.tracks[node.get("name"), target["path"]] = model.arrays[sampler["input"]][:, 0], values
        self.length = max(times[-1] for times, _ in self.tracks.values())

    def at(self, time):
        return {key: [np.interp(time, times, column) for column in values.T] for key, (times, values) in self.tracks.items()}


class Model:
    def __init__(self, path):
        self.path, file = path, Glb.read(path)
        self.json, self.arrays, self.images = file.json, file.arrays, file.files
        self.nodes = self.json.get("nodes", [])
        self.mesh_names = [node.get("name") for node in self.nodes if "mesh" in node]
        self.clips = {animation["name"]: Clip(self, animation) for animation in self.json.get("animations", [])}

    def primitives(self):
        return [primitive for mesh in self.json.get("meshes", []) for primitive in mesh["primitives"]]

    def image(self, texture):
        source = self.json["images"][self.json["textures"][texture]["source"]]
        if "uri" in source:
            shared = [folder / source["uri"] for folder in (CONTENT / "Texture", CONTENT)]
            return next((Image.open(file) for file in shared if file.exists()), Image.new("L", (1, 1), 255)).convert("RGBA")
        return Image.open(io.BytesIO(self.images[source["bufferView"]])).convert("RGBA")

    def pieces(self, pose=None, only=None):
        """All meshes, or the one named, in the pose that Clip.at gives."""
        world = self.world(pose)
        return [self._piece(primitive, self.nodes[index], world, index) for index in world
                if "mesh" in self.nodes[index] and only in (None, self.nodes[index].get("name"))
                for primitive in self.json["meshes"][self.nodes[index]["mesh"]]["primitives"]]

    def world(self, pose=None):
        """Node -> the matrix that takes it to its place."""
        matrices = {}
        for root in self.json["scenes"][0]["nodes"]:
            self._place(root, np.eye(4), pose or {}, matrices)
        return matrices

    def _place(self, index, parent, pose, world):
        node = self.nodes[index]

        def value(path, default):
            return pose.get((node.get("name"), path), node.get(path, default))

        local = np.eye(4)
        local[:3, :3] = Rotation.from_quat(value("rotation", (0, 0, 0, 1))).as_matrix() * value("scale", (1, 1, 1))
        local[:3, 3] = np.add(node.get("translation", (0, 0, 0)), pose.get((node.get("name"), "translation"), (0, 0, 0)))
        world[index] = parent @ local
        for child in node.get("children", []):
            self._place(child, world[index], pose, world)

    def _piece(self, primitive, node, world, index):
        data = {name: self.arrays[accessor] for name, accessor in primitive["attributes"].items()}
        positions, matrices = data["POSITION"], world[index][None]
        if "skin" in node:
            skin = self.json["skins"][node["skin"]]
            inverses = self.arrays[skin["inverseBindMatrices"]].reshape(-1, 4, 4).transpose(0, 2, 1)
            bones = np.array([world[joint] for joint in skin["joints"]]) @ inverses
            matrices = (bones[data["JOINTS_0"]] * data["WEIGHTS_0"][:, :, None, None]).sum(1)

        def turned(vectors):
            return (matrices[:, :3, :3] @ vectors[:, :, None])[:, :, 0]

        material = self.json["materials"][primitive["material"]] if "material" in primitive else {}
        return Piece(turned(positions) + matrices[:, :3, 3], turned(data.get("NORMAL", np.ones_like(positions))),
                     data.get("TEXCOORD_0", positions[:, :2]), self.arrays[primitive["indices"]], material)
