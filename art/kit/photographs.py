"""Photographs of the game itself, with figures set up in a scene."""
import os
import random
import subprocess
import tempfile
from dataclasses import dataclass, field
from functools import cache
from math import atan2, cos, degrees, radians, sin
from pathlib import Path

import numpy as np
from PIL import Image, ImageFilter

from kit import paths
from kit.sdf import step

DUSK, DAY, NIGHT, RANGE = "City01Night", "City01Day", "City01Midnight", "Practice01"
SQUARE, BRIDGE, FREIGHT, PRISON = "City02Night", "City03Fog", "City05", "PrisonOutside01Night"
TAKEN, BACKDROP, LOADING, CARD = (3360, 1440), (2240, 960), (1680, 720), (480, 296)
TOWNSFOLK = "mswalker_grey msman_jacket fswoman_coat msman_shirt fswoman_dress mspolice_blue".split()
WALK, RUN = ("Walk", "Walk2"), ("Run", "Jog")


@cache
def game():
    """The command that starts it. ART_GAME names a program that is built already."""
    if program := os.environ.get("ART_GAME"):
        return [program]
    subprocess.run(["dotnet", "build", "src/Desktop"], check=True)
    return ["dotnet", "run", "--no-build", "--project", "src/Desktop", "--"]


@dataclass
class Extra:
    """A figure that faces the camera, placed by its distance ahead and to the right. A clip may name its file: "Dog/Bark"."""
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
    floor: float = None     # of a level without kerbs

    def place(self, ahead, right):
        turn = radians(self.yaw)
        return self.eye[0] + ahead * sin(turn) + right * cos(turn), self.eye[2] + ahead * cos(turn) - right * sin(turn)

    def template(self):
        def body(extra):
            x, z = self.place(extra.ahead, extra.right)
            facing = degrees(atan2(self.eye[0] - x, self.eye[2] - z)) + extra.turned
            floor = self.floor if self.floor is not None else 0 if abs(z) < 6.5 else 0.3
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
            subprocess.run([*game(), *arguments], env=dict(os.environ, SDL_VIDEO_DRIVER="offscreen"), check=True)
            return Image.open(picture).convert("RGB")


RAIN = '<Object position="%s"> <ParticleSystem path="Weather/Rain"/> </Object>'


def on_range(**things):
    """What stands on the firing range, facing the marksman: template -> places."""
    return "".join(f'<Object template="Item/{name}" active="true" position="%s %s %s" rotation="0 270 0"/>' % place
                   for name, places in things.items() for place in places)


def placed(name, place, yaw=0):
    """A level object that is switched on."""
    return f'<Object template="Item/{name}" active="true" position="{place}" rotation="0 {yaw} 0"/>'


def alive(look, ahead, right, clip="Idle", turned=0, weapon="", load="", height=0):
    holds = f'<At name="Bip001 R Hand"> <Model path="Person/{weapon}"/> </At>' if weapon else ""
    if load:
        holds += (f'<At name="Bip001 Spine1"> <Object template="Item/Carry/{load}" active="true" '
                  'position="0 -0.25 0.74"/> </At>')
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
    light = (1 - 0.62 * step(0.35, 1.3, np.hypot(x, y))) * (1 - 0.8 * step(0.2, 1, abs(y)))
    return Image.fromarray((np.asarray(picture) * light[..., None]).round().astype(np.uint8))


def card(picture):
    height = 0.8 * picture.height
    width = height * CARD[0] / CARD[1]
    left, top = (picture.width - width) / 2, 0.14 * picture.height
    return picture.resize(CARD, Image.LANCZOS, box=(left, top, left + width, top + height))


def save(picture, name):
    picture.save(paths.content(f"Texture/{name}.jpg"), quality=82, optimize=True)


def publish(shots, in_list=True):
    """A mission's picture for the loading screen, and its card in the list, if it stands there."""
    for mission, shot in shots.items():
        poster = graded(shot.take(), LOADING)
        save(framed(poster), f"Missions/{mission}")
        if in_list:
            save(card(poster), f"Missions/{mission}_card")


def publish_cards(area, poster, cards):
    """The one loading screen of an area, and a card for each of its missions."""
    save(framed(graded(poster.take(), LOADING)), f"Missions/{area}")
    for mission, shot in cards.items():
        save(card(graded(shot.take(LOADING), LOADING)), f"Missions/{area}_{mission}_card")
