"""A hen that died some weeks ago and still runs."""
from kit.figure import fowl, model
from kit.paths import content

LOOK = fowl.HenLook(feathers=(.74, .69, .58), tips=(.24, .20, .17), skin=(.60, .46, .42), seed=17)

hen = model.build([fowl.Hen(LOOK)], fowl.SKELETON, "zchicken")
hen.save(content("Models/Zombie/zchicken.glb"))
