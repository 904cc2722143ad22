# Sourced by ./play and ./test: brings what a fresh machine with only the .NET SDK lacks.
# Quick when all is there. Usage: prepare GROUP... (window, tests; wayland where it runs)

# what must exist | Debian package | what it is for | group
needs='
lib:libfontconfig.so.1     | libfontconfig1            | finding fonts                | all
run:fc-cache               | fontconfig                | finding them at once         | all
font:NotoSans-Regular      | fonts-noto-core           | texts in most scripts        | all
font:NotoSansCJK           | fonts-noto-cjk            | Chinese, Japanese and Korean | all
lib:libGL.so.1             | libgl1                    | drawing on the graphics card | window
lib:libGLX_mesa.so.0       | libglx-mesa0              | drawing on the graphics card | window
dri:                       | libgl1-mesa-dri           | the graphics driver          | window
lib:libX11.so.6            | libx11-6                  | the window                   | window
lib:libXext.so.6           | libxext6                  | the window                   | window
lib:libXcursor.so.1        | libxcursor1               | the window                   | window
lib:libXi.so.6             | libxi6                    | mouse and touch              | window
lib:libXfixes.so.3         | libxfixes3                | the window                   | window
lib:libXrandr.so.2         | libxrandr2                | the screens                  | window
lib:libxkbcommon.so.0      | libxkbcommon0             | the keyboard                 | window
lib:libwayland-client.so.0 | libwayland-client0        | the window on Wayland        | wayland
lib:libwayland-cursor.so.0 | libwayland-cursor0        | the pointer on Wayland       | wayland
lib:libwayland-egl.so.1    | libwayland-egl1           | drawing on Wayland           | wayland
lib:libEGL.so.1            | libegl1                   | drawing on Wayland           | wayland
lib:libEGL_mesa.so.0       | libegl-mesa0              | drawing on Wayland           | wayland
lib:libdecor-0.so.0        | libdecor-0-0              | the title bar                | wayland
decor:                     | libdecor-0-plugin-1-cairo | the title bar                | wayland
sound:                     | alsa-utils                | sound                        | window
run:Xvfb                   | xvfb                      | a virtual screen             | tests
run:xauth                  | xauth                     | a virtual screen             | tests
'

is_there() {
    case $1 in
        lib:*) grep -q "${1#lib:} " <<<"$libraries" ;;
        run:*) command -v "${1#run:}" >/dev/null ;;
        font:*) compgen -G "/usr/share/fonts/*/*/${1#font:}*" >/dev/null || fc-list 2>/dev/null | grep -q "${1#font:}" ;;
        sound:*) [ ! -d /dev/snd ] || grep -qE "lib(pulse.so.0|asound.so.2) " <<<"$libraries" ;;
        decor:*) compgen -G "/usr/lib*/libdecor/plugins-1/*.so" >/dev/null || compgen -G "/usr/lib/*/libdecor/plugins-1/*.so" >/dev/null ;;
        dri:*) compgen -G "/usr/lib*/dri/*_dri.so" >/dev/null || compgen -G "/usr/lib/*/dri/*_dri.so" >/dev/null ;;
    esac
}

prepare() {
    command -v dotnet >/dev/null || { echo "The .NET 10 SDK is missing: https://dotnet.microsoft.com/download"; return 1; }
    [ "$(uname -s)" = Linux ] || return 0

    [ -z "${WAYLAND_DISPLAY:-}" ] || set -- "$@" wayland
    local libraries missing=() check package purpose group
    libraries=$(PATH=$PATH:/sbin:/usr/sbin ldconfig -p)
    while IFS='|' read -r check package purpose group; do
        check=${check// /} package=${package// /} group=${group// /}
        [ -n "$check" ] || continue
        [ "$group" = all ] || [[ " $* " == *" $group "* ]] || continue
        is_there "$check" && continue
        echo "missing: $package ($(sed 's/^ *//; s/ *$//' <<<"$purpose"))"
        missing+=("$package")
    done <<<"$needs"
    [ ${#missing[@]} -gt 0 ] || return 0

    if ! command -v apt-get >/dev/null; then
        echo "Please install these with your system's package manager (the names are Debian's)."
        return 0
    fi
    local as_root=(env) log
    [ "$(id -u)" = 0 ] || as_root=(sudo env)
    if command -v "${as_root[0]}" >/dev/null; then
        echo "Installing them with apt-get ..."
        log=$(mktemp)
        { "${as_root[@]}" apt-get update -qq && "${as_root[@]}" DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}"; } >"$log" 2>&1 &&
            { rm "$log"; return 0; }
        tail -5 "$log"
        rm "$log"
    fi
    echo "Going on without them. To install them, run as root: apt-get install ${missing[*]}"
}
