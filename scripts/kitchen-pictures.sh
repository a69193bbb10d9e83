#!/usr/bin/env bash
# Takes pictures of each kitchen at work, in its first and its last level: scripts/kitchen-pictures.sh [FOLDER [LEVEL...]]
# The automatic player cooks. UPGRADE=0 to 2 sets how far everything is upgraded.
set -euo pipefail
cd "$(dirname "$0")/.."
source scripts/setup.sh
need_dotnet
need_npm
build_game

folder=$(mkdir -p "${1:-pictures}" && cd "${1:-pictures}" && pwd)
shift || true
levels=("$@")
[ ${#levels[@]} -gt 0 ] || levels=(1011 1103 2011 2103 3011 3103 4011 4103 201011 201083)
scratch=$(mktemp -d)
trap 'rm -rf "$scratch"' EXIT

for level in "${levels[@]}"; do
  cat > "$scratch/script" <<EOF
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
  dotnet src/Desktop/bin/Release/net10.0/Quillo.dll --data "$scratch/$level" --headless --seed 5 --size 1365x768 \
    --drive "$scratch/script" --content artifacts/content
  echo "$folder/$level-1.png and -2.png"
done
