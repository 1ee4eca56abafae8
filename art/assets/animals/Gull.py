"""A gull: a crow's body in white and grey. It moves by the crow's clips, and flies in flocks that are seen across the sea."""
import numpy as np

from kit.figure import bird, model
from kit.materials import flat, mix
from kit.paths import content
from kit.sdf import F, noise, step

WHITE, GREY, BLACK, HORN = (.72, .72, .70), (.36, .40, .45), (.05, .05, .06), (.80, .46, .06)


def plumage(at, colour):
    return flat(colour, at.count) * (1 + noise(at.p, .006, 4, (.6, 4, 1)) * F(.08))


class GullBody(bird.CrowBody):
    triangles = 200,

    def paint(self, at):
        horn = np.maximum(step(-.147, -.152, at.y) * (at.z > .28), step(.13, .12, at.z))
        return mix(mix(plumage(at, WHITE), HORN, horn), BLACK, self.eye(at))


class GullWings(bird.CrowWings):
    triangles = 110,

    def paint(self, at):
        return mix(plumage(at, GREY), BLACK, step(.36, .40, np.abs(at.p[0])))


class GullFolds(bird.CrowFolds):
    triangles = 34,

    def paint(self, at):
        return mix(plumage(at, GREY), BLACK, step(.15, .18, at.y))


model.build([GullBody(), GullWings(), GullFolds()], bird.SKELETON, "gull", coarser=2).save(content("Models/Animals/Gull.glb"))
