#!/usr/bin/env bash
# Takes pictures of each kitchen at work, in its first and its last level: scripts/kitchen-pictures.sh [FOLDER [LEVEL...]]
# The automatic player cooks. UPGRADE=0 to 2 sets how far everything is upgraded.
set -euo pipefail
cd "$(dirname "$0")/.."
source scripts/setup.sh
begin_pictures "$@"
shift || true
levels=("$@")
[ ${#levels[@]} -gt 0 ] || levels=(1011 1103 2011 2103 3011 3103 4011 4103 5011 5103 6011 6103 201011 201083)

for level in "${levels[@]}"; do
  play_commands "$level" <<EOF
until PlayButton
wait 60
tap PlayButton
until UIDecorationMain
upgrade ${UPGRADE:-1}
level $level
until GameUI/TopGameUI
gone UITransitionToCar
robot on
wait 1500
shot $folder/$level-1.png
wait 400
shot $folder/$level-2.png
quit
EOF
  echo "$folder/$level-1.png and -2.png"
done
