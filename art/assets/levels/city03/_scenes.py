"""The folder of the bridge's scene, and its hour: a morning that doesn't get light."""
from dataclasses import replace

from kit.level.hours import hour_at, in_fog

MORNING = replace(in_fog(hour_at("morning", 26, 20), .0115), exposure=3.0)
SCENES = {"bundles/_SceneCity03Fog": MORNING}
