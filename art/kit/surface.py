"""Textures for machined things: Cycles finds hollows and edges once, then finishes and marks are painted texel by texel."""
import bmesh
import bpy
import numpy as np
from PIL import Image
from scipy.ndimage import gaussian_filter
from . import bake, finishes
from .sdf import F

APART = 1           # metres between moving parts during the survey: what hides inside another would come out black


class Surface:
    """The unwrapped skin of a built object.

    scale enlarges grain, wear and shade for things bigger than a gun; apart names the bones of moving parts;
    density(place) gives some pieces more texels than others."""

    def __init__(self, ob, size, scale=1, apart=(), density=None):
        self.ob, self.size, self.scale = ob, size, scale
        self.finishes = [finishes.of(material) for material in ob.data.materials]
        self._unwrap(density)
        self.pixels, self.place, self.normal, self.tangent, self.handedness = bake.texels(ob, size)
        self._pull(apart, APART)
        self.open_air, self.edge, self.slot = self._survey()
        self._pull(apart, -APART)

    def colour(self, name, marks=(), swap=None):
        """The colour texture alone; swap maps finishes to those that replace them."""
        return bake.image(name, self.size, self.pixels, self._paint(marks, swap or {})[0])

    def dress(self, marks=()):
        """Gives the object its one material. A mark is (mask(place, normal), colour)."""
        name = self.ob.name
        colour, rough, metal = self._paint(marks, {})
        self.ob.data.polygons.foreach_set("material_index", [0] * len(self.ob.data.polygons))
        material = bake.material(self.ob, bake.image(name, self.size, self.pixels, colour),
                                 bake.image(name + "_normal", self.size, self.pixels, self._bumps(), data=True))
        # Nobody reads red, and this one leaves the JPEG's red difference empty.
        packed = np.stack([(rough * F(.587) + metal * F(.114)) / F(.701), rough, metal])
        _link_roughness_and_metal(material, bake.image(name + "_surface", self.size, self.pixels, packed, data=True))
        return self.ob

    def _paint(self, marks, swap):
        colour = np.zeros_like(self.place)
        rough, metal = np.zeros((2, len(self.pixels)), F)
        for slot, finish in enumerate(self.finishes):
            finish, here = swap.get(finish, finish), self.slot == slot
            place = self.place[:, here] / F(self.scale)
            colour[:, here], rough[here] = finishes.paint(finish, place, self.open_air[here], self.edge[here])
            colour[:, here] *= 1 + (finishes.sheen(self.normal[:, here]) - 1) * F(finish.metal * min(1.4 - finish.rough, 1))
            metal[here] = finish.metal
        for mask, tint in marks:
            colour += (np.array(tint, F)[:, None] - colour) * mask(self.place, self.normal)
        return colour * (F(.35) + F(.65) * self.open_air), rough, metal

    def _bumps(self):
        along = bake.norm(self.tangent - self.normal * (self.tangent * self.normal).sum(0))
        across = np.cross(self.normal.T, along.T).T * self.handedness
        bumps, reach = np.ones_like(self.place), F(.0003)
        for slot, finish in enumerate(self.finishes):
            here = self.slot == slot
            place = self.place[:, here] / F(self.scale)
            height = finish.grain(place)
            for axis, way in enumerate((along, across)):
                bumps[axis, here] = (height - finish.grain(place + way[:, here] * reach)) * finish.relief / reach
        return bake.norm(bumps) * F(.5) + F(.5)

    def _unwrap(self, density):
        bake.only(self.ob)
        bpy.ops.object.mode_set(mode="EDIT")
        bpy.ops.mesh.select_all(action="SELECT")
        bpy.ops.uv.smart_project(angle_limit=np.radians(62))
        if density:
            _scale_islands(self.ob.data, density)
        bpy.ops.uv.select_all(action="SELECT")
        bpy.ops.uv.pack_islands(rotate=True, margin_method="FRACTION", margin=2 / self.size)
        bpy.ops.object.mode_set(mode="OBJECT")

    def _pull(self, bones, distance):
        steps = {self.ob.vertex_groups[bone].index: i + 1 for i, bone in enumerate(bones)}
        for vertex in self.ob.data.vertices:
            vertex.co.z += distance * steps.get(vertex.groups[0].group, 0)

    def _survey(self):
        image = bpy.data.images.new("survey", self.size, self.size, float_buffer=True, is_data=True)
        for slot, material in enumerate(self.ob.data.materials):
            _show_survey(material, slot, image, self.scale)
        scene = bpy.context.scene
        scene.render.engine, scene.cycles.samples, scene.cycles.use_denoising = "CYCLES", 3, False
        bpy.ops.object.bake(type="EMIT", margin=3, margin_type="EXTEND")
        found = np.empty((self.size, self.size, 4), F)
        image.pixels.foreach_get(found.ravel())
        open_air, flatness = (gaussian_filter(found[..., i], blur).ravel()[self.pixels] for i, blur in ((0, 1.2), (1, .6)))
        return open_air, np.clip((1 - flatness) * 18, 0, 1), np.rint(found[..., 2]).ravel()[self.pixels]


def to_image(image):
    """A Blender image as a PIL image."""
    values = np.empty((image.size[1], image.size[0], 4), F)
    image.pixels.foreach_get(values.ravel())
    return Image.fromarray((values[::-1, :, :3].clip(0, 1) * 255 + .5).astype(np.uint8))


def save_jpeg(image, path, quality=90):
    to_image(image).save(path, quality=quality, optimize=True)


def _scale_islands(data, density):
    mesh = bmesh.from_edit_mesh(data)
    uv = mesh.loops.layers.uv.active
    for island in list(bake.islands(mesh, uv)):
        scale = density(np.mean([face.calc_center_median() for face in island], 0))
        for face in island:
            for loop in face.loops:
                loop[uv].uv *= scale
    bmesh.update_edit_mesh(data)


def _show_survey(material, slot, image, scale):
    """Makes a material glow with openness (red), flatness (green) and its slot (blue)."""
    material.use_nodes = True
    nodes, link = material.node_tree.nodes, material.node_tree.links.new
    kinds = ("AmbientOcclusion", "Bevel", "NewGeometry", "VectorMath", "CombineXYZ", "TexImage")
    hollows, bevel, geometry, flatness, channels, target = (nodes.new("ShaderNode" + kind) for kind in kinds)
    hollows.samples, hollows.only_local, hollows.inputs["Distance"].default_value = 6, True, .018 * scale
    bevel.samples, bevel.inputs["Radius"].default_value = 4, .0013 * scale
    flatness.operation = "DOT_PRODUCT"
    link(bevel.outputs[0], flatness.inputs[0])
    link(geometry.outputs["True Normal"], flatness.inputs[1])
    link(hollows.outputs["AO"], channels.inputs[0])
    link(flatness.outputs["Value"], channels.inputs[1])
    channels.inputs[2].default_value = slot
    link(channels.outputs[0], nodes["Material Output"].inputs["Surface"])
    target.image, nodes.active = image, target


def _link_roughness_and_metal(material, image):
    nodes, link = material.node_tree.nodes, material.node_tree.links.new
    texture, channels = nodes.new("ShaderNodeTexImage"), nodes.new("ShaderNodeSeparateColor")
    texture.image = image
    link(texture.outputs["Color"], channels.inputs[0])
    link(channels.outputs["Green"], nodes["Principled BSDF"].inputs["Roughness"])
    link(channels.outputs["Blue"], nodes["Principled BSDF"].inputs["Metallic"])
