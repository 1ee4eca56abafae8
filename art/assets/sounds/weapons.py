"""The shots of all weapons. Before a new one is done, art/make shots tells whom it resembles."""
from functools import partial

from assets.sounds._actions import STEEL, bolted, cycled, linked, pumped
from assets.sounds._foley import slide
from assets.sounds._gunfire import Muzzle
from kit.mastering import CEILING, write
from kit.synth import band, burst, drive, full, mix, noise, saw, scatter, seconds, swell, wander
from kit.throat import Throat

SHOT = -8.5

# What each column means stands at Muzzle; those in the middle are the octaves of its colour.
MUZZLES = """
weapon      bore  barrel  gas  bright  air   63 125 250 500  1k  2k  4k  8k  crack  push  edge  fade
M629        10.9  .15     .55  3200    .15    4   7   2   1   3   1   1  -3  1.3    .7    8     1.3
M1911       11.4  .127    .08  2500    .1    -5   7  -1   2  -2  -7  -2  -4  .2     1.1   2     1.3
DE          12.7  .15     .32  3400    .3     7   6  -3  -4   3   2   4  -3  1.3    2     7     1.3
M92F        9     .125    .2   3300    .07   -7   2  -7   3   5   7  -3   6  .3     .3    9     1.3
M93R        9     .15     .09  2600    .19   -6  -4   4  -1   7   6  -2  -7  .7     .4    7     1.3
Death       9     .11     .35  1500    .23    6  -6  -5  -5   4   6  -7   7  .3     .5    5     1.3
AK47        7.6   .415    .25  7800    .17    1   7   7  -7  -7  -7  -6  -1  .5     .8    8     1.3
M4          5.6   .37     .13  7600    .2    -3   0   7   7  -7  -4   5  -7  1.3    .4    3     1.3
AUG         5.6   .51     .24  2700    .23    3  -3   5  -5   3   7   3  -4  .9     .3    8     1.3
HK416       5.6   .26     .26  5900    .24    1  -3   4  -7  -2   3   4   5  1.6    1     9     1.3
SCAR        7.6   .4      .29  2700    .04    1   5  -2   2   7  -7  -1   0  1.6    1.1   4     1.3
G36         5.6   .48     .14  1500    .04    3  -3   6   7  -4  -7  -2  -7  1.6    1.1   5     1.3
Famas       5.6   .49     .06  2700    .25    0  -7  -5  -4  -5   7   1   1  1.6    .6    6     1.3
P90         5.7   .26     .05  9000    .04   -7  -1   1   5   7  -6   7   7  1.6    .5    3     1.3
MP5         9     .225    .05  1500    .25   -7   5  -5   7   0  -7  -5   0  .2     .2    2     1.3
MP7         4.6   .18     .09  8900    .25   -1  -7  -7  -5  -7   1   6   7  .8     .2    5     1.3
Ghost       5.6   .3      .23  4000    .16    3  -3  -5   0   5  -7   3  -3  .5     .5    2     1.3
M60         7.6   .56     .36  1500    .08    4  -7  -1   5  -7   6   5   3  .7     2     7     1.3
M249        5.6   .46     .28  9000    .08    5   2  -7   7  -5  -5   3   5  .8     .2    8     1.3
Gatling     7.6   .6      .05  9000    .25    0   4  -6   1  -5  -7  -2   7  1.2    .5    4     1.3
Tommy       11.4  .27     .09  1600    .25    6   4   3  -7  -2   7  -7  -6  .2     .9    2     1.3
Dragon      9     .35     .2   3200    .06    5  -1   1   0  -2  -6  -7  -2  .8     .5    4     1.3
Xmas1300    18.5  .47     .47  3000    .11    2   3  -5   3   7  -2   2  -7  .6     1.2   6     1.2
FN          18.5  .56     .31  2600    .49    7   4   2  -5  -1   3   1  -7  1.2    1.4   3     1
SPAS12      18.5  .54     .6   1700    .33    6   7   6  -3  -2   2  -2  -7  .6     1.6   8     1.4
Xm1014      18.5  .47     .44  3600    .1     5   7  -6   0   1   7   1  -1  .6     1.2   7     1
KSG         18.5  .47     .28  1300    .07    0   0   2   4   2   1  -4  -4  .6     1.1   4     .8
UTS15       18.5  .47     .37  2200    .17    7   0   2   0  -7  -7   1   2  .6     1.5   8     1.1
3Crown      18.5  .66     .6   3600    .24    0   1  -4  -2   4   6  -1   2  .8     1.4   9     1.4
MadMax      18.5  .3      .49  1500    .19    5   7   7   4   3  -7   1   2  .4     1.1   7     1
Cakra       18.5  .4      .29  3000    .04    5   6   2  -7  -3   7   2  -3  .7     2     2     .9
M21         7.8   .56     .24  1500    .5    -1  -6   2   6  -1   4  -1  -7  .8     .8    7     1.6
LeeEnfield  7.7   .64     .37  1200    .09   -5   3   7   7   4  -5  -2   1  1      .6    4     1.6
AWP         8.6   .66     .56  4800    .3     2   4   2  -2  -5  -3   4   3  1.4    1.4   7     1.9
MSR         8.6   .56     .46  7800    .35    2  -6  -7  -1   4   7   7   7  1.6    1.1   6     1.7
M82A1       12.7  .74     .8   1400    .5     5   4   3   1  -4  -6   0   4  1.6    1.8   9     2.2
"""


def muzzle(weapon):
    numbers = next(map(float, row.split()[1:]) for row in MUZZLES.splitlines() if row.startswith(weapon + " "))
    bore, barrel, gas, bright, air, *rest = numbers
    return Muzzle(bore, barrel, gas, bright, air, tuple(rest[:8]), *rest[8:])


def suppressed():
    """The gas leaves slowly: a cough, and then one hears the slide."""
    cough = drive(mix((0, 1, burst(.10, 260, 2200, .0008)), (.006, .5, burst(.16, 90, 700, .004))), 1.6)
    return mix((0, 1, cough), *cycled("P99"))


def haunted():
    """A shot that something answers."""
    wail = Throat(420, size=.8, rough=.5, breath=1.4, wet=0).cry(.5, "uiu", (1.6, 1.9, .9), (1, .8, .1), 1.5)
    return mix((0, 1, muzzle("Ghost").shot()), (.02, .10, full(wail)), *cycled("Ghost"))


def soul_taker():
    """A dull shot that takes a sigh along."""
    sigh = Throat(150, size=1, breath=1.5, wet=0).whisper(.45, "aou", (1, .7, 0))
    return mix((0, 1, muzzle("Death").shot()), (.03, .22, full(sigh)), *cycled("Death"))


def ringing():
    """It leaves a wheel of blades humming."""
    wheel = mix((0, 1, STEEL["Cakra"].struck(.2)), (.05, .6, STEEL["Cakra"].struck(.1)))
    return mix((0, 1, muzzle("Cakra").shot()), (.02, .24, wheel))


def flaming():
    flame = noise(.4, 120, 1500) * swell(.4, .04, .3) + .3 * noise(.4, 1800, 6000) * swell(.4, .06, .3)
    return mix((0, 1, muzzle("Dragon").shot()), (.02, .5, full(flame)), *cycled("Dragon"))


def crossbow():
    """The limbs slap forward, the string buzzes against its stops, and an arrow hisses off. Then it is drawn again."""
    steel = STEEL["Swift"]
    buzz = band(saw(.25, 96 * (1 + .02 * wander(.25, 40))), 180, 2600) * 10 ** (-seconds(.25) * 12)
    slap = mix((0, 1, burst(.05, 300, 3200, .0005)), (0, .8, burst(.08, 110, 420, .002)))
    return mix((0, 1, full(slap)), (0, .5, steel.struck(.8)), (.004, .35, full(buzz)), (.012, .3, slide(.14, 3200, 900)),
               (.36, .2, steel.slid(.2)), (.57, .35, steel.struck(.6)))


def moonbow():
    """Silver, struck softly, and a breath that follows the arrow."""
    silver = STEEL["Elune"]
    breath = noise(.5, 900, 5200) * swell(.5, .05, .42)
    return mix((0, .8, silver.struck(0)), (.02, .5, silver.struck(0)), (0, .7, full(burst(.05, 500, 2400, .002))),
               (.01, .55, full(breath)), (.36, .12, silver.slid(.2)), (.57, .25, silver.struck(.1)))


def launcher():
    """A hollow cough, and the drum turns on."""
    tube = Muzzle(40, .30, .30, 1100, .25, (2, 4, 4, 2, -3, -4, -5, -5), .1, 1.2, 3, .8)
    drum = STEEL["MGL-140"]
    return mix((0, 1, tube.shot()), (.14, .25, drum.struck(.3)), (.19, .12, drum.slid(.07)), (.27, .3, drum.struck(1)))


def harpoon():
    """Compressed gas, and a line that runs out."""
    gas = mix((0, 1, burst(.2, 700, 8000, .0006)), (0, .6, burst(.12, 90, 600, .002)), (.02, .4, burst(.45, 1800, 7000, .02)))
    reel = STEEL["Shark"]
    return mix((0, 1, drive(gas, 1.8)), (.03, .3, slide(.34, 2600, 1300)),
               (.05, .2, scatter(.3, 22, lambda: reel.struck(.1), 1)), (.38, .3, reel.struck(.8)))


def squirt():
    pulse = burst(.14, 900, 6500, .012) * (1 + .6 * wander(.14, 90))
    return mix((0, 1, full(pulse)), (0, .45, burst(.05, 220, 900, .002)), (0, .3, STEEL["SELVA"].struck(.5)),
               (.03, .25, scatter(.12, 14, lambda: burst(.008, 1500, 5000), 1)))


def slowed():
    """A shot as it is heard while time crawls."""
    return band(full(Muzzle(30, 1.9, .9, 900, .5, (3, 3, 2, 0, -3, -4, -5, -5), .2, 1.2, 4, 2.4).shot()), high=2600)


ACTIONS = {**dict.fromkeys(("Xmas1300", "FN", "SPAS12", "KSG", "UTS15"), pumped),
           **dict.fromkeys(("LeeEnfield", "AWP", "MSR"), bolted),
           **dict.fromkeys(("M60", "M249", "Gatling"), linked),
           "M629": lambda weapon: ((.24, .08, STEEL[weapon].struck(.1)),),
           "3Crown": lambda weapon: ((.05, .1, STEEL[weapon].struck(.5)),)}
SPECIAL = {"P99": suppressed, "Ghost": haunted, "Death": soul_taker, "Cakra": ringing, "Dragon": flaming, "Swift": crossbow,
           "Elune": moonbow, "MGL-140": launcher, "Shark": harpoon, "SELVA": squirt}
# Their shots add up, and need more takes.
FAST = {"M93R", "M92F", "Death", "AK47", "M4", "AUG", "HK416", "SCAR", "G36", "Famas", "P90", "MP5", "MP7", "Ghost", "M60", "M249",
        "Gatling", "Tommy", "SELVA", "Dragon"}
# The game plays these louder than others, and their peaks need room for what they hit.
HEAVY = {"Xmas1300", "FN", "SPAS12", "Xm1014", "KSG", "UTS15", "MadMax", "Cakra", "3Crown", "M21", "LeeEnfield", "AWP", "MSR",
         "M82A1"}
# They fire seldom, and their missions would be softer than others.
SELDOM = {"M60", "M21", "LeeEnfield", "AWP", "MSR", "M82A1"}


def shot(weapon, stereo=True):
    """Of a weapon that loads itself, unless it is known to do otherwise."""
    return mix((0, 1, muzzle(weapon).shot(stereo)), *ACTIONS.get(weapon, cycled)(weapon))


for weapon in STEEL:
    level = SHOT - 2.5 * (weapon in FAST) - 2.5 * (weapon in HEAVY) + 2 * (weapon in SELDOM) - 4 * (weapon == "P99")
    write(f"bundles/{weapon}/{weapon}_Shoot", SPECIAL.get(weapon, partial(shot, weapon)), level, takes=4 if weapon in FAST else 2,
          ceiling=.65 if weapon in HEAVY else CEILING)
write("Sound/Gun/Special/shoot_slowmotion", slowed, SHOT - 2)
# What the people fire who fight beside the hero.
write("Sound/Gun/fire_pistol", partial(shot, "M92F", stereo=False), SHOT - 2.5, takes=3)
write("Sound/Gun/fire_machinegun", partial(shot, "M249", stereo=False), SHOT - 2.5, takes=4)
