# What ./play, ./test and ./bench ask of the machine. They read this file in.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en

if ! command -v dotnet >/dev/null; then
    echo "The .NET 10 SDK is missing: https://dot.net" >&2
    exit 1
fi

graphics=(libgl1 libgl1-mesa-dri)
virtual_screen=(xvfb xauth)
virtual_player=(xdotool x11-xserver-utils)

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

# Builds a program into the folder bin/ready of its project, compiled to machine code. Where that compiler can't be had,
# the program runs all the same: it compiles as it goes, and stutters at first.
build_ready() {
    local publish=(dotnet publish "$1" -c Release -o "$1/bin/ready" -v q -clp:ErrorsOnly)
    "${publish[@]}" -p:PublishReadyToRun=true >/dev/null 2>&1 || "${publish[@]}"
}
