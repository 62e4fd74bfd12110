#!/usr/bin/env bash
# Publishes the game for Windows, plays 60 frames of it under Wine and checks the picture. Needs xvfb and wine 10.
# An older wine cannot load a program that is one file, and needs "-p:PublishSingleFile=false" behind this command.
set -euo pipefail
cd "$(dirname "$0")/.."
work=$(mktemp -d)
trap 'WINEPREFIX="$work/wine" wineserver -k 2>/dev/null; rm -rf "$work"' EXIT
picture=artifacts/windows.png

dotnet publish src/Desktop -c Release -r win-x64 --self-contained -v q "$@"
rm -f "$picture"
WINEPREFIX="$work/wine" WINEDEBUG=-all timeout 300 xvfb-run -a -s "-screen 0 1280x1024x24" \
  wine src/Desktop/bin/Release/net10.0/win-x64/publish/Kestrane.exe \
  --data "Z:$work/data" --size 540x960 --renderer cpu --frames 60 --screenshot "$picture"

# A picture without a scene in it would be far smaller.
[ "$(stat -c %s "$picture")" -gt 50000 ] || { echo "The window showed nothing."; exit 1; }
echo "The Windows build draws: $picture"
