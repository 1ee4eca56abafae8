"""Reloads. The moments are those of the clips in assets/weapons, as shares of their length; a reload lasts exactly as long."""
from functools import partial

from assets.sounds._actions import MAGAZINES, STEEL
from assets.sounds._foley import click, rustle, tinkle
from kit.mastering import write
from kit.synth import mix, scatter, space

HANDLING = -19


def close_by(length, *layers):
    """The parts keep their own pace, however long the whole takes."""
    return space(mix(*((share * length, gain, x) for share, gain, x in layers)), .3, .14, 6000)


def racked(steel, back, home, length):
    """Drawn back to its stop and let go."""
    pull = (home - back) * length * .8
    return (back, .35, steel.slid(pull)), (back + .8 * (home - back), .55, steel.struck(.3)), (home, 1, steel.struck(1.2))


def pressed_in(box, touch, home):
    """It finds the well, runs up it, and is slapped home."""
    return (touch, .3, box.struck(.3)), ((touch + home) / 2, .25, box.slid(.05)), (home, .9, box.struck(1.4))


def magazine_change(weapon, length):
    steel, box = STEEL[weapon], MAGAZINES[weapon]
    return close_by(length, (0, .1, rustle(.3)), (.15, .4, steel.struck(.1)), (.185, .35, box.struck(.6)),
                    (.2, .25, box.slid(.08)), (.33, .14, rustle(.35)), *pressed_in(box, .54, .595), (.65, .08, rustle(.2)),
                    *racked(steel, .735, .82, length), (.88, .08, rustle(.2)))


def pistol_reload(weapon, length):
    """The magazine falls free, a new one is pressed home, the slide drawn back and let fly."""
    steel, box = STEEL[weapon], MAGAZINES[weapon]
    return close_by(length, (0, .08, rustle(.2)), (.125, .35, steel.struck(.1)), (.14, .3, box.slid(.07)), (.25, .12, rustle(.3)),
                    *pressed_in(box, .455, .515), (.62, .08, rustle(.2)), *racked(steel, .69, .776, length))


def magazine_from_above(weapon, length):
    """Unlatched and lifted off, another laid on and slapped down."""
    steel, box = STEEL[weapon], MAGAZINES[weapon]
    return close_by(length, (0, .1, rustle(.3)), (.17, .45, steel.struck(.1)), (.19, .3, box.slid(.12)), (.33, .14, rustle(.5)),
                    *pressed_in(box, .545, .61), (.635, .4, steel.struck(.2)), (.74, .08, rustle(.25)))


def belt_change(weapon, length):
    """The lid up, the box off, another on, its belt laid in, the lid slapped shut, the bolt back and let fly."""
    steel, box = STEEL[weapon], MAGAZINES[weapon]
    return close_by(length, (0, .1, rustle(.4)), (.09, .6, steel.struck(.2)), (.115, .3, steel.slid(.09)),
                    (.165, .4, steel.struck(.8)), (.21, .5, box.struck(.8)), (.225, .25, box.slid(.15)), (.33, .14, rustle(.5)),
                    *pressed_in(box, .44, .48), (.5, .35, scatter(.35, 16, tinkle, 1.2)),
                    (.625, 1, mix((0, 1, steel.struck(1.6)), (.01, .5, box.struck(1)))),
                    (.70, .08, rustle(.3)), *racked(steel, .765, .835, length))


def cylinder_change(weapon, length):
    steel, cases = STEEL[weapon], scatter(.35, 14, tinkle, 1.5)
    ratchet = [((1.28 + .03 * i + .0025 * i * i) / length, .16, steel.struck(0)) for i in range(6)]
    return close_by(length, (0, .1, rustle(.25)), (.07, .35, steel.struck(.1)), (.147, .5, steel.struck(.6)),
                    (.23, .3, steel.slid(.08)), (.268, .5, steel.struck(.3)), (.33, .12, rustle(.35)), (.42, .3, cases),
                    (.563, .2, click(1.6, 0)), (.595, .3, steel.slid(.09)), (.642, .6, steel.struck(.6)), *ratchet,
                    (.81, 1, steel.struck(1.2)), (.84, .08, rustle(.25)))


def broken_open(weapon, length):
    """The barrels drop, three cases fly out, three shells go in, and it snaps shut."""
    steel = STEEL[weapon]
    shells = [(share, .35, MAGAZINES[weapon].struck(.6)) for share in (.60, .63, .655)]
    return close_by(length, (0, .1, rustle(.3)), (.11, .5, steel.struck(.3)), (.165, .9, steel.struck(1.2)),
                    (.20, .4, scatter(.3, 6, tinkle, 1.5)), (.42, .16, rustle(.4)), *shells, (.80, 1, steel.struck(1.6)))


def shell_in(weapon, length):
    """Against the lifter, up the tube, past the catch."""
    steel, shell = STEEL[weapon], MAGAZINES[weapon]
    return close_by(length, (0, .1, rustle(.18)), (.19 / length, .35, shell.struck(.6)), (.22 / length, .4, shell.slid(.11)),
                    (.34 / length, 1, steel.struck(1)))


def dry_fire():
    return space(mix((0, .35, click(1.5, 0)), (.035, 1, click(1.1, .3))), .3, .14, 6000)


RELOADS = {
    magazine_change: {"AK47": 2.3, "M4": 2.1, "MP5": 1.9, "HK416": 2.1, "Famas": 2.2, "AUG": 2.4, "G36": 2.2, "MP7": 1.8,
                      "Ghost": 2.2, "SCAR": 2.2, "Gatling": 4.4, "Tommy": 2.6, "MadMax": 2.8, "Cakra": 2.4, "Shark": 2.4,
                      "Dragon": 2.4, "M21": 2.8, "LeeEnfield": 3, "AWP": 3.2, "MSR": 3, "M82A1": 3.4},
    pistol_reload: {"M1911": 1.7, "DE": 1.9, "P99": 1.6, "M93R": 1.8, "M92F": 2, "Death": 2},
    magazine_from_above: {"P90": 2.5, "SELVA": 2.4, "Swift": 2.4, "Elune": 2.4},
    belt_change: {"M249": 4, "M60": 4.2, "MGL-140": 3},
    cylinder_change: {"M629": 1.9},
    broken_open: {"3Crown": 2.4},
    shell_in: {"Xmas1300": .55, "FN": .5, "SPAS12": .55, "Xm1014": .5, "KSG": .45, "UTS15": .5},
}
TWICE_AS_LOUD = {"M21", "LeeEnfield", "AWP", "MSR", "M82A1"}      # in the game, which therefore gets them softer

for reload, lengths in RELOADS.items():
    for weapon, length in lengths.items():
        write(f"bundles/{weapon}/{weapon}_Reload", partial(reload, weapon, length), HANDLING - 6 * (weapon in TWICE_AS_LOUD),
              takes=3 if reload is shell_in else 1, length=length)
write("Sound/Gun/block", dry_fire, HANDLING - 5)
