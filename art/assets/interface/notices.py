"""Photographs for the notice board: one for each notice, festival and event in content/server/notices.json."""
import io

import numpy as np
from PIL import Image

from kit import paths
from kit.photographs import DUSK, NIGHT, Extra, Shot, crowd, graded

TAKEN, SHOWN = (1920, 1080), (640, 360)
WARM, RED, GREEN, BLUE, GOLD = "#ffb468", "#ff3020", "#50ff70", "#5088ff", "#ffd040"

# What only these pictures need.
SNOW = """
  <Emitter rate="900" loop="true" prewarm="true" most="4000" life="6" shape="Box" extent="34 16 34" direction="0 -1 0" spread="8"
           speed="1.6 2.6" wind="0.7 0 0.3" turbulence="5" texture="Effects/glow" size="0.07 0.16" color="#e8f0ffe0"/>"""
PAPER = """
  <Emitter rate="60" loop="true" prewarm="true" life="7" shape="Box" extent="14 6 14" direction="0 -1 0" speed="0.8 1.4"
           turbulence="9" texture="Effects/chips" frames="2 2" framePlay="Random" rotation="0 360" spin="-300 300"
           size="0.12 0.24" lit="0.4" color="%s"/>"""
STEAM = """
  <Emitter texture="Town/smoke" frames="2 2" framePlay="Random" rate="5" loop="true" prewarm="true" life="2.6" extent="0.5 0 0.5"
           direction="0 1 0" spread="14" speed="1 1.5" wind="0.3 0 0.1" size="0.9" sizeOverLife="0 0.5 | 1 2.4"
           rotation="0 360" spin="-20 20" color="0 #fff4e000 | 0.2 #fff4e0a0 | 1 #fff4e000"/>"""
LASTING = """
  <Emitter texture="%s" additive="true" burst="1" duration="3600" life="3600" loop="true" size="%s"/>"""
EFFECTS = {
    "Snow": SNOW, "Confetti": PAPER % RED + PAPER % GOLD, "Steam": STEAM, "Moon": LASTING % ("Moon", 1),
    "Bulb": LASTING % ("Effects/glow", 0.9) + LASTING % ("Effects/glow", 0.34),
}


def moon():
    """A full moon with its seas and a faint ring of light."""
    y, x = np.mgrid[-1.6:1.6:512j, -1.6:1.6:512j]
    far = np.hypot(x, y)
    seas = sum(np.exp(-((x - a) ** 2 + (y - b) ** 2) / reach ** 2)
               for a, b, reach in np.random.default_rng(8).uniform((-.7, -.7, .1), (.6, .6, .34), (26, 3)))
    face = (0.97 - 0.22 * np.clip(seas, 0, 1.3)) * (1 - 0.12 * far ** 4)
    disc = np.clip((1 - far) * 60, 0, 1)
    ring = 0.5 * np.clip((1.6 - far) / 0.6, 0, 1) ** 2.4
    colour = np.stack([face, face * 0.95, face * 0.82], 2) * disc[..., None] + (1 - disc[..., None]) * (1, 0.9, 0.7)
    picture = np.dstack([np.clip(colour, 0, 1), np.maximum(disc, ring)])
    file = io.BytesIO()
    Image.fromarray((picture * 255).astype(np.uint8)).save(file, "PNG")
    return file.getvalue()


FILES = {"Texture/Moon.png": moon()}
FILES |= {f"Particles/Notice/{name}.particles": f"<Particles>{text}</Particles>".encode() for name, text in EFFECTS.items()}

SURVIVOR = '<Model path="Person/survivor"/> <ClipPlayer clips="Models/Person/survivor" first="Idle" loops="Idle"/>'


def thing(component, ahead, right, height=0, turn=0, scale=1):
    """Something that stands so far ahead of the camera and to its right."""
    def place(shot):
        x, z = shot.place(ahead, right)
        return f"""<Object position="{x} {height} {z}" rotation="0 {shot.yaw + turn} 0" scale="{scale} {scale} {scale}">
                     {component}
                   </Object>"""
    return place


def model(name, *place, scale=1, **pose):
    shadow = f'<BlobShadow size="{2.4 / scale ** 2}" opacity="0.7"/>'
    return thing(f'<Model path="Props/{name}"/> {shadow}', *place, scale=scale, **pose)


def effect(path, *place, tint="#ffffff", **pose):
    return thing(f'<ParticleSystem path="{path}" tint="{tint}"/>', *place, **pose)


def light(colour, *place, intensity=2, reach=12):
    return thing(f'<Light color="{colour}" intensity="{intensity}" range="{reach}"/>', *place)


def garland(ahead, colours, height=8.5, half=8, sag=1.6, count=15):
    """Lamps that hang in an arc across the street."""
    arc = np.linspace(-1, 1, count)
    lamps = [effect("Notice/Bulb", ahead, share * half, height - sag * (1 - share ** 2), tint=colours[i % len(colours)])
             for i, share in enumerate(arc)]
    return lambda shot: "".join(lamp(shot) for lamp in lamps)


def photograph(scene, eye, yaw, rise, extras=(), things=()):
    made = Shot(scene, eye, yaw, rise, list(extras), files=FILES)
    made.props = "".join(place(made) for place in things)
    return made


NOTICES = {
    "chunjie": photograph(DUSK, (35, 2.4, 9), 0, 7, crowd(4, (9, 22), (-1.8, 1.4)), [
        *(garland(far, [RED], 7, 3.4, 1.1, 7) for far in (5, 9, 14, 20)), effect("Notice/Confetti", 9, 0, 5),
        light(RED, 9, 0, 6, intensity=1), model("GiftBox", 7, 1.2, 0.3, 20), model("GiftBox", 7.8, 0.3, 0.3, 50)]),
    "duanwu": photograph(DUSK, (35.2, 3.1, 12.6), -32, -3, [Extra("fswoman_dress", 8.5, 1.7)], [
        effect("Notice/Steam", 4.6, -0.9, 3.3), effect("Notice/Steam", 5, 0.1, 3), light(WARM, 4, 0.5, 4.5, intensity=1)]),
    "qita": photograph(DUSK, (97, 2.3, 0), 270, 9, crowd(9, (7, 26), (-4, 4)), [
        *(garland(far, [WARM, GOLD, RED, WARM], 9, 8.5) for far in (7, 13, 20, 29)), effect("Notice/Confetti", 9, 0, 6)]),
    "zhongqiu": photograph(NIGHT, (2, 2.2, 0), 88, 14, crowd(5, (12, 22), (-3, 3)), [
        effect("Notice/Moon", 45, 3, 23.5, scale=13)]),
    "shengdan": photograph(NIGHT, (41, 2.2, 0), 88, 8, crowd(5, (12, 24), (-3, 3)), [
        *(garland(far, [RED, GOLD, GREEN, BLUE], 9, 8.5) for far in (8, 14, 21)), effect("Notice/Snow", 12, 0, 8),
        model("GiftBox", 7.4, -1.4, turn=15), model("GiftBox", 8, -0.2, turn=60), model("GiftBox", 8.8, -1.1, turn=30),
        light(WARM, 7, -1, 3)]),
    "recharge": photograph(DUSK, (17.5, 2.5, -1.5), 103, 1, [], [
        model("Crate", 7.6, -2.2, turn=12), model("AmmoBox", 6.2, -1.2, turn=20), model("MedBox", 7.7, -2.2, 2.17, turn=-5),
        light(WARM, 5, 0, 4)]),
    "consume": photograph(DUSK, (60, 2.2, 0), 88, -7, crowd(4, (12, 20), (-3, 3)), [
        model("Grenade", 4.6, -1.6, turn=30, scale=2.6), model("Grenade", 4.3, -0.7, turn=110, scale=2.6),
        model("AmmoBox", 5.2, 0.6, turn=-20), model("MedBox", 5.6, 2, turn=-30), light(WARM, 3.5, 0, 4)]),
    "barrels": photograph(DUSK, (50, 2.3, 0), 88, 5, crowd(9, (8, 15), (-3, 3)), [
        model("OilBarrel", 9, -1), model("OilBarrel", 10, 0.8), effect("Fire/Barrel", 9, -1, 2.4),
        light("#ff8a30", 9, -1, 3.4, intensity=3)]),
    "behind": photograph(NIGHT, (60, 2.9, 0), 268, 2, [
        Extra("mswalker_grey", 2.6, 0.5, "AttackFront"), *crowd(4, (6, 14), (-3, 3))]),
    "saved": photograph(NIGHT, (11.6, 2.3, -2.6), 118, 3, [], [
        thing(SURVIVOR, 5.4, -1.5, turn=150),
        light(WARM, 6, 0, 3)]),
}

if __name__ == "__main__":
    for notice, picture in NOTICES.items():
        graded(picture.take(TAKEN), SHOWN).save(paths.content(f"server/img/{notice}.jpg"), quality=90, optimize=True)
