"""Where the clips of one kind of enemy go, with the table of their lengths, speeds and events."""
from kit.figure import motion, pose
from kit.figure.rigged import RiggedModel
from kit.paths import content


def write(name, clips, skeleton, solve=pose.solve, model=RiggedModel):
    model = model(skeleton)
    motion.add_clips(model, clips, solve)
    model.save(content(f"Clips/{name}.glb"))
    motion.write_table(name, clips)
