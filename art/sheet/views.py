"""Shows a level from every place that its PLACES.md names, with the figures of values.py below each picture.

    /usr/bin/python3 art/sheet/views.py ship out/before.jpg                 as it is under content/
    /usr/bin/python3 art/sheet/views.py ship out/now.jpg --draft out/draft  with what art/make --draft has written there
"""
import argparse
import os
import re
import subprocess
import sys
import tempfile
from concurrent.futures import ThreadPoolExecutor
from math import cos, radians, sin
from pathlib import Path

from PIL import Image, ImageDraw, ImageFont

ROOT = Path(__file__).resolve().parents[2]
sys.path.insert(0, str(ROOT / "art"))

from kit.photographs import game  # noqa: E402
from sheet.values import line  # noqa: E402

EYE_HEIGHT, COLUMNS, WIDTH, CAPTION = 3.3, 3, 800, 44


def places(text):
    """Eye and yaw of each row under "Where the hero stands well"."""
    table = text.partition("## Where the hero stands well")[2].partition("\n## ")[0].replace("−", "-").replace("*", "")
    for x, y, z, yaw in re.findall(r"^\| *([-\d.]+),([-\d.]+),([-\d.]+) *\| *([-\d.]+)", table, re.MULTILINE):
        yield (float(x), float(y) + EYE_HEIGHT, float(z)), float(yaw)


def photograph(scene, eye, yaw, draft):
    x, y, z = eye
    aim = x + 10 * sin(radians(yaw)), y - .5, z + 10 * cos(radians(yaw))
    with tempfile.TemporaryDirectory() as folder:
        options = {"scene": scene, "from": ",".join(map(str, eye)), "to": ",".join(map(str, aim)), "save": f"{folder}/save",
                   "seed": 1, "scale": 1, "picture": f"{folder}/picture.png", **({"content": draft} if draft else {})}
        subprocess.run([*game(), *(word for name, value in options.items() for word in (f"--{name}", str(value)))],
                       env=dict(os.environ, SDL_VIDEO_DRIVER="offscreen"), check=True, stdout=subprocess.DEVNULL)
        return Image.open(f"{folder}/picture.png").convert("RGB")


def sheet(pictures, captions):
    height = WIDTH * pictures[0].height // pictures[0].width
    columns = min(COLUMNS, len(pictures))
    image = Image.new("RGB", (columns * WIDTH, -(-len(pictures) // columns) * (height + CAPTION)))
    pen, font = ImageDraw.Draw(image), ImageFont.truetype("NimbusSansNarrow-Bold.otf", 17)
    for number, (picture, caption) in enumerate(zip(pictures, captions)):
        x, y = number % columns * WIDTH, number // columns * (height + CAPTION)
        image.paste(picture.resize((WIDTH, height), Image.LANCZOS), (x, y))
        pen.text((x + 6, y + height + 2), caption, "white", font)
    return image


def main():
    parser = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    parser.add_argument("level", help="a folder of art/assets/levels")
    parser.add_argument("picture", help="where to save the sheet")
    parser.add_argument("--scene", help="instead of all that PLACES.md names first")
    parser.add_argument("--draft", help="the folder of a draft")
    parser.add_argument("--at", type=int, nargs="*", help="only the places with these numbers, from 0")
    options = parser.parse_args()
    text = (ROOT / "art/assets/levels" / options.level / "PLACES.md").read_text()
    scenes = [options.scene] if options.scene else re.findall(r"`([A-Z]\w+)`", re.search(r"^Scenes?:.*", text, re.MULTILINE)[0])
    views = [(scene, *place) for scene in scenes for number, place in enumerate(places(text))
             if options.at is None or number in options.at]
    game()
    with ThreadPoolExecutor(int(os.environ.get("ART_THREADS", 3))) as pool:
        pictures = list(pool.map(lambda view: photograph(*view, options.draft), views))
    captions = [f"{scene} {','.join(f'{at:g}' for at in eye)} yaw {yaw:g}\n{line(picture)}"
                for (scene, eye, yaw), picture in zip(views, pictures)]
    print("\n".join(captions))
    sheet(pictures, captions).save(options.picture, quality=90)


if __name__ == "__main__":
    main()
