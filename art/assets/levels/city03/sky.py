"""What the fog leaves of the sky over the bridge."""
from kit import paths
from kit.level import skydome

from assets.levels.city03._scenes import SCENES

for folder, hour in SCENES.items():
    skydome.save(hour, paths.content(f"{folder}/Sky_{hour.name}.jpg"))
