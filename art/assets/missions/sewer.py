from kit.photographs import RUN, Extra, Shot, alive, crowd, placed, publish, publish_cards

LIT, DARK, LOWER = "Sewer01", "Sewer01Dark", -4.48
WORKERS = ["mssewer_waders", "mssewer_mask", "msspanner_overall", "mssewer_waders", "msman_shirt"]
FLOOD = """<Object position="75 -1.9 0">
            <MeshRenderer name="water" mesh="quad" sharedMaterial="FloodMirror" castsShadow="false" order="-2"
                          rotation="90 0 0" scale="22 34 1"/>
            <MeshRenderer name="ripples" mesh="quad" sharedMaterial="FloodRipples" castsShadow="false" order="-1"
                          position="0 0.03 0" rotation="90 0 0" scale="22 34 1"/>
          </Object>"""
FIRE = """<Object position="15 0 4.4">
            <Model path="Props/OilBarrel"/> <ParticleSystem name="flames" path="Fire/Barrel" position="0 2.4 0"/>
            <Light name="glow" position="0 3.4 0" color="#ff8a30" intensity="3" range="14"/>
          </Object>"""


publish({
    "Sewer_03_00": Shot(LIT, (124, -2.6, 45), 0, 13, [Extra("ms_spider", 8.4, .5, "ms_spider/Idle")], floor=LOWER),
})
publish_cards("Sewer", Shot(LIT, (50, 2.2, 5.4), 270, 8, [
    Extra("mssewer_waders", 4.8, 1.2), Extra("mssewer_mask", 7, -1.2), *crowd(6, (9, 20), (-1.8, 1.8), WORKERS)],
    placed("Sewer/Drifter", "31 0 .6") + placed("Sewer/Drifter", "24 0 -1"), floor=0), {
    "00_00": Shot(LIT, (39, 2.4, 0), 270, 7, [Extra("mssewer_waders", 9.6, 0, "Idle"), *crowd(3, (13, 20), (4, 6), WORKERS)],
                  floor=0),
    "00_01": Shot(LIT, (50, 2.8, 1), 270, -3, [Extra("mssewer_weeds", 5.6, 3.2, "CrawlIdle"),
                                               *crowd(3, (9, 16), (3, 5.4), ["mssewer_weeds"])],
                  placed("Sewer/Drifter", "34.4 0 .2") + placed("Sewer/Drifter", "28 0 -1.2"), floor=0),
    "00_02": Shot(LIT, (30, 2.3, 5.4), 90, 7, [alive("foreman", 4.4, -.7, "Limp", 10), *crowd(5, (9, 18), (-2, 2), WORKERS)],
                  floor=0),
    "00_03": Shot(DARK, (22, 2.3, 5), 268, 7, crowd(5, (5, 15), (-1.8, 1.8), WORKERS, RUN), FIRE, floor=0),
    "00_04": Shot(LIT, (80, -2.4, -8.4), 284, 12, [
        Extra("mspolluter_crystal", 6, .3, "mspolluter_crystal/Spit"), Extra("mssewer_waders", 13, 2.4, "Fall", 3)], floor=LOWER),
    "00_05": Shot(LIT, (70, 1, 9.6), 106, -9, crowd(6, (5.6, 14), (-1.8, 2), WORKERS), FLOOD, floor=LOWER),
    "00_06": Shot(LIT, (118.4, -2.4, 3.2), 94, 5, [Extra("msspanner_overall", 6.2, -1.9, "msspanner_overall/Idle"),
                                                   Extra("mssewer_waders", 11, -3)],
                  placed("Sewer/Valve", "126.4 -4.48 2", 270), floor=LOWER),
    "00_07": Shot(LIT, (112, -2.3, .4), 90, 7, [
        alive("porter", 4.8, -.8, "Carry", 20, load="SampleDrum"), *crowd(4, (8, 11), (-2.2, 2.2), ["msspanner_overall"])],
                  floor=LOWER),
    "00_08": Shot(LIT, (124, -2.3, 39), 0, 9, [Extra("msjumper_long", 7.4, 1.9, "msjumper_long/Crouch")],
                  placed("Sewer/Cocoon", "121.2 -4.48 47.6", 20) + placed("Sewer/Cocoon", "126.8 -4.48 50", 50), floor=LOWER),
    "00_09": Shot(LIT, (111, -1.6, 1.6), 90, 6, [Extra("mssewer_mask", 5.4, .9, "Run"), Extra("mssewer_waders", 8, -1.4, "Run")],
                  placed("Sewer/Wave", "163 -4.48 0"), floor=LOWER),
    "00_10": Shot(LIT, (107, -2.4, 0), 90, 9, [Extra("mspolluter_crystal", 5.6, -1.2, "mspolluter_crystal/Walk")],
                  placed("Sewer/NineDrum", "112 -4.48 -1.7") + placed("Sewer/NineDrum", "114.4 -4.48 -.4"), floor=LOWER),
    "00_11": Shot(DARK, (124, -2.2, 48), 0, 26, [], placed("Sewer/SpiderCrossing", "116.6 6.25 62.6"), floor=LOWER),
    "01_00": Shot(LIT, (13, 2.2, 5.4), 268, 3, [Extra("mssewer_mask", 6.2, -1, "Crave")],
                  placed("GiftBox", "8.6 0 6.4", 20) + placed("GiftBox", "7.2 0 5.4", 60), floor=0),
    "01_01": Shot(DARK, (124, -2.3, 57), 190, 6, [*crowd(5, (6, 15), (-3, 3), WORKERS)],
                  placed("GiftBox", "121.6 -4.48 52.4", 30), floor=LOWER),
    "01_02": Shot(LIT, (28, 1.9, -5.4), 90, 0, [Extra("mssewer_weeds", 4.6, .6, "Crawl"),
                                                *crowd(4, (7, 16), (-1.8, 1.8), ["mssewer_weeds"], ("Crawl",))], floor=0),
})
