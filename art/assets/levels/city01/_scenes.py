"""The folders of the first town's scenes, and the hour of each."""
from kit.level.hours import DUSK, NIGHT, hour_at

# The sun stands over the houses on the right, whose shade covers one pavement. What burns only by night is on that circuit.
NOON = hour_at("day", 52, 36, sun=(2.15, 1.79, 1.36), zenith=(.45, .8, 1.38), horizon=(.69, .91, 1.19), fog_density=.0048,
               power_cuts=("night",))
SCENES = {"bundles/_SceneCity01Night": DUSK, "bundles/_SceneCity01Midnight": NIGHT, "bundles/_SceneCity01Day": NOON}
