"""The gun being built, and its bundle: the model, its skins, its icons, its poses and its place in the shop."""
from contextlib import contextmanager
from functools import cached_property
from pathlib import Path
import numpy as np
from mathutils import Matrix, Vector
from .. import bake, glb, hard, paths
from ..surface import Surface, save_jpeg
from ..viewmodel import ViewModel, frame_of
from .icons import Studio
from .parts import Parts

SKIN_QUALITY = 80
SHOP = """\
<!-- The model of the hand, without arms: its middle in the origin, its muzzle to the left. The rest is the best skin's. -->
<Object layer="Weapon">
  <BoxCollider center="{bore}" size="{box}"/>
  <Object name="side" rotation="0 -90 0" scale="{size:.3f}">
    <Model name="centred" path="{name}_Hand" position="{position}"/>
  </Object>
  <Object name="LightPosition" position="{flare}"/>
{finery}
</Object>
"""
ARC = '    <Object name="arc" position="{}"> <Object name="end" position="{}"/> </Object>'
STAGE_HEIGHT = 1.45         # of the tallest in the menu, in the game's units
RECEIVER = .1               # its height in the game's units
EMBERS = '  <ParticleSystem name="embers" path="Menu/SkinEmbers"/>'
TO_GAME = Matrix(((1, 0, 0, 0), (0, 0, 1, 0), (0, 1, 0, 0), (0, 0, 0, 1)))


class Gun(hard.Kit):
    """Collects solids. What moves by itself is made inside moving(), the rest belongs to the body."""

    def __init__(self, title, pivot=(0, -.07, -.06)):
        bake.clear()
        super().__init__("gun", bone="body")
        self.title, self.parts = title, {"body": (None, pivot)}

    @contextmanager
    def moving(self, bone, pivot=None, on="body"):
        """A new part needs the point that it turns about and the part on which it sits."""
        if pivot:
            self.parts[bone] = (on, pivot)
        with super().moving(bone):
            yield

    @cached_property
    def mesh(self):
        return self.build(seen_only=True)

    def write(self, hold, clips, *, muzzle, shell=None, marks=(), skins=(), size=1280):
        """skins: the finishes that the second and third skin swap; muzzle and shell: where shots and cases leave."""
        def file(ending):
            return Path(paths.content(f"bundles/{self.title}/{self.title}_{ending}"))

        moving = [part for part in self.parts if part != "body"]
        surface = Surface(self.mesh, size, apart=moving, density=_seen_from_the_eye)
        surface.dress(marks)
        texture = self.mesh.active_material.node_tree.nodes["Principled BSDF"].inputs["Base Color"].links[0].from_node
        images = [texture.image, *(surface.colour("skin", marks, swap) for swap in skins)]
        with Studio(self.mesh, len(hold.copies())) as studio:
            for number, texture.image in enumerate(images, 1):
                save_jpeg(texture.image, file(f"{number}.jpg"), SKIN_QUALITY)
                studio.photograph(file(f"ui{number}.png"))

        model = ViewModel(hold.eye, hold.parts(self.parts), hold.grips)
        # Detail shows in the skin; the other maps do with half of it.
        material = model.baked_material("gun", f"bundles/{self.title}/{self.title}_1.jpg", size // 2)
        for copy, place in hold.copies().items():
            model.mesh(self.mesh, material, hold.eye - Vector(place), copy)
            model.locator("muzzle", Vector(muzzle) + Vector(place), (0, 0, 90), copy + "body")
            if shell:
                model.locator("shell", Vector(shell) + Vector(place), (35, 0, -80), copy + "body")
        model.add({**hold.clips(), **clips})
        model.save(file("Hand.glb"))
        for ending, pose in hold.poses().items():
            file(f"Hand{ending}.txt").write_text(_pose_text(frame_of(*pose) @ frame_of(hold.eye)))
        self._write_for_menu(file, hold, Parts(self, hold, muzzle, shell))

    def _write_for_menu(self, file, hold, parts):
        corners = np.array([vertex.co for vertex in self.mesh.data.vertices])
        middle, extent = Vector((corners.min(0) + corners.max(0)) / 2), np.ptp(corners, axis=0) * glb.UNITS_PER_METRE
        size = min(hold.stage_length / extent[1], STAGE_HEIGHT / extent[2])
        to_stage = (Matrix.Rotation(np.radians(-90), 4, "Y") @ Matrix.Scale(size * glb.UNITS_PER_METRE, 4) @ TO_GAME
                    @ Matrix.Translation(-middle))
        arcs = [ARC.format(_joined(start, " "), _joined(end - start, " ")) for start, end in parts.arcs(to_stage)]
        file("Shop.xml").write_text(SHOP.format(
            name=self.title, position=_joined(TO_GAME @ (hold.eye - middle) * glb.UNITS_PER_METRE, " "), size=size,
            bore=_joined(to_stage @ Vector((0, middle.y, 0)), " "), flare=_joined(parts.flare(to_stage), " "),
            box=_joined((extent[1] * size * .94, RECEIVER * size, extent[0] * size * .6), " "),
            finery="\n".join(['  <Object name="LightPoint">', *arcs, "  </Object>"]) if hold.has_arcs else EMBERS))
        parts.save(file("Parts.png"))
        file("Acc.txt").write_text(" ".join(_joined(pose, ",") for pose in parts.poses(to_stage)))


def _seen_from_the_eye(place):
    """Texels go where the eye is close: to the receiver, not to the butt or the muzzle."""
    return np.interp(place[1], (-.19, -.12, .10, .45), (.4, 1, 1, .55))


def _pose_text(move):
    move = TO_GAME @ move @ TO_GAME
    return _joined([*move.translation * glb.UNITS_PER_METRE, *np.degrees(move.to_euler("ZXY"))], ",")


def _joined(numbers, gap):
    return gap.join(f"{round(number, 3) + 0:g}" for number in numbers)
