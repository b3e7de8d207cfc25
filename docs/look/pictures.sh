#!/usr/bin/env bash
# Makes the pictures of the README and of playing.md from the gallery's. It needs ImageMagick, and a screen or xvfb-run.
set -euo pipefail
cd "$(dirname "$0")/../.."

# The strip's name, the width of each screen in it, and its pictures as the gallery names them.
strip() {
    local pictures=("${@:3}")
    local files=("${pictures[@]/#/pictures/}")
    dotnet run --project tests/Gallery -c Release --no-build -- "${pictures[@]%.*}" >/dev/null
    montage "${files[@]/%/.png}" -tile x1 -geometry "$2x+2+0" -background '#1D1714' -strip -quality 80 "docs/look/$1.jpg"
}

dotnet build tests/Gallery -c Release
strip battles 320 Menu.NewPlayer.menu Field.Boss.spell RunPanel.Choice.composition Campaign.Stories.4 Grid.ByHand.reach
strip realm 320 Hero.Veteran.panel Recruit.TenCards.open Tower.HighUp.floors WorldMap.War.riders Boat.WholeRace.pirate
strip doors 400 Menu.NewPlayer.menu Menu.NewPlayer.more Campaign.Veteran.hub
