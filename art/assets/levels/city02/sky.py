"""The sky over the tram square."""
from kit import paths
from kit.level import skydome

from assets.levels.city02._scenes import SCENES

for folder, hour in SCENES.items():
    skydome.save(hour, paths.content(f"{folder}/Sky_{hour.name}.jpg"), (-38, 21, 140, -150))
