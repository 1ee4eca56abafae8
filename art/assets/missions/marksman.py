from kit.photographs import BRIDGE, FREIGHT, PRISON, RUN, SQUARE, Extra, Shot, alive, crowd, placed, publish

publish({
    "sniper_000": Shot(SQUARE, (4.4, 2.3, 4.4), 78, 8, [
        alive("survivor", 7.4, -2.2, "Cower", 30), Extra("fswoman_coat", 6, 1.4), *crowd(6, (9, 19), (-1.6, 3.4))]),
    "sniper_001": Shot(FREIGHT, (78, 2.4, -4), 270, 4, [
        Extra("msman_jacket", 6, 1.2), *crowd(5, (8, 22), (-1.6, 1.8))], placed("Carry/MedicineCase", "68 0.2 -5.2", 70)),
    "sniper_002": Shot(BRIDGE, (24, 2.4, 1), 90, 8, [Extra("mswalker_grey", 4.2, 0.6), *crowd(6, (8, 26), (-3, 3))]),
    "sniper_003": Shot("PrisonOutside01Day", (-30, 2.2, -2), 90, 8, [
        alive("doctor", 5.6, -1.5, "Call", 20), *crowd(7, (7, 20), (-2, 3.4), clips=RUN)]),
    "sniper_004": Shot(SQUARE, (12.5, 2.4, 37), 180, 6, crowd(6, (7.4, 13), (-2.4, 2.4)),
                       '<Object template="Item/ZombieTargetBreaks" active="true" position="12.5 0.3 30.6"/>'),
    "sniper_005": Shot(FREIGHT, (44, 2.4, 4), 90, 8, [Extra("mssoldier_camo", 5, 0.9), *crowd(5, (8, 24), (-1.6, 1.8))]),
    "sniper_006": Shot(PRISON, (64, 2.4, 0), 270, 8, [Extra("mffat_vest", 5.5, 1.4, "FatWalk"), *crowd(5, (8, 16), (-3, 3))]),
    "sniper_007": Shot(BRIDGE, (94, 2.2, 1), 270, 8, crowd(8, (5, 22), (-3, 3), clips=RUN)),
    "sniper_008": Shot(SQUARE, (24, 2.5, 21.4), 14, 7, [
        alive("guest", 5.6, .9, "Sit", 20, height=.1), *crowd(6, (6.6, 11), (-4, 3.4))]),
    "sniper_009": Shot(PRISON, (38, 2.4, 4), 268, 8, [Extra("mssoldier_camo", 5, -0.9), *crowd(9, (7, 20), (-2.2, 4))]),
})
