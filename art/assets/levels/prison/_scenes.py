"""The folders of the prison's scenes, and the hour of each."""
from dataclasses import replace

from kit.level.hours import NIGHT, hour_at

# The sun stands low over the gate, so that towers, fences and wire throw their shadows across the yard.
DAYLIGHT = hour_at("day", 34, 24, sun=(3.5, 2.5, 1.6), fog=(.33, .38, .43), fog_density=.0034)
STORM = replace(NIGHT, name="night", sun_direction=(.3, .6, -.5), sun=(.20, .27, .42), fog=(.030, .038, .060), fog_density=.007,
                exposure=4.4)
SCENES = {"bundles/_ScenePrisonOutside01Day": DAYLIGHT, "bundles/_ScenePrisonOutside01Night": STORM}
