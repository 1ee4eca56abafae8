"""The hero's arms, stored once: whatever he holds brings their bones along and moves them."""
from kit import arms, bake, paths

bake.clear()
arms.make(paths.content("Models/Hero/Arms.glb"))
