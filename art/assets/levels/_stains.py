"""Stains on the uneven ground of hills and caves."""


def mark(site, x, z, mask, length, width, colour, yaw=0.0):
    """On the ground, however steep."""
    with site.at(x, float(site.ground.height(x, z)) + .1, z, yaw, pitch=90):
        site.decal(mask, length, width, colour, depth=1.5)


def strewn(site, place, stains, share):
    """So many on 100 square units."""
    (x0, x1), (z0, z1) = place.xs, place.zs
    for _ in range(round((x1 - x0) * (z1 - z0) * share / 100)):
        mask, length, width, colour = site.pick(stains)
        size = site.rng.uniform(.7, 1.35)
        mark(site, site.rng.uniform(x0, x1), site.rng.uniform(z0, z1), mask(site.rng), length * size, width * size, colour,
             site.rng.uniform(0, 360))
