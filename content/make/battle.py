#!/usr/bin/env python3
"""Writes everything of the battle that comes from formulas: python3 content/make/battle.py

The tables of heroes, skills, monsters, quests, drops, items and equipment, the battle's constants, and the
skill descriptions in texts/battle.tsv. All other texts there are written by hand and stay as they are.
Change a number in battle_knobs.py and run it: the same numbers always give the same bytes."""
import json

from battle_knobs import *
from tables import constants, lines, numbered, read, table

# ------------------------------------------------------------------------------------------------ heroes


def hero_row(hero):
    number, colour, role, gauge, hp, atk, defence, _, _ = hero
    role_hp, role_atk, role_defence, critical, accuracy, dodge = ROLES[role]
    first = {'hp': role_hp * hp, 'atk': role_atk * atk, 'def': role_defence * defence}
    row = {
        'n_id': number,
        'n_attribute': colour,
        'n_type': role,
        'n_mana': gauge,
        'n_cri': critical,
        'n_hit': accuracy,
        'n_dgr': dodge,
        'n_equipment_num': 1,
        's_name_id': f'Hero_{number}_name',
        's_desc_id': f'Hero_{number}_story',
        's_voice_name_id': f'Voice_{VOICES[number]}',
        's_fragment_name_id': f'Hero_{number}_shards',
        's_fragment_info_text_id': 'Hero_shards_info',
        's_fragment_get_info_text_id': 'Hero_shards_where',
    }
    for stat, value in first.items():
        row[f'n_{stat}'] = round(value)
        row[f'n_grow_{stat}'] = max(1, round(value * GROW))
        for rank, levels in enumerate(RANK_LEVELS, 1):
            row[f'n_{stat}_{rank}_base'] = round(value * GROW * levels)
    for stars in range(1, 6):
        row[f'n_lv{stars}_active_skill_id'] = number * 10 + stars
    for column, word in WORDS.items():
        row[column] = f'voice_{TIMBRES[VOICES[number] - 1]}_{word}'
    return row


HERO_ROWS = {h[0]: {**hero_row(h), 'n_no': n} for n, h in enumerate(HEROES, 1)}


def stat(row, name, level, rank):
    return row[f'n_{name}'] + row[f'n_grow_{name}'] * (level - 1) + sum(row[f'n_{name}_{r}_base'] for r in range(1, int(rank) + 1))


def strength(state):
    """Average hit points, attack and defence of a starter at a level, rank and share of equipment, and the team's power."""
    level, rank, gear = state
    rows = [HERO_ROWS[h] for h in STARTERS]
    hp, atk, defence = (sum(stat(r, s, level, rank) for r in rows) / len(rows) * (1 + gear) for s in ('hp', 'atk', 'def'))
    power = 0
    for r in rows:  # as the game reckons it, in CharacterUtility
        own_hp, own_atk, own_defence = (stat(r, s, round(level), rank) * (1 + gear) for s in ('hp', 'atk', 'def'))
        attack, endurance = CONSTANTS['n_power_atk_param'] * own_atk, own_hp + CONSTANTS['n_power_def_param'] * own_defence
        power += attack * (1 + r['n_cri'] / 10000) + endurance * (1 + r['n_dgr'] / 10000)
    return hp, atk, defence, round(power / 10) * 10


# ------------------------------------------------------------------------------------------------ skills

PARTS, GIVEN = {}, {}  # rows of skill_damage_heal and skill_buff
EFFECTS = {
    'cast': (10, 3, 0.5, 'reveal'),
    'strike': (20, 3, 0.3, 'slash'),
    'wave': (30, 2, 0.45, 'bomb'),
    'heal': (40, 3, 0.4, 'heal'),
    'bless': (50, 3, 0.5, 'collect'),
    'curse': (60, 3, 0.5, 'cancel'),
    'shimmer': (70, 2, 0.4, 'reveal'),
}
# What is seen of each item on those whom it meets.
ITEM_EFFECTS = {
    1: ('heal', YELLOW),
    2: ('heal', GREEN),
    3: ('heal', RED),
    4: ('strike', RED),
    5: ('wave', RED),
    6: ('shimmer', BLUE),
    7: ('shimmer', YELLOW),
    8: ('shimmer', GREEN),
    9: ('curse', PURPLE),
    10: ('bless', BLUE),
    11: ('bless', BLUE),
    12: ('strike', BLUE),
    13: ('bless', YELLOW),
    14: ('heal', BLUE),
}
BEARER = {kind: 100 + n for n, kind in enumerate(SHOWN)}


def buff_id(kind, level):
    kind_of, good, _, _, values, *_ = BUFFS[kind]
    same = [k for k, b in BUFFS.items() if b[0] == kind_of and b[1] == good]
    return (kind_of + 1) * 100 + same.index(kind) * 20 + (0 if good else 50) + min(level, len(values))


def skill(number, parts, colour, stars=0):
    """The slots of a skill row. A hero's numbers come in fives, of which the stars choose one; a monster's are plain."""
    row, own, other = {}, [], []
    for slot, (what, who, value, *more) in enumerate(parts, 1):
        found = own if who < ONE else other
        assert not found or who >= found[0] and (who == found[0] or who in (TEAM, ALL)), f'skill {number}: part {slot} would reach the targets of part 1'
        found.append(who)
        pick = lambda v: v[stars - 1] if isinstance(v, list) else v
        if what == 'buff':
            given = buff_id(value, stars if stars else more[0]) * 10 + who
            GIVEN[given] = {'n_skill_id': given, 'n_buff_id': given // 10, 'n_target_type': who}
            row |= {f'n_skill_type{slot}': 4, f'n_skill_id{slot}': given}
            continue
        part, value = number * 10 + slot, pick(value)
        PARTS[part] = {
            'n_skill_id': part,
            'n_target_type': who,
            'n_hp_or_mana': 1 if what in ('hit', 'heal') else 2,
            'n_damage_or_heal': int(what in ('heal', 'fill')),
        } | (
            {'n_skill_attribute': 1, 'n_damage_percentage': value * 100, 'n_absorb_percentage': (more[0] if more else 0) * 100}
            if what == 'hit'
            else {'n_damage_value': value * 100}
            if what == 'sap'
            else {'n_heal_target_percent': value * 100}
        )
        row |= {f'n_skill_type{slot}': 1, f'n_skill_id{slot}': part}
    what, who, value, *_ = parts[0]
    if any(part[0] == 'hit' and part[1] == who for part in parts):
        effect = 'wave' if who == ALL else 'strike'  # a wave runs over the whole side
    elif what in ('heal', 'fill'):
        effect = 'heal'
    else:
        effect = 'bless' if what == 'buff' and BUFFS[value][1] else 'curse'
    return row | {'n_VFX_start_id': EFFECTS['cast'][0] + colour, 'n_VFX_end_id': EFFECTS[effect][0] + colour}


def write_heroes():
    table('character_table', HERO_ROWS.values())
    table('character_sp_vo')
    table(
        'chara_rarity',
        ({'n_id': s, 'n_max_level': cap, 'n_transform_rankup_item': shards} for s, (cap, shards) in enumerate(zip(LEVEL_CAP, SHARDS_OF_COPY), 1)),
    )
    table('level_up_setting', ({'n_id': n, 'n_required_exp': level_mana(n), 'n_cost': level_rice(n)} for n in range(1, TOP_LEVEL)))
    table('rank_up_setting', ({'n_id': r, 'n_rank': r, 'n_extend_max_level': 2, 'n_rankup_item': shards} for r, shards in enumerate(RANK_SHARDS, 1)))
    rises = []
    for colour in COLOURS:
        for stars, (rice, stones, others) in STAR_UP.items():
            items = [((size - 1) * 5 + colour, n) for size, n in stones] + others
            items += [(-1, -1)] * (5 - len(items))
            rises.append(
                {'n_id': colour * 10 + stars, 'n_attribute': colour, 'n_rarity_id': stars, 'n_cost': rice}
                | numbered('n_item_id_{:02}', [i for i, _ in items])
                | numbered('n_item_amount_{:02}', [n for _, n in items])
            )
    table('rarity_up_setting', rises)
    table('skill_up_setting')


def write_skills():
    heroes = []
    for number, colour, *_, picture, parts in HEROES:
        for stars in range(1, 6):
            n = number * 10 + stars
            heroes.append(
                {
                    'n_ID': n,
                    's_skill_name': f'Skill_{number}_name',
                    's_skill_info': f'Skill_{number}_info_{stars}',
                    's_icon_id': f'Icons/Skill/{picture}_{colour}',
                }
                | skill(n, parts, colour, stars)
            )
    table('character_skill_main', heroes)
    colour_of = {monster.skill: monster.colour for monster in MONSTERS}
    table(
        'enemy_skill_main',
        (
            {'n_ID': n, 's_skill_name': f'Skill_{n}_name', 's_skill_info': f'Skill_{n}_info', 's_icon_id': f'Icons/Skill/{picture}_{colour_of[n]}'}
            | skill(n, parts, colour_of[n])
            for n, (picture, parts) in MONSTER_SKILLS.items()
        ),
    )
    buffs = []
    for kind, (type_, good, icon, what, values, turns, each) in BUFFS.items():
        for level, value in enumerate(values, 1):
            buffs.append(
                {
                    'n_skill_id': buff_id(kind, level),
                    's_buff_name': f'Buff_{icon}_{"up" if good else "down"}' if type_ in (0, 1, 2, 3, 4, 7, 19) else f'Buff_{icon}',
                    'n_buff_judge': good,
                    's_buff_icon': icon,
                    'n_buff_type': type_,
                    'n_change_percentage': value if what == 'rate' else 0,
                    'n_change_value': value if what == 'value' else 0,
                    'n_turn': turns,
                    'n_each_turn': each,
                    'n_buff_vfx_id': BEARER.get(kind, -1),
                    'n_buff_vfx_priority': SHOWN.get(kind, 0),
                }
            )
    table('buff_library', sorted(buffs, key=lambda b: b['n_skill_id']))
    table(
        'skill_vfx_master',
        [
            {'n_id': start + c, 's_asset_key': f'VFX/Skill/{name}_{c}', 'n_play_position': where, 'f_vfx_end_time': seconds, 's_se_key': sound}
            for name, (start, where, seconds, sound) in EFFECTS.items()
            for c in COLOURS
        ]
        + [
            {
                'n_id': n,
                's_asset_key': f'VFX/Buff/{BUFFS[kind][2]}',
                'n_play_position': 3,
                'n_single_anchor': 1 if kind in ('stun', 'sleep', 'confusion', 'silence', 'taunt') else 0,
                'f_vfx_end_time': 0.6,
            }
            for kind, n in BEARER.items()
        ]
        + [{'n_id': 5000 + c, 's_asset_key': f'VFX/Skill/hit_{c}', 'n_play_position': 3, 'f_vfx_end_time': 0.4, 's_se_key': 'slash'} for c in COLOURS],
    )


# ------------------------------------------------------------------------------------------------ things


def write_items():
    rows = []
    for n, (picture, tab, rarity, most, who, buffs, part, shuffle, delay, (bonus, turns), sound) in ITEMS.items():
        if part:
            what, share, *value = part
            PARTS[n] = {'n_skill_id': n, 'n_target_type': who, 'n_hp_or_mana': 2 if what == 'fill' else 1, 'n_damage_or_heal': int(what != 'harm')} | (
                {'n_damage_percentage': share * 100, 'n_damage_reference': 3, 'n_damage_value': value[0]}
                if what == 'harm'
                else {'n_heal_target_percent': share * 100}
            )
        given = [buff_id(kind, level) for kind, level in buffs] + [0, 0]
        effect, colour = ITEM_EFFECTS[n]
        rows.append(
            {
                'n_id': n,
                's_name_text_id': f'Item_{n}_name',
                's_icon_id': f'Icons/Battle/{picture}',
                'n_type': tab,
                'n_rarity': rarity,
                'n_max_num': most,
                's_info_text_id': f'Item_{n}_info',
                's_get_info_text_id': 'Item_where',
                'n_target_type': who,
                'n_buff_1': given[0],
                'n_buff_2': given[1],
                'n_item_function': n if part else 0,
                'n_shuffle': shuffle,
                'n_enemy_ap': delay,
                'n_piece_up_rate': bonus,
                'n_piece_up_turn': turns,
                's_se': sound,
                'n_VFX_end_id': EFFECTS[effect][0] + colour,
            }
        )
    table('item_setting', rows)


def write_materials():
    rows = []
    for size in (1, 2, 3):
        for colour in COLOURS:
            n = (size - 1) * 5 + colour
            rows.append(
                {
                    'n_id': n,
                    's_name_id': f'Material_{n}_name',
                    'n_rarity': size + 1,
                    'n_material_type': 2,
                    's_icon_id': f'Icons/Material/stone_{size}_{colour}',
                    's_info_text_id': f'Material_stone_info_{size}',
                    's_get_info_text_id': 'Material_stone_where',
                }
            )
    for n, (picture, rarity, stage) in MATERIALS.items():
        rows.append(
            {
                'n_id': n,
                's_name_id': f'Material_{n}_name',
                'n_rarity': rarity,
                'n_material_type': 1 if n < 22 else 3,
                's_icon_id': f'Icons/Material/{picture}',
                's_info_text_id': f'Material_{n}_info',
                's_get_info_text_id': f'Material_{n}_where',
                'n_start_drop_info': stage,
            }
        )
    table('item_material', rows)


def write_gear():
    rows = []
    for n, (picture, shares) in enumerate(GEAR, 1):
        rarity = (n + 4) // 5
        row = {
            'n_id': n,
            'n_no': n,
            's_name_id': f'Gear_{n}_name',
            's_desc_id': f'Gear_{n}_info',
            's_get_info_text_id': f'Gear_where_{rarity}',
            'n_rarity': rarity,
            'n_attribute': (n - 1) % 5 + 1,
            's_icon_id': f'Icons/Equip/{picture}_{(n - 1) % 5 + 1}',
        }
        for name, share in zip(('hp', 'atk', 'def', 'cri', 'dgr'), shares):
            row |= {f'n_{name}': round(GEAR_FIRST[rarity - 1] * share), f'n_grow_{name}': round(GEAR_GROW[rarity - 1] * share)}
        rows.append(row)
    table('equipment_table', rows)
    table('equipment_exp_setting', ({'n_id': r, 'n_e_exp': exp, 'n_max_level': cap} for r, (exp, cap) in enumerate(zip(GEAR_EXP, GEAR_CAP), 1)))
    table(
        'equipment_level_up_setting',
        (
            {
                'n_id': r * 1000 + level,
                'n_required_exp': gear_need(r, level) if level < GEAR_CAP[r - 1] else 0,
                'n_rice': 10 * r + 4 * r * level,
                'n_iron': 3 * r + r * level,
            }
            for r in range(1, 6)
            for level in range(1, GEAR_CAP[r - 1] + 1)
        ),
    )
    odds = lambda rule: FORGE[min(rule, 10)]
    table(
        'equipment_list',
        ({'n_id': n} | {f'n_choose_rule_{rule}': int(odds(rule)[(n + 4) // 5 - 1] > 0) for rule in range(1, 21)} for n in range(1, len(GEAR) + 1)),
    )
    table('equipment_setting', ({'n_id': rule} | numbered('n_rare_{}', odds(rule)) for rule in range(1, 21)))


def write_levels():
    total, rows = 0, []
    for level in range(1, LEVELS + 1):
        rows.append(
            {'n_level': level, 'n_necessary_exp': level_exp(level), 'n_accumulate_exp': total}
            | ({'n_gem': level_gems(level), 'n_item_type': 22, 'n_item_id': (level - 2) % 14 + 1, 'n_item_num': 2} if level > 1 else {})
        )
        total += level_exp(level)
    table('user_level', rows)


def write_kinds_of_things():
    names = {
        0: 'Unknown',
        1: 'FreeGem',
        2: 'PaidGem',
        3: 'Rice',
        4: 'Iron',
        5: 'Mana',
        6: 'Exp',
        7: 'Chara',
        8: 'Equipment',
        20: 'Material',
        21: 'GeneralItem',
        22: 'BattleItem',
        40: 'Scenario',
        41: 'WallLevel',
    }
    table('obj_define', ({'n_id': n, 's_name': s} for n, s in names.items()))


# ------------------------------------------------------------------------------------------------ quests


def expected(area, stage):
    """The state that a player is expected in, between the area's first and last stage."""
    (l0, r0, g0), (l1, r1, g1) = EXPECTED[area]
    if area == 2:
        stage = max(1, stage * 2 - 10)  # the first five stages are for a team as it comes
    part = min(max(stage - 1, 0) / 9, 1)
    return l0 + (l1 - l0) * part, r0 if part < 0.5 else r1, g0 + (g1 - g0) * part


def waves_of(text):
    """Per wave the monsters' numbers, the boss first."""
    out = []
    for wave in text.split('/'):
        names = wave.split()
        names.sort(key=lambda n: '!' not in n)
        out.append([(int(n.strip('!')), '!' in n) for n in names])
    return out


def enemies(state, moves, danger, text, boss_weight):
    """Gives the monsters of a quest their numbers, so that the expected team needs about so many moves and loses about so much."""
    hp, atk, defence, _ = strength(state)
    guard = GUARD * atk
    piece = (atk - guard / 2) * CONSTANTS['n_battle_damage_formula_param3'] / 10000
    waves = waves_of(text)

    def kind_of(m):
        return KINDS[MONSTERS[m - 1].kind]

    def weight(w, m, boss):
        """Its share of all hit points. Each wave is tougher than the one before."""
        return kind_of(m).hp * (1 + 0.15 * w) * (boss_weight if boss else 1)

    def force(m, boss):
        """How hard it hits, against the average."""
        return kind_of(m).attack * (BOSS_FORCE if boss else 1)

    all_weight = sum(weight(w, *m) for w, wave in enumerate(waves) for m in wave)
    all_hp = moves * DAMAGE_A_MOVE * piece
    blows = 0
    for w, wave in enumerate(waves):
        wave_moves = moves * sum(weight(w, *m) for m in wave) / all_weight
        for m, boss in wave:
            stands = 0.9 if boss or len(wave) == 1 else 0.65  # the part of its wave's moves that it lives to see
            blows += max(wave_moves * stands - 0.5, 0.5) / kind_of(m).turns * force(m, boss)
    blow = min(danger * 5 * hp / blows, 0.42 * hp)
    for w, wave in enumerate(waves):
        yield w, [
            {
                'n_monster_id': m,
                'n_level': max(1, round(state[0])),
                'n_attribute': MONSTERS[m - 1].colour,
                'n_boss': int(boss),
                'n_attack_count': kind_of(m).turns,
                'n_skill_id': MONSTERS[m - 1].skill,
                'n_mana': MONSTERS[m - 1].gauge,
                'n_hp': round(all_hp * weight(w, m, boss) / all_weight / 5) * 5,
                'n_attack': round(min(blow * force(m, boss), 0.5 * hp) + defence / 2),
                'n_defense': round(guard * kind_of(m).defence),
                'n_critical': kind_of(m).critical,
                'n_hit': 10000,
                'n_dodge': kind_of(m).dodge,
            }
            for m, boss in wave
        ]


def enemy_ids(quest, w, wave):
    """Behind the quest's id stand the number of the wave and the place in it, both from 1."""
    return [quest * 100 + (w + 1) * 10 + place for place in range(1, len(wave) + 1)]


def formation(wave):
    return 4 if len(wave) > 1 and wave[0]['n_boss'] else FORMATION_OF[len(wave)]


def stars_of(area, stage, boss):
    """Three conditions: come through, keep everybody on their feet, and something to think about."""
    extra = [(2, 1), (7, 0), (8 + area % 5, 2), (3, 3), (4, 0), (13 + (area + 2) % 5, 0), (2, 4), (6, 1), (8 + (area + 3) % 5, 2), (4, 0)][stage - 1]
    return [(1, 0), (5, 0 if area < 6 or not boss else 1), extra]


DROPS, QUEST_DROPS, DAILY_DROPS = {}, [], []
FREE_GEM, MANA, CHARA, EQUIPMENT, MATERIAL, BATTLE_ITEM = 1, 5, 7, 8, 20, 22


def group(number, things):
    """A drop group: each draw gives one of its rows, by their weights. Things: kind, id, amount, weight."""
    DROPS.setdefault(number, things)
    return number


def drop(rows, quest, number, first, least, most, chance):
    rows.append(
        {'n_id': len(rows) + 1, 'n_quest_id': quest, 'n_drop_id': number, 'n_first_win': first, 'n_min_drop': least, 'n_max_drop': most, 'n_drop_rate': chance}
    )


def story_drops(quest, area, stage, boss):
    drop(QUEST_DROPS, quest, group(area * 100 + 90 + (stage == 10), [(FREE_GEM, 0, 50 if stage == 10 else 10, 1)]), 1, 1, 1, 10000)
    drop(QUEST_DROPS, quest, group(quest * 10, [(BATTLE_ITEM, (quest + stage) % 14 + 1, 2, 1)]), 1, 1, 1, 10000)
    if area == 1:
        return
    found = [m for m in MATERIALS_OF[area] if MATERIALS[m][2] <= stage]
    drop(
        QUEST_DROPS,
        quest,
        group(area * 100 + len(found), [(MATERIAL, m, 1, 10 - 2 * i) for i, m in enumerate(found)]),
        0,
        3 if boss else 2,
        5 if boss else 3,
        10000,
    )
    size = (area - 2) // 2  # small stones in areas 2 and 3, middle ones from 4, large ones from 6
    drop(QUEST_DROPS, quest, group(area * 100 + 50, [(MATERIAL, size * 5 + c, 1, 1) for c in COLOURS]), 0, 1, 2 if boss else 1, 10000 if boss else 5000)
    drop(QUEST_DROPS, quest, group(area * 100 + 60, [(CHARA, h, 1, 1) for h in FRIENDS_OF[area]]), 0, 1, 1, 2500 if boss else 800)
    if boss:
        drop(QUEST_DROPS, quest, group(area * 100 + 70, [(EQUIPMENT, (BOSS_GEAR[area] - 1) * 5 + c, 1, 1) for c in COLOURS]), 0, 1, 1, 3000)


def daily_drops(quest, what, n):
    drop(DAILY_DROPS, quest, group(9000 + quest % 10000, [(FREE_GEM, 0, 20, 1)]), 1, 1, 1, 10000)
    if what == 'stones':
        drop(DAILY_DROPS, quest, group(quest * 10 + 1, [(MATERIAL, (n - 1) * 5 + c, 1, 1) for c in COLOURS]), 0, 5, 7, 10000)
        if n > 1:
            drop(DAILY_DROPS, quest, group(quest * 10 + 2, [(MATERIAL, (n - 2) * 5 + c, 1, 1) for c in COLOURS]), 0, 3, 5, 10000)
    elif what == 'mana':
        drop(DAILY_DROPS, quest, group(quest * 10 + 1, [(MANA, 0, (150, 450, 1000)[n - 1], 1)]), 0, 1, 1, 10000)
        drop(DAILY_DROPS, quest, group(quest * 10 + 2, [(EQUIPMENT, (n - 1) * 5 + c, 1, 1) for c in COLOURS]), 0, 1, 2, 10000)
    else:
        drop(DAILY_DROPS, quest, group(quest * 10 + 1, [(CHARA, h[0], 1, 3 if h[0] in STARTERS else 1) for h in HEROES]), 0, n, n + 1, 10000)


def write_story():
    quests, waves, monsters = [], [], []
    for area, stages in AREAS.items():
        for stage, text in enumerate(stages, 1):
            quest, boss, state = area * 100 + stage, '!' in text, expected(area, stage)
            moves = BOSS_MOVES.get(stage) if boss else MOVES[0] + (MOVES[1] - MOVES[0]) * (stage - 1) / 9
            if area == 1:
                moves = 4
            rows = list(enemies(state, moves, DANGER[area][stage - 1], text, 4 if stage == 10 else 3))
            for w, wave in rows:
                ids = enemy_ids(quest, w, wave)
                monsters += [{'n_id': i} | m for i, m in zip(ids, wave)]
                waves.append({'n_id': quest * 100 + w + 1, 'n_quest_id': quest, 'n_formation': formation(wave)} | numbered('n_enemy_{}', ids))
            stamina = STAMINA[area] + (BOSS_STAMINA if boss else 0)
            stars = [(1, 0), (5, 0), (7, 0)] if area == 1 else stars_of(area, stage, boss)
            before, after = STORIES.get(quest, (0, 0))
            quests.append(
                {
                    'n_id': quest,
                    'n_area_id': area,
                    's_name_id': f'Quest_{quest}_name',
                    'n_stamina': stamina,
                    'n_wave': len(rows),
                    'n_power': strength(state)[3],
                    'n_stage_exp': exp_of(stamina),
                    'n_drop_rice': quest_rice(area, boss),
                    'n_drop_iron': quest_iron(area, boss),
                    'n_story_before_id': before,
                    'n_boss_story_out': after,
                }
                | numbered('n_star_condition{}', [k for k, _ in stars])
                | numbered('n_star_condition_num{}', [n for _, n in stars])
            )
            story_drops(quest, area, stage, boss)
    table(
        'normal_area',
        (
            {
                'n_id': a,
                's_name': f'Area_{a}_name',
                's_title': f'Area_{a}_title',
                'n_previous_area_id': a - 1 if a > 1 else 0,
                's_area_info': f'Area_{a}_info',
                's_bgm': MUSIC[a],
            }
            | numbered('n_drop_item_id{}', MATERIALS_OF[a] + ([(a - 2) // 2 * 5 + c for c in COLOURS] if a > 1 else []))
            for a in AREAS
        ),
    )
    table('normal_area_quest', quests)
    table('normal_area_wave_setting', waves)
    table('normal_area_monster_setting', monsters)
    table('normal_area_quest_drop', QUEST_DROPS)


def write_daily_dungeons():
    stages, waves, monsters = [], [], []
    for area, (music, texts, strengths, what) in DAILY.items():
        for n, (text, like) in enumerate(zip(texts, strengths), 1):
            quest, state = area * 100 + n, expected(*like)
            rows = list(enemies(state, 8 + n, 1, text, 1))
            for w, wave in rows:
                ids = enemy_ids(quest, w, wave)
                monsters += [{'n_id': i} | m for i, m in zip(ids, wave)]
                waves.append({'n_id': quest % 10000 * 10 + w + 1, 'n_dungeon_id': quest, 'n_wave_number': formation(wave)} | numbered('n_enemy_{}', ids))
            stages.append(
                {
                    'n_id': quest,
                    's_name_id': f'Daily_{quest}_name',
                    'n_stamina': DAILY_STAMINA[n - 1],
                    'n_wave': len(rows),
                    'n_power': strength(state)[3],
                    'n_stage_exp': exp_of(DAILY_STAMINA[n - 1]),
                    'n_drop_rice': (6 if what == 'mana' else 1) * 100 * n * n,
                    'n_drop_iron': (3 if what == 'mana' else 1) * 50 * n * n,
                    'n_stage_bk': area,
                }
            )
            daily_drops(quest, what, n)
    table(
        'daily_dungeon_area',
        (
            {'n_area': a, 's_name': f'Daily_{a}_name', 'n_banner_id': a, 'n_priority': i, 'n_type': i, 's_bgm': music}
            for i, (a, (music, *_)) in enumerate(DAILY.items(), 1)
        ),
    )
    table('daily_dungeon_stage', stages)
    table('special_area_wave_setting', waves)
    table('daily_dungeon_monster_setting', monsters)
    table('daily_dungeon_monster_words')
    table('daily_dungeon_quest_drop', DAILY_DROPS)


def write_event_dungeon():
    quest = EVENT * 1000 + 101
    rows = list(enemies(expected(3, 1), 10, 0.4, '17 8 / 17 20 3', 1))
    table('event_dungeon_area', [{'n_area': EVENT, 's_name': f'Event_{EVENT}_name', 'n_priority': 1}])
    table(
        'event_dungeon_quest',
        [
            {
                'n_id': quest,
                's_name_id': f'Event_{quest}_name',
                'n_stamina': 8,
                'n_wave': len(rows),
                'n_power': strength(expected(3, 1))[3],
                'n_stage_exp': 80,
                'n_drop_rice': 200,
                'n_drop_iron': 100,
            }
        ],
    )
    table(
        'event_dungeon_setting',
        (
            {'n_id': quest * 10 + w + 1, 'n_dungeon_id': quest, 'n_wave_number': formation(wave)}
            | numbered('n_enemy_{}', enemy_ids(quest, w, wave))
            for w, wave in rows
        ),
    )
    table('event_dungeon_monster_setting', ({'n_id': i} | m for w, wave in rows for i, m in zip(enemy_ids(quest, w, wave), wave)))
    table('event_dungeon_reward')
    table('event_dungeon_monster_words')


def write_drop_groups():
    """Comes last: the quests name the groups that they need."""
    table(
        'general_drop_table',
        (
            {'n_id': g * 100 + i, 'n_drop_id': g, 'n_drop_type': kind, 'n_drop_item_id': thing, 'n_drop_num': n, 'n_drop_rate': rate}
            for g, things in sorted(DROPS.items())
            for i, (kind, thing, n, rate) in enumerate(things, 1)
        ),
    )


def write_monsters():
    table(
        'monster_table',
        (
            {
                'n_id': n,
                'n_no': n,
                's_name_id': f'Monster_{n}_name',
                'n_rarity': monster.rarity,
                'n_attribute': monster.colour,
                'n_active_skill': monster.skill,
                'n_body_size': KINDS[monster.kind].size,
            }
            for n, monster in enumerate(MONSTERS, 1)
        ),
    )
    table('enemy_attack_setting')


def write_constants():
    formations = {'Formation': [{'Id': n, 'Slots': slots} for n, slots in FORMATIONS.items()]}
    constants('system_const.battle', CONSTANTS | {'s_battle_formation': json.dumps(formations, separators=(',', ':'))})
    constants('normal_area', {'n_tutorial_area_id': 1})
    constants('normal_area_quest', {'n_season1_first_quest_id': 201, 'n_season1_last_quest_id': 710, 'n_season1_normal_last_quest_id': 710})


# ------------------------------------------------------------------------------------------------ texts

# How a skill's parts are told: English, Japanese, Simplified and Traditional Chinese. {w} who, {o} whose, {v} number, {t} turns.
WHO = {
    SELF: ('self', '自分', '自身', '自身'),
    TEAM: ('everybody', '全員', '全体', '全體'),
    ONE: ('one enemy', '敵1体', '1名敌人', '1名敵人'),
    AROUND: ('one enemy and its neighbours', '敵1体とそのとなり', '1名敌人及相邻敌人', '1名敵人及相鄰敵人'),
    ALL: ('all enemies', '敵全員', '全体敌人', '全體敵人'),
}
WHOSE = {SELF: 'own', TEAM: "everybody's", ONE: "one enemy's", AROUND: "one enemy's and its neighbours'", ALL: "all enemies'"}
STATS = {
    'attack': ('attack', '攻撃力', '攻击', '攻擊'),
    'defence': ('defence', '防御力', '防御', '防禦'),
    'critical': ('critical rate', '会心率', '暴击率', '暴擊率'),
    'hit': ('accuracy', '命中率', '命中率', '命中率'),
    'dodge': ('dodge rate', '回避率', '闪避率', '閃避率'),
}
UP = 'Raises {o} {s} by {v}% for {t} turns.', '{w}の{s}が{t}ターン{v}%アップ。', '{w}{s}提升{v}%，持续{t}回合。', '{w}{s}提升{v}%，持續{t}回合。'
DOWN = 'Lowers {o} {s} by {v}% for {t} turns.', '{w}の{s}を{t}ターン{v}%下げる。', '使{w}{s}降低{v}%，持续{t}回合。', '使{w}{s}降低{v}%，持續{t}回合。'
TELL = {
    'hit': ('Hits {w} for {v}% of attack.', '{w}に攻撃力{v}%のダメージ。', '对{w}造成攻击力{v}%的伤害。', '對{w}造成攻擊力{v}%的傷害。'),
    'drain': ('Regains {v}% of the damage as HP.', '与えたダメージの{v}%ぶん、HPを回復。', '恢复相当于伤害{v}%的生命。', '恢復相當於傷害{v}%的生命。'),
    'heal': ("Restores {v}% of {o} HP.", '{w}のHPを{v}%回復。', '恢复{w}{v}%的生命。', '恢復{w}{v}%的生命。'),
    'fill': ("Fills {o} skill gauge by {v}%.", '{w}のスキルゲージを{v}%ためる。', '为{w}补充{v}%的技能能量。', '為{w}補充{v}%的技能能量。'),
    'sap': ('Takes {v}% off {o} skill gauge.', '{w}のスキルゲージを{v}%減らす。', '使{w}技能能量减少{v}%。', '使{w}技能能量減少{v}%。'),
    'poison': ('Poisons {w}: {v}% of HP a turn for {t} turns.', '{w}を毒にする（{t}ターン、毎ターンHPの{v}%）。', '使{w}中毒{t}回合，每回合损失{v}%生命。', '使{w}中毒{t}回合，每回合損失{v}%生命。'),
    'regrowth': ('Everybody regains {v}% of HP a turn for {t} turns.', '{w}が{t}ターン、毎ターンHPを{v}%回復。', '{w}每回合恢复{v}%生命，持续{t}回合。', '{w}每回合恢復{v}%生命，持續{t}回合。'),
    'healing up': ('Healing does {v}% more for {t} turns.', '受ける回復量が{t}ターン{v}%アップ。', '受到的治疗提升{v}%，持续{t}回合。', '受到的治療提升{v}%，持續{t}回合。'),
    'confusion': ('Confuses {w} for {t} turns.', '{w}を{t}ターンこんらんさせる。', '使{w}混乱{t}回合。', '使{w}混亂{t}回合。'),
    'stun': ('Stuns {w} for {t} turns.', '{w}を{t}ターン気絶させる。', '使{w}眩晕{t}回合。', '使{w}暈眩{t}回合。'),
    'silence': ('Silences {w} for {t} turns.', '{w}のスキルを{t}ターン封じる。', '使{w}沉默{t}回合。', '使{w}沉默{t}回合。'),
    'taunt': ('Draws all attacks for {t} turns.', '{t}ターンのあいだ、敵の攻撃を引きつける。', '吸引敌人的攻击，持续{t}回合。', '吸引敵人的攻擊，持續{t}回合。'),
    'counter': ('Strikes back with {v}% of attack for {t} turns.', '{t}ターンのあいだ、攻撃力{v}%で反撃する。', '受到攻击时以攻击力{v}%反击，持续{t}回合。', '受到攻擊時以攻擊力{v}%反擊，持續{t}回合。'),
    'hand in hand': ('Everybody shares all damage for {t} turns.', '{t}ターンのあいだ、ダメージを全員でわけあう。', '全体分担伤害，持续{t}回合。', '全體分擔傷害，持續{t}回合。'),
    'cleanse': ('Washes bad effects away.', '悪い効果を消す。', '清除减益效果。', '清除減益效果。'),
    'gauge up': ('Skill gauges fill {v}% faster for {t} turns.', '全員のスキルゲージが{t}ターン{v}%たまりやすくなる。', '全体技能能量积攒加快{v}%，持续{t}回合。', '全體技能能量累積加快{v}%，持續{t}回合。'),
}


def tell(parts, stars, language):
    """What a hero's skill does, in one language. Who was named before becomes "it" or "them"."""
    told, named = [], set()
    for what, who, value, *more in parts:
        again = who in named
        w, o = WHO[who][language], WHOSE[who]
        if again and who >= ONE:
            w, o = ('it' if who == ONE else 'them', '', '其', '其')[language], 'its' if who == ONE else 'their'
        if what == 'hit' and (what, who) in named and language == 0:
            w += ' again'
        named |= {who, (what, who)}
        say = lambda key, **values: told.append(((UP if key == 'up' else DOWN if key == 'down' else TELL[key])[language]).format(w=w, o=o, **values))
        if what != 'buff':
            say(what, v=value[stars - 1])
            if more and more[0]:
                say('drain', v=more[0])
            continue
        type_, good, _, field, strengths, turns, _ = BUFFS[value]
        v = abs(strengths[min(stars, len(strengths)) - 1]) / 100
        if value == 'counter':
            v *= CONSTANTS['n_battle_damage_formula_param3'] / 10000
        v = f'{v:.1f}'.removesuffix('.0')
        name = 'attack' if value == 'rage' else value.rsplit(' ')[0]
        if value in TELL:
            say(value, v=v, t=turns)
        else:
            say('up' if good else 'down', s=STATS[name][language], v=v, t=turns)
    text = (' ' if language == 0 else '').join(told)
    for odd, right in (('。をスキル', '。スキル'), ('。のスキル', '。スキル'), ('。の', '。'), ('。を', '。'), ('。に', '。さらに'), ('对其造成', '再造成'), ('對其造成', '再造成')):
        text = text.replace(odd, right)
    return text


def write_texts():
    """Refreshes the skill descriptions and the shards' names; every other text stays as its writer left it."""
    old = read('texts/battle.tsv')
    texts = {r[0]: r[1:] for r in old}
    made = {}
    for number, *_, parts in HEROES:
        en, ja, hans, hant = texts[f'Hero_{number}_name']
        made[f'Hero_{number}_shards'] = [f"{en}'s Shards", f'{ja}のかけら', f'{hans}的碎片', f'{hant}的碎片']
        for stars in range(1, 6):
            made[f'Skill_{number}_info_{stars}'] = [tell(parts, stars, language) for language in range(4)]
    lines('texts/battle.tsv', [('id', 'en', 'ja', 'zh-Hans', 'zh-Hant')] + [r for r in old if r[0] not in made] + [[key, *made[key]] for key in made])


def main():
    write_heroes()
    write_skills()
    write_items()
    write_materials()
    write_gear()
    write_levels()
    write_kinds_of_things()
    write_monsters()
    write_story()
    write_daily_dungeons()
    write_event_dungeon()
    write_drop_groups()
    table('skill_damage_heal', (PARTS[n] for n in sorted(PARTS)))
    table('skill_buff', (GIVEN[n] for n in sorted(GIVEN)))
    write_constants()
    write_texts()


if __name__ == '__main__':
    main()
