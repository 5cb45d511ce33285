# What ./play and ./test ask of the machine. Both read this file in.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en

if ! command -v dotnet >/dev/null; then
    echo "The .NET 10 SDK is missing: https://dot.net" >&2
    exit 1
fi

graphics=(libgl1 libgl1-mesa-dri)
virtual_screen=(xvfb xauth)

# Installs those of the named Debian packages that are missing: as root, or through a sudo that asks for no password.
install_packages() {
    command -v dpkg >/dev/null || return 1
    local package missing=() as_root=()
    for package in "$@"; do
        dpkg -s "$package" 2>/dev/null | grep -q '^Status: install ok' || missing+=("$package")
    done
    [ ${#missing[@]} = 0 ] && return 0
    [ "$(id -u)" = 0 ] || as_root=(sudo -n)
    "${as_root[@]}" true 2>/dev/null || return 1
    echo "Installing ${missing[*]}." >&2
    "${as_root[@]}" apt-get update -qq && "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq "${missing[@]}" >/dev/null
}
