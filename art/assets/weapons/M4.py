"""A carbine with a carry handle, a ribbed round hand guard and a sliding stock."""
import numpy as np
from kit.finishes import BLACK, BLUED, GOLD, PAINT, PARKERISED, POLYMER, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun, moved
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE = .0695, .060
ANODISED = BLACK.tinted(.235, .24, .26)
gun = Gun("M4")

# upper receiver with dust cover, case deflector and forward assist
PORT = [(.030, -.006, .003), (.030, .0075, .003), (.086, .0075, .003), (.086, -.006, .003)]
gun.rail([(-.0145, -.012), (-.0150, .010), (-.0105, .0235, .004), (.0105, .0235, .004), (.0150, .010), (.0145, -.012)],
         -.072, .126, ANODISED, .0012).cut(gun.plate(PORT, .010, .03))
gun.plate([(.028, -.0115), (.088, -.0115), (.088, -.0065), (.028, -.0065)], .0140, .0165, PARKERISED, .0005)
gun.plate([(.008, -.004), (.024, -.004), (.026, .010, .002), (.016, .012, .003)], .012, .0195, ANODISED, .0016)
gun.lathe((.0125, -.030, .008), (.55, -.83, 0), [(0, .0075), (.020, .0075), (.020, .0060), (.026, .0060)], ANODISED, .0006, 14)
with gun.moving("bolt", (0, -.070, .020)):
    gun.box((0, .028, -.005), (.0118, .088, .0065), STEEL, .0015)
    gun.box((-.0050, -.083, .0145), (.0050, -.040, .0205), ANODISED, .0008)
    gun.plate([(-.083, .0145), (-.083, .0210), (-.074, .0210), (-.074, .0145)], -.0210, .0210, ANODISED, .0016)

# lower receiver and magazine well
gun.plate([(-.072, -.010), (.124, -.010), (.124, -.020, .004), (.1165, -.024), (.1150, -.0760), (.0560, -.0700),
           (.0560, -.0440, .004), (-.040, -.0440), (-.066, -.0300, .008)], -.0128, .0128, ANODISED, .0016, 2)
gun.plate([(.0525, -.0680), (.1175, -.0745), (.1180, -.0790), (.0520, -.0725)], -.0142, .0142, ANODISED, .0012)
frames.pins(gun, .0128, [(.112, -.0165), (-.058, -.0165), (.004, -.0300), (-.022, -.0290)], .0034)
gun.plate([(-.038, -.0200, .002), (-.038, -.0150, .002), (-.018, -.0140, .003), (-.018, -.0210, .003)], -.0152, -.0126,
          PARKERISED, .0006)
gun.lathe((.0126, .046, -.0300), (1, 0, 0), [(0, .0058), (.0026, .0052), (.0028, .0030)], PARKERISED, sides=12)
gun.plate([(.036, -.0290, .002), (.036, -.0190, .002), (.046, -.0160), (.050, -.0220), (.044, -.0300)], -.0155, -.0126,
          PARKERISED, .0006)
frames.trigger(gun, -.042, ANODISED, guard=(-.024, .055), depth=.028)
furniture.pistol_grip(gun, -.036, -.040, POLYMER, .102, 2.4)

# carry handle with its sight
gun.plate([(-.068, .0215), (-.066, .0470, .010), (-.040, .0560, .008), (.070, .0560, .014), (.106, .0360, .010), (.112, .0215),
           (.090, .0215), (.078, .0370, .012), (.050, .0445, .010), (-.028, .0445, .008), (-.042, .0350, .006), (-.046, .0215)],
          -.0068, .0068, ANODISED, .0018, 2)
for side in (-1, 1):
    gun.plate([(-.064, .0490), (-.062, .0650, .004), (-.040, .0650, .006), (-.030, .0540)], side * .0052, side * .0086, ANODISED,
              .0008)
sights.ring(gun, -.050, .0530, SIGHT_LINE, finish=PARKERISED)
gun.lathe((.0084, -.050, .0580), (1, 0, 0), [(0, .0062), (.0050, .0062), (.0056, .0050)], PARKERISED, sides=14)

# hand guard between its rings, barrel, front sight
ribs = [(y + dy, -.0295 + dip, .0295 - dip, .0265 - dip) for y in np.arange(.146, .286, .0135)
        for dy, dip in ((0, 0), (.0084, 0), (.0108, .0024))]
gun.loft("y", [(.134, -.0270, .0270, .0245), (.140, -.0295, .0295, .0265), *ribs, (.298, -.0290, .0290, .0260),
               (.302, -.0262, .0262, .0236)],
         POLYMER, 0, 2.1, 14, 1)
gun.lathe((0, .122, 0), (0, 1, 0), [(0, .0200), (.003, .0262), (.008, .0272), (.013, .0262)], ANODISED, .0005, 20)
gun.lathe((0, .301, 0), (0, 1, 0), [(0, .0245), (.0035, .0245), (.006, .0120)], PARKERISED, .0005, 20)
barrels.barrel(gun, .30, [(0, .0088), (.078, .0088), (.080, .0074), (.128, .0074), (.130, .0092), (.180, .0092)], PARKERISED)
barrels.flash_hider(gun, .470, .520, .0108, (0, 60, 120))
gun.plate([(.318, -.0120), (.318, .0120), (.334, .0560, .004), (.346, .0560, .003), (.372, .0120), (.372, -.0120)],
          -.0078, .0078, PARKERISED, .0016, 2).cut(gun.plate([(.334, .0130), (.340, .0420), (.358, .0130)], -.02, .02))
sights.ears(gun, .333, .347, .0540, SIGHT_LINE, .0100, PARKERISED)
sights.post(gun, .340, .0540, SIGHT_LINE)
gun.tube((0, .122, .0160), (0, .325, .0160), .0030, STEEL, sides=8)
gun.bar([(.366, -.011), (.372, -.022), (.360, -.028), (.350, -.022), (.352, -.011)], .004, .0026, PARKERISED)

with gun.moving("magazine", (0, .118, -.070)):
    magazines.magazine(gun, (.087, -.046), .168, lean=4, bend=15, depth=.060, half=.0112, ribs=(.45, -.05, -.55),
                       finish=PARKERISED, floor=BLACK)
    magazines.cartridge(gun, (0, .062, -.0400), .052, .0048)

# stock on its tube
gun.tube((0, -.260, .0040), (0, -.068, .0040), .0145, ANODISED, .001, 18)
gun.lathe((0, -.084, .0040), (0, 1, 0), [(0, .0180), (.006, .0180), (.0075, .0160)], PARKERISED, .0005, 20)
gun.plate([(-.130, .0230, .004), (-.285, .0230, .004), (-.290, -.1060, .006), (-.272, -.1060, .008), (-.250, -.0560, .016),
           (-.160, -.0220, .010), (-.130, -.0160, .004)], -.0175, .0175, POLYMER, .0050, 3).cut(
    gun.plate([(-.196, -.0200, .003), (-.262, -.0200, .003), (-.262, -.0440, .003)], -.03, .03))
furniture.butt_pad(gun, -.285, -.107, .0240, .0185, .014)
gun.plate([(-.150, -.0190), (-.205, -.0330, .004), (-.202, -.0380, .002), (-.150, -.0250)], -.0080, .0080, POLYMER, .0010)
gun.lathe((-.0175, -.150, .0040), (-1, 0, 0), [(0, .0050), (.0020, .0045), (.0010, .0020)], STEEL, sides=10)

rifle = LongGun(gun, SIGHT_LINE, moved(PISTOL_GRIP, z=-.007), fore_end=(.225, -.029, .0262), relief=.32)
gun.write(
    rifle, {"SHOOT": rifle.burst(1 / 12, STROKE),
            "RELOAD": rifle.magazine_change(2.1, magazine=(-.015, .098, -.150), handle=(.016, -.078, .018), stroke=STROKE)},
    muzzle=(0, .524, 0), shell=(.018, .060, .002),
    marks=[(stamp(lettering("M4A1"), (-.0128, .086, -.0330), (-1, 0, 0), .0090), (.66, .66, .64)),
           (stamp(lettering("CAL 5.56 MM"), (-.0128, .086, -.0440), (-1, 0, 0), .0048), (.66, .66, .64))],
    skins=[{ANODISED: PAINT, POLYMER: PAINT.tinted(.40, .36, .26)}, {ANODISED: GOLD, PARKERISED: BLUED}])
