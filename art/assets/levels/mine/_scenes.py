"""The folders of the mine's scenes, and the hour of each: the last sun, and a floodlit night after a fire underground."""
from dataclasses import replace

from kit.level.hours import NIGHT, Palette, hour_at

SUNDOWN = replace(
    hour_at("sundown", 9, 128, sun=(4.6, 2.45, 1.0), body_sun=(.95, .52, .24)),
    zenith=(.62, 1.04, 1.95), horizon=(.70, .98, 1.60), afterglow=(1.0, .42, .10), sky_light=(.34, .44, .66),
    ground_light=(.17, .17, .19), fog=(.135, .135, .165), fog_density=.0042, exposure=3.7,
    power_cuts=("floodlights", "blaze", "dead"),
    sky=Palette({0: (.47, .46, .51), 7: (.52, .46, .48), 20: (.42, .44, .53), 45: (.24, .33, .46), 90: (.11, .18, .31)},
                glow=(.66, .26, -.12), cloud=(.27, .27, .36), cloud_rim=(1.35, .58, .16), skyline=(.40, .39, .46)))
FLOODLIT = replace(
    NIGHT, name="floodlit", sun_direction=(-.5, .6, -.62), sun=(.21, .35, .60), zenith=(.26, .44, .86), horizon=(.30, .46, .78),
    fog=(.038, .046, .061), fog_density=.0065, exposure=3.8,
    power_cuts=("gallery", "dead"),
    sky=Palette({0: (.19, .21, .25), 8: (.17, .20, .25), 30: (.08, .12, .19), 90: (.03, .05, .11)},
                glow=(.10, .12, .15), cloud=(.09, .10, .14), cloud_rim=(.32, .35, .40), skyline=(.188, .208, .248), stars=.9))
SCENES = {"bundles/_SceneMine01": SUNDOWN, "bundles/_SceneMine01Night": FLOODLIT}
