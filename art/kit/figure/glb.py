"""Writes skinned meshes and clips as .glb.

Blender's exporter would give every bone a roll and every clip the bone lengths of one body. Here bones keep the
axes of the skeleton, and a clip holds only rotations and the place of the pelvis, so it fits every build.
"""
import io
import json
import struct

import numpy as np

from .skeleton import bind_pose

Y_UP = np.array([[1, 0, 0], [0, 0, 1], [0, -1, 0]], float)
COMPONENTS = {"uint8": 5121, "uint16": 5123, "float32": 5126}
SHAPES = {1: "SCALAR", 2: "VEC2", 3: "VEC3", 4: "VEC4", 16: "MAT4"}


def _points(points):
    return (np.asarray(points) @ Y_UP.T).astype(np.float32)


def _quaternions(rotation):
    q = rotation.as_quat()
    return np.concatenate([q[..., :3] @ Y_UP.T, q[..., 3:]], -1).astype(np.float32)


class FigureFile:
    """A file that starts with the skeleton; node 0 is the armature, the bones follow in their order."""

    def __init__(self, skeleton):
        self.skeleton, self.data = skeleton, bytearray()
        self.json = {"asset": {"version": "2.0"}, "scene": 0, "scenes": [{"nodes": [0]}], "nodes": [{"name": "Bip001"}]}
        self.nodes = {None: 0}
        for name, bone in skeleton.items():
            self.nodes[name] = self._add("nodes", name="Bip001 " + name, translation=_points(bone.offset).tolist(),
                                         rotation=_quaternions(bone.bind).tolist())
            self.json["nodes"][self.nodes[bone.parent]].setdefault("children", []).append(self.nodes[name])

    def skin(self, name, colour, normal, shine):
        """The one material and the one binding that all meshes of the file use."""
        inverses = []
        for place, rotation in bind_pose(self.skeleton).values():
            matrix = np.eye(4)
            matrix[:3, :3], matrix[:3, 3] = Y_UP @ rotation.as_matrix() @ Y_UP.T, Y_UP @ place
            inverses.append(np.linalg.inv(matrix).T.ravel())
        self._add("skins", joints=[self.nodes[bone] for bone in self.skeleton],
                  inverseBindMatrices=self._accessor(np.array(inverses, np.float32)))
        surface = {"baseColorTexture": self._texture(colour), "metallicFactor": 0, "roughnessFactor": .7}
        self._add("materials", name=name, pbrMetallicRoughness=surface, normalTexture=self._texture(normal),
                  emissiveTexture=self._texture(shine), emissiveFactor=[1, 1, 1])

    def mesh(self, name, places, normals, uvs, weights, triangles):
        """weights has a row for each vertex and a column for each bone; the strongest four are kept."""
        joints = np.argsort(-weights, 1)[:, :4]
        strongest = np.take_along_axis(weights, joints, 1)
        strongest[strongest < .02] = 0
        attributes = {
            "POSITION": self._accessor(_points(places), bounds=True),
            "NORMAL": self._accessor(_points(normals)),
            "TEXCOORD_0": self._accessor((uvs * (1, -1) + (0, 1)).astype(np.float32)),
            "JOINTS_0": self._accessor(np.where(strongest > 0, joints, 0).astype(np.uint8)),
            "WEIGHTS_0": self._accessor((strongest / strongest.sum(1, keepdims=True)).astype(np.float32))}
        primitive = {"attributes": attributes, "indices": self._accessor(triangles.astype(np.uint16).ravel()), "material": 0}
        mesh = self._add("meshes", name=name, primitives=[primitive])
        self.json["scenes"][0]["nodes"].append(self._add("nodes", name=name, mesh=mesh, skin=0))

    def clip(self, name, times, pelvis, rotations):
        """pelvis: a place for each time; rotations: bone -> its local rotations at these times."""
        tracks = [("Pelvis", "translation", _points(pelvis))]
        for bone, rotation in rotations.items():
            q = _quaternions(rotation)
            q[1:] *= np.cumprod(np.where((q[1:] * q[:-1]).sum(1) < 0, -1, 1))[:, None]
            tracks.append((bone, "rotation", q))
        clock = self._accessor(np.asarray(times, np.float32), bounds=True)
        self._add("animations", name=name,
                  samplers=[{"input": clock, "output": self._accessor(values)} for _, _, values in tracks],
                  channels=[{"sampler": i, "target": {"node": self.nodes[bone], "path": path}}
                            for i, (bone, path, _) in enumerate(tracks)])

    def save(self, path):
        self.json["buffers"] = [{"byteLength": len(self.data)}]
        text = json.dumps(self.json, separators=(",", ":")).encode()
        text += b" " * (-len(text) % 4)
        chunks = struct.pack("<I4s", len(text), b"JSON") + text + struct.pack("<I4s", len(self.data), b"BIN\0") + self.data
        with open(path, "wb") as file:
            file.write(struct.pack("<4sII", b"glTF", 2, 12 + len(chunks)) + chunks)

    def _add(self, kind, **item):
        self.json.setdefault(kind, []).append(item)
        return len(self.json[kind]) - 1

    def _view(self, data):
        view = self._add("bufferViews", buffer=0, byteOffset=len(self.data), byteLength=len(data))
        self.data += data + b"\0" * (-len(data) % 4)
        return view

    def _accessor(self, values, bounds=False):
        rows = values.reshape(len(values), -1)
        limits = {"min": rows.min(0).tolist(), "max": rows.max(0).tolist()} if bounds else {}
        return self._add("accessors", bufferView=self._view(rows.tobytes()), count=len(rows), type=SHAPES[rows.shape[1]],
                         componentType=COMPONENTS[rows.dtype.name], **limits)

    def _texture(self, picture):
        jpeg = io.BytesIO()
        picture.save(jpeg, "JPEG", quality=90, subsampling=0)
        image = self._add("images", bufferView=self._view(jpeg.getvalue()), mimeType="image/jpeg")
        return {"index": self._add("textures", source=image)}
