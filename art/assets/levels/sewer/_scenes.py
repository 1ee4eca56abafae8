"""The folders of the sewer's scenes, and the light of each: with its lamps, and after they have failed."""
from dataclasses import replace

from kit.level.hours import INDOORS

LAMPLIT = replace(INDOORS, name="lamplit", sky_light=(.25, .36, .24), ground_light=(.12, .17, .1), fog=(.020, .036, .020),
                  fog_density=.011, exposure=4)
DARK = replace(LAMPLIT, name="dark", sky_light=(.15, .24, .16), fog=(.012, .026, .014), fog_density=.014, exposure=5.4,
               power_cuts=("mains",))
SCENES = {"bundles/_SceneSewer01": LAMPLIT, "bundles/_SceneSewer01Dark": DARK}
