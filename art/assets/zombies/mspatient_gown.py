"""Volunteer number nine: a gown that closes behind, and wires that nobody has taken off."""
from assets.zombies._zombie import make
from kit.figure.clinical import Electrodes, Leads
from kit.figure.clothes import Top
from kit.figure.hanging import CoatTails
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Look, Wound

GREEN = (.25, .66, .60)

make("mspatient_gown", Look(
    skin=(.66, .58, .60),
    build=Build(limbs=.84, waist=.90, shoulders=.94, hips=.94, neck=.84, bony=1.1),
    face=Face(size=1.06, width=.95, length=1.05, jaw=1, brow=1.2, nose=.9, cheeks=-1.2, eyes_open=1.6, gape=2.1, snarl=1.1,
              wry=.8, lips=(.36, .14, .22), iris=(1, .35, .25)),
    clothes=[Top(GREEN, "dots", sleeves=(.36, .30), hem=.96, loose=.010, collar=0, neckline=.02, buttons=False, torn=.7),
             CoatTails(GREEN, "dots", hem=.54, flare=-.012, pleats=.006, torn=.8, open=0), Leads()],
    headwear=[Hair((.20, .17, .15), bald=.6, mange=.4), Electrodes()],
    wounds=[Wound((.40, -.02, 1.10), .026), Wound((-.12, -.04, .40), .030)],
    blood=.9,
    seed=58))
