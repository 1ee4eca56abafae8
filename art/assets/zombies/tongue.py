"""What grows from the chest of a reborn: a rope of muscle with a hooked mouth at its end."""
import numpy as np

from assets.zombies._tongue import JOINTS, SKELETON, STEP
from assets.zombies._zombie import save
from kit.figure import layout, model
from kit.figure.beast import Beast, Flesh
from kit.figure.flesh import BONE, OLD_BLOOD, meat
from kit.materials import flat, lines, mix
from kit.sdf import F, Ball, Loft, clouds, noise, step, vec

END = JOINTS * STEP


class Tongue(Beast):
    bounds, cell = ((-.10, -END - .16, -.10), (.10, .06, .11)), .0028
    triangles = (1500, 520, 180)
    rectangle = (0, 0, layout.TEXTURE_SIZE, 400)
    occlusion_reach = .4

    def __init__(self):
        rope = Loft((0, 0, 0), (0, -END, 0), [(-.03, .046, .046), (.2, .036, .032), (.55, .026, .022), (.85, .022, .020),
                                              (1, .030, .026)],
                    (0, 0, 1))
        mouth = Ball((0, -END - .02, 0), (.036, .050, .030))
        self.hooks = [Loft((x * .6, -END - .035, z * .6), (x, -END - .12, z),
                           [(0, .009, .009), (.6, .006, .006), (1, .0015, .0015)])
                      for x, z in ((.034, .018), (.030, -.026), (0, .038))]
        chain = ", ".join(["Root", *(f"Tongue{index}" for index in range(1, JOINTS + 1))])
        super().__init__(SKELETON, [Flesh(chain, rope), Flesh(f"Tongue{JOINTS}", mouth),
                                    *(Flesh(f"Tongue{JOINTS}", hook, .003) for hook in self.hooks)])

    def surface(self, at):
        rings = np.abs(noise(at.p, .030, 281, (3, .5, 3)))
        return at.body - (1 - rings) * F(.003)

    def paint(self, at):
        colour = mix(meat(at.p) * F(1.15), vec(.56, .34, .34), step(.1, 1.3, clouds(at.p, .05, 282)))
        colour = mix(colour, vec(.24, .10, .20), lines(at.p, .05, .12, 283, (1, 3, 1)) * F(.7))
        horn = step(.004, .0005, np.min([hook(at.half) for hook in self.hooks], 0)) * step(-END - .045, -END - .065, at.y)
        return mix(colour, mix(flat(BONE, at.count), OLD_BLOOD, step(0, 1, noise(at.p, .02, 284)) * F(.6)), horn)

    def chart(self, p):
        return (p[0] > 0).astype(int) + 2 * (p[1] < -END - .02)


if __name__ == "__main__":
    save(model.build([Tongue()], SKELETON, "tongue"), "tongue")
