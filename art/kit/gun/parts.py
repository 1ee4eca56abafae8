"""The six parts of a gun that can be upgraded: which texels belong to each, and how the gun is held up to show it.

Pieces of the kit know their part. What a gun's own script makes belongs to the part in whose place it is."""
from functools import wraps

import numpy as np
from mathutils import Matrix, Vector
from PIL import Image, ImageDraw
from scipy.spatial import cKDTree

from .. import bake

STOCK, MUZZLE, BULLET, BODY, SCOPE, CLIP = range(6)
COLOURS = np.array([(1, 0, 0), (0, 1, 0), (0, 0, 1), (1, 1, 0), (1, 0, 1), (0, 1, 1)], "f4")
BY_BONE = {"magazine": CLIP, "drum": CLIP, "cylinder": CLIP, "box": CLIP, "round": BULLET, "rounds": BULLET, "bolt": BULLET}
MASK_SIZE = 512
PORT = (.016, .036, .013)       # half of what counts as the bullet's round the place where cases leave, in metres

# By part: how far the gun turns up and round to show it, and how much larger it gets.
VIEWS = {STOCK: (4, 24, 1.5), MUZZLE: (4, -26, 1.6), BULLET: (10, 14, 3.2), BODY: (2, 6, 1.35), SCOPE: (20, 16, 2.6),
         CLIP: (-14, 12, 1.6)}
NEARER = -.5
REAR_SIGHT = .17            # how far one reaches ahead, in metres
CELL, SKIN = .002, .0015    # of what lies behind each other, only what is less deep than this is seen
HIDDEN = 100                # texels: a part of which less is seen counts as invisible


def belongs_to(part):
    """Decorates the maker of a piece. It may be called for things other than guns."""
    def decorate(make):
        @wraps(make)
        def made(kit, *arguments, **more):
            first = len(kit.solids)
            result = make(kit, *arguments, **more)
            for solid in kit.solids[first:]:
                solid.part = part
            return result
        return made
    return decorate


class Parts:
    """The texels of a built gun by their part."""

    def __init__(self, gun, hold, muzzle, shell):
        self.mesh, self.copies = gun.mesh, [Vector(place) for place in hold.copies().values()]
        pieces = [(face.calc_center_median(), solid) for solid in gun.solids for face in solid.mesh.faces]
        faces = gun.mesh.data.polygons
        nearest = cKDTree([middle for middle, _ in pieces]).query([face.center for face in faces])[1]
        tags = [_tag(pieces[index][1]) for index in nearest]
        self.pixels, self.place = bake.texels(gun.mesh, MASK_SIZE)[:2]
        drawn = self._drawn([-2 if tag is None else tag for tag in tags])[self.pixels]
        self.part = np.where(drawn < 0, hold.parts_by_place(self.place, muzzle, shell), drawn)
        self.outer = self._outer(-1), self._outer(1)
        if max(self._seen(BULLET)) < HIDDEN:
            # Rounds that nobody sees are shown by the upper half of what holds them.
            holder = self.part == CLIP
            self.part[holder & (self.place[2] > np.median(self.place[2, holder]))] = BULLET

    def _outer(self, side):
        """Whether each texel is seen from the left (-1) or the right (1)."""
        height = self.place[0] * side
        cells = np.unique(np.round(self.place[1:] / CELL), axis=1, return_inverse=True)[1].ravel()
        top = np.full(cells.max() + 1, -np.inf)
        np.maximum.at(top, cells, height)
        return height > top[cells] - SKIN

    def _seen(self, part):
        """How many of a part's texels are seen from the left and from the right."""
        return [np.count_nonzero(outer & (self.part == part)) for outer in self.outer]

    def _drawn(self, values):
        """One value for each face, at its place in the texture."""
        picture = Image.new("I", (MASK_SIZE, MASK_SIZE), -2)
        pen, uv = ImageDraw.Draw(picture), bake.read(self.mesh.data.uv_layers.active.data, "uv", 2) * MASK_SIZE - .5
        for face, value in zip(self.mesh.data.polygons, values):
            pen.polygon([tuple(uv[loop]) for loop in face.loop_indices], value, value)
        return np.asarray(picture).ravel()

    def save(self, path):
        """Each part in a colour of its own."""
        colours = bake.bled(MASK_SIZE, self.pixels, COLOURS[self.part].T)[::-1]
        Image.fromarray((colours * 255).astype("u1")).quantize(8).save(path, optimize=True)

    def poses(self, to_stage):
        """For each part the gun's place, turn and size on the stage, with the part in the middle."""
        for part, (pitch, yaw, size) in VIEWS.items():
            left, right = self._seen(part)
            side = 1 if right > 2 * left else -1
            if side > 0:
                pitch, yaw = -pitch, yaw + 180
            turn = Matrix.Rotation(np.radians(yaw), 3, "Y") @ Matrix.Rotation(np.radians(pitch), 3, "X")
            nearest = max(self.copies, key=lambda place: place.x * side)
            middle = self._middle(part, to_stage) + to_stage.to_3x3() @ nearest
            yield [*(turn @ middle * -size + Vector((0, 0, NEARER))), pitch, yaw, 0, size, size, size]

    def flare(self, to_stage):
        """Where the best skin shines: on the left side, above the trigger."""
        near_bore = self.place[:, (np.abs(self.place[1] - .05) < .02) & (np.abs(self.place[2]) < .02)]
        return to_stage @ Vector((near_bore[0].min() - .004 if near_bore.size else -.02, .05, .004))

    def arcs(self, to_stage):
        """Pairs of places between which sparks leap, on the side that is shown first."""
        before = Vector((0, 0, -.18))
        muzzle, scope, clip, body = (self._middle(part, to_stage) + before for part in (MUZZLE, SCOPE, CLIP, BODY))
        return (muzzle, body), (clip, muzzle), (scope, clip)

    def _middle(self, part, to_stage):
        own = self.place[:, self.part == part]
        if part == SCOPE and own.size:          # of two iron sights the one before the eye
            own = own[:, own[1] < own[1].min() + REAR_SIGHT]
        return to_stage @ Vector(np.median(own if own.size else self.place, 1))


def _tag(solid):
    return getattr(solid, "part", BY_BONE.get(solid.bone))


def cases_leave(place, shell):
    """Whether a place is at the chamber, from which cases fly out at the point `shell`."""
    return np.zeros(place.shape[1], bool) if shell is None else (np.abs(place.T - shell) < PORT).all(1)
