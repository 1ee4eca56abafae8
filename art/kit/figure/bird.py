"""Crows: a body, spread wings and folded ones, of which a clip shows either, and the poses of all of them."""
import numpy as np
from scipy.spatial.transform import Rotation

from ..materials import flat, mix
from ..sdf import F, Ball, Loft, noise, step, vec
from .beast import Beast, BeastPoints, Flesh
from .quadruped import skeleton
from .skeleton import SIDES

UP = 0, 0, 1
SKELETON = skeleton({
    "Pelvis": (None, (0, .04, .20)), "Neck": ("Pelvis", (0, -.075, .25)), "Head": ("Neck", (0, -.11, .31)),
    "Tail": ("Pelvis", (0, .085, .195)),
    "L UpperArm": ("Pelvis", (.035, -.05, .25)), "L Forearm": ("L UpperArm", (.125, -.02, .257)),
    "L Hand": ("L Forearm", (.235, -.06, .26)), "L Fold": ("Pelvis", (.030, -.02, .22)),
    "L Thigh": ("Pelvis", (.028, 0, .175)), "L Foot": ("L Thigh", (.032, -.02, .115)),
}, "Crow")
JOINTS = {name: position for name, (position, _) in SKELETON.bind_pose().items()}
HIDDEN = .01


class Plumage(Beast):
    """Black with a cold sheen, as wide as it is thin: nothing of it is a tube."""
    cell, occlusion_reach = .0024, .3
    joint_softness, joint_reach = .006, .03

    def __init__(self, flesh):
        super().__init__(SKELETON, flesh)

    def paint(self, at):
        barbs = 1 + noise(at.p, .006, 4, (.6, 4, 1)) * F(.25)
        return mix(flat((.060, .064, .076), at.count) * barbs, (.11, .13, .21), step(.2, 1.5, noise(at.p, .05, 6)) * F(.5))


class CrowBody(Plumage):
    bounds, triangles, rectangle = ((-.08, -.22, -.006), (.08, .27, .37)), (460,), (0, 512, 1024, 504)
    EYE = vec(.0235, -.130, .322)

    def __init__(self):
        trunk = Loft((0, .085, .195), (0, -.09, .25),
                     [(0, .018, .018), (.25, .040, .040), (.6, .050, .052), (.9, .040, .044), (1, .028, .032)], UP)
        tail = Loft((0, .06, .197), (0, .245, .175), [(0, .016, .007), (.4, .026, .006), (.9, .038, .005), (1, .030, .004)], UP)
        leg = Loft(JOINTS["L Thigh"] + vec(0, 0, .01), JOINTS["L Foot"], [(0, .019, .022), (.7, .012, .013), (1, .007, .007)])
        shank = Loft(JOINTS["L Foot"], (.032, .005, .012), [(0, .0060, .0060), (1, .0055, .0055)])
        toes = Loft((.032, .035, .006), (.032, -.050, .006), [(0, .006, .005), (.5, .012, .006), (1, .016, .004)], UP)
        super().__init__([
            Flesh("Pelvis", trunk), Flesh("Tail", tail, .006),
            Flesh("Neck", Loft((0, -.07, .25), (0, -.11, .31), [(0, .038, .040), (1, .027, .029)]), .02),
            Flesh("Head", Ball((0, -.118, .316), (.026, .033, .026)), .012),
            Flesh("Head", Loft((0, -.135, .313), (0, -.205, .302), [(0, .014, .014), (.5, .010, .011), (1, .003, .004)], UP),
                  .004),
            Flesh("L Thigh", leg, .012), Flesh("L Foot", shank, .003), Flesh("L Foot", toes, .003)])

    def paint(self, at):
        horn = np.maximum(step(-.147, -.152, at.y) * (at.z > .28), step(.11, .10, at.z))
        return mix(mix(super().paint(at), (.13, .125, .125), horn), (.62, .50, .36), self.eye(at))

    def eye(self, at):
        return step(.0050, .0038, np.linalg.norm(at.half - self.EYE[:, None], axis=0))

    def emission(self, p):
        return flat((.30, .22, .13), p.shape[1]) * self.eye(BeastPoints(self, p))


class CrowWings(Plumage):
    """The feathers of the hand part like fingers."""
    bounds, triangles, rectangle = ((-.50, -.10, .20), (.50, .14, .31)), (300,), (0, 0, 700, 504)

    def __init__(self):
        arm = [Flesh(f"L {bone}", Loft(JOINTS[f"L {bone}"], end, [(0, wide, .010), (1, wide * .8, .007)], UP), .01)
               for bone, end, wide in (("UpperArm", JOINTS["L Forearm"], .020), ("Forearm", JOINTS["L Hand"], .016),
                                       ("Hand", (.30, -.055, .26), .013))]
        vanes = [_vane("L UpperArm", (.035 + .024 * i, -.03, .252), (.040 + .026 * i, .092, .243), .018) for i in range(4)]
        vanes += [_vane("L Forearm", (.130 + .024 * i, -.03, .256), (.142 + .027 * i, .100 - .003 * i, .246), .018)
                  for i in range(5)]
        for i, angle in enumerate(np.radians((66, 50, 35, 20, 5))):
            root, length = vec(.240 + .014 * i, -.052, .26), (.150, .175, .195, .200, .180)[i]
            vanes.append(_vane("L Hand", root, root + vec(np.cos(angle), np.sin(angle), -.02) * F(length), .0155))
        super().__init__([*arm, *vanes])


class CrowFolds(Plumage):
    """Wings laid along the flanks, their tips over the tail."""
    bounds, triangles, rectangle = ((-.09, -.10, .12), (.09, .23, .29)), (90,), (708, 0, 316, 504)

    def __init__(self):
        wing = Loft((.043, -.075, .232), (.018, .205, .192),
                    [(0, .012, .020), (.2, .016, .046), (.5, .014, .042), (.8, .009, .020), (1, .005, .006)], UP)
        super().__init__([Flesh("L Fold", wing)])


def parts():
    return [CrowBody(), CrowWings(), CrowFolds()]


def add_clip(model, name, length, pose):
    """pose(phase): "at" moves the body, "flies" shows its spread wings, the bones turn by degrees about x, y and z."""
    times = np.linspace(0, length, round(length * 30) + 1)
    poses = [pose(time / length) for time in times]
    turns = {bone: Rotation.from_euler("xyz", [_turn(frame, bone) for frame in poses], degrees=True) for bone in SKELETON}
    model.pose_clip(name, times, JOINTS["Pelvis"] + np.array([frame.get("at", (0, 0, 0)) for frame in poses]), turns)
    flies = poses[0].get("flies", False)
    sizes = {f"{side} {bone}": 1 if shown else HIDDEN for side in SIDES
             for bone, shown in (("UpperArm", flies), ("Fold", not flies))}
    _scale(model, model.json["animations"][-1], sizes)


def _scale(model, clip, sizes):
    """Adds bones of a constant size to a clip."""
    clock = clip["samplers"][0]["input"]
    for bone, size in sizes.items():
        model.arrays.append(np.full((len(model.arrays[clock]), 3), size))
        clip["channels"].append({"sampler": len(clip["samplers"]), "target": {"node": model.bones[bone], "path": "scale"}})
        clip["samplers"].append({"input": clock, "output": len(model.arrays) - 1})


def _turn(pose, bone):
    """Poses give the left side; the right one is its mirror image."""
    x, y, z = pose.get(bone.removeprefix("L ").removeprefix("R "), (0, 0, 0))
    return (x, -y, -z) if bone.startswith("R ") else (x, y, z)


def _vane(bone, root, tip, wide):
    return Flesh(bone, Loft(root, tip, [(0, wide * .6, .0036), (.35, wide, .0036), (.85, wide * .8, .0030),
                                        (1, wide * .3, .0026)],
                            UP), .002)
