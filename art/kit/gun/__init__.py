"""A gun is a short file in assets/weapons: it puts pieces together (frames, barrels, magazines, furniture, sights), adds
what makes it itself, chooses a hold and writes its bundle.

The origin is on the bore above the trigger; x points right, y ahead, z up, in metres."""
from .model import Gun
