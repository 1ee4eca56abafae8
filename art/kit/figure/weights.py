"""Skinning weights. They follow from the anatomy, so that all three levels of detail bend alike."""
import numpy as np

from ..sdf import F, step
from .clothes import Skirt
from .skeleton import FOREARM, SIDES, UPPER_ARM

ELBOW = UPPER_ARM / (UPPER_ARM + FOREARM)


def _chain(names, handovers):
    """Shares along a row of bones, from the 0..1 step by which each takes over from the one before."""
    rest, shares = 1, {}
    for name, handover in zip(names, [*handovers, 0]):
        shares[name], rest = rest * (1 - handover), rest * handover
    return shares


def _back(at):
    """The neck bends only near its own axis: collars and shoulders stay with the chest."""
    in_neck = step(.045, .008, at.neck)
    level = at.z - F(.38) * at.y
    return _chain(("Pelvis", "Spine", "Spine1", "Neck", "Head"),
                  (step(.98, 1.14, at.z), step(1.14, 1.32, at.z), step(1.44, 1.52, level) * in_neck, step(1.515, 1.572, level)))


def of_body(at):
    """Bone -> weights, for BodyPoints."""
    skirts = [garment for garment in at.look.clothes if isinstance(garment, Skirt)]
    in_skirt = step(-.05, -.02, at.z - F(skirts[0].hem)) * step(.002, .012, at.leg) if skirts else F(0)
    arm = at.on_arm
    leg = step(.97, .80, at.z - F(.45) * (at.x - F(.09)) * step(.20, .12, at.x) + F(.25) * np.maximum(at.y, 0)) * (1 - arm)
    leg = leg * np.maximum(step(.10, .04, at.leg), np.maximum(in_skirt, at.z < .4))
    clavicle = step(.04, .15, at.x) * step(1.30, 1.42, at.z) * (1 - arm)
    weights = {name: share * (1 - arm - leg - clavicle) for name, share in _back(at).items()}
    arm_chain = _chain(("UpperArm", "Forearm", "Hand"),
                       (step(ELBOW - .08, ELBOW + .08, at.down_arm), step(.95, 1.04, at.down_arm)))
    leg_chain = _chain(("Thigh", "Calf", "Foot"), (step(.56, .44, at.z), step(.125, .065, at.z)))
    parting = F(.002) + F(.03) * step(.76, .86, at.z) + F(.10) * in_skirt
    for letter, side in SIDES.items():
        here = step(-parting, parting, at.p[0] * side)
        weights[f"{letter} Clavicle"] = clavicle * here
        weights.update({f"{letter} {name}": share * arm * here for name, share in arm_chain.items()})
        weights.update({f"{letter} {name}": share * leg * here for name, share in leg_chain.items()})
    return weights


def of_head(at):
    """Bone -> weights, for HeadPoints. Long hair comes to rest on the back."""
    below_mouth = F(at.head.mouth_height) - at.z + np.maximum(at.y + F(.06), 0) * F(.35)
    softness = F(.003) + F(.02) * step(.02, .05, at.x)
    jaw = step(-softness, softness, below_mouth) * step(.005, -.035, at.y) * step(.012, .006, at.skull)
    hanging = step(-.07, -.19, at.z) * step(.006, .02, at.skull) * F(.8)
    return {"Head": (1 - jaw) * (1 - hanging), "Jaw": jaw * (1 - hanging), "Spine1": hanging}
