"""Photographs the town in the game itself: the backdrop of the first screens, and a picture for each mission.

Take them again when the town or the zombies have changed: art/make -f pictures
"""
import os
import random
import subprocess
import tempfile
from dataclasses import dataclass, field
from math import atan2, cos, degrees, radians, sin
from pathlib import Path

import numpy as np
from PIL import Image, ImageFilter

from assets.interface._canvas import smoothstep
from kit import paths

DUSK, DAY, NIGHT, RANGE = "City01Night", "City01Day", "City01Midnight", "Practice01"
SQUARE, BRIDGE, FREIGHT, PRISON = "City02Night", "City03Fog", "City05", "PrisonOutside01Night"
TAKEN, BACKDROP, LOADING, CARD = (3360, 1440), (2240, 960), (1680, 720), (480, 296)
TOWNSFOLK = "mswalker_grey msman_jacket fswoman_coat msman_shirt fswoman_dress mspolice_blue".split()
WALK, RUN = ("Walk", "Walk2"), ("Run", "Jog")


@dataclass
class Extra:
    """Somebody so far ahead of the camera and to its right, which he faces. A clip of another file is "mshunter_hood/Run"."""
    look: str
    ahead: float
    right: float
    clip: str = "Walk"
    height: float = 0
    turned: float = 0       # degrees away from the camera
    kind: str = "Zombie"
    holds: str = ""         # what hangs on a living one


def crowd(count, ahead, right, looks=TOWNSFOLK, clips=WALK):
    """Extras between two distances and two offsets, the same ones every time."""
    chance = random.Random(count)
    lanes = chance.sample(list(np.linspace(*right, count)), count)
    return [Extra(looks[i % len(looks)], far, lanes[i], chance.choice(clips)) for i, far in enumerate(np.linspace(*ahead, count))]


@dataclass
class Shot:
    scene: str
    eye: tuple
    yaw: float
    rise: float  # degrees above the horizon
    extras: list
    props: str = ""
    files: dict = field(default_factory=dict)  # content that only this picture needs, by its path

    def place(self, ahead, right):
        turn = radians(self.yaw)
        return self.eye[0] + ahead * sin(turn) + right * cos(turn), self.eye[2] + ahead * cos(turn) - right * sin(turn)

    def template(self):
        def body(extra):
            x, z = self.place(extra.ahead, extra.right)
            facing = degrees(atan2(self.eye[0] - x, self.eye[2] - z)) + extra.turned
            floor = 0 if abs(z) < 6.5 else 0.3
            clips, clip = f"{extra.kind}/{extra.clip}".split("/")[-2:]
            return f"""<Object position="{x} {floor + extra.height} {z}" rotation="0 {facing} 0">
                         <Model path="{extra.kind}/{extra.look}"/> <BlobShadow size="1.9" opacity="0.5"/>
                         <ClipPlayer clips="Clips/{clips}" first="{clip}" loops="{clip}"/> {extra.holds}
                       </Object>"""
        return f"<Object>{''.join(map(body, self.extras))}{self.props}</Object>"

    def take(self, size=TAKEN):
        x, z = self.place(10, 0)
        aim = x, self.eye[1] + 10 * np.tan(radians(self.rise)), z
        with tempfile.TemporaryDirectory() as folder:
            staging, picture = Path(folder, "content"), Path(folder, "picture.png")
            for path, data in {"Extras.xml": self.template().encode(), **self.files}.items():
                (staging / path).parent.mkdir(parents=True, exist_ok=True)
                (staging / path).write_bytes(data)
            options = {"scene": self.scene, "content": staging, "show": "Extras", "save": Path(folder, "save"), "seed": 1,
                       "from": ",".join(map(str, self.eye)), "to": ",".join(map(str, aim)), "after": 4.25,
                       "size": "%dx%d" % size, "scale": 1, "quality": "fine", "picture": picture}
            arguments = [word for name, value in options.items() for word in (f"--{name}", str(value))]
            subprocess.run(["dotnet", "run", "--no-build", "--project", "src/Desktop", "--", *arguments],
                           env=dict(os.environ, SDL_VIDEO_DRIVER="offscreen"), check=True)
            return Image.open(picture).convert("RGB")


RAIN = '<Object position="%s"> <ParticleSystem path="Weather/Rain"/> </Object>'



def on_range(**things):
    """What stands on the firing range, facing the marksman: template -> places."""
    return "".join(f'<Object template="Item/{name}" active="true" position="%s %s %s" rotation="0 270 0"/>' % place
                   for name, places in things.items() for place in places)


def alive(look, ahead, right, clip="Idle", turned=0, weapon="", load="", height=0):
    holds = f'<At name="Bip001 R Hand"> <Model path="Person/{weapon}"/> </At>' if weapon else ""
    if load:
        holds += f"""<At name="Bip001 Spine1"> <Object template="Item/Carry/{load}" active="true" position="0 -0.25 0.74"/> </At>"""
    return Extra(look, ahead, right, clip, height, turned, kind="Person", holds=holds)


def hens(*flock):
    """Running towards the camera: place, size and how far each has turned."""
    return "".join(f"""<Object position="%s %s %s" rotation="0 {270 + turn} 0" scale="{size}">
                         <Model path="Zombie/zchicken"/> <BlobShadow size="1.1" length="1.3" opacity="0.6" ground="Scene"/>
                         <ClipPlayer clips="Clips/Chicken" first="{clip}" loops="{clip}"/>
                       </Object>""" % place for place, size, turn, clip in flock)


CLEAVERS = "".join(f"""<At name="Bip001 {side} Hand">
                         <Model name="cleaver" path="Zombie/butcher_cleaver" position="{x} -0.46 0" rotation="35 0 0"/>
                       </At>""" for side, x in (("L", 0.17), ("R", -0.17)))
HYDRANT = """<At name="Bip001 R Hand">
               <Object position="-0.23 -0.49 0" rotation="50 0 0">
                 <Model name="hose" path="Props/FireHose" position="0 0 1.85" rotation="0 -90 0" scale="1.25"/>
               </Object>
             </At>"""
TALISMAN = '<At name="Bip001 Head"> <Model name="paper" path="Zombie/talisman" position="0 0.38 0.42" scale="0.85"/> </At>'

# The title and the agreement stand in the middle, the mission list on the left.
TITLE = Shot(DUSK, (66, 2.2, -0.5), 88, 7, [
    Extra("mswalker_grey", 4.4, 2.45, "Walk2"), Extra("fswoman_coat", 8, -4.3, "Walk2"), *crowd(9, (13, 34), (-4, 4))])

MISSIONS = {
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

    "Siege_03_00": Shot(PRISON, (4, 9.8, 21), 38, 15, [Extra("ms_prison", 10.5, -.8, "ms_prison/Idle", height=9.7)]),
    "Passage_03_00": Shot("PrisonOutside01Day", (-20, 1.9, -35.6), 90, 8, [Extra("ms_jiayezi", 6.2, .6, "ms_jiayezi/Idle", height=-.3)]),
    "Laboratory_03_00": Shot(NIGHT, (41, 1.9, -.6), 86, 13, [
        Extra("ms_doctor", 9, 1, "ms_doctor/Idle"), *crowd(4, (12, 20), (-5, 5), ["fsnurse_white", "mswalker_grey"])]),
    "Bridge_03_00": Shot(DAY, (84, 1.7, -1), 86, 18, [Extra("ms_firehose", 13, 1, "ms_firehose/Idle", holds=HYDRANT)]),
    "Ship_03_00": Shot(
        NIGHT, (44, 1.9, 1), 268, 15, [Extra("ms_werewolf", 9, 1.2, "ms_werewolf/Roar"), alive("survivor", 5, -1.6, "PistolAim", 150, "pistol")],
        '<MeshRenderer name="moon" mesh="quad" sharedMaterial="Moon" position="23 8.6 3.4" rotation="0 270 0" scale="15"/>',
        {"Materials/Moon.material": b'<Material shader="effects/moon" _TintColor="#d8281c"/>'}),
    "Mandarin": Shot(NIGHT, (35.4, 1.7, 26.4), 357, 11, [
        Extra("ms_chinese", 7.6, .3, "ms_chinese/Idle", holds=TALISMAN), Extra("mswalker_grey", 10, -1.8), Extra("msman_shirt", 9.4, 2.2)]),
    "Dumpling": Shot("PrisonOutside01Day", (36, 1.9, 5.4), 108, 13, [Extra("ms_duanwu", 9.6, .2, "ms_duanwu/Idle")]),

    "act_stand": Shot(DUSK, (50, 1.7, .4), 84, 11, [
        Extra("msman_jacket", 4.6, 1.5, "Run"), *crowd(12, (7, 19), (-2.4, 4.6), clips=RUN)], """
        <Object template="Item/OilBox" active="true" position="55.6 0 2.3"> <At name="fireObj"> <Object active="true"/> </At> </Object>
        <Object template="Item/OilBox" active="true" position="62 0 -3"/>"""),
    "act_rifles": Shot(SQUARE, (43, 2, .6), 90, 10, [
        alive("volunteer", 4, 1.2, "RifleAim", 105, "rifle"), *crowd(9, (7, 18), (-4.4, .6), clips=RUN)]),
    "act_gallery": Shot(RANGE, (6.4, 2.6, 1), 92, 4, [], on_range(
        RangeTarget=[(11, 0, -1.4), (15, 0, 2.4), (17, 0, -4.4), (21, 0, .6)], RangeDisc=[(13, 0, 1)],
        WineBottle=[(13, 1.75, z) for z in (3.9, 4.6, 5.3, 6, -3.9, -4.6, -5.3)], Stone=[(18, 4, -2.4)], StoneRed=[(18, 4, 3.6)])),
    "act_snipers": Shot("PrisonOutside01Day", (0, 12.2, 35), 122, 2, [
        alive("volunteer", 4.4, -.7, "RifleAim", -110, "marksman_rifle", height=9.7)]),
    "act_dumpling": Shot("PrisonOutside01Day", (2, 1.8, -4), 76, 13, [
        Extra("ms_duanwu", 10, 1.8, "ms_duanwu/Idle"), Extra("ms_duanwu", 17, -4.4, "ms_duanwu/Idle"), *crowd(7, (7, 16), (-4, 5), clips=RUN)]),
    "act_mandarin": Shot(NIGHT, (35.2, 1.8, 12), 0, 12, [
        Extra("ms_chinese", 8.4, .2, "ms_chinese/Idle", holds=TALISMAN), *crowd(4, (7, 12), (-3, -1.6)), *crowd(3, (6.4, 12), (1.8, 3))]),

    "sniper_000": Shot(SQUARE, (-28, 2.4, -1), 88, 7, [Extra("fswoman_coat", 5.5, 1.2), *crowd(5, (9, 19), (-4, 3))]),
    "sniper_001": Shot(FREIGHT, (78, 2.4, -4), 270, 8, [Extra("msman_jacket", 5.5, 0.9), *crowd(5, (8, 22), (-1.6, 1.8))]),
    "sniper_002": Shot(BRIDGE, (24, 2.4, 1), 90, 8, [Extra("mswalker_grey", 4.2, 0.6), *crowd(6, (8, 26), (-3, 3))]),
    "sniper_003": Shot("PrisonOutside01Day", (-30, 2.2, -2), 90, 8, crowd(7, (5, 20), (-3, 3.4), clips=RUN)),
    "sniper_004": Shot(SQUARE, (12.5, 2.4, 37), 180, 6, crowd(6, (7.4, 13), (-2.4, 2.4)),
                       '<Object template="Item/ZombieTargetBreaks" active="true" position="12.5 0.3 30.6"/>'),
    "sniper_005": Shot(FREIGHT, (44, 2.4, 4), 90, 8, [Extra("mssoldier_camo", 5, 0.9), *crowd(5, (8, 24), (-1.6, 1.8))]),
    "sniper_006": Shot(PRISON, (64, 2.4, 0), 270, 8, [Extra("mffat_vest", 5.5, 1.4, "FatWalk"), *crowd(5, (8, 16), (-3, 3))]),
    "sniper_007": Shot(BRIDGE, (94, 2.2, 1), 270, 8, crowd(8, (5, 22), (-3, 3), clips=RUN)),
    "sniper_008": Shot(SQUARE, (30, 2.4, -4), 272, 8, [Extra("mspolice_blue", 5, 1.1), *crowd(6, (8, 20), (-3, 2.4))]),
    "sniper_009": Shot(PRISON, (38, 2.4, 4), 268, 8, [Extra("mssoldier_camo", 5, -0.9), *crowd(9, (7, 20), (-2.2, 4))]),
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
        alive("porter", 5, -.8, "Carry", 24, load="MedicineCase"), *crowd(6, (9, 20), (-3, 4), clips=RUN,
                                                                          looks=["msman_jacket", "fswoman_coat", "mswalker_grey"])]),
    "Siege_00_03": Shot("PrisonOutside01Day", (22, 2.3, 2), 270, 7, [
        alive("patient", 4.6, .8, "Limp", -14), *crowd(7, (9, 20), (-3.4, 3))]),
    "Siege_00_04": Shot(FREIGHT, (82, 1.7, 3.6), 93, 13, [
        Extra("msironman_plate", 6.4, .2, "msironman_plate/Walk"), *crowd(3, (13, 18), (-1.6, 2.4))]),
    "Siege_00_05": Shot(BRIDGE, (-45, 2.3, 2), 92, 8, [
        Extra("mspolluter_crystal", 5.4, .8, "mspolluter_crystal/Spit"), *crowd(5, (10, 19), (-4, 3))]),
    "Siege_00_06": Shot(SQUARE, (42, 2.4, 2), 90, 8, [
        Extra("fsscreamer_pale", 5.2, 1.4, "fsscreamer_pale/Scream"), alive("volunteer", 4.4, -1.5, "RifleAim", 160, "rifle"),
        *crowd(4, (12, 20), (-3, 3))]),
    "Siege_00_07": Shot(PRISON, (16, 1.9, 2), 268, 7, [
        Extra("msjumper_long", 6.4, 1.7, "msjumper_long/Crouch"), Extra("mshunter_hood", 8, -1.6, "mshunter_hood/Flight", 2),
        *crowd(3, (14, 20), (-3, 3))]),
    "learn_0": Shot(RANGE, (5.4, 2.3, -1), 88, 5, [], on_range(
        RangeTarget=[(11, 0, .6), (16, 0, -3.4), (21, 0, 2.6)],
        WineBottle=[(13, 1.75, z) for z in (4.2, 5, 5.8, -4.4, -5.2)])),
    "learn_1": Shot(RANGE, (15, 2.6, -2), 84, 5, [], on_range(
        RangeTarget=[(23, 0, z) for z in (-6, -2.6, .8, 4.2)] + [(33, 0, z) for z in (-3, 3)], Stone=[(30, 4, -1)])),
    "learn_2": Shot(RANGE, (8.6, 2.7, 4), 96, 3, [], on_range(
        WineBottle=[(13, 1.75, z) for z in (4, 4.6, 5.2, 5.8, 6.4)], RangeTarget=[(15, 0, 1.6), (15.4, 0, .1)],
        Stone=[(18, 4, 4)])),
    "learn_3": Shot(RANGE, (30, 2.4, 3), 95, 4, [], on_range(
        RangeDisc=[(37, 0, 1.6)], RangeTarget=[(52, 0, 4), (47, 0, -1.4)],
        WineBottle=[(36, 1.75, z) for z in (4.4, 5.4, 6.4)])),
    "learn_4": Shot(RANGE, (6, 3, 0), 91, 4, [], on_range(
        RangeTarget=[(13 + abs(z) * .4, 0, z) for z in (-4.5, -3, -1.5, 0, 1.5, 3, 4.5)], StoneRed=[(18, 4, -2)],
        Stone=[(18, 4, 3)])),
    "chicken_try": Shot("PrisonOutside01Day", (-9, 1.5, -1), 88, 9, [], hens(
        ((-3.4, 0, -1.9), 1.7, 24, "Run"), ((-1, 0, .6), 2.8, -8, "Run"), ((1.6, 0, -3.6), 1.7, 12, "Walk"),
        ((4, 0, 3.4), 1.7, -20, "Run"), ((5.4, 0, -1.2), 2.8, 14, "Run"), ((9, 0, -5), 1.1, 0, "Run"),
        ((9.6, 0, 1.6), 1.7, -4, "Run"), ((13, 0, 4.6), 1.1, 6, "Run"))),
}


def graded(picture, size):
    """Lights bleed, shadows sink and turn cold: a poster rather than a screenshot."""
    def light(image):
        return (np.asarray(image, float) / 255) ** 2.2

    picture = picture.resize(size, Image.LANCZOS)
    linear = light(picture)
    for reach in (0.012, 0.06):
        linear += 0.55 * light(picture.filter(ImageFilter.GaussianBlur(reach * size[1]))) ** 1.6
    shown = np.clip(linear, 0, 1) ** (1.2 / 2.2)
    shown += (1 - shown.mean(axis=2, keepdims=True)) ** 4 * (0, 0.014, 0.032)
    return Image.fromarray((np.clip(shown, 0, 1) * 255).round().astype(np.uint8))


def framed(picture):
    """Darkens the rim, and most of all top and bottom, where titles and tips stand."""
    y, x = np.ogrid[-1:1:picture.height * 1j, -1:1:picture.width * 1j]
    light = (1 - 0.62 * smoothstep(0.35, 1.3, np.hypot(x, y))) * (1 - 0.8 * smoothstep(0.2, 1, abs(y)))
    return Image.fromarray((np.asarray(picture) * light[..., None]).round().astype(np.uint8))


def card(picture):
    height = 0.8 * picture.height
    width = height * CARD[0] / CARD[1]
    left, top = (picture.width - width) / 2, 0.14 * picture.height
    return picture.resize(CARD, Image.LANCZOS, box=(left, top, left + width, top + height))


def save(picture, name):
    picture.save(paths.content(f"Texture/{name}.jpg"), quality=90, optimize=True)


if __name__ == "__main__":
    subprocess.run(["dotnet", "build", "src/Desktop"], check=True)
    save(framed(graded(TITLE.take(), BACKDROP)), "UI/Backdrop")
    for mission, shot in MISSIONS.items():
        poster = graded(shot.take(), LOADING)
        save(framed(poster), f"Missions/{mission}")
        save(card(poster), f"Missions/{mission}_card")
