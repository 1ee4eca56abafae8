"""Writes meshes given in the game's space as a .glb that the importer puts back exactly there."""
import io
import json
import struct

import numpy as np

UNITS_PER_METRE = 1.9
MIRROR = np.array((-1, 1, 1))
FLOAT, UNSIGNED_INT = 5126, 5125


def fan(count):
    return [(0, corner, corner + 1) for corner in range(1, count - 1)]


def triangles_of(polygons):
    """Indices into the polygons' points, all in a row."""
    starts = np.cumsum([0] + [len(points) for points in polygons])
    return np.concatenate([np.add(fan(len(points)), start) for points, start in zip(polygons, starts)])


class Glb:
    def __init__(self):
        self._data = bytearray()
        self._lists = {name: [] for name in ("bufferViews", "accessors", "images", "textures", "materials", "meshes", "nodes")}

    def material(self, name, image, glossy):
        jpeg = io.BytesIO()
        image.save(jpeg, "JPEG", quality=88)
        source = self._add("images", name=name, mimeType="image/jpeg", bufferView=self._view(jpeg.getvalue()))
        colour = {"index": self._add("textures", source=source)}
        finish = {"baseColorTexture": colour, "metallicFactor": 0, "roughnessFactor": .3 if glossy else 1}
        return self._add("materials", name=name, pbrMetallicRoughness=finish)

    def primitive(self, points, triangles, normals=None, material=None, **attributes):
        attributes["POSITION"] = points * MIRROR / UNITS_PER_METRE
        if normals is not None:
            attributes["NORMAL"] = normals * MIRROR
        indices = np.asarray(triangles)[:, ::-1].astype("<u4")
        primitive = {
            "attributes": {name: self._floats(values) for name, values in attributes.items()},
            "indices": self._add("accessors", bufferView=self._view(indices.tobytes()), componentType=UNSIGNED_INT,
                                 count=indices.size, type="SCALAR")}
        return primitive if material is None else {**primitive, "material": material}

    def node(self, name, primitives):
        self._add("nodes", name=name, mesh=self._add("meshes", name=name, primitives=primitives))

    def save(self, path):
        document = {name: entries for name, entries in self._lists.items() if entries}
        document.update(asset={"version": "2.0"}, buffers=[{"byteLength": len(self._data)}],
                        scene=0, scenes=[{"nodes": list(range(len(document["nodes"])))}])
        text = json.dumps(document, separators=(",", ":")).encode()
        text += b" " * (-len(text) % 4)
        with open(path, "wb") as file:
            file.write(struct.pack("<4sII", b"glTF", 2, 28 + len(text) + len(self._data)))
            file.write(struct.pack("<I4s", len(text), b"JSON") + text)
            file.write(struct.pack("<I4s", len(self._data), b"BIN\0") + self._data)

    def _add(self, kind, **entry):
        self._lists[kind].append(entry)
        return len(self._lists[kind]) - 1

    def _view(self, data):
        view = self._add("bufferViews", buffer=0, byteOffset=len(self._data), byteLength=len(data))
        self._data += data + b"\0" * (-len(data) % 4)
        return view

    def _floats(self, values):
        values = np.ascontiguousarray(values, "<f4")
        return self._add("accessors", bufferView=self._view(values.tobytes()), componentType=FLOAT, count=len(values),
                         type=f"VEC{values.shape[1]}", min=values.min(0).tolist(), max=values.max(0).tolist())
