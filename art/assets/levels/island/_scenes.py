"""The folders of the island's scenes, and the hour of each: noon, and the last sun, when torches and lighthouse burn."""
from dataclasses import replace

from kit.level.hours import DAY, Palette, hour_at

# Its light is kept low in the light map, so that worn paths can be brighter than the grass.
NOON = replace(
    DAY, name="noon", sun_direction=(-.42, .78, -.46), sun=(2.2, 1.93, 1.48), zenith=(.29, .47, .72), horizon=(.41, .55, .64),
    afterglow=(.27, .23, .13), fog=(.40, .58, .66), fog_density=.0026, exposure=4.3, power_cuts=("torches",),
    sky=Palette({0: (.70, .82, .86), 8: (.685, .812, .862), 30: (.33, .62, .83), 90: (.12, .37, .70)},
                glow=(.26, .22, .12), cloud=(.84, .87, .90), cloud_rim=(.34, .32, .26), skyline=(.692, .816, .861)))
EVENING = replace(
    hour_at("evening", 11, 64, sun=(4.4, 2.0, .75), body_sun=(1.1, .5, .18)),
    fog=(.30, .20, .19), fog_density=.0045, exposure=2.9,
    sky=Palette({0: (.74, .52, .44), 7: (.755, .53, .45), 20: (.55, .47, .56), 45: (.27, .33, .52), 90: (.12, .19, .40)},
                glow=(.42, .24, -.02), cloud=(.42, .33, .42), cloud_rim=(1.2, .50, .16), skyline=(.747, .525, .445)))
SCENES = {"bundles/_SceneIsland01": NOON, "bundles/_SceneIsland01Evening": EVENING}
