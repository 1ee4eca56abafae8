"""Salvaged boards, nailed across whatever stands behind them."""
from assets.props._prop import TIMBER_ACROSS
from kit.finishes import RUST


def board(kit, chance, length, y, z, slope, x=0):
    """A board along x with splintered ends and nails, its back at y."""
    half, width = length / 2, chance.uniform(.09, .12)
    end = [(half - chance.uniform(0, .09), width * share) for share in (-1, -.3, .3, 1)]
    start = [(-half + chance.uniform(0, .09), width * share) for share in (1, .3, -.3, -1)]
    pieces = [kit.rail(end + start, y - .035, y, TIMBER_ACROSS.shaded(chance.uniform(.7, 1.15)), bevel=0)]
    for along in (-half + .2, half - .2):
        pieces += [kit.tube((along, y, up), (along, y - .042, up), .011, RUST, bevel=0, sides=5) for up in (-.045, .045)]
    for piece in pieces:
        piece.move((x, 0, z), (0, slope, 0))
