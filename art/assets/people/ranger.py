"""A park ranger in a mustard jacket, who has kept her pistol and her head."""
from assets.people._person import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Badge, Belt, Scarf
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look

HOLSTER, POUCH = ((-.175, 0, .90), (.020, .038, .075)), ((.12, -.095, .985), (.030, .020, .030))

make("ranger", Look(
    skin=(.92, .62, .45),
    build=Build(limbs=.90, waist=.88, shoulders=.92, hips=1.03, neck=.86, hands=.90, bust=.6),
    face=Face(size=1.04, width=.95, length=.95, jaw=.80, chin=.72, brow=0, nose=.6, nose_width=.85, cheeks=.35, scowl=-.2,
              eyes_open=1.2, gape=.06, snarl=0, mouth_width=.82, lips=(.72, .26, .24), iris=(.32, .20, .10),
              brows=(.18, .10, .06)),
    clothes=[Top((.86, .82, .72), sleeves=(0, 0), hem=.96, loose=.004, fitted=True, collar=0, neckline=.03,
                 buttons=False, torn=0),
             Top((.83, .53, .13), sleeves=(.62, .62), hem=.97, loose=.010, fitted=True, gap=.020, collar=.018,
                 pockets=True, torn=0),
             Badge((.90, .78, .40), -.085, 1.335, (.016, .020), over=.022), Scarf((.72, .16, .12)),
             Trousers((.36, .29, .21), torn=0), Belt((.30, .18, .10), over=.018, pouches=[HOLSTER, POUCH]),
             Shoes((.36, .21, .11), top=.24, slim=.92)],
    headwear=[Hair((.30, .15, .07), thick=.013, bun=True)],
    gorged=0, blood=.2, decay=0, seed=41))
