from kit.photographs import DUSK, NIGHT, RANGE, RUN, SQUARE, TALISMAN, Extra, Shot, alive, crowd, hens, on_range, publish

publish({
    "act_stand": Shot(DUSK, (50, 1.7, .4), 84, 11, [
        Extra("msman_jacket", 4.6, 1.5, "Run"), *crowd(12, (7, 19), (-2.4, 4.6), clips=RUN)], """
        <Object template="Item/OilBox" active="true" position="55.6 0 2.3">
          <At name="fireObj"> <Object active="true"/> </At>
        </Object>
        <Object template="Item/OilBox" active="true" position="62 0 -3"/>"""),
    "act_rifles": Shot(SQUARE, (43, 2, .6), 90, 10, [
        alive("volunteer", 4, 1.2, "RifleAim", 105, "rifle"), *crowd(9, (7, 18), (-4.4, .6), clips=RUN)]),
    "act_gallery": Shot(RANGE, (6.4, 2.6, 1), 92, 4, [], on_range(
        RangeTarget=[(11, 0, -1.4), (15, 0, 2.4), (17, 0, -4.4), (21, 0, .6)], RangeDisc=[(13, 0, 1)],
        WineBottle=[(13, 1.75, z) for z in (3.9, 4.6, 5.3, 6, -3.9, -4.6, -5.3)], Stone=[(18, 4, -2.4)],
        StoneRed=[(18, 4, 3.6)])),
    "act_snipers": Shot("PrisonOutside01Day", (0, 12.2, 35), 122, 2, [
        alive("volunteer", 4.4, -.7, "RifleAim", -110, "marksman_rifle", height=9.7)]),
    "act_dumpling": Shot("Island01", (-4, 2.9, -5), 84, 13, [
        Extra("ms_dumpling", 10, 1.8, "ms_dumpling/Idle"), Extra("ms_dumpling", 17, -4.4, "ms_dumpling/Idle"),
        *crowd(7, (7, 16), (-4, 5), looks=("msbather_trunks", "fsbather_hat", "msdiver_suit"), clips=RUN)], floor=1.1),
    "act_mandarin": Shot(NIGHT, (35.2, 1.8, 12), 0, 12, [
        Extra("ms_mandarin", 8.4, .2, "ms_mandarin/Idle", holds=TALISMAN), *crowd(4, (7, 12), (-3, -1.6)),
        *crowd(3, (6.4, 12), (1.8, 3))]),
})

publish({
    "chicken_try": Shot("PrisonOutside01Day", (-9, 1.5, -1), 88, 9, [], hens(
        ((-3.4, 0, -1.9), 1.7, 24, "Run"), ((-1, 0, .6), 2.8, -8, "Run"), ((1.6, 0, -3.6), 1.7, 12, "Walk"),
        ((4, 0, 3.4), 1.7, -20, "Run"), ((5.4, 0, -1.2), 2.8, 14, "Run"), ((9, 0, -5), 1.1, 0, "Run"),
        ((9.6, 0, 1.6), 1.7, -4, "Run"), ((13, 0, 4.6), 1.1, 6, "Run"))),
}, in_list=False)
