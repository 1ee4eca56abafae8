"""A fighting shotgun: a pierced shield over the barrel, a massive fore-end, a bare stock that ends in a hook."""
import numpy as np
from kit.finishes import BLACK, BLUED, GOLD, PAINT, PARKERISED, POLYMER, RUBBER, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, moved
from kit.gun.shotgun import PumpGun
from kit.marks import lettering, stamp

SIGHT_LINE, TUBE = .0420, -.0300
AHEAD = (0, 1, 0)
gun = Gun("SPAS12")

# receiver with a sloping back, ejection and loading ports
gun.plate([(-.090, .0120, .006), (-.060, .0230, .006), (.148, .0230, .004), (.152, -.0460, .004), (.040, -.0480),
           (-.040, -.0480, .006), (-.090, -.0300, .010)], -.0185, .0185, BLUED, .0036, 3).cut(
    gun.plate([(.050, -.0060, .005), (.050, .0130, .005), (.128, .0130, .005), (.128, -.0060, .005)], .010, .04),
    gun.box((-.0120, .062, -.07), (.0120, .146, -.026)))
for side in (-1, 1):
    gun.plate([(-.070, .0020, .003), (-.070, .0120, .003), (.036, .0120, .003), (.036, .0020, .003)], side * .0178, side * .0198,
              BLUED, .0010)
frames.pins(gun, .0185, [(-.070, -.0160), (-.024, -.0380), (.018, -.0380), (.140, .0150)], .0042)
gun.lathe((.0185, .026, -.0280), (1, 0, 0), [(0, .0070), (.0040, .0066), (.0046, .0040)], STEEL, sides=14)
with gun.moving("bolt", (0, .090, .004)):
    gun.box((.0040, .052, -.0050), (.0165, .126, .0120), STEEL, .0015)
    frames.handle(gun, (.0160, .066, .0030), (1, 0, .1), .030)
frames.trigger(gun, -.047, BLUED, guard=(-.026, .046), depth=.032)
furniture.pistol_grip(gun, -.036, -.044, POLYMER, .112, 2.2)
with gun.moving("round", (0, .165, TUBE)):
    magazines.shotgun_shell(gun, (0, .165, TUBE), AHEAD)

# barrel and magazine tube, wrapped by the shield almost to the muzzle
barrels.barrel(gun, .150, [(0, .0145), (.05, .0128), (.450, .0120), (.452, .0140), (.480, .0140)], PARKERISED, bore=.0092)
gun.tube((0, .150, TUBE), (0, .590, TUBE), .0135, BLUED)
gun.lathe((0, .588, TUBE), AHEAD, [(0, .0155), (.022, .0155), (.028, .0100)], PARKERISED, .0008)
gun.rail([(-.0215, -.0080), (-.0215, .0120, .006), (-.0120, .0240, .006), (.0120, .0240, .006), (.0215, .0120, .006),
          (.0215, -.0080)],
         .150, .560, PARKERISED, .0008).cut(
    gun.rail([(-.0190, -.0200), (-.0190, .0110, .006), (-.0110, .0215, .006), (.0110, .0215, .006), (.0190, .0110, .006),
              (.0190, -.0200)], .10, .60),
    *(gun.plate([(y, -.0010, .003), (y, .0075, .003), (y + .020, .0075, .003), (y + .020, -.0010, .003)], x, x + .02)
      for y in np.arange(.170, .540, .031) for x in (-.032, .012)),
    *(gun.box((-.0050, y, .010), (.0050, y + .020, .04)) for y in np.arange(.170, .500, .031)))
barrels.band(gun, .552, .018, -.0460, .0200, .0170)
gun.plate([(.556, .0190), (.560, .0390, .003), (.574, .0390, .003), (.580, .0190)], -.0032, .0032, BLUED, .0008)
sights.bead(gun, .566, SIGHT_LINE)
sights.notch(gun, -.040, .0220, SIGHT_LINE, .0100, .0034, .012)

# fore-end with deep grooves
with gun.moving("pump", (0, .33, TUBE)):
    gun.box((-.0160, .150, -.0230), (.0160, .226, -.0150), STEEL, .0006)
    furniture.ribbed(gun, .216, .432, -.0620, -.0060, .0290, POLYMER, .0210, .0042, 3.6)

# folding stock: one strut, a plate at the shoulder and the hook that gave it its name
gun.plate([(-.086, .0140), (-.104, .0200, .006), (-.104, -.0200, .004), (-.086, -.0260)], -.0130, .0130, PARKERISED, .0020)
for side in (-1, 1):
    gun.bar([(-.096, .0120), (-.160, .0110), (-.260, .0030), (-.330, -.0020)], .0050, .0110, PARKERISED, .0012)
    gun.solids[-1].move((side * .0105, 0, 0))
gun.plate([(-.322, .0140, .006), (-.340, .0120, .006), (-.346, -.0980, .008), (-.334, -.1020, .005), (-.326, -.0700, .010)],
          -.0190, .0190, PARKERISED, .0026, 2)
furniture.butt_pad(gun, -.340, -.1000, .0120, .0185, .010)
gun.bar([(-.330, -.0920), (-.300, -.0860), (-.276, -.0660), (-.276, -.0400), (-.296, -.0280), (-.314, -.0400)], .0120, .0075,
        PARKERISED, .0014)

shotgun = PumpGun(gun, SIGHT_LINE, moved(PISTOL_GRIP, z=-.011), fore_end=(.322, -.0610, .0285), stroke=.082,
                  rest=(.146, .39, -.072))
gun.write(
    shotgun, {"SHOOT": shotgun.pumped_shot(), **shotgun.shell_by_shell()},
    muzzle=(0, .634, 0), shell=(.022, .090, .002),
    marks=[(stamp(lettering("SPAS-12"), (-.0185, .080, -.0080), (-1, 0, 0), .0110), (.70, .70, .66)),
           (stamp(lettering("CAL 12"), (-.0185, .080, -.0240), (-1, 0, 0), .0062), (.70, .70, .66))],
    skins=[{BLUED: PAINT.tinted(.40, .36, .27), PARKERISED: PAINT.tinted(.33, .30, .23)},
           {PARKERISED: GOLD, BLUED: BLACK, POLYMER: POLYMER.tinted(.42, .08, .07), RUBBER: BLACK}])
