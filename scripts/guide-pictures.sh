#!/usr/bin/env bash
# Lets a newcomer meet every guide and takes a picture of each of its steps, in windows of three shapes:
# scripts/guide-pictures.sh [FOLDER [SIZE...]]. Each SIZE has a folder of its own; all pictures of a step have the same name.
set -euo pipefail
cd "$(dirname "$0")/.."
source scripts/setup.sh
begin_pictures "$@"
shift || true
sizes=("$@")
[ ${#sizes[@]} -gt 0 ] || sizes=(1334x750 1000x750 1680x720)
home='until PlayButton 1000
tap PlayButton
until UIDecorationMain/PlayButton 3000
gift'

# meet NAME COMMANDS [OPTION...]: plays with guides and watches them. What goes wrong in one game keeps no other from playing.
meet() {
  printf 'watch-guides %s/%s\n%s\nquit\n' "$folder" "$size" "$2" | play_commands "$size-$1" --size "$size" "${@:3}" || echo "$size: $1 ended early" >&2
}

# late LEVEL COMMANDS: begins a level without its own lessons, and does something that has one.
late() {
  printf 'guides off\nrobot off\nlevel %s\nuntil GameUI/TopGameUI 3000\nwait 300\nguides on\n%s\nuntil GuideOverlay/Mask 8000\nwait 200\n' "$1" "$2"
}

for size in "${sizes[@]}"; do
  # The first days.
  meet start 'follow 2400 careful' --newcomer

  # What later kitchens bring.
  meet kitchens "$home
reach 6011
guides on
$(printf 'level %s\nuntil GameUI/TopGameUI 3000\nfollow 60 careful\n' 2011 4021 203011)
$(late 5011 'press VanillaPail')
$(late 6011 'press FishBox
wait 18
press FishBox')"

  # What goes wrong, and why a level is lost.
  meet mistakes "$home
reach 2011
$(late 1011 'press PattyTray')
$(late 1051 'press BunTray
wait 30
press Plate1 2')
$(late 1053 'press BunTray
wait 30
press Plate1 2')
$(late 1023 'press PattyTray')
$(late 1033 '')"

  # A lost level that a better kitchen might have won.
  meet defeat "$home
reach 1031
$(printf 'level %s\nuntil GameUI/TopGameUI 3000\nwait 300\nend won\nuntil LevelCompletedUI 1000\nwait 200\n' 1031 1041 1051)
level 1061
until GameUI/TopGameUI 3000
wait 300
end far
wait 60
guides on
follow 100 careful"

  # The album, its first packs, and a card that an award brings.
  meet album "$home
reach 1091
set 1001 60000
guides on
open Gallery/GalleryUI
follow 130 careful
key Escape
wait 60
key Escape
wait 60
key Escape
wait 60
achieve 10 3
open Common/AchievementsUI own
wait 90
tap AchievementsItem/Button
until GuideOverlay/Words 600
wait 90
obey
wait 60
tap GalleryAchievementReward/Root
wait 60
key Escape
wait 30
open Gallery/GalleryUI
follow 110 careful"

  # From a finished room to the next one, and into the Food Street, whose way shows when the player comes back.
  meet rooms "$home
reach 1101
set 1001 5000
room 10001 1
until BtnGroup/ConfirmButton 4000
wait 60
guides on
follow 200 careful"
  meet street "$home
reach 3101
wait 60"
  meet street "until PlayButton 1000
tap PlayButton
until UIDecorationMain/PlayButton 3000
wait 300
guides on
tap MsgUI/FS_BtnSteakRestaurant
follow 300 careful"
  meet ribbon "$home
reach 3101
room 20001
wait 200
guides on
open FS_NewRestaurant
wait 100
key Escape
wait 200"
  echo "$folder/$size/*.png"
done
