"""What makes one figure differ from another. Factors are 1 for an average man; colours are display RGB, 0..1."""
from dataclasses import dataclass, field


@dataclass
class Build:
    limbs: float = 1
    waist: float = 1
    shoulders: float = 1
    hips: float = 1
    neck: float = 1
    hands: float = 1
    belly: float = 0
    bust: float = 0
    bony: float = 0
    arms_out: float = 0


@dataclass
class Gash:
    """A cut across the face from one (left, up) to another, in metres from between the eyes. A wide one bares the skull."""
    start: tuple
    end: tuple
    width: float = .003


@dataclass
class Face:
    size: float = 1.08
    width: float = 1
    length: float = 1
    jaw: float = 1
    chin: float = 1
    brow: float = 1
    nose: float = 1         # 0 leaves the bare opening of the skull
    nose_width: float = 1
    hook: float = 0
    ears: float = 1
    cheeks: float = -.6     # -1 hollow, 1 jowls
    eyes_open: float = 1
    scowl: float = 1
    mouth_width: float = 1
    gape: float = 1
    snarl: float = 1        # how far the lips are drawn back from the teeth
    wry: float = 0          # the jaw hangs to the left (1) or right (-1), and that eye droops
    gashes: tuple = ()
    torn_cheek: int = 0     # 1 left, -1 right
    lost_eye: int = 0
    beard: float = 0
    lips: tuple = (.27, .15, .17)
    iris: tuple = (.86, .84, .62)
    brows: tuple = (.12, .10, .08)


@dataclass
class Wound:
    """A hole in the body, in the bind pose; large ones in the chest show the ribs."""
    centre: tuple
    radius: float


@dataclass
class Look:
    skin: tuple
    build: Build
    face: Face
    clothes: list
    headwear: list
    wounds: tuple = ()
    proportions: dict = field(default_factory=dict)     # Stretch by bone
    blood: float = 1
    gorged: float = 1       # how much of a meal has run down chin and chest
    decay: float = 1        # 0 for the living
    seed: int = 0
