"""The skies over the first town."""
from kit import paths, skydome
from kit.town.textures import image_of

from assets.town._hours import DUSK, NIGHT, SKIES

FIRES = (-3, 24, -82, 97, 172)

for hour in (DUSK, NIGHT):
    panorama = image_of(skydome.paint(SKIES[hour.name], hour.towards_sun, FIRES))
    panorama.save(paths.content(f"{hour.folder}/Sky_{hour.name}.jpg"), quality=93, subsampling=0)
