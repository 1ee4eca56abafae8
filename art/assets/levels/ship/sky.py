"""The sky over the ship: a blood moon, low and large, over the last of the sea."""
import numpy as np

from kit import paths
from kit.level import skydome
from kit.level.atlas import image_of
from kit.level.tiles import clouds, mix, step

from assets.levels.ship._scenes import SCENES

RADIUS = 4.6                            # in degrees

folder, hour = next(iter(SCENES.items()))
x, y, z = hour.sun_direction
around, up = np.degrees(np.arctan2(-z, x)), np.degrees(np.arctan2(y, np.hypot(x, z)))
distance = np.hypot((skydome.AROUND - around) * np.cos(np.radians(up)), skydome.UP - up)
rows, columns = np.indices(distance.shape)
seas = clouds(9, 77, 5)[rows % 1024, columns % 1024]
shade = (.92 - .3 * (distance / RADIUS).clip(0, 1) ** 3) * (1 - .3 * step(-.1, 1.1, seas))
moon = np.multiply.outer(shade, (1.08, .36, .20))

sky = skydome.paint(hour)
veil = step(-3, 5, skydome.UP - up + RADIUS) * .35 + .65        # haze in front of its lower edge
outside = np.maximum(distance - RADIUS, 0)
sky += np.multiply.outer(np.exp(-outside / 3.2) * .6 + np.exp(-outside / 30), (.34, .08, .045))
sky = mix(sky, moon, step(RADIUS, RADIUS - .16, distance) * veil)
crests = step(.3, 1.6, clouds(40, 90, 3, .12)[rows * 6 % 1024, columns % 1024])
road = np.exp(-((skydome.AROUND - around) / 7) ** 2) * crests
sea = np.add(np.multiply.outer(road, (.8, .22, .13)), np.sqrt(np.multiply(hour.fog, 1.25)))
sky = mix(sky, sea, step(.1, -.15, skydome.UP))
for scene, hour in SCENES.items():
    image_of(sky).save(paths.content(f"{scene}/Sky_{hour.name}.jpg"), quality=90, subsampling=0)
