"""What makes a heap of goods a feast: leaves, lanterns, fir twigs, balloons. Each is a mesh, made once."""
from functools import cache

import bmesh
import bpy
import numpy as np
from mathutils import Matrix, Vector
from scipy.interpolate import PchipInterpolator

from assets.goods._money import shiny


class Shape:
    """Collects pieces of one mesh, each with its own material."""

    def __init__(self, name):
        self.name, self.mesh, self.materials = name, bmesh.new(), []

    def _paint(self, faces, material):
        if material not in self.materials:
            self.materials.append(material)
        for face in faces:
            face.material_index, face.smooth = self.materials.index(material), True

    def skin(self, rings, material, closed=True):
        """Faces between rings, or between lines if they are not closed."""
        rings = [[self.mesh.verts.new(point) for point in ring] for ring in rings]
        first = 0 if closed else 1
        self._paint([self.mesh.faces.new((near[i - 1], near[i], far[i], far[i - 1]))
                     for near, far in zip(rings, rings[1:]) for i in range(first, len(near))], material)

    def turned(self, profile, material, at=(0, 0, 0), way=(0, 0, 1), sides=32, lobes=0, depth=0):
        """A lathed body from (height, radius), with so many lobes."""
        frame = Matrix.Translation(at) @ Vector(way).to_track_quat("Z", "Y").to_matrix().to_4x4()
        angles = np.linspace(0, 2 * np.pi, sides, endpoint=False)
        swell = 1 - depth * np.abs(np.cos(angles * lobes / 2)) ** 6 if lobes else np.ones(sides)
        rings = [[(radius * share * np.cos(a), radius * share * np.sin(a), far) for a, share in zip(angles, swell)]
                 for far, radius in profile]
        self.skin([[frame @ Vector(point) for point in ring] for ring in rings], material)

    def cord(self, points, radius, material, steps=60, sides=6):
        points = PchipInterpolator(range(len(points)), np.asarray(points, float))(np.linspace(0, len(points) - 1, steps))
        ways = np.gradient(points, axis=0)
        rings = []
        for place, way in zip(points, ways):
            frame = Vector(way).to_track_quat("Z", "Y").to_matrix()
            rings.append([Vector(place) + frame @ Vector((radius * np.cos(a), radius * np.sin(a), 0))
                          for a in np.linspace(0, 2 * np.pi, sides, endpoint=False)])
        self.skin(rings, material)

    def leaf(self, root, way, length, width, droop, material, out=(0, -1, 0)):
        """A folded blade. out is where its upper side looks."""
        way, out = Vector(way).normalized(), Vector(out)
        across = way.cross(out).normalized()
        out = across.cross(way)
        lines = []
        for t in np.linspace(0, 1, 14):
            half = width / 2 * np.sin(np.pi * min(t * .92 + .06, 1) ** .75) ** .8
            middle = Vector(root) + way * length * t + out * length * .10 * t - Vector((0, 0, droop * length * t * t))
            lines.append([middle + across * half * s + out * abs(s) * half * .28 for s in (-1, -.5, 0, .5, 1)])
        self.skin(lines, material, closed=False)

    def finished(self):
        data = bpy.data.meshes.new(self.name)
        self.mesh.to_mesh(data)
        for material in self.materials:
            data.materials.append(material)
        return data


def glowing(name, colour, strength, rough=.5):
    """Paper or glass with a light in it."""
    material = shiny(name, colour, rough, 0)
    shader = material.node_tree.nodes["Principled BSDF"]
    shader.inputs["Emission"].default_value, shader.inputs["Emission Strength"].default_value = (*colour, 1), strength
    return material


@cache
def leaves(count=19, length=.62, width=.060, colour=(.028, .13, .020), spread=84, droop=.22):
    """A fan that stands upright."""
    shape, chance = Shape("leaves"), np.random.default_rng(count)
    kinds = [shiny("leaf", tuple(np.multiply(colour, shade)), .42, 0) for shade in (.75, 1, 1.45)]
    for i, turn in enumerate(np.radians(np.linspace(-spread, spread, count))):
        size, turn = length * chance.uniform(.72, 1.05), turn + chance.normal(0, .05)
        shape.leaf((.10 * np.sin(turn), .03 * (i % 3), 0), (np.sin(turn), .05, np.cos(turn) + .12), size, width,
                   droop * chance.uniform(.3, 1.6), kinds[i * 2 % 3], (chance.normal(0, .45), -1, .2))
    return shape.finished()


@cache
def sachet(colour):
    """A silk cushion with a tassel of five colours."""
    shape, silk, gold = Shape("sachet"), shiny("silk", colour, .38, 0), shiny("braid", (1, .62, .16), .35)
    square = np.linspace(0, 2 * np.pi, 48, endpoint=False)
    form = .070 / (np.abs(np.cos(square)) ** 1.25 + np.abs(np.sin(square)) ** 1.25) ** (1 / 1.25)
    pillow = (-.030, .02), (-.029, .3), (-.024, .6), (-.013, .88), (0, 1), (.013, .88), (.024, .6), (.029, .3), (.030, .02)
    shape.skin([[(r * f * np.cos(a), y, .16 + r * f * np.sin(a)) for a, f in zip(square, form)] for y, r in pillow], silk)
    shape.cord([(f * np.cos(a), 0, .16 + f * np.sin(a)) for a, f in zip(square, form)] + [(form[0], 0, .16)], .0042, gold, 90)
    for i, dye in enumerate(((.75, .03, .03), (.95, .55, .03), (.9, .9, .85), (.02, .20, .55), (.02, .35, .10))):
        thread = shiny("thread", dye, .6, 0)
        for j in range(3):
            x = (i - 2) * .006 + (j - 1) * .002
            shape.cord([(0, 0, .092), (x, -.003 * j, .07), (x * 2.2, -.004 * j, .004)], .0022, thread, 12, 5)
    return shape.finished()


@cache
def lantern(colour=(.80, .018, .012), strength=.55):
    """Of ribbed paper, with golden caps and a tassel that lies before it."""
    shape, gold = Shape("lantern"), shiny("caps", (1, .58, .14), .3)
    paper = glowing("paper", colour, strength)
    angles = np.linspace(-1.25, 1.25, 22)
    shape.turned([(.155 + .140 * np.sin(a), .175 * np.cos(a) ** .8) for a in angles], paper, sides=96, lobes=16, depth=.055)
    for low, high in ((0, .026), (.284, .312)):
        shape.turned([(low, .001), (low, .060), (high, .060), (high, .001)], gold)
    shape.cord([(-.045, 0, .30), (-.03, 0, .35), (0, 0, .365), (.03, 0, .35), (.045, 0, .30)], .004, gold)
    return shape.finished()


@cache
def firecrackers(count=26):
    """A string of them, which falls from a height and runs along the ground."""
    shape = Shape("firecrackers")
    red, gold = shiny("cracker", (.70, .012, .012), .5, 0), shiny("foil", (1, .58, .14), .3)
    path = [(-.02, .06, .50), (0, -.03, .42), (.01, -.05, .24), (.03, -.08, .055), (.12, -.14, .03), (.27, -.16, .03),
            (.40, -.10, .03)]
    track = PchipInterpolator(range(len(path)), path)
    shape.cord(path, .004, shiny("fuse", (.5, .42, .3), .8, 0))
    for i, at in enumerate(np.linspace(.2, len(path) - 1, count)):
        place, ahead = Vector(track(at)), Vector(track(min(at + .05, 6)) - track(at - .05)).normalized()
        side = ahead.cross(Vector((0, -1, .3))).normalized() * (1 if i % 2 else -1)
        way = (side + ahead * .45 + Vector((0, -.25, 0))).normalized()
        shape.turned([(0, .001), (0, .0125), (.072, .0125), (.072, .001)], red, place, way, 14)
        for z in (.006, .060):
            shape.turned([(z, .0130), (z + .007, .0130)], gold, place, way, 14)
    return shape.finished()


@cache
def fir(length=.52):
    """One twig, upright."""
    shape, chance = Shape("fir"), np.random.default_rng(3)
    wood = shiny("twig", (.13, .07, .035), .8, 0)
    needles = [shiny("needle", colour, .5, 0) for colour in ((.012, .095, .028), (.02, .14, .045), (.03, .18, .07))]
    arms = [((0, 0, 0), (0, -.02, length))]
    for t in np.linspace(.18, .85, 9):
        for side in (-1, 1):
            start = np.array((0, -.02 * t, length * t))
            arms.append((start, start + np.array((side * .62, -.10, .62)) * length * .42 * (1 - t * .75)))
    for start, end in arms:
        start, way = np.array(start), np.subtract(end, start)
        shape.cord([start, start + way * .5, start + way], .0034, wood, 6, 5)
        for t in np.linspace(.04, 1, int(np.linalg.norm(way) / .0036)):
            turn = chance.uniform(0, 2 * np.pi)
            along = way / np.linalg.norm(way)
            out = np.array((np.cos(turn), np.sin(turn), 0)) + along * 1.1
            shape.turned([(0, .0019), (.036 * (1.1 - t * .4), .0003)], needles[chance.integers(3)], start + way * t, out, 3)
    return shape.finished()


@cache
def bauble(colour):
    shape = Shape("bauble")
    angles = np.linspace(-np.pi / 2, np.pi / 2, 24)
    shape.turned([(.055 + .055 * np.sin(a), .055 * np.cos(a)) for a in angles], shiny("glass", colour, .10, .85), sides=40)
    shape.turned([(.106, .014), (.122, .014), (.122, .001)], shiny("cap", (1, .66, .25), .3), sides=16)
    return shape.finished()


@cache
def balloon(colour):
    """On its string, which begins at the origin."""
    shape = Shape("balloon")
    skin = shiny("rubber", colour, .16, 0)
    lower, upper = np.linspace(-np.pi / 2, 0, 15), np.linspace(0, np.pi / 2, 16)[1:]
    shape.turned([*((.62 + .206 * np.sin(a), .140 * np.cos(a) ** 1.15) for a in lower),
                  *((.62 + .165 * np.sin(a), .140 * np.cos(a) ** .9) for a in upper)], skin, sides=48)
    shape.turned([(.396, .018), (.412, .005), (.420, .010)], skin, sides=16)
    shape.cord([(0, 0, 0), (.015, 0, .14), (-.012, 0, .28), (0, 0, .41)], .0022, shiny("string", (.75, .72, .65), .8, 0), 30)
    return shape.finished()


@cache
def streamer(colour, turns=5, length=.46):
    """A paper curl along x."""
    shape, paper = Shape("streamer"), shiny("crepe", colour, .5, 0)
    angles = np.linspace(0, turns * 2 * np.pi, turns * 18)
    strip = [[(a / angles[-1] * length + wide, .034 * np.cos(a), .036 + .034 * np.sin(a)) for wide in (0, .011, .022)]
             for a in angles]
    shape.skin(strip, paper, closed=False)
    return shape.finished()


@cache
def moon(radius=.40, colour=(1, .80, .42)):
    """A full one, which faces -y."""
    material = bpy.data.materials.new("moon")
    material.use_nodes = True
    nodes, link = material.node_tree.nodes, material.node_tree.links.new
    light, seas, ramp = nodes.new("ShaderNodeEmission"), nodes.new("ShaderNodeTexNoise"), nodes.new("ShaderNodeValToRGB")
    seas.inputs["Scale"].default_value, seas.inputs["Detail"].default_value = 5, 6
    ramp.color_ramp.elements[0].position, ramp.color_ramp.elements[0].color = .40, (*np.multiply(colour, (.70, .56, .42)), 1)
    ramp.color_ramp.elements[1].position, ramp.color_ramp.elements[1].color = .58, (*colour, 1)
    link(seas.outputs["Fac"], ramp.inputs[0])
    link(ramp.outputs[0], light.inputs[0])
    light.inputs["Strength"].default_value = .95
    link(light.outputs[0], nodes["Material Output"].inputs["Surface"])
    shape = Shape("moon")
    shape.turned([(0, .001), (0, radius)], material, way=(0, -1, 0), sides=96)
    return shape.finished()
