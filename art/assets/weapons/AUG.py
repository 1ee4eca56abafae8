"""A rifle whose works sit in a green shell behind the trigger, with a scope for a carrying handle."""
from kit.finishes import BLACK, BLUED, GOLD, PARKERISED, POLYMER, RUBBER, STEEL
from kit.gun import Gun, barrels, furniture, magazines, sights
from kit.gun.long_gun import PISTOL_GRIP, LongGun, moved
from kit.marks import lettering, stamp

SIGHT_LINE, STROKE = .0790, .060
GREEN, SMOKED = POLYMER.tinted(.27, .31, .205), POLYMER.tinted(.33, .28, .20)
ALLOY = BLACK.tinted(.23, .235, .24)
gun = Gun("AUG", pivot=(0, -.10, -.05))

# the shell from butt to trigger, with the port in its cheek; a second, narrower layer rounds it off
SHELL = [(-.362, .0200, .010), (-.290, .0270, .030), (-.120, .0240), (.060, .0220, .010), (.100, .0100, .010),
         (.098, -.0240, .006),
         (.070, -.0400, .010), (-.036, -.0420), (-.104, -.0440, .006), (-.112, -.0580, .003), (-.200, -.0620, .003),
         (-.206, -.0480, .006), (-.270, -.0660, .030), (-.340, -.1140, .012), (-.362, -.1120, .010)]
gun.plate(SHELL, -.0225, .0225, GREEN, .0072, 3).cut(
    gun.plate([(-.196, -.0060, .004), (-.196, .0130, .004), (-.130, .0130, .004), (-.130, -.0060, .004)], .012, .03))
gun.plate([(-.202, -.0090, .004), (-.202, .0020), (-.124, .0020), (-.124, -.0090, .004)], -.0242, -.0200, GREEN, .0016)
for side in (-1, 1):
    gun.plate([(-.330, .0120, .008), (-.225, .0140, .008), (-.215, -.0020, .006), (-.270, -.0160, .012), (-.330, -.0700, .010)],
              side * .0218, side * .0240, GREEN, .0018, 2)
    for y in (-.100, -.088, -.076, -.064):
        gun.plate([(y, .0020), (y + .004, .0160), (y + .0075, .0160), (y + .0035, .0020)], side * .0222, side * .0240, GREEN,
                  .0007)
furniture.butt_pad(gun, -.358, -.1130, .0190, .0215, .014)
with gun.moving("bolt", (0, -.16, .004)):
    gun.box((.0050, -.205, -.0040), (.0165, -.118, .0110), STEEL, .0015)

# the grip inside a guard that takes the whole hand
gun.loft("z", [(-.036, -.062, -.006, .0165), (-.052, -.062, -.012, .0165), (-.090, -.076, -.026, .0175),
               (-.126, -.088, -.036, .0165), (-.134, -.084, -.042, .0130)], GREEN, .002, 2.6, 18)
gun.bar([(.082, -.030), (.090, -.050), (.084, -.084), (.058, -.112), (.010, -.126), (-.044, -.128)], .0170, .0062, GREEN, .0020)
gun.bar([(.012, -.036), (.009, -.052), (.012, -.066), (.019, -.076)], .0100, .0055, BLACK, .0010)
gun.lathe((-.0260, -.022, -.0200), (1, 0, 0), [(0, .0040), (.002, .0052), (.050, .0052), (.052, .0040)], BLACK, sides=12)

# barrel group: housing, gas cylinder, folding grip
gun.rail([(-.0130, -.0140), (-.0150, .0060, .004), (-.0100, .0270, .004), (.0100, .0270, .004), (.0150, .0060, .004),
          (.0130, -.0140)], .060, .164, ALLOY, .0016)
barrels.barrel(gun, .160, [(0, .0118), (.030, .0118), (.032, .0092), (.150, .0088), (.152, .0080), (.214, .0080)], PARKERISED)
barrels.flash_hider(gun, .370, .432, .0104, (0, 60, 120))
gun.tube((.0060, .150, .0200), (.0060, .262, .0200), .0070, STEEL, .0008, 14)
gun.plate([(.236, -.0110), (.238, .0270, .004), (.262, .0270, .004), (.264, -.0110)], -.0110, .0140, ALLOY, .0018, 2)
gun.plate([(.176, -.0060), (.176, -.0220, .004), (.216, -.0220, .004), (.216, -.0060)], -.0100, .0100, ALLOY, .0016)
gun.loft("z", [(-.020, .180, .212, .0125), (-.034, .180, .208, .0125), (-.060, .178, .210, .0150), (-.092, .172, .206, .0155),
               (-.112, .166, .204, .0155), (-.120, .170, .198, .0120)], GREEN, .002, 2.5, 18)
with gun.moving("lever", (-.014, .130, .014)):
    gun.box((-.0185, .112, .0090), (-.0130, .146, .0170), PARKERISED, .0010)
    gun.lathe((-.0170, .134, .0130), (-1, .25, -.1), [(0, .0038), (.012, .0038), (.016, .0060), (.027, .0055), (.030, .0034)],
              BLACK, sides=12)

# scope on its arched mount
gun.plate([(.138, .0250), (.150, .0480, .014), (.134, .0640, .008), (-.012, .0640, .008), (-.030, .0500, .010), (-.020, .0230),
           (.006, .0230), (.004, .0440, .010), (.100, .0440, .014), (.110, .0250)], -.0080, .0080, ALLOY, .0024, 2)
sights.optic(gun, -.048, SIGHT_LINE, .205, .0168, .0132, ALLOY)
gun.plate([(-.036, .0580), (-.036, .0645), (.148, .0645), (.148, .0580)], -.0125, .0125, ALLOY, .0020)
for y in (-.020, .118):
    gun.tube((0, y, SIGHT_LINE), (0, y + .012, SIGHT_LINE), .0188, ALLOY, .0012, 24).cut(
        gun.tube((0, y - .01, SIGHT_LINE), (0, y + .03, SIGHT_LINE), .0140, sides=20))
for way in ((1, 0, 0), (0, 0, 1)):
    gun.lathe((0, .048, SIGHT_LINE), way, [(.0136, .0065), (.0190, .0065), (.0200, .0050)], STEEL, .0004, 12)

with gun.moving("magazine", (0, -.126, -.058)):
    magazines.magazine(gun, (-.156, -.050), .164, lean=5, bend=14, depth=.064, half=.0128, ribs=(.55, .18, -.18, -.55),
                       finish=SMOKED, floor=SMOKED)
    magazines.cartridge(gun, (0, -.182, -.0440), .052, .0048)

rifle = LongGun(gun, SIGHT_LINE, moved(PISTOL_GRIP, z=-.006), fore_end=(.192, -.066, .0145), relief=.27, upright=True,
                rest=(.150, .45, -.068))
gun.write(
    rifle, {"SHOOT": rifle.burst(1 / 12, STROKE),
            "RELOAD": rifle.magazine_change(2.4, magazine=(-.016, -.142, -.150), handle=(-.032, .138, .014), stroke=STROKE,
                                            works="lever", left_handed=True, ahead=.15)},
    muzzle=(0, .436, 0), shell=(.024, -.160, .004),
    marks=[(stamp(lettering("AUG"), (-.0225, -.150, .0110), (-1, 0, 0), .0095), (.70, .72, .60)),
           (stamp(lettering("CAL .223"), (-.0225, -.020, -.0060), (-1, 0, 0), .0055), (.70, .72, .60))],
    skins=[{GREEN: POLYMER.tinted(.55, .47, .34), SMOKED: SMOKED.tinted(.25, .24, .22)},
           {GREEN: POLYMER.tinted(.12, .12, .13), ALLOY: GOLD, RUBBER: BLUED}])
