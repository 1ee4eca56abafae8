"""A boulder, cracked into the six pieces in which it bursts."""
from dataclasses import replace
from random import Random
import bmesh
from assets.props._pieces import write
from kit import bake, hard
from kit.finishes import RUST
from kit.sdf import step
from mathutils import Vector, noise

RADIUS = .62
GRANITE = replace(RUST, colour=(.56, .51, .45), worn=(.70, .65, .57), dirt=.5, wear=.4, streaks=.25)
FRESH = (.74, .66, .55)
bake.clear()
kit, chance = hard.Kit("Boulder"), Random(4)
# From below upwards, or they would shade each other while they are painted.
WAYS = ((.1, 0, -1), (-.9, .5, -.1), (1, .3, .1), (.3, -1, .1), (-.7, -.7, .2), (0, .1, 1))
middles = [RADIUS * .55 * Vector(way) for way in WAYS]


def rock(place):
    """Flats and ridges rather than a ball."""
    way = place.normalized()
    return way * RADIUS * (1 + .24 * noise.noise(way * 1.7) + .10 * noise.noise(way * 4.2))


for i, middle in enumerate(middles):
    solid = hard.Solid([[(0, 0, z), (1, 0, z), (0, 1, z)] for z in (0, 1)], GRANITE, f"piece{i + 1}", bevel=.012)
    mesh = solid.mesh
    mesh.clear()
    bmesh.ops.create_icosphere(mesh, subdivisions=3, radius=1)
    for vertex in mesh.verts:
        vertex.co = rock(vertex.co)
    for other in middles:
        if other == middle:
            continue
        cut = bmesh.ops.bisect_plane(mesh, geom=[*mesh.verts, *mesh.edges, *mesh.faces], plane_co=(middle + other) / 2,
                                     plane_no=other - middle, clear_outer=True)
        bmesh.ops.holes_fill(mesh, edges=[part for part in cut["geom_cut"] if isinstance(part, bmesh.types.BMEdge)])
    bmesh.ops.recalc_face_normals(mesh, faces=mesh.faces)
    kit.solids.append(solid)


def fresh(place, normal):
    """The faces of the cracks have not weathered."""
    length = (place ** 2).sum(0) ** .5 + 1e-6
    return step(.62, .40, (place * normal).sum(0) / length) * step(.95, .80, length / RADIUS) * .8


write(kit, [(fresh, FRESH)], size=512, scale=6)
