#!/usr/bin/env python3
"""Checks what the packer cannot: python3 content/make/words.py   (prints one line for every fault, exit 1 when there is any)

- every text has exactly the placeholders that words-places.tsv names, in all four languages, and closed tags;
- every text fits its room on the screen, measured with the game's own fonts (ROOMS; one line may shrink by a fifth);
- every story names known heroes, faces and labels, and has four languages for every line;
- no name of a simulated player holds a banned word."""
import glob, os, re, struct, sys
from tables import CONTENT, read, records
LANGUAGES = ['en', 'ja', 'zh-Hans', 'zh-Hant']
#         letters, width, lines
ROOMS = {'answer': (46, 290, 1), 'short': (38, 170, 1), 'small': (31, 156, 1), 'wide': (46, 500, 1), 'tile': (31, 136, 1), 'menu': (36, 170, 1), 'tab': (34, 210, 1),
         'page': (46, 520, 1), 'title': (46, 660, 1), 'label': (32, 460, 2), 'line': (32, 700, 1), 'float': (36, 890, 1),
         'message': (36, 740, 5), 'text': (32, 740, 4), 'story': (32, 740, 14), 'speech': (37, 920, 4), 'tutorial': (37, 920, 3), 'choice': (38, 760, 1)}
faults = []


class Font:
    """Reads only how wide the letters are."""
    def __init__(self, file):
        d = open(f'{CONTENT}/../src/Art/fonts/{file}', 'rb').read()
        t = {d[12 + 16 * i:16 + 16 * i].decode(): struct.unpack('>II', d[20 + 16 * i:28 + 16 * i]) for i in range(struct.unpack('>H', d[4:6])[0])}
        self.em, = struct.unpack('>H', d[t['head'][0] + 18:t['head'][0] + 20])
        n, = struct.unpack('>H', d[t['hhea'][0] + 34:t['hhea'][0] + 36])
        self.wide = [struct.unpack('>H', d[t['hmtx'][0] + 4 * i:t['hmtx'][0] + 4 * i + 2])[0] for i in range(n)]
        self.glyph, at = {}, t['cmap'][0]
        for i in range(struct.unpack('>H', d[at + 2:at + 4])[0]):
            o = at + struct.unpack('>I', d[at + 8 + 8 * i:at + 12 + 8 * i])[0]
            kind, = struct.unpack('>H', d[o:o + 2])
            if kind == 12:
                for g in range(struct.unpack('>I', d[o + 12:o + 16])[0]):
                    a, b, first = struct.unpack('>III', d[o + 16 + 12 * g:o + 28 + 12 * g])
                    for c in range(a, b + 1): self.glyph[c] = first + c - a
            elif kind == 4:
                s = struct.unpack('>H', d[o + 6:o + 8])[0] // 2
                end, start, delta, reach = (struct.unpack(f'>{s}H', d[o + 14 + p:o + 14 + p + 2 * s]) for p in (0, 2 * s + 2, 4 * s + 2, 6 * s + 2))
                for k in range(s):
                    for c in range(start[k], min(end[k], 0xFFFE) + 1):
                        if reach[k]:
                            p = o + 14 + 6 * s + 2 + 2 * k + reach[k] + 2 * (c - start[k])
                            g, = struct.unpack('>H', d[p:p + 2])
                            if g: self.glyph.setdefault(c, (g + delta[k]) & 0xFFFF)
                        else: self.glyph.setdefault(c, (c + delta[k]) & 0xFFFF)

    def width(self, c):
        g = self.glyph.get(ord(c), 0)
        return self.wide[min(g, len(self.wide) - 1)] / self.em if g else None


faces = [Font(f) for f in ('MPlusRounded-800.ttf', 'NotoSans-jp-rest-Bold.otf', 'NotoSans-sc-Bold.otf', 'NotoSans-tc-Bold.otf')]
ORDER = {'en': (0, 1, 2, 3), 'ja': (0, 1, 2, 3), 'zh-Hans': (2, 3, 0, 1), 'zh-Hant': (3, 2, 0, 1)}


def width(text, language, where):
    w = 0
    for c in text:
        order = (0, 1, 2, 3) if ord(c) < 0x2000 else ORDER[language]
        found = next((x for x in (faces[i].width(c) for i in order) if x is not None), None)
        if found is None: faults.append(f'{where} ({language}): no font has “{c}”'); found = 1
        w += found
    return w


def fits(text, language, room, where):
    letters, space, most = ROOMS[room]
    plain = re.sub(r'<[^>]*>', '', re.sub(r'\{\d[^}]*\}', '88', re.sub(r'\{\d:#,0\}', '12,345', text))).replace('\\n', '\n')
    lines = 0
    for part in plain.split('\n'):
        line = 0
        for word in re.findall(r'[!-~À-ɏ’“”…]+ ?|.', part):
            w = width(word, language, where) * letters
            if line and line + w > space and most > 1: lines += 1; line = 0
            line += w
        lines += 1
        if most == 1 and line * .8 > space: faults.append(f'{where} ({language}): {line:.0f} of {space} units: {part}')
    if lines > most: faults.append(f'{where} ({language}): {lines} lines, {most} fit: {text}')


def main():
    places = {r[0]: r[1:] for r in read('words-places.tsv')}
    texts = {}
    for name in ('system', 'words'):
        for r in read(f'texts/{name}.tsv'): texts[r[0]] = r[1:]
    for i in places.keys() ^ texts.keys(): faults.append(f'{i}: only in ' + ('words-places.tsv' if i in places else 'texts'))
    for i, all_ in texts.items():
        if i not in places: continue
        place, wanted, room = places[i]
        must, may = set(re.findall(r'\{(\d)\}', re.sub(r'\(.*\)', '', wanted))), set(re.findall(r'\{(\d)\}', wanted))
        for language, text in zip(LANGUAGES, all_):
            has = set(re.findall(r'\{(\d)[^}]*\}', text))
            if not must <= has <= may: faults.append(f'{i} ({language}): placeholders {sorted(has)}, wanted {sorted(must)}')
            if re.sub(r'\{\d[^{}]*\}', '', text).strip('{}') != re.sub(r'\{\d[^{}]*\}', '', text): faults.append(f'{i} ({language}): a single brace')
            if text.count('<color') != text.count('</color'): faults.append(f'{i} ({language}): open tag')
            if room: fits(text, language, room, i)
            else: width(text.replace('\\n', ''), language, i)
    areas = {r[0]: r[1:] for r in read('texts/battle.tsv') if re.fullmatch(r'Area_\d+_name', r[0])}
    for i, names in areas.items():                                # a closed area names the one before it
        lock = f'QuestChoice_text_{int(i.split("_")[1]) + 9}'
        if any(n not in t for n, t in zip(names, texts.get(lock, [''] * 4))): faults.append(f'{lock}: does not name {names[0]}')
    stories()
    people()
    print('\n'.join(faults))
    print(f'{len(texts)} texts, {len(faults)} faults')
    sys.exit(bool(faults))


HEROES = {n: 10001 + i for i, n in enumerate('Aurel Mirra Fenn Kaede Sol Tabi Nyx Bram Lumi Pip Yuzu Orin Cleo Maple Theo Coral Hazel Vesper Dune Isla Rook Fleur Garnet Momo Reed Astra Ferro Luca Selene'.split())} | {'Rosie': 11001}
FACES = 'calm', 'happy', 'angry', 'sad', 'shock', 'wink', 'shout'
STAGE = {'place': 1, 'music': 1, 'sign': 0, 'sign-below': 0, 'enter': 3, 'leave': 1, 'jump': 1, 'menu': 1, 'command': 1}      # direction: fewest words after it


def stories():
    """A story is a list of blocks; four lines (en, ja, zh-Hans, zh-Hant) follow whatever is said or shown."""
    names = {}
    for r in read('texts/battle.tsv'):
        if re.fullmatch(r'(Hero|Area)_\d+_name', r[0]): names[r[0]] = dict(zip(LANGUAGES, r[1:]))
    for f in sorted(glob.glob(f'{CONTENT}/stories/*.md')):
        labels, jumps, need, said, speaking, chapter = set(), set(), 0, [], None, ''
        def close(where):
            nonlocal said
            if said and len(said) != 4 or speaking and not said: faults.append(f'{where}: {len(said)} languages before this line')
            said = []
        def end(where):
            for j in jumps - labels: faults.append(f'{where}: no label {j} in {chapter}')
            labels.clear(); jumps.clear()
        for n, l in enumerate(open(f, encoding='utf-8'), 1):
            l, where = l.rstrip('\n'), f'{os.path.basename(f)}:{n}'
            if l.startswith('- '):
                if not speaking: faults.append(f'{where}: nobody speaks'); continue
                said.append(l[2:])
                if len(said) > 4: continue
                language = LANGUAGES[len(said) - 1]
                def name(m):
                    key = f'Hero_{HEROES[m[1]]}_name' if m[1] in HEROES else f'Area_{m[1][5:]}_name' if m[1].startswith('area:') else None
                    if not key: faults.append(f'{where}: who is {m[0]}?')
                    return names.get(key, {}).get(language, 'Nobody')
                text = re.sub(r'\{([^}]*)\}', name, l[2:])
                fits(text, language, {'?': 'choice', '*': 'line'}.get(speaking, 'tutorial' if chapter.startswith('tutorial') else 'speech'), where)
                continue
            if not l: continue
            close(where); speaking = None
            if l.startswith('# '): end(where); chapter = l[2:]
            elif l.startswith('## '): labels.add(l[3:])
            elif l.startswith('? '): jumps.add(l[2:]); speaking = '?'
            elif m := re.fullmatch(r'\*\*(.+)\*\*( (\w+))?', l):
                speaking = m[1]
                if speaking not in HEROES and speaking not in ('—', 'Well', 'Fog'): faults.append(f'{where}: who is {speaking}?')
                if speaking != '—' and m[3] not in FACES: faults.append(f'{where}: no face {m[3]}')
            elif l.startswith('* '):
                what, *rest = l[2:].split()
                if what not in STAGE or len(rest) < STAGE[what]: faults.append(f'{where}: {l}'); continue
                if what == 'jump': jumps.add(rest[0])
                if what == 'enter' and (rest[0] not in HEROES or rest[1] not in ('left', 'right') or rest[2] not in FACES): faults.append(f'{where}: {l}')
                if what.startswith('sign'): speaking = '*'
            else: faults.append(f'{where}: {l}')
        close(where); end(where)


def people():
    banned = records('banned_word')
    names = [r['s_word'] for r in banned if r['n_in_names']]
    for r in read('texts/people.tsv'):
        for language, text in zip(LANGUAGES, r[1:]):
            width(text, language, r[0])
            bad = next((w for w in names if w.lower() in text.lower()), None)
            if bad: faults.append(f'{r[0]} ({language}): banned word {bad}')
            if len(text) > 16: faults.append(f'{r[0]} ({language}): longer than 16')


if __name__ == '__main__': main()
