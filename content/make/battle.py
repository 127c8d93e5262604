#!/usr/bin/env python3
"""Writes everything of the battle that comes from formulas: python3 content/make/battle.py

The tables of heroes, skills, monsters, quests, drops, items and equipment, the battle's constants, and the
skill descriptions in texts/battle.tsv. All other texts there are written by hand and stay as they are.
Turn a knob and run it: the same knobs always give the same bytes. battle.md tells the ideas behind the numbers."""
import json
from tables import constants, lines, numbered, read, table

RED, BLUE, GREEN, YELLOW, PURPLE = COLOURS = 1, 2, 3, 4, 5
ATTACKER, GUARDIAN, HEALER, SUPPORTER, TRICKSTER = 1, 2, 3, 4, 5

# ------------------------------------------------------------------------------------------------ knobs: the battle

CONSTANTS = {
    'n_battle_damage_formula_param1': 5000,      # half of the defence comes off the attack
    'n_battle_damage_formula_param2': 1500,      # but never more than 85 % of it
    'n_battle_damage_formula_param3': 5000,      # a piece hits with half an attack
    'n_battle_good_attribute_coefficient': 15000,
    'n_battle_bad_attribute_coefficient': 7000,
    'n_battle_critical_coefficient': 15000,
    'n_battle_no_hero_damage': 5,
    'n_combo_coefficient': 1000,                 # 3 combos: x1.2
    'n_mana_base': 10000,
    'n_hit_enemy_character_mana': 10000,         # so a hero's n_mana is the number of pieces that fill the gauge
    'n_hit_nonthing_character_mana': 6000,
    'n_change_turnt_enemy_mana': 10000,          # and an enemy's n_mana the number of turns,
    'n_enemy_be_hit_mana': 1000,                 # a little less for every ten pieces that hit it
    'n_pvp_ap': 2,
    'n_power_atk_param': 3,
    'n_power_def_param': 2,
}

# ------------------------------------------------------------------------------------------------ knobs: heroes

# Hit points, attack, defence at level 1; critical, hit and dodge rate per ten thousand.
ROLES = {
    ATTACKER: (620, 118, 50, 1000, 10000, 300), GUARDIAN: (880, 88, 90, 300, 9800, 0), HEALER: (720, 92, 62, 400, 9800, 300),
    SUPPORTER: (690, 98, 60, 600, 10000, 400), TRICKSTER: (660, 104, 56, 700, 10200, 800),
}
GROW = .07                                       # of the first value, added by every level
RANK_LEVELS = 4, 5, 6, 7, 8                      # each rank is worth so many levels
RANK_SHARDS = 10, 20, 40, 60, 90
LEVEL_CAP = 20, 30, 40, 50, 60                   # by stars; every rank adds 2
SHARDS_OF_COPY = 3, 6, 12, 25, 50                # by stars of the copy
TOP_LEVEL = 70
level_rice = lambda level: 20 * level
level_mana = lambda level: 10 * level

STARS = 1, 1.15, 1.3, 1.45, 1.6                  # a skill's numbers by stars
step = lambda value, to: [max(to, round(value * f / to) * to) for f in STARS]

# Buffs: type, good, icon, what changes (rate or value), strength by stars, turns, acts each turn, effect on the bearer, name.
# A turn is one move of the player: what guards against enemies needs one more than it protects.
BUFFS = {
    'attack up': (0, 1, 'atk', 'rate', (1500, 2000, 2500, 3000, 3500), 3, 0), 'rage': (0, 1, 'atk', 'rate', (4000, 4700, 5500, 6300, 7000), 4, 0),
    'attack down': (0, 0, 'atk', 'rate', (-1500, -1900, -2300, -2700, -3000), 4, 0),
    'defence up': (1, 1, 'def', 'rate', (4000, 5500, 7000, 8500, 10000), 4, 0), 'defence down': (1, 0, 'def', 'rate', (-4000, -5000, -6000, -7000, -8000), 3, 0),
    'critical up': (2, 1, 'cri', 'value', (2000, 2600, 3200, 3800, 4400), 3, 0),
    'hit up': (3, 1, 'hit', 'rate', (2000, 2500, 3000, 3500, 4000), 3, 0), 'hit down': (3, 0, 'hit', 'rate', (-1500, -1900, -2300, -2700, -3000), 4, 0),
    'dodge up': (4, 1, 'dodge', 'value', (2000, 2500, 3000, 3500, 4000), 4, 0),
    'poison': (5, 0, 'poison', 'rate', (200, 240, 280, 320, 360), 3, 1), 'regrowth': (6, 1, 'regrowth', 'rate', (400, 480, 560, 640, 720), 3, 1),
    'healing up': (7, 1, 'healing', 'rate', (2000, 2500, 3000, 3500, 4000), 4, 0), 'healing down': (7, 0, 'healing', 'rate', (-3000, -4000, -5000, -6000, -7000), 3, 0),
    'untouchable': (8, 1, 'untouchable', '', (0,), 2, 0), 'confusion': (9, 0, 'confusion', '', (0,), 3, 1), 'sleep': (10, 0, 'sleep', '', (0,), 3, 0),
    'stun': (11, 0, 'stun', '', (0,), 2, 0), 'taunt': (12, 1, 'taunt', '', (0,), 4, 0), 'silence': (13, 0, 'silence', '', (0,), 3, 0),
    'counter': (14, 1, 'counter', 'rate', (8000, 9500, 11000, 12500, 14000), 4, 0), 'mirror': (15, 1, 'mirror', 'rate', (3000, 3500, 4000, 4500, 5000), 2, 0),
    'hand in hand': (16, 1, 'share', '', (0,), 4, 0), 'purge': (17, 0, 'purge', '', (0,), 0, 0), 'cleanse': (18, 1, 'cleanse', '', (0,), 0, 0),
    'gauge up': (19, 1, 'gauge', 'rate', (2500, 3200, 3900, 4600, 5300), 4, 0), 'gauge down': (19, 0, 'gauge', 'rate', (-3000, -3500, -4000, -4500, -5000), 3, 0),
}
SHOWN = {'untouchable': 20, 'stun': 19, 'sleep': 18, 'confusion': 17, 'mirror': 16, 'counter': 15, 'taunt': 14, 'hand in hand': 13, 'silence': 12, 'poison': 11, 'regrowth': 10}

SELF, FRIEND, NEAR, TEAM, ONE, AROUND, ALL = range(7)
hit = lambda who, percent, drain=0: ('hit', who, step(percent, 10), drain)     # damage in per cent of the attack
heal = lambda who, percent: ('heal', who, step(percent, 1))                     # of the target's hit points
fill = lambda who, percent: ('fill', who, step(percent, 1))                     # of the skill gauge
sap = lambda who, percent: ('sap', who, step(percent, 1))
buff = lambda kind, who: ('buff', who, kind)

# A hero a line: id, colour, role, pieces that fill the gauge, hit points, attack and defence against the role's, picture of the skill, what it does.
# A part of a skill reuses the targets that the first part on the same side found, so begin with the smaller circle.
HEROES = [
    (10001, BLUE, GUARDIAN, 11, 1.00, 1.05, 1.00, 'winged-sword', [heal(SELF, 10), buff('defence up', TEAM)]),                      # Aurel
    (10002, PURPLE, ATTACKER, 12, .92, 1.06, .90, 'evil-moon', [hit(ALL, 95), buff('hit down', ALL)]),                              # Mirra
    (10003, GREEN, ATTACKER, 10, .98, 1.02, .95, 'arrow-cluster', [hit(ONE, 105), hit(ONE, 105)]),                                  # Fenn
    (11001, RED, ATTACKER, 12, 1.08, 1.02, 1.10, 'hammer-drop', [hit(ONE, 220), buff('stun', ONE)]),                                # Rosie
    (10004, RED, ATTACKER, 11, .98, 1.02, 1.00, 'fire-wave', [hit(AROUND, 150)]),                                                   # Kaede
    (10005, GREEN, SUPPORTER, 12, 1.00, 1.00, 1.00, 'spell-book', [buff('attack up', TEAM)]),                                       # Sol
    (10006, YELLOW, ATTACKER, 10, 1.00, .98, .95, 'quick-slash', [hit(ONE, 180, drain=40)]),                                        # Tabi
    (10007, PURPLE, TRICKSTER, 12, .98, 1.04, .95, 'magic-swirl', [hit(ALL, 60), buff('confusion', ALL)]),                          # Nyx
    (10008, RED, GUARDIAN, 11, 1.06, 1.02, .95, 'axe-swing', [heal(SELF, 16), buff('taunt', SELF), buff('defence up', SELF)]),      # Bram
    (10009, BLUE, HEALER, 13, .98, 1.00, 1.00, 'angel-wings', [heal(TEAM, 15), buff('cleanse', TEAM)]),                             # Lumi
    (10010, YELLOW, ATTACKER, 12, 1.02, 1.00, 1.05, 'burning-meteor', [hit(ONE, 130), hit(ALL, 60)]),                               # Pip
    (10011, YELLOW, HEALER, 11, 1.00, 1.04, .95, 'sun-radiations', [heal(TEAM, 14)]),                                               # Yuzu
    (10012, GREEN, ATTACKER, 12, .95, 1.04, .90, 'flaming-arrow', [hit(ALL, 110)]),                                                 # Orin
    (10013, YELLOW, SUPPORTER, 11, .98, 1.04, .95, 'sunbeams', [buff('critical up', TEAM), buff('hit up', TEAM)]),                  # Cleo
    (10014, RED, ATTACKER, 7, .92, .98, .90, 'sprint', [hit(ONE, 130), buff('dodge up', SELF)]),                                    # Maple
    (10015, BLUE, ATTACKER, 11, .96, 1.04, .95, 'ice-spear', [buff('critical up', SELF), hit(ONE, 180)]),                           # Theo
    (10016, BLUE, SUPPORTER, 13, 1.02, .98, 1.00, 'splashy-stream', [fill(TEAM, 14), heal(TEAM, 7)]),                               # Coral
    (10017, GREEN, HEALER, 11, 1.02, .98, 1.00, 'health-increase', [buff('regrowth', TEAM), buff('healing up', TEAM)]),                        # Hazel
    (10018, PURPLE, ATTACKER, 12, 1.02, 1.02, 1.00, 'saber-slash', [hit(AROUND, 130, drain=30)]),                                   # Vesper
    (10019, YELLOW, GUARDIAN, 11, .98, 1.08, .95, 'shield-reflect', [buff('taunt', SELF), buff('counter', SELF)]),                  # Dune
    (10020, BLUE, TRICKSTER, 12, 1.00, 1.00, 1.00, 'tornado', [hit(ALL, 75), buff('attack down', ALL)]),                            # Isla
    (10021, PURPLE, ATTACKER, 12, 1.04, 1.04, .80, 'battle-axe', [buff('rage', SELF), hit(ONE, 130)]),                              # Rook
    (10022, RED, HEALER, 12, 1.00, 1.00, 1.00, 'heart-plus', [heal(TEAM, 9), buff('regrowth', TEAM)]),                              # Fleur
    (10023, RED, ATTACKER, 15, 1.02, 1.06, 1.05, 'sun-spear', [buff('defence down', ONE), hit(ONE, 290)]),                          # Garnet
    (10024, PURPLE, GUARDIAN, 12, 1.05, .98, 1.00, 'punch-blast', [heal(TEAM, 8), buff('hand in hand', TEAM)]),                     # Momo
    (10025, GREEN, SUPPORTER, 12, 1.00, 1.00, 1.00, 'leaf-swirl', [buff('gauge up', TEAM), buff('dodge up', TEAM)]),                # Reed
    (10026, PURPLE, SUPPORTER, 13, .98, 1.06, .95, 'star-swirl', [hit(ALL, 75), fill(TEAM, 7)]),                                    # Astra
    (10027, YELLOW, TRICKSTER, 11, 1.08, .98, 1.15, 'cracked-shield', [buff('defence down', ALL), hit(ALL, 65)]),                   # Ferro
    (10028, GREEN, TRICKSTER, 11, .98, 1.02, .95, 'poison-bottle', [hit(AROUND, 70), buff('poison', AROUND)]),                      # Luca
    (10029, BLUE, TRICKSTER, 10, 1.00, 1.00, 1.00, 'sleepy', [hit(ONE, 130), buff('silence', ONE), sap(ONE, 45)]),                  # Selene
]
VOICES = {10001: 1, 10002: 2, 10003: 5, 11001: 3, 10004: 8, 10005: 9, 10006: 6, 10007: 10, 10008: 7, 10009: 4, 10010: 3, 10011: 8, 10012: 9, 10013: 6, 10014: 10, 10015: 5, 10016: 1, 10017: 2,
          10018: 6, 10019: 7, 10020: 4, 10021: 9, 10022: 3, 10023: 10, 10024: 8, 10025: 5, 10026: 4, 10027: 7, 10028: 5, 10029: 1}                 # text Voice_N
TIMBRES = 'warm', 'sly', 'light', 'shy', 'brave', 'sly', 'deep', 'light', 'brave', 'warm'     # the family of clips that each of these voices has
WORDS = {'s_gacha_voice': 'win', 's_awake_voice': 'win', 's_ascension_voice': 'win', 's_skill_voice': 'skill', 's_deck_set_voice': 'tap1',
         's_damage_voice': 'hit', 's_battle_start_voice': 'attack2', 's_battle_clear_voice': 'win', 's_game_over_voice': 'lose',
         's_attack_voice1': 'attack1', 's_attack_voice2': 'attack2', 's_attack_voice3': 'attack3',
         's_etc_voice1': 'tap1', 's_etc_voice2': 'tap2', 's_etc_voice3': 'tap3', 's_etc_voice4': 'tap2'}
STARTERS = 11001, 10001, 10003, 10011, 10002     # one of each colour, with a guardian and a healer

# Materials of a rise in stars: rice, stones (size, amount), then (material, amount). See the materials' ids below.
STAR_UP = {
    1: (1000, [(1, 6)], [(18, 4)]),
    2: (4000, [(1, 12), (2, 4)], [(17, 8), (19, 6)]),
    3: (12000, [(2, 12), (3, 3)], [(21, 10), (22, 6)]),
    4: (30000, [(2, 20), (3, 10)], [(23, 12), (24, 10), (25, 6)]),
}

# ------------------------------------------------------------------------------------------------ knobs: monsters

# Kind: hit points, attack, defence (against the average of its quest), turns between attacks, critical, dodge, ring.
KINDS = {
    'jelly': (1.0, .9, .6, 2, 300, 0, 1), 'cap': (.9, .9, .8, 3, 300, 0, 1), 'bat': (.7, .55, .5, 1, 1000, 1200, 1), 'ghost': (.8, .9, .4, 2, 500, 600, 1),
    'beetle': (1.1, 1.1, 1.6, 3, 300, 0, 2), 'golem': (1.5, 1.4, 1.3, 3, 500, 0, 3), 'drake': (1.4, 1.1, 1.0, 2, 800, 200, 3),
}
JELLY = 1, 2, 3
# The art library's order: kind, colour, rarity, skill (0 for none), turns that fill its gauge.
MONSTERS = [
    ('jelly', GREEN, 1, 9001, 6), ('jelly', RED, 1, 0, 0), ('jelly', PURPLE, 2, 9002, 6), ('drake', PURPLE, 4, 9003, 6), ('drake', RED, 4, 9004, 6), ('drake', BLUE, 5, 9005, 6),
    ('cap', BLUE, 1, 9006, 7), ('cap', GREEN, 2, 9007, 6), ('cap', RED, 2, 9008, 6), ('golem', YELLOW, 3, 9009, 7), ('golem', YELLOW, 3, 9010, 6), ('golem', BLUE, 3, 9011, 6),
    ('bat', PURPLE, 2, 9012, 6), ('bat', BLUE, 1, 0, 0), ('bat', YELLOW, 2, 9013, 6), ('ghost', BLUE, 2, 9014, 5), ('ghost', GREEN, 2, 9015, 6), ('ghost', PURPLE, 3, 9016, 6),
    ('beetle', GREEN, 1, 0, 0), ('beetle', BLUE, 2, 9017, 6), ('beetle', RED, 3, 9018, 6),
]
# What monsters do when their gauge is full: picture, parts (strength 1 to 5 grows with the area through the monster's attack, not here).
MONSTER_SKILLS = {
    9001: ('bubbles', [('heal', SELF, 15)]), 9002: ('droplets', [('hit', ONE, 130), ('buff', ONE, 'gauge down', 1)]),
    9003: ('leaf-swirl', [('hit', ALL, 60), ('buff', TEAM, 'attack up', 2)]), 9004: ('fire-breath', [('hit', ALL, 75), ('buff', ALL, 'poison', 1)]),
    9005: ('frozen-orb', [('hit', ALL, 70), ('sap', ALL, 20)]), 9006: ('sleepy', [('buff', AROUND, 'sleep', 1)]),
    9007: ('poison-cloud', [('buff', AROUND, 'poison', 2)]), 9008: ('spider-web', [('buff', ALL, 'attack down', 1)]),
    9009: ('armor-upgrade', [('buff', SELF, 'defence up', 3)]), 9010: ('wind-slap', [('hit', AROUND, 90), ('buff', AROUND, 'hit down', 1)]),
    9011: ('snowflake-2', [('hit', ONE, 140), ('buff', ONE, 'stun', 1)]), 9012: ('moon-bats', [('hit', ONE, 110, 60)]),
    9013: ('sunbeams', [('buff', ALL, 'hit down', 2)]), 9014: ('ghost', [('sap', AROUND, 30)]),
    9015: ('healing', [('heal', TEAM, 12), ('buff', TEAM, 'cleanse', 1)]), 9016: ('evil-moon', [('buff', ONE, 'confusion', 1), ('buff', ONE, 'silence', 1)]),
    9017: ('shield-reflect', [('buff', SELF, 'mirror', 1)]), 9018: ('thorny-vine', [('buff', SELF, 'counter', 1)]),
}

# ------------------------------------------------------------------------------------------------ knobs: quests

# What a player is expected to bring: level, rank and share that equipment adds, at the first and the last stage of an area.
EXPECTED = {1: ((1, 0, 0), (1, 0, 0)), 2: ((1, 0, 0), (10, 0, 0)), 3: ((10, 0, 0), (17, 0, .02)), 4: ((17, 1, .05), (24, 2, .07)),
            5: ((24, 2, .08), (31, 2, .11)), 6: ((31, 2, .12), (39, 3, .15)), 7: ((39, 3, .17), (48, 3, .20))}
MOVES = 8.5, 13.5                                # of ordinary quests, from the first to the last stage of an area
BOSS_MOVES = {5: 22, 10: 28}
# How hard the monsters of each stage hit: the share of the team's hit points that they would take if nobody ever fell early. Measured, so
# that a simple player of the expected strength keeps two thirds of them at an area's start, half at its end.
DANGER = {
    1: [.05],
    2: [.25, .25, .35, .40, .75, 1.35, 1.60, 1.60, .65, .90],
    3: [1.60, .35, .45, .45, .90, 1.60, .50, .60, .80, 1.05],
    4: [1.60, .40, .55, .55, .80, .50, .65, .70, 1.20, .70],
    5: [.45, .45, .60, 1.60, 1.00, .65, .75, 1.60, 1.00, .85],
    6: [.45, .50, .50, .60, .95, .75, .90, 1.60, .80, 1.10],
    7: [1.05, .60, .65, 1.30, .65, 1.60, 1.25, 1.10, .75, 1.30],
}
DAMAGE_A_MOVE = 4.4                              # in hits of one piece: pieces, cascades, skills and misses together (measured)
STAMINA = {1: 1, 2: 5, 3: 6, 4: 7, 5: 8, 6: 9, 7: 10}
BOSS_STAMINA = 2
quest_rice = lambda area, boss: 40 * area * (3 if boss else 2) // 2
quest_iron = lambda area, boss: 15 * area * (3 if boss else 2) // 2
exp_of = lambda stamina: 10 * stamina

# The stages of an area: waves of monsters; "!" is the boss. Monsters stand as their number wants (see FORMATION_OF).
AREAS = {
    1: ['1'],
    2: ['1 2', '2 19', '1 2 7', '1 14 / 2 19', '2 1 / 19! 1 2', '14 7 / 1 2 19', '8 2 / 14 1 7', '19 8 / 2 14 1', '7 1 2 / 8 14 19', '1 2 14 / 19 8 7 / 4! 1 8'],
    3: ['14 7 / 13 3', '13 14 13 / 7 3', '3 17 / 14 13 7', '7 7 / 17 3 13', '13 14 / 3 17 / 16! 13 14', '3 3 / 16 7 17', '17 13 14 / 7 16 3', '9 7 / 13 16 13', '16 17 / 9 3 7 13', '13 14 3 / 16 7 17 / 18! 16 13'],
    4: ['15 2 9 / 11 21', '21 15 15 / 9 2 11', '11 9 / 15 21 2 15', '15 21 2 / 11 15 9', '21 9 / 15 2 15 / 11! 15 21', '9 15 2 / 21 11 15', '10 15 2 / 21 9 15 2', '11 21 15 / 10 2 9 15', '15 15 21 / 11 9 / 10 15 2', '21 15 / 10 11 15 / 5! 21 9'],
    5: ['16 14 14 / 20 7 16', '20 16 14 / 12 14 16', '7 16 14 / 20 16 14 20', '12 16 14 / 14 7 / 20 16', '16 7 14 / 20 14 16 / 12! 16 16', '17 20 14 16 / 16 12 14', '10 14 16 / 7 14 / 12 16 14', '20 7 17 / 16 14 / 12 10 16', '16 17 14 / 20 12 / 7 16 14 17', '12 20 16 / 16 7 14 / 6! 20 16'],
    6: ['13 18 13 / 3 9 18', '9 13 13 / 18 17 3', '18 3 13 / 13 9 16 13', '17 18 3 / 3 13 13 18', '13 3 18 / 9 17 13 / 18! 18 13', '21 13 3 / 18 9 / 13 3 16', '16 17 18 / 21 13 / 3 13 18', '3 9 13 / 18 20 / 17 13 3', '21 18 13 / 13 16 / 9 3 18 13', '18 13 3 / 21 17 13 / 3! 18 13'],
    7: ['20 15 21 / 10 18 3', '19 20 21 15 / 12 11 3', '18 16 17 / 10 15 13 16', '12 11 15 / 21 18 / 20 13 3', '10 11 12 / 20 21 13 / 21! 5 15', '8 9 7 13 / 18 12 / 17 3 15', '20 10 15 / 11 21 / 16 18 13 3', '12 18 21 / 10 17 13 / 20 15 16', '4 13 15 / 10 18 16 / 5 21 18', '10 21 18 / 5 4 13 / 10! 12 18'],
}
MATERIALS_OF = {1: [18], 2: [16, 18, 20], 3: [17, 19, 21], 4: [20, 24, 17], 5: [22, 23, 21], 6: [19, 22, 16], 7: [25, 23, 24]}
BOSS_GEAR = {2: 1, 3: 2, 4: 2, 5: 2, 6: 3, 7: 3}    # rarity of the equipment that bosses carry
FRIENDS_OF = {2: (10014, 10012, 10010), 3: (10017, 10007, 10025), 4: (10019, 10004, 10027), 5: (10009, 10015, 10020), 6: (10018, 10029, 10024), 7: (10023, 10021, 10008)}
MUSIC = {1: 'battle', 2: 'battle', 3: 'battle', 4: 'battle', 5: 'battle-far', 6: 'battle-far', 7: 'battle-far'}
STORIES = {area * 100 + 10: (0, area * 100 + 10) for area in range(2, 8)}    # quest: (scenario before, scenario after)

# Dungeons of the day: stages at the strength of a story stage (area, stage), waves, and what they are visited for.
DAILY = {
    11: ('battle-deep', ['1 2 / 14 15 13', '21 16 / 19 15 3', '12 5 / 11 4 18'], [(2, 8), (4, 5), (6, 5)], 'stones'),
    12: ('battle-deep', ['19 19 / 20 1', '20 19 / 10 2', '10 21 / 11 20 21'], [(2, 8), (4, 5), (6, 5)], 'mana'),
    13: ('battle-deep', ['7 8 / 3 9', '17 9 / 18 7 8', '18 17 / 4 9 18'], [(3, 3), (5, 1), (6, 10)], 'friends'),
}
EVENT = 21                                       # one dungeon for feasts; its gate stays shut
DAILY_STAMINA = 8, 12, 16

# ------------------------------------------------------------------------------------------------ knobs: things

# Battle items: picture, tab (1 damage, 2 recovery), rarity, most in a team, who, buffs, (heals or harms), shuffle, delay, (piece bonus, turns), sound.
ITEMS = {
    1: ('honey-pot', 2, 2, 3, FRIEND, (), ('heal', 45), 0, 0, (0, 0), 'heal'), 2: ('rice-ball', 2, 1, 5, FRIEND, (), ('heal', 25), 0, 0, (0, 0), 'heal'),
    3: ('hot-beverage', 2, 2, 3, TEAM, (), ('heal', 18), 0, 0, (0, 0), 'heal'), 4: ('firecracker', 1, 2, 3, ONE, (), ('harm', 12, 150), 0, 0, (0, 0), 'bomb'),
    5: ('bomb', 1, 4, 2, ALL, (), ('harm', 10, 200), 0, 0, (0, 0), 'bomb'), 6: ('hourglass-done', 1, 3, 2, ALL, (), None, 0, 2, (0, 0), 'reveal'),
    7: ('bell', 2, 1, 5, TEAM, (), None, 1, 0, (0, 0), 'reveal'), 8: ('four-leaf-clover', 1, 4, 2, TEAM, (), None, 0, 0, (5000, 3), 'reveal'),
    9: ('magnet', 1, 2, 3, AROUND, (('defence down', 3),), None, 0, 0, (0, 0), 'slash'), 10: ('candy', 2, 1, 5, FRIEND, (), ('fill', 40), 0, 0, (0, 0), 'collect'),
    11: ('comet', 2, 4, 2, TEAM, (), ('fill', 35), 0, 0, (0, 0), 'collect'), 12: ('snowflake', 1, 3, 2, ONE, (('stun', 1),), None, 0, 0, (0, 0), 'slash'),
    13: ('nazar-amulet', 2, 3, 2, FRIEND, (('untouchable', 1),), None, 0, 0, (0, 0), 'reveal'), 14: ('soap', 2, 1, 3, TEAM, (('cleanse', 1),), ('heal', 8), 0, 0, (0, 0), 'heal'),
}

# Other materials: picture, rarity, first story stage that gives it.
MATERIALS = {16: ('wood', 1, 1), 17: ('rock', 1, 1), 18: ('herb', 1, 1), 19: ('feather', 2, 1), 20: ('honey-pot', 2, 4), 21: ('yarn', 2, 4), 22: ('gem-stone', 3, 1), 23: ('bone', 3, 4), 24: ('spiral-shell', 3, 1), 25: ('glowing-star', 4, 1)}

# Equipment by rarity and colour: picture, and how its strength is spread over hit points, attack, defence, critical and dodge.
GEAR = [
    ('plain-dagger', (0, 1, 0, 0, 0)), ('gloves', (.5, 0, .8, 0, 0)), ('leather-boot', (.3, .4, 0, 0, 2)), ('ring', (.9, 0, 0, 1.5, 0)), ('pointy-hat', (0, .8, 0, 1, 0)),
    ('battle-axe', (0, 1.1, -.3, 1, 0)), ('gauntlet', (0, .5, .8, 0, 0)), ('elf-helmet', (.6, 0, .7, 0, 1)), ('necklace', (1, 0, 0, 0, 1.5)), ('lunar-wand', (.4, .8, 0, 0, 0)),
    ('rune-sword', (0, .9, 0, 1.5, 0)), ('winged-sword', (0, .8, .4, 0, 0)), ('pocket-bow', (0, .9, 0, .8, 1)), ('crown', (.9, .3, 0, 0, 0)), ('spell-book', (0, .6, .6, 0, 0)),
    ('warhammer', (.35, 1, 0, 0, 0)), ('breastplate', (.8, 0, 1.2, 0, 0)), ('feather-necklace', (.5, .5, 0, 0, 3)), ('power-ring', (.3, .7, 0, 2, 0)), ('orb-wand', (0, 1.15, -.2, 1, 0)),
    ('broadsword', (.2, 1.1, .2, 1, 0)), ('cape-armor', (1, .3, 1, 0, 0)), ('crossbow', (0, 1.1, 0, 2, 2)), ('crystal-earrings', (.8, .7, 0, 1, 1)), ('wizard-staff', (.5, 1, .2, 0, 0)),
]
GEAR_FIRST, GEAR_GROW = (200, 400, 700, 1000, 1400), (25, 30, 40, 50, 60)     # by rarity, per ten thousand
GEAR_CAP = 15, 20, 25, 30, 35
GEAR_EXP = 10, 30, 80, 200, 500                  # that a piece gives when it is fed to another
gear_need = lambda rarity, level: 10 * rarity + 6 * rarity * (level - 1)
# Which rarities the forge's recipes make, and how often (per hundred).
FORGE = {1: (100, 0, 0, 0, 0), 2: (80, 20, 0, 0, 0), 3: (60, 40, 0, 0, 0), 4: (30, 60, 10, 0, 0), 5: (0, 75, 25, 0, 0), 6: (0, 50, 50, 0, 0), 7: (0, 25, 65, 10, 0),
         8: (0, 0, 75, 25, 0), 9: (0, 0, 50, 45, 5), 10: (0, 0, 25, 60, 15)}

# Player levels: experience that each takes, and the present for reaching it.
LEVELS = 60
level_exp = lambda level: 60 + 25 * (level - 1)
level_gems = lambda level: 30 if level % 10 == 0 else 20 if level % 5 == 0 else 10

# ------------------------------------------------------------------------------------------------ formations

# Enemies stand with their feet at X, Y, counted from the middle of the 1080 x 1920 canvas, y up. Where the columns of two
# neighbours overlap, a piece hits both with half its strength; who is left alone can still be reached from most columns.
place = lambda x, y, columns, row, beside, size=1: {'Position': {'X': float(x), 'Y': float(y)}, 'Column': columns, 'Row': row, 'Neighbour': beside, 'Size': size}
BACK = [place(-180, 560, [0, 1, 2], 1, [1, 4]), place(180, 560, [4, 5, 6], 1, [2, 3])]
FORMATIONS = {
    1: [place(0, 364, [1, 2, 3, 4, 5], 0, [1, 2]), place(-344, 364, [0, 1, 2], 0, [0]), place(344, 364, [4, 5, 6], 0, [0]), *BACK],                    # three, with two behind
    2: [place(0, 380, [0, 1, 2, 3, 4, 5, 6], 0, [], 2), place(-344, 364, [0, 1], 0, [0]), place(344, 364, [5, 6], 0, [0]), *BACK],                     # one
    3: [place(-230, 370, [0, 1, 2, 3, 4], 0, [1]), place(230, 370, [2, 3, 4, 5, 6], 0, [0]), place(0, 560, [2, 3, 4], 1, [0, 1]), *BACK],              # two
    4: [place(0, 420, [0, 1, 2, 3, 4, 5, 6], 1, [1, 2], 2), place(-350, 364, [0, 1], 0, [0, 3]), place(350, 364, [5, 6], 0, [0, 4]),
        place(-190, 344, [2], 0, [0, 1]), place(190, 344, [4], 0, [0, 2])],                                                                            # a boss behind his guards
    5: [place(-400, 364, [0, 1, 2], 0, [1]), place(-134, 380, [1, 2, 3], 0, [0, 2]), place(134, 380, [3, 4, 5], 0, [1, 3]), place(400, 364, [4, 5, 6], 0, [2]),
        place(0, 570, [2, 3, 4], 1, [1, 2])],                                                                                                          # four
    101: [place(0, 364, [2, 3, 4], 0, [1, 2]), place(-344, 364, [0, 1], 0, [0, 3]), place(344, 364, [5, 6], 0, [0, 4]),
          place(-180, 560, [0, 1, 2, 3], 1, [1, 4]), place(180, 560, [3, 4, 5, 6], 1, [2, 3])],                                                        # the arena
}
FORMATION_OF = {1: 2, 2: 3, 3: 1, 4: 5, 5: 1}

# ------------------------------------------------------------------------------------------------ heroes

def hero_row(hero):
    number, colour, role, gauge, hp, atk, defence, _, _ = hero
    base = ROLES[role]
    first = {'hp': base[0] * hp, 'atk': base[1] * atk, 'def': base[2] * defence}
    row = {'n_id': number, 'n_attribute': colour, 'n_type': role, 'n_mana': gauge, 'n_cri': base[3], 'n_hit': base[4], 'n_dgr': base[5], 'n_equipment_num': 1,
           's_name_id': f'Hero_{number}_name', 's_desc_id': f'Hero_{number}_story', 's_voice_name_id': f'Voice_{VOICES[number]}',
           's_fragment_name_id': f'Hero_{number}_shards', 's_fragment_info_text_id': 'Hero_shards_info', 's_fragment_get_info_text_id': 'Hero_shards_where'}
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
    hp, atk, defence = (sum(stat(r, s, 1, rank) + r[f'n_grow_{s}'] * (level - 1) for r in rows) / len(rows) * (1 + gear) for s in ('hp', 'atk', 'def'))
    power = 0
    for r in rows:
        a, b = 3 * stat(r, 'atk', round(level), rank) * (1 + gear), (stat(r, 'hp', round(level), rank) + 2 * stat(r, 'def', round(level), rank)) * (1 + gear)
        power += a * (1 + r['n_cri'] / 10000) + b * (1 + r['n_dgr'] / 10000)
    return hp, atk, defence, round(power / 10) * 10


# ------------------------------------------------------------------------------------------------ skills

PARTS, GIVEN = {}, {}                            # rows of skill_damage_heal and skill_buff
EFFECTS = {'cast': (10, 3, .5, 'reveal'), 'strike': (20, 3, .3, 'slash'), 'wave': (30, 2, .45, 'bomb'), 'heal': (40, 3, .4, 'heal'),
           'bless': (50, 3, .5, 'collect'), 'curse': (60, 3, .5, 'cancel'), 'shimmer': (70, 2, .4, 'reveal')}
# What is seen of each item on those whom it meets.
ITEM_EFFECTS = {1: ('heal', YELLOW), 2: ('heal', GREEN), 3: ('heal', RED), 4: ('strike', RED), 5: ('wave', RED), 6: ('shimmer', BLUE), 7: ('shimmer', YELLOW),
                8: ('shimmer', GREEN), 9: ('curse', PURPLE), 10: ('bless', BLUE), 11: ('bless', BLUE), 12: ('strike', BLUE), 13: ('bless', YELLOW), 14: ('heal', BLUE)}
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
        PARTS[part] = {'n_skill_id': part, 'n_target_type': who, 'n_hp_or_mana': 1 if what in ('hit', 'heal') else 2, 'n_damage_or_heal': int(what in ('heal', 'fill'))} | (
            {'n_skill_attribute': 1, 'n_damage_percentage': value * 100, 'n_absorb_percentage': (more[0] if more else 0) * 100} if what == 'hit' else
            {'n_damage_value': value * 100} if what == 'sap' else {'n_heal_target_percent': value * 100})
        row |= {f'n_skill_type{slot}': 1, f'n_skill_id{slot}': part}
    what, who, value, *_ = parts[0]
    effect = 'strike' if what == 'hit' and who == ONE else 'wave' if what == 'hit' else 'heal' if what in ('heal', 'fill') else 'bless' if what == 'buff' and BUFFS[value][1] else 'curse'
    return row | {'n_VFX_start_id': EFFECTS['cast'][0] + colour, 'n_VFX_end_id': EFFECTS[effect][0] + colour}


def write_heroes():
    table('character_table', HERO_ROWS.values())
    table('character_sp_vo')
    table('chara_rarity', ({'n_id': s, 'n_max_level': cap, 'n_transform_rankup_item': shards} for s, (cap, shards) in enumerate(zip(LEVEL_CAP, SHARDS_OF_COPY), 1)))
    table('level_up_setting', ({'n_id': n, 'n_required_exp': level_mana(n), 'n_cost': level_rice(n)} for n in range(1, TOP_LEVEL)))
    table('rank_up_setting', ({'n_id': r, 'n_rank': r, 'n_extend_max_level': 2, 'n_rankup_item': shards} for r, shards in enumerate(RANK_SHARDS, 1)))
    rises = []
    for colour in COLOURS:
        for stars, (rice, stones, others) in STAR_UP.items():
            items = [((size - 1) * 5 + colour, n) for size, n in stones] + others
            items += [(-1, -1)] * (5 - len(items))
            rises.append({'n_id': colour * 10 + stars, 'n_attribute': colour, 'n_rarity_id': stars, 'n_cost': rice}
                         | numbered('n_item_id_{:02}', [i for i, _ in items]) | numbered('n_item_amount_{:02}', [n for _, n in items]))
    table('rarity_up_setting', rises)
    table('skill_up_setting')


def write_skills():
    heroes = []
    for number, colour, *_, picture, parts in HEROES:
        for stars in range(1, 6):
            n = number * 10 + stars
            heroes.append({'n_ID': n, 's_skill_name': f'Skill_{number}_name', 's_skill_info': f'Skill_{number}_info_{stars}', 's_icon_id': f'Icons/Skill/{picture}_{colour}'} | skill(n, parts, colour, stars))
    table('character_skill_main', heroes)
    colour_of = {m[3]: m[1] for m in MONSTERS}
    table('enemy_skill_main', ({'n_ID': n, 's_skill_name': f'Skill_{n}_name', 's_skill_info': f'Skill_{n}_info', 's_icon_id': f'Icons/Skill/{picture}_{colour_of[n]}'} | skill(n, parts, colour_of[n])
                               for n, (picture, parts) in MONSTER_SKILLS.items()))
    buffs = []
    for kind, (type_, good, icon, what, values, turns, each) in BUFFS.items():
        for level, value in enumerate(values, 1):
            buffs.append({'n_skill_id': buff_id(kind, level), 's_buff_name': f'Buff_{icon}_{"up" if good else "down"}' if type_ in (0, 1, 2, 3, 4, 7, 19) else f'Buff_{icon}', 'n_buff_judge': good, 's_buff_icon': icon, 'n_buff_type': type_,
                          'n_change_percentage': value if what == 'rate' else 0, 'n_change_value': value if what == 'value' else 0, 'n_turn': turns, 'n_each_turn': each,
                          'n_buff_vfx_id': BEARER.get(kind, -1), 'n_buff_vfx_priority': SHOWN.get(kind, 0)})
    table('buff_library', sorted(buffs, key=lambda b: b['n_skill_id']))
    table('skill_vfx_master', [{'n_id': start + c, 's_asset_key': f'VFX/Skill/{name}_{c}', 'n_play_position': where, 'f_vfx_end_time': seconds, 's_se_key': sound}
                               for name, (start, where, seconds, sound) in EFFECTS.items() for c in COLOURS]
          + [{'n_id': n, 's_asset_key': f'VFX/Buff/{BUFFS[kind][2]}', 'n_play_position': 3, 'n_single_anchor': 1 if kind in ('stun', 'sleep', 'confusion', 'silence', 'taunt') else 0, 'f_vfx_end_time': .6} for kind, n in BEARER.items()]
          + [{'n_id': 5000 + c, 's_asset_key': f'VFX/Skill/hit_{c}', 'n_play_position': 3, 'f_vfx_end_time': .4, 's_se_key': 'slash'} for c in COLOURS])


# ------------------------------------------------------------------------------------------------ things

def write_things():
    rows = []
    for n, (picture, tab, rarity, most, who, buffs, part, shuffle, delay, (bonus, turns), sound) in ITEMS.items():
        if part:
            what, share, *value = part
            PARTS[n] = {'n_skill_id': n, 'n_target_type': who, 'n_hp_or_mana': 2 if what == 'fill' else 1, 'n_damage_or_heal': int(what != 'harm')} | (
                {'n_damage_percentage': share * 100, 'n_damage_reference': 3, 'n_damage_value': value[0]} if what == 'harm' else {'n_heal_target_percent': share * 100})
        given = [buff_id(kind, level) for kind, level in buffs] + [0, 0]
        effect, colour = ITEM_EFFECTS[n]
        rows.append({'n_id': n, 's_name_text_id': f'Item_{n}_name', 's_icon_id': f'Icons/Battle/{picture}', 'n_type': tab, 'n_rarity': rarity, 'n_max_num': most, 's_info_text_id': f'Item_{n}_info', 's_get_info_text_id': 'Item_where',
                     'n_target_type': who, 'n_buff_1': given[0], 'n_buff_2': given[1], 'n_item_function': n if part else 0, 'n_shuffle': shuffle, 'n_enemy_ap': delay, 'n_piece_up_rate': bonus, 'n_piece_up_turn': turns, 's_se': sound,
                     'n_VFX_end_id': EFFECTS[effect][0] + colour})
    table('item_setting', rows)

    rows = []
    for size in (1, 2, 3):
        for colour in COLOURS:
            n = (size - 1) * 5 + colour
            rows.append({'n_id': n, 's_name_id': f'Material_{n}_name', 'n_rarity': size + 1, 'n_material_type': 2, 's_icon_id': f'Icons/Material/stone_{size}_{colour}', 's_info_text_id': f'Material_stone_info_{size}', 's_get_info_text_id': 'Material_stone_where'})
    for n, (picture, rarity, stage) in MATERIALS.items():
        rows.append({'n_id': n, 's_name_id': f'Material_{n}_name', 'n_rarity': rarity, 'n_material_type': 1 if n < 22 else 3, 's_icon_id': f'Icons/Material/{picture}', 's_info_text_id': f'Material_{n}_info', 's_get_info_text_id': f'Material_{n}_where', 'n_start_drop_info': stage})
    table('item_material', rows)

    rows = []
    for n, (picture, shares) in enumerate(GEAR, 1):
        rarity = (n + 4) // 5
        row = {'n_id': n, 'n_no': n, 's_name_id': f'Gear_{n}_name', 's_desc_id': f'Gear_{n}_info', 's_get_info_text_id': f'Gear_where_{rarity}', 'n_rarity': rarity, 'n_attribute': (n - 1) % 5 + 1, 's_icon_id': f'Icons/Equip/{picture}_{(n - 1) % 5 + 1}'}
        for name, share in zip(('hp', 'atk', 'def', 'cri', 'dgr'), shares):
            row |= {f'n_{name}': round(GEAR_FIRST[rarity - 1] * share), f'n_grow_{name}': round(GEAR_GROW[rarity - 1] * share)}
        rows.append(row)
    table('equipment_table', rows)
    table('equipment_exp_setting', ({'n_id': r, 'n_e_exp': exp, 'n_max_level': cap} for r, (exp, cap) in enumerate(zip(GEAR_EXP, GEAR_CAP), 1)))
    table('equipment_level_up_setting', ({'n_id': r * 1000 + level, 'n_required_exp': gear_need(r, level) if level < GEAR_CAP[r - 1] else 0, 'n_rice': 10 * r + 4 * r * level, 'n_iron': 3 * r + r * level}
                                         for r in range(1, 6) for level in range(1, GEAR_CAP[r - 1] + 1)))
    odds = lambda rule: FORGE[min(rule, 10)]
    table('equipment_list', ({'n_id': n} | {f'n_choose_rule_{rule}': int(odds(rule)[(n + 4) // 5 - 1] > 0) for rule in range(1, 21)} for n in range(1, len(GEAR) + 1)))
    table('equipment_setting', ({'n_id': rule} | numbered('n_rare_{}', odds(rule)) for rule in range(1, 21)))

    total, rows = 0, []
    for level in range(1, LEVELS + 1):
        rows.append({'n_level': level, 'n_necessary_exp': level_exp(level), 'n_accumulate_exp': total} | ({'n_gem': level_gems(level), 'n_item_type': 22, 'n_item_id': (level - 2) % 14 + 1, 'n_item_num': 2} if level > 1 else {}))
        total += level_exp(level)
    table('user_level', rows)
    names = {0: 'Unknown', 1: 'FreeGem', 2: 'PaidGem', 3: 'Rice', 4: 'Iron', 5: 'Mana', 6: 'Exp', 7: 'Chara', 8: 'Equipment', 20: 'Material', 21: 'GeneralItem', 22: 'BattleItem', 40: 'Scenario', 41: 'WallLevel'}
    table('obj_define', ({'n_id': n, 's_name': s} for n, s in names.items()))


# ------------------------------------------------------------------------------------------------ quests

def expected(area, stage):
    """The state that a player is expected in, between the area's first and last stage."""
    (l0, r0, g0), (l1, r1, g1) = EXPECTED[area]
    if area == 2: stage = max(1, stage * 2 - 10)               # the first five stages are for a team as it comes
    part = min(max(stage - 1, 0) / 9, 1)
    return l0 + (l1 - l0) * part, r0 if part < .5 else r1, g0 + (g1 - g0) * part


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
    guard = .35 * atk
    piece = (atk - guard / 2) * CONSTANTS['n_battle_damage_formula_param3'] / 10000
    waves = waves_of(text)
    weight = lambda w, m, boss: KINDS[MONSTERS[m - 1][0]][0] * (1 + .15 * w) * (boss_weight if boss else 1)
    all_weight = sum(weight(w, m, boss) for w, wave in enumerate(waves) for m, boss in wave)
    all_hp = moves * DAMAGE_A_MOVE * piece
    blows = 0
    for w, wave in enumerate(waves):
        wave_moves = moves * sum(weight(w, *m) for m in wave) / all_weight
        for m, boss in wave:
            kind = KINDS[MONSTERS[m - 1][0]]
            blows += max(wave_moves * (.9 if boss or len(wave) == 1 else .65) - .5, .5) / kind[3] * kind[1] * (1.25 if boss else 1)
    blow = min(danger * 5 * hp / blows, .42 * hp)
    for w, wave in enumerate(waves):
        yield w, [{
            'n_monster_id': m, 'n_level': max(1, round(state[0])), 'n_attribute': MONSTERS[m - 1][1], 'n_boss': int(boss), 'n_attack_count': kind[3], 'n_skill_id': MONSTERS[m - 1][3], 'n_mana': MONSTERS[m - 1][4],
            'n_hp': round(all_hp * weight(w, m, boss) / all_weight / 5) * 5, 'n_attack': round(min(blow * kind[1] * (1.25 if boss else 1), .5 * hp) + defence / 2), 'n_defense': round(guard * kind[2]),
            'n_critical': kind[4], 'n_hit': 10000, 'n_dodge': kind[5],
        } for m, boss in wave for kind in [KINDS[MONSTERS[m - 1][0]]]]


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
    rows.append({'n_id': len(rows) + 1, 'n_quest_id': quest, 'n_drop_id': number, 'n_first_win': first, 'n_min_drop': least, 'n_max_drop': most, 'n_drop_rate': chance})


def story_drops(quest, area, stage, boss):
    drop(QUEST_DROPS, quest, group(area * 100 + 90 + (stage == 10), [(FREE_GEM, 0, 50 if stage == 10 else 10, 1)]), 1, 1, 1, 10000)
    drop(QUEST_DROPS, quest, group(quest * 10, [(BATTLE_ITEM, (quest + stage) % 14 + 1, 2, 1)]), 1, 1, 1, 10000)
    if area == 1: return
    found = [m for m in MATERIALS_OF[area] if MATERIALS[m][2] <= stage]
    drop(QUEST_DROPS, quest, group(area * 100 + len(found), [(MATERIAL, m, 1, 10 - 2 * i) for i, m in enumerate(found)]), 0, 3 if boss else 2, 5 if boss else 3, 10000)
    size = (area - 2) // 2                                     # small stones in areas 2 and 3, middle ones from 4, large ones from 6
    drop(QUEST_DROPS, quest, group(area * 100 + 50, [(MATERIAL, size * 5 + c, 1, 1) for c in COLOURS]), 0, 1, 2 if boss else 1, 10000 if boss else 5000)
    drop(QUEST_DROPS, quest, group(area * 100 + 60, [(CHARA, h, 1, 1) for h in FRIENDS_OF[area]]), 0, 1, 1, 2500 if boss else 800)
    if boss: drop(QUEST_DROPS, quest, group(area * 100 + 70, [(EQUIPMENT, (BOSS_GEAR[area] - 1) * 5 + c, 1, 1) for c in COLOURS]), 0, 1, 1, 3000)


def daily_drops(quest, what, n):
    drop(DAILY_DROPS, quest, group(9000 + quest % 10000, [(FREE_GEM, 0, 20, 1)]), 1, 1, 1, 10000)
    if what == 'stones':
        drop(DAILY_DROPS, quest, group(quest * 10 + 1, [(MATERIAL, (n - 1) * 5 + c, 1, 1) for c in COLOURS]), 0, 5, 7, 10000)
        if n > 1: drop(DAILY_DROPS, quest, group(quest * 10 + 2, [(MATERIAL, (n - 2) * 5 + c, 1, 1) for c in COLOURS]), 0, 3, 5, 10000)
    elif what == 'mana':
        drop(DAILY_DROPS, quest, group(quest * 10 + 1, [(MANA, 0, (150, 450, 1000)[n - 1], 1)]), 0, 1, 1, 10000)
        drop(DAILY_DROPS, quest, group(quest * 10 + 2, [(EQUIPMENT, (n - 1) * 5 + c, 1, 1) for c in COLOURS]), 0, 1, 2, 10000)
    else:
        drop(DAILY_DROPS, quest, group(quest * 10 + 1, [(CHARA, h[0], 1, 3 if h[0] in STARTERS else 1) for h in HEROES]), 0, n, n + 1, 10000)


def write_quests():
    quests, waves, monsters = [], [], []
    for area, stages in AREAS.items():
        for stage, text in enumerate(stages, 1):
            quest, boss, state = area * 100 + stage, '!' in text, expected(area, stage)
            moves = BOSS_MOVES.get(stage) if boss else MOVES[0] + (MOVES[1] - MOVES[0]) * (stage - 1) / 9
            if area == 1: moves = 4
            rows = list(enemies(state, moves, DANGER[area][stage - 1], text, 4 if stage == 10 else 3))
            for w, wave in rows:
                ids = [quest * 100 + (w + 1) * 10 + place for place in range(1, len(wave) + 1)]
                monsters += [{'n_id': i} | m for i, m in zip(ids, wave)]
                waves.append({'n_id': quest * 100 + w + 1, 'n_quest_id': quest, 'n_formation': formation(wave)} | numbered('n_enemy_{}', ids))
            stamina = STAMINA[area] + (BOSS_STAMINA if boss else 0)
            stars = [(1, 0), (5, 0), (7, 0)] if area == 1 else stars_of(area, stage, boss)
            before, after = STORIES.get(quest, (0, 0))
            quests.append({'n_id': quest, 'n_area_id': area, 's_name_id': f'Quest_{quest}_name', 'n_stamina': stamina, 'n_wave': len(rows), 'n_power': strength(state)[3], 'n_stage_exp': exp_of(stamina),
                           'n_drop_rice': quest_rice(area, boss), 'n_drop_iron': quest_iron(area, boss), 'n_story_before_id': before, 'n_boss_story_out': after}
                          | numbered('n_star_condition{}', [k for k, _ in stars]) | numbered('n_star_condition_num{}', [n for _, n in stars]))
            story_drops(quest, area, stage, boss)
    table('normal_area', ({'n_id': a, 's_name': f'Area_{a}_name', 's_title': f'Area_{a}_title', 'n_previous_area_id': a - 1 if a > 1 else 0, 's_area_info': f'Area_{a}_info', 's_bgm': MUSIC[a]}
                          | numbered('n_drop_item_id{}', MATERIALS_OF[a] + ([(a - 2) // 2 * 5 + c for c in COLOURS] if a > 1 else [])) for a in AREAS))
    table('normal_area_quest', quests)
    table('normal_area_wave_setting', waves)
    table('normal_area_monster_setting', monsters)
    table('normal_area_quest_drop', QUEST_DROPS)

    stages, waves, monsters = [], [], []
    for area, (music, texts, strengths, what) in DAILY.items():
        for n, (text, like) in enumerate(zip(texts, strengths), 1):
            quest, state = area * 100 + n, expected(*like)
            rows = list(enemies(state, 8 + n, 1, text, 1))
            for w, wave in rows:
                ids = [quest * 100 + (w + 1) * 10 + at for at in range(1, len(wave) + 1)]
                monsters += [{'n_id': i} | m for i, m in zip(ids, wave)]
                waves.append({'n_id': quest % 10000 * 10 + w + 1, 'n_dungeon_id': quest, 'n_wave_number': formation(wave)} | numbered('n_enemy_{}', ids))
            stages.append({'n_id': quest, 's_name_id': f'Daily_{quest}_name', 'n_stamina': DAILY_STAMINA[n - 1], 'n_wave': len(rows), 'n_power': strength(state)[3], 'n_stage_exp': exp_of(DAILY_STAMINA[n - 1]),
                           'n_drop_rice': (6 if what == 'mana' else 1) * 100 * n * n, 'n_drop_iron': (3 if what == 'mana' else 1) * 50 * n * n, 'n_stage_bk': area})
            daily_drops(quest, what, n)
    table('daily_dungeon_area', ({'n_area': a, 's_name': f'Daily_{a}_name', 'n_banner_id': a, 'n_priority': i, 'n_type': i, 's_bgm': music} for i, (a, (music, *_)) in enumerate(DAILY.items(), 1)))
    table('daily_dungeon_stage', stages)
    table('special_area_wave_setting', waves)
    table('daily_dungeon_monster_setting', monsters)
    table('daily_dungeon_monster_words')
    table('daily_dungeon_quest_drop', DAILY_DROPS)

    quest = EVENT * 1000 + 101
    rows = list(enemies(expected(3, 1), 10, .4, '17 8 / 17 20 3', 1))
    table('event_dungeon_area', [{'n_area': EVENT, 's_name': f'Event_{EVENT}_name', 'n_priority': 1}])
    table('event_dungeon_quest', [{'n_id': quest, 's_name_id': f'Event_{quest}_name', 'n_stamina': 8, 'n_wave': len(rows), 'n_power': strength(expected(3, 1))[3], 'n_stage_exp': 80, 'n_drop_rice': 200, 'n_drop_iron': 100}])
    table('event_dungeon_setting', ({'n_id': quest * 10 + w + 1, 'n_dungeon_id': quest, 'n_wave_number': formation(wave)} | numbered('n_enemy_{}', [quest * 100 + (w + 1) * 10 + at for at in range(1, len(wave) + 1)]) for w, wave in rows))
    table('event_dungeon_monster_setting', ({'n_id': quest * 100 + (w + 1) * 10 + at} | m for w, wave in rows for at, m in enumerate(wave, 1)))
    table('event_dungeon_reward')
    table('event_dungeon_monster_words')
    table('general_drop_table', ({'n_id': g * 100 + i, 'n_drop_id': g, 'n_drop_type': kind, 'n_drop_item_id': thing, 'n_drop_num': n, 'n_drop_rate': rate}
                                 for g, things in sorted(DROPS.items()) for i, (kind, thing, n, rate) in enumerate(things, 1)))


def write_monsters():
    table('monster_table', ({'n_id': n, 'n_no': n, 's_name_id': f'Monster_{n}_name', 'n_rarity': rarity, 'n_attribute': colour, 'n_active_skill': skill_id, 'n_body_size': KINDS[kind][6]}
                            for n, (kind, colour, rarity, skill_id, _) in enumerate(MONSTERS, 1)))
    table('enemy_attack_setting')


def write_constants():
    formations = {'Formation': [{'Id': n, 'Slots': slots} for n, slots in FORMATIONS.items()]}
    constants('system_const.battle', CONSTANTS | {'s_battle_formation': json.dumps(formations, separators=(',', ':'))})
    constants('normal_area', {'n_tutorial_area_id': 1})
    constants('normal_area_quest', {'n_season1_first_quest_id': 201, 'n_season1_last_quest_id': 710, 'n_season1_normal_last_quest_id': 710})


# ------------------------------------------------------------------------------------------------ texts

# How a skill's parts are told: English, Japanese, Simplified and Traditional Chinese. {w} who, {o} whose, {v} number, {t} turns.
WHO = {
    SELF: ('self', '自分', '自身', '自身'), TEAM: ('everybody', '全員', '全体', '全體'), ONE: ('one enemy', '敵1体', '1名敌人', '1名敵人'),
    AROUND: ('one enemy and its neighbours', '敵1体とそのとなり', '1名敌人及相邻敌人', '1名敵人及相鄰敵人'), ALL: ('all enemies', '敵全員', '全体敌人', '全體敵人'),
}
WHOSE = {SELF: 'own', TEAM: "everybody's", ONE: "one enemy's", AROUND: "one enemy's and its neighbours'", ALL: "all enemies'"}
STATS = {'attack': ('attack', '攻撃力', '攻击', '攻擊'), 'defence': ('defence', '防御力', '防御', '防禦'), 'critical': ('critical rate', 'クリティカル率', '暴击率', '爆擊率'),
         'hit': ('accuracy', '命中率', '命中率', '命中率'), 'dodge': ('dodge rate', '回避率', '闪避率', '閃避率')}
UP = 'Raises {o} {s} by {v}% for {t} turns.', '{w}の{s}が{t}ターン{v}%アップ。', '{w}{s}提升{v}%，持续{t}回合。', '{w}{s}提升{v}%，持續{t}回合。'
DOWN = 'Lowers {o} {s} by {v}% for {t} turns.', '{w}の{s}を{t}ターン{v}%下げる。', '使{w}{s}降低{v}%，持续{t}回合。', '使{w}{s}降低{v}%，持續{t}回合。'
TELL = {
    'hit': ('Hits {w} for {v}% of attack.', '{w}に攻撃力{v}%のダメージ。', '对{w}造成攻击力{v}%的伤害。', '對{w}造成攻擊力{v}%的傷害。'),
    'drain': ('Regains {v}% of the damage as HP.', '与えたダメージの{v}%、HPを回復。', '并恢复相当于伤害{v}%的生命。', '並恢復相當於傷害{v}%的生命。'),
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
    'cleanse': ('Washes bad effects away.', '悪い効果を消す。', '并清除不良效果。', '並清除不良效果。'),
    'gauge up': ('Skill gauges fill {v}% faster for {t} turns.', '全員のスキルゲージが{t}ターン{v}%たまりやすくなる。', '全体技能能量积攒加快{v}%，持续{t}回合。', '全體技能能量累積加快{v}%，持續{t}回合。'),
}


def tell(parts, stars, language):
    """What a hero's skill does, in one language. Who was named before becomes "it" or "them"."""
    told, named = [], set()
    for what, who, value, *more in parts:
        again = who in named
        w, o = WHO[who][language], WHOSE[who]
        if again and who >= ONE: w, o = ('it' if who == ONE else 'them', '', '其', '其')[language], 'its' if who == ONE else 'their'
        if what == 'hit' and (what, who) in named and language == 0: w += ' again'
        named |= {who, (what, who)}
        say = lambda key, **values: told.append(((UP if key == 'up' else DOWN if key == 'down' else TELL[key])[language]).format(w=w, o=o, **values))
        if what != 'buff':
            say(what, v=value[stars - 1])
            if more and more[0]: say('drain', v=more[0])
            continue
        type_, good, _, field, strengths, turns, _ = BUFFS[value]
        v = abs(strengths[min(stars, len(strengths)) - 1]) / 100
        if value == 'counter': v *= CONSTANTS['n_battle_damage_formula_param3'] / 10000
        v = f'{v:.1f}'.removesuffix('.0')
        name = 'attack' if value == 'rage' else value.rsplit(' ')[0]
        if value in TELL: say(value, v=v, t=turns)
        else: say('up' if good else 'down', s=STATS[name][language], v=v, t=turns)
    text = (' ' if language == 0 else '').join(told)
    for odd, right in (('。をスキル', '。スキル'), ('。のスキル', '。スキル'), ('。の', '。'), ('。を', '。'), ('。に', '。さらに'), ('对其造成', '再造成'), ('對其造成', '再造成')): text = text.replace(odd, right)
    return text


def write_texts():
    """Refreshes the skill descriptions and the shards' names; every other text stays as its writer left it."""
    old = read('texts/battle.tsv')
    texts = {r[0]: r[1:] for r in old}
    made = {}
    for number, *_, parts in HEROES:
        en, ja, hans, hant = texts[f'Hero_{number}_name']
        made[f'Hero_{number}_shards'] = [f"{en}'s shards", f'{ja}のかけら', f'{hans}的碎片', f'{hant}的碎片']
        for stars in range(1, 6): made[f'Skill_{number}_info_{stars}'] = [tell(parts, stars, language) for language in range(4)]
    lines('texts/battle.tsv', [('id', 'en', 'ja', 'zh-Hans', 'zh-Hant')] + [r for r in old if r[0] not in made] + [[key, *made[key]] for key in made])


def main():
    write_heroes()
    write_skills()
    write_things()
    write_monsters()
    write_quests()
    table('skill_damage_heal', (PARTS[n] for n in sorted(PARTS)))
    table('skill_buff', (GIVEN[n] for n in sorted(GIVEN)))
    write_constants()
    write_texts()


if __name__ == '__main__':
    main()
