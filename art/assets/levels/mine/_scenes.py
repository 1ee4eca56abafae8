"""The folders of the mine's scenes, and the hour of each: the last sun, and a floodlit night after a fire underground."""
from dataclasses import replace

from kit.level.hours import NIGHT, Palette, hour_at

SUNDOWN = replace(
    hour_at("sundown", 17, 128, sun=(4.5, 2.62, 1.28), body_sun=(1.25, .76, .40)),
    fog=(.43, .27, .15), fog_density=.0042, exposure=3.0, power_cuts=("floodlights", "blaze"),
    sky=Palette({0: (.84, .67, .49), 7: (.86, .69, .50), 20: (.72, .69, .58), 45: (.40, .55, .60), 90: (.16, .33, .46)},
                glow=(.34, .18, -.04), cloud=(.52, .43, .40), cloud_rim=(1.1, .62, .24), skyline=(.845, .673, .492)))
FLOODLIT = replace(
    NIGHT, name="floodlit", sun_direction=(-.5, .6, -.62), fog=(.030, .036, .048), fog_density=.0065, exposure=3.0,
    power_cuts=("gallery",),
    sky=Palette({0: (.19, .21, .25), 8: (.17, .20, .25), 30: (.08, .12, .19), 90: (.03, .05, .11)},
                glow=(.10, .12, .15), cloud=(.09, .10, .14), cloud_rim=(.32, .35, .40), skyline=(.188, .208, .248), stars=.9))
SCENES = {"bundles/_SceneMine01": SUNDOWN, "bundles/_SceneMine01Night": FLOODLIT}
