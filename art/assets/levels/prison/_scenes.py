"""The folders of the prison's scenes, and the hour of each."""
from dataclasses import replace

from kit.level.hours import NIGHT, Palette, hour_at

# The sun stands low over the gate, so that towers, fences and wire throw their shadows across the yard.
DAYLIGHT = hour_at(
    "day", 34, 24, sun=(3.1, 2.1, 1.25), zenith=(.50, .74, 1.14), horizon=(.66, .84, 1.08), fog=(.18, .212, .25),
    fog_density=.0034,
    sky=Palette({0: (.475, .515, .56), 8: (.47, .51, .57), 24: (.38, .435, .52), 50: (.29, .35, .45), 90: (.20, .26, .36)},
                glow=(.42, .24, .04), cloud=(.33, .36, .42), cloud_rim=(.95, .60, .34), skyline=(.40, .44, .50)))
STORM = replace(NIGHT, name="night", sun_direction=(.3, .6, -.5), sun=(.20, .27, .42), fog=(.030, .038, .060), fog_density=.006,
                exposure=4.4)
SCENES = {"bundles/_ScenePrisonOutside01Day": DAYLIGHT, "bundles/_ScenePrisonOutside01Night": STORM}
