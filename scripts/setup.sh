# What the commands need on a machine. Sourced by them; installs Debian packages where it may, else says in one
# line what is missing and how to get it.

# tell [STEP]: says what is done now, in one line that changes; where nobody watches, each step has a line of its own.
tell() {
  if [ -t 2 ]; then
    printf '\r\033[K%s' "$*" >&2
  elif [ $# -gt 0 ] && [ "$*" != "${told:-}" ]; then
    echo "$*" >&2
  fi
  told=$*
}

fail() { echo "$1" >&2; exit 1; }

need_dotnet() {
  command -v dotnet >/dev/null || fail "The .NET 10 SDK is missing: see https://dotnet.microsoft.com/download"
}

need_packages() {
  local missing=()
  command -v dpkg-query >/dev/null || return 0
  for package in "$@"; do
    dpkg-query -W -f '${Status}' "$package" 2>/dev/null | grep -q 'ok installed' || missing+=("$package")
  done
  [ ${#missing[@]} -eq 0 ] && return 0
  [ "$(id -u)" = 0 ] || fail "Packages are missing: sudo apt-get install ${missing[*]}"
  tell "Installing ${missing[*]}"
  local install=(apt-get -o DPkg::Lock::Timeout=120)
  "${install[@]}" install -y "${missing[@]}" >/dev/null 2>&1 ||
    { "${install[@]}" update >/dev/null && "${install[@]}" install -y "${missing[@]}" >/dev/null; } ||
    fail "These packages could not be installed: ${missing[*]}"
  tell
}

# The content build takes fonts and pictures from npm packages.
need_npm() {
  command -v npm >/dev/null || need_packages nodejs npm
  command -v npm >/dev/null || fail "npm is missing: see https://nodejs.org"
}

# Without a screen the game runs on a virtual one, so that scripts can drive it anywhere.
need_screen() {
  [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] && return 0
  [ "$(uname -s)" = Linux ] || return 0
  need_packages xvfb libgl1 libgl1-mesa-dri
  echo "No screen found: playing on a virtual one." >&2
  coproc XVFB { exec Xvfb -displayfd 1 -screen 0 1920x1080x24 -nolisten tcp 2>/dev/null; }
  read -r number <&"${XVFB[0]}"
  export DISPLAY=":$number"
  trap 'kill "$XVFB_PID" 2>/dev/null' EXIT
}

# Says something only when it fails.
build() {
  local said
  said=$(dotnet build "$1" -c Release -v q --nologo 2>&1) || { tell; echo "$said" >&2; exit 1; }
}

build_game() {
  build src/Desktop
  build src/ContentBuild
  build_content
}

build_content() {
  dotnet src/ContentBuild/bin/Release/net10.0/Quillo.ContentBuild.dll build
}

# build_beside_content COMMAND...: builds the content while the command builds the program, since each takes its time.
build_beside_content() {
  tell "Building the program"
  build src/ContentBuild
  ("$@") &
  local program=$! is_sound=true
  build_content || is_sound=false
  tell "Building the program"
  wait "$program" || exit 1
  tell
  $is_sound || exit 1
}

# begin_pictures [FOLDER]: builds the game for a script that takes pictures, and names their folder and a scratch one.
begin_pictures() {
  need_dotnet
  need_npm
  build_game
  folder=$(mkdir -p "${1:-pictures}" && cd "${1:-pictures}" && pwd)
  scratch=$(mktemp -d)
  trap 'rm -rf "$scratch"' EXIT
}

# play_commands PLAYER [OPTION...]: follows the commands on standard input without a window.
play_commands() {
  cat > "$scratch/script"
  dotnet src/Desktop/bin/Release/net10.0/Quillo.dll --data "$scratch/$1" --headless --seed 5 --size 1365x768 "${@:2}" \
    --drive "$scratch/script" --content artifacts/content
}

# What ./play runs: the same program, compiled ahead of time for this machine, since that starts faster.
build_program() {
  local built=artifacts/program/.built
  is_built "$built" && return 0
  mkdir -p artifacts/program
  list_sources | cksum > "$built.new"
  build_beside_content publish_program
  mv "$built.new" "$built"
}

publish_program() {
  local said
  said=$(dotnet publish src/Desktop -c Release -p:IsForThisMachine=true -o artifacts/program -v q --nologo 2>&1) ||
    { tell; echo "$said" >&2; exit 1; }
}

list_sources() {
  find src content Directory.* global.json \( -name bin -o -name obj \) -prune -o -type f "$@" -print
}

# To ask dotnet whether anything changed takes longer than the game's start.
is_built() {
  [ -f "$1" ] && [ -z "$(list_sources -cnewer "$1")" ] && [ "$(list_sources | cksum)" = "$(cat "$1")" ]
}
