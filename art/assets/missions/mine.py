from kit.photographs import RUN, Extra, Shot, alive, crowd, placed, publish_cards

SUNDOWN, FLOODLIT, BENCH = "Mine01", "Mine01Night", 7
MINERS = ["msminer_lamp", "msminer_apron", "msminer_lamp", "mfforeman_bowler"]
DYNAMITE = "".join(placed("Mine/Dynamite", place, yaw) for place, yaw in (
    ("-6 7.1 -3.4", 0), ("-1 7.1 -18.6", 180), ("4.6 7.1 -3.4", 0), ("8 7.1 -18.4", 180)))
CART = """<Model name="cart" path="bundles/_SceneMine01/MineCart" position="21.4 7 29"/>
          <Light name="lamp" position="25 10 29.6" color="#ffd8a0" intensity="3" range="16"/>"""


publish_cards("Mine", Shot(SUNDOWN, (-78.6, 9.2, 44), 238, 13, [
    Extra("msminer_lamp", 5.4, -2.4), Extra("msminer_apron", 7.2, 2.6), *crowd(6, (10, 20), (-6, 7), MINERS)], floor=BENCH), {
    "00_00": Shot(SUNDOWN, (78, 9.3, 34.4), 262, 6, [Extra("mfforeman_bowler", 5.6, .4), *crowd(5, (8, 16), (-3.4, 4), MINERS)],
                  floor=BENCH),
    "00_01": Shot(FLOODLIT, (-89.6, 9.2, 40.6), 4, 5, [
        alive("liftman", 5.6, -2.2, "Idle", 20), *crowd(4, (8.4, 13), (-1.2, 1.6), MINERS)], floor=BENCH),
    "00_02": Shot(SUNDOWN, (28.4, 9.4, 33.4), 243, 3, [
        Extra("msminer_apron", 5.4, 1.4, "Run"), Extra("msminer_lamp", 8.2, -.1, "Jog"), Extra("msminer_lamp", 10.4, 1.4)],
                  CART, floor=BENCH),
    "00_03": Shot(SUNDOWN, (22, 2.3, -11), 270, 10, crowd(6, (9, 20), (-2.4, 2.4), MINERS, RUN), DYNAMITE, floor=0),
    "00_04": Shot(FLOODLIT, (16, 9.3, 29), 270, 0, [
        Extra("msminer_lamp", ahead, side) for ahead, side in ((5, .9), (7, -1), (9.4, 1.2), (11.6, -.4), (13, -1.7))],
                  '<Light name="lamp" position="12 11 29" color="#ffc890" intensity="1.6" range="14"/>', floor=BENCH),
    "00_05": Shot(SUNDOWN, (-43.6, 2.4, 48.8), 28, 3, [
        alive("digger", 5.6, .5, "msspanner_overall/Attack", 150, "pickaxe"), Extra("msminer_lamp", 4.2, -1.5, turned=210)],
                  floor=0),
})
