from kit.photographs import RUN, Extra, Shot, alive, crowd, placed, publish_cards

NOON, EVENING = "Island01", "Island01Evening"
GUESTS, CLUB = ["msbather_trunks", "fsbather_hat"], ["msdiver_suit", "msdiver_suit", "msbather_trunks"]
VILLAGE, CLIFF = 7, 14
PILOT = """<Object position="100 8.6 -8" rotation="4 262 -3">
             <Model path="Props/Helicopter"/> <Model name="rotor" path="Props/Rotor" position="0 5.64 0" scale="4.4"/>
           </Object>"""
BEAM = '<Object template="Item/Island/Sweep" position="152 14 58" rotation="20 70 0"/>'

publish_cards("Island", Shot(NOON, (-20, 3.2, -2), 84, 8, [
    Extra("msbather_trunks", 4.8, 1.5), Extra("fsbather_hat", 6.2, -1.7, "NurseWalk"), *crowd(6, (9, 20), (-5, 5), GUESTS)],
                             floor=.95), {
    "00_00": Shot(NOON, (-17, 2.8, -3), 84, 2, [
        Extra("msbather_trunks", 5, -1.2, "Crave"), Extra("fsbather_hat", 7, 1.2, "Idle"), *crowd(4, (10, 17), (-4, 4), GUESTS)],
                  floor=.9),
    "00_01": Shot(NOON, (19, 3, -2.4), 20, 6, [
        Extra(look, ahead, right, turned=100)
        for look, ahead, right in zip(GUESTS * 2, (6.4, 6.7, 7, 7.3), (-2.5, -.8, .9, 2.6))], floor=1.3),
    "00_02": Shot(NOON, (84, 2.7, -15), 62, 10, crowd(4, (6, 12), (-2, 3), CLUB, RUN), PILOT, floor=.3),
    "00_03": Shot(NOON, (94.6, 9.2, 62.6), 250, 4, [alive("survivor", 6, .6, "Call"), *crowd(5, (10, 19), (-4, 4), GUESTS, RUN)],
                  floor=VILLAGE),
    "00_04": Shot(EVENING, (106, 9.2, 61), 86, 17, [
        alive("guide", 5.2, -1.1, "Limp", 170), Extra("msdiver_suit", 6.4, 1.3), Extra("fsbather_hat", 7.6, 2.9)],
                  floor=VILLAGE),
    "00_05": Shot(EVENING, (168, 16, 55), 284, 12, crowd(5, (6, 18), (-3.4, 3), CLUB, RUN),
                  placed("Island/Nightfall", "0 0 0") + placed("Island/FogHorn", "160.2 14 55.2", 160)
                  + '<Light name="lamp" position="162 16.8 54" color="#ffd8a0" intensity="2" range="4"/>' + BEAM, floor=CLIFF),
})
