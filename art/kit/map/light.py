"""The light of a map: a low sun or moon, the sky, and the place's own lamps, all with their shadows; then the air between."""
from dataclasses import dataclass

import numpy as np
from scipy.ndimage import gaussian_filter

from ..level.site import normalized
from ..level.tiles import step
from .survey import in_strips
from .view import MIDDLE, WIDTH

SKY_RAYS, SKY_REACH = 10, 60
FAINTEST = .02
OFF_GROUND = .05


@dataclass(frozen=True)
class Weather:
    sky: tuple                          # from above
    ground: tuple                       # thrown back from below
    air: tuple                          # the colour of mist and smoke
    sun: tuple = (0, 0, 0)
    sun_direction: tuple = (0, 1, 0)    # towards it
    mist: float = 0.0                   # how thick the air is at the ground
    mist_height: float = 14.0
    lamps: float = 1.0                  # how much they tell
    fog_bank: tuple = ()                # x, z on its edge, x, z of the way in, and the units in which it grows thick
    horizon: tuple = (0, 0, 0)          # the low sky that water mirrors
    waves: float = .08


def _sunlight(survey, weather, origins, normals):
    direction = normalized(np.array(weather.sun_direction, float)).astype("f4")
    strength = np.maximum(normals @ direction, 0) * any(weather.sun)
    lit = np.flatnonzero(strength)
    strength[lit] *= survey.tracer.is_clear(origins[lit], np.tile(direction, (len(lit), 1)), np.inf)
    return np.outer(strength, weather.sun)


def _skylight(survey, weather, origins, normals, rng):
    turn, height = rng.uniform((0, -1), (2 * np.pi, 1), (len(origins), SKY_RAYS, 2)).astype("f4").transpose(2, 0, 1)
    across = np.sqrt(1 - height ** 2)
    rays = np.stack([np.cos(turn) * across, height, np.sin(turn) * across], 2) + normals[:, None]
    clear = survey.tracer.is_clear(np.repeat(origins, SKY_RAYS, 0), rays.reshape(-1, 3), SKY_REACH).reshape(-1, SKY_RAYS)
    up = np.clip(rays[..., 1] * .5 + .5, 0, 1)
    return np.outer((clear * up).mean(1), weather.sky) + np.outer((clear * (1 - up)).mean(1), weather.ground)


def _lamplight(survey, lamp, power, places, normals):
    offsets = lamp.position.astype("f4") - places
    squares = np.einsum("ij,ij->i", offsets, offsets)
    near = np.flatnonzero(squares < power / FAINTEST)
    offsets, distance = offsets[near], np.sqrt(squares[near]) + 1e-4
    fraction = np.einsum("ij,ij->i", offsets, normals[near]) / distance / (distance ** 2 + 2)
    if lamp.aim is not None:
        fraction *= step(*np.cos(np.radians((lamp.cone, lamp.cone * .45))), -(offsets @ lamp.aim) / distance)
    lit = fraction * power > FAINTEST
    near, fraction, offsets = near[lit], fraction[lit], offsets[lit]
    clear = survey.tracer.is_clear(places[near] + normals[near] * OFF_GROUND, offsets, .97) if len(near) else 1
    return near, np.outer((fraction * power - FAINTEST) * clear, lamp.colour)


def light(survey, weather):
    """What falls on each pixel, without the colour of the thing itself."""
    fallen = np.zeros_like(survey.places)
    soft = np.zeros_like(survey.places)

    def shine(strip):
        places, normals = (buffer[strip].reshape(-1, 3) for buffer in (survey.places, survey.normals))
        origins = places + normals * OFF_GROUND
        result = _sunlight(survey, weather, origins, normals)
        low, high = places.min(0), places.max(0)
        for lamp in survey.site.lamps:
            power = lamp.power * weather.lamps
            if ((np.clip(lamp.position, low, high) - lamp.position) ** 2).sum() < power / FAINTEST:
                near, strength = _lamplight(survey, lamp, power, places, normals)
                result[near] += strength
        fallen[strip] = result.reshape(fallen[strip].shape)
        grainy = _skylight(survey, weather, origins, normals, np.random.default_rng(strip.start))
        soft[strip] = grainy.reshape(soft[strip].shape)

    in_strips(shine, survey.size[1])
    return fallen + smoothed(survey, soft)


def smoothed(survey, soft):
    """Blurs what chance made grainy, but not across edges: a few passes that trust only neighbours in the same plane."""
    for spacing in (1, 2, 4):
        total, weights = soft.copy(), np.ones(soft.shape[:2], "f4")
        for down, across in ((0, 1), (0, -1), (1, 0), (-1, 0), (1, 1), (-1, -1), (1, -1), (-1, 1)):
            def moved(buffer):
                return np.roll(buffer, (down * spacing, across * spacing), (0, 1))
            off_plane = np.abs(((moved(survey.places) - survey.places) * survey.normals).sum(2))
            weight = np.exp(-off_plane * 4) * np.maximum((moved(survey.normals) * survey.normals).sum(2), 0) ** 8
            total += moved(soft) * weight[..., None]
            weights += weight
        soft = total / weights[..., None]
    return soft


def lit(survey, weather):
    """The finished picture, before it is inked."""
    image = survey.colours * light(survey, weather) + survey.glow * weather.lamps
    if survey.is_water.any():
        image[survey.is_water] = _mirrored(survey, weather, image)
    return in_air(survey, weather, image)


def _waves(places, height):
    """The normals of choppy water."""
    normals, rng = np.tile(np.array((0, 1, 0), "f4"), (len(places), 1)), np.random.default_rng(5)
    for length in 1.1 * 1.31 ** np.arange(11):
        turn, phase = rng.uniform(-1.3, 1.3), rng.random() * 6
        along = places[:, 0] * np.sin(turn) + places[:, 2] * np.cos(turn)
        bent = np.sin((places[:, 0] * np.cos(turn) - places[:, 2] * np.sin(turn)) / length / rng.uniform(2, 4) + phase)
        slope = np.cos(along * 2 * np.pi / length + phase + bent * 1.6) * height * .8
        normals[:, 0] += slope * np.sin(turn)
        normals[:, 2] += slope * np.cos(turn)
    return normals / np.linalg.norm(normals, axis=1, keepdims=True)


def _mirrored(survey, weather, image):
    """What water shows: the shores as far as they are in the picture, and else the sky."""
    places = survey.places[survey.is_water]
    seen = places - survey.view.eye.astype("f4")
    seen /= np.linalg.norm(seen, axis=1, keepdims=True)
    normals = _waves(places, weather.waves)
    rays = seen - 2 * (seen * normals).sum(1, keepdims=True) * normals
    rays[:, 1] = np.abs(rays[:, 1]) + .02
    rays /= np.linalg.norm(rays, axis=1, keepdims=True)
    sky = np.array(weather.sky, "f4") * .35 + np.outer(np.clip(1 - rays[:, 1], 0, 1) ** 3, weather.horizon)
    sun = np.maximum(rays @ normalized(np.array(weather.sun_direction, float)).astype("f4"), 0) ** 1500
    sky += np.outer(sun, weather.sun) * 1.7
    triangle, _, distance = survey.tracer.first_hits(places + (0, OFF_GROUND, 0), rays)
    x, y = survey.view.point(np.where(triangle[:, None] >= 0, places + rays * np.minimum(distance, 1e4)[:, None], places))
    scale = survey.size[0] / WIDTH
    columns = np.clip((x - MIDDLE + WIDTH / 2) * scale, 0, survey.size[0] - 1).astype(int)
    rows = np.clip(survey.size[1] / 2 - y * scale, 0, survey.size[1] - 1).astype(int)
    shown = np.where(triangle[:, None] >= 0, image[rows, columns], sky)
    facing = np.clip(-(seen * normals).sum(1, keepdims=True), 0, 1)
    share = .12 + .88 * (1 - facing) ** 2
    crests = np.clip(1 + normals[:, :1] * .16 / weather.waves + normals[:, 2:] * .10 / weather.waves, .4, 1.8)
    return image[survey.is_water] * (1 - share) * .6 * crests + shown * share * (.5 + .5 * crests)


def in_air(survey, weather, image):
    """Mist lies on the ground, and catches the lamps. What it hides needs no outline either."""
    places = survey.places
    thickness = weather.mist * np.exp(-np.clip(places[..., 1], 0, None) / weather.mist_height)
    if weather.fog_bank:
        x, z, way_x, way_z, length = weather.fog_bank
        inside = (places[..., 0] - x) * way_x + (places[..., 2] - z) * way_z
        thickness += np.clip(inside / length, 0, None) * np.exp(-np.clip(places[..., 1] - 8, 0, None) / 30)
    survey.hidden = 1 - np.exp(-thickness)
    around = gaussian_filter(image, (survey.size[0] / 50,) * 2 + (0,)) * .5
    return image + (around + np.array(weather.air, "f4") - image) * survey.hidden[..., None]
