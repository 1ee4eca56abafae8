"""A grenade launcher round a fat drum of six chambers, with a reflex sight."""
import numpy as np
from kit.finishes import BLACK, BLUED, BRASS, GOLD, HOLLOW, PAINT, PARKERISED, POLYMER, RUBBER, SIGHT_PAINT, STEEL
from kit.gun import Gun, barrels, frames, furniture
from kit.gun.long_gun import PISTOL_GRIP, moved
from kit.gun.parts import SCOPE, belongs_to
from kit.gun.specials import Launcher
from kit.marks import lettering, stamp

AHEAD, AXLE, SIGHT_LINE = (0, 1, 0), -.0370, .0860
OLIVE = PAINT.tinted(.27, .29, .20)
gun = Gun("MGL-140")


def chambers(radius, offset=0):
    return [(radius * np.sin(a), AXLE + radius * np.cos(a)) for a in np.radians(np.arange(6) * 60 + offset)]


# frame: a plate behind the drum, one before it, a bridge over the top and a spine on the right
for start, end, radius in ((.0040, .0180, .0640), (.1400, .1540, .0600)):
    gun.lathe((0, start, AXLE), AHEAD, [(0, radius - .004), (.002, radius), (end - start - .002, radius),
                                        (end - start, radius - .003)],
              OLIVE, .0006, 30)
gun.plate([(-.050, .0210, .008), (-.030, .0400, .008), (.160, .0400, .006), (.176, .0240, .004), (.154, .0200), (.004, .0200),
           (-.010, .0040), (-.050, .0020)], -.0150, .0150, OLIVE, .0030, 2)
gun.box((.0560, .010, -.0600), (.0690, .150, -.0180), OLIVE, .0040, 2)
gun.plate([(-.078, .0130, .010), (-.046, .0200, .006), (.010, .0200), (.010, -.0640, .008), (-.030, -.0480, .006),
           (-.070, -.0420, .010)],
          -.0165, .0165, PARKERISED, .0026, 2)
frames.pins(gun, .0165, [(-.060, -.004), (-.022, -.036), (-.060, -.030)], .0034)
frames.trigger(gun, -.046, PARKERISED, guard=(-.026, .008), depth=.030)
furniture.pistol_grip(gun, -.038, -.042, RUBBER, .104, 2.4)

# fluted drum with six fat rounds
with gun.moving("drum", (0, .080, AXLE)):
    gun.lathe((0, .0190, AXLE), AHEAD, [(0, .0575), (.0015, .0590), (.117, .0590), (.1195, .0570)], BLUED, .0004, 36).cut(
        *(gun.lathe((x, .0360, z), AHEAD, [(0, .002), (.004, .0085), (.012, .0110), (.12, .0110)], sides=14) for x,
          z in chambers(.0640, 30)),
        *(gun.tube((x, .01, z), (x, .15, z), .0178, sides=18) for x, z in chambers(.0370)))
    for x, z in chambers(.0370):
        gun.lathe((x, .0180, z), AHEAD, [(0, .0190), (.0020, .0190), (.0022, .0172), (.060, .0172)], BRASS, sides=16)
        gun.lathe((x, .0780, z), AHEAD, [(0, .0168), (.020, .0160), (.034, .0105), (.040, .0030)],
                  SIGHT_PAINT.tinted(.80, .62, .16), sides=14)
    gun.lathe((0, .0160, AXLE), AHEAD, [(0, .0080), (.003, .0095), (.125, .0095)], STEEL, .0004, 14)

# short wide barrel, fore grip below it on a rail
barrels.barrel(gun, .150, [(0, .0280), (.010, .0280), (.012, .0238), (.196, .0238), (.198, .0262), (.212, .0262)], OLIVE, .0202,
               sides=26)
gun.tube((0, .300, 0), (0, .330, 0), .0200, HOLLOW, 0, 16)
gun.plate([(.156, -.0180), (.156, -.0360, .004), (.318, -.0360, .006), (.326, -.0180)], -.0120, .0120, PARKERISED, .0018)
furniture.accessory_rail(gun, .166, .312, -.0350, up=-1)
gun.loft("z", [(-.0400, .214, .250, .0155), (-.0480, .216, .248, .0145), (-.0850, .215, .249, .0165), (-.1220, .212, .252, .0170),
               (-.1300, .217, .247, .0140)], RUBBER, .002, 2.4)
for z in (-.064, -.078, -.092, -.106):
    gun.loft("z", [(z, .2125, .2515, .0182), (z - .005, .2125, .2515, .0182)], RUBBER, .001, 2.4, between=1)


@belongs_to(SCOPE)
def reflex_sight(gun):
    gun.plate([(.020, .0450), (.020, .0560, .004), (.084, .0560, .004), (.084, .0450)], -.0150, .0150, BLACK, .0020)
    gun.rail([(-.0190, .0540), (-.0190, .1040, .010), (.0190, .1040, .010), (.0190, .0540)], .052, .080, BLACK, .0014).cut(
        gun.rail([(-.0155, .0660, .006), (-.0155, .1005, .008), (.0155, .1005, .008), (.0155, .0660, .006)], .04, .09))
    gun.lathe((.0150, .040, .0520), (1, 0, 0), [(0, .0080), (.006, .0080), (.007, .0062)], BLACK, .0004, 14)


# reflex sight on its rail, folding stock
furniture.accessory_rail(gun, -.030, .150, .0390)
reflex_sight(gun)
gun.tube((0, -.250, .0060), (0, -.070, .0060), .0110, PARKERISED, .0010, 16)
gun.plate([(-.236, .0260, .008), (-.262, .0260, .006), (-.266, -.0980, .008), (-.244, -.0980, .010), (-.236, -.0300, .010)],
          -.0165, .0165, POLYMER, .0040, 3)
gun.bar([(-.074, -.0340), (-.150, -.0460), (-.240, -.0800)], .0120, .0090, PARKERISED, .0014)
furniture.butt_pad(gun, -.262, -.0990, .0270, .0175, .016)

launcher = Launcher(gun, SIGHT_LINE, moved(PISTOL_GRIP, y=-.002, z=-.012), fore_end=(.232, -.0500, .0175), relief=.30,
                    rest=(.146, .42, -.050))
gun.write(
    launcher, {"SHOOT": launcher.turning_shot(), "RELOAD": launcher.drum_change(3, drum=(-.078, .074, AXLE - .020))},
    muzzle=(0, .366, 0),
    marks=[(stamp(lettering("40 MM"), (-.0238, .255, .002), (-1, 0, 0), .0110, worn=.4), (.82, .80, .70)),
           (stamp(lettering("MGL 140"), (-.0150, .060, .0300), (-1, 0, 0), .0090), (.78, .77, .70))],
    skins=[{OLIVE: PAINT.tinted(.50, .43, .30)}, {OLIVE: GOLD, BLUED: BLACK}])
