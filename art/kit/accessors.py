"""The numbers of a .glb: packed into as few bytes as the eye allows, and read back."""
import numpy as np

COMPONENTS = {5120: "i1", 5121: "u1", 5122: "<i2", 5123: "<u2", 5125: "<u4", 5126: "<f4"}
CODES = {np.dtype(kind): code for code, kind in COMPONENTS.items()}
WIDTHS = {"SCALAR": 1, "VEC2": 2, "VEC3": 3, "VEC4": 4, "MAT4": 16}
TYPES = {width: name for name, width in WIDTHS.items()}
NEAR = {"rotation": 4e-4, "translation": 1e-4, "scale": 1e-4}       # how far a moving bone may be off its way, in metres
LARGEST_SHARE = .6                      # of a track's keys for which a clock of its own pays


def read(accessor, views, data):
    """An array with a row for each element; normalised integers become floats."""
    view = views[accessor["bufferView"]]
    kind, width = np.dtype(COMPONENTS[accessor["componentType"]]), WIDTHS[accessor["type"]]
    start = view.get("byteOffset", 0) + accessor.get("byteOffset", 0)
    strides = view.get("byteStride", kind.itemsize * width), kind.itemsize
    values = np.ndarray((accessor["count"], width), kind, data, start, strides)
    return np.maximum(values / np.iinfo(kind).max, -1) if accessor.get("normalized") else values


def is_folded(accessor):
    """Whether it holds corners of scenery, which their node unfolds."""
    return accessor["type"] == "VEC3" and COMPONENTS[accessor["componentType"]] == "<u2"


class Packer:
    """Collects accessors and buffer views. Arrays that come out alike are stored once."""

    def __init__(self):
        self.accessors, self.known, self.views = [], {}, {}

    def attribute(self, name, values):
        """Normals, weights and colours take 8 bits. Positions stay floats, unless their node unfolds them."""
        kind = name.split("_")[0]
        if kind == "POSITION" and values.dtype == np.uint16:
            return self._add(values, "<u2", bounds=True, vertices=True, normalized=True)
        if kind == "POSITION":
            return self.floats(values, bounds=True, vertices=True)
        if kind == "JOINTS":
            return self._add(values, "u1" if np.max(values) < 256 else "<u2", vertices=True)
        if kind == "WEIGHTS":
            return self._add(_shares(values), "u1", vertices=True, normalized=True)
        if kind in ("NORMAL", "TANGENT"):
            return self.normalised(values, "i1", vertices=True)
        if kind == "COLOR":
            return self.normalised(values, "u1", vertices=True)
        if kind == "TEXCOORD" and np.min(values) >= 0 and np.max(values) <= 1:
            return self.normalised(values, "<u2", vertices=True)
        return self.floats(values, vertices=True)

    def indices(self, values):
        return self._add(values, "<u2" if np.max(values) < 0xffff else "<u4")

    def floats(self, values, **more):
        return self._add(values, "<f4", **more)

    def normalised(self, values, kind, **more):
        return self._add(np.rint(np.clip(values, -1, 1) * np.iinfo(kind).max), kind, normalized=True, **more)

    def track(self, path, times, values):
        """The keys of one bone's movement, without those that lie on the way between their neighbours."""
        values = np.array(values, float)
        if path == "rotation":
            # Every turn has two quaternions, and only those on one side can be mixed.
            values[1:] *= np.cumprod(np.where((values[1:] * values[:-1]).sum(1) < 0, -1, 1))[:, None]
        bends = _bends(times[:, 0], values, NEAR[path])
        if bends.mean() < LARGEST_SHARE:
            times, values = times[bends], values[bends]
        return self.floats(times, bounds=True), (self.normalised(values, "<i2") if path == "rotation" else self.floats(values))

    def file(self, data):
        """A whole image."""
        self.views.setdefault(data, data)
        return list(self.views).index(data)

    def finish(self, document):
        """Adds the lists to a document and returns the buffer."""
        buffer, views = bytearray(), []
        for key, data in self.views.items():
            views.append({"buffer": 0, "byteOffset": len(buffer), "byteLength": len(data)})
            if isinstance(key, int) and key:
                views[-1]["byteStride"] = key
            buffer += data + b"\0" * (-len(data) % 4)
        document.update(accessors=self.accessors, bufferViews=views, buffers=[{"byteLength": len(buffer)}])
        return buffer

    def _add(self, values, kind, bounds=False, vertices=False, **more):
        values = np.ascontiguousarray(values, kind)
        count, width = values.shape
        if bounds:
            more.update(min=_short(values.min(0)), max=_short(values.max(0)))
        # Each vertex must begin at a multiple of four bytes.
        if vertices and (gap := -width * values.itemsize % 4):
            values = np.pad(values, ((0, 0), (0, gap // values.itemsize)))
        data = values.tobytes()
        key = data, width, kind, vertices, "normalized" in more
        if key not in self.known:
            stride = values.itemsize * values.shape[1] if vertices else 0
            view = self.views.setdefault(stride, bytearray())
            self.known[key] = len(self.accessors)
            self.accessors.append({"bufferView": list(self.views).index(stride), "byteOffset": len(view), "count": count,
                                   "componentType": CODES[values.dtype], "type": TYPES[width], **more})
            view += data + b"\0" * (-len(data) % 4)
        return self.known[key]


def _bends(times, values, near):
    """Which keys are needed: the first, the last, and those that the line between two others would miss."""
    needed, spans = np.zeros(len(times), bool), [(0, len(times) - 1)]
    needed[[0, -1]] = True
    while spans:
        start, end = spans.pop()
        between = slice(start + 1, end)
        shares = (times[between, None] - times[start]) / max(times[end] - times[start], 1e-9)
        misses = np.abs(values[start] + (values[end] - values[start]) * shares - values[between]).max(1)
        if misses.max(initial=0) > near:
            bend = start + 1 + misses.argmax()
            needed[bend] = True
            spans += [(start, bend), (bend, end)]
    return needed


def _short(numbers):
    """With no more digits than they need as 32 bits."""
    return [float(str(number)) for number in numbers]


def _shares(weights):
    """Whole 255ths that add up to 1."""
    weights = np.asarray(weights, float)
    shares = np.rint(weights / np.maximum(weights.sum(1, keepdims=True), 1e-9) * 255)
    rows = np.arange(len(shares))
    shares[rows, weights.argmax(1)] += (255 - shares.sum(1)) * (shares.sum(1) > 0)
    return shares
