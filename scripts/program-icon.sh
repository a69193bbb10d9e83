#!/usr/bin/env bash
# Draws the program's icon anew in the forms that each system wants, after src/Desktop/Icon/quillo.svg has changed.
set -euo pipefail
cd "$(dirname "$0")/.."
source scripts/setup.sh
need_packages librsvg2-bin imagemagick icoutils
scratch=$(mktemp -d)
trap 'rm -rf "$scratch"' EXIT
cd src/Desktop/Icon

sizes=(16 32 48 64 128 256 512)
for size in "${sizes[@]}"; do
  rsvg-convert -w "$size" -h "$size" quillo.svg | convert - -strip -define png:compression-level=9 "PNG32:$scratch/$size.png"
done

cp "$scratch/256.png" quillo.png
icotool --create --output quillo.ico "$scratch"/{16,32,48,64}.png --raw="$scratch/256.png"

# The framework gives a window the picture of this name. Windows makes a small one of it itself, and not well.
convert "$scratch/256.png" Icon.bmp
convert "$scratch/64.png" IconSmall.bmp

# number VALUE: four bytes, the highest first.
number() { printf "$(printf '\\x%02x' $(($1 >> 24 & 255)) $(($1 >> 16 & 255)) $(($1 >> 8 & 255)) $(($1 & 255)))"; }

# Pictures by the names that macOS has for their sizes.
parts=(icp4:16 icp5:32 ic12:64 ic07:128 ic08:256 ic09:512)
for part in "${parts[@]}"; do
  picture=$scratch/${part#*:}.png
  { printf '%s' "${part%:*}"; number $(($(stat -c %s "$picture") + 8)); cat "$picture"; } >> "$scratch/icns"
done
{ printf icns; number $(($(stat -c %s "$scratch/icns") + 8)); cat "$scratch/icns"; } > quillo.icns
