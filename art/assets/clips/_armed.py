"""Those who shoot back. The left hand keeps to the weapon, wherever the right one takes it."""
from assets.clips._errands import struck
from assets.people._hold import MACHINE_GUN, PISTOL, RIFLE, STANCE
from kit.figure.motion import cycle, keyed, pulse, wave

SHOT = .05


def breath(t):
    return dict(at=(.006 * wave(t), 0, .003 * wave(2 * t)), chest=(1 * wave(2 * t), 0, 0))


def moved(hold, aim, back=0.0, up=0.0, **more):
    """The weapon pushed back and up, with both hands on it."""
    return hold.both(aim.plus(grip_r=(0, -back, up, 0), **more))


def steady(hold, aim=None, sway=.004):
    aim = aim or hold.aim
    return lambda t: moved(hold, aim, up=sway * wave(2 * t), **breath(t))


def shot(hold, length, aim=None, back=.03, up=.03, chest=-3, **more):
    """Kicks at once, so that it can be cut short by the next one."""
    aim = aim or hold.aim
    kick = moved(hold, aim, back, up, chest=(chest, 0, -chest), head=(-chest / 2, 0, 0), **more)
    return keyed((0, hold.both(aim)), (SHOT, kick), (SHOT + (length - SHOT) * .4, hold.both(kick.towards(aim, .6))),
                 (length, hold.both(aim)))


# The pistol held low, ready to come up.
READY = PISTOL.both(STANCE.but(hips=(0, 0, -12), chest=(2, 0, 4), head=(-4, 0, 8), grip_r=(.05, .32, 1.09, 1),
                               elbow_r=(.8, -.6, -.6), wrist_r=(4, 20), elbow_l=(.8, -.6, -.6), wrist_l=(0, 10)))
# One hand on the wound, the pistol in the other.
BENT = STANCE.but(at=(.03, -.05, .84), hips=(14, -4, -18), spine=(10, -4, 4), chest=(10, -4, 6), neck=(-8, 0, 4),
                  head=(-14, 4, 6), knee=10, jaw=6, hand_l=(-.13, -.02, -.36), elbow_l=(1, -.3, -.2), wrist_l=(20, 30))
HURT_AIM = BENT.but(grip_r=(.10, .54, 1.14, 1), elbow_r=(.6, 0, -1), wrist_r=(-14, 20))
HURT_REST = BENT.plus(spine=(5, 0, 0), head=(8, 0, 0)).but(grip_r=(.20, .28, .92, 1), elbow_r=(1, -.5, -.4), wrist_r=(6, 20))

# The rifle across the chest.
PORT = RIFLE.both(STANCE.but(hips=(0, 0, -8), chest=(2, 0, 2), head=(-4, 0, 4), grip_r=(.15, .20, 1.04, 1), elbow_r=(1, -.8, -.3),
                             wrist_r=(-8, -30), elbow_l=(.6, -.3, -1), wrist_l=(10, -80)))


def one_handed(rest):
    def pose(t):
        gasp = wave(3 * t)
        return rest.plus(at=(.012 * wave(t), 0, .006 * gasp), chest=(2.5 * gasp, 0, 0), jaw=4 + 4 * gasp,
                         grip_r=(.010 * wave(t), 0, .014 * wave(2 * t), 0))
    return pose


def watch(hold, rest):
    """Looks about with the weapon in hand."""
    def pose(t):
        glance = pulse(t, .28, .09) - pulse(t, .72, .09)
        return hold.both(rest.plus(**{**breath(t), "neck": (0, 0, 10 * glance), "head": (0, 0, 24 * glance)}))
    return pose


def hurt_shot():
    kick = HURT_AIM.plus(at=(0, -.02, 0), chest=(-6, 0, -6), head=(-4, 0, 0), grip_r=(0, -.07, .09, 0), jaw=8)
    return keyed((0, HURT_AIM), (SHOT, kick), (.3, kick.towards(HURT_AIM, .5)), (.7, HURT_AIM))


def hurt_struck():
    reel = BENT.plus(at=(.03, -.12, -.10), hips=(6, 6, 10), chest=(8, 8, 10), head=(16, 8, 10), jaw=14).but(
        grip_r=(.26, .20, .90, 1), elbow_r=(1, -.5, -.4), wrist_r=(6, 20))
    return keyed((0, HURT_AIM), (.14, reel), (.7, reel.towards(HURT_REST, .4)), (1.3, HURT_REST), (2, HURT_AIM))


def reload_rifle():
    """Tips the weapon, lets the magazine fall, takes another from the vest and slaps it home."""
    tipped = RIFLE.aim.plus(hips=(0, 0, 8), chest=(2, 0, 6), neck=(4, 0, 0), head=(10, 0, -6)).but(
        grip_r=(.13, .20, 1.20, 1), elbow_r=(1, -.5, -.6), wrist_r=(-14, -50))
    at_well = RIFLE.both(tipped).plus(grip_l=(-.02, -.16, -.10, 0))
    pouch = tipped.but(grip_l=(.06, .17, 1.10, 1), elbow_l=(1, -.5, -.3), wrist_l=(20, 10))
    return keyed((0, RIFLE.aim), (.3, at_well), (.45, at_well.plus(grip_l=(.02, 0, -.12, 0))), (.8, pouch), (.95, pouch),
                 (1.25, at_well.plus(grip_l=(0, 0, -.05, 0))), (1.35, at_well), (1.5, at_well.plus(at=(0, -.01, 0))),
                 (2, RIFLE.aim))


def reload_machine_gun():
    """Hauls the box off, a new one on, and works the handle: three long seconds."""
    raised = MACHINE_GUN.aim.plus(hips=(2, 0, 10), chest=(5, 0, 6), neck=(8, 0, 0), head=(14, 0, -8)).but(
        grip_r=(.16, .10, 1.12, 1), elbow_r=(.8, -1, .1), wrist_r=(0, -10))
    at_box = MACHINE_GUN.both(raised).plus(grip_l=(.06, -.18, -.12, 0))
    hip = raised.but(grip_l=(.20, .04, .92, 1), elbow_l=(1, -.8, 0), wrist_l=(10, 10))
    handle = MACHINE_GUN.both(raised).plus(grip_l=(.02, -.16, .08, 0))
    return keyed((0, MACHINE_GUN.aim), (.35, at_box), (.6, at_box.plus(grip_l=(.10, 0, -.16, 0))), (1, hip), (1.2, hip),
                 (1.65, at_box.plus(grip_l=(.03, 0, -.05, 0))), (1.8, at_box), (2.15, handle),
                 (2.35, handle.plus(grip_l=(0, -.10, 0, 0))), (2.5, handle), (3, MACHINE_GUN.aim))


def pitched(degrees):
    """The rifle aimed above or below the horizon: the back bends, arms and head go along."""
    up, ahead = .0085 * degrees, -.0016 * abs(degrees)
    return RIFLE.both(RIFLE.aim.plus(spine=(-.35 * degrees, 0, 0), chest=(-.45 * degrees, 0, 0), head=(-.1 * degrees, 0, 0),
                                     grip_r=(0, ahead, .55 * up, 0)))


CLIPS = {
    "PistolRest": cycle(6, watch(PISTOL, READY)),
    "PistolAim": cycle(3, steady(PISTOL)),
    "PistolShot": shot(PISTOL, .5, up=.06),
    "PistolFlinch": struck(READY, PISTOL.both),
    "HurtRest": cycle(3, one_handed(HURT_REST)),
    "HurtAim": cycle(3, one_handed(HURT_AIM)),
    "HurtShot": hurt_shot(),
    "HurtFlinch": hurt_struck(),
    "GunRest": cycle(6, watch(MACHINE_GUN, MACHINE_GUN.aim.plus(hips=(0, 0, 8), chest=(0, 0, 4)))),
    "GunShot": shot(MACHINE_GUN, .3, back=.022, up=.006, chest=-1.5),
    "GunFlinch": struck(MACHINE_GUN.aim, MACHINE_GUN.both),
    "GunReload": reload_machine_gun(),
    "RifleRest": cycle(6, watch(RIFLE, PORT)),
    "RifleAim": cycle(3, steady(RIFLE)),
    "RifleUp": cycle(3, steady(RIFLE, pitched(30))),
    "RifleDown": cycle(3, steady(RIFLE, pitched(-30))),
    "RifleShot": shot(RIFLE, .3, back=.035, up=.010),
    "RifleReload": reload_rifle(),
}
