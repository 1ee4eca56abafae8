"""The folder of the bridge's scene, and its hour: the sun rises behind the bridge, and the fog glows with it."""
from dataclasses import replace

from kit.level.hours import hour_at, in_fog

FOG = in_fog(hour_at("morning", 26, 20), .0115)
MORNING = replace(
    FOG, sun_direction=(.975, .2, -.09), sun=(2.2, 1.1, .42), body_sun=(2.6, 1.25, .36), fog=(.19, .205, .225), exposure=3.6,
    sky=replace(FOG.sky, glow=(.3, .17, .04)))
SCENES = {"bundles/_SceneCity03Fog": MORNING}
