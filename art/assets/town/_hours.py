"""The two lights of the first town. The scene files give what moves the same sun and the fog the same colour."""
from kit.skydome import Palette
from kit.town.light import Hour

DUSK = Hour("dusk", "bundles/_SceneCity01Night",
            towards_sun=(.88, .17, -.44), sun=(2.6, 1.0, .38), zenith=(.80, 1.20, 1.85), horizon=(.90, 1.22, 1.72),
            afterglow=(.9, .36, .06), is_dusk=True)
NIGHT = Hour("night", "bundles/_SceneCity01Midnight",
             towards_sun=(.78, .56, -.26), sun=(.16, .27, .48), zenith=(.17, .30, .62), horizon=(.20, .32, .56),
             afterglow=(.02, .04, .07), is_dusk=False)

SKIES = {
    DUSK.name: Palette({0: (.37, .40, .47), 7: (.47, .45, .50), 18: (.35, .41, .52), 40: (.22, .30, .44), 90: (.13, .19, .32)},
                       glow=(.72, .27, -.14), cloud=(.20, .23, .31), cloud_rim=(1.35, .56, .12), skyline=(.31, .32, .39)),
    NIGHT.name: Palette({0: (.16, .19, .26), 8: (.16, .19, .28), 30: (.08, .12, .21), 90: (.04, .06, .13)},
                        glow=(.10, .13, .17), cloud=(.07, .09, .14), cloud_rim=(.34, .38, .44), skyline=(.10, .12, .18),
                        stars=.6)}
