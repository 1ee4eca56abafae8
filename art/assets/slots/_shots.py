"""Photographs for a flat layout: one millimetre of the plane y = 0 is one unit of the interface, whatever stands there."""
from math import radians

import bpy
import numpy as np
from mathutils import Vector
from PIL import Image

from assets.goods import _studio

DENSITY = 1.75              # pixels for one unit
SENSOR, DISTANCE = 36, 1.87
EYE = .12                   # metres above the middle: ledges show their tops
LAMPS = (                   # place, watts, size, colour
    ((-.55, -.75, .75), 11, .45, (1, .80, .58)),
    ((.85, -.45, .25), 7, .60, (.55, .72, 1)),
    ((.0, -1.3, -.1), 2.4, .9, (1, .86, .74)),
)


def photograph(path, low, high, samples=64):
    """All that lies in front of the rectangle from low to high (x, z)."""
    scene, (width, height) = bpy.context.scene, np.subtract(high, low)
    middle = np.add(low, high) / 2
    camera = bpy.data.cameras.new("camera")
    camera.lens, camera.sensor_width, camera.sensor_fit = DISTANCE * SENSOR / width, SENSOR, "HORIZONTAL"
    camera.shift_y = -EYE / width
    scene.camera = _placed(camera, (middle[0], -DISTANCE, middle[1] + EYE))
    scene.camera.rotation_euler = radians(90), 0, 0
    for place, watts, size, colour in LAMPS:
        lamp = bpy.data.lights.new("lamp", "AREA")
        lamp.energy, lamp.size, lamp.color = watts, size, colour
        _placed(lamp, place).rotation_euler = Vector(place).to_track_quat("Z", "Y").to_euler()
    scene.world = _studio._sky()
    scene.world.node_tree.nodes["Background"].inputs[1].default_value = .6
    render = scene.render
    render.engine, render.film_transparent = "CYCLES", True
    render.resolution_x, render.resolution_y = (round(side * 1000 * DENSITY) for side in (width, height))
    scene.cycles.samples, scene.cycles.use_denoising = samples, False
    scene.view_settings.view_transform, scene.view_settings.look = "Filmic", "High Contrast"
    render.image_settings.file_format, render.image_settings.color_mode, render.filepath = "PNG", "RGBA", path
    bpy.ops.render.render(write_still=True)
    Image.open(path).save(path, optimize=True)


def glowing(name, colour, strength):
    made = bpy.data.materials.new(name)
    made.use_nodes = True
    shader = made.node_tree.nodes["Principled BSDF"]
    shader.inputs["Base Color"].default_value = *colour, 1
    shader.inputs["Emission"].default_value = *colour, 1
    shader.inputs["Emission Strength"].default_value = strength
    return made


def _placed(data, place):
    ob = bpy.data.objects.new(data.name, data)
    bpy.context.scene.collection.objects.link(ob)
    ob.location = place
    return ob
