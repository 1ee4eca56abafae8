"""A turning rotor as the eye sees it: four blades, each with the smear of where it has just been. Its radius is a metre."""
from io import BytesIO

import numpy as np
from PIL import Image

from kit import paths
from kit.glb import Glb

SIZE, BLADES, SMEAR = 512, 4, .8


def blades():
    across, up = np.meshgrid(*[(np.arange(SIZE) + .5) / SIZE * 2 - 1] * 2)
    far, turn = np.hypot(across, up), np.arctan2(up, across) / (2 * np.pi) * BLADES % 1
    blade = np.exp(-((turn - .93) * far / .035) ** 2 / 2) * .75
    smear = np.clip((turn - .93 + SMEAR) / SMEAR, 0, 1) ** 2 * (turn < .93) * .5
    tip = np.exp(-((far - .955) / .012) ** 2)
    cover = np.clip(.07 + blade + smear, 0, .8) * np.interp(far, (.03, .08, .97, .99), (0, 1, 1, 0))
    colour = np.array((74, 77, 80)) + tip[..., None] * np.array((120, 90, 0))
    hub = far < .075
    return Image.fromarray(np.dstack([np.where(hub[..., None], 26, colour), np.where(hub, 255, cover * 255)]).astype(np.uint8))


def png(image):
    file = BytesIO()
    image.save(file, "PNG", optimize=True)
    return file.getvalue()


model = Glb()
material = model.material("Rotor", model.texture(png(blades())), alphaMode="BLEND", roughness=.6)
corners = np.array([(-1, 0, -1), (1, 0, -1), (1, 0, 1), (-1, 0, 1)], float)
uvs = (corners[:, [0, 2]] + 1) / 2
points = np.concatenate([corners, corners])
normals = np.repeat([(0, 1, 0), (0, -1, 0)], 4, 0)
triangles = [(0, 2, 1), (0, 3, 2), (4, 5, 6), (4, 6, 7)]
model.node("Disc", [model.primitive(points, triangles, normals, np.concatenate([uvs, uvs]), material=material)])
model.save(paths.content("Models/Props/Rotor.glb"))
