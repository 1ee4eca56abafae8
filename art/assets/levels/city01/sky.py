"""The skies over the first town."""
from kit import paths
from kit.level import skydome

from assets.levels.city01._scenes import SCENES

FIRES = (-3, 24, -82, 97, 172)

for folder, hour in SCENES.items():
    skydome.save(hour, paths.content(f"{folder}/Sky_{hour.name}.jpg"), FIRES)
