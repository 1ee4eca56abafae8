"""The bones of the tongue: a chain that points ahead."""
from kit.figure.skeleton import Skeleton

JOINTS, STEP = 8, .115

SKELETON = Skeleton("Tongue")
SKELETON.add("Root", None, (0, 0, 0))
for index in range(1, JOINTS + 1):
    SKELETON.add(f"Tongue{index}", f"Tongue{index - 1}" if index > 1 else "Root", (0, -STEP, 0))
