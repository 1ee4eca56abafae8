"""A wine bottle that somebody has emptied for a good cause."""
from assets.props._prop import write
from kit import bake, hard
from kit.finishes import CANVAS, GLASS, PLASTIC

bake.clear()
kit = hard.Kit("Bottle")
BODY = [(0, .030), (.004, .041), (.20, .041), (.225, .036), (.250, .022), (.270, .0155), (.325, .0145),
        (.326, .018), (.342, .018), (.344, .010)]
kit.lathe((0, 0, 0), (0, 0, 1), BODY, GLASS.tinted(.16, .42, .17), sides=14)
kit.lathe((0, 0, .055), (0, 0, 1), [(0, .0418), (.095, .0418)], CANVAS.tinted(.86, .80, .64), sides=14)
kit.lathe((0, 0, .275), (0, 0, 1), [(0, .0165), (.045, .0155)], PLASTIC.tinted(.55, .10, .08), sides=12)
write(kit, size=256, scale=2)
