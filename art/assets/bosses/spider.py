"""The Spider: a man and a girl, sewn together at the ribs and grown into one belly, on eight limbs that were theirs."""
import numpy as np
from scipy.spatial.transform import Rotation

from assets.bosses._boss import laid_out, write_model
from kit.figure import quadruped
from kit.figure.beast import Beast, Flesh
from kit.figure.cloth import band
from kit.figure.flesh import BRUISE, OLD_BLOOD, complexion, soiled
from kit.figure.headwear import Hair
from kit.figure.look import Build, Face, Gash, Look
from kit.figure.part import Transplant
from kit.figure.person import HeadPart
from kit.materials import lines, mix
from kit.sdf import F, Ball, Loft, noise, step, vec

SCALE, HEAD_SIZE = 2.0, .92
SKULL = vec(0, .005, 1.605)             # of an average person
THREAD, NAIL = vec(.07, .05, .05), vec(.13, .09, .07)
# The limbs of the left side, from the front: hip, knee and where it stands.
LIMBS = [((.115, -.130, .445), (.330, -.360, .760), (.500, -.680, 0)), ((.130, -.045, .435), (.500, -.165, .800),
                                                                        (.900, -.290, 0)),
         ((.130, .050, .430), (.490, .175, .770), (.880, .280, 0)), ((.110, .140, .430), (.330, .390, .700), (.560, .740, 0))]

JOINTS = {
    "Pelvis": (None, (0, .16, .43)), "Spine": ("Pelvis", (0, .06, .44)), "Head": ("Spine", (0, -.29, .60)),
    "L Neck": ("Spine", (.090, -.14, .47)), "L Head": ("L Neck", (.132, -.30, .545)), "L Jaw": ("L Head", (.132, -.313, .574)),
    **{name: place for i, (hip, knee, _) in enumerate(LIMBS)
       for name, place in ((f"L Leg{i}", ("Pelvis" if i == 3 else "Spine", hip)), (f"L Shin{i}", (f"L Leg{i}", knee)))}}
SKELETON = quadruped.skeleton(JOINTS, "Bip001")


class Conjoined(Beast):
    bounds, cell = ((-.97, -.76, -.02), (.97, .82, .86)), .0052
    joint_softness = .010

    def __init__(self, look):
        self.look = look
        super().__init__(SKELETON, [*self._trunk(), *(piece for i in range(4) for piece in self._limb(i))])

    @staticmethod
    def _trunk():
        """Two starved chests side by side; behind them all that both have eaten."""
        chest = Loft((.040, .20, .43), (.088, -.15, .465), [(-.05, .066, .060), (.22, .064, .056, -.004), (.55, .082, .082),
                                                             (.82, .088, .084), (1, .062, .056)], (0, 0, 1))
        neck = Loft((.085, -.12, .470), (.130, -.292, .500), [(0, .046, .044), (.5, .036, .036), (1, .038, .040)], (0, 0, 1))
        belly = Loft((0, .16, .44), (0, .60, .50), [(-.05, .070, .060), (.20, .090, .080), (.55, .170, .150, .010),
                                                    (.85, .150, .135), (1, .080, .075)], (0, 0, 1), cap=.06)
        return [Flesh("Spine", chest), Flesh("Pelvis", belly, .05), Flesh("L Neck", neck, .035),
                Flesh("Spine", Ball((.125, -.105, .470), (.046, .055, .044)), .035)]

    @staticmethod
    def _limb(index):
        hip, knee, foot = (np.array(place, float) for place in LIMBS[index])
        thin = 1.0 if index in (0, 3) else .92
        upper = Loft(hip, knee, [(r, a * thin, b * thin) for r, a, b in ((-.04, .036, .036), (.30, .033, .036),
                                                                         (.75, .020, .021), (1, .022, .023))])
        lower = Loft(knee, foot, [(r, a * thin, b * thin) for r, a, b in ((0, .023, .024), (.16, .025, .028), (.55, .014, .015),
                                                                          (.86, .011, .011), (1, .0065, .0065))], cap=.004)
        ankle = knee + (foot - knee) * .84
        out = np.array((foot[0] - hip[0], foot[1] - hip[1], 0)) / np.hypot(foot[0] - hip[0], foot[1] - hip[1])
        across = np.array((-out[1], out[0], 0))
        toes = [Loft(ankle, ankle + out * a + across * b + (0, 0, -ankle[2] + .012), [(0, .0095, .0095), (.6, .0075, .0075),
                                                                                     (1, .0040, .0040)])
                for a, b in ((.085, .045), (.105, -.015), (.020, -.055))]
        return [Flesh(f"L Leg{index}", upper, .03), Flesh(f"L Shin{index}", lower, .010),
                Flesh(f"L Leg{index}", Ball(knee, .0275 * thin), .012), *(Flesh(f"L Shin{index}", toe, .008) for toe in toes)]

    def _ribs(self, at):
        return step(.36, .10, np.abs((at.y + F(.22) * np.abs(at.z - F(.44))) / F(.036) % 1 - F(.5)))

    def _chest(self, at):
        return step(.16, .08, at.y) * step(-.17, -.11, at.y) * at.belonging("Spine")

    def _seam(self, at):
        """0 on the line where the two were joined, and how far along it."""
        wander = at.p[0] + noise(at.p, .06, 451) * F(.006)
        return np.abs(wander), step(.30, .20, at.y) * step(-.17, -.12, at.y)

    def _stitches(self, at):
        off, along = self._seam(at)
        return band(at.y % F(.034), .017, .0034) * step(.034, .028, off) * along

    def surface(self, at):
        off, along = self._seam(at)
        back = step(.43, .47, at.z)
        vertebrae = step(.016, .004, np.abs(at.x - F(.052) + at.y * F(.14))) * back * step(.24, .16, at.y) * step(-.2, -.13,
                                                                                                                  at.y)
        field = at.body - self._ribs(at) * self._chest(at) * F(.0060)
        field -= vertebrae * (F(.55) + F(.45) * np.sin(at.y * F(180))) * F(.0085)
        field += step(.012, .001, off) * along * F(.0065) - self._stitches(at) * F(.0060)
        swollen = at.belonging("Pelvis") * step(.22, .34, at.y)
        return field - swollen * np.maximum(noise(at.p, .075, 452), 0) * F(.011)

    def paint(self, at):
        colour = complexion(at.p * F(1.5), self.look)
        swollen = step(.24, .44, at.y) * at.belonging("Pelvis")
        colour = mix(colour, vec(.56, .42, .40), swollen * F(.55))
        veins = lines(at.p + noise(at.p, .03, 453) * F(.008), .085, .12, 454)
        colour = mix(colour, vec(.22, .10, .17), veins * (F(.35) + swollen * F(.5)))
        on_limb = 1 - at.belonging("Pelvis", "Spine", "L Neck")
        colour = mix(colour, colour * vec(.44, .36, .38)[:, None], on_limb * step(.62, .16, at.z) * F(.9))
        colour = mix(colour, NAIL, on_limb * step(.075, .02, at.z) * F(.95))
        colour = colour * (1 - F(.28) * self._chest(at) * (1 - self._ribs(at)))
        off, along = self._seam(at)
        colour = mix(colour, BRUISE, step(.045, .008, off) * along * F(.6))
        colour = mix(colour, OLD_BLOOD, step(.012, .003, off) * along * F(.9))
        blood = np.maximum(step(.05, .01, off) * along * F(.5), F(.08)) + on_limb * step(.3, .05, at.z) * F(.4)
        colour = soiled(colour, at.p, F(.34), blood, self.look.seed)
        return mix(colour, THREAD, self._stitches(at) * F(.95))

    @staticmethod
    def texel_density(centre):
        """The trunk fills the view when it stands over the player."""
        return 1.25 if abs(centre[0]) < .2 and centre[2] > .3 else .9


def face(look, side, rectangle):
    """The head of one of the two; side: 1 for her on the left, -1 for him."""
    letter = "L" if side > 0 else "R"
    place = vec(*JOINTS["L Head"][1]) * vec(side, 1, 1)
    part = HeadPart(look)
    part.bounds = (-.15, -.22, 1.29), (.15, .19, 1.89)
    head = Transplant(part, place - SKULL * F(HEAD_SIZE), Rotation.identity(), HEAD_SIZE,
                      {"Head": f"{letter} Head", "Jaw": f"{letter} Jaw", "Spine1": f"{letter} Neck"}, rectangle)
    head.triangles = 2300, 560, 220
    return head


PALE = .74, .70, .68
GIRL = Look(
    skin=(.82, .79, .77), build=Build(neck=.85),
    face=Face(size=1.0, width=.93, length=.97, jaw=.86, chin=.9, brow=.6, nose=.75, cheeks=-.5, eyes_open=1.9, scowl=.3,
              mouth_width=1.25, gape=1.4, snarl=1.2, ears=.8, iris=(.95, .95, 1), lips=(.24, .05, .07),
              gashes=[Gash((.036, -.060), (.062, -.034), .004)]),
    clothes=[], headwear=[Hair((.035, .03, .035), thick=.008, fall=.155, locks=((-.030, .06), (.012, .03), (.048, .09)))],
    blood=.8, gorged=.9, decay=.75, seed=45)
MAN = Look(
    skin=PALE, build=Build(neck=1.0),
    face=Face(size=1.08, width=.94, length=1.14, jaw=1.0, chin=1.1, brow=1.5, nose=.0, cheeks=-1, eyes_open=1.5, scowl=1.5,
              mouth_width=1.3, gape=1.8, snarl=1.7, ears=.8, iris=(1, .92, .72),
              gashes=[Gash((-.045, .075), (.01, .03), .006)]),
    clothes=[], headwear=[Hair((.10, .09, .08), bald=.8, mange=.7)],
    blood=.9, gorged=.8, decay=1, seed=46)

if __name__ == "__main__":
    body = Conjoined(Look(skin=PALE, build=Build(), face=Face(), clothes=[], headwear=[], seed=47))
    write_model("ms_spider", [laid_out(body, (0, 0, 1024, 672), (7000, 2300, 1000)), face(GIRL, 1, (0, 680, 508, 344)),
                               face(MAN, -1, (516, 680, 508, 344))], SKELETON, SCALE)
