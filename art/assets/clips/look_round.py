"""A clip for the hero's eye: a wary look over each shoulder."""
import numpy as np
from scipy.interpolate import PchipInterpolator
from scipy.spatial.transform import Rotation

from kit.glb import GAME, Glb
from kit.paths import content

NAME = "LookRound"

# seconds, degrees of yaw, pitch and roll, and how far the head leans out
KEYS = np.array([(0, 0, 0, 0, 0), (.55, 46, 4, -3, .12), (1.05, 52, 2, -3, .14), (1.75, -44, 3, 3, -.12), (2.30, -52, 1, 3, -.14),
                 (3.0, 0, 0, 0, 0)])

times = np.arange(0, KEYS[-1, 0] + 1e-6, 1 / 20)
yaw, pitch, roll, lean = PchipInterpolator(KEYS[:, 0], KEYS[:, 1:])(times).T

clip = Glb(GAME)
camera = clip.node("camera")
clip.clip(NAME, times, {camera: np.outer(lean, (1, 0, 0))},
          {camera: Rotation.from_euler("YXZ", np.stack([yaw, pitch, roll], 1), degrees=True)})
clip.save(content(f"AnimationClip/{NAME}.glb"))
