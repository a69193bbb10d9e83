#!/usr/bin/env bash
# Follows a player from the first leaf to the full harvest album, with one festival that ends too early and one that the
# last basket ends, and takes a picture of each step: scripts/harvest-pictures.sh [FOLDER]
set -euo pipefail
cd "$(dirname "$0")/.."
source scripts/setup.sh
begin_pictures "$@"

# picture NAME
picture() { printf 'shot %s/%s.png\n' "$folder" "$1"; }

# enter: opens the festival, where the first card that is missing hangs at the left.
enter() { printf 'tap ThanksGivingButton\nuntil ThanksGivingMainUI/Root 300\nwait 60\n'; }

leave() { printf 'key Escape\nwait 40\n'; }

# open_basket NAME: a basket opens by itself.
open_basket() {
  printf 'until ThanksGivingReward/Root 200\nwait 80\n'
  picture "$1"
  printf 'key Escape\nwait 90\n'
}

# buy COUNT: swaps leaves for so many cards, and stays at the festival.
buy() {
  for ((card = 0; card < $1; card++)); do
    ((card == 0)) || leave
    enter
    printf 'tap 272 350\nuntil __CostButton 200\nwait 45\ntap __CostButton\nwait 60\nkey Escape\nwait 60\n'
  done
}

{
  printf 'until PlayButton 1000\ntap PlayButton\nuntil UIDecorationMain/PlayButton 3000\ngift\nreach 2041\nupgrade 1\n'
  printf 'event ComboMaster gone\nevent ThanksGiving\nwait 60\nrobot on\nlevel 2011\nuntil ThanksGivingGameUI 1500\nwait 700\n'
  picture 01-level
  printf 'until LevelCompletedUI 9000\nwait 200\n'
  picture 02-won
  printf 'robot off\ntap MiddleBG/close\nuntil ThanksGivingButton 3000\nwait 60\nopen ThanksGiving/ThanksGivingNotice own\nwait 90\n'
  picture 03-notice
  printf 'key Escape\nwait 60\nleaves 400\n'
  enter
  picture 04-festival
  leave
  buy 4
  open_basket 05-basket
  leave
  buy 5
  open_basket 06-basket
  picture 07-table

  # The first festival ends. Leaves still buy cards for a day, then the button goes.
  leave
  printf 'event ThanksGiving over\nwait 100\n'
  buy 3
  open_basket 08-basket
  picture 09-over
  leave
  printf 'event ThanksGiving gone\nwait 100\ngone ThanksGivingButton 200\n'

  # The next one begins with empty baskets. The album goes on.
  printf 'event ThanksGiving\nuntil ThanksGivingButton 300\nleaves 600\nwait 60\n'
  buy 4
  open_basket 10-basket
  leave
  buy 5
  open_basket 11-basket
  leave
  buy 3
  open_basket 12-basket
  leave
  buy 4
  open_basket 13-basket
  printf 'until ThanksGivingCompleteShow/Root 300\nwait 200\n'
  picture 14-full
  printf 'tap __SwitchToGalleryButton\nuntil GalleryThanksgiving/ROOT 300\nwait 100\n'
  picture 15-album
  printf 'key Escape\nwait 60\ngone ThanksGivingButton 200\nquit\n'
} | play_commands player --clock 2026-05-01T09:00:00Z
echo "$folder/*.png"
