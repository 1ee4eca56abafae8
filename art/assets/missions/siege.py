from kit.photographs import BRIDGE, FREIGHT, PRISON, RUN, SQUARE, Extra, Shot, alive, crowd, publish

YARD, QUAY = "PrisonOutside01Day", -11.2
CONVICTS = ["msconvict_orange", "msconvict_ink", "msconvict_orange"]
TRAIN = ('<Object position="%s 0 0" rotation="0 270 0"> '
         '<Model path="Props/WorksTrain"/> <BlobShadow size="7" length="16"/> </Object>')

publish({
    "Siege_03_00": Shot(PRISON, (14, 2.2, -3), 272, 13, [Extra("ms_convict", 16, .4, "ms_convict/Idle")], floor=0),
    "Siege_00_00": Shot(SQUARE, (-29.5, 2.3, 0), 90, 8, [
        alive("gunner", 4.6, -1.2, "GunRest", 150, "machine_gun"), Extra("mswalker_grey", 9, 1.5), *crowd(7, (11, 22), (-4, 4))]),
    "Siege_00_01": Shot(BRIDGE, (25.4, 2.5, 3.6), 112, 5, [*crowd(6, (11, 20), (-5, 4), clips=RUN)], """
        <Object position="32.5 0 -2" rotation="0 62 0">
          <Model name="shell" path="Props/StalledCar"/>
          <Model name="door" path="Props/StalledCarDoor" position="-1.634 0 1.672"/>
          <Model name="driver" path="Person/motorist" position="-0.72 0 -0.06">
            <ClipPlayer clips="Clips/Person" first="Call" loops="Call"/>
          </Model>
        </Object>"""),
    "Siege_00_02": Shot(FREIGHT, (4, 2.3, -24), 92, 7, [
        alive("porter", 5, -.8, "Carry", 24, load="MedicineCase"),
        *crowd(6, (9, 20), (-3, 4), clips=RUN, looks=["msman_jacket", "fswoman_coat", "mswalker_grey"])]),
    "Siege_00_03": Shot(YARD, (70, 2.2, -.4), 270, 9, [
        alive("patient", 4.8, .2, "Limp", -14), *crowd(7, (9, 21), (-2.4, 2.6), CONVICTS)], floor=0),
    "Siege_00_04": Shot(FREIGHT, (82, 1.7, 3.6), 93, 13, [
        Extra("msironman_plate", 6.4, .2, "msironman_plate/Walk"), *crowd(3, (13, 18), (-1.6, 2.4))]),
    "Siege_00_05": Shot(BRIDGE, (-45, 2.3, 2), 92, 8, [
        Extra("mspolluter_crystal", 5.4, .8, "mspolluter_crystal/Spit"), *crowd(5, (10, 19), (-4, 3))]),
    "Siege_00_06": Shot(SQUARE, (42, 2.4, 2), 90, 8, [
        Extra("fsscreamer_pale", 5.2, 1.4, "fsscreamer_pale/Scream"), alive("volunteer", 4.4, -1.5, "RifleAim", 160, "rifle"),
        *crowd(4, (12, 20), (-3, 3))]),
    "Siege_00_07": Shot(PRISON, (16, 1.9, 2), 268, 7, [
        Extra("msjumper_long", 6.4, 1.7, "msjumper_long/Crouch"), Extra("mshunter_hood", 8, -1.6, "mshunter_hood/Flight", 2),
        *crowd(3, (14, 20), (-3, 3), CONVICTS)]),
    "Siege_00_08": Shot(YARD, (9, 2.2, 1), 232, 6, [
        Extra("mspolice_blue", 5, 1), *crowd(8, (7, 18), (-4, 4), CONVICTS, RUN)], floor=0),
    "Siege_00_09": Shot(BRIDGE, (-3, QUAY + 3.5, 3), 4, 5, crowd(7, (6.6, 13), (-2.6, 2.4)), f"""
        <Object template="Item/Siege/Breastwork" position="-2.6 {QUAY} 8" rotation="0 4 0"/>""", floor=QUAY),
    "Siege_00_10": Shot(BRIDGE, (24, 2.2, 0), 88, 10, crowd(7, (8, 20), (-4, 4), clips=RUN), """
        <Object template="Item/Others/helicopter_1" active="true" position="52 9.4 -1" rotation="4 232 -6"/>""", floor=0),
    "Siege_00_11": Shot(FREIGHT, (-53, 2.4, 4.4), 98, 9, crowd(7, (7, 20), (-2.4, 1.4), clips=RUN), TRAIN % -21.8, floor=0),
    "Siege_01_00": Shot(SQUARE, (15.6, 2.4, -19.6), 204, 8, crowd(6, (6, 14), (-3.4, 3)), floor=.3),
    "Siege_01_01": Shot(BRIDGE, (-9, 2.3, -1), 268, 8, crowd(8, (7, 18), (-4, 4)), floor=0),
    "Siege_01_02": Shot(PRISON, (9, 2.2, -13), 196, 9, crowd(6, (5, 14), (-3.4, 3.4), CONVICTS), floor=0),
})
