"""The words that the bridge and the army wear."""
from kit.level.canvas import NARROW, SERIF
from kit.street.sprites import bed_sheet, cross, sign


def sprites():
    return {
        "closed": sign("BRIDGE CLOSED", "#c8a424", "#161412", size=(560, 88)),
        "toll": sign("STRAIT BRIDGE - TOLL", "#22485c", "#e0e4dc", size=(560, 64)),
        "one_lane": sign("ONE LANE\nNO STOPPING", "#9a2018", "#e0dcd0", size=(160, 96)),
        "turn_off": sign("ENGINES OFF", "#c8a424", "#161412", size=(200, 56)),
        "ship_name": sign("SVEA OF THE NORTH", "#26323e", "#d8d8cc", SERIF, size=(400, 88)),
        "customs": sign("CUSTOMS", "#3a4248", "#d8d4c4", SERIF),
        "screening": sign("SCREENING\nHAVE PAPERS READY", "#d8d8cc", "#a01c14", NARROW, size=(320, 96)),
        "keep_out": bed_sheet("GO\nBACK"),
        "red_cross": cross("#d8dcd4", "#d01810")}
