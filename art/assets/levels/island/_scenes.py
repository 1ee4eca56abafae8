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
    hour_at("evening", 11, 64, sun=(3.5, 1.85, .85), body_sun=(.9, .48, .22)),
    zenith=(.56, 1.10, 2.30), horizon=(.60, 1.02, 1.95), afterglow=(.7, .34, .12), sky_light=(.33, .44, .70),
    ground_light=(.17, .17, .2),
    fog=(.12, .18, .32), fog_density=.0105, exposure=3.1,
    sky=Palette({0: (.46, .48, .57), 7: (.50, .48, .55), 20: (.36, .43, .58), 45: (.20, .30, .50), 90: (.10, .17, .36)},
                glow=(.56, .24, -.08), cloud=(.25, .28, .41), cloud_rim=(1.25, .52, .18), skyline=(.472, .48, .564)))
SCENES = {"bundles/_SceneIsland01": NOON, "bundles/_SceneIsland01Evening": EVENING}
