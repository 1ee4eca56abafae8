"""Where results go."""
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]


def content(path):
    """The full name of a file under content/; its folder exists afterwards."""
    return _prepared(ROOT / "content" / path)


def out(path):
    """The same under out/, which is not committed."""
    return _prepared(ROOT / "out" / path)


def _prepared(file):
    file.parent.mkdir(parents=True, exist_ok=True)
    return str(file)
