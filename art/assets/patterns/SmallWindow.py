"""A small window, as in a house or a car. Nothing of it stays."""
from assets.patterns._glass import cracked, paint

pattern = cracked("SmallWindow", 2.2, 1.5, rays=8, rings=(.62, .27), seed=2, struck=(.15, .05), thick=.04, canBorderBreak=True)
paint(pattern, size=128, dust=.4)
pattern.write()
