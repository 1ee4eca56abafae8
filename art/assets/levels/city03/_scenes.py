"""The folder of the bridge's scene, and its hour: the sun rises behind the bridge, and the fog glows with it under a blue sky."""
from dataclasses import replace

from kit.level.hours import Palette, hour_at, in_fog

FOG = in_fog(hour_at("morning", 26, 20), .0115)
MORNING = replace(
    FOG, sun_direction=(.975, .2, -.09), sun=(2.2, 1.1, .42), body_sun=(2.4, 1.2, .42), fog=(.17, .205, .245), exposure=3.6,
    sky=Palette({0: (.56, .61, .665), 8: (.55, .61, .67), 24: (.43, .535, .66), 90: (.30, .42, .58)}, glow=(.3, .17, .04),
                cloud=(.47, .555, .66), cloud_rim=(.2, .1, .02), skyline=(.54, .59, .645)))
SCENES = {"bundles/_SceneCity03Fog": MORNING}
