"""The photographs of goods and packs, from which smaller pictures are made. They don't ship."""
from kit import paths


def photo(name):
    return str(paths.ROOT / f"art/assets/goods/photographs/{name}.png")
