"""Cuts the two typefaces to what players' names hold, GB2312, ASCII, the characters they hold already and every character that the repository uses.

    python3 forge/cut_fonts.py LXGWWenKai-Bold.ttf MaShanZheng_400Regular.ttf
"""
import bz2
import sys
from pathlib import Path

from fontTools.subset import Options, Subsetter
from fontTools.ttLib import TTFont

ROOT = Path(__file__).resolve().parent.parent
TEXTS = ["assets/**/*.json", "assets/**/*.xml", "src/**/*.cs", "forge/Art/**/*.cs", "forge/Art/**/*.tsv"]
FAMILY_NAMES = [1, 3, 4, 6, 16]

# From Debian's unicode-data: the national standard of 8105 characters, and all that are in everyday use somewhere, so the traditional forms too.
UNIHAN = Path("/usr/share/unicode")
IN_NAMES = {"Unihan_OtherMappings.txt.bz2": "kTGH", "Unihan_IRGSources.txt.bz2": "kIICore"}


def wanted():
    common = "".join(bytes([row, cell]).decode("gb2312", "ignore") for row in range(0xA1, 0xF8) for cell in range(0xA1, 0xFF))
    used = "".join(file.read_text("utf-8") for pattern in TEXTS for file in ROOT.glob(pattern))
    return set(range(32, 127)) | set(map(ord, common + used)) | set(in_names())


def in_names():
    for file, field in IN_NAMES.items():
        for line in bz2.open(UNIHAN / file, "rt", encoding="utf-8"):
            if f"\t{field}\t" in line:
                yield int(line.split("\t")[0].removeprefix("U+"), 16)


def cut(source, name):
    target = ROOT / "assets" / "fonts" / f"{name}.ttf"

    # With the box that stands for whatever else another player's name may hold.
    subsetter = Subsetter(Options(hinting=False, layout_features=[], name_IDs=["*"], notdef_outline=True))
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
