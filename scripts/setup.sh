# What the commands need on a machine. Sourced by them; installs Debian packages where it may, else says in one
# line what is missing and how to get it. macOS has bash 3.2, which must understand all of it.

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

# The content build takes fonts and pictures from npm packages, and keeps them.
need_npm() {
  [ -d artifacts/content ] && return 0
  command -v npm >/dev/null || need_packages nodejs npm
  command -v npm >/dev/null || fail "npm is missing: see https://nodejs.org"
}

# Without a screen the game runs on a virtual one, so that scripts can drive it anywhere.
need_screen() {
  [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] && return 0
  [ "$(uname -s)" = Linux ] || return 0
  need_packages xvfb libgl1 libgl1-mesa-dri
  command -v Xvfb >/dev/null ||
    fail "There is no screen, and Xvfb is missing for a virtual one: install it, or play by a script with --headless."
  echo "No screen found: playing on a virtual one." >&2
  local answer
  answer=$(mktemp -d)
  mkfifo "$answer/number"
  Xvfb -displayfd 1 -screen 0 1920x1080x24 -nolisten tcp >"$answer/number" 2>"$answer/said" &
  screen=$!
  trap 'kill "$screen" 2>/dev/null' EXIT
  local number=
  read -r number <"$answer/number" || fail "The virtual screen does not start: $(tail -n 1 "$answer/said")"
  rm -r "$answer"
  export DISPLAY=":$number"
}

# compile COMMAND PROJECT [OPTION...]: says something only when it fails, in one sentence where that tells enough. What the
# compiler leaves running for the next time must not hold the turn of build_program.
compile() {
  local said
  said=$(dotnet "$1" "$2" -c Release -v q --nologo "${@:3}" 2>&1 9>&-) && return 0
  tell
  case $said in
    *"SDK was not found"*) fail "The .NET 10 SDK is missing, there are only others: see https://dotnet.microsoft.com/download" ;;
    *NU1301*) fail "Packages that the game needs could not be fetched. Is there a network?" ;;
  esac
  echo "$said" >&2
  exit 1
}

build() { compile build "$@"; }

build_game() {
  build src/Desktop
  build src/ContentBuild
  build_content
}

content_build=src/ContentBuild/bin/Release/net10.0/Quillo.ContentBuild.dll

# With "try" in content_command, faults that keep nobody from playing are only told: it returns 3 then.
build_content() {
  local status=0
  dotnet "$content_build" "${content_command:-build}" || status=$?
  [ "$status" = 3 ] || return "$status"
  has_faults=yes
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

# What ./play runs: the same program, compiled ahead of time for this machine, since that starts faster. Games that start
# together build one after the other. build_program ahead: for who measures it.
build_program() {
  mkdir -p artifacts/program
  {
    ! command -v flock >/dev/null || flock 9
    build_changes "$@"
    touch "$played"
  } 9> artifacts/program/.turn
}

program=artifacts/program/.built
content=artifacts/program/.content
shapes=artifacts/program/.shapes
played=artifacts/program/.played
unfinished=artifacts/program/.unfinished

# Matters of style keep nobody from playing, and neither does what is half-done: faults in the content are told, and told
# again at the next start.
build_changes() {
  local content_command=try has_faults=
  export ChecksStyle=false
  if is_due_ahead "$@"; then
    list_code | cksum > "$program.new"
    list_content | cksum > "$content.new"
    build_beside_content compile publish src/Desktop -p:IsForThisMachine=true -o artifacts/program
    dotnet "$content_build" shapes > "$shapes"
    rm -f "$unfinished"
    mv "$program.new" "$program"
  else
    is_built "$program" list_code || compile_changes
    ! is_built "$content" list_content || [ "$content_build" -nt "$shapes" ] || return 0
    list_content | cksum > "$content.new"
    build_content || exit 1
    compile_shapes
  fi
  [ -n "$has_faults" ] || mv "$content.new" "$content"
}

# Who has started the game within the last hour and changes code wants to see it soon: only the rest is compiled ahead then.
is_due_ahead() {
  [ -f "$program" ] && [ -f "$content_build" ] && [ -f "$shapes" ] || return 0
  [ -f "$unfinished" ] || ! is_built "$program" list_code || return 1
  [ "${1:-}" = ahead ] || [ -z "$(find "$played" -mmin -60 2>/dev/null)" ] || [ -n "$(list_projects -cnewer "$program")" ]
}

compile_changes() {
  list_code | cksum > "$program.new"
  tell "Building the program"
  compile build scripts/changes.proj --no-restore
  tell
  local name part
  for name in Engine Protocol Game Server Services ""; do
    part=src/${name:-Desktop}/bin/Release/net10.0/Quillo${name:+.$name}.dll
    [ "$part" -nt "artifacts/program/${part##*/}" ] || continue
    cp "$part" artifacts/program
    touch "$unfinished"
  done
  mv "$program.new" "$program"
}

# Code is made from the names and behaviours of all objects in windows. Who changes anything else there needs no new program.
compile_shapes() {
  dotnet "$content_build" shapes > "$shapes.new"
  cmp -s "$shapes" "$shapes.new" || compile_changes
  mv "$shapes.new" "$shapes"
}

list_projects() {
  find src Directory.* global.json \( -name bin -o -name obj \) -prune -o \( -name '*.csproj' -o -name 'Directory.*' -o -name global.json \) "$@" -print
}

list_code() {
  find src content/ui/colors.txt Directory.* global.json \( -name bin -o -name obj \) -prune -o -type f "$@" -print
}

# The tables of events and of the server lie beside their code, but who changes one wants to hear of its faults, too.
list_content() { find content src/Game/Activities src/Game/Offers src/Server/Api -type f \( -path 'content/*' -o -name '*.json' \) "$@" -print; }

# is_built STAMP LIST: to ask dotnet whether anything changed takes longer than the game's start.
is_built() {
  [ -f "$1" ] && [ -z "$("$2" -cnewer "$1")" ] && [ "$("$2" | cksum)" = "$(cat "$1")" ]
}
