# Builds the application. Before that, checks what could prevent the build, and installs missing packages. The scripts
# `run` and `test` change to the project's folder and then include this file.
set -euo pipefail
BUILD=${BUILD:-build}

stop() {
  echo "$*" >&2
  exit 1
}

command -v apt-get >/dev/null ||
  stop "This needs Debian 12 or 13: it installs packages with apt-get, which this system doesn't have."

# With sudo, progress would be stored in root's home folder, and only root could replace the files of the build. The tests
# may run like this in a folder that belongs to root, as on a rented machine.
if [ "$(id -u)" = 0 ] && [ "${SUDO_USER:-root}" != root ] && { [ "$1" = sprout ] || [ ! -O . ]; }; then
  stop "Run this without sudo. It asks for your password if it has to install something."
fi

# If the application is to be started, checks whether there is a display.
noScreen="There is no display. Run this in a terminal on the desktop, as the user who is logged in there."
[ "$1" != sprout ] || [ "${DISPLAY:-}${WAYLAND_DISPLAY:-}${SDL_VIDEODRIVER:-}" ] || stop "$noScreen"

# Two builds at once would damage each other's files, so the second one waits. All programs of the build inherit the lock:
# if some outlive a killed build, the next one waits for them, too.
exec 9<.
flock -n 9 || { echo "Waiting until another build in this folder has ended." && flock 9; }

# Checks whether the user may write in this folder, and may replace the files of earlier builds.
if [ -e build ]; then
  closed=$(find -H build -maxdepth 2 ! -user "$(id -u)" ! -writable -print -quit)
else
  closed=$(find . -maxdepth 0 ! -writable)
fi
if [ "$closed" ]; then
  owner=$(stat -c %U .)
  case $owner in
    "$(id -un)" | root | UNKNOWN)
      echo "You cannot write to $(realpath "$closed"). This command makes you the owner of the whole folder:" \
        "sudo chown -R $(id -un) ${PWD@Q}" ;;
    *) echo "Only $owner can build in $PWD. Others can start what has been built." ;;
  esac >&2
  # For the other users of this computer, `./run` starts what the folder's owner has built.
  [ "$1" = sprout ] && [ ! -O . ] && [ -x build/bin/sprout ] || exit 1
  exec 9<&-
  return
fi
mkdir -p "$BUILD"

wanted=$(grep -v '^#' tools/packages.txt)
command -v npm >/dev/null && wanted=$(grep -vx npm <<<"$wanted")
missing=$(comm -23 <(sort <<<"$wanted") <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' | sed -n 's/^installed //p' | sort -u))

# Checks whether there is enough free disk space.
declare -A needed=()
# `needs MEGABYTES FOLDER`: stops if the disk with the folder has too little free space. Several calls for the same disk
# add up.
needs() {
  local free disk
  read -r free disk < <(df -m --output=avail,target "$2" | tail -n 1)
  needed[$disk]=$((${needed[$disk]:-0} + $1))
  [ "$free" -ge "${needed[$disk]}" ] ||
    stop "The disk with $2 has only $free MB free, but ${needed[$disk]} MB are needed. Delete some files first."
}
[ -z "$missing" ] || needs $((45 * $(wc -w <<<"$missing"))) /usr
if [ ! -e "$BUILD/content.done" ]; then
  needs 400 ~
  size=1600
  [ "$1" != sprout ] || size=1100  # the build of the application without the tests needs less space
  needs $((size - $(du -sm "$BUILD" 2>/dev/null | cut -f 1))) "$PWD/$BUILD"
  [ -e "$BUILD/build.ninja" ] || echo "The first build takes about $((33 / $(nproc) + 1)) minutes on this computer."
fi
# Some tests upload files to a server, which refuses them if less than 1 GB of the disk would stay free.
[ "$1" != all ] || needs 1100 "${TMPDIR:-/tmp}"

if [ -n "$missing" ]; then
  echo "Installing:" $missing
  asRoot=$([ "$(id -u)" = 0 ] || echo sudo)
  $asRoot true || stop "Installing packages needs sudo. As root: apt-get install sudo; adduser $(id -un) sudo"
  $asRoot apt-get update -qq
  # A service that a package starts must not inherit the lock.
  $asRoot env DEBIAN_FRONTEND=noninteractive \
    apt-get install -y -qq --no-install-recommends -o APT::Status-Fd=1 $missing 9<&- |&
    sed -nuE '/^[EW]: /p
              s/^dlstatus/Downloading/; s/^pmstatus/Installing/
              s/^(Downloading|Installing):.*:([0-9]+)\.[0-9]+:.*/[\2\/100] \1 packages/p' | tools/progress
fi

[ "$1" != sprout ] || [ "${SDL_VIDEODRIVER:-}" ] || [ -S "${XDG_RUNTIME_DIR:-}/${WAYLAND_DISPLAY:-}" ] ||
  /usr/bin/python3 -c 'import ctypes, sys; sys.exit(not ctypes.CDLL("libX11.so.6").XOpenDisplay(None))' 2>/dev/null ||
  stop "$noScreen"

# Downloads two npm packages from which content is made: pictures of things, and the strokes of Chinese characters.
mkdir -p build/npm
for package in @iconify-json/fluent-emoji-flat@1.2.6 hanzi-writer-data@2.0.1; do
  # npm adds a package to this list only when all its files are there.
  ! grep -qsF "\"node_modules/${package%@*}\"" build/npm/node_modules/.package-lock.json || continue
  echo "Downloading $package"
  npm install --prefix build/npm --loglevel=error --no-audit --no-fund --no-package-lock "$package" >/dev/null
done

# Configures the build again if the project's folder was moved, renamed or copied, because the build files contain its
# path.
configuredFor=$(sed -n 's/^CMAKE_HOME_DIRECTORY:INTERNAL=//p' "$BUILD/CMakeCache.txt" 2>/dev/null || true)
if [ ! -e "$BUILD/build.ninja" ] || [ ! "$configuredFor" -ef . ]; then
  rm -rf "$BUILD"/{CMakeCache.txt,CMakeFiles,build.ninja}
  cmake -S . -B "$BUILD" -G Ninja --log-level=WARNING ${CONFIGURE:-} >/dev/null
fi
NINJA_STATUS="[%f/%t] " ninja -C "$BUILD" ${JOBS:+-j "$JOBS"} "$@" |& tools/progress Compiling
exec 9<&-  # the application and the tests don't inherit the lock
