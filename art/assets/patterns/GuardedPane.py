"""The window that the hero defends."""
from assets.patterns._glass import cracked, paint

pattern = cracked("GuardedPane", 6, 5, rays=16, rings=(.89, .60, .30), seed=5, struck=(-.3, -.2), thick=.06)
paint(pattern, dust=.4, body=.26)
pattern.write()
