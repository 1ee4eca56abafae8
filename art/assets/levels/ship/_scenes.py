"""The folders of the ship's scenes, and the light of each: under way with all her lamps, and after her engines have failed."""
from dataclasses import replace

from kit.level.hours import NIGHT, Palette

HORIZON = .23, .145, .185
MOONLIT = Palette({0: HORIZON, 10: HORIZON, 32: (.095, .08, .15), 90: (.035, .04, .09)}, glow=(0, 0, 0),
                  cloud=(.075, .06, .095), cloud_rim=(.72, .19, .12), skyline=HORIZON, stars=.3)
LAMPLIT = replace(NIGHT, name="lamplit", sun_direction=(.843, .23, -.487), sun=(.95, .21, .13), zenith=(.15, .23, .46),
                  horizon=(.32, .22, .36), afterglow=(.3, .06, .04), body_sun=(.5, .13, .09), sky_light=(.24, .26, .40),
                  ground_light=(.13, .10, .11), fog=(.021, .011, .019), fog_density=.0042, sky=MOONLIT)
DARK = replace(LAMPLIT, name="dark", sun=(1.3, .27, .17), body_sun=(.7, .17, .11), fog_density=.006, exposure=3,
               power_cuts=("mains",))
SCENES = {"bundles/_SceneShip01": LAMPLIT, "bundles/_SceneShip01Dark": DARK}
