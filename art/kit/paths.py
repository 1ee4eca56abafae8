"""Where results go."""
import os
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
# art/make lets scripts write elsewhere first, and keeps what has not changed.
CONTENT = Path(os.environ.get("ART_CONTENT", ROOT / "content"))


def content(path):
    """The full name under which to write a file of content/; its folder exists afterwards."""
    return _prepared(CONTENT / path)


def out(path):
    """The same under out/, which is not committed."""
    return _prepared(ROOT / "out" / path)


def _prepared(file):
    file.parent.mkdir(parents=True, exist_ok=True)
    return str(file)
