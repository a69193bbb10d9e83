#!/usr/bin/env bash
# Follows a player from the first look at the album to the first full page, and takes a picture of each step:
# scripts/album-pictures.sh [FOLDER [PACKS]]
set -euo pipefail
cd "$(dirname "$0")/.."
source scripts/setup.sh
begin_pictures "$@"
packs=${2:-25}

# heed NAME: takes a picture of what a guide says, and does it.
heed() {
  printf 'until GuideOverlay/Mask 600\nwait 50\nshot %s/%s.png\nobey\nwait 20\n' "$folder" "$1"
}

# open_pack NAME: tears a pack and watches.
open_pack() {
  printf 'until Stage/__openBtn 200\nshot %s/%s-1.png\ntap Stage/__openBtn\n' "$folder" "$1"
  printf 'wait 8\nshot %s/%s-2.png\nwait 46\nshot %s/%s-3.png\nwait 120\nshot %s/%s-4.png\n' "$folder" "$1" "$folder" "$1" "$folder" "$1"
  printf 'until Buttons/__NextButton 300\nwait 60\nshot %s/%s-5.png\n' "$folder" "$1"
}

{
  printf 'until PlayButton 1000\ntap PlayButton\nuntil UIDecorationMain/PlayButton 3000\ngift\nreach 1091\n'
  printf 'set 1001 %s\nguides on\nopen Gallery/GalleryUI\n' $((packs * 5000))
  heed 01-album
  heed 02-packs
  heed 03-shop
  heed 04-table
  heed 05-buy
  open_pack 06-pack
  echo 'tap Buttons/__NextButton'
  heed 07-page
  heed 08-new
  heed 09-prize
  heed 10-again
  echo 'until Content/GalleryCardPackageCell 200
wait 30
tap GalleryCardPackageCell/__FreeButton'
  open_pack 11-pack
  heed 12-double
  echo 'tap Buttons/__NextButton
wait 60'
  printf 'shot %s/13-page.png\ntap ROOT/__cardPackageBtn\nwait 45\nshot %s/14-shop.png\ntap GalleryCardPackageCell/__CostButton\n' "$folder" "$folder"

  # A tap hurries the cards, another one the last of them.
  for ((pack = 1; pack < packs; pack++)); do
    printf 'until Stage/__openBtn 200\ntap Stage/__openBtn\nwait 12\ntap 680 300\nwait 16\ntap 680 300\nuntil Buttons/__OneMoreButton 300\nwait 45\n'
    ((pack % 8)) || printf 'shot %s/15-pack-%s.png\n' "$folder" "$pack"
    ((pack < packs - 1)) && echo 'tap Buttons/__OneMoreButton'
  done
  printf 'tap Buttons/__NextButton\nuntil PublicGetAward 200\nwait 100\nshot %s/16-full.png\ntap PublicGetAward/__AcceptButton\nwait 60\nshot %s/17-page.png\nquit\n' "$folder" "$folder"
} | play_commands player
echo "$folder/*.png"
