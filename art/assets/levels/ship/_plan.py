"""Where the parts of the ship lie. Her bow points along +x."""
import numpy as np

from kit.level.rooms import Hall

TERRACE, LOWER, SEA = 1.92, -3.84, -20.0        # heights, from the deck round the pool
GALLERY = TERRACE - LOWER
HALF, STERN, SHOULDER, TIP = 19.5, -8.0, 180.0, 242.0   # half the beam; along x where her sides begin to close, and meet

POOL, BAR = (STERN, 50.0), (50.0, 66.5)
BALLROOM = Hall((67, 113), (-15, 15), 15, LOWER)
CORRIDOR = Hall((114, 156), (7, 13), 5.2, LOWER)
LOBBY = Hall((157, 167), (-5, 13), 5.2, LOWER)
WELL, FORECASTLE = (167.5, 210.0), (210.0, 238.0)
RAISED = 2.56                                   # the forecastle above the well deck


def half_beam(x):
    return HALF * np.sqrt(np.clip(1 - (np.maximum(x - SHOULDER, 0) / (TIP - SHOULDER)) ** 2, 0, 1))
