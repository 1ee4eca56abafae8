"""What all goods share: a model for the menus, with parts that move by themselves, and its picture."""
import shutil
from contextlib import contextmanager
from pathlib import Path

import bpy
import numpy as np
from scipy.interpolate import PchipInterpolator

from assets.goods._album import photo
from assets.goods._studio import photograph
from kit import bake, hard, paths, typefaces
from kit.glb import BLENDER, UNITS_PER_METRE, Glb
from kit.hard import Solid
from kit.surface import Surface, to_image

ALBEDO, BUMPS, SURFACE = 1024, 512, 384  # pixels
SHOWN, GROUND = 2.2, -.88  # units across, and where they stand: alike for every item
TEMPLATE = """\
<!-- Stands a little below the origin, and turns about its middle. -->
<Object>
  <Object name="centred" position="{}" rotation="0 {} 0" scale="{scale} {scale} {scale}">
    <Model path="Items/{name}"/>
  </Object>{lights}
</Object>
"""
LIGHT = """
  <Object name="{}" active="false" position="{}"> {} </Object>"""


class Good(hard.Kit):
    """Collects solids, which face -y. yaw turns the finished thing for its picture and in the menus."""

    def __init__(self, name, yaw=25):
        bake.clear()
        super().__init__("body", bone="body")
        self.title, self.yaw, self.pivots, self.seats = name, yaw, {"body": (0, 0, 0)}, {}

    @contextmanager
    def moving(self, bone, pivot, on="body"):
        """A part that turns about a point, and sits on another."""
        self.pivots[bone], self.seats[bone] = pivot, on
        with super().moving(bone):
            yield

    def cord(self, points, radius, finish, sides=8, closed=False, steps=None):
        """A round cord, or a limb if radius lists (across, along the bend) for every point."""
        points = np.asarray(points, float)
        radii = np.broadcast_to(np.asarray(radius, float).reshape(-1, 1 if np.ndim(radius) < 2 else 2), (len(points), 2))
        if steps:
            curve = PchipInterpolator(range(len(points)), np.hstack([points, radii]))(np.linspace(0, len(points) - 1, steps))
            points, radii = curve[:, :3], curve[:, 3:]
        ways = np.gradient(points, axis=0)
        if closed:
            ways = np.roll(points, -1, 0) - np.roll(points, 1, 0)
        ways /= np.linalg.norm(ways, axis=1)[:, None]
        across = np.cross(ways[0], (0, 0, 1) if abs(ways[0][2]) < .9 else (0, 1, 0))
        rings, angles = [], np.linspace(0, 2 * np.pi, sides, endpoint=False)
        for place, way, (wide, high) in zip(points, ways, radii):
            across = across - way * (across @ way)
            across /= np.linalg.norm(across)
            out = np.cross(way, across)
            rings.append([place + across * np.cos(a) * wide + out * np.sin(a) * high for a in angles])
        if closed:
            rings.append(rings[0])
        return self._add(rings, finish, 0)

    def raised(self, text, size, depth, finish):
        """Letters that lie flat on the ground and rise by depth."""
        curve = bpy.data.curves.new("raised", "FONT")
        curve.body, curve.size, curve.align_x, curve.align_y = text, size, "CENTER", "CENTER"
        curve.font = bpy.data.fonts.load(str(typefaces.HEADING))
        curve.extrude, curve.bevel_depth, curve.resolution_u = depth, depth * .4, 3
        ob = bpy.data.objects.new("raised", curve)
        solid = Solid([[(0, 0, 0), (1, 0, 0), (0, 1, 0)]] * 2, finish, self.bone, 0)
        solid.mesh.clear()
        solid.mesh.from_mesh(ob.to_mesh())
        bpy.data.objects.remove(ob)
        self.solids.append(solid)
        return solid

    def write(self, marks=(), scale=1, pitch=16, clips=None, lights=(), whole=False):
        """clips: name -> (times, part -> (shifts, rotations)). lights: (name, place, components), which are off at first.
        whole keeps the faces that others seem to cover."""
        moving = [bone for bone in self.pivots if bone != "body"]
        ob = Surface(self.build(seen_only=not whole), ALBEDO, scale, moving).dress(marks)
        self._save(ob, clips or {})
        self._write_template(np.array([vertex.co for vertex in ob.data.vertices]), lights)
        photograph([ob], photo(self.title), self.yaw, pitch)

    def show_large(self):
        """For a screen that shows it larger than the atlas has it."""
        shutil.copy(photo(self.title), paths.content(f"Texture/UI/Goods/{self.title}.png"))

    def _write_template(self, corners, lights):
        low, high = corners.min(0), corners.max(0)
        scale, yaw = SHOWN / np.linalg.norm(high - low), self.yaw * .6
        middle, turn = np.array((*(low + high)[:2] / 2, low[2] - GROUND / scale)), np.radians(yaw)

        def shown(place):
            """The face looks at the viewer, who looks along z."""
            x, y, z = (place - middle) * scale
            return " ".join(f"{value:.3f}"
                            for value in (x * np.cos(turn) + y * np.sin(turn), z, y * np.cos(turn) - x * np.sin(turn)))

        inside = "".join(LIGHT.format(name, shown(place), parts) for name, place, parts in lights)
        Path(paths.content(f"Prefabs/UI/gamemenu_{self.title}_shop.xml")).write_text(TEMPLATE.format(
            shown(np.zeros(3)), f"{180 + yaw:g}", scale=f"{scale / UNITS_PER_METRE:.3f}", name=self.title, lights=inside))

    def _save(self, ob, clips):
        def texture(image, size, quality):
            return file.texture(to_image(bpy.data.images["body" + image]).resize((size, size)), quality=quality, subsampling=2)

        file = Glb(BLENDER)
        material = file.material(self.title, metal=1, albedo=texture("", ALBEDO, 64), normal=texture("_normal", BUMPS, 70),
                                 surface=texture("_surface", SURFACE, 66))
        places, normals, uvs = bake.corners(ob.data)
        vertices = bake.read(ob.data.loop_triangles, "vertices", 3, np.int32)
        names = [group.name for group in ob.vertex_groups]
        owner = np.array([vertex.groups[0].group for vertex in ob.data.vertices])[vertices[:, 0]]
        nodes, places_at_rest = {}, {}
        for bone, pivot in self.pivots.items():
            seat = self.seats.get(bone)
            places_at_rest[bone] = np.subtract(pivot, self.pivots[seat]) if seat else np.zeros(3)
            own = owner == names.index(bone)
            corners = np.column_stack([values[own].reshape(-1, width) for values, width in
                                       ((vertices, 1), (places, 3), (normals.round(2), 3), (uvs.round(5), 2))])
            rows, order = np.unique(corners, axis=0, return_inverse=True)
            part = file.primitive(rows[:, 1:4] - pivot, order.reshape(-1, 3), rows[:, 4:7], rows[:, 7:] * (1, -1) + (0, 1),
                                  material=material)
            nodes[bone] = file.node(bone, [part], nodes.get(seat), places_at_rest[bone])
        for name, (times, tracks) in clips.items():
            file.clip(name, times, {nodes[part]: places_at_rest[part] + shifts for part, (shifts, _) in tracks.items()},
                      {nodes[part]: turns for part, (_, turns) in tracks.items()})
        path = Path(paths.content(f"Models/Items/{self.title}.glb"))
        file.save(path)
        print(f"{self.title}: {sum(len(p.vertices) - 2 for p in ob.data.polygons)} triangles, {path.stat().st_size // 1024} KB")
