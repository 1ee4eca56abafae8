"""Posters for content/server/news.json and for the notice of a gift code: weapons and goods before the town's own pictures."""
from PIL import Image, ImageChops, ImageDraw, ImageEnhance, ImageFilter

from assets.goods._album import photo
from kit import paths

SIZE = WIDTH, HEIGHT = 480, 324
AMBER, COLD = "#ffb050", "#9cc4ff"


def weapon(name):
    """Without the white line around it, and as dark as the street."""
    drawn = picture(f"bundles/{name}/{name}_ui1.png")
    cover = drawn.getchannel("A").filter(ImageFilter.MinFilter(7)).filter(ImageFilter.GaussianBlur(.8))
    worn = ImageEnhance.Contrast(ImageEnhance.Brightness(drawn.convert("RGB")).enhance(.72)).enhance(1.45)
    worn.putalpha(cover)
    return worn


def goods(name):
    return picture(f"Texture/UI/Shop/{name}.png")


def item(name):
    return Image.open(photo(name)).convert("RGBA")


def picture(path):
    return Image.open(paths.ROOT / "content" / path).convert("RGBA")


# The scene, how far from its left edge the camera looks, the light, and things from back to front: picture, width, place, angle.
NEWS = {
    "rifle": ("Town_00_07", .5, AMBER, [(weapon("AK47"), 470, (240, 170), 14)]),
    "sniper": ("sniper_000", .5, COLD, [(weapon("AWP"), 500, (240, 168), 16)]),
    "grenade": ("Town_00_04", .62, AMBER, [
        (item("grenade"), 230, (112, 176), 16), (item("grenade"), 230, (368, 180), -14), (item("grenade"), 320, (240, 166), 4)]),
    "gems": ("Town_00_08", .5, COLD, [(goods("gold_4"), 350, (240, 160), 0)]),
    "card": ("Town_00_03", .55, AMBER, [(goods("ration_card"), 400, (240, 168), 7)]),
    "daily": ("Town_00_11", .6, AMBER, [(goods("package_14"), 430, (240, 166), 0)]),
    "code": ("Town_00_03", .1, AMBER, [(item("boxsilver"), 330, (240, 172), 0)]),
    "dragon": ("Town_00_01", .5, AMBER, [(goods("package_21"), 370, (240, 158), 0)]),
}


def backdrop(scene, look, light):
    """Out of focus and dark, with a pool of light where the goods are."""
    whole = picture(f"Texture/Missions/{scene}.jpg").convert("RGB")
    width = whole.height * WIDTH / HEIGHT
    left = (whole.width - width) * look
    seen = whole.resize(SIZE, Image.LANCZOS, box=(left, 0, left + width, whole.height)).filter(ImageFilter.GaussianBlur(1.3))
    pool = Image.new("L", SIZE)
    ImageDraw.Draw(pool).ellipse((40, 30, WIDTH - 40, HEIGHT - 30), fill=80)
    glow = ImageChops.multiply(Image.new("RGB", SIZE, light), pool.filter(ImageFilter.GaussianBlur(46)).convert("RGB"))
    return ImageChops.screen(ImageEnhance.Brightness(seen).enhance(.92), glow).convert("RGBA")


def placed(thing, width, place, angle):
    """The thing on an empty poster."""
    thing = thing.crop(thing.getbbox())
    thing = thing.convert("RGBa").resize((width, round(thing.height * width / thing.width)), Image.LANCZOS).convert("RGBA")
    thing = thing.rotate(angle, Image.BICUBIC, expand=True)
    poster = Image.new("RGBA", SIZE)
    poster.paste(thing, (place[0] - thing.width // 2, place[1] - thing.height // 2))
    return poster


def shadow(thing):
    dark, cast = Image.new("RGBA", SIZE, "black"), ImageChops.offset(thing.getchannel("A"), 5, 10)
    dark.putalpha(cast.filter(ImageFilter.GaussianBlur(9)).point(lambda cover: cover * .8))
    return dark


if __name__ == "__main__":
    for name, (scene, look, light, things) in NEWS.items():
        poster = backdrop(scene, look, light)
        for thing in things:
            thing = placed(*thing)
            poster = Image.alpha_composite(Image.alpha_composite(poster, shadow(thing)), thing)
        poster.convert("RGB").save(paths.content(f"server/img/news_{name}.jpg"), quality=88, optimize=True)
