"""The six bosses for their wanted posters: their own models, photographed against the light of the place where they were seen."""
import tempfile
from dataclasses import dataclass
from pathlib import Path

import bpy
import numpy as np
from mathutils import Vector
from PIL import Image, ImageDraw, ImageFilter
from scipy.ndimage import gaussian_filter
from scipy.spatial.transform import Rotation

from kit import bake, paths
from kit.glb import UNITS_PER_METRE
from sheet.model import Model

SIZE = 412, 506
SCALE = .5       # of the giants in this small studio
UPRIGHT = np.array(((1, 0, 0), (0, 0, -1), (0, 1, 0)))
MIRROR = np.diag((-1, 1, 1))


# --- who stands there --------------------------------------------------------

def at(position, rotation=(0, 0, 0), scale=1):
    """Where a template of the game hangs a thing: in its units and angles."""
    x, y, z = rotation
    place = np.eye(4)
    place[:3, :3] = MIRROR @ Rotation.from_euler("YXZ", (y, x, z), degrees=True).as_matrix() @ MIRROR * scale
    place[:3, 3] = MIRROR @ position / UNITS_PER_METRE
    return place


CLEAVERS = [(f"Bip001 {side} Hand", at((x, -.46, 0), (35, 0, 0)), "Zombie/butcher_cleaver")
            for side, x in (("L", .17), ("R", -.17))]
HYDRANT = [("Bip001 R Hand", at((-.23, -.49, 0), (50, 0, 0)) @ at((0, 0, 1.85), (0, -90, 0), 1.25), "Props/FireHose")]


def _skin(model, source, eyes):
    """The texture of the game, with what glows in it."""
    made = bpy.data.materials.new("skin")
    made.use_nodes = True
    nodes, link = made.node_tree.nodes, made.node_tree.links.new
    shader = nodes["Principled BSDF"]
    shader.inputs["Roughness"].default_value = .5

    def picture(index, name):
        pixels = model.image(index)
        image = bpy.data.images.new(name, *pixels.size)
        image.pixels.foreach_set((np.asarray(pixels.transpose(Image.FLIP_TOP_BOTTOM), np.float32) / 255).ravel())
        node = nodes.new("ShaderNodeTexImage")
        node.image = image
        return node.outputs["Color"]

    link(picture(source["pbrMetallicRoughness"]["baseColorTexture"]["index"], "albedo"), shader.inputs["Base Color"])
    if "emissiveTexture" in source:
        link(picture(source["emissiveTexture"]["index"], "eyes"), shader.inputs["Emission"])
        shader.inputs["Emission Strength"].default_value = eyes
    return made


def _mesh(points, faces, uvs, made):
    data = bpy.data.meshes.new("part")
    data.from_pydata(points.tolist(), [], faces.tolist())
    data.uv_layers.new().data.foreach_set("uv", (uvs * (1, -1) + (0, 1))[faces.ravel()].ravel())
    data.polygons.foreach_set("use_smooth", [True] * len(data.polygons))
    data.materials.append(made)
    bpy.context.collection.objects.link(bpy.data.objects.new("part", data))


def stand(portrait):
    """Puts the boss there in a moment of one of his clips, with what he holds, and returns the place of each of his bones."""
    clip, time = portrait.moment
    model = Model(paths.ROOT / f"content/Models/Zombie/{portrait.who}.glb")
    pose = Model(paths.ROOT / f"content/Clips/{portrait.who}.glb").clips[clip].at(time)
    frame = np.eye(4)
    frame[:3, :3] = Rotation.from_euler("z", portrait.turned, degrees=True).as_matrix() @ UPRIGHT * SCALE
    bones = {model.nodes[index]["name"]: frame @ matrix for index, matrix in model.world(pose).items()}
    parts = [(model, frame, pose)] + [(Model(paths.ROOT / f"content/Models/{thing}.glb"), bones[bone] @ place, None)
                                      for bone, place, thing in portrait.holds]
    for source, place, posed in parts:
        for piece in source.pieces(posed):
            points = piece.positions @ place[:3, :3].T + place[:3, 3]
            _mesh(points, piece.indices.reshape(-1, 3), piece.uvs, _skin(source, piece.material, portrait.eyes))
    return {name: matrix[:3, 3] for name, matrix in bones.items()}


# --- where it was seen -------------------------------------------------------

@dataclass
class Portrait:
    who: str
    moment: tuple                       # a clip, and a time in it
    light: tuple                        # of the place
    rims: tuple                         # of the lamps behind, left and right
    scenery: callable
    holds: tuple = ()
    turned: float = 0
    rise: float = 0                     # of the camera above the head's bone
    height: float = 1.25                # metres that the picture shows
    side: float = 0
    eyes: float = 5                     # how much they glow
    shine: tuple = (.5, .36)            # where the light stands
    moon: bool = False


def blurred(draw, blur):
    picture = Image.new("L", SIZE)
    draw(ImageDraw.Draw(picture))
    return np.asarray(picture.filter(ImageFilter.GaussianBlur(blur)), float) / 255


def town(pen):
    for x, w, h in ((-10, 92, 250), (78, 60, 190), (132, 44, 236), (250, 70, 170), (312, 130, 268)):
        pen.rectangle((x, SIZE[1] - h - 90, x + w, SIZE[1]), fill=255)
    pen.polygon([(176, 500), (176, 130), (197, 40), (218, 130), (218, 500)], fill=255)


def bars(pen):
    for x in range(18, 420, 54):
        pen.rectangle((x, 0, x + 13, 506), fill=255)
    pen.rectangle((0, 92, 412, 108), fill=255)


def tunnel(pen):
    pen.rectangle((0, 0, 412, 506), fill=255)
    pen.ellipse((36, -10, 376, 400), fill=0)
    pen.ellipse((80, 40, 332, 350), outline=120, width=5)


def ward(pen):
    for x in range(-20, 420, 74):
        pen.rectangle((x, 0, x + 8, 330), fill=255)
    for y in (70, 190, 310):
        pen.rectangle((0, y, 412, y + 8), fill=255)


def platform(pen):
    pen.polygon([(0, 0), (412, 0), (300, 130), (112, 130)], fill=255)
    for x in (20, 352):
        pen.rectangle((x, 0, x + 40, 506), fill=255)


def rigging(pen):
    pen.line((60, 506, 92, -20), fill=255, width=9)
    for y in range(0, 506, 46):
        pen.line((92 - y * .06, y, 330 + y * .2, y + 70), fill=110, width=2)


ORANGE, SODIUM, SICK = (1, .44, .13), (1, .68, .20), (.50, .86, .22)
COLD, STEEL, MOON = (.78, .90, 1), (.36, .60, .95), (1, .13, .07)
PORTRAITS = {
    "butcher": Portrait("ms_butcher", ("Grown", .3), ORANGE, (ORANGE, (1, .6, .3)), town, CLEAVERS, rise=-.16, height=2.1),
    "convict": Portrait("ms_convict", ("Idle", .5), SODIUM, (SODIUM, SODIUM), bars, rise=-.2, height=1.6, turned=-14),
    "spider": Portrait("ms_spider", ("Idle", 2.6), SICK, (SICK, (.7, 1, .5)), tunnel, rise=-.04, height=1.15, side=.0),
    "doctor": Portrait("ms_doctor", ("Idle", .5), COLD, (COLD, (1, .16, .10)), ward, rise=-.2, height=1.3, side=-.08, turned=-10),
    "cousin": Portrait("ms_cousin", ("Idle", .5), STEEL, (STEEL, (.8, .9, 1)), platform, HYDRANT, rise=.0, height=2.1,
                      side=-.1, turned=10),
    "wolfking": Portrait("ms_wolfking", ("Idle", .5), MOON, (MOON, (1, .3, .2)), rigging, rise=-.12, height=1.25,
                         turned=-38, moon=True),
}


def render(portrait, file, samples):
    aim = stand(portrait)["Bip001 Head"] * (.3, 0, 1) + (portrait.side, 0, portrait.rise)
    scene = bpy.context.scene
    camera = bpy.data.cameras.new("camera")
    camera.lens, camera.sensor_fit, camera.sensor_height = 70, "VERTICAL", 24

    def place(data, offset):
        ob = bpy.data.objects.new(data.name, data)
        scene.collection.objects.link(ob)
        ob.location, ob.rotation_euler = aim + offset, Vector(offset).to_track_quat("Z", "Y").to_euler()
        return ob

    scene.camera = place(camera, np.array((0, -portrait.height * 70 / 24, -.12)))
    for side, colour, power in ((-1, portrait.rims[0], 75), (1, portrait.rims[1], 60)):
        for offset, share in (((side * 1.15, 1.75, .55), 1.5), ((side * 1.0, 1.9, -.5), .7)):
            lamp = bpy.data.lights.new("rim", "AREA")
            lamp.energy, lamp.size, lamp.color = power * share, .7, colour
            place(lamp, np.array(offset))
    lamp = bpy.data.lights.new("fill", "AREA")
    lamp.energy, lamp.size, lamp.color = 110, 1.2, np.add(portrait.light, 1) / 2
    place(lamp, np.array((-1.3, -2.3, .7)))
    scene.world = bpy.data.worlds.new("night")
    scene.world.color = (.004, .005, .007)
    settings = scene.render
    settings.engine, settings.film_transparent = "CYCLES", True
    settings.resolution_x, settings.resolution_y = SIZE
    scene.cycles.samples, scene.cycles.use_denoising = samples, False
    scene.view_settings.view_transform, scene.view_settings.look = "Filmic", "High Contrast"
    settings.image_settings.file_format, settings.image_settings.color_mode = "PNG", "RGBA"
    settings.filepath = file
    bpy.ops.render.render(write_still=True)


def fog(size, seed):
    chance = np.random.default_rng(seed)
    field = sum(gaussian_filter(chance.standard_normal(SIZE[::-1]), (size / 2 ** i * .55, size / 2 ** i),
                                mode="wrap") * size / 2 ** i * .6 ** i
                for i in range(5))
    return (field - field.mean()) / field.std()


def developed(portrait, figure, seed):
    """Puts the figure into the light of its place, with fog behind and before it."""
    y, x = np.mgrid[0:1:SIZE[1] * 1j, 0:1:SIZE[0] * 1j]
    light = np.array(portrait.light)
    far = np.hypot((x - portrait.shine[0]) * .82, y - portrait.shine[1])
    glow = np.exp(-(far / .24) ** 2) * .62 + np.exp(-(far / .55) ** 2) * .30
    if portrait.moon:
        glow = glow * .45 + .62 * np.clip((.255 - far) * 60, 0, 1) * (.86 + .13 * fog(34, 9))
    behind = blurred(portrait.scenery, 2.2)
    mist = np.clip(1 + .26 * fog(70, seed), .3, 2)
    ground = glow * mist * (1 - behind * .62) + .02
    white = np.clip(glow - .45, 0, 1)[..., None] * (.5 if portrait.moon else 1)
    picture = ground[..., None] * (light ** 1.25 + (1 - light) * white * .9)
    cover = figure[..., 3:]
    person = figure[..., :3] ** 2.2
    picture = picture * (1 - cover) + person * cover * 1.15
    veil = np.clip(.16 + .04 * fog(90, seed + 1), 0, 1) * y ** 3 * .55
    picture = picture + veil[..., None] * light * .55
    bloom = np.stack([gaussian_filter(picture[..., i], 9) for i in range(3)], -1)
    picture = picture * .9 + bloom * .30
    picture *= (1 - .75 * np.clip(np.hypot((x - .5) * 1.25, (y - .47) * 1.15) - .32, 0, 1) ** 1.1)[..., None]
    grain = np.random.default_rng(seed).standard_normal(SIZE[::-1])
    shown = (1 - np.exp(-1.7 * np.clip(picture, 0, None))) ** (1 / 2.2) + gaussian_filter(grain, .6)[..., None] * .022
    return Image.fromarray((np.clip(shown, 0, 1) * 255).round().astype(np.uint8))


def main(names=tuple(PORTRAITS), samples=96, folder=None):
    for seed, name in enumerate(names):
        bake.clear()
        with tempfile.TemporaryDirectory() as scratch:
            file = str(Path(scratch, "figure.png"))
            render(PORTRAITS[name], file, samples)
            figure = np.asarray(Image.open(file).convert("RGBA"), float) / 255
        target = folder and f"{folder}/{name}.jpg" or paths.content(f"Texture/UI/Bosses/{name}.jpg")
        developed(PORTRAITS[name], figure, 20 + seed).save(target, quality=90, optimize=True)


if __name__ == "__main__":
    main()
