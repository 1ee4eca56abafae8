"""The sky over the freight yard."""
from kit import paths
from kit.level import skydome

from assets.levels.city05._scenes import SCENES

for folder, hour in SCENES.items():
    skydome.save(hour, paths.content(f"{folder}/Sky_{hour.name}.jpg"), (12, -28, 100))
