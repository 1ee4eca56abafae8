"""What the bosses share: how their parts are laid out in the texture, and where body and clips go."""
from dataclasses import replace

from kit.figure import model, motion, pose
from kit.figure.enlarged import Enlarged, solver
from kit.figure.rigged import RiggedModel
from kit.paths import content


def laid_out(part, rectangle, triangles):
    """rectangle: left, bottom, width and height in texels."""
    part.rectangle, part.triangles = rectangle, triangles
    return part


def write_model(name, parts, skeleton, scale, **uniforms):
    """uniforms: four numbers each, for its shader."""
    figure = model.build(parts, Enlarged(skeleton, scale), name)
    if uniforms:
        figure.json["materials"][0]["extras"] = uniforms
    figure.save(content(f"Models/Zombie/{name}.glb"))


def write_clips(name, clips, skeleton, scale, solve=pose.solve):
    file = RiggedModel(Enlarged(skeleton, scale))
    motion.add_clips(file, clips, solver(solve))
    file.save(content(f"Clips/{name}.glb"))
    motion.write_table(name, clips)


def paced(speed, scale, gait, *arguments):
    """A gait for a figure that will be so much larger: the ground it covers is that of the giant."""
    return replace(gait(speed / scale, *arguments), speed=speed)
