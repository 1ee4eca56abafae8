"""The six bosses for their wanted posters: what a witness saw against the light."""
import tempfile
from dataclasses import dataclass
from pathlib import Path

import bmesh
import bpy
import numpy as np
from mathutils import Matrix, Vector
from PIL import Image, ImageDraw, ImageFilter
from scipy.interpolate import PchipInterpolator
from scipy.ndimage import gaussian_filter
from scipy.spatial.transform import Rotation

from kit import bake, paths
from sheet.model import Model

SIZE = 412, 506
CLIPS = paths.ROOT / "content/Clips"


# --- who stands there --------------------------------------------------------

def material(name, colour, rough=.6, metal=0.0, glow=None):
    made = bpy.data.materials.new(name)
    made.use_nodes = True
    shader = made.node_tree.nodes["Principled BSDF"]
    shader.inputs["Base Color"].default_value = (*colour, 1)
    shader.inputs["Roughness"].default_value, shader.inputs["Metallic"].default_value = rough, metal
    if glow:
        shader.inputs["Emission"].default_value, shader.inputs["Emission Strength"].default_value = (*glow, 1), 6
    return made


def _skin(model, source, eyes):
    """The creature's own texture, darkened, and its glowing eyes."""
    made = material("skin", (.1, .1, .1), .45)
    nodes, link = made.node_tree.nodes, made.node_tree.links.new
    shader = nodes["Principled BSDF"]

    def picture(index, name):
        pixels = model.image(index)
        image = bpy.data.images.new(name, *pixels.size)
        image.pixels.foreach_set((np.asarray(pixels.transpose(Image.FLIP_TOP_BOTTOM), np.float32) / 255).ravel())
        node = nodes.new("ShaderNodeTexImage")
        node.image = image
        return node.outputs["Color"]

    link(picture(source["pbrMetallicRoughness"]["baseColorTexture"]["index"], "albedo"), shader.inputs["Base Color"])
    if eyes and "emissiveTexture" in source:
        link(picture(source["emissiveTexture"]["index"], "eyes"), shader.inputs["Emission"])
        shader.inputs["Emission Strength"].default_value = eyes
    return made


def mesh_of(points, faces, made, uvs=None, smooth=True):
    data = bpy.data.meshes.new("part")
    data.from_pydata(np.asarray(points).tolist(), [], np.asarray(faces).tolist())
    if uvs is not None:
        layer = data.uv_layers.new()
        layer.data.foreach_set("uv", uvs[np.asarray(faces).ravel()].ravel())
    data.polygons.foreach_set("use_smooth", [smooth] * len(data.polygons))
    data.materials.append(made)
    ob = bpy.data.objects.new("part", data)
    bpy.context.collection.objects.link(ob)
    return ob


class Creature:
    """A zombie of the game in a moment of one of its clips, facing -y."""

    def __init__(self, name, clip, time, eyes=3.0, clips="Zombie", scale=1.0, keep=None, turn=(0, 0, 0), hung=None):
        """keep: which points stay, by their distance from the head; hung: (place, bone) puts that bone there, after a turn."""
        self.model = Model(paths.ROOT / f"content/Models/Zombie/{name}.glb")
        pose = Model(CLIPS / f"{clips}.glb").clips[clip].at(time)
        frame = Rotation.from_euler("xyz", turn, degrees=True).as_matrix() @ ((1, 0, 0), (0, 0, -1), (0, 1, 0)) * scale
        self.places = {self.model.nodes[index]["name"]: frame @ matrix[:3, 3] for index, matrix in self.model.world(pose).items()}
        shift = np.subtract(hung[0], self[hung[1]]) if hung else np.zeros(3)
        self.places = {name: place + shift for name, place in self.places.items()}
        for piece in self.model.pieces(pose, "body"):
            points, faces = piece.positions @ frame.T + shift, piece.indices.reshape(-1, 3)
            if keep:
                faces = faces[keep(points - self["Head"])[faces].all(1)]
            mesh_of(points, faces, _skin(self.model, piece.material, eyes), piece.uvs * (1, -1) + (0, 1))

    def __getitem__(self, bone):
        return self.places[f"Bip001 {bone}" if f"Bip001 {bone}" in self.places else f"Bip01 {bone}"]


def cord(points, radius, made, sides=10, steps=60):
    """A hose, a limb or a cable through points; radius may change along it."""
    points, radii = np.asarray(points, float), np.broadcast_to(radius, len(points))
    track = PchipInterpolator(range(len(points)), np.column_stack([points, radii]))(np.linspace(0, len(points) - 1, steps))
    curve = bpy.data.curves.new("cord", "CURVE")
    curve.dimensions, curve.bevel_depth, curve.bevel_resolution = "3D", 1, sides // 4
    spline = curve.splines.new("POLY")
    spline.points.add(len(track) - 1)
    for point, (*place, thick) in zip(spline.points, track):
        point.co, point.radius = (*place, 1), thick
    curve.materials.append(made)
    ob = bpy.data.objects.new("cord", curve)
    bpy.context.collection.objects.link(ob)


def chain(points, made, link=.035):
    """Links that stand crosswise, along a path."""
    track = PchipInterpolator(range(len(points)), np.asarray(points, float))(np.linspace(0, len(points) - 1, 400))
    far = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(track, axis=0), axis=1))])
    for i, at in enumerate(np.arange(0, far[-1], link * 1.35)):
        place, ahead = (np.array([np.interp(where, far, track[:, axis]) for axis in range(3)]) for where in (at, at + .01))
        frame = (Vector(ahead - place).to_track_quat("X", "Z").to_matrix() @ Matrix.Rotation(i % 2 * np.pi / 2, 3, "X"))
        angles = np.linspace(0, 2 * np.pi, 15)
        ring = [place + np.array(frame @ Vector((link * np.cos(a), link * .58 * np.sin(a), 0))) for a in angles]
        cord(ring, link * .20, made, 8, 22)


def plate(outline, thick, made, place, turn):
    """A flat thing cut from an outline (x, z)."""
    mesh = bmesh.new()
    face = mesh.faces.new([mesh.verts.new((x, 0, z)) for x, z in outline])
    moved = bmesh.ops.extrude_face_region(mesh, geom=[face])["geom"]
    bmesh.ops.translate(mesh, verts=[part for part in moved if isinstance(part, bmesh.types.BMVert)], vec=(0, thick, 0))
    bmesh.ops.recalc_face_normals(mesh, faces=mesh.faces)
    bmesh.ops.bevel(mesh, geom=mesh.edges, offset=thick * .3, segments=1, affect="EDGES")
    data = bpy.data.meshes.new("plate")
    mesh.to_mesh(data)
    data.materials.append(made)
    ob = bpy.data.objects.new("plate", data)
    bpy.context.collection.objects.link(ob)
    ob.location, ob.rotation_euler = place, np.radians(turn)


def ball(place, radii, made, turn=(0, 0, 0)):
    mesh = bmesh.new()
    bmesh.ops.create_uvsphere(mesh, u_segments=32, v_segments=20, radius=1)
    data = bpy.data.meshes.new("ball")
    mesh.to_mesh(data)
    data.polygons.foreach_set("use_smooth", [True] * len(data.polygons))
    data.materials.append(made)
    ob = bpy.data.objects.new("ball", data)
    bpy.context.collection.objects.link(ob)
    ob.location, ob.scale, ob.rotation_euler = place, radii, np.radians(turn)


def butcher():
    body = Creature("mffat_vest", "AttackRight", .30, scale=1.06)
    iron, wood = material("iron", (.4, .4, .42), .25, 1), material("wood", (.2, .1, .05), .6)
    hand, turn = body["R Hand"] + (.015, -.03, .055), (0, 30, 0)
    plate([(-.019, -.11), (.019, -.11), (.015, .12), (-.015, .12)], .030, wood, hand, turn)
    plate([(-.024, .11), (.018, .11), (.022, .17), (.120, .19), (.135, .22), (.120, .50), (.100, .515), (.02, .50), (.018, .47),
           (-.006, .47), (-.006, .50), (-.024, .495)], .009, iron, hand + (0, .01, 0), turn)
    return body


def prisoner():
    body = Creature("mscrawler_torn", "AttackFront", .25, scale=1.12)
    iron = material("iron", (.35, .33, .30), .35, 1)
    neck = (body["Neck"] + body["Head"]) / 2 + (0, .005, -.01)
    cord([neck + (.088 * np.cos(a), .098 * np.sin(a), .012 * np.cos(a)) for a in np.linspace(-.35, 2 * np.pi - 1.0, 24)], .026,
         iron)
    for a in np.radians((165, 15, 205, -25, 60, 120)):
        out = np.array((np.cos(a), np.sin(a), .1))
        cord([neck + out * .09, neck + out * .185], [.014, .001], iron, 8, 3)
    for side in ("L", "R"):
        wrist = body[side + " Hand"] * .82 + body[side + " Forearm"] * .18
        ahead = (body[side + " Hand"] - body[side + " Forearm"]) / np.linalg.norm(body[side + " Hand"] - body[side + " Forearm"])
        across = np.cross(ahead, (0, 1, 0))
        cord([wrist + .055 * (np.cos(a) * across + np.sin(a) * np.cross(ahead, across)) for a in np.linspace(0, 2 * np.pi, 20)],
             .02, iron)
        out = -1 if side == "R" else 1
        chain([wrist, wrist + (out * .06, -.05, -.22), wrist + (out * .02, -.08, -.46), wrist + (out * .10, 0, -.8)], iron)
    chain([neck + (.03, -.13, -.04), neck + (.05, -.19, -.22), neck + (.02, -.20, -.5)], iron)
    return body


def spider():
    body = Creature("fswoman_dress", "AttackHead", .22, scale=1.0)
    shell = material("shell", (.09, .07, .06), .28)
    back = body["Spine1"] + (0, .10, .05)
    for side in (-1, 1):
        for knee, foot, thick in (((.36, .10, .66), (.74, -.25, .02), .030), ((.50, .16, .48), (.92, -.10, -.36), .030),
                                  ((.30, .22, .80), (.62, .25, .34), .026), ((.44, .20, .18), (.72, .02, -.70), .028)):
            knee, foot = (np.array(place) * (side, 1, 1) for place in (knee, foot))
            cord([back, back + knee * .45 + (0, .04, .05), back + knee, back + knee * .5 + foot * .5 + (side * .05, 0, .06),
                  back + foot], [thick, thick * 1.25, thick * .95, thick * .8, .004], shell)
            for share in np.linspace(.15, .95, 9):
                at = back + knee * share + (0, 0, .02)
                cord([at, at + (side * .018, -.01, .055)], [.004, .0008], shell, 6, 4)
    return body


def doctor():
    body = Creature("mfspoiler_bloat", "Idle", .4, scale=1.0)
    glass, steel = material("serum", (.2, .9, .5), .1, 0, glow=(.05, .42, .12)), material("steel", (.6, .6, .62), .25, 1)
    back = body["Spine1"] + (0, .16, .12)
    for x, lean, high in ((-.25, -16, .34), (-.12, -6, .46), (.12, 8, .42), (.26, 18, .30)):
        top = back + (x * 1.5, .02, high)
        cord([top - (0, 0, .16), top], .034, glass, 12, 4)
        for z in (-.17, .005):
            cord([top + (0, 0, z), top + (0, 0, z + .02)], .042, steel, 12, 3)
        cord([top - (0, 0, .16), back + (x * 1.7, .03, .05), body["Neck"] + (x * .6, .09, 0)], .011, steel)
    return body


COIL = ((-.34, -.05, .30), (-.12, -.27, .10), (.16, -.31, -.14), (.38, -.12, -.32), (.34, .2, -.2), (.02, .26, .16),
        (-.30, .14, .37), (-.34, -.05, .30))


def giant():
    body = Creature("fatguy_green", "AttackFront", .18, scale=1.12)
    canvas, brass = material("hose", (.42, .30, .16), .8), material("brass", (.8, .5, .2), .25, 1)
    chest = body["Spine1"]
    for turn in range(3):
        grow = turn * .09
        loop = [chest + (x * (1 + grow), y * (1 + grow * .5), z * (1 + grow) + .045 * turn) for x, y, z in COIL]
        cord(loop, .024, canvas, 12, 90)
    crown = body["Head"] + (0, .02, .155)
    ball(crown, (.128, .150, .105), brass)
    ball(crown + (0, .035, -.020), (.185, .255, .018), brass, (8, 0, 0))
    plate([(-.045, -.05), (.045, -.05), (.055, .05), (0, .095), (-.055, .05)], .015, brass, crown + (0, -.16, .045), (-18, 0, 0))
    hand = body["R Hand"]
    cord([hand + (.02, .10, -.5), hand + (.03, .05, -.2), hand], .027, canvas)
    cord([hand + (0, 0, -.03), hand + (0, -.03, .05), hand + (0, -.05, .13), hand + (0, -.10, .30), hand + (0, -.105, .33)],
         [.036, .036, .030, .020, .028], brass, 16)
    return body


def werewolf():
    body = Creature("mscrawler_torn", "AttackFront", .22, scale=1.18,
                    keep=lambda far: (far[:, 2] < .02) | (np.abs(far[:, 0]) > .16))
    head = Creature("msdog_skinny", "Bark", .35, eyes=5, clips="Dog", scale=1.75, turn=(-22, 0, -58),
                    hung=(body["Head"] + (0, -.05, .10), "Head"),
                    keep=lambda far: np.linalg.norm(far, axis=1) < .46)
    fur, chance = material("fur", (.05, .04, .04), .7), np.random.default_rng(7)
    for _ in range(420):
        # a mane from the nape to the shoulders
        turn, high = chance.uniform(0, 2 * np.pi), chance.uniform(-.26, .10)
        wide = .10 + .42 * np.clip(-high - .02, 0, 1)
        root = body["Head"] + (wide * np.cos(turn), .03 + wide * .55 * np.sin(turn), high)
        out = np.array((np.cos(turn), .5 * np.sin(turn), -.9)) * chance.uniform(.05, .12)
        cord([root - out * .3, root + out * .4 + (0, 0, .012), root + out], [.010, .007, .0008], fur, 6, 5)
    return body


# --- where it was seen -------------------------------------------------------

@dataclass
class Portrait:
    things: callable
    light: tuple                        # of the place
    rims: tuple                         # of the lamps behind, left and right
    scenery: callable
    rise: float = 0                     # of the camera above the head's bone
    height: float = 1.0                 # metres that the picture shows
    side: float = 0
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
    "butcher": Portrait(butcher, ORANGE, (ORANGE, (1, .6, .3)), town, height=1.25, rise=.06, side=-.06),
    "prisoner": Portrait(prisoner, SODIUM, (SODIUM, SODIUM), bars, height=1.2, rise=-.02),
    "spider": Portrait(spider, SICK, (SICK, (.7, 1, .5)), tunnel, height=1.5, rise=.08),
    "doctor": Portrait(doctor, COLD, (COLD, (1, .16, .10)), ward, height=1.2, rise=.03),
    "giant": Portrait(giant, STEEL, (STEEL, (.8, .9, 1)), platform, height=1.5, rise=-.04),
    "werewolf": Portrait(werewolf, MOON, (MOON, (1, .3, .2)), rigging, height=1.35, rise=.06, moon=True),
}


def render(portrait, file, samples):
    body = portrait.things()
    aim = body["Head"] * (.3, 0, 1) + (portrait.side, 0, portrait.rise - .02)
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
    lamp.energy, lamp.size, lamp.color = 1.5, 2, portrait.light
    place(lamp, np.array((-.9, -2.2, 1.3)))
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


def main(names=tuple(PORTRAITS), samples=48, folder=None):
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
