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
DARK = replace(LAMPLIT, name="dark", sun=(2, .45, .29), zenith=(.30, .46, .90), horizon=(.38, .37, .62), body_sun=(.9, .22, .15),
               fog_density=.006, exposure=3.8, power_cuts=("mains",))
# The sun rises where the moon has stood. Away from it the air is still blue.
HAZE = .50, .52, .63
DAWN = replace(
    hour_at("dawn", 7, 30, sun=(4.6, 2.2, .95), body_sun=(1.1, .55, .22)), fog=(.2, .216, .318), fog_density=.0035, exposure=2.9,
    power_cuts=("emergency",),
    sky=Palette({0: HAZE, 7: (.52, .525, .63), 15: (.72, .56, .55), 26: (.55, .51, .61), 50: (.28, .38, .60), 90: (.13, .22, .46)},
                glow=(0, 0, 0), cloud=(.42, .39, .50), cloud_rim=(1.3, .60, .26), skyline=HAZE))
SCENES = {"bundles/_SceneShip01": LAMPLIT, "bundles/_SceneShip01Dark": DARK, "bundles/_SceneShip01Dawn": DAWN}
