"""An assault rifle of stamped steel and laminated wood."""
import numpy as np
from assets.weapons._long_gun import AHEAD, RIGHT_ELBOW, RUNNING, fore_grip, magazine_change, trigger_and_guard
from kit import bake, hard, weapon
from kit.finishes import BLACK, BLUED, BRASS, GOLD, LAMINATE, PARKERISED, POLYMER, SIGHT_PAINT, STEEL, WALNUT
from kit.hand import Grip
from kit.marks import lettering, stamp
from kit.viewmodel import solid_of

SIGHT_LINE, GAS = .057, .0245
bake.clear()
kit = hard.Kit("gun")

# receiver with its dimples and rivets, side mount, selector
kit.plate([(-.100, .008), (.172, .008), (.172, -.024), (.125, -.028), (-.100, -.040)],
          -.0165, .0165, BLUED, "body", .0016, 2).cut(
    *(kit.plate([(.068, -.020, .005), (.068, -.010, .005), (.112, -.010, .005), (.112, -.020, .005)], x, x + .01)
      for x in (-.0252, .0152)))
for y, z in ((.160, -.002), (.160, -.016), (.136, -.002), (.044, -.022), (.024, -.016), (-.002, -.024), (-.070, -.030),
             (-.088, -.004)):
    for side in (-1, 1):
        kit.lathe((side * .016, y, z), (side, 0, 0), [(0, .0031), (.0012, .0027), (.002, .0013)], STEEL, "body", sides=8)
kit.plate([(-.062, -.018, .004), (-.062, .001, .003), (.016, .001, .003), (.016, -.010, .003), (-.030, -.010), (-.038, -.018)],
          -.0205, -.016, PARKERISED, "body", .0012)
kit.plate([(-.052, -.012, .005), (-.052, .000, .005), (.050, .008), (.052, -.006), (.030, -.004)], .016, .0185, PARKERISED,
          "body", .0005)
trigger_and_guard(kit, -.034, BLUED)

# ribbed dust cover, bolt carrier
COVER = [(-.0172, .004), (-.0172, .035, .017), (.0172, .035, .017), (.0172, .004)]
kit.loft("y", [(-.099, -.012, .016, .0140), (-.088, -.016, .029, .0158), (-.070, -.018, .035, .0163), (.134, -.018, .035, .0163)],
         BLUED, "body", square=3, sides=24).cut(kit.box((.004, .045, .009), (.03, .14, .029)))
for y in (-.052, -.014, .024):
    kit.rail([(x, z + .0012, *reach) for x, z, *reach in COVER], y, y + .007, BLUED, "body", .001)
kit.box((-.0045, -.105, .010), (.0045, -.090, .020), BLUED, "body", .0012)
kit.box((0, .030, .008), (.0135, .134, .028), STEEL, "bolt", .003, 2)
kit.lathe((.012, .122, .016), (1, .1, .15), [(0, .005), (.014, .004), (.026, .0062), (.029, .004)], STEEL, "bolt", sides=10)

# rear sight on its block
kit.plate([(.132, .006), (.132, .037), (.150, .037), (.200, .043, .004), (.212, .036), (.212, -.012), (.172, -.012),
          (.172, .006)], -.0125, .0125, BLUED, "body", .002, 2)
kit.plate([(.128, .041), (.128, .0445), (.202, .0465), (.202, .042)], -.0068, .0068, PARKERISED, "body", .0005)
kit.rail([(-.0105, .041), (-.0105, SIGHT_LINE, .003), (-.0032, SIGHT_LINE), (-.0020, .0505), (.0020, .0505), (.0032, SIGHT_LINE),
          (.0105, SIGHT_LINE, .003), (.0105, .041)], .125, .129, BLACK, "body", .0003)
kit.tube((-.0135, .150, .0428), (.0135, .150, .0428), .0042, STEEL, "body", sides=10)

# hand guards, gas system, barrel, front sight
kit.loft("y", [(.172, -.034, .012, .0185), (.190, -.037, .012, .0225), (.225, -.029, .012, .0235), (.300, -.026, .012, .0215),
               (.350, -.023, .011, .0185)], LAMINATE, "body", .002, square=3.2, sides=20)
kit.loft("y", [(.216, .008, .041, .0165), (.270, .008, .0425, .018), (.332, .008, .040, .016)], LAMINATE, "body", .002, sides=20)
for y, low, high, half in ((.210, .008, .0425, .0175), (.330, .008, .0415, .017), (.348, -.0245, .013, .0197)):
    kit.loft("y", [(y, low, high, half), (y + .009, low, high, half)], BLUED, "body", square=2.8, sides=20, between=1)
kit.tube((0, .335, GAS), (0, .430, GAS), .0092, BLUED, "body")
kit.plate([(.420, .034), (.436, .034, .004), (.462, .008), (.462, -.016), (.430, -.016), (.430, .012), (.420, .014)],
          -.0098, .0098, BLUED, "body", .004, 2)
kit.lathe((0, .35, 0), AHEAD, [(0, .009), (.11, .0085), (.225, .0075), (.225, .0105), (.255, .0105), (.255, .005), (.23, .005)],
          BLUED, "body", .0007)
kit.tube((0, .35, -.0165), (0, .572, -.0165), .0026, STEEL, "body", sides=8)
kit.plate([(.540, -.020), (.540, .010), (.552, .036), (.568, .036), (.570, -.020)], -.0075, .0075, BLUED, "body", .002).cut(
    kit.box((-.02, .551, .012), (.02, .563, .025)))
for side in (-1, 1):
    kit.rail([(side * x, z) for x, z in ((.005, .033), (.0115, .039), (.0125, .054), (.009, .064), (.0075, .063), (.0102, .054),
                                         (.0092, .041), (.003, .036))], .553, .567, BLUED, "body", .0003)
kit.tube((0, .560, .034), (0, .560, SIGHT_LINE - .005), .0016, BLACK, "body", 0, 8)
kit.tube((0, .560, SIGHT_LINE - .005), (0, .560, SIGHT_LINE), .0016, SIGHT_PAINT, "body", 0, 8)


def curve(radius, start=-2, end=40):
    """Points along the magazine's bend."""
    return [(.385 - radius * np.cos(a), -.014 - radius * np.sin(a)) for a in np.radians(np.linspace(start, end, 9))]


kit.plate(curve(.328) + curve(.264)[::-1], -.0115, .0115, PARKERISED, "magazine", .0025, 2)
for radius in (.316, .300, .284):
    kit.plate(curve(radius, 6, 37) + curve(radius - .006, 6, 37)[::-1], -.0132, .0132, PARKERISED, "magazine", .0014)
kit.plate(curve(.331, 39.4, 40.6)[::8] + curve(.261, 39.4, 40.6)[::-8], -.0135, .0135, BLUED, "magazine")
kit.lathe((0, .061, -.001), AHEAD, [(0, .0055), (.032, .005), (.038, .004), (.056, .001)], BRASS, "magazine", sides=10)
kit.bar([(.048, -.030), (.046, -.046), (.042, -.060)], .012, .003, BLUED, "body")

# grip and stock
kit.loft("z", [(-.034, -.074, -.020, .0135), (-.052, -.068, -.025, .0135), (-.085, -.086, -.034, .016),
               (-.125, -.102, -.054, .0155), (-.140, -.102, -.062, .013)], WALNUT, "body", .002)
kit.loft("y", [(-.098, -.039, .006, .0155), (-.150, -.052, -.004, .0155), (-.185, -.066, -.002, .017),
         (-.325, -.118, -.012, .019)], LAMINATE, "body", .002, square=3)
kit.loft("y", [(-.324, -.120, -.010, .020), (-.331, -.120, -.010, .020)], BLUED, "body", square=3, between=1)
gun = kit.build()

solid = solid_of(gun)
ready = Grip("right", (.018, -.076, -.084), (.24, 1, -.02), (-1, .24, 0), RIGHT_ELBOW, solid=solid,
             index=(-.001, .010, -.050), thumb=(-.023, -.036, -.056))
support = fore_grip(solid, .268, -.028, .023)
STROKE = .085
CYCLING = [(0,), (.033, (0, -STROKE, 0)), (.083,)]
clips = {
    "SHOOT": weapon.shot(
        .1,
        hip=dict(bolt=CYCLING,
                 body=[(0,), (.02, (.001, -.026, .002), (1.6, 1.2, -.2)), (.055, (0, -.013, .002), (1, -.5, .1)), (.1,)]),
        aimed=dict(bolt=CYCLING,
                   body=[(0,), (.02, (0, -.016, -.001), (.25, 1, 0)), (.055, (0, -.007, -.001), (.1, -.5, 0)), (.1,)])),
    "RELOAD": magazine_change(2.3, ready, support, (-.015, .092, -.112), (.038, .124, .020), STROKE),
}
marks = [(stamp(lettering("AK47  7.62"), (-.0165, .085, -.001), (-1, 0, 0), .0085, worn=.5), (.66, .65, .60))]

weapon.write(
    "AK47", gun, size=1536, marks=marks, clips=clips, grips={"right": ready, "left": support},
    skins=[{LAMINATE: POLYMER, WALNUT: POLYMER}, {BLUED: GOLD, PARKERISED: GOLD, LAMINATE: WALNUT}],
    parts={"body": (None, (0, -.07, -.06)), "magazine": ("body", (0, .122, -.020)), "bolt": ("body", (0, .08, .018))},
    eye=(0, -.27, SIGHT_LINE), muzzle=(0, .607, 0), shell=(.018, .085, .02),
    rest=((.145, .40, -.122), (1.5, -4, 5)), run=RUNNING)
