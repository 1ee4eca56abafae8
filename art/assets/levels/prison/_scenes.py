"""The folders of the prison's scenes, and the hour of each."""
from dataclasses import replace

from kit.level.hours import NIGHT, hour_at

DAYLIGHT = hour_at("day", 44, 42, fog_density=.0045)
STORM = replace(NIGHT, name="night", sun_direction=(.3, .6, -.5), sun=(.16, .20, .30), fog=(.022, .026, .040), fog_density=.008)
SCENES = {"bundles/_ScenePrisonOutside01Day": DAYLIGHT, "bundles/_ScenePrisonOutside01Night": STORM}
