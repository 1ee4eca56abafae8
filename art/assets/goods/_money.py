"""Coins and gems, and heaps of them that have really fallen."""
import bmesh
import bpy
import numpy as np
from mathutils import Quaternion, Vector
COIN, GEM = .040, .026          # radii
ICE = {"deep": (.005, .12, .50), "blue": (.01, .30, .80), "clear": (.08, .58, .95), "table": (.30, .80, 1)}
LIFTED = 70                     # the frame in which a heap is let go


def shiny(name, colour, rough, metal=1.0, glow=0.0):
    """With finger marks, so that it does not look printed."""
    material = bpy.data.materials.new(name)
    material.use_nodes = True
    nodes, link = material.node_tree.nodes, material.node_tree.links.new
    shader = nodes["Principled BSDF"]
    shader.inputs["Base Color"].default_value = (*colour, 1)
    shader.inputs["Metallic"].default_value = metal
    smears, spread = nodes.new("ShaderNodeTexNoise"), nodes.new("ShaderNodeMapRange")
    smears.inputs["Scale"].default_value = 60
    spread.inputs["To Min"].default_value, spread.inputs["To Max"].default_value = rough * .6, rough * 1.7
    link(smears.outputs["Fac"], spread.inputs["Value"])
    link(spread.outputs[0], shader.inputs["Roughness"])
    if glow:
        # Light seems to come from within, most where one looks straight in.
        facing, ramp = nodes.new("ShaderNodeLayerWeight"), nodes.new("ShaderNodeValToRGB")
        facing.inputs["Blend"].default_value = .35
        ramp.color_ramp.elements[0].color = (*(np.array(colour) * 1.4 + .05), 1)
        ramp.color_ramp.elements[1].color = (*(np.array(colour) * .15), 1)
        link(facing.outputs["Facing"], ramp.inputs[0])
        link(ramp.outputs[0], shader.inputs["Emission"])
        shader.inputs["Emission Strength"].default_value = glow
    return material


def _object(mesh, name, material, smooth=35):
    data = bpy.data.meshes.new(name)
    mesh.to_mesh(data)
    if material:
        data.materials.append(material)
    if smooth:
        data.polygons.foreach_set("use_smooth", [True] * len(data.polygons))
        data.use_auto_smooth, data.auto_smooth_angle = True, np.radians(smooth)
    return data


def _disc(profile, sides, hole=0):
    """A flat turned body from (radius, height) pairs, upper side only; a square hole goes through."""
    mesh = bmesh.new()
    angles = np.linspace(0, 2 * np.pi, sides, endpoint=False) + np.pi / 4
    whole = [*profile, *((radius, -height) for radius, height in profile[::-1])]
    rings = []
    for index, (radius, height) in enumerate(whole):
        inner = hole and index in (0, len(whole) - 1)
        square = radius / np.maximum(np.abs(np.cos(angles)), np.abs(np.sin(angles))) if inner else np.full(sides, radius)
        rings.append([mesh.verts.new((r * np.cos(a), r * np.sin(a), height)) for r, a in zip(square, angles)])
    for near, far in zip(rings, rings[1:]):
        for i in range(sides):
            mesh.faces.new((near[i - 1], near[i], far[i], far[i - 1]))
    if hole:
        for i in range(sides):
            mesh.faces.new((rings[-1][i - 1], rings[-1][i], rings[0][i], rings[0][i - 1]))
    else:
        mesh.faces.new(rings[0])
        mesh.faces.new(rings[-1][::-1])
    bmesh.ops.recalc_face_normals(mesh, faces=mesh.faces)
    return mesh


def coin(metal=(1, .60, .12)):
    """With the square hole of an old coin."""
    r, t = COIN, .0042
    frame = [(r * .27, t * .95), (r * .42, t * .95), (r * .46, t * .55), (r * .80, t * .55), (r * .84, t), (r * .95, t),
             (r, t * .6)]
    return _object(_disc(frame, 48, hole=True), "coin", shiny("metal", metal, .22))


def silver():
    return coin((.74, .80, .88))


def gem():
    """A brilliant, its point down."""
    mesh = bmesh.new()
    r, sides = GEM, 8

    def ring(radius, height, shift):
        return [mesh.verts.new((radius * np.cos(a), radius * np.sin(a), height))
                for a in (np.arange(sides) + shift) * 2 * np.pi / sides]

    table, crown, girdle = ring(r * .55, r * .42, 0), ring(r * .84, r * .24, .5), ring(r, 0, 0)
    tip = mesh.verts.new((0, 0, -r * .95))
    mesh.faces.new(table)
    for i in range(sides):
        mesh.faces.new((table[i - 1], table[i], crown[i - 1]))
        mesh.faces.new((crown[i - 1], crown[i], table[i]))
        mesh.faces.new((girdle[i - 1], girdle[i], crown[i - 1]))
        mesh.faces.new((crown[i - 1], crown[i], girdle[i]))
        mesh.faces.new((girdle[i - 1], girdle[i], tip))
    bmesh.ops.recalc_face_normals(mesh, faces=mesh.faces)
    data = _object(mesh, "gem", None, 0)
    for name, colour in ICE.items():
        data.materials.append(shiny(name, colour, .05, .6, glow=.12))
    for index, face in enumerate(data.polygons):
        # the table, then facets light and dark
        face.material_index = 3 if len(face.vertices) > 3 else (index * 5 + index // 5) % 3
    return data


def one(data, place=(0, 0, 0), turn=(0, 0, 0)):
    ob = bpy.data.objects.new(data.name, data)
    bpy.context.collection.objects.link(ob)
    ob.location, ob.rotation_euler = place, np.radians(turn)
    return ob


def mound(data, radius, height, at=(0, 0, 0)):
    """What lies under a heap and is hardly seen: a low hill."""
    mesh = bmesh.new()
    bmesh.ops.create_uvsphere(mesh, u_segments=32, v_segments=16, radius=1)
    bmesh.ops.delete(mesh, geom=[vertex for vertex in mesh.verts if vertex.co.z < -.01])
    bmesh.ops.scale(mesh, verts=mesh.verts, vec=(radius, radius, height))
    return one(_object(mesh, "mound", data.materials[0]), at)


def strewn(data, count, half, height, at, seed=1):
    """Copies that fill a box of that half width and depth to a low hill, without having fallen."""
    chance, things = np.random.default_rng(seed), []
    for i in range(count):
        turn, far = i * 2.39996, ((i + .5) / count) ** .5 * .97
        x, y = (far * np.sign(part) * abs(part) ** .6 for part in (np.cos(turn), np.sin(turn)))      # fuller than an ellipse
        z = 1 - far ** 4 * .8
        up = Vector((x * far / half[0], y * far / half[1],
                     .5 / height)).normalized() + Vector(chance.normal(0, .14 if data.name.startswith("coin") else 1.2, 3))
        thing = one(data, np.add(at, (x * half[0], y * half[1], z * height + chance.uniform(0, .012))))
        thing.scale = (1.25,) * 3
        thing.rotation_euler = (up.to_track_quat("Z", "Y") @ Quaternion((0, 0, 1), chance.uniform(0, 7))).to_euler()
        things.append(thing)
    return things


def _collar(at, reach):
    """Keeps what falls together, and is then lifted away."""
    mesh = bmesh.new()
    bmesh.ops.create_cone(mesh, segments=32, radius1=1, radius2=1, depth=1)
    bmesh.ops.scale(mesh, verts=mesh.verts, vec=(*reach, 1))
    collar = one(_object(mesh, "collar", None), (at[0], at[1], at[2] + .49))
    _body(collar, "PASSIVE", "MESH")
    collar.rigid_body.kinematic = True
    for frame, height in ((LIFTED, 0), (LIFTED + 12, 1.5)):
        collar.location.z = at[2] + .49 + height
        collar.keyframe_insert("location", frame=frame)
    return collar


def heap(data, count, at, radius, walls=(), frames=125, seed=1):
    """So many copies, dropped on a place. radius: one, or those along x and y; walls: objects that stop them."""
    chance = np.random.default_rng(seed)
    scene = bpy.context.scene
    if not scene.rigidbody_world:
        bpy.ops.rigidbody.world_add()
    world = scene.rigidbody_world
    world.substeps_per_frame, world.solver_iterations = 10, 14
    world.point_cache.frame_end = frames
    floor = bpy.data.meshes.new("ground")
    floor.from_pydata([(x, y, z) for z in (-.1, 0) for x, y in ((-2, -2), (2, -2), (2, 2), (-2, 2))], [],
                      [(0, 1, 2, 3), (4, 7, 6, 5), (0, 4, 5, 1), (1, 5, 6, 2), (2, 6, 7, 3), (3, 7, 4, 0)])
    ground = one(floor)
    reach = np.broadcast_to(radius, 2)
    collar = _collar(at, reach * 1.25)
    for solid in (ground, *walls):
        _body(solid, "PASSIVE", "MESH")
    things = []
    for i in range(count):
        turn, far = chance.uniform(0, 2 * np.pi), reach * chance.uniform(0, .8) ** .5
        place = np.add(at, (far[0] * np.cos(turn), far[1] * np.sin(turn), .05 + i * .5 / max(count, 30)))
        thing = one(data, place, chance.uniform((-25, -25, 0), (25, 25, 360)))
        _body(thing, "ACTIVE", "CONVEX_HULL")
        things.append(thing)
    for frame in range(1, frames + 1):
        scene.frame_set(frame)
    resting = [thing.matrix_world.copy() for thing in things]
    for ob in (ground, collar, *walls, *things):
        bpy.context.view_layer.objects.active = ob
        ob.select_set(True)
        bpy.ops.rigidbody.object_remove()
        ob.select_set(False)
    bpy.data.objects.remove(ground)
    bpy.data.objects.remove(collar)
    for thing, place in zip(things, resting):
        thing.matrix_world = place
    bpy.ops.rigidbody.world_remove()
    bpy.context.view_layer.update()
    strays = [thing for thing in things if np.abs((thing.location - Vector(at)).xy / max(reach)).max() > 2.4]
    for thing in strays:
        bpy.data.objects.remove(thing)
    return [thing for thing in things if thing not in strays]


def _body(ob, kind, shape):
    bpy.context.view_layer.objects.active = ob
    bpy.ops.rigidbody.object_add(type=kind)
    body = ob.rigid_body
    body.collision_shape, body.friction, body.restitution = shape, .9, 0
    body.use_margin, body.collision_margin = True, .0004
    body.mass, body.linear_damping, body.angular_damping = .05, .2, .5
