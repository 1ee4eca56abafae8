"""The colours of skin, face, eyes and teeth, and where blood and dirt gather."""
import numpy as np

from ..materials import flat, lines, mix
from ..sdf import F, clouds, noise, step, vec
from .head import EYE

FRESH_BLOOD, OLD_BLOOD, SOAKED = vec(.36, .030, .024), vec(.13, .030, .024), vec(.72, .46, .37)
BRUISE, BONE = vec(.12, .07, .09), vec(.78, .70, .54)
DIRT, STAINED = vec(.20, .16, .11), vec(.66, .60, .47)


def complexion(p, look):
    base, decay = vec(*look.skin), F(look.decay)
    colour = flat(base, p.shape[1])
    colour = mix(colour, base * vec(.52, .45, .50), step(-.2, 1.1, clouds(p, .11, 71 + look.seed, 5)) * F(.8) * decay)
    colour = mix(colour, base * vec(1.12, 1.10, .86), step(.1, 1.3, clouds(p, .06, 75 + look.seed, 3)) * F(.55) * decay)
    veins = lines(p + noise(p, .018, 3) * F(.004), .055, .10, 77) * step(-.5, .6, noise(p, .14, 78))
    colour = mix(colour, vec(.14, .14, .20), veins * F(.6) * decay)
    sores = clouds(p, .04, 79 + look.seed)
    colour = mix(colour, vec(.34, .22, .18), step(.7, 1.5, sores) * F(.6) * decay)
    colour = mix(colour, OLD_BLOOD, step(1.6, 1.9, sores) * F(.7) * decay)
    return colour * (1 + noise(p, .004, 81) * (F(.015) + F(.03) * decay) + noise(p, .011, 82) * F(.04) * decay)


def meat(p):
    fibres = noise(p, .008, 121, (1, 1, 3))
    return mix(mix(flat(FRESH_BLOOD, p.shape[1]), vec(.62, .22, .17), step(.3, 1.5, fibres)), OLD_BLOOD, step(0, -1.3, fibres))


def soiled(colour, p, dirt, blood, seed):
    """Grime, and blood that soaks in, runs down and spatters; dirt and blood are amounts, 0..1."""
    colour = mix(colour, colour.mean(0, keepdims=True), np.minimum(dirt * F(.7), F(.25)))
    smears = clouds(p, .16, 111 + seed, 6, (1, 1, 1.8))
    colour = mix(colour, colour * STAINED[:, None], step(-.4, .7, smears) * np.minimum(dirt * F(2.2), 1))
    colour = mix(colour, DIRT, np.clip(dirt * (F(.3) + clouds(p, .09, 112 + seed, 5) * F(.45)), 0, .8))
    runs = noise(p, .016, 119, (1, 1, 12)) * F(.17)
    wet = blood * F(1.3) + (clouds(p, .07, 115 + seed, 5) * F(.22) + runs) * step(0, .25, blood)
    colour = mix(colour, colour * SOAKED[:, None], step(.25, .75, wet) * F(.85))
    spatter = step(1.9, 2.2, noise(p, .009, 120) + blood * F(1.3) + noise(p, .09, 122) * F(.35) - F(.6)) * step(0, .1, blood)
    colour = mix(colour, OLD_BLOOD * F(1.5), np.maximum(step(.64, .76, wet), spatter) * F(.88))
    unclotted = step(-.7, .6, clouds(p, .022, 123, 3, (1, 1, 3)))
    return mix(colour, FRESH_BLOOD, step(.8, 1.2, wet) * unclotted * F(.8))


def body_stains(colour, at):
    """Blood down the chest, round wounds and on the hands; dirt rising from the street."""
    bib = step(.19, 0, np.abs(at.p[0] - F(.02 * np.sin(at.seed)))) * step(1.05, 1.52, at.z) * step(.02, -.03, at.y)
    bib *= (F(.70) - F(.22) * step(1.44, 1.5, at.z)) * F(at.look.gorged)
    wiped = step(.5, 1.6, noise(at.p, .22, 124 + at.seed)) * F(.36)
    blood = np.maximum(np.maximum(bib, wiped), step(.65, 1.25, at.down_arm) * at.on_arm * F(.54))
    for wound in at.look.wounds:
        offset = at.p - vec(*wound.centre)[:, None]
        offset[2] *= np.where(offset[2] < 0, F(.4), F(1))
        blood = np.maximum(blood, step(wound.radius * 2.3, wound.radius * .6, np.sqrt((offset * offset).sum(0))) * F(.85))
    dirt = (step(.7, 0, at.z) * F(.4) + F(.44)) * F(.35 + .65 * at.look.decay)
    return soiled(colour, at.p, dirt, (blood + F(.07)) * F(at.look.blood), at.seed)


def head_stains(colour, at):
    """Blood from the mouth down the chin, and from whatever is torn."""
    chin = at.near((0, -.088, at.head.mouth_height - .020), .058, (1, 1, 1.15)) * F(.58 * at.look.gorged)
    socket = at.near((EYE[0], -.078, -.020), .024, (1, 1, 2)) * at.in_lost_eye * F(.9)
    blood = np.max([chin, socket, step(.010, 0, at.lips) * F(.5 * at.look.decay)], 0) + F(.05)
    return soiled(colour, at.world * F(1.8), F(.26 * at.look.decay), blood * F(at.look.blood), at.seed)


def body_skin(at):
    colour = complexion(at.p, at.look)
    for tip in at.anatomy.tips:
        nail = step(.02, .008, np.linalg.norm(at.half - tip[:, None], axis=0))
        colour = mix(colour, OLD_BLOOD, nail * F(.8 * at.look.decay))
    colour = colour * (1 - F(.15) * step(1.49, 1.56, at.z))
    colour = mix(colour, BRUISE, step(.022, .002, at.wound) * F(.8))
    inside = mix(meat(at.p) * F(.8), BONE, step(.5, .9, at.ribs) * at.in_rib_cage)
    colour = mix(body_stains(colour, at), inside, step(.003, -.002, at.wound))
    colour = mix(colour, meat(at.p) * F(1.1), step(-.005, -.002, at.stump))
    return mix(colour, BONE, step(.004, .012, at.stump))


def face_skin(at):
    face, decay = at.face, F(at.look.decay)
    # Paler than the body, since the face is what the player looks for.
    colour = complexion(at.world * F(1.5), at.look) * (1 + F(.18) * decay)
    colour = mix(colour, BRUISE, at.near(EYE + vec(-.002, -.008, -.002), .032, (1.05, 1, .85)) * (F(.08) + F(.86) * decay))
    colour = mix(colour, colour * vec(.62, .58, .62)[:, None], at.near((.052, -.055, -.056), .032) * F(max(-face.cheeks, 0)))
    nose_and_ears = np.maximum(at.near((0, -.106, -.036), .02), step(.070, .080, at.x))
    colour = mix(colour, colour * vec(1.02, .76, .72)[:, None], nose_and_ears * F(.55))
    colour = colour * (1 - F(.42) * at.wrinkles)
    colour = mix(colour, face.brows, _facial_hair(at))
    colour = mix(colour, face.lips, step(.0070, .0035, at.lips + step(.012, .032, at.x) * F(.004)) * F(.8))
    lid_rim = step(.0026, .0008, at.eye_slit) * step(.018, .014, np.abs(at.x - EYE[0])) * (at.y < -.06)
    colour = mix(colour, vec(.12, .07, .06) + vec(.18, -.02, -.01) * decay, lid_rim)
    colour = _gashed(head_stains(colour, at), at)
    holes = np.maximum(step(.003, .0005, at.head.nostril(at.half)), at.near(EYE, .024) * at.in_lost_eye)
    colour = mix(colour, vec(.05, .015, .015), holes)
    return mix(colour, meat(at.p) * (F(.12) + F(.5) * step(-.004, .004, at.arch[0])), step(.0008, -.0008, at.lips))


def _gashed(colour, at):
    """Bruised edges, trickles below them, raw flesh and, far enough in, bone."""
    below = np.max([step(.003, -.001, at.gash_above(drop)) * F(1 - drop / .07) for drop in np.arange(0, .06, .004)], 0)
    trickles = step(.75, .95, below + noise(at.p, .007, 84, (1, 1, 14)) * F(.3) * step(0, .2, below))
    colour = mix(colour, BRUISE * vec(2, 1, 1), step(.008, 0, at.gash) * F(.7))
    colour = mix(colour, FRESH_BLOOD * F(.7), trickles * F(.85))
    colour = mix(colour, meat(at.p * F(2)) * F(.8), step(.0006, -.0006, at.gash))
    bone = mix(flat(BONE, at.count), OLD_BLOOD, lines(at.p, .03, .12, 86))
    return mix(colour, bone, step(-.005, -.016, at.gash + clouds(at.p, .012, 85, 3) * F(.003)) * F(.85))


def _facial_hair(at):
    arch = at.z - F(.0205) + F(.005 * at.face.scowl) * step(.032, .008, at.x) + F(.005) * step(.040, .058, at.x)
    brows = step(.0048, .0018, np.abs(arch)) * step(.006, .012, at.x) * step(.058, .046, at.x) * (at.y < -.05)
    beard = step(-.040, -.058, at.z - F(.028) * step(.04, .066, at.x)) * step(.004, -.012, at.y) * F(at.face.beard)
    return np.clip((brows + beard) * (F(.66) + noise(at.p, .0018, 83, (1, 1, 2)) * F(.22)), 0, .92)


def eyes(at):
    from_pupil = np.hypot(at.x - EYE[0], at.z - F(.0003))
    colour = mix(flat((.76, .72, .62), at.count), vec(.58, .14, .10), step(.004, .011, from_pupil) * F(.15 + .7 * at.look.decay))
    colour = mix(colour, vec(*at.face.iris) * F(.55), step(.0066, .0058, from_pupil))
    colour = mix(colour, at.face.iris, step(.0057, .0047, from_pupil))
    pupil = .0025 - .0011 * at.look.decay
    colour = mix(colour, vec(.04, .04, .04), step(pupil + .0005, pupil - .0003, from_pupil) * F(1 - .3 * at.look.decay))
    return colour * (1 - F(.5) * step(-.0022, 0, at.eye_slit))


def eye_emission(at):
    """The eyes of the dead throw light back like a cat's: that is what shows first of one that comes out of the dark."""
    open_eye = step(.0012, -.0004, at.eye_slit) * step(.012, .005, np.abs(at.x - EYE[0])) * (at.y < -.06) * (1 - at.in_lost_eye)
    return flat(at.face.iris, at.count) * open_eye * F(at.look.decay)


def teeth(at):
    gap = step(.36, .48, np.abs(at.arch[1] % 1 - F(.5)))
    tartar = step(.002, .010, at.bite + noise(at.p, .008, 151) * F(.002))
    colour = mix(flat((.78, .70, .50), at.count), vec(.45, .30, .14), tartar * F(.7))
    colour = mix(colour, vec(.12, .04, .03), gap * F(.9))
    colour = mix(colour, vec(.36, .08, .08), step(.0080, .0095, at.bite + gap * F(.002)))
    colour = mix(colour, OLD_BLOOD * F(1.6), step(.3, 1.3, noise(at.p, .009, 152 + at.seed)) * F(.7 * at.look.blood))
    return colour * (F(.1) + F(.9) * step(-.005, -.001, at.arch[0])) * (1 - F(.5) * step(1.5, 4.5, np.abs(at.arch[1])))
