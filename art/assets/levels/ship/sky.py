"""The sky over the ship: a blood moon, low and large, over the last of the sea, and the sun that follows it."""
import numpy as np

from kit import paths
from kit.level import skydome
from kit.level.atlas import image_of
from kit.level.tiles import clouds, mix, step

from assets.levels.ship._scenes import SCENES

RADIUS = 6.3                            # in degrees; what everybody remembers of this voyage
MOONLIGHT, SUNLIGHT = ((.34, .08, .045), (.8, .22, .13)), ((.44, .25, .08), (.9, .54, .27))    # round it, and on the sea


def distance_from(around, up):
    return np.hypot((skydome.AROUND - around) * np.cos(np.radians(up)), skydome.UP - up)


def moon(distance):
    rows, columns = np.indices(distance.shape)
    seas = clouds(9, 77, 5)[rows % 1024, columns % 1024]
    shade = (.92 - .3 * (distance / RADIUS).clip(0, 1) ** 3) * (1 - .3 * step(-.1, 1.1, seas))
    return np.multiply.outer(shade, (1.08, .36, .20))


def over_the_sea(hour):
    x, y, z = hour.sun_direction
    around, up = np.degrees(np.arctan2(-z, x)), np.degrees(np.arctan2(y, np.hypot(x, z)))
    is_day = hour.daylight > 0
    halo, on_water = SUNLIGHT if is_day else MOONLIGHT
    radius, distance = RADIUS * (.42 if is_day else 1), distance_from(around, up)
    sky = skydome.paint(hour)
    veil = step(-3, 5, skydome.UP - up + radius) * .35 + .65        # haze in front of its lower edge
    outside = np.maximum(distance - radius, 0)
    sky += np.multiply.outer(np.exp(-outside / 3.2) * .6 + np.exp(-outside / 14), halo)
    sky = mix(sky, (1.25, 1.12, .86) if is_day else moon(distance), step(radius, radius - .16, distance) * veil)
    rows, columns = np.indices(distance.shape)
    crests = step(.3, 1.6, clouds(40, 90, 3, .12)[rows * 6 % 1024, columns % 1024])
    road = np.exp(-((skydome.AROUND - around) / 7) ** 2) * crests
    sea = np.add(np.multiply.outer(road, on_water), np.sqrt(np.multiply(hour.fog, 1.25)))
    return mix(sky, sea, step(.1, -.15, skydome.UP))


night = over_the_sea(next(iter(SCENES.values())))
for scene, hour in SCENES.items():
    picture = over_the_sea(hour) if hour.daylight > 0 else night
    image_of(picture).save(paths.content(f"{scene}/Sky_{hour.name}.jpg"), quality=90, subsampling=0)
