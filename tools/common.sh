# What the commands share. They source it from the repository's root.

bin() { echo "$1/bin/Debug/net10.0"; }

# Builds a program when a source is newer than it: even an idle build takes seconds.
build() {
  local built; built="$(bin "$1")/built"
  if [ -e "$built" ] && [ -z "$(find src tools assets/*.targets ./*.props ./*.targets \
    \( -name bin -o -name obj \) -prune -o -newer "$built" -print -quit)" ]; then return; fi
  dotnet msbuild -restore -m:1 -v:q -nologo "$1"
}
