"""A gun's icons for HUD and shop."""
import bpy
import numpy as np
from mathutils import Vector
from PIL import Image, ImageFilter

SIZE = (512, 192)
GAP = 1.05                  # from one gun of a pair to the next, in lengths
RIM, RIM_COLOUR = 3, "#dcebff"
COLOURS = 160               # in the palette, which makes a small file


class Studio:
    """Camera and lamps that show a gun from its right side, for the time of a with block."""

    def __init__(self, gun, number=1):
        """number: how many the hands hold. They stand in a row."""
        corners = np.array([vertex.co for vertex in gun.data.vertices])
        self.middle, extent = Vector((corners.min(0) + corners.max(0)) / 2), np.ptp(corners, axis=0)
        self.gun, self.others = gun, [(0, -extent[1] * GAP * i, 0) for i in range(1, number)]
        self.middle.y -= extent[1] * GAP * (number - 1) / 2
        extent[1] *= 1 + GAP * (number - 1)
        self.width = max(extent[1], extent[2] * SIZE[0] / SIZE[1]) * 1.1
        self.scene, self.gear = bpy.context.scene, []

    def __enter__(self):
        for place in self.others:
            self._add(self.gun.data).location = place
        camera = bpy.data.cameras.new("camera")
        camera.type, camera.ortho_scale = "ORTHO", self.width
        self.scene.camera = self._place(camera, (2, -.12, .16))
        for place, watts in (((1.1, .5, 1.6), 110), ((1.8, -1.2, -.2), 60), ((-.8, 0, 1.5), 90)):
            lamp = bpy.data.lights.new("lamp", "AREA")
            lamp.energy, lamp.size = watts, 1.6
            self._place(lamp, place)
        self.scene.world = bpy.data.worlds.new("studio")
        self.scene.world.color = (2.6, 2.7, 2.9)
        render = self.scene.render
        render.resolution_x, render.resolution_y = SIZE
        render.film_transparent, self.scene.cycles.samples, self.scene.cycles.filter_width = True, 48, 1.1
        render.image_settings.file_format, render.image_settings.color_mode = "PNG", "RGBA"
        return self

    def __exit__(self, *error):
        for ob in self.gear:
            bpy.data.objects.remove(ob)

    def photograph(self, path):
        self.scene.render.filepath = str(path)
        bpy.ops.render.render(write_still=True)
        _outlined(Image.open(path)).quantize(COLOURS, Image.Quantize.FASTOCTREE).save(path, optimize=True)

    def _place(self, data, offset):
        ob = self._add(data)
        ob.location, ob.rotation_euler = self.middle + Vector(offset), Vector(offset).to_track_quat("Z", "Y").to_euler()
        return ob

    def _add(self, data):
        ob = bpy.data.objects.new(data.name, data)
        bpy.context.collection.objects.link(ob)
        self.gear.append(ob)
        return ob


def _outlined(icon):
    """With a pale rim, so that blued steel stands out from the dark plates of the interface."""
    cover = icon.getchannel("A")
    rim = cover.filter(ImageFilter.MaxFilter(RIM * 2 + 1)).filter(ImageFilter.GaussianBlur(1.2)).point(lambda a: a * .85)
    outlined = Image.new("RGBA", icon.size, RIM_COLOUR)
    outlined.putalpha(rim)
    return Image.alpha_composite(outlined, icon)
