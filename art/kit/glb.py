"""The one writer of .glb files. Values are given as they come, and packed into small integers when the file is saved."""
import copy
import io
import json
import struct
from pathlib import Path

import numpy as np
from scipy.spatial.transform import Rotation

from . import accessors

UNITS_PER_METRE = 1.9
QUANTISED = "KHR_mesh_quantization"
GRID = 1 / 1024                         # metres between the places that the corners of scenery can have


class Space:
    """The axes and the unit in which a script thinks. Files are in metres, Y up, facing +Z."""

    def __init__(self, *axes, metres=1):
        self.axes, self.metres = np.array(axes, float), metres
        self.mirrored = np.linalg.det(self.axes) < 0

    def directions(self, vectors):
        return np.asarray(vectors) @ self.axes.T

    def points(self, points):
        return self.directions(points) * self.metres

    def quaternions(self, rotation):
        q = rotation.as_quat()
        return np.concatenate([self.directions(q[..., :3]) * (-1 if self.mirrored else 1), q[..., 3:]], -1)


FILE = Space((1, 0, 0), (0, 1, 0), (0, 0, 1))
BLENDER = Space((1, 0, 0), (0, 0, 1), (0, -1, 0))
GAME = Space((-1, 0, 0), (0, 1, 0), (0, 0, 1), metres=1 / UNITS_PER_METRE)


class Glb:
    """A model file in the making. Methods return the indices by which others refer to what was added."""

    def __init__(self, space=FILE):
        self.space = space
        self.json = {"asset": {"version": "2.0"}, "scene": 0, "scenes": [{"nodes": []}]}
        self.arrays, self.files = [], []

    @classmethod
    def read(cls, path):
        file = Path(path).read_bytes()
        length, = struct.unpack_from("<I", file, 12)
        glb = cls()
        glb.json, data = json.loads(file[20:20 + length]), file[28 + length:]
        views, _ = glb.json.pop("bufferViews", []), glb.json.pop("buffers", [])
        packed = glb.json.pop("accessors", [])
        glb.arrays = [accessors.read(accessor, views, data) for accessor in packed]
        glb._unfold({index for index, accessor in enumerate(packed) if accessors.is_folded(accessor)})
        for image in glb.json.get("images", []):
            if "bufferView" in image:
                view = views[image["bufferView"]]
                start = view.get("byteOffset", 0)
                image["bufferView"] = glb._file(data[start:start + view["byteLength"]])
        return glb

    def texture(self, image, quality=90, subsampling=0):
        """image: a PIL image, which becomes a JPEG; the bytes of a JPEG or PNG; or the path of one that models share."""
        if isinstance(image, str):
            return self._add("textures", source=self._add("images", uri=image))
        if not isinstance(image, bytes):
            jpeg = io.BytesIO()
            image.save(jpeg, "JPEG", quality=quality, subsampling=subsampling, optimize=True)
            image = jpeg.getvalue()
        kind = "image/png" if image.startswith(b"\x89PNG") else "image/jpeg"
        return self._add("textures", source=self._add("images", bufferView=self._file(image), mimeType=kind))

    def material(self, name, albedo=None, normal=None, surface=None, emission=None, roughness=1, metal=0, **more):
        """The maps are textures; that of the surface has roughness in green and metal in blue. more: as glTF names it."""
        def maps(**textures):
            return {name: {"index": texture} for name, texture in textures.items() if texture is not None}

        if emission is not None:
            more.setdefault("emissiveFactor", [1, 1, 1])
        pbr = {"metallicFactor": metal, "roughnessFactor": roughness,
               **maps(baseColorTexture=albedo, metallicRoughnessTexture=surface)}
        return self._add("materials", name=name, pbrMetallicRoughness=pbr, **more,
                         **maps(normalTexture=normal, emissiveTexture=emission))

    def primitive(self, points, triangles, normals=None, uvs=None, light_uvs=None, colours=None, weights=None, material=None):
        """The faces of one material. uvs count from the top left corner; weights has a column for each joint of the skin."""
        values = {"POSITION": self.space.points(points), "TEXCOORD_0": uvs, "TEXCOORD_1": light_uvs, "COLOR_0": colours}
        if normals is not None:
            values["NORMAL"] = self.space.directions(normals)
        if weights is not None:
            values["JOINTS_0"], values["WEIGHTS_0"] = _strongest(weights)
        triangles = np.asarray(triangles)[:, ::-1 if self.space.mirrored else 1]
        primitive = {"attributes": {name: self._array(rows) for name, rows in values.items() if rows is not None},
                     "indices": self._array(triangles.reshape(-1, 1))}
        return primitive if material is None else {**primitive, "material": material}

    def node(self, name, primitives=(), parent=None, position=(0, 0, 0), rotation=Rotation.identity(), **more):
        """more: a skin, for instance."""
        if np.any(position):
            more["translation"] = self.space.points(position).tolist()
        if rotation.magnitude():
            more["rotation"] = self.space.quaternions(rotation).tolist()
        if primitives:
            more["mesh"] = self._add("meshes", name=name, primitives=list(primitives))
        index = self._add("nodes", name=name, **more)
        above = self.json["scenes"][0]["nodes"] if parent is None else self.json["nodes"][parent].setdefault("children", [])
        above.append(index)
        return index

    def scenery(self, name, primitive, **more):
        """A mesh that stands still, in the file's origin. Its corners are counted in steps of a grid, which its node unfolds.

        All meshes share the grid, so that no gap opens between them. What is too wide for 16 bits keeps its floats."""
        corner = primitive["attributes"]["POSITION"]
        steps = np.rint(self.arrays[corner] / GRID).astype(int)
        low, largest = steps.min(0), np.iinfo(np.uint16).max
        if np.ptp(steps, axis=0).max() > largest:
            self.arrays[corner] = steps * GRID
            return self.node(name, [primitive], **more)
        self.arrays[corner] = (steps - low).astype(np.uint16)
        return self.node(name, [primitive], translation=(low * GRID).tolist(), scale=[GRID * largest] * 3, **more)

    def _unfold(self, folded):
        """Gives scenery its corners in metres again. Chunks of one shape share theirs until then."""
        for node in (node for node in self.json.get("nodes", []) if "mesh" in node):
            own = [primitive["attributes"] for primitive in self.json["meshes"][node["mesh"]]["primitives"]
                   if primitive["attributes"]["POSITION"] in folded]
            if own:
                shift, scale = node.pop("translation"), node.pop("scale")
            for attributes in own:
                attributes["POSITION"] = self._array(self.arrays[attributes["POSITION"]] * scale + shift)

    def skin(self, bind_pose):
        """bind_pose: joint node -> (position, rotation) in the world."""
        inverses = []
        for position, rotation in bind_pose.values():
            matrix = np.eye(4)
            matrix[:3, :3] = Rotation.from_quat(self.space.quaternions(rotation)).as_matrix()
            matrix[:3, 3] = self.space.points(position)
            inverses.append(np.linalg.inv(matrix).T.ravel())
        return self._add("skins", joints=list(bind_pose), inverseBindMatrices=self._array(np.array(inverses)))

    def clip(self, name, times, positions, rotations):
        """Both map nodes to their values at these times."""
        tracks = [(node, "translation", self.space.points(values)) for node, values in positions.items()]
        tracks += [(node, "rotation", self.space.quaternions(values)) for node, values in rotations.items()]
        clock = self._array(np.reshape(times, (-1, 1)))
        self._add("animations", name=name,
                  samplers=[{"input": clock, "output": self._array(values)} for _, _, values in tracks],
                  channels=[{"sampler": index, "target": {"node": node, "path": path}}
                            for index, (node, path, _) in enumerate(tracks)])

    def save(self, path):
        document, packer = copy.deepcopy(self.json), accessors.Packer()
        for primitive in (primitive for mesh in document.get("meshes", []) for primitive in mesh["primitives"]):
            primitive["attributes"] = {name: packer.attribute(name, self.arrays[index])
                                       for name, index in primitive["attributes"].items()}
            primitive["indices"] = packer.indices(self.arrays[primitive["indices"]])
        for skin in document.get("skins", []):
            skin["inverseBindMatrices"] = packer.floats(self.arrays[skin["inverseBindMatrices"]])
        for animation in document.get("animations", []):
            paths = {channel["sampler"]: channel["target"]["path"] for channel in animation["channels"]}
            for index, sampler in enumerate(animation["samplers"]):
                keys = packer.track(paths[index], self.arrays[sampler["input"]], self.arrays[sampler["output"]])
                sampler["input"], sampler["output"] = keys
        for image in document.get("images", []):
            if "bufferView" in image:
                image["bufferView"] = packer.file(self.files[image["bufferView"]])
        if "meshes" in document:
            document["extensionsUsed"] = sorted({*document.get("extensionsUsed", []), QUANTISED})
            document["extensionsRequired"] = [QUANTISED]
        buffer = packer.finish(document)
        text = json.dumps(document, separators=(",", ":")).encode()
        text += b" " * (-len(text) % 4)
        chunks = struct.pack("<I4s", len(text), b"JSON") + text + struct.pack("<I4s", len(buffer), b"BIN\0") + buffer
        Path(path).write_bytes(struct.pack("<4sII", b"glTF", 2, 12 + len(chunks)) + chunks)

    def _add(self, kind, **entry):
        self.json.setdefault(kind, []).append(entry)
        return len(self.json[kind]) - 1

    def _array(self, values):
        self.arrays.append(np.asarray(values))
        return len(self.arrays) - 1

    def _file(self, data):
        self.files.append(bytes(data))
        return len(self.files) - 1


def _strongest(weights):
    """The four joints that move each vertex most, and their weights."""
    joints = np.argsort(-weights, 1)[:, :4]
    strongest = np.take_along_axis(weights, joints, 1)
    strongest[strongest < .02] = 0
    return np.where(strongest > 0, joints, 0), strongest


def compress(path):
    """Packs a file that another program has written."""
    Glb.read(path).save(path)
