from kit.photographs import CLEAVERS, DAY, DUSK, NIGHT, RAIN, RUN, Extra, Shot, crowd, publish

publish({
    "Town_00_00": Shot(DUSK, (4, 2.6, -1), 88, 7, [Extra("mswalker_grey", 7, 1.4), *crowd(3, (14, 24), (-2.5, 1))]),
    "Town_00_01": Shot(DUSK, (35, 2.6, 9), 0, 5, [Extra("fswoman_dress", 5.5, 0.9), *crowd(5, (9, 22), (-1.8, 1))]),
    "Town_00_02": Shot(DAY, (52, 2.9, -1), 290, 3, [Extra("mspolice_blue", 3.4, 0.5), *crowd(2, (9, 13), (-3, 3))]),
    "Town_00_03": Shot(DUSK, (53, 2.4, -1), 10, 7, [
        Extra("fsnurse_white", 6, 1.2, "NurseWalk"), Extra("msman_shirt", 9.5, -1.6, "Feed"), Extra("fsnurse_white", 14, -0.4)]),
    "Town_00_04": Shot(DUSK, (37, 1.8, -0.5), 84, 8, crowd(6, (5, 17), (-1.2, 3), clips=RUN)),
    "Town_00_05": Shot(DAY, (70, 2.2, -14), 180, 9, [
        Extra("fatguy_green", 5, 0.4, "FatWalk"), Extra("mffat_vest", 9, -1.7, "FatWalk"), *crowd(3, (12, 20), (-1.5, 2))]),
    "Town_00_06": Shot(DUSK, (39, 2.1, -1.2), 86, 6, [
        Extra("msman_jacket", 8.5, 2.4, "Run"), *crowd(9, (11, 26), (1, 6), clips=RUN)], """
        <Object position="51.5 0 1.2" rotation="0 265 0">
          <Model path="Props/Pickup"/> <BlobShadow size="6" length="14" opacity="0.85"/>
          <ParticleSystem name="left" path="Vehicle/NavigationLamp" position="-1.3 1.48 5.1" tint="#ffe8c0"/>
          <ParticleSystem name="right" path="Vehicle/NavigationLamp" position="1.3 1.48 5.1" tint="#ffe8c0"/>
        </Object>"""),
    "Town_00_07": Shot(NIGHT, (11, 3.4, 0), 90, 1, crowd(10, (10, 22), (-2.3, 2.3)),
                       '<Model name="wall" path="Props/Barricade" position="18.5 0 0" rotation="0 90 0" scale="0.8 0.62 0.8"/>'),
    "Town_00_08": Shot(NIGHT, (68, 2, -1), 72, 15, [
        Extra("msman_shirt", 9, 1.2, "Fall", height=3.6), Extra("mswalker_grey", 6.5, -1.5)], RAIN % "72 3 0"),
    "Town_00_09": Shot(DAY, (36, 1.9, -1), 87, 13, crowd(10, (5.5, 20), (-3, 3), clips=RUN), """
        <Object template="Item/Others/helicopter_1" active="true" position="53 7.6 1.5" rotation="4 238 -6"/>"""),
    "Town_00_10": Shot(NIGHT, (40, 2.4, 1.5), 255, 6, crowd(5, (4.5, 14), (-1.5, 3), ["mssoldier_camo"])),
    "Town_00_11": Shot(DUSK, (90, 2.4, 0), 88, 7, [Extra("mffat_vest", 6.5, 1.6, "FatWalk"), *crowd(8, (9, 18), (-3, 3))]),
    "Town_01_00": Shot(DUSK, (37, 2.2, -4.5), 196, 8, [
        Extra("msman_jacket", 5, 1.3), *crowd(4, (7, 10), (-1.4, 3))], """
        <Object template="Item/GiftBox" position="35.2 0.3 -7.6" rotation="0 30 0"/>"""),
    "Town_01_01": Shot(DUSK, (94.6, 2.7, 2.5), 188, 6, crowd(9, (5.5, 15), (-1.8, 2.4))),
    "Town_01_02": Shot(NIGHT, (70, 2.1, -10), 180, 6, [Extra("mswalker_grey", 3.6, 0.5), *crowd(4, (7, 20), (-1.5, 1.6))]),
    "Town_03_00": Shot(DUSK, (62, 1.9, 0), 89, 14, [
        Extra("ms_butcher", 12.5, 1.5, "ms_butcher/Walk", holds=CLEAVERS), *crowd(4, (17, 26), (-4, 4))]),
})
