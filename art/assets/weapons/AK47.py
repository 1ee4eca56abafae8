"""An assault rifle of stamped steel and laminated wood."""
from kit.finishes import BLUED, GOLD, LAMINATE, PARKERISED, POLYMER, STEEL, WALNUT
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun
from kit.marks import lettering, stamp

SIGHT_LINE, GAS, STROKE = .057, .0245, .085
gun = Gun("AK47")

# receiver with its dimples and rivets, side mount, selector
gun.plate([(-.100, .008), (.172, .008), (.172, -.024), (.125, -.028), (-.100, -.040)], -.0165, .0165, BLUED, .0016, 2).cut(
    *(gun.plate([(.068, -.020, .005), (.068, -.010, .005), (.112, -.010, .005), (.112, -.020, .005)], x, x + .01)
      for x in (-.0252, .0152)))
frames.pins(gun, .0165, [(.160, -.002), (.160, -.016), (.136, -.002), (.044, -.022), (.024, -.016), (-.002, -.024),
                         (-.070, -.030), (-.088, -.004)])
gun.plate([(-.062, -.018, .004), (-.062, .001, .003), (.016, .001, .003), (.016, -.010, .003), (-.030, -.010), (-.038, -.018)],
          -.0205, -.016, PARKERISED, .0012)
gun.plate([(-.052, -.012, .005), (-.052, .000, .005), (.050, .008), (.052, -.006), (.030, -.004)], .016, .0185, PARKERISED, .0005)
gun.bar([(.048, -.030), (.046, -.046), (.042, -.060)], .012, .003, BLUED)
frames.trigger(gun, -.034, BLUED)

# ribbed dust cover over the bolt carrier
gun.loft("y", [(-.099, -.012, .016, .0140), (-.088, -.016, .029, .0158), (-.070, -.018, .035, .0163), (.134, -.018, .035, .0163)],
         BLUED, square=3, sides=24).cut(gun.box((.004, .045, .009), (.03, .14, .029)))
for y in (-.052, -.014, .024):
    gun.rail([(-.0172, .005), (-.0172, .0362, .017), (.0172, .0362, .017), (.0172, .005)], y, y + .007, BLUED)
gun.box((-.0045, -.105, .010), (.0045, -.090, .020), BLUED, .0012)
with gun.moving("bolt", (0, .08, .018)):
    gun.box((0, .030, .008), (.0135, .134, .028), STEEL, .003, 2)
    frames.handle(gun, (.012, .122, .016), (1, .1, .15), .029)

# sights, gas system and barrel
gun.plate([(.132, .006), (.132, .037), (.150, .037), (.200, .043, .004), (.212, .036), (.212, -.012), (.172, -.012),
           (.172, .006)],
          -.0125, .0125, BLUED, .002, 2)
gun.plate([(.128, .041), (.128, .0445), (.202, .0465), (.202, .042)], -.0068, .0068, PARKERISED, .0005)
sights.notch(gun, .125, .041, SIGHT_LINE, .0085)
gun.tube((-.0135, .150, .0428), (.0135, .150, .0428), .0042, STEEL, sides=10)
gun.tube((0, .335, GAS), (0, .430, GAS), .0092, BLUED)
gun.plate([(.420, .034), (.436, .034, .004), (.462, .008), (.462, -.016), (.430, -.016), (.430, .012), (.420, .014)],
          -.0098, .0098, BLUED, .004, 2)
barrels.barrel(gun, .35, [(0, .009), (.11, .0085), (.225, .0075), (.225, .0105), (.255, .0105)])
gun.tube((0, .35, -.0165), (0, .572, -.0165), .0026, STEEL, sides=8)
gun.plate([(.540, -.020), (.540, .010), (.552, .036), (.568, .036), (.570, -.020)], -.0075, .0075, BLUED, .002).cut(
    gun.box((-.02, .551, .012), (.02, .563, .025)))
sights.ears(gun, .553, .567, .033, SIGHT_LINE)
sights.post(gun, .560, .034, SIGHT_LINE)

with gun.moving("magazine", (0, .122, -.020)):
    magazines.magazine(gun, (.089, -.010), .222, bend=42, ribs=(.62, .12, -.38))
    magazines.cartridge(gun, (0, .061, -.001))

# wood
gun.loft("y", [(.172, -.034, .012, .0185), (.190, -.037, .012, .0225), (.225, -.029, .012, .0235), (.300, -.026, .012, .0215),
               (.350, -.023, .011, .0185)], LAMINATE, .002, square=3.2, sides=20)
gun.loft("y", [(.216, .008, .041, .0165), (.270, .008, .0425, .018), (.332, .008, .040, .016)], LAMINATE, .002, sides=20)
for y, low, high, half in ((.210, .008, .0425, .0175), (.330, .008, .0415, .017), (.348, -.0245, .013, .0197)):
    barrels.band(gun, y, .009, low, high, half)
furniture.pistol_grip(gun, -.034, -.034)
gun.loft("y", [(-.098, -.039, .006, .0155), (-.150, -.052, -.004, .0155), (-.185, -.066, -.002, .017),
               (-.325, -.118, -.012, .019)],
         LAMINATE, .002, square=3)
furniture.butt_pad(gun, -.324, -.120, -.010, .020, .007, BLUED)

rifle = LongGun(gun, SIGHT_LINE, PISTOL_GRIP, fore_end=(.268, -.028, .023), relief=.33, front=.56)
gun.write(
    rifle, {"SHOOT": rifle.burst(.1, STROKE),
            "RELOAD": rifle.magazine_change(2.3, magazine=(-.015, .092, -.112), handle=(.038, .124, .020), stroke=STROKE)},
    muzzle=(0, .607, 0), shell=(.018, .085, .02),
    marks=[(stamp(lettering("AK47  7.62"), (-.0165, .085, -.001), (-1, 0, 0), .0085, worn=.5), (.66, .65, .60))],
    skins=[{LAMINATE: POLYMER, WALNUT: POLYMER}, {BLUED: GOLD, PARKERISED: GOLD, LAMINATE: WALNUT}])
