"""The folder of the freight yard's scene, and its hour: the last sun along the tracks."""
from kit.level.hours import hour_at

SCENES = {"bundles/_SceneCity05": hour_at("evening", 27, 171, sun=(4.2, 2.5, 1.2), fog_density=.0055)}
