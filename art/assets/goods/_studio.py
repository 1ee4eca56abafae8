"""One light for all pictures of goods: a warm lamp from the upper left, a cold rim from behind, a soft shadow below."""
import bpy
import numpy as np
from mathutils import Vector
from PIL import Image

SIZE = 256, 256


def photograph(things, path, yaw=25, pitch=16, size=SIZE, samples=40, margin=1.06, lens=90):
    """Objects that face -y, turned to their left by yaw, seen from pitch degrees above."""
    scene = bpy.context.scene
    bpy.context.view_layer.update()
    corners = np.array([ob.matrix_world @ vertex.co for ob in things for vertex in ob.data.vertices])
    turn, rise = np.radians((yaw, pitch))
    back = np.array((np.sin(turn) * np.cos(rise), -np.cos(turn) * np.cos(rise), np.sin(rise)))
    right = np.array((np.cos(turn), np.sin(turn), 0))
    up = np.cross(back, right)
    seen = np.stack([corners @ right, corners @ up, corners @ back])
    low, high = seen.min(1), seen.max(1)
    middle, extent = (low + high) / 2, max(high[0] - low[0], (high[1] - low[1]) * size[0] / size[1])
    aim = right * middle[0] + up * middle[1] + back * middle[2]
    gear = []

    def place(data, offset):
        ob = bpy.data.objects.new(data.name, data)
        scene.collection.objects.link(ob)
        ob.location = Vector(aim + offset * extent)
        ob.rotation_euler = Vector(offset).to_track_quat("Z", "Y").to_euler()
        gear.append(ob)
        return ob

    camera = bpy.data.cameras.new("camera")
    camera.lens, camera.sensor_width = lens, 36
    distance = margin * lens / 36 + (high - low)[2] / extent / 2
    scene.camera = place(camera, back * distance)
    camera.clip_start, camera.clip_end = extent * .01, extent * 100
    for side, height, near, power, width, colour in (
            (-1.3, 1.5, 1.2, 62, 1.1, (1, .86, .68)), (1.6, .35, 1.3, 12, 1.6, (.72, .84, 1)),
            (1.1, 1.2, -1.5, 75, .9, (.62, .80, 1)), (-1.5, .5, -1.1, 30, .7, (1, .72, .45))):
        lamp = bpy.data.lights.new("lamp", "AREA")
        lamp.energy, lamp.size, lamp.color = power * extent ** 2, width * extent, colour
        place(lamp, right * side + np.array((0, 0, 1)) * height + back * near)
    floor = bpy.data.meshes.new("floor")
    reach = 3 * extent
    floor.from_pydata([(-reach, -reach, 0), (reach, -reach, 0), (reach, reach, 0), (-reach, reach, 0)], [], [(0, 1, 2, 3)])
    ground = bpy.data.objects.new("floor", floor)
    ground.location, ground.is_shadow_catcher = (aim[0], aim[1], corners[:, 2].min()), True
    scene.collection.objects.link(ground)
    gear.append(ground)

    scene.world = _sky()
    render = scene.render
    render.engine, render.film_transparent = "CYCLES", True
    render.resolution_x, render.resolution_y = np.multiply(size, 2).tolist()
    scene.cycles.samples, scene.cycles.use_denoising = samples, False
    scene.view_settings.view_transform, scene.view_settings.look = "Filmic", "Medium High Contrast"
    render.image_settings.file_format, render.image_settings.color_mode = "PNG", "RGBA"
    render.filepath = str(path)
    bpy.ops.render.render(write_still=True)
    for ob in gear:
        bpy.data.objects.remove(ob)
    picture = Image.open(path).convert("RGBa").resize(size, Image.LANCZOS).convert("RGBA")
    faded(picture).save(path, optimize=True)


def faded(picture):
    """The shadow, which is black and nothing else, ends before the picture does."""
    pixels = np.asarray(picture, float) / 255
    rows, columns = (np.minimum(np.arange(size), np.arange(size)[::-1]) / size for size in pixels.shape[:2])
    inside = np.clip(np.minimum(rows[:, None], columns) / .12, 0, 1)
    shadow = np.clip(1 - pixels[..., :3].max(-1) / .03, 0, 1)
    cover = pixels[..., 3] * (1 - shadow) + np.clip(pixels[..., 3] - .05, 0, 1) * inside * shadow
    return Image.fromarray((np.dstack([pixels[..., :3], cover]) * 255).round().astype(np.uint8))


def _sky():
    """Bright above and dark below, so that metal has something to mirror."""
    world = bpy.data.worlds.new("studio")
    world.use_nodes = True
    nodes, link = world.node_tree.nodes, world.node_tree.links.new
    place, parts, share, ramp = (nodes.new("ShaderNode" + kind) for kind in ("TexCoord", "SeparateXYZ", "MapRange", "ValToRGB"))
    share.inputs["From Min"].default_value = -1
    link(place.outputs["Generated"], parts.inputs[0])
    link(parts.outputs["Z"], share.inputs["Value"])
    link(share.outputs[0], ramp.inputs[0])
    stops = ((0, (.05, .05, .055)), (.42, (.10, .11, .13)), (.56, (.75, .80, .92)), (.70, (.28, .32, .40)), (1, (.9, .95, 1.1)))
    elements = ramp.color_ramp.elements
    while len(elements) < len(stops):
        elements.new(.5)
    for element, (position, colour) in zip(elements, stops):
        element.position, element.color = position, (*colour, 1)
    link(ramp.outputs[0], nodes["Background"].inputs[0])
    nodes["Background"].inputs[1].default_value = .55
    return world
