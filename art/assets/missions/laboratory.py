from kit.photographs import RUN, Extra, Shot, alive, crowd, placed, publish, publish_cards

LIT, DARK, LOWER = "Laboratory01", "Laboratory01Dark", -5.44
STAFF, PATIENTS = ["mslab_coat", "fslab_coat", "mslab_suit"], ["mspatient_gown"]
ARMY = ["mssoldier_camo", "mspolice_blue"]


publish({
    "Laboratory_03_00": Shot(LIT, (66, -3.5, 39.4), 268, 13, [
        Extra("ms_doctor", 8.6, 1, "ms_doctor/Idle"), *crowd(4, (12, 19), (-6, 6), ["fsnurse_white", "mspatient_gown"])],
                             floor=LOWER),
})
publish_cards("Laboratory", Shot(LIT, (99.4, -3.4, 38.4), 98, 9, [
    Extra("mspatient_gown", 5.6, -2.2), Extra("mslab_suit", 7.4, 2), *crowd(7, (9, 20), (-5, 3), [*PATIENTS, *STAFF])],
                                 floor=LOWER), {
    "00_00": Shot(LIT, (19.5, 2.2, -8), 270, 6, [Extra("mslab_suit", 5, .9), Extra("mspatient_gown", 8.6, -1),
                                                 *crowd(3, (10, 12.5), (-2, 2), PATIENTS)],
                  '<ParticleSystem name="steam" path="Laboratory/Shower" position="6.6 0 -8"/>', floor=0),
    "00_01": Shot(LIT, (41, 2.2, -.4), 90, 7,
                  [Extra("mspatient_gown", 5.2, 1.2, "Crave"), *crowd(6, (8.5, 20), (-3, 3), PATIENTS)], floor=0),
    "00_02": Shot(LIT, (84, 2, .4), 270, 9, [Extra("msreborn_shirt", 5, .4, "msreborn_shirt/RebornIdle"),
                                             *crowd(3, (11, 17), (-3, 3), PATIENTS)], floor=0),
    "00_03": Shot(LIT, (100, 2.3, -1.4), 278, 5, crowd(7, (6, 16), (-1.2, 1.2), [*PATIENTS, "mslab_coat"], RUN), floor=0),
    "00_04": Shot(LIT, (19.8, 2.3, -10), 24, 6, [Extra("mslab_coat", 8, -2, "Idle"), Extra("fslab_coat", 7.4, 2, "Idle2")],
                  placed("LiftDoor", "20 0 1.5") + placed("LiftDoor", "26.5 0 -2.6", 90), floor=0),
    "00_05": Shot(LIT, (107.4, -3.3, 25), 108, 14,
                  [Extra("mspatient_gown", 4.6, -.8, "Look"), *crowd(3, (9, 13), (-3.4, 2), PATIENTS)], floor=LOWER),
    "00_06": Shot(LIT, (70, -3.3, 39), 90, 8, [
        alive("intern", 4.6, .6, "Limp", 12), *crowd(5, (9, 16), (-5, 5), [*PATIENTS, "mslab_coat"], RUN)], floor=LOWER),
    "00_07": Shot(LIT, (106, -3.3, 24), 108, 11, [Extra("mfspoiler_bloat", 5, .2, "mfspoiler_bloat/Walk"),
                                                  *crowd(2, (9, 12), (-3, 3), STAFF)], floor=LOWER),
    "00_08": Shot(DARK, (25, -3.4, 41), 270, 12,
                  [Extra("mslab_suit", 6, -.8), *crowd(4, (8, 13), (-3.5, 3.5), ["mslab_suit", "mspatient_gown"])], floor=LOWER),
    "00_09": Shot(LIT, (20, 2.3, 9), 180, 4, crowd(8, (8.4, 12), (-1.7, 1.7), [*PATIENTS, *STAFF], ("Crave", "Idle")),
                  placed("ShopWindow", "20 0 1.5"), floor=0),
    "00_10": Shot(LIT, (50, -3.3, 39), 90, 8, [
        alive("volunteer", 4.4, -1.3, "RifleAim", 160, "rifle"), *crowd(6, (8, 17), (-3, 4), ARMY)], floor=LOWER),
    "00_11": Shot(LIT, (20, 2.2, 22), 180, 5, crowd(7, (5.4, 16), (-1.5, 1.5), [*STAFF, *PATIENTS], RUN), floor=0),
    "01_00": Shot(LIT, (17, 2.3, -4.4), 130, 2, [Extra("mslab_suit", 5.6, -.4)],
                  placed("GiftBox", "20.6 0 -9.4", 30) + placed("GiftBox", "22.2 0 -8", 60), floor=0),
    "01_01": Shot(LIT, (114.6, -3.3, 42), 236, 5, [Extra("mslab_coat", 6.4, -1.5), Extra("mspatient_gown", 8.4, -2.9)],
                  placed("Laboratory/AlarmButton", "110.2 -5.44 39.4", 66) + placed("GiftBox", "109.8 -5.44 37.6", 20),
                  floor=LOWER),
    "01_02": Shot(LIT, (80, 3, .2), 270, 2, [Extra("fslab_coat", 2.6, .5, "Crave"), *crowd(4, (6, 14), (-3, 3), PATIENTS)],
                  floor=0),
})
