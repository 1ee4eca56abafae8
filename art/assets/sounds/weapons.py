"""Shots and reloads. The moments are those of the clips in assets/weapons; a reload is exactly as long as its clip."""
import numpy as np
from assets.sounds._foley import click, rustle, slide, tinkle
from kit.mastering import write
from kit.synth import about, band, burst, decay, drive, glide, mix, scatter, seconds, space, street, thump, tone

SHOT, HANDLING = -10, -19


def report(bore, crack, bark, length):
    """The wave from the muzzle, the bullet's crack, the bark of the gas around its pitch and the weight under it all."""
    t = seconds(.02) * bore * 9
    bang = drive(mix((0, 2.5, (1 - t) * np.exp(-t)),
                     (0, crack, burst(.13, 2200, 11000, .0001)),
                     (0, 1.1, burst(length, about(bark) / 2, bark * 2.4)),
                     (.002, .6, burst(length * 1.3, 130, 560, .002))), 6)
    return mix((0, 1, bang), (.001, 1.15, drive(thump(length * 1.15, bore * 2.6, about(bore, .05) * .8), 1.8)))


def outdoors(shot, tail, wet, *action):
    return mix((0, 1, street(shot, tail, wet, stereo=True)), *action)


def revolver_shot():
    return outdoors(report(88, .8, 950, .24), 1.7, .6, (.24, .05, click(1.3, .1)))


def pistol_shot():
    return outdoors(report(96, .85, 1120, .19), 1.3, .5, (.025, .2, click(1.1)), (.07, .28, click(.8, .8)))


def rifle_shot():
    return outdoors(report(112, 1.0, 1350, .16), 1.2, .42, (.033, .2, click(.9)), (.08, .26, click(.7, .8)))


def carbine_shot():
    return outdoors(report(122, 1.1, 1600, .14), 1.1, .4, (.027, .2, click(1)), (.07, .24, click(.8, .8)))


def machine_gun_shot():
    return outdoors(report(92, 1.0, 1150, .19), 1.3, .46, (.027, .28, click(.8)), (.07, .34, click(.6, .9)))


def pumping():
    return mix((0, .4, slide(.11, 1100, 1900)), (.11, .8, click(.8, .7)), (.16, .4, slide(.1, 1900, 1200)),
               (.26, 1, click(.62, 1.2)))


def shotgun_shot():
    pump = pumping()
    return outdoors(report(66, .55, 680, .34), 1.9, .62, (.25, .55, pump))


def sniper_shot():
    return outdoors(report(78, 1.3, 1700, .27), 2.8, .7, (.04, .16, click(.9)), (.11, .2, click(.7, .8)), (.62, .03, tinkle()))


def bolting():
    return mix((0, .8, click(1, .3)), (.05, .45, slide(.11, 1200, 2200)), (.16, .6, click(.9, .5)),
               (.2, .4, slide(.1, 2200, 1300)), (.32, 1, click(.7, 1)))


def bolt_action_shot():
    bolt = bolting()
    return outdoors(report(74, 1.25, 1500, .29), 2.7, .7, (.42, .4, bolt), (.74, .03, tinkle()))


def silenced_shot():
    """What the silencer leaves: a cough, and the slide."""
    cough = mix((0, 1, burst(.09, 180, 2600, .0004)), (.004, .8, burst(.16, 120, 900, .003)), (0, .9, thump(.12, 150, 70)))
    return outdoors(drive(cough, 1.6), .7, .18, (.022, .5, click(1.2)), (.06, .6, click(.85, .8)))


def haunted_shot():
    """A shot with a wail in it."""
    wail = tone(.5, glide(.5, about(1500, .1), 420, .12)) * decay(.5, .12)
    return outdoors(mix((0, 1, report(104, .8, 1150, .18)), (.01, .16, wail)), 1.7, .55, (.08, .3, click(1.5, .2)))


def ringing_shot():
    """A shot that leaves a wheel of blades humming."""
    hum = mix(*((0, 1 / part, tone(1.1, glide(1.1, 520 * part, 430 * part, .6)) * decay(1.1, .3)) for part in (1, 2.76, 5.4)))
    return outdoors(mix((0, 1, report(70, .7, 760, .30)), (.02, .10, hum)), 1.9, .62, (.1, .3, click(1.5, .2)))


def string_shot(pitch):
    """A bowstring slaps its stops, hums, and sends an arrow off."""
    def shot():
        hum = mix(*((0, 1 / part, tone(.35, glide(.35, 150 * pitch * part, 132 * pitch * part, .1)) * decay(.35, .07))
                    for part in (1, 2.1, 3.2)))
        return outdoors(mix((0, 1.2, thump(.12, 260 * pitch, 110 * pitch)), (0, .5, click(.7 * pitch, .2)), (.004, .5, hum),
                            (.01, .35, slide(.16, 2600, 900))), .7, .2, (.36, .25, slide(.2, 700, 1500)),
                        (.57, .35, click(.9 * pitch, .6)))
    return shot


def launcher_shot():
    """A hollow cough, and the drum turns on."""
    cough = mix((0, 1.4, thump(.3, 190, 52)), (0, .8, burst(.14, 160, 1500, .002)), (.01, .4, burst(.3, 90, 500, .01)))
    return outdoors(drive(cough, 2), 1.2, .4, (.14, .3, click(.8, .4)), (.26, .35, click(.65, .8)))


def harpoon_shot():
    """Compressed gas, and a line that runs out."""
    gas = mix((0, 1.2, thump(.16, 210, 70)), (0, .9, burst(.16, 700, 8000, .0006)), (.02, .4, burst(.4, 1800, 7000, .02)))
    return outdoors(drive(gas, 1.8), .9, .3, (.03, .3, slide(.3, 2600, 1300)), (.36, .3, click(.8, .7)))


def water_shot():
    """A squirt."""
    squirt = mix((0, 1, burst(.13, 900, 6500, .012)), (0, .5, tone(.09, glide(.09, 380, 920, .06)) * decay(.09, .03)),
                 (0, .5, thump(.05, 240, 120)))
    return outdoors(squirt, .5, .12)


def soul_shot():
    """A muffled shot that takes a sigh along."""
    sigh = tone(.4, glide(.4, about(760, .08), 190, .12)) * decay(.4, .1)
    return outdoors(mix((0, 1, report(84, .5, 820, .18)), (.01, .22, sigh), (.02, .3, burst(.3, 1400, 5200, .03))), 1.3, .5)


def dragon_shot():
    """A shot with a roar of flame behind it."""
    return outdoors(mix((0, 1, report(82, .6, 760, .2)), (.005, .7, burst(.26, 110, 1300, .012))), 1.1, .42,
                    (.08, .25, click(.9, .6)))


def slow_shot():
    """A shot as it is heard while time crawls."""
    wave = mix((0, 1, band(report(48, .3, 330, .8), high=2600)),
               (.02, .2, tone(1.2, glide(1.2, 900, 110, .25)) * decay(1.2, .02)))
    return space(wave, 2.6, .7, 1800, (.16, .37), stereo=True)


def close_by(*layers):
    return space(mix(*layers), .3, .14, 6000)


def revolver_reload():
    ratchet = [(1.28 + .03 * i + .0025 * i * i, .2, click(1.7, 0)) for i in range(6)]
    return close_by((0, .1, rustle(.25)), (.13, .4, click(1.4, .1)), (.17, .15, slide(.1, 2400, 3200)), (.28, .6, click(1.05)),
                    (.44, .3, slide(.08, 3200, 2200)), (.51, .6, click(1.2, .3)), (.62, .12, rustle(.35)),
                    (.8, .3, scatter(.35, 14, tinkle, 1.5)), (1.07, .2, click(1.6, 0)), (1.13, .3, slide(.09, 2000, 3000)),
                    (1.22, .7, click(.95, .6)), *ratchet, (1.54, 1, click(.8, 1)), (1.6, .08, rustle(.25)))


def magazine_change(length, pitch):
    """The catch, the magazine out, a new one hooked in and slapped home, the bolt back and let fly."""
    moments = [(0, .12, rustle(.35)), (.15, .45, click(1.3 * pitch, .1)), (.19, .5, click(.85 * pitch, .5)),
               (.2, .3, slide(.15, 2300 * pitch, 1300 * pitch)), (.31, .16, rustle(.4)),
               (.49, .3, slide(.11, 1200, 2000 * pitch)),
               (.54, .4, click(pitch, .4)), (.595, 1, click(.68 * pitch, 1.3)), (.64, .1, rustle(.2)),
               (.73, .45, slide(.055 * length, 1400 * pitch, 2800 * pitch)), (.785, .6, click(1.1 * pitch, .3)),
               (.8, .4, slide(.02 * length, 2800, 1500)), (.82, 1, click(.76 * pitch, 1.2)), (.87, .1, rustle(.25))]
    return close_by(*((share * length, gain, x) for share, gain, x in moments))


def stretched(pace, *layers):
    return close_by(*((start * pace, gain, x) for start, gain, x in layers))


def pistol_reload(length=1.7, pitch=1):
    """The magazine falls free, a new one is pressed home, the slide drawn back and let fly."""
    return stretched(length / 1.7, (0, .1, rustle(.2)), (.22, .5, click(1.4 * pitch, .2)), (.23, .3, slide(.09, 2600, 1500)),
                     (.42, .14, rustle(.3)), (.77, .3, slide(.08, 1500, 2600)), (.87, 1, click(.85 * pitch, 1)),
                     (1.06, .1, rustle(.2)),
                     (1.18, .45, slide(.09, 1600, 3000)), (1.28, .5, click(1.2 * pitch, .3)), (1.32, 1, click(.9 * pitch, 1.1)))


def belt_change(length=4):
    """The lid up, the box off, another on, its belt laid in, the lid slapped shut, the bolt back and let fly."""
    return stretched(length / 4, (0, .12, rustle(.4)), (.36, .7, click(.8, .8)), (.46, .4, click(.6, .5)),
                     (.84, .6, click(.7, .6)),
                     (.9, .3, slide(.2, 900, 600)), (1.3, .16, rustle(.6)), (1.75, .35, scatter(.4, 12, tinkle, 1.5)),
                     (1.9, .9, click(.6, 1.1)), (2.05, .3, scatter(.25, 9, tinkle, 1.5)), (2.5, 1, click(.5, 1.4)),
                     (2.9, .1, rustle(.3)), (3.05, .5, slide(.2, 1000, 2000)), (3.24, .6, click(.9, .4)),
                     (3.36, 1, click(.6, 1.3)))


def magazine_from_above(length):
    """Unlatched and lifted off, another laid on and slapped down."""
    return stretched(length, (0, .12, rustle(.3)), (.17, .5, click(1.3, .2)), (.19, .35, slide(.16, 1500, 2600)),
                     (.33, .16, rustle(.5)),
                     (.53, .35, slide(.12, 2400, 1400)), (.585, .6, click(1.1, .5)), (.61, 1, click(.75, 1.2)),
                     (.72, .1, rustle(.25)))


def broken_open(length=2.4):
    """The barrels drop, three cases fly out, three shells go in, and it snaps shut."""
    return stretched(length, (0, .1, rustle(.3)), (.11, .6, click(1, .5)), (.165, .9, click(.7, 1)),
                     (.20, .4, scatter(.3, 6, tinkle, 1.5)),
                     (.42, .16, rustle(.4)), (.60, .4, slide(.14, 900, 1700)), (.655, .7, click(.8, .8)),
                     (.80, 1, click(.6, 1.4)))


def shell_in(pitch=1):
    return close_by((0, .1, rustle(.18)), (.19, .35, click(.9 * pitch, .5)), (.24, .35, slide(.11, 900 * pitch, 1600 * pitch)),
                    (.35, 1, click(.6 * pitch, 1.4)))


def dry_fire():
    return close_by((0, .35, click(1.5, 0)), (.035, 1, click(1.1, .3)))


def fired(wave, tail, wet, pitch, weight=.8):
    """A gun that loads itself; pitch and weight are those of its bolt."""
    return lambda: outdoors(report(*wave), tail, wet, (.03, .2, click(pitch)), (.075, .27, click(pitch * .8, weight)))


def pumped(wave, tail, wet):
    return lambda: outdoors(report(*wave), tail, wet, (.25, .55, pumping()))


def bolted(wave, tail, wet):
    return lambda: outdoors(report(*wave), tail, wet, (.42, .4, bolting()), (.74, .03, tinkle()))


SHOTS = {
    "M629": (2, revolver_shot), "M1911": (2, pistol_shot), "DE": (2, fired((74, .9, 820, .28), 1.9, .62, .8, 1.1)),
    "P99": (2, silenced_shot), "M93R": (4, fired((112, .85, 1300, .13), 1.0, .38, 1.25)),
    "AK47": (4, rifle_shot), "M4": (4, carbine_shot), "M249": (4, machine_gun_shot),
    "MP5": (4, fired((126, .6, 1180, .12), .9, .32, 1.15)), "HK416": (4, fired((118, 1.15, 1480, .15), 1.2, .40, 1.05)),
    "Famas": (4, fired((128, 1.2, 1780, .12), 1.0, .38, 1.2)), "P90": (4, fired((138, .9, 1950, .10), .9, .32, 1.35, .5)),
    "AUG": (4, fired((116, 1.05, 1520, .15), 1.15, .42, .9)), "G36": (4, fired((121, 1.1, 1420, .14), 1.1, .42, 1.1)),
    "MP7": (4, fired((142, .8, 2050, .09), .8, .30, 1.4, .5)), "Ghost": (4, haunted_shot),
    "SCAR": (4, fired((98, 1.1, 1180, .20), 1.4, .48, .85, 1)), "M60": (4, fired((88, 1.0, 1020, .21), 1.4, .50, .7, 1.1)),
    "Gatling": (4, fired((102, 1.1, 1250, .10), .8, .34, .9, .4)), "Tommy": (4, fired((104, .6, 930, .17), 1.1, .40, .8, 1)),
    "Xmas1300": (2, shotgun_shot), "FN": (2, pumped((70, .6, 760, .32), 1.8, .58)),
    "SPAS12": (2, pumped((62, .6, 620, .37), 2.0, .66)),
    "Xm1014": (2, fired((68, .6, 720, .30), 1.7, .56, .8, 1.1)), "KSG": (2, pumped((72, .75, 840, .27), 1.6, .52)),
    "UTS15": (2, pumped((64, .7, 700, .30), 1.8, .60)),
    "3Crown": (2, fired((60, .7, 640, .38), 2.1, .68, .7, .5)), "MadMax": (2, fired((63, .5, 520, .36), 1.8, .60, .55, 1.4)),
    "Cakra": (2, ringing_shot), "M92F": (4, fired((104, .85, 1180, .17), 1.2, .46, 1.15)), "Death": (4, soul_shot),
    "Swift": (2, string_shot(1)), "Elune": (2, string_shot(1.35)), "MGL-140": (2, launcher_shot), "Shark": (2, harpoon_shot),
    "SELVA": (4, water_shot), "Dragon": (4, dragon_shot),
    "M21": (2, sniper_shot), "LeeEnfield": (2, bolt_action_shot), "AWP": (2, bolted((66, 1.3, 1250, .34), 3.0, .76)),
    "MSR": (2, bolted((70, 1.45, 1650, .30), 2.9, .72)), "M82A1": (2, fired((54, 1.4, 980, .42), 3.3, .85, .6, 1.4)),
}
MAGAZINES = {"AK47": (2.3, .9), "M4": (2.1, 1), "MP5": (1.9, 1.15), "HK416": (2.1, 1.05), "Famas": (2.2, 1.1), "AUG": (2.4, .95),
             "G36": (2.2, 1.05), "MP7": (1.8, 1.25), "Ghost": (2.2, 1.3), "SCAR": (2.2, .85), "Gatling": (4.4, .7),
             "Tommy": (2.6, .8), "MadMax": (2.8, .6), "Cakra": (2.4, 1.3), "Shark": (2.4, .8),
             "Dragon": (2.4, .9)}
SNIPERS = {"M21": (2.8, 1.1), "LeeEnfield": (3, .95), "AWP": (3.2, .9), "MSR": (3, 1), "M82A1": (3.4, .7)}
PISTOLS = {"M1911": (1.7, 1), "DE": (1.9, .8), "P99": (1.6, 1.1), "M93R": (1.8, 1.05), "M92F": (2, 1.1),
           "Death": (2, .85)}
SHELLS = {"Xmas1300": (.55, 1), "FN": (.5, 1.08), "SPAS12": (.55, .9), "Xm1014": (.5, 1.15), "KSG": (.45, 1.2),
          "UTS15": (.5, .95)}


def write_reloads(timings, make, level=HANDLING, **more):
    """timings: how long each weapon's reload takes, and the pitch of its steel."""
    for weapon, (length, pitch) in timings.items():
        write(f"bundles/{weapon}/{weapon}_Reload", lambda: make(length, pitch), level, length=length, **more)


for weapon, (takes, shot) in SHOTS.items():
    write(f"bundles/{weapon}/{weapon}_Shoot", shot, SHOT, takes)
write_reloads(MAGAZINES, magazine_change)
write_reloads(SNIPERS, magazine_change, HANDLING - 6)       # snipers play theirs at twice the others' volume
write_reloads(PISTOLS, pistol_reload)
write_reloads(SHELLS, lambda length, pitch: shell_in(pitch), takes=3)
write("bundles/M629/M629_Reload", revolver_reload, HANDLING, length=1.9)
write("bundles/3Crown/3Crown_Reload", broken_open, HANDLING, length=2.4)
for weapon, length in (("P90", 2.5), ("SELVA", 2.4), ("Swift", 2.4), ("Elune", 2.4)):
    write(f"bundles/{weapon}/{weapon}_Reload", lambda: magazine_from_above(length), HANDLING, length=length)
write("bundles/MGL-140/MGL-140_Reload", lambda: belt_change(3), HANDLING, length=3)
for weapon, length in (("M249", 4), ("M60", 4.2)):
    write(f"bundles/{weapon}/{weapon}_Reload", lambda: belt_change(length), HANDLING, length=length)
write("Sound/Gun/Special/shoot_slowmotion", slow_shot, SHOT - 2)
write("Sound/Gun/block", dry_fire, HANDLING - 5)
# What the people fire who fight beside the hero.
write("Sound/Gun/fire_pistol", pistol_shot, SHOT, takes=3)
write("Sound/Gun/fire_machinegun", machine_gun_shot, SHOT, takes=4)
