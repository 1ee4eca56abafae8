"""Where the model of an enemy type goes."""
from kit.figure import model
from kit.paths import content


def make(name, look):
    model.person(look, name).save(content(f"Models/Zombie/{name}.glb"))
