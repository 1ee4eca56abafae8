"""Textures that move: the bulbs that run round the cinema's sign, and the water in a gutter."""
import numpy as np

from assets.effects._sheet import grid, noise, save
from kit.sdf import step

WIDTH, HEIGHT, FRAMES, GAP = 512, 128, 4, 22
WARM = np.array([1, .72, .34])


def bulbs():
    """Their places round the frame, in pixels."""
    margin = 14
    across = np.linspace(margin, WIDTH - margin, round((WIDTH - 2 * margin) / GAP) + 1)
    down = np.linspace(margin, HEIGHT - margin, round((HEIGHT - 2 * margin) / GAP) + 1)[1:-1]
    top, right = [(x, margin) for x in across], [(WIDTH - margin, y) for y in down]
    return top + right + [(x, HEIGHT - margin) for x in across[::-1]] + [(margin, y) for y in down[::-1]]


def running_lights(frame):
    y, x = np.mgrid[:HEIGHT, :WIDTH] + .5
    light = np.zeros((HEIGHT, WIDTH))
    for number, (at, below) in enumerate(bulbs()):
        distance = np.hypot(x - at, y - below)
        bright = (1, .5, .16, .06)[(frame - number) % FRAMES]
        light += bright * (step(5.5, 3.5, distance) + .55 * np.exp(-(distance / 7) ** 2))
    light = np.clip(light, 0, 1)
    return np.dstack([WARM ** (1.4 - light[..., None]), light])


def stream():
    """Foam and glints on running water. It repeats on all sides."""
    x, y = grid(256, 64)
    ripples = noise(x + noise(x, y, 3) * .03, y, 5)
    glints = step(.9, 2.2, ripples) * step(-.5, 1, noise(x, y, 8))
    return np.dstack([np.full((64, 256, 3), (.62, .74, .86)), .16 + .07 * ripples + .6 * glints])


save("marquee", [running_lights(frame) for frame in range(FRAMES)])
save("stream", [stream()])
