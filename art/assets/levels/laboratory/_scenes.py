"""The folders of the laboratory's scenes, and the light of each: with its lamps, and after they have failed."""
from dataclasses import replace

from kit.level.hours import INDOORS

POWERED = replace(INDOORS, name="powered", sky_light=(.46, .50, .55), ground_light=(.26, .27, .29), fog=(.055, .062, .072),
                  fog_density=.0075, exposure=4, power_cuts=("battery",))
BLACKOUT = replace(POWERED, name="blackout", sky_light=(.18, .12, .13), ground_light=(.08, .05, .055), fog=(.024, .014, .020),
                   fog_density=.009, exposure=5.2, power_cuts=("mains",))
SCENES = {"bundles/_SceneLaboratory01": POWERED, "bundles/_SceneLaboratory01Dark": BLACKOUT}
