"""The folders of the sewer's scenes, and the light of each: with its lamps, and by night after they have failed."""
from dataclasses import replace

from kit.level.hours import INDOORS

LAMPLIT = replace(INDOORS, name="lamplit", sky_light=(.30, .35, .41), ground_light=(.19, .17, .15), fog=(.022, .028, .036),
                  fog_density=.0085, exposure=4.2, power_cuts=("dead",))
DARK = replace(LAMPLIT, name="dark", sky_light=(.11, .14, .18), ground_light=(.06, .06, .065), fog=(.006, .009, .013),
               fog_density=.011, exposure=3, power_cuts=("mains", "dead", "day"))
SCENES = {"bundles/_SceneSewer01": LAMPLIT, "bundles/_SceneSewer01Dark": DARK}
