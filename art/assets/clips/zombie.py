"""Every clip of the common enemies."""
from assets.clips import _blows, _deaths, _falls, _flinches, _gaits, _ground, _standing
from assets.clips._write import write
from kit.figure import skeleton

write("Zombie", _standing.CLIPS | _gaits.CLIPS | _blows.CLIPS | _flinches.CLIPS | _deaths.CLIPS | _ground.CLIPS | _falls.CLIPS,
      skeleton.humanoid())
