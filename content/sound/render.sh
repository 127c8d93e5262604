#!/usr/bin/env bash
# Renders the sounds anew that src/Art describes, after a change there: all of them, or those that are named.
# It needs Debian's fluidsynth, fluid-soundfont-gm, ffmpeg and vorbis-tools; the game itself needs none of them.
# Each song is played three times and the middle one kept, so that it carries the tail of the one before. The first 50 ms of the
# third stay at its end: there the engine fades from one turn into the next.
set -euo pipefail
here="$(cd "$(dirname "$0")" && pwd)"
soundfont=/usr/share/sounds/sf2/FluidR3_GM.sf2
fail() { echo "$1" >&2; exit 1; }
for tool in fluidsynth ffmpeg oggenc; do
  command -v "$tool" > /dev/null || fail "$tool is missing. The beginning of this script names the packages that it needs."
done
[ -f "$soundfont" ] || fail "$soundfont is missing. It comes with the package fluid-soundfont-gm."

work="$(mktemp -d)"
trap 'rm -rf "$work"' EXIT
dotnet run --project "$here/../../src/Pack" -- sounds "$work"
cd "$work"
for name in "$@"; do
  [ -f "$name.wav" ] || [ -f "$name.mid" ] || fail "src/Art describes no sound \"$name\". Nothing was rendered."
done

wanted() { [ $# -eq 1 ] || [[ " ${*:2} " == *" $1 "* ]]; }
level() { ffmpeg -hide_banner -nostats -i "$1" -af "${2-}volumedetect" -f null - 2>&1 | awk '/mean_volume/ {print $(NF - 1)}'; }
loudness() { ffmpeg -hide_banner -nostats -i "$1" -af ebur128=framelog=verbose -f null - 2>&1 | awk '/^ *I:/ {print $2}'; }

song() { # name, length of one turn in seconds
  fluidsynth -ni -q -r 48000 -g 0.35 -R 1 -C 0 -o synth.polyphony=512 -o synth.reverb.room-size=0.55 -o synth.reverb.damp=0.35 \
    -o synth.reverb.width=0.9 -o synth.reverb.level=0.7 -O float -T wav -F "$1-all.wav" "$soundfont" "$1.mid" > /dev/null 2>&1
  local n gain lift tone="highpass=f=35,equalizer=f=300:t=q:w=0.9:g=-1.5"
  # Songs for soft instruments are darker than those of the battles, and get a little more treble.
  lift=$(awk "BEGIN {lift = 0.8 * ($(level "$1-all.wav") - ($(level "$1-all.wav" highpass=f=4000,highpass=f=4000,)) - 17)
    print (lift < 0 ? 0 : lift > 6 ? 6 : lift)}")
  tone+=",treble=f=3500:g=$lift"
  n=$(awk "BEGIN {printf \"%d\", $2 * 48000 + .5}")
  local turn="atrim=start_sample=$n:end_sample=$((2 * n + 2400)),asetpts=PTS-STARTPTS"
  ffmpeg -y -v error -i "$1-all.wav" -af "$tone,$turn" -c:a pcm_f32le "$1-loop.wav"
  gain=$(awk "BEGIN {print -18 - ($(loudness "$1-loop.wav"))}")
  ffmpeg -y -v error -i "$1-all.wav" -af "$tone,volume=${gain}dB,alimiter=limit=0.7:attack=5:release=80:level=disabled,$turn" -c:a pcm_s16le "$1-loop.wav"
  oggenc -Q -q 2.5 -s 0 "$1-loop.wav" -o "$here/$1.ogg"
  sha256sum "$1.mid" >> rendered
}

touch rendered
declare -A songs
while read -r name seconds; do
  if wanted "$name" "$@"; then
    song "$name" "$seconds" &
    songs[$name]=$!
  fi
done < loops.txt
failed=()
for name in "${!songs[@]}"; do wait "${songs[$name]}" || failed+=("$name"); done
# A test compares these checksums with the songs as they are described now.
sort -u -k 2,2 -o "$here/songs.sha256" rendered "$here/songs.sha256"
for file in *.wav; do
  name="${file%.wav}"
  case "$name" in *-loop|*-all) ;; *) if wanted "$name" "$@"; then oggenc -Q -q 3 -s 0 "$file" -o "$here/$name.ogg"; fi ;; esac
done
[ ${#failed[@]} -eq 0 ] || fail "These songs could not be rendered: ${failed[*]}"
