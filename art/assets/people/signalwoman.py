"""She has set the points for eleven years: a navy uniform, a red cap and a yellow waistcoat, so that trains see her."""
from assets.people._person import make
from kit.figure.caps import ServiceCap
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Badge, Vest
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look

NAVY = (.16, .22, .38)

make("signalwoman", Look(
    skin=(.86, .58, .44),
    build=Build(limbs=.94, waist=.94, shoulders=.93, hips=1.06, neck=.88, hands=.94, bust=.6),
    face=Face(size=1.05, width=.97, length=.95, jaw=.82, chin=.72, brow=0, nose=.62, nose_width=.9, cheeks=.4, scowl=-.1,
              eyes_open=1.2, gape=.06, snarl=0, mouth_width=.84, lips=(.76, .22, .20), iris=(.30, .38, .42),
              brows=(.46, .42, .38)),
    clothes=[Top((.80, .86, .90), sleeves=(0, 0), hem=.96, loose=.004, fitted=True, collar=.018, neckline=.03, torn=0),
             Top(NAVY, sleeves=(.94, .94), hem=.90, loose=.012, collar=.018, neckline=.14, torn=0),
             Vest((.86, .92, .10), thick=.034, hem=.96, bands=(.90, .92, .92)),
             Badge((.92, .92, .88), .085, 1.30, (.020, .014), over=.040),
             Trousers(NAVY, stripe=(.72, .12, .12), torn=0), Shoes((.16, .13, .11), top=.20)],
    headwear=[Hair((.60, .58, .54), thick=.005, bun=True), ServiceCap((.74, .09, .08), ribbon=(.90, .74, .26))],
    gorged=0, blood=.15, decay=0, seed=47))
