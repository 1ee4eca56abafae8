from kit.photographs import HYDRANT, RUN, Extra, Shot, alive, crowd, placed, publish, publish_cards

LIT, DARK, PLATFORM, TRACKS = "Subway01", "Subway01Dark", -10.88, -12.8
COMMUTERS = ["mscommuter_suit", "fscommuter_trench", "msman_jacket", "msdriver_cap", "fswoman_dress"]
STAIRS = .32 / .52                      # how they climb


def model(name, place, yaw=0, scale="1 1 1"):
    return (f'<Model name="{name}" path="bundles/_SceneSubway01/Subway{name}" '
            f'position="{place}" rotation="0 {yaw} 0" scale="{scale}"/>')


def on_stairs(looks, first, step, foot, sides, up=1):
    """A line of people on an escalator that begins so far ahead."""
    return [Extra(look, first + i * step, sides[i % len(sides)], ("Walk", "Walk2", "Jog")[i % 3],
                  up * (first + i * step - foot) * STAIRS)
            for i, look in enumerate(looks)]


publish({
    "Subway_03_00": Shot(LIT, (21, 1.7, -.4), 275, 17, [Extra("ms_cousin", 13, 1, "ms_cousin/Idle", holds=HYDRANT)], floor=0),
})
publish_cards("Subway", Shot(LIT, (81.4, -8.9, .2), 270, 13, [
    Extra("mscommuter_suit", 5.6, -2.6), Extra("fscommuter_trench", 7.4, 2.4), Extra("msdriver_cap", 9.4, -4.4),
    *on_stairs(COMMUTERS, 13.4, 2.1, 12.2, (4.2, 5.1)), *on_stairs(COMMUTERS[::-1], 14.4, 2.3, 12.2, (-4.9, -4.1))],
                             floor=PLATFORM), {
    "00_00": Shot(LIT, (24.8, 2.3, -.2), 90, 5, [
        *(Extra(look, ahead, side, "Idle")
          for look, ahead, side in zip(COMMUTERS, (8.6, 9, 10.6, 11.4, 13), (1.6, -1.5, 1.4, -1.6, 1.5)))], floor=0),
    "00_01": Shot(LIT, (49.4, 3.2, 4.6), 91, -19, on_stairs(COMMUTERS, 5.4, 1.9, 2.1, (-.7, .6), -1),
                  model("Steps", "69.18 -10.88 4.6", 270), floor=0),
    "00_02": Shot(LIT, (170, -10.4, -4.4), 92, 7, crowd(4, (7, 15), (-.4, 2.6), COMMUTERS, RUN),
                  model("Train", "190 -10.88 -8.5", scale="1 1 0.8")
                  + '<Light name="lamp" position="176 -10 -7" color="#fff0c8" intensity="3" range="22"/>', floor=TRACKS),
    "00_03": Shot(LIT, (101.6, -8.5, 9.1), 270, 4, crowd(6, (4.4, 15), (-.5, .5), COMMUTERS), floor=PLATFORM),
    "00_04": Shot(LIT, (192.6, -10.5, 10.6), 274, 7, [
        alive("signalwoman", 5, 1.4, "PickUp", 60), *crowd(5, (9, 18), (-3.4, 1), COMMUTERS, RUN)],
                  placed("Subway/GreenSignal", "171.4 -8.2 12.6"), floor=TRACKS),
    "00_05": Shot(LIT, (79.6, -8.8, 4.4), 271, 15, on_stairs(COMMUTERS, 11.6, 1.7, 10.4, (-.5, .6)), floor=PLATFORM),
    "00_06": Shot(LIT, (122.4, -8.7, -.6), 88, 7, [Extra("fscommuter_trench", 5, .8), Extra("msdriver_cap", 7.6, -1, "Idle"),
                                                   Extra("mscommuter_suit", 10.8, 1.4, "Look")], floor=PLATFORM),
    "00_07": Shot(LIT, (203, -11, -4), 268, 12, [
        Extra("msironman_plate", 6.4, .2, "msironman_plate/Walk"), *crowd(3, (10, 15), (-2, 2.4), COMMUTERS)], floor=TRACKS),
    "00_08": Shot(LIT, (101.6, -8.4, -4.6), 270, 1, [
        Extra("fscommuter_trench", 5.4, 1.1), *crowd(4, (8.4, 16), (-1.4, 2.6), COMMUTERS)],
                  placed("Subway/Luggage", "93.6 -10.88 -5.8", 30) + placed("Subway/Luggage", "92 -10.88 -2.2", 110),
                  floor=PLATFORM),
    "00_09": Shot(LIT, (196.6, -10.9, -6.4), 253, 7, [Extra("msman_jacket", 6.4, 1.7, "Run"),
                                                      *crowd(4, (15, 24), (-1, 1.4), COMMUTERS, RUN)],
                  model("Trolley", "187.6 -12.8 -9.05", 90), floor=TRACKS),
    "00_10": Shot(LIT, (15, 2.3, 4.6), 352, 5, [
        alive("lost_boy", 8, .6, "Cower", 10), Extra("fscommuter_trench", 5.6, -1.6, turned=150),
        Extra("mscommuter_suit", 6.2, 2.6, turned=200)], floor=0),
    "00_11": Shot(DARK, (158, -8.6, -4.6), 276, 9, [
        Extra("fsscreamer_pale", 6, .4, "fsscreamer_pale/Scream"), *crowd(4, (10, 17), (-1, 6), COMMUTERS, RUN)], floor=PLATFORM),
    "01_00": Shot(LIT, (26, 2.3, -4.5), 90, 5, crowd(6, (6.6, 16), (-3, 3), COMMUTERS, RUN), placed("GiftBox", "29.4 0 -3", 20),
                  floor=0),
    "01_01": Shot(LIT, (92, -8.7, 1.4), 268, 9, [
        Extra("fsscreamer_pale", 5.4, -.6, "fsscreamer_pale/Scream"), Extra("fscommuter_trench", 8, 2.4),
        Extra("mscommuter_suit", 8.6, -3.4)], floor=PLATFORM),
    "01_02": Shot(LIT, (24.4, 2.3, -7.6), 148, 3, [Extra("mscommuter_suit", 5.8, 1.7, "Look", turned=140)],
                  placed("GiftBox", "27.4 0 -13", 20) + placed("GiftBox", "29.4 0 -13.2", 60), floor=0),
})
