"""The burst trunk of the boomer: the fat man's skin once more, with the belly blown open."""
import io

import numpy as np
from PIL import Image
from scipy import ndimage

from kit.glb import Glb
from kit.paths import ROOT, content
from kit.sdf import clouds, noise, step

SIZE = 512
BELLY, REACH = (.02, 1.09, .20), (.185, .215)   # its middle, and half its width and height
FLESH, GUTS, RIB, SKIN = (.17, .018, .015), (.30, .10, .08), (.62, .54, .42), (.24, .035, .03)


def survey(model):
    """The place on the body that each texel shows, in metres, y up and z ahead; nan between the charts."""
    mesh = model.json["meshes"][0]["primitives"][0]
    attributes = mesh["attributes"]
    place, uv, corners = (model.arrays[index] for index in (attributes["POSITION"], attributes["TEXCOORD_0"], mesh["indices"]))
    places = np.full((SIZE, SIZE, 3), np.nan)
    for triangle in corners.reshape(-1, 3):
        a, b, c = uv[triangle] * SIZE - .5
        low = np.maximum(np.floor(np.min((a, b, c), 0)), 0).astype(int)
        high = np.minimum(np.ceil(np.max((a, b, c), 0)), SIZE - 1).astype(int)
        x, y = np.meshgrid(*(np.arange(start, end + 1) for start, end in zip(low, high)))
        turn = (b[0] - a[0]) * (c[1] - a[1]) - (c[0] - a[0]) * (b[1] - a[1])
        if not turn:
            continue
        v = ((x - a[0]) * (c[1] - a[1]) - (c[0] - a[0]) * (y - a[1])) / turn
        w = ((b[0] - a[0]) * (y - a[1]) - (x - a[0]) * (b[1] - a[1])) / turn
        inside = (v > -.05) & (w > -.05) & (v + w < 1.05)
        shares = np.stack([1 - v - w, v, w], -1)[inside]
        places[y[inside], x[inside]] = shares @ place[triangle]
    return places


def burst(skin, places):
    """Torn edges, then ribs and guts in a dark hole, and what was thrown out over the rest."""
    known = ~np.isnan(places[..., 0])
    p = np.nan_to_num(places[known].T).astype(np.float32)
    ragged = noise(p, .05, 41) * .16 + noise(p, .02, 42) * .07
    hole = np.hypot((p[0] - BELLY[0]) / REACH[0], (p[1] - BELLY[1]) / REACH[1]) + ragged + (p[2] < .03) * 3
    deep = step(1, .78, hole)
    colour = skin[known]

    def paint(over, strength):
        nonlocal colour
        colour += (np.asarray(over) - colour) * strength[:, None]

    thrown = step(1.1, 2.2, clouds(p, .05, 43) * 2 + 1.9 - hole * .9)
    paint((.17, .014, .011), thrown * .7)
    paint(SKIN, step(1.22, .98, hole))
    paint(FLESH, deep)
    above = p[1] > BELLY[1] + .03
    coils = step(.1, .9, np.sin(p[1] * 150 + noise(p, .06, 44) * 7) + noise(p, .03, 45) * .4)
    paint(GUTS, deep * coils * ~above)
    ribs = step(.55, .8, np.cos((p[1] + np.abs(p[0]) * .35) * 165)) * step(.012, .03, np.abs(p[0] - BELLY[0]))
    paint(RIB, deep * ribs * above * .9)
    paint((.05, .005, .005), deep * step(.5, 0, hole) * .55)
    painted = skin.copy()
    painted[known] = colour
    nearest = ndimage.distance_transform_edt(~known, return_distances=False, return_indices=True)
    return painted[tuple(nearest)]


model = Glb.read(ROOT / "content/Models/Zombie/mffat_vest.glb")
image = Image.open(io.BytesIO(model.files[model.json["images"][0]["bufferView"]])).convert("RGB")
albedo = np.asarray(image.resize((SIZE, SIZE), Image.LANCZOS), float) / 255
pixels = np.clip(burst(albedo, survey(model)), 0, 1)
Image.fromarray((pixels * 255).astype(np.uint8)).save(content("Texture/mffat/boom.jpg"), quality=88)
