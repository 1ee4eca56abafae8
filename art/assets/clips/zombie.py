"""Every clip of the common enemies, and the table of their lengths, speeds and events."""
from assets.clips import _blows, _deaths, _falls, _flinches, _gaits, _ground, _standing
from kit.figure import motion, skeleton
from kit.figure.rigged import RiggedModel
from kit.paths import content

clips = _standing.CLIPS | _gaits.CLIPS | _blows.CLIPS | _flinches.CLIPS | _deaths.CLIPS | _ground.CLIPS | _falls.CLIPS
model = RiggedModel(skeleton.humanoid())
motion.add_clips(model, clips)
model.save(content("Clips/Zombie.glb"))
motion.write_table(content("Clips/Zombie.tsv"), clips)
