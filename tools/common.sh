# What the commands share. Files are named from where the player called, so nobody leaves that folder but within a function.

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1
# All threads take native memory from one pool: of those that each would get, most lies empty and is never given back.
export MALLOC_ARENA_MAX=1
root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)

bin() { echo "$root/$1/bin/Debug/net10.0"; }

# One build at a time: two would write the same files. Not every system can see to that.
compile() {
  local alone=; ! command -v flock > /dev/null || alone="flock -o tools/common.sh"
  command -v dotnet > /dev/null || { echo "The .NET SDK 10 is missing: https://dot.net/download" >&2; return 1; }
  local code=0
  (cd "$root" && $alone dotnet msbuild -restore -m:1 -v:q -nologo -clp:ShowProjectFile=false "$@") || code=$?
  # Where builds have no room for what they share, the system ends them without a word.
  [ "$(kill -l $code 2> /dev/null)" != BUS ] || echo "There is no room left in /tmp. Make some, and try again." >&2
  return $code
}

# True when the file is newer than all that the patterns name: even an idle build takes seconds. The pictures beside it lie in a cache,
# which may have been emptied since.
is_newest() {
  [ -e "$1" ] && [ -e "$(dirname "$1")/content/art" ] &&
    [ -z "$(cd "$root" && find $2 \( -name .git -o -name bin -o -name obj -o -name shots \) -prune -o -newer "$1" -print -quit)" ]
}

# Builds a program when a source is newer than it.
build() {
  local built sources="src tools assets/*.targets ./*.props ./*.targets"
  built="$(bin "$1")/built"
  # Content that can't be linked is copied.
  [ -e "$(bin "$1")/content/links" ] || sources+=" assets"
  ! is_newest "$built" "$sources" || return 0
  compile "$1"
}

# Installs system packages, or says which are missing where that isn't allowed.
install() {
  local apt=(env DEBIAN_FRONTEND=noninteractive apt-get -y); [ "$(id -u)" = 0 ] || apt=(sudo -n "${apt[@]}")
  echo "Installing $*." >&2
  { "${apt[@]}" install "$@" || { "${apt[@]}" update && "${apt[@]}" install "$@"; }; } > /dev/null 2>&1 ||
    { echo "That isn't possible here. Install by hand what holds $* on this system." >&2; return 1; }
}

# One library draws on a screen, the other without one.
need_graphics() {
  [ "$(uname)" != Linux ] || [ "$(/sbin/ldconfig -p | grep -cE 'lib(GL|EGL)\.so\.1 ')" -ge 2 ] || install libgl1 libegl1 libgl1-mesa-dri
}
