"""Reads a .glb and poses it, as far as a contact sheet needs."""
import io
import json
import struct
from dataclasses import dataclass

import numpy as np
from PIL import Image
from scipy.spatial.transform import Rotation

COMPONENTS = {5120: "i1", 5121: "u1", 5122: "<i2", 5123: "<u2", 5125: "<u4", 5126: "<f4"}
WIDTHS = {"SCALAR": 1, "VEC2": 2, "VEC3": 3, "VEC4": 4, "MAT4": 16}


@dataclass
class Piece:
    """Posed triangles of one material."""
    places: np.ndarray
    normals: np.ndarray
    uvs: np.ndarray
    indices: np.ndarray
    material: dict


class Clip:
    """Tracks by node name, so that a clip of one file can pose the model of another."""

    def __init__(self, model, animation):
        self.tracks = {}
        for channel in animation["channels"]:
            sampler, target = animation["samplers"][channel["sampler"]], channel["target"]
            key = model.nodes[target["node"]].get("name"), target["path"]
            self.tracks[key] = model.values(sampler["input"])[:, 0], model.values(sampler["output"])
        self.length = max(times[-1] for times, _ in self.tracks.values())

    def at(self, time):
        return {key: [np.interp(time, times, column) for column in values.T] for key, (times, values) in self.tracks.items()}


class Model:
    def __init__(self, path):
        self.path, file = path, path.read_bytes()
        length, = struct.unpack_from("<I", file, 12)
        self.json, self.data = json.loads(file[20:20 + length]), file[28 + length:]
        self.nodes = self.json.get("nodes", [])
        self.mesh_names = [node.get("name") for node in self.nodes if "mesh" in node]
        self.clips = {animation["name"]: Clip(self, animation) for animation in self.json.get("animations", [])}

    def values(self, index):
        accessor = self.json["accessors"][index]
        view = self.json["bufferViews"][accessor["bufferView"]]
        kind, width = np.dtype(COMPONENTS[accessor["componentType"]]), WIDTHS[accessor["type"]]
        start = view.get("byteOffset", 0) + accessor.get("byteOffset", 0)
        strides = view.get("byteStride", kind.itemsize * width), kind.itemsize
        return np.ndarray((accessor["count"], width), kind, self.data, start, strides)

    def picture(self, texture):
        view = self.json["bufferViews"][self.json["images"][self.json["textures"][texture]["source"]]["bufferView"]]
        start = view.get("byteOffset", 0)
        return Image.open(io.BytesIO(self.data[start:start + view["byteLength"]])).convert("RGBA")

    def pieces(self, pose=None, only=None):
        """All meshes, or the one named, in the pose that Clip.at gives."""
        world = {}
        for root in self.json["scenes"][0]["nodes"]:
            self._place(root, np.eye(4), pose or {}, world)
        return [self._piece(primitive, self.nodes[index], world, index) for index in world
                if "mesh" in self.nodes[index] and only in (None, self.nodes[index].get("name"))
                for primitive in self.json["meshes"][self.nodes[index]["mesh"]]["primitives"]]

    def _place(self, index, parent, pose, world):
        node = self.nodes[index]

        def value(path, default):
            return pose.get((node.get("name"), path), node.get(path, default))

        local = np.eye(4)
        local[:3, :3] = Rotation.from_quat(value("rotation", (0, 0, 0, 1))).as_matrix() * value("scale", (1, 1, 1))
        local[:3, 3] = value("translation", (0, 0, 0))
        world[index] = parent @ local
        for child in node.get("children", []):
            self._place(child, world[index], pose, world)

    def _piece(self, primitive, node, world, index):
        data = {name: self.values(accessor) for name, accessor in primitive["attributes"].items()}
        places, matrices = data["POSITION"], world[index][None]
        if "skin" in node:
            skin = self.json["skins"][node["skin"]]
            inverses = self.values(skin["inverseBindMatrices"]).reshape(-1, 4, 4).transpose(0, 2, 1)
            bones = np.array([world[joint] for joint in skin["joints"]]) @ inverses
            matrices = (bones[data["JOINTS_0"]] * data["WEIGHTS_0"][:, :, None, None]).sum(1)

        def turned(vectors):
            return (matrices[:, :3, :3] @ vectors[:, :, None])[:, :, 0]

        material = self.json["materials"][primitive["material"]] if "material" in primitive else {}
        return Piece(turned(places) + matrices[:, :3, 3], turned(data.get("NORMAL", np.ones_like(places))),
                     data.get("TEXCOORD_0", places[:, :2]), self.values(primitive["indices"]), material)
