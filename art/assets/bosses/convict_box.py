"""Where the Convict's lump of masonry is while he has it in his hand: it comes out of the wall, and turns over in his palm."""
import numpy as np
from scipy.interpolate import PchipInterpolator
from scipy.spatial.transform import Rotation

from kit.glb import Glb
from kit.paths import content

# Seconds of the clip, which the game plays at .8; metres towards the palm; degrees.
KEYS = [(0, -.38, 0), (.42, -.38, 0), (.50, -.30, 8), (.66, 0, 20), (.96, 0, 0), (1.2, 0, 0)]
RATE = 30

box = Glb()
node = box.node("Box002")
times = np.arange(0, KEYS[-1][0] + .5 / RATE, 1 / RATE)
out, turn = (PchipInterpolator([key[0] for key in KEYS], [key[index] for key in KEYS])(times) for index in (1, 2))
box.clip("throw", times, {node: np.stack([-out, 0 * out, 0 * out], 1)}, {node: Rotation.from_euler("x", turn, degrees=True)})
box.save(content("Models/Zombie/convict_box.glb"))
