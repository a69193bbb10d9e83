#!/usr/bin/env bash
# Follows a player from the first word about the album to the first full page, and takes a picture of each step:
# scripts/album-pictures.sh [FOLDER [PACKS]]
set -euo pipefail
cd "$(dirname "$0")/.."
source scripts/setup.sh
begin_pictures "$@"
packs=${2:-25}

# win LEVEL: wins a level and comes home.
win() {
  printf 'set 1003 30\nlevel %s\nwait 300\nend won\nuntil LevelCompletedUI 2000\nwait 200\nkey Escape\nuntil UIDecorationMain/PlayButton 3000\n' "$1"
}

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
  printf 'until PlayButton 1000\ntap PlayButton\nuntil UIDecorationMain/PlayButton 3000\ngift\nreach 1021\nroom 10001 1 4\n'

  # A new button comes home with the player after each level.
  for level in 1021 1022 1023 1031 1032 1033 1041 1042 1043 1051 1052 1053 1061 1062 1063 1071 1072 1073 1081; do
    win $level
    echo 'wait 130'
  done

  # Somebody who wants nothing from the store is asked twice.
  for level in 1082 1083; do
    win $level
    printf 'guides on\nuntil GuideOverlay/Arrow 900\nwait 40\nkey Escape\nwait 30\nguides off\nwait 60\n'
  done
  win 1091
  printf 'set 1001 %s\nguides on\n' $((packs * 500))
  heed 01-home
  heed 02-album
  heed 03-packs
  heed 04-shop
  heed 05-table
  heed 06-buy
  open_pack 07-pack
  echo 'tap Buttons/__NextButton'
  heed 08-page
  heed 09-new
  heed 10-prize
  heed 11-again
  echo 'until Content/GalleryCardPackageCell 200
wait 30
tap GalleryCardPackageCell/__FreeButton'
  open_pack 12-pack
  heed 13-double
  echo 'tap Buttons/__NextButton
wait 60'
  printf 'shot %s/14-page.png\ntap ROOT/__cardPackageBtn\nwait 40\nshot %s/15-shop.png\ntap GalleryCardPackageCell/__CostButton\n' "$folder" "$folder"

  # A tap hurries the cards, another one the last of them.
  for ((pack = 1; pack < packs; pack++)); do
    printf 'until Stage/__openBtn 200\ntap Stage/__openBtn\nwait 12\ntap 680 300\nwait 16\ntap 680 300\nuntil Buttons/__OneMoreButton 300\nwait 30\n'
    ((pack % 8)) || printf 'shot %s/16-pack-%s.png\n' "$folder" "$pack"
    ((pack < packs - 1)) && echo 'tap Buttons/__OneMoreButton'
  done
  printf 'tap Buttons/__NextButton\nuntil PublicGetAward 200\nwait 100\nshot %s/17-full.png\ntap PublicGetAward/__AcceptButton\nwait 60\nshot %s/18-page.png\nquit\n' "$folder" "$folder"
} | play_commands player
echo "$folder/*.png"
