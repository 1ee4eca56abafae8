"""A red hat with a rim of fur. Its tip has fallen to one side."""
import numpy as np

from assets.props._hat import Hat, cloth, ring
from kit.finishes import Finish

FUR = Finish((.86, .85, .80), (.95, .95, .92), .95, wear=0, dirt=.45, streaks=.14, relief=.0004)
RED = cloth(.52, .035, .03)
chance = np.random.default_rng(3)

hat = Hat("ChristmasHat")
hat.shape([ring(height, spread, ruffle=chance.uniform(-.002, .003, 28)) for height, spread in (
    (.004, .90), (-.010, 1.02), (-.006, 1.15), (.012, 1.20), (.030, 1.17), (.042, 1.05), (.040, .92))], FUR)
hat.shape([ring(.030, 1.02), ring(.070, .98, (.002, .004)), ring(.108, .84, (.008, .010), .15), ring(.140, .64, (.022, .016), .5),
           ring(.156, .44, (.050, .022), 1.2), ring(.146, .32, (.082, .026), 2.6), ring(.118, .20, (.106, .028), 3.2),
           ring(.090, .10, (.118, .030), 3)], RED)
ball = [(.062, .05), (.066, .20), (.076, .29), (.088, .27), (.096, .16), (.099, .03)]
hat.shape([ring(height - .012, spread, (.122, .030), ruffle=chance.uniform(-.002, .002, 28)) for height, spread in ball], FUR)
hat.write()
