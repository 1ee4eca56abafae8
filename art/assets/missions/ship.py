from kit.photographs import RUN, Extra, Shot, alive, crowd, placed, publish, publish_cards

NIGHT, DARK, DAWN = "Ship01", "Ship01Dark", "Ship01Dawn"
LOWER, TERRACE, PROMENADE = -3.84, 1.92, 5.76
GUESTS, CREW = ["msguest_dinner", "fsguest_evening"], ["mssailor_white", "mssailor_white", "mfcook_apron"]
HELICOPTER = """<Object position="202 4.6 6" rotation="6 236 4">
                  <Model path="Props/Helicopter"/> <Model name="rotor" path="Props/Rotor" position="0 5.64 0" scale="4.4"/>
                  <ParticleSystem name="lamp" path="Vehicle/Headlamp" position="0 0.8 3.6"/>
                </Object>"""
FLARE = """<Object position="2.4 0 -12"> <Model path="bundles/_SceneShip01/ShipFlareRing"/>
             <ParticleSystem name="flare" path="Fire/Flare" position="0 2.5 0"/>
             <Light name="glow" position="0 4 0" color="#ff5434" intensity="5" range="26"/>
           </Object>"""
LADY = """<Object position="80 0.02 1.2" rotation="0 275 0">
            <Model path="Person/lady"/> <BlobShadow size="1.9" opacity="0.5"/>
            <ClipPlayer clips="Models/Person/lady" first="Walk" loops="Walk"/>
          </Object>"""


publish({
    "Ship_03_00": Shot(NIGHT, (182.2, -2.4, .6), 120, 15, [alive("ranger", 5.2, -1.9, "PistolAim", 160, "pistol")],
                       placed("Ship/Howl", "198 -3.84 -8.6", 300), floor=LOWER),
})
publish_cards("Ship", Shot(NIGHT, (173, -1.6, 5.6), 112, 10, [
    Extra("msguest_dinner", 4.8, 1.4), Extra("fsguest_evening", 6.4, -1.8, "NurseWalk"),
    *crowd(7, (9, 20), (-4, 4), GUESTS + CREW)], floor=LOWER), {
    "00_00": Shot(NIGHT, (181, -1.5, -2), 66, 14, crowd(4, (7, 13), (-4, 1), CREW), HELICOPTER, floor=LOWER),
    "00_01": Shot(NIGHT, (45, 2.3, -9.6), 300, 4, [Extra("msbather_trunks", 4.8, -1), *crowd(5, (7, 17), (-2.6, -.6), GUESTS)],
                  floor=0),
    "00_02": Shot(NIGHT, (52.4, 4.9, -14), 124, 0, [alive("survivor", 5.8, -.6, "Call")], placed("Ship/Lifeboat", "58.4 4.6 -23"),
                  floor=TERRACE),
    "00_03": Shot(NIGHT, (89, -1.5, -.6), 90, 9, [
        Extra("msguest_dinner", 5.6, -.7, "Idle", turned=80), Extra("fsguest_evening", 5.6, .6, "Idle", turned=-80),
        *crowd(4, (8, 12), (-3, 3), GUESTS)],
                  floor=LOWER),
    "00_04": Shot(NIGHT, (118, -1.5, 10), 90, 6, [Extra("fsguest_evening", 5.4, -1), Extra("msguest_dinner", 8.4, .8)],
                  placed("Ship/DoorSign", "126 -1 13") + placed("Ship/DoorSign", "129 -1 7", 180), floor=LOWER),
    "00_05": Shot(NIGHT, (26, 7.5, 16.2), 268, -7, [
        Extra("msdog_skinny", 3.6, .3, "Dog/Bark"), Extra("msdog_skinny", 5.4, -1.3, "Dog/Gallop"),
        Extra("msdog_skinny", 6.6, 1, "Dog/Trot")],
                  '<Light name="lamp" position="23.4 8.4 15.4" color="#ffe0c0" intensity="2.4" range="9"/>', floor=PROMENADE),
    "00_06": Shot(NIGHT, (91, -1.5, -1), 84, 12, [
        alive("porter", 5, -.9, "Carry", 20, load="IceCase"), Extra("mshunter_hood", 8, 1.8, "mshunter_hood/Flight", 3.4)],
                  '<Light name="spotlight" position="96.6 2 -1.2" color="#ffe0c0" intensity="2.4" range="8"/>', floor=LOWER),
    "00_07": Shot(DARK, (-4, 2.3, -11), 84, 6, crowd(4, (8, 14), (-3.6, 2), CREW, RUN), FLARE, floor=0),
    "00_08": Shot(NIGHT, (104, 4.2, 13), 270, 4, crowd(4, (6, 12), (-1, 1), GUESTS, RUN), placed("Ship/Fire", "91 1.92 13", 90),
                  floor=TERRACE),
    "00_09": Shot(NIGHT, (162, -1.5, 11), 190, 7, [
        Extra("msironman_plate", 8.4, -1.2, "msironman_plate/Walk"), Extra("mfcook_apron", 5.4, 1.3, "FatWalk")], floor=LOWER),
    "00_10": Shot(NIGHT, (74, 4.4, .6), 94, -17, [
        alive("porter", 8, 1, "Carry", load="Trunk", height=-3.1)], LADY, floor=TERRACE),
    "00_11": Shot(NIGHT, (185.4, -2.2, -1.2), 118, 17, [], placed("Ship/Howl", "199 0.3 -9", 300), floor=LOWER),
    "01_00": Shot(NIGHT, (59, 4.2, 7), 205, 1, crowd(3, (9, 14), (-3, 2), GUESTS),
                  placed("GiftBox", "57.6 1.92 1.6", 20) + placed("GiftBox", "56 1.92 .4", 60), floor=TERRACE),
    "01_01": Shot(NIGHT, (146, -1.6, 10), 270, 1, crowd(3, (9, 15), (-1.6, 1.6), GUESTS),
                  placed("GiftBox", "140.6 -3.84 10.8", 20) + placed("GiftBox", "139 -3.84 9.2", 50), floor=LOWER),
    "01_02": Shot(DAWN, (178, -1.6, 3), 100, 8, [Extra("msguest_dinner", 5.2, -1), *crowd(4, (8, 15), (-3, 3), GUESTS)],
                  floor=LOWER),
})
