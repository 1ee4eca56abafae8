"""Turns a finished site into the files of a scene: model, collision, walk mesh, light maps, probes and atmosphere."""
from collections import defaultdict
from xml.sax.saxutils import quoteattr

import numpy as np

from .. import paths
from ..glb import GAME, Glb
from . import culling, grime, overlaps, walk
from .atlas import Textures, image_of
from .light import DRAFT, Baker
from .lightmap import Layout
from .model import ModelWriter, linear_tint
from .rays import triangles_of
from .site import area
from .skydome import LOWEST

BRIGHTEST = 4
LIGHT_MAP_QUALITY = 91                  # finer, and a second hour of the day takes more than 2 MB
SMALLEST_SOLID = .25
RAYS, PROBE_SPACING, LIGHT_MAP_SHARE = (32, 2, .6) if DRAFT else (192, .5, 1)


def publish(site, name, scenes, sprites, rooms, atlases=None, gloss=None, flight_heights=(), light_map_size=2048,
            flown_past=()):
    """Writes the level into the folder of the first scene, and its light into that of each.

    `scenes` maps folders to Hours. `sprites` are the level's own, `atlases` those that levels share, by the texture's name.
    For `rooms` and `gloss` see ModelWriter. Light probes stand on every storey, and at the `flight_heights`.
    Flights show the level from above its floors, and from the places in `flown_past`."""
    stem = f"{next(iter(scenes))}/{name}"
    walk_mesh = walk.surface(site)
    textures = Textures(site.faces, sprites, atlases or {})
    eyes = culling.eyes_of(site)[::4 if DRAFT else 1]
    seen_by_walkers = culling.seen_faces(site, eyes)
    seen = culling.seen_faces(site, np.vstack([culling.eyes_above(site), *flown_past]), seen_by_walkers)
    overlaps.refuse([face for face, is_seen in zip(site.faces, seen) if is_seen], DRAFT)
    _starve_unseen_charts(site, seen)
    layout = Layout(site.charts, round(light_map_size * LIGHT_MAP_SHARE))
    print(f"{len(walk_mesh[1])} walkable triangles, light map at scale {layout.scale:.2f}, {_variety(site)}")
    writer, faces = ModelWriter(textures, gloss or {}, rooms, eyes), list(layout.light_uvs())
    writer.add([face for face, is_seen in zip(faces, seen_by_walkers) if is_seen])
    writer.add([face for face, is_seen in zip(faces, seen & ~seen_by_walkers) if is_seen], only_from_above=True)
    writer.save(paths.content(f"{stem}.glb"))
    _write_collision(site, paths.content(f"{stem}_collision.glb"))
    _write_walk_mesh(walk_mesh, paths.content(f"{stem}_walk.glb"))

    baker = Baker(site, layout, lambda surface: textures.albedo(surface) * linear_tint(surface), list(scenes.values()), RAYS)
    _write_light(site, name, scenes, baker, layout, rooms, [*walk.storeys(site), *flight_heights])


def _variety(site):
    """What tells a place that was lived in from a bare one."""
    floor = sum(area(np.insert(each.outline, 1, 0, 1)) for each in site.floors)
    sprites = {face.surface.sprite for face in site.faces} - {None}
    return f"{len(site.decals) / floor * 100:.1f} decals on 100 square units of floor, {len(sprites)} different sprites"


def _starve_unseen_charts(site, seen):
    """They need no room in the light map."""
    start = 0
    for chart in site.charts:
        end = start + len(chart.faces)
        chart.density *= seen[start:end].any()
        start = end


def _write_collision(site, path):
    solids = defaultdict(list)
    for face in site.faces:
        if face.solid and area(face.points) > SMALLEST_SOLID:
            solids[face.surface.tag].append(face.points)
    glb = Glb(GAME)
    for tag, polygons in sorted(solids.items()):
        points, welded = np.unique(np.concatenate(polygons).round(3), axis=0, return_inverse=True)
        triangles = welded.ravel()[triangles_of(polygons)]
        triangles = triangles[[area(corners) > 1e-3 for corners in points[triangles]]]
        glb.node(tag, [glb.primitive(points, triangles)])
    glb.save(path)


def _write_walk_mesh(walk_mesh, path):
    glb = Glb(GAME)
    glb.node("Walk", [glb.primitive(*walk_mesh)])
    glb.save(path)


def _write_light(site, name, scenes, baker, layout, rooms, storeys):
    shades = grime.shades(site, baker.fine.points, baker.fine.normals)
    (x0, z0), (x1, z1) = walk.extent(site)
    xs, zs = (np.arange(low + PROBE_SPACING / 2, high, PROBE_SPACING) for low, high in ((x0, x1), (z0, z1)))
    probes = np.concatenate([baker.probes(xs, zs[::-1], storey) for storey in storeys], 1)
    walls = map(np.concatenate, zip(*map(baker.reflections, rooms)))
    for (folder, hour), (light, glow), probe, wall in zip(scenes.items(), baker.fine_light(), probes, walls):
        stem = paths.content(f"{folder}/{name}_{hour.name}")
        lit = light * shades
        by_day = np.clip(hour.daylight - 1, 0, 1) * .35         # when signs and windows are no brighter than the walls
        light_map = layout.image(baker.fine, np.where(glow.any(1, keepdims=True), glow + lit * by_day, lit))
        image_of(_encoded(light_map)).save(f"{stem}.jpg", quality=LIGHT_MAP_QUALITY, subsampling=0, progressive=True)
        image_of(_encoded(probe)).save(f"{stem}_probes.png")
        # They are so soft that half of their size shows all of it.
        image_of(np.dstack([_encoded(wall[..., :3]), wall[..., 3]])).reduce(2).save(f"{stem}_reflections.png", optimize=True)
        _write_atmosphere(f"{stem}_atmosphere.xml", f"{name}_{hour.name}", hour, (x0, z1, x1, z0), storeys)


def _encoded(light):
    """What is too bright is dimmed as a whole: cut off channel by channel, firelight would turn green."""
    return np.sqrt(np.maximum(light, 0) / np.maximum(light.max(-1, keepdims=True), BRIGHTEST))


def _write_atmosphere(path, stem, hour, probe_area, storeys):
    values = {
        "name": hour.name.capitalize(), "lightMap": stem, "reflectionMap": f"{stem}_reflections", "bakedRange": hour.exposure,
        "probes": f"{stem}_probes", "probeArea": probe_area, "probeHeights": storeys, "sunDirection": hour.sun_direction,
        "sun": hour.body_sun, "skyLight": hour.sky_light, "groundLight": hour.ground_light,
        "fog": hour.fog, "fogDensity": hour.fog_density}
    if hour.sky:
        values.update(sky=f"Sky_{hour.name}", skyBottom=LOWEST)
    texts = {key: value if isinstance(value, str) else " ".join(f"{number:.4g}" for number in np.ravel(value))
             for key, value in values.items()}
    attributes = "\n            ".join(f"{key}={quoteattr(text)}" for key, text in texts.items())
    with open(path, "w") as file:
        file.write(f"<!-- Written by the bake of the level. -->\n<Atmosphere {attributes}/>\n")
