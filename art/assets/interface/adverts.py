"""The house adverts: posters of real moments, in which nothing is written."""
from PIL import Image

from kit import paths
from kit.photographs import BRIDGE, CLEAVERS, DUSK, RUN, Extra, Shot, crowd, graded

TAKEN, SHOWN, SIGN, STRIP = (3200, 1800), (1600, 900), (192, 192), (960, 200)

# A flash that stays for as long as the picture takes.
FLASH = """
<Particles>
  <Emitter texture="Effects/glow" additive="true" burst="1" duration="3600" life="3600" loop="true" size="2.6"
           color="#ff903860"/>
  <Emitter texture="Effects/burst" frames="2 2" additive="true" burst="1" duration="3600" life="3600" loop="true" size="0.9"/>
  <Emitter rate="160" loop="true" prewarm="true" life="0.1 0.25" speed="6 14" spread="26" drag="3" texture="Effects/spark"
           additive="true" facing="Velocity" size="0.012 0.022" stretch="0.02"
           color="0 #fff6d8|0.35 #ffc050|0.8 #ff6a14|1 #ff400000"/>
</Particles>"""


def held(weapon, eye, yaw, rise):
    """A weapon that fires, as the hero sees it."""
    pose = (paths.ROOT / f"content/bundles/{weapon}/{weapon}_Hand.txt").read_text().split(",")
    return f"""
      <Object position="{' '.join(map(str, eye))}" rotation="{-rise} {yaw} 0">
        <Object position="{' '.join(pose[:3])}" rotation="{' '.join(pose[3:])}">
          <Model path="Hero/Arms"/> <Model path="bundles/{weapon}/{weapon}_Hand"/>
          <ClipPlayer clips="bundles/{weapon}/{weapon}_Hand" first="SHOOT" loops="SHOOT"/>
          <At name="muzzle"> <ParticleSystem path="Advert/Flash"/> </At>
        </Object>
      </Object>"""


HORDE = (94, 2.9, 1), 270, 3
RESCUE = '<Object template="Item/Others/helicopter_1" active="true" position="52 3.6 1.5" rotation="6 70 -4"/>'
POSTERS = {     # the shot, and the middle and height of its sign, in shares of the poster
    "butcher": (Shot(DUSK, (100, 1.8, .4), 269, 17, [
        Extra("ms_butcher", 8, 0, "ms_butcher/Walk", holds=CLEAVERS), Extra("mffat_vest", 11.5, -2.95, "FatWalk", .55),
        Extra("msman_jacket", 14, -5.2), *crowd(4, (15, 24), (-6, 6))]), (.5, .40, .36)),
    "gatling": (Shot(BRIDGE, *HORDE, crowd(14, (5, 22), (-4, 4), clips=RUN), held("Gatling", *HORDE) + RESCUE,
                     {"Particles/Advert/Flash.particles": FLASH.encode()}), (.58, .62, .56)),
    "sewer": (Shot("Sewer01", (124, -3.35, 36), 0, 15.5, [
        Extra("ms_spider", 6.8, 0, "ms_spider/Stab", height=-4.78)]), (.43, .53, .36)),
}


def cropped(picture, middle, size, height):
    """A part of that height around a point, both in shares of the picture."""
    high = height * picture.height
    wide = high * size[0] / size[1]
    left = min(max(middle[0] * picture.width - wide / 2, 0), picture.width - wide)
    top = min(max(middle[1] * picture.height - high / 2, 0), picture.height - high)
    return picture.resize(size, Image.LANCZOS, box=(left, top, left + wide, top + high))


def main(names=tuple(POSTERS)):
    for name in names:
        shot, (*middle, height) = POSTERS[name]
        picture = graded(shot.take(TAKEN), SHOWN)
        files = {"": picture, "_icon": cropped(picture, middle, SIGN, height)}
        if name == "gatling":
            files["_banner"] = cropped(picture, middle, STRIP, picture.width * STRIP[1] / STRIP[0] / picture.height)
        for ending, image in files.items():
            image.save(paths.content(f"server/img/advert_{name}{ending}.jpg"), quality=86, optimize=True)


if __name__ == "__main__":
    main()
