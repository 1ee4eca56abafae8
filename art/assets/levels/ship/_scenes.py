"""The folders of the ship's scenes, and the light of each: with all her lamps, after her engines have failed, and at sunrise."""
from dataclasses import replace

from kit.level.hours import NIGHT, Palette, hour_at

HORIZON = .13, .145, .225                # blue, but round the moon
MOONLIT = Palette({0: HORIZON, 10: HORIZON, 32: (.075, .08, .155), 90: (.035, .04, .09)}, glow=(0, 0, 0),
                  cloud=(.065, .06, .10), cloud_rim=(.72, .19, .12), skyline=HORIZON, stars=.3)
LAMPLIT = replace(NIGHT, name="lamplit", sun_direction=(.853, .18, -.490), sun=(.95, .21, .13), zenith=(.19, .30, .60),
                  horizon=(.25, .24, .42), afterglow=(.3, .06, .04), body_sun=(.5, .13, .09), sky_light=(.24, .26, .40),
                  ground_light=(.13, .10, .11), fog=(.0112, .0143, .0375), fog_density=.0042, sky=MOONLIT,
                  power_cuts=("moon", "emergency"))
DARK = replace(LAMPLIT, name="dark", sun=(1.3, .27, .17), body_sun=(.7, .17, .11), fog_density=.006, exposure=3.8,
               power_cuts=("mains",))
# The sun rises where the moon has stood.
DAWN = replace(
    hour_at("dawn", 7, 30, sun=(4.6, 2.2, .95), body_sun=(1.1, .55, .22)), fog=(.40, .245, .175), fog_density=.0035, exposure=3.2,
    power_cuts=("emergency",),
    sky=Palette({0: (.80, .57, .46), 6: (.82, .585, .46), 18: (.66, .56, .60), 45: (.35, .45, .66), 90: (.18, .29, .52)},
                glow=(0, 0, 0), cloud=(.50, .39, .46), cloud_rim=(1.3, .60, .20), skyline=(.80, .57, .46)))
SCENES = {"bundles/_SceneShip01": LAMPLIT, "bundles/_SceneShip01Dark": DARK, "bundles/_SceneShip01Dawn": DAWN}
