"""Cuts the two typefaces to GB2312, ASCII, the characters they hold already and every character that the repository uses.

    python3 forge/cut_fonts.py LXGWWenKai-Bold.ttf MaShanZheng_400Regular.ttf
"""
import sys
from pathlib import Path

from fontTools.subset import Options, Subsetter
from fontTools.ttLib import TTFont

ROOT = Path(__file__).resolve().parent.parent
TEXTS = ["assets/**/*.json", "assets/**/*.xml", "src/**/*.cs", "forge/Art/**/*.cs", "forge/Art/**/*.tsv"]
FAMILY_NAMES = [1, 3, 4, 6, 16]


def wanted():
    common = "".join(bytes([row, cell]).decode("gb2312", "ignore") for row in range(0xA1, 0xF8) for cell in range(0xA1, 0xFF))
    used = "".join(file.read_text("utf-8") for pattern in TEXTS for file in ROOT.glob(pattern))
    return set(range(32, 127)) | set(map(ord, common + used))


def cut(source, name):
    target = ROOT / "assets" / "fonts" / f"{name}.ttf"
    subsetter = Subsetter(Options(hinting=False, layout_features=[], name_IDs=["*"]))
    subsetter.populate(unicodes=wanted() | set(TTFont(target).getBestCmap()))
    font = TTFont(source, recalcTimestamp=False)
    subsetter.subset(font)

    # The licence reserves the typeface's own name for the uncut file.
    for record in font["name"].names:
        if record.nameID in FAMILY_NAMES:
            record.string = f"Halvex{name}"
    font.save(target)


cut(sys.argv[1], "Reading")
cut(sys.argv[2], "Brush")
