"""The living stand upright, keep an eye on both ends of the street, and know what their hands are for."""
from assets.clips import _armed, _errands
from assets.clips._write import write
from kit.figure import skeleton

write("Person", _errands.CLIPS | _armed.CLIPS, skeleton.humanoid())
