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


def shotgun_shot():
    pump = mix((0, .4, slide(.11, 1100, 1900)), (.11, .8, click(.8, .7)), (.16, .4, slide(.1, 1900, 1200)),
               (.26, 1, click(.62, 1.2)))
    return outdoors(report(66, .55, 680, .34), 1.9, .62, (.25, .55, pump))


def sniper_shot():
    return outdoors(report(78, 1.3, 1700, .27), 2.8, .7, (.04, .16, click(.9)), (.11, .2, click(.7, .8)), (.62, .03, tinkle()))


def bolt_action_shot():
    bolt = mix((0, .8, click(1, .3)), (.05, .45, slide(.11, 1200, 2200)), (.16, .6, click(.9, .5)), (.2, .4, slide(.1, 2200, 1300)),
               (.32, 1, click(.7, 1)))
    return outdoors(report(74, 1.25, 1500, .29), 2.7, .7, (.42, .4, bolt), (.74, .03, tinkle()))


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


def pistol_reload():
    """The magazine falls free, a new one is pressed home, the slide drawn back and let fly."""
    return close_by((0, .1, rustle(.2)), (.22, .5, click(1.4, .2)), (.23, .3, slide(.09, 2600, 1500)), (.42, .14, rustle(.3)),
                    (.77, .3, slide(.08, 1500, 2600)), (.87, 1, click(.85, 1)), (1.06, .1, rustle(.2)),
                    (1.18, .45, slide(.09, 1600, 3000)), (1.28, .5, click(1.2, .3)), (1.32, 1, click(.9, 1.1)))


def belt_change():
    """The lid up, the box off, another on, its belt laid in, the lid slapped shut, the bolt back and let fly."""
    return close_by((0, .12, rustle(.4)), (.36, .7, click(.8, .8)), (.46, .4, click(.6, .5)), (.84, .6, click(.7, .6)),
                    (.9, .3, slide(.2, 900, 600)), (1.3, .16, rustle(.6)), (1.75, .35, scatter(.4, 12, tinkle, 1.5)),
                    (1.9, .9, click(.6, 1.1)), (2.05, .3, scatter(.25, 9, tinkle, 1.5)), (2.5, 1, click(.5, 1.4)),
                    (2.9, .1, rustle(.3)), (3.05, .5, slide(.2, 1000, 2000)), (3.24, .6, click(.9, .4)), (3.36, 1, click(.6, 1.3)))


def shell_in():
    return close_by((0, .1, rustle(.18)), (.19, .35, click(.9, .5)), (.24, .35, slide(.11, 900, 1600)), (.35, 1, click(.6, 1.4)))


def dry_fire():
    return close_by((0, .35, click(1.5, 0)), (.035, 1, click(1.1, .3)))


for weapon, shot, takes in (("M629", revolver_shot, 2), ("M1911", pistol_shot, 2), ("AK47", rifle_shot, 4), ("M4", carbine_shot, 4),
                            ("M249", machine_gun_shot, 4), ("Xmas1300", shotgun_shot, 2), ("M21", sniper_shot, 2),
                            ("LeeEnfield", bolt_action_shot, 2)):
    write(f"bundles/{weapon}/{weapon}_Shoot", shot, SHOT, takes)
write("bundles/M629/M629_Reload", revolver_reload, HANDLING, length=1.9)
write("bundles/AK47/AK47_Reload", lambda: magazine_change(2.3, .9), HANDLING, length=2.3)
write("bundles/M1911/M1911_Reload", pistol_reload, HANDLING, length=1.7)
write("bundles/M4/M4_Reload", lambda: magazine_change(2.1, 1), HANDLING, length=2.1)
write("bundles/M249/M249_Reload", belt_change, HANDLING, length=4)
write("bundles/Xmas1300/Xmas1300_Reload", shell_in, HANDLING, takes=3, length=.55)
# Sniper rifles play theirs at twice the others' volume.
write("bundles/M21/M21_Reload", lambda: magazine_change(2.8, 1.1), HANDLING - 6, length=2.8)
write("bundles/LeeEnfield/LeeEnfield_Reload", lambda: magazine_change(3, .95), HANDLING - 6, length=3)
write("Sound/Gun/Special/shoot_slowmotion", slow_shot, SHOT - 2)
write("Sound/Gun/block", dry_fire, HANDLING - 5)
