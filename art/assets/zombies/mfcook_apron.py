"""The ship's cook, who still feeds everybody."""
from assets.zombies._zombie import make
from kit.figure.caps import Toque
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.gear import Scarf
from kit.figure.hanging import Apron
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound

WHITE = (.93, .92, .88)

make("mfcook_apron", Look(
    skin=(.74, .60, .54),
    build=Build(limbs=1.38, waist=1.36, shoulders=1.18, hips=1.22, neck=1.35, belly=1.0, arms_out=8),
    face=Face(size=1.12, width=1.10, jaw=1.1, chin=1.1, brow=1, nose=1, nose_width=1.5, cheeks=1, gape=1.5, mouth_width=1.15,
              scowl=1.3, eyes_open=1.1, beard=.4, wry=.7, iris=(1, .72, .35), torn_cheek=-1),
    clothes=[Top(WHITE, sleeves=(.55, .48), hem=.96, loose=.006, fitted=True, collar=.020, torn=.4),
             Trousers((.66, .68, .74), "checks", length=(.93, .93), loose=.008, torn=.3), Apron((.16, .32, .58), hem=.46),
             Scarf((.80, .12, .10)), Shoes((.13, .12, .12), slim=1.12)],
    headwear=[Hair((.14, .10, .07)), Toque()],
    wounds=[Wound((.36, -.03, 1.24), .034)],
    gorged=1.5,
    blood=1.15,
    seed=66))
