"""The folder of the tram square's scene, and its hour: a high moon behind the avenue."""
from dataclasses import replace

from kit.level.hours import NIGHT, Palette

MOONLIT = replace(
    NIGHT, name="moonlit", sun_direction=(.72, .58, .38), sun=(.44, .82, 1.12), zenith=(.20, .46, .78), horizon=(.24, .48, .66),
    body_sun=(.12, .2, .25), sky_light=(.20, .32, .42), fog=(.020, .042, .050), fog_density=.0075, power_cuts=("arcades",),
    sky=Palette({0: (.15, .21, .24), 8: (.13, .20, .24), 30: (.07, .13, .18), 90: (.03, .07, .11)},
                glow=(.12, .17, .18), cloud=(.06, .10, .12), cloud_rim=(.42, .52, .54), skyline=(.09, .14, .16), stars=.5))
SCENES = {"bundles/_SceneCity02Night": MOONLIT}
