"""Skin and bone in the rags of its trousers, without nose or lips, its back laid open."""
from assets.zombies._zombie import make
from kit.figure.clothes import Trousers
from kit.figure.gear import Belt
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Gash, Look, Wound

make("mscrawler_torn", Look(
    skin=(.58, .51, .41),
    build=Build(limbs=.74, waist=.80, shoulders=.94, hips=.88, neck=.85, bony=1.4),
    face=Face(width=.95, length=1.05, jaw=.95, nose=0, brow=1.3, ears=.75, cheeks=-1.3, eyes_open=1.4, gape=1.3, mouth_width=1.2,
              snarl=1.6, gashes=[Gash((.020, .100), (.050, .024), .022), Gash((-.056, -.012), (-.030, -.046), .012)]),
    clothes=[Trousers((.36, .31, .24), length=(.48, .70), torn=.85), Belt()],
    headwear=[Hair((.22, .20, .18), bald=.3, mange=.7)],
    wounds=[Wound((.07, .105, 1.27), .070), Wound((-.085, -.085, 1.23), .060), Wound((.02, -.085, 1.07), .038),
            Wound((.155, -.01, .30), .040)],
    blood=1.1,
    seed=10))
