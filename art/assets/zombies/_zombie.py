"""Where the model of an enemy type goes."""
from kit.figure import model
from kit.paths import content


def make(name, look, *attachments):
    save(model.person(look, name, *attachments), name)


def save(zombie, name):
    zombie.save(content(f"Models/Zombie/{name}.glb"))
