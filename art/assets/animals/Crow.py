"""A crow with its clips. Flocks are drawn as one mesh, so it has a single level of detail."""
from kit.figure import bird, model
from kit.figure.motion import pulse, wave
from kit.paths import content

LEGS_BACK = {"Thigh": (78, 0, 0), "Foot": (18, 0, 0)}


def idle(t):
    """Looks about in jerks, pecks once, and flicks its tail."""
    left, right, peck = pulse(t, .16, .07), pulse(t, .42, .08), pulse(t, .72, .05)
    return {"Pelvis": (26 * peck + 1.5 * wave(2 * t), 0, 0), "Neck": (34 * peck, 0, 24 * left - 18 * right),
            "Head": (14 * peck, 12 * right, 38 * left - 34 * right), "Tail": (-16 * pulse(t, .9, .03) - 6 * peck, 0, 0),
            "Thigh": (-26 * peck - 1.5 * wave(2 * t), 0, 0)}


def aloft(t, **bones):
    return {"flies": True, "Pelvis": (15, 0, 0), "Neck": (26, 0, 0), "Head": (-30, 0, 0), **LEGS_BACK, **bones}


def flap(t):
    """The hand trails the arm, and the wing is drawn in on its way up."""
    lifted, drawn_in = wave(t, .25), max(-wave(t), 0)
    return aloft(t, at=(0, 0, -.022 * wave(t, .2)), UpperArm=(0, -10 - 42 * lifted, 12 * drawn_in),
                 Forearm=(0, -22 * wave(t, .08), -16 * drawn_in), Hand=(0, -26 * wave(t, -.02), 26 * drawn_in))


def soar(t):
    sway = wave(t)
    return aloft(t, at=(0, 0, .006 * sway), UpperArm=(0, -9 - 2 * sway, 0), Forearm=(0, 3, 0), Hand=(0, -9 - 3 * sway, 4),
                 Tail=(2 * wave(t, .3), 5 * wave(t, .1), 0))


crow = model.build(bird.parts(), bird.SKELETON, "crow", coarser=2)
for name, length, pose in (("CrowIdle", 4.4, idle), ("CrowFlap", .46, flap), ("CrowSoar", 2.6, soar)):
    bird.add_clip(crow, name, length, pose)
crow.save(content("Models/Animals/Crow.glb"))
