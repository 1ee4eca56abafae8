"""The glazed front of a shop, struck at the height of a zombie's fists."""
from assets.patterns._glass import cracked, paint

pattern = cracked("ShopWindow", 4.4, 4.2, rays=12, rings=(.86, .60, .36, .17), seed=3, struck=(.25, -.35), thick=.05)
paint(pattern)
pattern.write()
