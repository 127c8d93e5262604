"""The numbers of heroes, monsters, quests and things. battle.py writes the tables from them; battle.md tells the ideas behind them."""
from collections import namedtuple

RED, BLUE, GREEN, YELLOW, PURPLE = COLOURS = 1, 2, 3, 4, 5
ATTACKER, GUARDIAN, HEALER, SUPPORTER, TRICKSTER = 1, 2, 3, 4, 5

# ------------------------------------------------------------------------------------------------ the battle

CONSTANTS = {
    'n_battle_damage_formula_param1': 5000,  # half of the defence comes off the attack
    'n_battle_damage_formula_param2': 1500,  # but never more than 85 % of it
    'n_battle_damage_formula_param3': 5000,  # a piece hits with half an attack
    'n_battle_good_attribute_coefficient': 15000,
    'n_battle_bad_attribute_coefficient': 7000,
    'n_battle_critical_coefficient': 15000,
    'n_battle_no_hero_damage': 5,
    'n_combo_coefficient': 1000,  # 3 combos: x1.2
    'n_mana_base': 10000,
    'n_hit_enemy_character_mana': 10000,  # so a hero's n_mana is the number of pieces that fill the gauge
    'n_hit_nonthing_character_mana': 6000,
    'n_change_turnt_enemy_mana': 10000,  # and an enemy's n_mana the number of turns,
    'n_enemy_be_hit_mana': 1000,  # a little less for every ten pieces that hit it
    'n_pvp_ap': 2,
    'n_power_atk_param': 3,
    'n_power_def_param': 2,
}

# ------------------------------------------------------------------------------------------------ heroes

# Hit points, attack, defence at level 1; critical, hit and dodge rate per ten thousand.
ROLES = {
    ATTACKER: (620, 118, 50, 1000, 10000, 300),
    GUARDIAN: (880, 88, 90, 300, 9800, 0),
    HEALER: (720, 92, 62, 400, 9800, 300),
    SUPPORTER: (690, 98, 60, 600, 10000, 400),
    TRICKSTER: (660, 104, 56, 700, 10200, 800),
}
GROW = 0.07  # of the first value, added by every level
RANK_LEVELS = 4, 5, 6, 7, 8  # each rank is worth so many levels
RANK_SHARDS = 10, 20, 40, 60, 90
LEVEL_CAP = 20, 30, 40, 50, 60  # by stars; every rank adds 2
SHARDS_OF_COPY = 3, 6, 12, 25, 50  # by stars of the copy
TOP_LEVEL = 70
level_rice = lambda level: 20 * level
level_mana = lambda level: 10 * level

STARS = 1, 1.15, 1.3, 1.45, 1.6  # a skill's numbers by stars
step = lambda value, to: [max(to, round(value * f / to) * to) for f in STARS]

# Buffs: type, good, icon, what changes (rate or value), strength by stars, turns, acts each turn.
# A turn is one move of the player: what guards against enemies needs one more than it protects.
BUFFS = {
    'attack up': (0, 1, 'atk', 'rate', (1500, 2000, 2500, 3000, 3500), 3, 0),
    'rage': (0, 1, 'atk', 'rate', (4000, 4700, 5500, 6300, 7000), 4, 0),
    'attack down': (0, 0, 'atk', 'rate', (-1500, -1900, -2300, -2700, -3000), 4, 0),
    'defence up': (1, 1, 'def', 'rate', (4000, 5500, 7000, 8500, 10000), 4, 0),
    'defence down': (1, 0, 'def', 'rate', (-4000, -5000, -6000, -7000, -8000), 3, 0),
    'critical up': (2, 1, 'cri', 'value', (2000, 2600, 3200, 3800, 4400), 3, 0),
    'hit up': (3, 1, 'hit', 'rate', (2000, 2500, 3000, 3500, 4000), 3, 0),
    'hit down': (3, 0, 'hit', 'rate', (-1500, -1900, -2300, -2700, -3000), 4, 0),
    'dodge up': (4, 1, 'dodge', 'value', (2000, 2500, 3000, 3500, 4000), 4, 0),
    'poison': (5, 0, 'poison', 'rate', (200, 240, 280, 320, 360), 3, 1),
    'regrowth': (6, 1, 'regrowth', 'rate', (400, 480, 560, 640, 720), 3, 1),
    'healing up': (7, 1, 'healing', 'rate', (2000, 2500, 3000, 3500, 4000), 4, 0),
    'healing down': (7, 0, 'healing', 'rate', (-3000, -4000, -5000, -6000, -7000), 3, 0),
    'untouchable': (8, 1, 'untouchable', '', (0,), 2, 0),
    'confusion': (9, 0, 'confusion', '', (0,), 3, 1),
    'sleep': (10, 0, 'sleep', '', (0,), 3, 0),
    'stun': (11, 0, 'stun', '', (0,), 2, 0),
    'taunt': (12, 1, 'taunt', '', (0,), 4, 0),
    'silence': (13, 0, 'silence', '', (0,), 3, 0),
    'counter': (14, 1, 'counter', 'rate', (8000, 9500, 11000, 12500, 14000), 4, 0),
    'mirror': (15, 1, 'mirror', 'rate', (3000, 3500, 4000, 4500, 5000), 2, 0),
    'hand in hand': (16, 1, 'share', '', (0,), 4, 0),
    'purge': (17, 0, 'purge', '', (0,), 0, 0),
    'cleanse': (18, 1, 'cleanse', '', (0,), 0, 0),
    'gauge up': (19, 1, 'gauge', 'rate', (2500, 3200, 3900, 4600, 5300), 4, 0),
    'gauge down': (19, 0, 'gauge', 'rate', (-3000, -3500, -4000, -4500, -5000), 3, 0),
}
# Those that are seen on their bearer; of several, the one with the highest number.
SHOWN = {
    'untouchable': 20,
    'stun': 19,
    'sleep': 18,
    'confusion': 17,
    'mirror': 16,
    'counter': 15,
    'taunt': 14,
    'hand in hand': 13,
    'silence': 12,
    'poison': 11,
    'regrowth': 10,
}

SELF, FRIEND, NEAR, TEAM, ONE, AROUND, ALL = range(7)
hit = lambda who, percent, drain=0: ('hit', who, step(percent, 10), drain)  # damage in per cent of the attack
heal = lambda who, percent: ('heal', who, step(percent, 1))  # of the target's hit points
fill = lambda who, percent: ('fill', who, step(percent, 1))  # of the skill gauge
sap = lambda who, percent: ('sap', who, step(percent, 1))
buff = lambda kind, who: ('buff', who, kind)

# A hero a line: id, colour, role, pieces that fill the gauge, hit points, attack and defence against the role's, picture of the skill, what it does.
# A part of a skill reuses the targets that the first part on the same side found, so begin with the smaller circle.
HEROES = [
    (10001, BLUE, GUARDIAN, 11, 1.00, 1.05, 1.00, 'winged-sword', [heal(SELF, 10), buff('defence up', TEAM)]),  # Aurel
    (10002, PURPLE, ATTACKER, 12, 0.92, 1.06, 0.90, 'evil-moon', [hit(ALL, 95), buff('hit down', ALL)]),  # Mirra
    (10003, GREEN, ATTACKER, 10, 0.98, 1.02, 0.95, 'arrow-cluster', [hit(ONE, 105), hit(ONE, 105)]),  # Fenn
    (11001, RED, ATTACKER, 12, 1.08, 1.02, 1.10, 'hammer-drop', [hit(ONE, 220), buff('stun', ONE)]),  # Rosie
    (10004, RED, ATTACKER, 11, 0.98, 1.02, 1.00, 'fire-wave', [hit(AROUND, 150)]),  # Kaede
    (10005, GREEN, SUPPORTER, 12, 1.00, 1.00, 1.00, 'spell-book', [buff('attack up', TEAM)]),  # Sol
    (10006, YELLOW, ATTACKER, 10, 1.00, 0.98, 0.95, 'quick-slash', [hit(ONE, 180, drain=40)]),  # Tabi
    (10007, PURPLE, TRICKSTER, 12, 0.98, 1.04, 0.95, 'magic-swirl', [hit(ALL, 60), buff('confusion', ALL)]),  # Nyx
    (10008, RED, GUARDIAN, 11, 1.06, 1.02, 0.95, 'axe-swing', [heal(SELF, 16), buff('taunt', SELF), buff('defence up', SELF)]),  # Bram
    (10009, BLUE, HEALER, 13, 0.98, 1.00, 1.00, 'angel-wings', [heal(TEAM, 15), buff('cleanse', TEAM)]),  # Lumi
    (10010, YELLOW, ATTACKER, 12, 1.02, 1.00, 1.05, 'burning-meteor', [hit(ONE, 130), hit(ALL, 60)]),  # Pip
    (10011, YELLOW, HEALER, 11, 1.00, 1.04, 0.95, 'sun-radiations', [heal(TEAM, 14)]),  # Yuzu
    (10012, GREEN, ATTACKER, 12, 0.95, 1.04, 0.90, 'flaming-arrow', [hit(ALL, 110)]),  # Orin
    (10013, YELLOW, SUPPORTER, 11, 0.98, 1.04, 0.95, 'sunbeams', [buff('critical up', TEAM), buff('hit up', TEAM)]),  # Cleo
    (10014, RED, ATTACKER, 7, 0.92, 0.98, 0.90, 'sprint', [hit(ONE, 130), buff('dodge up', SELF)]),  # Maple
    (10015, BLUE, ATTACKER, 11, 0.96, 1.04, 0.95, 'ice-spear', [buff('critical up', SELF), hit(ONE, 180)]),  # Theo
    (10016, BLUE, SUPPORTER, 13, 1.02, 0.98, 1.00, 'splashy-stream', [fill(TEAM, 14), heal(TEAM, 7)]),  # Coral
    (10017, GREEN, HEALER, 11, 1.02, 0.98, 1.00, 'health-increase', [buff('regrowth', TEAM), buff('healing up', TEAM)]),  # Hazel
    (10018, PURPLE, ATTACKER, 12, 1.02, 1.02, 1.00, 'saber-slash', [hit(AROUND, 130, drain=30)]),  # Vesper
    (10019, YELLOW, GUARDIAN, 11, 0.98, 1.08, 0.95, 'shield-reflect', [buff('taunt', SELF), buff('counter', SELF)]),  # Dune
    (10020, BLUE, TRICKSTER, 12, 1.00, 1.00, 1.00, 'tornado', [hit(ALL, 75), buff('attack down', ALL)]),  # Isla
    (10021, PURPLE, ATTACKER, 12, 1.04, 1.04, 0.80, 'battle-axe', [buff('rage', SELF), hit(ONE, 130)]),  # Rook
    (10022, RED, HEALER, 12, 1.00, 1.00, 1.00, 'heart-plus', [heal(TEAM, 9), buff('regrowth', TEAM)]),  # Fleur
    (10023, RED, ATTACKER, 15, 1.02, 1.06, 1.05, 'sun-spear', [buff('defence down', ONE), hit(ONE, 290)]),  # Garnet
    (10024, PURPLE, GUARDIAN, 12, 1.05, 0.98, 1.00, 'punch-blast', [heal(TEAM, 8), buff('hand in hand', TEAM)]),  # Momo
    (10025, GREEN, SUPPORTER, 12, 1.00, 1.00, 1.00, 'leaf-swirl', [buff('gauge up', TEAM), buff('dodge up', TEAM)]),  # Reed
    (10026, PURPLE, SUPPORTER, 13, 0.98, 1.06, 0.95, 'star-swirl', [hit(ALL, 75), fill(TEAM, 7)]),  # Astra
    (10027, YELLOW, TRICKSTER, 11, 1.08, 0.98, 1.15, 'cracked-shield', [buff('defence down', ALL), hit(ALL, 65)]),  # Ferro
    (10028, GREEN, TRICKSTER, 11, 0.98, 1.02, 0.95, 'poison-bottle', [hit(AROUND, 70), buff('poison', AROUND)]),  # Luca
    (10029, BLUE, TRICKSTER, 10, 1.00, 1.00, 1.00, 'sleepy', [hit(ONE, 130), buff('silence', ONE), sap(ONE, 45)]),  # Selene
]
# The number N of each hero's text Voice_N.
VOICES = {
    10001: 1,
    10002: 2,
    10003: 5,
    11001: 3,
    10004: 8,
    10005: 9,
    10006: 6,
    10007: 10,
    10008: 7,
    10009: 4,
    10010: 3,
    10011: 8,
    10012: 9,
    10013: 6,
    10014: 10,
    10015: 5,
    10016: 1,
    10017: 2,
    10018: 6,
    10019: 7,
    10020: 4,
    10021: 9,
    10022: 3,
    10023: 10,
    10024: 8,
    10025: 5,
    10026: 4,
    10027: 7,
    10028: 5,
    10029: 1,
}
TIMBRES = 'warm', 'sly', 'light', 'shy', 'brave', 'sly', 'deep', 'light', 'brave', 'warm'  # the family of clips that each of these voices has
WORDS = {
    's_gacha_voice': 'win',
    's_awake_voice': 'win',
    's_ascension_voice': 'win',
    's_skill_voice': 'skill',
    's_deck_set_voice': 'tap1',
    's_damage_voice': 'hit',
    's_battle_start_voice': 'attack2',
    's_battle_clear_voice': 'win',
    's_game_over_voice': 'lose',
    's_attack_voice1': 'attack1',
    's_attack_voice2': 'attack2',
    's_attack_voice3': 'attack3',
    's_etc_voice1': 'tap1',
    's_etc_voice2': 'tap2',
    's_etc_voice3': 'tap3',
    's_etc_voice4': 'tap4',
}
STARTERS = 11001, 10001, 10003, 10011, 10002  # one of each colour, with a guardian and a healer

# Materials of a rise in stars: rice, stones (size, amount), then (material, amount). See the materials' ids below.
STAR_UP = {
    1: (1000, [(1, 6)], [(18, 4)]),
    2: (4000, [(1, 12), (2, 4)], [(17, 8), (19, 6)]),
    3: (12000, [(2, 12), (3, 3)], [(21, 10), (22, 6)]),
    4: (30000, [(2, 20), (3, 10)], [(23, 12), (24, 10), (25, 6)]),
}

# ------------------------------------------------------------------------------------------------ monsters

# Hit points, attack and defence against the average of the quest, turns between attacks, critical and dodge rate, size of the ring below it.
Kind = namedtuple('Kind', 'hp attack defence turns critical dodge size')
KINDS = {
    'jelly': Kind(1.0, 0.9, 0.6, 2, 300, 0, 1),
    'cap': Kind(0.9, 0.9, 0.8, 3, 300, 0, 1),
    'bat': Kind(0.7, 0.55, 0.5, 1, 1000, 1200, 1),
    'ghost': Kind(0.8, 0.9, 0.4, 2, 500, 600, 1),
    'beetle': Kind(1.1, 1.1, 1.6, 3, 300, 0, 2),
    'golem': Kind(1.5, 1.4, 1.3, 3, 500, 0, 3),
    'drake': Kind(1.4, 1.1, 1.0, 2, 800, 200, 3),
}
# In the art library's order, with the skill (0 for none) and the turns that fill its gauge.
Monster = namedtuple('Monster', 'kind colour rarity skill gauge')
MONSTERS = [
    Monster('jelly', GREEN, 1, 9001, 6),
    Monster('jelly', RED, 1, 0, 0),
    Monster('jelly', PURPLE, 2, 9002, 6),
    Monster('drake', PURPLE, 4, 9003, 6),
    Monster('drake', RED, 4, 9004, 6),
    Monster('drake', BLUE, 5, 9005, 6),
    Monster('cap', BLUE, 1, 9006, 7),
    Monster('cap', GREEN, 2, 9007, 6),
    Monster('cap', RED, 2, 9008, 6),
    Monster('golem', YELLOW, 3, 9009, 7),
    Monster('golem', YELLOW, 3, 9010, 6),
    Monster('golem', BLUE, 3, 9011, 6),
    Monster('bat', PURPLE, 2, 9012, 6),
    Monster('bat', BLUE, 1, 0, 0),
    Monster('bat', YELLOW, 2, 9013, 6),
    Monster('ghost', BLUE, 2, 9014, 5),
    Monster('ghost', GREEN, 2, 9015, 6),
    Monster('ghost', PURPLE, 3, 9016, 6),
    Monster('beetle', GREEN, 1, 0, 0),
    Monster('beetle', BLUE, 2, 9017, 6),
    Monster('beetle', RED, 3, 9018, 6),
]
# What monsters do when their gauge is full: picture, parts. A buff has its strength behind it, from 1 to 5; blows grow with the monster's attack.
MONSTER_SKILLS = {
    9001: ('bubbles', [('heal', SELF, 15)]),
    9002: ('droplets', [('hit', ONE, 130), ('buff', ONE, 'gauge down', 1)]),
    9003: ('leaf-swirl', [('hit', ALL, 60), ('buff', TEAM, 'attack up', 2)]),
    9004: ('fire-breath', [('hit', ALL, 75), ('buff', ALL, 'poison', 1)]),
    9005: ('frozen-orb', [('hit', ALL, 70), ('sap', ALL, 20)]),
    9006: ('sleepy', [('buff', AROUND, 'sleep', 1)]),
    9007: ('poison-cloud', [('buff', AROUND, 'poison', 2)]),
    9008: ('spider-web', [('buff', ALL, 'attack down', 1)]),
    9009: ('armor-upgrade', [('buff', SELF, 'defence up', 3)]),
    9010: ('wind-slap', [('hit', AROUND, 90), ('buff', AROUND, 'hit down', 1)]),
    9011: ('snowflake-2', [('hit', ONE, 140), ('buff', ONE, 'stun', 1)]),
    9012: ('moon-bats', [('hit', ONE, 110, 60)]),
    9013: ('sunbeams', [('buff', ALL, 'hit down', 2)]),
    9014: ('ghost', [('sap', AROUND, 30)]),
    9015: ('healing', [('heal', TEAM, 12), ('buff', TEAM, 'cleanse', 1)]),
    9016: ('evil-moon', [('buff', ONE, 'confusion', 1), ('buff', ONE, 'silence', 1)]),
    9017: ('shield-reflect', [('buff', SELF, 'mirror', 1)]),
    9018: ('thorny-vine', [('buff', SELF, 'counter', 1)]),
}

# ------------------------------------------------------------------------------------------------ quests

# What a player is expected to bring: level, rank and share that equipment adds, at the first and the last stage of an area.
EXPECTED = {
    1: ((1, 0, 0), (1, 0, 0)),
    2: ((1, 0, 0), (10, 0, 0)),
    3: ((10, 0, 0), (17, 0, 0.02)),
    4: ((17, 1, 0.05), (24, 2, 0.07)),
    5: ((24, 2, 0.08), (31, 2, 0.11)),
    6: ((31, 2, 0.12), (39, 3, 0.15)),
    7: ((39, 3, 0.17), (48, 3, 0.20)),
}
MOVES = 8.5, 13.5  # of ordinary quests, from the first to the last stage of an area
BOSS_MOVES = {5: 22, 10: 28}
# How hard the monsters of each stage hit: the share of the team's hit points that they would take if nobody ever fell early. Measured, so
# that a simple player of the expected strength keeps two thirds of them at an area's start, half at its end.
DANGER = {
    1: [0.05],
    2: [0.25, 0.25, 0.35, 0.40, 0.75, 1.35, 1.60, 1.60, 0.65, 0.90],
    3: [1.60, 0.35, 0.45, 0.45, 0.90, 1.60, 0.50, 0.60, 0.80, 1.05],
    4: [1.60, 0.40, 0.55, 0.55, 0.80, 0.50, 0.65, 0.70, 1.20, 0.70],
    5: [0.45, 0.45, 0.60, 1.60, 1.00, 0.65, 0.75, 1.60, 1.00, 0.85],
    6: [0.45, 0.50, 0.50, 0.60, 0.95, 0.75, 0.90, 1.60, 0.80, 1.10],
    7: [1.05, 0.60, 0.65, 1.30, 0.65, 1.60, 1.25, 1.10, 0.75, 1.30],
}
GUARD = 0.35  # the average monster's defence, as a share of the team's attack
BOSS_FORCE = 1.25  # a boss hits so much harder than others of its kind
DAMAGE_A_MOVE = 4.4  # in hits of one piece: pieces, cascades, skills and misses together (measured)
STAMINA = {1: 1, 2: 5, 3: 6, 4: 7, 5: 8, 6: 9, 7: 10}
BOSS_STAMINA = 2
quest_rice = lambda area, boss: 40 * area * (3 if boss else 2) // 2
quest_iron = lambda area, boss: 15 * area * (3 if boss else 2) // 2
exp_of = lambda stamina: 10 * stamina

# The stages of an area: waves of monsters; "!" is the boss. Monsters stand as their number wants (see FORMATION_OF).
AREAS = {
    1: ['1'],
    2: [
        '1 2',
        '2 19',
        '1 2 7',
        '1 14 / 2 19',
        '2 1 / 19! 1 2',
        '14 7 / 1 2 19',
        '8 2 / 14 1 7',
        '19 8 / 2 14 1',
        '7 1 2 / 8 14 19',
        '1 2 14 / 19 8 7 / 4! 1 8',
    ],
    3: [
        '14 7 / 13 3',
        '13 14 13 / 7 3',
        '3 17 / 14 13 7',
        '7 7 / 17 3 13',
        '13 14 / 3 17 / 16! 13 14',
        '3 3 / 16 7 17',
        '17 13 14 / 7 16 3',
        '9 7 / 13 16 13',
        '16 17 / 9 3 7 13',
        '13 14 3 / 16 7 17 / 18! 16 13',
    ],
    4: [
        '15 2 9 / 11 21',
        '21 15 15 / 9 2 11',
        '11 9 / 15 21 2 15',
        '15 21 2 / 11 15 9',
        '21 9 / 15 2 15 / 11! 15 21',
        '9 15 2 / 21 11 15',
        '10 15 2 / 21 9 15 2',
        '11 21 15 / 10 2 9 15',
        '15 15 21 / 11 9 / 10 15 2',
        '21 15 / 10 11 15 / 5! 21 9',
    ],
    5: [
        '16 14 14 / 20 7 16',
        '20 16 14 / 12 14 16',
        '7 16 14 / 20 16 14 20',
        '12 16 14 / 14 7 / 20 16',
        '16 7 14 / 20 14 16 / 12! 16 16',
        '17 20 14 16 / 16 12 14',
        '10 14 16 / 7 14 / 12 16 14',
        '20 7 17 / 16 14 / 12 10 16',
        '16 17 14 / 20 12 / 7 16 14 17',
        '12 20 16 / 16 7 14 / 6! 20 16',
    ],
    6: [
        '13 18 13 / 3 9 18',
        '9 13 13 / 18 17 3',
        '18 3 13 / 13 9 16 13',
        '17 18 3 / 3 13 13 18',
        '13 3 18 / 9 17 13 / 18! 18 13',
        '21 13 3 / 18 9 / 13 3 16',
        '16 17 18 / 21 13 / 3 13 18',
        '3 9 13 / 18 20 / 17 13 3',
        '21 18 13 / 13 16 / 9 3 18 13',
        '18 13 3 / 21 17 13 / 3! 18 13',
    ],
    7: [
        '20 15 21 / 10 18 3',
        '19 20 21 15 / 12 11 3',
        '18 16 17 / 10 15 13 16',
        '12 11 15 / 21 18 / 20 13 3',
        '10 11 12 / 20 21 13 / 21! 5 15',
        '8 9 7 13 / 18 12 / 17 3 15',
        '20 10 15 / 11 21 / 16 18 13 3',
        '12 18 21 / 10 17 13 / 20 15 16',
        '4 13 15 / 10 18 16 / 5 21 18',
        '10 21 18 / 5 4 13 / 10! 12 18',
    ],
}
MATERIALS_OF = {1: [18], 2: [16, 18, 20], 3: [17, 19, 21], 4: [20, 24, 17], 5: [22, 23, 21], 6: [19, 22, 16], 7: [25, 23, 24]}
BOSS_GEAR = {2: 1, 3: 2, 4: 2, 5: 2, 6: 3, 7: 3}  # rarity of the equipment that bosses carry
FRIENDS_OF = {
    2: (10014, 10012, 10010),
    3: (10017, 10007, 10025),
    4: (10019, 10004, 10027),
    5: (10009, 10015, 10020),
    6: (10018, 10029, 10024),
    7: (10023, 10021, 10008),
}
MUSIC = {1: 'battle', 2: 'battle', 3: 'battle', 4: 'battle', 5: 'battle-far', 6: 'battle-far', 7: 'battle-fog'}
STORIES = {area * 100 + 10: (0, area * 100 + 10) for area in range(2, 8)}  # quest: (scenario before, scenario after)

# Dungeons of the day: stages at the strength of a story stage (area, stage), waves, and what they are visited for.
DAILY = {
    11: ('battle-deep', ['1 2 / 14 15 13', '21 16 / 19 15 3', '12 5 / 11 4 18'], [(2, 8), (4, 5), (6, 5)], 'stones'),
    12: ('battle-deep', ['19 19 / 20 1', '20 19 / 10 2', '10 21 / 11 20 21'], [(2, 8), (4, 5), (6, 5)], 'mana'),
    13: ('battle-deep', ['7 8 / 3 9', '17 9 / 18 7 8', '18 17 / 4 9 18'], [(3, 3), (5, 1), (6, 10)], 'friends'),
}
EVENT = 21  # one dungeon for feasts; its gate stays shut
DAILY_STAMINA = 8, 12, 16

# ------------------------------------------------------------------------------------------------ things

# Battle items: picture, tab (1 damage, 2 recovery), rarity, most in a team, who, buffs, (heals or harms), shuffle, delay, (piece bonus, turns), sound.
ITEMS = {
    1: ('honey-pot', 2, 2, 3, FRIEND, (), ('heal', 45), 0, 0, (0, 0), 'heal'),
    2: ('rice-ball', 2, 1, 5, FRIEND, (), ('heal', 25), 0, 0, (0, 0), 'heal'),
    3: ('hot-beverage', 2, 2, 3, TEAM, (), ('heal', 18), 0, 0, (0, 0), 'heal'),
    4: ('firecracker', 1, 2, 3, ONE, (), ('harm', 12, 150), 0, 0, (0, 0), 'bomb'),
    5: ('bomb', 1, 4, 2, ALL, (), ('harm', 10, 200), 0, 0, (0, 0), 'bomb'),
    6: ('hourglass-done', 1, 3, 2, ALL, (), None, 0, 2, (0, 0), 'reveal'),
    7: ('bell', 2, 1, 5, TEAM, (), None, 1, 0, (0, 0), 'reveal'),
    8: ('four-leaf-clover', 1, 4, 2, TEAM, (), None, 0, 0, (5000, 3), 'reveal'),
    9: ('magnet', 1, 2, 3, AROUND, (('defence down', 3),), None, 0, 0, (0, 0), 'slash'),
    10: ('candy', 2, 1, 5, FRIEND, (), ('fill', 40), 0, 0, (0, 0), 'collect'),
    11: ('comet', 2, 4, 2, TEAM, (), ('fill', 35), 0, 0, (0, 0), 'collect'),
    12: ('snowflake', 1, 3, 2, ONE, (('stun', 1),), None, 0, 0, (0, 0), 'slash'),
    13: ('nazar-amulet', 2, 3, 2, FRIEND, (('untouchable', 1),), None, 0, 0, (0, 0), 'reveal'),
    14: ('soap', 2, 1, 3, TEAM, (('cleanse', 1),), ('heal', 8), 0, 0, (0, 0), 'heal'),
}

# Other materials: picture, rarity, first story stage that gives it.
MATERIALS = {
    16: ('wood', 1, 1),
    17: ('rock', 1, 1),
    18: ('herb', 1, 1),
    19: ('feather', 2, 1),
    20: ('honey-pot', 2, 4),
    21: ('yarn', 2, 4),
    22: ('gem-stone', 3, 1),
    23: ('bone', 3, 4),
    24: ('spiral-shell', 3, 1),
    25: ('glowing-star', 4, 1),
}

# Equipment by rarity and colour: picture, and how its strength is spread over hit points, attack, defence, critical and dodge.
GEAR = [
    ('plain-dagger', (0, 1, 0, 0, 0)),
    ('gloves', (0.5, 0, 0.8, 0, 0)),
    ('leather-boot', (0.3, 0.4, 0, 0, 2)),
    ('ring', (0.9, 0, 0, 1.5, 0)),
    ('pointy-hat', (0, 0.8, 0, 1, 0)),
    ('battle-axe', (0, 1.1, -0.3, 1, 0)),
    ('gauntlet', (0, 0.5, 0.8, 0, 0)),
    ('elf-helmet', (0.6, 0, 0.7, 0, 1)),
    ('necklace', (1, 0, 0, 0, 1.5)),
    ('lunar-wand', (0.4, 0.8, 0, 0, 0)),
    ('rune-sword', (0, 0.9, 0, 1.5, 0)),
    ('winged-sword', (0, 0.8, 0.4, 0, 0)),
    ('pocket-bow', (0, 0.9, 0, 0.8, 1)),
    ('crown', (0.9, 0.3, 0, 0, 0)),
    ('spell-book', (0, 0.6, 0.6, 0, 0)),
    ('warhammer', (0.35, 1, 0, 0, 0)),
    ('breastplate', (0.8, 0, 1.2, 0, 0)),
    ('feather-necklace', (0.5, 0.5, 0, 0, 3)),
    ('power-ring', (0.3, 0.7, 0, 2, 0)),
    ('orb-wand', (0, 1.15, -0.2, 1, 0)),
    ('broadsword', (0.2, 1.1, 0.2, 1, 0)),
    ('cape-armor', (1, 0.3, 1, 0, 0)),
    ('crossbow', (0, 1.1, 0, 2, 2)),
    ('crystal-earrings', (0.8, 0.7, 0, 1, 1)),
    ('wizard-staff', (0.5, 1, 0.2, 0, 0)),
]
GEAR_FIRST, GEAR_GROW = (200, 400, 700, 1000, 1400), (25, 30, 40, 50, 60)  # by rarity, per ten thousand
GEAR_CAP = 15, 20, 25, 30, 35
GEAR_EXP = 10, 30, 80, 200, 500  # that a piece gives when it is fed to another
gear_need = lambda rarity, level: 10 * rarity + 6 * rarity * (level - 1)
# Which rarities the forge's recipes make, and how often (per hundred).
FORGE = {
    1: (100, 0, 0, 0, 0),
    2: (80, 20, 0, 0, 0),
    3: (60, 40, 0, 0, 0),
    4: (30, 60, 10, 0, 0),
    5: (0, 75, 25, 0, 0),
    6: (0, 50, 50, 0, 0),
    7: (0, 25, 65, 10, 0),
    8: (0, 0, 75, 25, 0),
    9: (0, 0, 50, 45, 5),
    10: (0, 0, 25, 60, 15),
}

# Player levels: experience that each takes, and the present for reaching it.
LEVELS = 60
level_exp = lambda level: 60 + 25 * (level - 1)
level_gems = lambda level: 30 if level % 10 == 0 else 20 if level % 5 == 0 else 10

# ------------------------------------------------------------------------------------------------ formations

# Enemies stand with their feet at X, Y, counted from the middle of the 1080 x 1920 canvas, y up. Where the columns of two
# neighbours overlap, a piece hits both with half its strength; who is left alone can still be reached from most columns.
place = lambda x, y, columns, row, beside, size=1: {
    'Position': {'X': float(x), 'Y': float(y)},
    'Column': columns,
    'Row': row,
    'Neighbour': beside,
    'Size': size,
}
BACK = [place(-180, 560, [0, 1, 2], 1, [1, 4]), place(180, 560, [4, 5, 6], 1, [2, 3])]
FORMATIONS = {
    # Three, with two behind.
    1: [place(0, 364, [1, 2, 3, 4, 5], 0, [1, 2]), place(-344, 364, [0, 1, 2], 0, [0]), place(344, 364, [4, 5, 6], 0, [0]), *BACK],
    # One.
    2: [place(0, 380, [0, 1, 2, 3, 4, 5, 6], 0, [], 2), place(-344, 364, [0, 1], 0, [0]), place(344, 364, [5, 6], 0, [0]), *BACK],
    # Two.
    3: [place(-230, 370, [0, 1, 2, 3, 4], 0, [1]), place(230, 370, [2, 3, 4, 5, 6], 0, [0]), place(0, 560, [2, 3, 4], 1, [0, 1]), *BACK],
    # A boss behind his guards.
    4: [
        place(0, 420, [0, 1, 2, 3, 4, 5, 6], 1, [1, 2], 2),
        place(-350, 364, [0, 1], 0, [0, 3]),
        place(350, 364, [5, 6], 0, [0, 4]),
        place(-190, 344, [2], 0, [0, 1]),
        place(190, 344, [4], 0, [0, 2]),
    ],
    # Four.
    5: [
        place(-400, 364, [0, 1, 2], 0, [1]),
        place(-134, 380, [1, 2, 3], 0, [0, 2]),
        place(134, 380, [3, 4, 5], 0, [1, 3]),
        place(400, 364, [4, 5, 6], 0, [2]),
        place(0, 570, [2, 3, 4], 1, [1, 2]),
    ],
    # The arena.
    101: [
        place(0, 364, [2, 3, 4], 0, [1, 2]),
        place(-344, 364, [0, 1], 0, [0, 3]),
        place(344, 364, [5, 6], 0, [0, 4]),
        place(-180, 560, [0, 1, 2, 3], 1, [1, 4]),
        place(180, 560, [3, 4, 5, 6], 1, [2, 3]),
    ],
}
FORMATION_OF = {1: 2, 2: 3, 3: 1, 4: 5, 5: 1}
