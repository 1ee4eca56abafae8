"""Takes docs/levels.jpg anew: four views of each place, from the places that its PLACES.md names.

    /usr/bin/python3 art/sheet/levels.py
"""
import os
import sys
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

from PIL import Image

ROOT = Path(__file__).resolve().parents[2]
sys.path.insert(0, str(ROOT / "art"))

from kit.photographs import game  # noqa: E402
from sheet.views import photograph, places  # noqa: E402

SIZE, GAP, COLUMNS = (480, 270), 4, 4
VIEWS = (
    ("city01", ("City01Night", 0, 2), ("City01Day", 5, 11)), ("city02", ("City02Night", 0, 1)), ("city03", ("City03Fog", 0, 2)),
    ("city05", ("City05", 1, 4)), ("prison", ("PrisonOutside01Day", 1, 3), ("PrisonOutside01Night", 1, 3)),
    ("practice", ("Practice01", 0, 1)), ("sewer", ("Sewer01", 0, 4, 6), ("Sewer01Dark", 0)),
    ("laboratory", ("Laboratory01", 2, 5, 8), ("Laboratory01Dark", 6)), ("subway", ("Subway01", 0, 2, 4), ("Subway01Dark", 7)),
    ("ship", ("Ship01", 0, 5), ("Ship01Dark", 8), ("Ship01Dawn", 10)), ("island", ("Island01", 0, 2), ("Island01Evening", 8, 11)),
    ("mine", ("Mine01", 0, 3), ("Mine01Night", 6, 9)))


def views():
    for level, *scenes in VIEWS:
        known = [*places((ROOT / "art/assets/levels" / level / "PLACES.md").read_text())]
        yield from ((scene, *known[number], None) for scene, *numbers in scenes for number in numbers)


def main():
    game()
    with ThreadPoolExecutor(int(os.environ.get("ART_THREADS", 3))) as pool:
        pictures = list(pool.map(lambda view: photograph(*view), views()))
    pitch = [length + GAP for length in SIZE]
    sheet = Image.new("RGB", (pitch[0] * COLUMNS - GAP, pitch[1] * -(-len(pictures) // COLUMNS) - GAP))
    for number, picture in enumerate(pictures):
        sheet.paste(picture.resize(SIZE, Image.LANCZOS), (number % COLUMNS * pitch[0], number // COLUMNS * pitch[1]))
    sheet.save(ROOT / "docs/levels.jpg", quality=88)


if __name__ == "__main__":
    main()
