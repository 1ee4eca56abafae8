"""The folders of the first town's scenes, and the hour of each."""
from kit.level.hours import DUSK, NIGHT, hour_at

# The sun stands over the houses on the right, whose shade covers one pavement. What burns only by night is on that circuit.
NOON = hour_at("day", 52, 36, sun=(2.3, 1.92, 1.45), zenith=(.48, .86, 1.48), horizon=(.74, .98, 1.28), fog_density=.0048,
               power_cuts=("night",))
SCENES = {"bundles/_SceneCity01Night": DUSK, "bundles/_SceneCity01Midnight": NIGHT, "bundles/_SceneCity01Day": NOON}
