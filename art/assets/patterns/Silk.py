"""A cocoon: rings of panes that bulge like one round body, wound with threads that run on from pane to pane, and what ties it
to the floor. All of it tears into long rags."""
import numpy as np

from assets.patterns._pattern import Canvas, Pattern, mixed
from kit import paths
from kit.sdf import F, noise, step

SIDES = 8
# The heights of the rings, and how far their corners stand from the middle: a spindle.
RINGS = (.02, .34), (.62, .62), (1.5, .80), (2.38, .70), (3.02, .42), (3.46, .09)
NAMES = "SilkFeet", "SilkHips", "SilkChest", "SilkHead", "SilkCrown"
LAP = .03                               # how far panes reach over each other
HALF_TURN = np.pi / SIDES
# Their yaws, and how high they are tied.
TETHERS = tuple((turn * 45 + turn % 3 * 7, 2.0 + turn * 5 % 4 * .17) for turn in range(8))
TIED, TETHER_LENGTH = .66, 2.6          # how far from the middle


class Side(Pattern):
    """One pane of the ring between two heights."""

    def __init__(self, name, low, high):
        (self.bottom, wide), (self.top, narrow) = low, high
        low, high = (2 * (reach + LAP) * np.sin(HALF_TURN) for reach in (wide, narrow))
        length = np.hypot(self.top - self.bottom, (wide - narrow) * np.cos(HALF_TURN))
        super().__init__(name, max(low, high), length, thick=.05, canBorderBreak=True)
        self.widths = low, high
        z = length / 2
        left, right = [(-low / 2, -z), (-high / 2, z)], [(low / 2, -z), (high / 2, z)]
        self.outline = [left[0], right[0], right[1], left[1]]
        split = (-.12 * low, -z), (.1 * high, z)
        self.polygons += [[left[0], split[0], split[1], left[1]], [split[0], right[0], right[1], split[1]]]


def paint(side):
    canvas = Canvas(side, 256)
    up = canvas.z / side.height + .5
    across = canvas.x / (side.widths[0] + (side.widths[1] - side.widths[0]) * up)
    height, turn = side.bottom + up * (side.top - side.bottom), across * 2 * np.pi

    def wound(size, seed, flat):
        """The same at both edges of the pane, and at the edge of the next ring."""
        place = np.stack([np.cos(turn).ravel() * .08, np.sin(turn).ravel() * .08, height.ravel() / flat])
        return noise(place.astype(F), size, seed).reshape(turn.shape)

    threads, folds, stains = wound(.07, 1, .36), wound(.12, 2, 1.2), wound(.3, 3, 1.6)
    lashings = np.max([step(.034, .008, abs(height - level - np.sin(turn + level * 40) * .02)) * (1 if number % 4 else .4)
                       for number, level in enumerate(np.arange(.05, 3.5, .11))], 0)
    colour = np.ones((*turn.shape, 3)) * (.86, .85, .75) * (.66 + .12 * threads + .07 * folds)[..., None]
    colour = mixed(colour, (.30, .26, .19), step(0, 1.8, stains) * .5)
    colour = mixed(colour, (.22, .03, .02), step(.42, .05, abs(height - 2.45) + threads * .05 + folds * .08) * .75)
    colour = mixed(colour, (.13, .12, .10), step(.9, 0, height) * .65)
    colour = mixed(colour, (.86, .86, .78), lashings * .5)
    bulge = -canvas.x ** 2 / (2 * max(side.widths) / (2 * np.sin(HALF_TURN))) - canvas.z ** 2 / 6
    canvas.save(np.where(canvas.inside[..., None], colour * .8, colour),
                np.where(canvas.inside, 0, bulge) + threads * .006 + folds * .016 + lashings * .022)


def tether():
    """A band of threads, broad where it sticks to the floor."""
    pattern = Pattern("SilkTether", .07, TETHER_LENGTH, thick=.02, canBorderBreak=True)
    pattern.outline = [(x, z * TETHER_LENGTH / 2) for x, z in ((-.035, -1), (.035, -1), (.012, 1), (-.012, 1))]
    pattern.polygons.append(pattern.outline)
    pattern.write()


for name, low, high in zip(NAMES, RINGS, RINGS[1:]):
    pane = Side(name, low, high)
    paint(pane)
    pane.write()
tether()

TEMPLATE = """<!-- Somebody whom the Spider keeps for later. He has company. -->
<Object tag="InteractiveWood" active="false">
  <BlobShadow size="2.8" length="2.8" opacity="0.85" ground="Scene"/>
  <CapsuleCollider center="0 1.7 0" radius="0.85" height="3.4"/>
  <NavObstacle center="0 1.6 0" size="1.2 3.2 1.2"/>
  <GameItemBreakBox/>
  <CshatterAllBreak isCloseSubColliders="true"/>
{panes}
</Object>
"""

def placed(name, template, yaw, low, high):
    """A pane from one distance and height to another."""
    (near, bottom), (far, top) = low, high
    x, z = (-(near + far) / 2 * turn(np.radians(yaw)) for turn in (np.sin, np.cos))
    numbers = x, (bottom + top) / 2, z, -np.degrees(np.arctan2(top - bottom, near - far)), yaw, 0
    position, rotation = (" ".join(f"{number + 0.:.4g}" for number in np.round(part, 3)) for part in (numbers[:3], numbers[3:]))
    return f'  <Object name="{name}" template="Item/Sewer/Cocoon{template}" position="{position}" rotation="{rotation}"/>'


def template():
    inner, panes = np.cos(HALF_TURN), []
    for name, (bottom, wide), (top, narrow) in zip(NAMES, RINGS, RINGS[1:]):
        kind = name.removeprefix("Silk")
        panes += [placed(f"{kind.lower()}{side}", kind, side * 360 / SIDES, (wide * inner, bottom), (narrow * inner, top))
                  for side in range(SIDES)]
    # One in the middle speaks for all.
    panes[2 * SIDES] = panes[2 * SIDES].replace("/>", '>\n    <CShatterTool debris="Item/Sewer/Threads" sound="Effect/box_broken"/>\n  </Object>')
    for number, (yaw, height) in enumerate(TETHERS):
        reach = TIED + np.sqrt(TETHER_LENGTH ** 2 - height ** 2)
        panes.append(placed(f"tether{number}", "Tether", yaw, (reach, .02), (TIED, height)))
    return TEMPLATE.format(panes="\n".join(panes))


with open(paths.content("Prefabs/Item/Sewer/Cocoon.xml"), "w", encoding="utf-8") as file:
    file.write(template())
