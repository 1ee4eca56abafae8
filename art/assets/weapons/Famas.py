"""A rifle with its magazine behind the grip, under a carrying handle like a long bridge."""
from kit.finishes import BLACK, BLUED, GOLD, PAINT, PARKERISED, POLYMER, STEEL
from kit.gun import Gun, barrels, frames, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun, moved
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE = .1010, .070
SHELL = POLYMER.tinted(.205, .215, .205)
gun = Gun("Famas", pivot=(0, -.10, -.04))

# butt with its cheek rest, works behind the trigger
gun.plate([(-.352, .0280, .008), (-.230, .0340, .020), (-.130, .0300, .010), (-.070, .0260), (.070, .0260, .008),
           (.076, -.0180, .006),
           (.050, -.0360, .006), (-.070, -.0390), (-.112, -.0430, .004), (-.116, -.0560, .003), (-.208, -.0580, .003),
           (-.214, -.0440, .006), (-.262, -.0560, .020), (-.330, -.1180, .012), (-.356, -.1160, .008)], -.0215, .0215, SHELL,
          .0065, 3).cut(
    gun.plate([(-.214, -.0020, .004), (-.214, .0160, .004), (-.150, .0160, .004), (-.150, -.0020, .004)], .012, .03))
gun.plate([(-.215, .0280, .004), (-.210, .0410, .006), (-.120, .0410, .006), (-.112, .0270, .004)], -.0185, .0185, SHELL, .0045,
          2)
furniture.butt_pad(gun, -.350, -.1170, .0260, .0210, .020)
for side in (-1, 1):
    gun.plate([(-.330, .0160, .006), (-.240, .0180, .006), (-.230, -.0080, .006), (-.262, -.0340, .012), (-.330, -.0800, .010)],
              side * .0208, side * .0230, SHELL, .0018, 2)
frames.pins(gun, .0215, [(-.100, .0160), (-.100, -.0260), (.040, .0120), (-.226, -.0300)], .0042)
with gun.moving("bolt", (0, -.16, .004)):
    gun.box((.0050, -.222, -.0010), (.0165, -.140, .0145), STEEL, .0015)

# grip, its guard, selector before the trigger
furniture.pistol_grip(gun, -.030, -.033, SHELL, .104, 2.4)
gun.bar([(.060, -.030), (.066, -.050), (.056, -.072), (.026, -.084), (-.020, -.084), (-.034, -.080)], .0150, .0040, BLACK, .0012)
gun.bar([(.014, -.034), (.010, -.048), (.012, -.058), (.018, -.066)], .0080, .0048, BLUED, .0008)
gun.lathe((0, .046, -.0340), (0, 0, -1), [(0, .0070), (.004, .0066), (.005, .0040)], PARKERISED, sides=14)

# fore-end, barrel with rings for grenades, bipod folded along it
gun.loft("y", [(.066, -.0340, .0240, .0205), (.080, -.0380, .0250, .0225), (.180, -.0350, .0240, .0215),
               (.214, -.0300, .0210, .0190), (.222, -.0240, .0160, .0150)], SHELL, .002, 3.4, 20)
for y in (.106, .120, .134, .148, .162):
    gun.plate([(y, -.0260, .002), (y, .0040, .002), (y + .0055, .0040, .002), (y + .0055, -.0260, .002)], -.0240, .0240, SHELL,
              .0010)
barrels.barrel(gun, .21, [(0, .0100), (.040, .0100), (.042, .0084), (.170, .0084)], PARKERISED)
for y in (.290, .302, .314):
    gun.tube((0, y, 0), (0, y + .006, 0), .0112, PARKERISED, .0006, 18)
barrels.flash_hider(gun, .376, .432, .0112, (0, 60, 120))
for side in (-1, 1):
    gun.tube((side * .0245, .060, .0130), (side * .0255, .236, .0105), .0042, PARKERISED, sides=10)
    gun.tube((side * .0255, .232, .0105), (side * .0255, .262, .0100), .0060, POLYMER, .0010, 10)
gun.tube((-.0250, .070, .0130), (.0250, .070, .0130), .0058, PARKERISED, sides=10)

# the bridge: two long cheeks with the cocking lever between them, sights in its ends
for side in (-1, 1):
    gun.plate([(-.112, .0250), (-.104, .0700, .016), (-.072, .0880, .014), (.176, .0880, .018), (.212, .0660, .014),
               (.222, .0180),
               (.190, .0180), (.180, .0560, .016), (.160, .0700, .012), (-.056, .0700, .014), (-.074, .0560, .010),
               (-.080, .0250)],
              side * .0070, side * .0160, SHELL, .0028, 2)
gun.plate([(-.108, .0250), (-.102, .0600, .010), (-.084, .0600, .006), (-.080, .0250)], -.0100, .0100, SHELL, .0014)
gun.plate([(.190, .0180), (.188, .0620, .006), (.208, .0620, .006), (.218, .0180)], -.0100, .0100, SHELL, .0014)
for start in (-.088, .150):
    gun.plate([(start, .0700, .003), (start + .004, .0850, .003), (start + .028, .0850, .003), (start + .030, .0700, .003)],
              -.0100, .0100, BLACK, .0010)
sights.ring(gun, -.070, .0840, SIGHT_LINE, .0078, .0054, PARKERISED)
for side in (-1, 1):
    gun.plate([(-.084, .0860), (-.080, .1040, .003), (-.060, .1040, .003), (-.052, .0860)], side * .0092, side * .0115, BLACK,
              .0006)
sights.ears(gun, .158, .172, .0850, SIGHT_LINE, .0105, PARKERISED)
sights.post(gun, .165, .0850, SIGHT_LINE)
with gun.moving("lever", (0, .060, .060)):
    gun.box((-.0045, .040, .0240), (.0045, .064, .0560), STEEL, .0012)
    gun.plate([(.032, .0540, .004), (.036, .0640, .004), (.068, .0640, .004), (.072, .0540, .004)], -.0062, .0062, BLACK, .0012)

with gun.moving("magazine", (0, -.128, -.056)):
    magazines.magazine(gun, (-.162, -.048), .124, lean=3, depth=.066, half=.0118, ribs=(.45, -.02, -.5), finish=PARKERISED)
    magazines.cartridge(gun, (0, -.190, -.042), .052, .0048)

rifle = LongGun(gun, SIGHT_LINE, moved(PISTOL_GRIP, z=.001), fore_end=(.150, -.0370, .0225), relief=.27, rest=(.150, .45, -.056))
gun.write(
    rifle, {"SHOOT": rifle.burst(1 / 15, STROKE),
            "RELOAD": rifle.magazine_change(2.2, magazine=(-.015, -.146, -.130), handle=(-.006, .060, .066), stroke=STROKE * .9,
                                            works="lever", left_handed=True, ahead=.15)},
    muzzle=(0, .436, 0), shell=(.022, -.176, .006),
    marks=[(stamp(lettering("FAMAS"), (-.0215, -.030, .0020), (-1, 0, 0), .0095), (.66, .67, .64)),
           (stamp(lettering("5.56 F1"), (-.0215, -.030, -.0110), (-1, 0, 0), .0055), (.66, .67, .64))],
    skins=[{SHELL: PAINT.tinted(.30, .34, .22)}, {SHELL: POLYMER.tinted(.62, .62, .60), BLACK: GOLD, PARKERISED: BLUED}])
