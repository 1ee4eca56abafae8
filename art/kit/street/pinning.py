"""Small print on walls that face -z."""
from ..level.surfaces import sprite


def pinned(site, names, x=0.0, y=1.9, pitch=1.15, out=.04):
    """Papers side by side, none of them straight."""
    with site.detail(6, solid=False):
        for number, name in enumerate(names):
            with site.at(x + (number - (len(names) - 1) / 2) * pitch, y + site.rng.uniform(-.14, .14), -out - number * .006,
                         roll=site.rng.normal() * 3):
                site.panel(-.46, .46, 0, 1.22, 0, sprite(name))
