"""The skies over the mine."""
from kit import paths
from kit.level import skydome

from assets.levels.mine._scenes import SCENES

for folder, hour in SCENES.items():
    skydome.save(hour, paths.content(f"{folder}/Sky_{hour.name}.jpg"))
