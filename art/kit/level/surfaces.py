"""What a face can be made of: a repeating tile or a sprite from an atlas, tinted, and perhaps shining."""
from dataclasses import dataclass, replace

STONE_TAG, METAL_TAG, GLASS_TAG = "SceneCollider", "SceneColliderMetal", "SceneColliderGlass"


@dataclass(frozen=True)
class Surface:
    texture: str
    tag: str = STONE_TAG
    sprite: str = None
    tint: tuple = (1, 1, 1)
    glow: tuple = None                  # stands in the light map in place of the light that falls on it

    def tinted(self, *tint):
        """Darkened by one factor, or by one each for red, green and blue."""
        factors = tint * 3 if len(tint) == 1 else tint
        return replace(self, tint=tuple(own * factor for own, factor in zip(self.tint, factors)))

    def shining(self, strength, colour=(1, 1, 1)):
        return replace(self, glow=tuple(strength * part for part in colour))


def sprite(name, tag=STONE_TAG):
    return Surface("details", tag, name)


ASPHALT = Surface("asphalt")
PAVING = Surface("paving")
SETTS = Surface("setts")
BRICK = Surface("brick")
PLASTER = Surface("plaster")
EARTH = Surface("earth")
WATER = Surface("water")
CONCRETE = Surface("concrete")
GLAZED = Surface("glazed")
PANELS = Surface("panels")
PLANKS = Surface("planks")
CLOTH = Surface("cloth")
METAL = Surface("painted_metal", METAL_TAG)
CORRUGATED = Surface("corrugated", METAL_TAG)
IRON = METAL.tinted(.30, .31, .33)
BULB = sprite("white", GLASS_TAG)

SODIUM = (1, .52, .18)
TUNGSTEN = (1, .62, .30)
FLAME = (1, .36, .08)
FLUORESCENT = (.62, 1, .88)
FLOODLIGHT = (.85, .93, 1)
EXIT_GREEN = (.3, 1, .6)
NEON_RED = (1, .10, .07)
