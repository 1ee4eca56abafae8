"""The hero drives an injector into his left forearm. The origin is the needle's tip, and the needle points down."""
from dataclasses import replace
from kit import bake, hard, paths
from kit.finishes import PLASTIC, POLYMER, STAINLESS
from kit.hand import Grip
from kit.surface import Surface
from kit.viewmodel import Clip, ViewModel, solid_of

UP, EYE = (0, 0, 1), (.045, -.56, .115)
SERUM = replace(PLASTIC, colour=(.25, .95, .55), worn=(.7, 1, .85), rough=.12, dirt=0)
bake.clear()
kit = hard.Kit("syringe", bone="body")
kit.lathe((0, 0, 0), UP, [(0, .0002), (.004, .0011), (.036, .0011), (.036, .004), (.044, .005), (.052, .0135), (.060, .0135)],
          STAINLESS, .0005)
kit.lathe((0, 0, 0), UP, [(.058, .0115), (.112, .0115)], SERUM)
for angle in (45, 135, 225, 315):
    kit.box((-.002, .011, .058), (.002, .0135, .112), STAINLESS, .0005).move(turn=(0, 0, angle))
kit.lathe((0, 0, 0), UP, [(.108, .0145), (.118, .0145)], STAINLESS, .001)
kit.lathe((0, 0, 0), UP, [(.118, .0135), (.200, .0135), (.200, .017), (.205, .017)], POLYMER, .001)
with kit.moving("plunger"):
    kit.lathe((0, 0, 0), UP, [(.195, .005), (.222, .005), (.222, .011), (.228, .011)], PLASTIC, .001)


def graduation(place, normal):
    return (place[2] % .006 < .0007) * (abs(place[2] - .085) < .022) * (abs(place[0]) < .004)


syringe = Surface(kit.build(), 512, apart=["plunger"]).dress([(graduation, (.03, .15, .08))])


FIST = dict(at=(.017, .002, .152), along=(-.55, .83, .1), palm=(-.83, -.55, 0), solid=solid_of(syringe), elbow=(.36, -.17, -.02))
holding = Grip("right", **FIST, thumb=(0, -.002, .238))
pressing = Grip("right", **FIST, thumb=(0, -.004, .222))
FOREARM = dict(along=(1, .55, .12), palm=(0, -.45, 1), elbow=(-.36, -.22, -.13), on="root")
lowered = Grip("left", (-.02, -.06, -.34), **{**FOREARM, "elbow": (-.36, -.30, -.42)}, curl=25)
offered = Grip("left", (.085, .050, .004), **FOREARM, curl=32)
struck = Grip("left", (.088, .050, -.012), **FOREARM, curl=8)
clenched = Grip("left", (.085, .048, -.002), **FOREARM, curl=72, thumb=(.105, .045, .040))

# The game's slow motion sets in at 35 % of the clip: just as the plunger goes down.
AWAY, LEAN = ((.22, -.08, -.42), (-20, 50, 0)), (14, 22, 0)
inject = Clip(2,
              body=[(0, *AWAY), (.30, (.105, 0, .050), (5, 6, 10)), (.46, (.085, 0, .062), (10, 26, 4)),
                    (.56, (-.008, 0, -.036), LEAN), (.66, (-.004, 0, -.022), LEAN), (.90, (-.005, 0, -.025), (14, 24, 1)),
                    (1.10, (-.004, 0, -.021), (15, 21, -1)), (1.30, (-.005, 0, -.024), LEAN), (1.48, (.070, 0, .040), (8, 34, 0)),
                    (1.95, *AWAY)],
              plunger=[(.66,), (.95, (0, 0, -.017))],
              right=[(.66, holding), (.95, pressing)],
              left=[(0, lowered), (.34, offered), (.53, offered), (.60, struck), (.95, clenched), (1.45, clenched), (2, lowered)])
model = ViewModel(EYE, {"body": (None, (0, 0, 0)), "plunger": ("body", (0, 0, .2))}, {"right": holding, "left": offered})
model.mesh(syringe, model.baked_material("syringe"), EYE)
model.add({"INJECT": inject})
model.save(paths.content("Models/Props/Injection.glb"))
