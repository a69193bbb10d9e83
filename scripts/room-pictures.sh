#!/usr/bin/env bash
# Takes pictures of each room, dirty, half furnished, finished and as a photo: scripts/room-pictures.sh [FOLDER [SIZE]]
# The player quits after each step and comes back, and must find the room as they left it.
set -euo pipefail
cd "$(dirname "$0")/.."
source scripts/setup.sh
begin_pictures "$@"
size=${2:-1365x768}

# play ROOM COMMANDS: starts the game, goes home, follows the commands and quits.
play() {
  printf 'until PlayButton 1000\ntap PlayButton\nuntil UIDecorationMain 1000\n%s\nquit\n' "$2" | play_commands "$1" --size "$size"
}

for room in 10001 10002 10003 10004 10005; do
  play $room "gift
reach 1061
set 1004 60
room $room
wait 100
shot $folder/$room-1-dirty.png"
  play $room "room $room 2 4
wait 100
shot $folder/$room-2-half.png"
  play $room "room $room $((room % 3 + 1)) 9
until RoomShow/Title
wait 30"
  play $room "until UIPublicRewardBest/BtnGroup/ConfirmButton 1000
wait 90"
  play $room "until UIFinishedRoomSaveShare
wait 100
shot $folder/$room-4-photo.png
tap Top/CloseButton
until GameLevelSelectionMain 1000
wait 60
room $room
wait 200
shot $folder/$room-3-finished.png"
  echo "$folder/$room-*.png"
done
