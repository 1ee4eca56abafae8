"""Things that fly apart: each group of their solids becomes an object of its own, with its origin in its middle."""
import bmesh
import bpy
from assets.props._prop import save
from kit.surface import Surface
from mathutils import Vector


def write(kit, marks=(), size=512, scale=6):
    whole = kit.build()
    surface = Surface(whole, size, scale, apart=[group.name for group in whole.vertex_groups])
    surface.dress(marks)
    for group in whole.vertex_groups:
        _part(whole, group)
    bpy.data.objects.remove(whole)
    save(kit.name)


def _part(whole, group):
    part = whole.copy()
    part.data, part.name = whole.data.copy(), group.name
    part.data.name = group.name
    mesh = bmesh.new()
    mesh.from_mesh(part.data)
    weights = mesh.verts.layers.deform.active
    bmesh.ops.delete(mesh, geom=[vertex for vertex in mesh.verts if group.index not in vertex[weights]], context="VERTS")
    part.location = sum((vertex.co for vertex in mesh.verts), Vector()) / len(mesh.verts)
    bmesh.ops.translate(mesh, verts=mesh.verts, vec=-part.location)
    mesh.to_mesh(part.data)
    mesh.free()
    bpy.context.collection.objects.link(part)
