"""The sky over the firing range."""
from kit import paths
from kit.level import skydome

from assets.levels.practice._scenes import SCENES

for folder, hour in SCENES.items():
    skydome.save(hour, paths.content(f"{folder}/Sky_{hour.name}.jpg"), (24,))
