"""Takes pictures of models without a window, under an even light on the grey of the street."""
from dataclasses import dataclass

import moderngl
import numpy as np
from PIL import Image

from sheet.model import Piece

BACKGROUND = (52, 59, 71)

VERTEX_SHADER = """#version 330
uniform mat4 camera;
in vec3 inPosition, inNormal;
in vec2 inUv;
out vec3 position, normal;
out vec2 uv;
void main() { position = inPosition; normal = inNormal; uv = inUv; gl_Position = camera * vec4(inPosition, 1.0); }
"""

FRAGMENT_SHADER = """#version 330
uniform sampler2D albedo, normalMap;
uniform vec3 tint, key;
uniform float hiddenRows;
in vec3 position, normal;
in vec2 uv;
out vec4 result;
void main()
{
    vec3 n = normalize(normal), a = cross(dFdy(position), n), b = cross(n, dFdx(position));
    vec3 t = a * dFdx(uv).x + b * dFdy(uv).x, s = a * dFdx(uv).y + b * dFdy(uv).y;
    vec3 m = texture(normalMap, uv).xyz * 2.0 - 1.0;
    n = normalize((t * m.x - s * m.y) * inversesqrt(max(max(dot(t, t), dot(s, s)), 1e-30)) + n * m.z);
    vec4 base = texture(albedo, uv);
    if (base.a < 0.3 || fract(uv.y) < hiddenRows) discard;
    vec3 light = mix(vec3(0.22, 0.20, 0.20), vec3(0.50, 0.55, 0.66), n.y * 0.5 + 0.5);
    light += vec3(0.9, 0.8, 0.66) * max(dot(n, key), 0.0);
    result = vec4(pow(pow(base.rgb, vec3(2.2)) * tint * light, vec3(1.0 / 2.2)), 1.0);
}
"""


@dataclass
class View:
    """Looks at a target from yaw and pitch degrees; height is the metres that the picture spans there."""
    target: tuple
    height: float
    yaw: float = 0
    pitch: float = 5
    field_of_view: float = 24

    def axes(self):
        yaw, pitch = np.radians((self.yaw, self.pitch))
        back = np.array((np.sin(yaw) * np.cos(pitch), np.sin(pitch), np.cos(yaw) * np.cos(pitch)))
        right = np.array((np.cos(yaw), 0, -np.sin(yaw)))
        return np.stack([right, np.cross(back, right), back])

    def matrix(self, aspect):
        zoom = 1 / np.tan(np.radians(self.field_of_view / 2))
        distance = self.height / 2 * zoom
        near = distance / 50
        view = np.eye(4)
        view[:3, :3] = self.axes()
        view[:3, 3] = -self.axes() @ self.target - (0, 0, distance)
        return np.array([[zoom / aspect, 0, 0, 0], [0, zoom, 0, 0], [0, 0, -1, -2 * near], [0, 0, -1, 0]]) @ view


def floor():
    """Half-metre tiles at height 0, against which sinking and sliding show."""
    cells = [(x, z) for x in range(-4, 4) for z in range(-4, 4)]
    pieces = []
    for shade, parity in ((.075, 0), (.055, 1)):
        positions = np.array([(x + dx, 0, z + dz) for x, z in cells if (x + z) % 2 == parity
                              for dx, dz in ((0, 0), (0, 1), (1, 1), (0, 0), (1, 1), (1, 0))]) / 2
        material = {"pbrMetallicRoughness": {"baseColorFactor": (shade,) * 3}}
        normals = np.tile((0, 1, 0), (len(positions), 1))
        pieces.append(Piece(positions, normals, positions[:, ::2], np.arange(len(positions)), material))
    return pieces


class Studio:
    def __init__(self):
        self.gl = moderngl.create_standalone_context(backend="egl")
        self.gl.gc_mode = "auto"
        self.gl.enable(moderngl.DEPTH_TEST | moderngl.CULL_FACE)
        self.program = self.gl.program(vertex_shader=VERTEX_SHADER, fragment_shader=FRAGMENT_SHADER)
        self.program["normalMap"] = 1
        self.white, self.flat = (self.gl.texture((1, 1), 3, bytes(colour)) for colour in ((255, 255, 255), (128, 128, 255)))
        self.model, self.textures = None, {}

    def shoot(self, model, pieces, view, size, hidden_rows=0.0):
        """hidden_rows: the share of the texture, from its top, that is not drawn."""
        if model is not self.model:
            self.model, self.textures = model, {}
        double = size[0] * 2, size[1] * 2
        target = self.gl.framebuffer(self.gl.renderbuffer(double), self.gl.depth_renderbuffer(double))
        target.use()
        target.clear(*np.divide(BACKGROUND, 255))
        self.program["camera"].write(view.matrix(size[0] / size[1]).T.astype("f4").tobytes())
        self.program["key"] = tuple(np.array((-.5, .55, .67)) @ view.axes())
        for piece in pieces:
            self.program["hiddenRows"] = hidden_rows if "normalTexture" in piece.material else 0
            self._draw(piece)
        return Image.frombytes("RGB", double, target.read()).transpose(Image.FLIP_TOP_BOTTOM).reduce(2)

    def _draw(self, piece):
        surface = piece.material.get("pbrMetallicRoughness", {})
        self.program["tint"] = tuple(surface.get("baseColorFactor", (1, 1, 1))[:3])
        self._texture(surface.get("baseColorTexture"), self.white).use(0)
        self._texture(piece.material.get("normalTexture"), self.flat).use(1)
        vertices = self.gl.buffer(np.hstack([piece.positions, piece.normals, piece.uvs]).astype("f4").tobytes())
        indices = self.gl.buffer(piece.indices.astype("u4").tobytes())
        self.gl.vertex_array(self.program, [(vertices, "3f 3f 2f", "inPosition", "inNormal", "inUv")], indices).render()

    def _texture(self, reference, default):
        if not reference:
            return default
        index = reference["index"]
        if index not in self.textures:
            image = self.model.image(index)
            self.textures[index] = self.gl.texture(image.size, 4, image.tobytes())
            self.textures[index].build_mipmaps()
        return self.textures[index]
