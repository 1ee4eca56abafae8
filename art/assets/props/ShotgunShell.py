"""A shotgun's hull. The origin is its middle."""
from assets.props._prop import write
from kit import bake, hard
from kit.gun.magazines import shotgun_shell

bake.clear()
kit = hard.Kit("ShotgunShell")
shotgun_shell(kit, (0, .03, 0), (0, -1, 0))
write(kit, size=128, scale=1)
