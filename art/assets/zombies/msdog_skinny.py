"""A starved guard dog, its ribs laid bare on one side."""
from kit.figure import canine, model
from kit.figure.look import Wound
from kit.paths import content

LOOK = canine.CanineLook(
    fur=(.165, .135, .115),
    markings=(.40, .25, .14),
    skin=(.42, .34, .31),
    wounds=[Wound((.085, -.12, .55), (.06, .095, .065))],
    seed=31)

dog = model.build([canine.CanineBody(LOOK), canine.CanineHead(LOOK)], canine.SKELETON, "msdog_skinny")
dog.save(content("Models/Zombie/msdog_skinny.glb"))
