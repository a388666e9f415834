# Installs what is missing, then configures and builds. Sourced by run and test from the top folder.
set -euo pipefail

wanted=$(grep -v '^#' tools/packages.txt)
command -v npm >/dev/null && wanted=$(grep -vx npm <<<"$wanted")
missing=$(comm -23 <(sort <<<"$wanted") <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' | sed -n 's/^installed //p' | sort -u))
if [ -n "$missing" ]; then
  asRoot=$([ "$(id -u)" = 0 ] || echo sudo)
  echo "installing:" $missing
  $asRoot apt-get update -qq
  DEBIAN_FRONTEND=noninteractive $asRoot apt-get install -y -qq --no-install-recommends $missing >/dev/null
fi

# Pictures of things and the strokes of characters.
mkdir -p build/npm
for package in @iconify-json/fluent-emoji-flat@1.2.6 hanzi-writer-data@2.0.1; do
  folder=build/npm/node_modules/${package%@*}
  [ -e "$folder" ] || npm install --prefix build/npm --loglevel=error --no-audit --no-fund --no-package-lock "$package" >/dev/null
done

BUILD=${BUILD:-build}
[ -e "$BUILD/build.ninja" ] || cmake -S . -B "$BUILD" -G Ninja --log-level=WARNING ${CONFIGURE:-}
ninja -C "$BUILD" --quiet "$@"
