"""The folder of the firing range's scene, and its hour: the morning sun stands behind the marksman."""
from kit.level.hours import hour_at

SCENES = {"bundles/_ScenePractice01": hour_at("morning", 39, 156, sun=(2.9, 2.1, 1.3), fog_density=.0042)}
