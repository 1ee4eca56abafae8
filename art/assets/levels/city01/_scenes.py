"""The folders of the first town's scenes, and the hour of each."""
from kit.level.hours import DUSK, NIGHT

SCENES = {"bundles/_SceneCity01Night": DUSK, "bundles/_SceneCity01Midnight": NIGHT}
