#!/usr/bin/env bash
# Plays the whole road by taps alone, from the first start until the last restaurant of the harbour is open and won, and
# takes pictures of what the player has then: scripts/career-pictures.sh [FOLDER [DAYS]]
set -euo pipefail
cd "$(dirname "$0")/.."
source scripts/setup.sh
begin_pictures "$@"
days=${2:-10}

play_commands player --newcomer --clock 2026-05-01T07:59:00Z <<EOF
career $days
until UIDecorationMain/PlayButton 3000
wait 100
open Common/QuilloRestaurantList
wait 90
tap 1305 333
wait 70
tap 1305 333
wait 70
shot $folder/restaurants.png
quit
EOF
echo "$folder/restaurants.png"
