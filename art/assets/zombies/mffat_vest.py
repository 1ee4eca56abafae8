"""A huge bald man whose belly hangs out of his vest."""
from assets.zombies._zombie import make
from kit.figure.clothes import Shoes, Top, Trousers
from kit.figure.look import Build, Face, Gash, Look, Wound

make("mffat_vest", Look(
    skin=(.64, .55, .50),
    build=Build(limbs=1.42, waist=1.42, shoulders=1.2, hips=1.26, neck=1.4, belly=1.15, bust=.35, arms_out=8),
    face=Face(size=1.12, width=1.08, jaw=1.05, nose=.8, nose_width=1.45, cheeks=1, eyes_open=.95, beard=.45, gape=1.2, wry=-.8,
              mouth_width=1.15, scowl=1.6, gashes=[Gash((x, .095), (x + .036, .022), .004) for x in (-.026, -.006, .014)]),
    clothes=[Top((.80, .78, .70), sleeves=(0, 0), hem=1.08, loose=.003, fitted=True, neckline=.12, collar=0, buttons=False,
                 torn=.7),
             Trousers((.30, .34, .46), length=(.60, .56), loose=.007), Shoes((.22, .17, .12), slim=1.1)],
    headwear=[],
    wounds=[Wound((.085, -.27, 1.05), .056), Wound((-.30, -.03, 1.33), .038)],
    gorged=1.3,
    seed=6))
