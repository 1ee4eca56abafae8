"""The barracks' surgeon. What he used to saw, he still saws."""
from dataclasses import replace

from assets.zombies._zombie import make
from assets.zombies.msthrower_saw import LOOK, arms
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.hanging import Apron
from kit.figure.headwear import Hair
from kit.figure.straps import Strap

WHITE, SCRUBS = (.90, .90, .85), (.20, .52, .48)

SURGEON = replace(
    LOOK,
    skin=(.60, .60, .54),
    face=replace(LOOK.face, beard=0, chin=1.3, torn_cheek=1, brows=(.55, .54, .50)),
    clothes=[Top(SCRUBS, sleeves=(.50, .26), hem=.95, loose=.009, collar=0, neckline=.10, buttons=False, torn=.5),
             Trousers(SCRUBS, loose=.014, torn=.4), Apron(WHITE, hem=.44, torn=.5), Strap((.17, .12, .08), over=.034),
             Shoes((.86, .86, .82), top=.12, slim=1.2)],
    headwear=[Hair((.60, .59, .55), bald=1)],
    blood=1.6, gorged=.6)

make("msthrower_coat", SURGEON, arms(SURGEON))
