"""The volunteer, a minute after the scratch on his arm: all that he wears is still in its place."""
from dataclasses import replace

from assets.people.volunteer import LOOK
from assets.zombies._zombie import make
from kit.figure.look import Wound

make("mssoldier_band", replace(
    LOOK,
    skin=(.56, .64, .56),
    face=replace(LOOK.face, brow=1.3, cheeks=-.7, scowl=1.5, eyes_open=1.3, gape=1.2, snarl=1.4, lips=(.27, .15, .17),
                 iris=(.95, .55, .28)),
    wounds=[Wound((.38, -.03, 1.14), .036)],
    gorged=.6, blood=1, decay=1))
