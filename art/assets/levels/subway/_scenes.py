"""The folders of the subway's scenes, and the light of each: with its lamps, and after they have failed."""
from dataclasses import replace

from kit.level.hours import INDOORS

LAMPLIT = replace(INDOORS, name="lamplit", sky_light=(.32, .40, .52), ground_light=(.18, .17, .17), fog=(.026, .037, .053),
                  fog_density=.0095, exposure=4.6, power_cuts=("emergency",))
DARK = replace(LAMPLIT, name="dark", sky_light=(.20, .27, .38), ground_light=(.12, .13, .17), fog=(.012, .020, .034),
               fog_density=.013, exposure=5.8, power_cuts=("mains",))
SCENES = {"bundles/_SceneSubway01": LAMPLIT, "bundles/_SceneSubway01Dark": DARK}
