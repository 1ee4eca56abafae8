"""The shots of all weapons. Before a new one is done, art/make shots tells whom it resembles."""
from functools import partial

from assets.sounds._actions import STEEL, bolted, cycled, linked, pumped
from assets.sounds._foley import slide
from assets.sounds._gunfire import Muzzle
from kit.mastering import write
from kit.synth import band, burst, drive, full, mix, noise, saw, scatter, seconds, swell, wander
from kit.throat import Throat

SHOT = -10

# What each column means stands at Muzzle; those in the middle are the octaves of its colour.
MUZZLES = """
weapon      bore  barrel  gas  bright  air   63 125 250 500  1k  2k  4k  8k  crack  push  edge  fade
M629        10.9  .15     .47  3300    .35     2   6   7   1   1   2  -5  -7  .9     1.2   6     1.3
M1911       11.4  .127    .12  1900    .20     1   1   5   7   1  -7  -7  -6  .25    1     3     1.3
DE          12.7  .15     .28  2100    .88     4   7   1  -4  -2   0   2  -7  .9     1.5   7     1.3
M92F        9     .125    .18  2700    .24    -7  -4  -2   6   7   2  -5   1  .7     .7    4     1.3
M93R        9     .15     .08  4600    .16    -5  -3  -2  -2   1   7   3  -7  .8     .4    4     1.3
Death       9     .11     .30  1300    .43     7   0  -7  -6   1   3  -3   1  .5     .9    4     1.3
AK47        7.6   .415    .21  4200    .44    -1   6   7  -2  -5  -2   0  -7  .8     1.1   6     1.3
M4          5.6   .37     .16  8000    .34    -7  -2   5   7  -1   1   6  -7  1.2    .6    4     1.3
AUG         5.6   .51     .24  3300    .12     0   2  -4  -5   3   4  -3  -4  .9     .8    4     1.3
HK416       5.6   .26     .29  4500    .43     3   1   3  -4  -4   1   0   7  1.1    1     8     1.3
SCAR        7.6   .40     .49  2200    .95     7   7  -1  -4   6  -7  -7  -7  1      1.3   5     1.3
G36         5.6   .48     .11  3700    .08     1  -2   4   1   2  -3   1  -7  .9     .7    3     1.3
Famas       5.6   .49     .10  4000    .29    -2  -6  -2   2  -3   6   7   7  1.3    .4    5     1.3
P90         5.7   .26     .08  7900    .08    -6  -7  -5  -1   5  -4   6   7  .8     .3    3     1.3
MP5         9     .225    .08  1300    .06    -5  -1   1   3  -2  -4  -3  -2  .15    .5    2.5   1.3
MP7         4.6   .18     .05  8000    .06    -4  -1  -6  -7  -5   4   0   7  1      .2    3     1.3
Ghost       5.6   .30     .18  2800    .31     6  -3  -6  -3   5  -3   4   1  .8     .7    4     1.3
M60         7.6   .56     .37  2000    .95     7  -5  -1   7  -5   3  -1   2  .9     1.5   7     1.3
M249        5.6   .46     .31  4600    .22    -1   4  -1   2   1  -4   4   6  1      1     6     1.3
Gatling     7.6   .60     .07  7500    .18     6   1   0   3   0  -6  -4   7  1      1     8     1.3
Tommy       11.4  .27     .08  1500    .45     3   4   4  -1   4   4  -5  -7  .2     1     4     1.3
Dragon      9     .35     .33  1300    .08     0   4   4   1  -2  -4  -3   0  .4     1.2   4     1.3
Xmas1300    18.5  .47     .61  1600    .23    -1   0   0   6   2  -1   1  -5  .6     1.2   6     1.2
FN          18.5  .56     .32  2800    .47     2   0  -4  -1   4  -1  -1  -7  .7     1     5     1
SPAS12      18.5  .54     .60  1700    .66     6   7   6  -3  -2   2  -2  -7  .6     1.6   8     1.4
Xm1014      18.5  .47     .26  3500    .33     1   1  -6  -6   1   5   7   5  .7     1.1   6     1
KSG         18.5  .47     .22  1300    .13    -1  -2   2   4   2   1  -4  -4  .6     .8    4     .8
UTS15       18.5  .47     .36  1700    .37     7  -1  -1   0  -6  -5   3   7  .7     1.3   7     1.1
3Crown      18.5  .66     .49  4200    .93    -5   0  -3  -1   6   4  -1   7  .8     1.4   8     1.4
MadMax      18.5  .30     .49  1300    .55    -1   6   7  -1  -3  -5  -5   4  .4     1.4   9     1
Cakra       18.5  .40     .25  2500    .23     0   3   4  -2  -6   3   0  -7  .5     1     5     .9
M21         7.8   .56     .40  8000    .95    -5  -5  -1   7   3   7   4  -7  1.3    1.1   6     1.6
LeeEnfield  7.7   .64     .31  3300    .16    -7  -2   5   3   6   1  -3   7  1.1    1     5     1.6
AWP         8.6   .66     .56  4800    .61     2   4   2  -2  -5  -3   4   3  1.4    1.4   7     1.9
MSR         8.6   .56     .46  7800    .71     2  -6  -7  -1   4   7   7   7  1.6    1.1   6     1.7
M82A1       12.7  .74     .75  2100    .94     6   4   1   2   0  -3  -1   1  1.5    1.8   9     2.2
"""


def muzzle(weapon):
    numbers = next(map(float, row.split()[1:]) for row in MUZZLES.splitlines() if row.startswith(weapon + " "))
    bore, barrel, gas, bright, air, *rest = numbers
    return Muzzle(bore, barrel, gas, bright, air, tuple(rest[:8]), *rest[8:])


def suppressed():
    """The gas leaves slowly: a cough, and then one hears the slide."""
    cough = drive(mix((0, 1, burst(.10, 260, 2200, .0008)), (.006, .5, burst(.16, 90, 700, .004))), 1.6)
    return mix((0, 1, cough), *cycled(STEEL["P99"], .75, .022, .062))


def haunted():
    """A shot that something answers."""
    wail = Throat(420, size=.8, rough=.5, breath=1.4, wet=0).cry(.5, "uiu", (1.6, 1.9, .9), (1, .8, .1), 1.5)
    return mix((0, 1, muzzle("Ghost").shot()), (.02, .10, full(wail)), *cycled(STEEL["Ghost"], .2, .03, .08))


def soul_taker():
    """A dull shot that takes a sigh along."""
    sigh = Throat(150, size=1, breath=1.5, wet=0).whisper(.45, "aou", (1, .7, 0))
    return mix((0, 1, muzzle("Death").shot()), (.03, .22, full(sigh)), *cycled(STEEL["Death"], .25))


def ringing():
    """It leaves a wheel of blades humming."""
    wheel = mix((0, 1, STEEL["Cakra"].struck(.2)), (.05, .6, STEEL["Cakra"].struck(.1)))
    return mix((0, 1, muzzle("Cakra").shot()), (.02, .24, wheel))


def flaming():
    flame = noise(.4, 120, 1500) * swell(.4, .04, .3) + .3 * noise(.4, 1800, 6000) * swell(.4, .06, .3)
    return mix((0, 1, muzzle("Dragon").shot()), (.02, .5, full(flame)), *cycled(STEEL["Dragon"], .2, .04, .09))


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
           "M60": linked, "M249": linked, "Gatling": partial(linked, gain=.12),
           "M629": lambda steel: ((.24, .08, steel.struck(.1)),), "3Crown": lambda steel: ((.05, .1, steel.struck(.5)),),
           "M82A1": partial(cycled, gain=.3, back=.05, home=.15)}
SPECIAL = {"P99": suppressed, "Ghost": haunted, "Death": soul_taker, "Cakra": ringing, "Dragon": flaming, "Swift": crossbow,
           "Elune": moonbow, "MGL-140": launcher, "Shark": harpoon, "SELVA": squirt}
# These need more takes.
FAST = {"M93R", "M92F", "Death", "AK47", "M4", "AUG", "HK416", "SCAR", "G36", "Famas", "P90", "MP5", "MP7", "Ghost", "M60", "M249",
        "Gatling", "Tommy", "SELVA", "Dragon"}


def shot(weapon, stereo=True):
    """Of a weapon that loads itself, unless it is known to do otherwise."""
    steel = STEEL[weapon]
    return mix((0, 1, muzzle(weapon).shot(stereo)), *ACTIONS.get(weapon, cycled)(steel))


for weapon in STEEL:
    write(f"bundles/{weapon}/{weapon}_Shoot", SPECIAL.get(weapon, partial(shot, weapon)), SHOT - 4 * (weapon == "P99"),
          takes=4 if weapon in FAST else 2)
write("Sound/Gun/Special/shoot_slowmotion", slowed, SHOT - 2)
# What the people fire who fight beside the hero.
write("Sound/Gun/fire_pistol", partial(shot, "M92F", stereo=False), SHOT, takes=3)
write("Sound/Gun/fire_machinegun", partial(shot, "M249", stereo=False), SHOT, takes=4)
