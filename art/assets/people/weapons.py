"""What the armed carry, drawn for a few metres' distance. Each hangs in the axes of the right hand, as its hold has it."""
import bpy
from mathutils import Matrix

from assets.people._hold import MACHINE_GUN, PISTOL, RIFLE
from kit import bake, export, hard, paths
from kit.finishes import BLUED, BRASS, CANVAS, GLASS, PARKERISED, POLYMER, STEEL, WALNUT
from kit.surface import Surface


def save(kit, hold, muzzle, size):
    """The grip is the origin, the barrel points along -Y."""
    weapon = kit.build()
    Surface(weapon, size, 4).dress([])
    weapon.matrix_world = Matrix.Translation(hold.grip) @ Matrix(hold.turn.as_matrix().tolist()).to_4x4()
    end = bpy.data.objects.new("muzzle", None)
    bpy.context.collection.objects.link(end)
    end.parent, end.location = weapon, (0, muzzle, kit.bore)
    export.glb(paths.content(f"Models/Person/{kit.name}.glb"))


def begin(name, bore):
    bake.clear()
    kit = hard.Kit(name)
    kit.bore = bore
    return kit


def pistol():
    kit = begin("pistol", .045)
    kit.plate([(.040, .030), (-.150, .030), (-.152, .062, .004), (.034, .062, .006)], -.013, .013, BLUED, .002)
    kit.plate([(.020, .030), (-.120, .030), (-.120, .018, .006), (-.020, .012), (.010, .012)], -.011, .011, PARKERISED, .002)
    kit.plate([(.016, .030), (-.026, .026), (-.012, -.070), (.040, -.070), (.036, .010, .02)], -.014, .014, WALNUT, .004)
    kit.bar([(-.028, .014), (-.058, .008), (-.060, -.014), (-.022, -.020)], .009, .004, BLUED)
    kit.tube((0, -.145, kit.bore), (0, -.158, kit.bore), .007, STEEL, sides=10)
    kit.box((-.002, -.142, .062), (.002, -.128, .069), STEEL, 0)
    save(kit, PISTOL, -.16, 256)


def long_arm(kit, stock, barrel, magazine):
    """Receiver, butt, grip and fore-end of a rifle."""
    kit.plate([(.075, .020), (-.190, .020), (-.190, .070, .004), (.075, .070, .010)], -.018, .018, PARKERISED, .003)
    kit.loft("y", [(.07, .018, .064, .016), (.16, .000, .060, .017), (.34, -.055, .058, .020)], stock, .004, square=3, sides=10)
    kit.plate([(.020, .022), (-.022, .022), (-.004, -.070, .01), (.040, -.070, .01)], -.015, .015, stock, .004)
    kit.loft("y", [(-.185, .022, .070, .020), (-.30, .020, .074, .024), (-.44, .026, .070, .021)], stock, .003,
             square=3, sides=10)
    kit.bar([(-.024, .020), (-.064, .014), (-.066, -.010), (-.018, -.014)], .009, .004, BLUED)
    kit.tube((0, -.42, kit.bore), (0, barrel, kit.bore), .010, BLUED, sides=8)
    kit.plate(magazine, -.011, .011, BLUED, .003)


def rifle():
    kit = begin("rifle", .050)
    long_arm(kit, WALNUT, -.62, [(-.072, .022), (-.118, .022), (-.160, -.120, .01), (-.120, -.138, .01)])
    kit.plate([(-.585, .050), (-.600, .050), (-.597, .100, .003), (-.588, .100)], -.004, .004, BLUED, 0)
    kit.box((-.010, -.20, .070), (.010, -.15, .086), BLUED, .002)
    save(kit, RIFLE, -.63, 512)


def marksman_rifle():
    kit = begin("marksman_rifle", .050)
    long_arm(kit, WALNUT.tinted(.40, .26, .14), -.78, [(-.072, .022), (-.128, .022), (-.128, -.040, .004), (-.072, -.040, .004)])
    kit.tube((0, -.78, kit.bore), (0, -.84, kit.bore), .016, BLUED, sides=10)
    kit.tube((0, .060, .112), (0, -.240, .112), .015, BLUED, sides=12)
    for back, front, radius in ((.085, .030, .021), (-.205, -.275, .026)):
        kit.tube((0, back, .112), (0, front, .112), radius, BLUED, sides=14, hole=radius * .8)
    kit.tube((0, -.255, .112), (0, -.268, .112), .020, GLASS, sides=14)
    for y in (.01, -.14):
        kit.box((-.010, y - .012, .068), (.010, y + .012, .100), PARKERISED, .002)
    save(kit, RIFLE, -.85, 512)


def machine_gun():
    kit = begin("machine_gun", .052)
    kit.plate([(.150, .010), (-.230, .010), (-.230, .088, .006), (.060, .092, .010), (.150, .070, .010)], -.026, .026,
              PARKERISED, .004)
    kit.loft("y", [(.145, .016, .072, .020), (.24, .000, .074, .024), (.34, -.020, .080, .024)], POLYMER, .004,
             square=3.4, sides=10)
    kit.plate([(.020, .014), (-.024, .014), (-.006, -.080, .01), (.042, -.080, .01)], -.016, .016, POLYMER, .004)
    kit.bar([(-.026, .012), (-.070, .006), (-.072, -.018), (-.020, -.022)], .010, .005, BLUED)
    kit.loft("y", [(-.225, .014, .078, .028), (-.36, .014, .078, .030), (-.46, .020, .072, .026)], POLYMER, .004,
             square=3, sides=10)
    kit.tube((0, -.44, kit.bore), (0, -.70, kit.bore), .013, BLUED, sides=10)
    kit.tube((0, -.70, kit.bore), (0, -.76, kit.bore), .019, BLUED, sides=10, hole=.010)
    kit.bar([(-.24, .092), (-.25, .150), (-.33, .155), (-.345, .150)], .016, .012, POLYMER)
    kit.box((-.030, -.190, -.150), (.075, -.040, .006), CANVAS.tinted(.52, .42, .24), .012, 2)
    for x in range(5):
        kit.tube((.020 + x * .012, -.150, .040 - x * .006), (.020 + x * .012, -.088, .040 - x * .006), .0055, BRASS, sides=6)
    for side in (-1, 1):
        kit.tube((side * .012, -.50, .030), (side * .020, -.66, .012), .006, PARKERISED, sides=6)
    kit.box((-.004, -.715, .068), (.004, -.700, .102), BLUED, 0)
    save(kit, MACHINE_GUN, -.77, 512)


def pickaxe():
    """A tool, after all. Its handle goes through the fist, and its points lie in the plane of the swing."""
    kit = begin("pickaxe", 0)
    kit.tube((0, 0, -.12), (0, 0, .72), .017, WALNUT, sides=8)
    for side in (-1, 1):
        kit.tube((0, 0, .68), (0, side * .17, .665), .022, STEEL, sides=6)
        kit.tube((0, side * .165, .666), (0, side * .34, .60), .014, STEEL, sides=6)
    save(kit, PISTOL, -.1, 256)


for weapon in (pistol, rifle, marksman_rifle, machine_gun, pickaxe):
    weapon()
