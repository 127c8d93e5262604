#!/usr/bin/env python3
"""Writes everything of the garden and its economy: python3 content/make/city.py

Tables and constants only; their texts stand in texts/city.tsv and are written by hand. Turn a knob, run it, and let
someone play a month (with the word "play"): the same knobs always give the same bytes. city.md tells the ideas behind
the numbers."""
import json, random, sys
from tables import constants, records, table

RICE, IRON, MANA = 1, 2, 3                       # resources, as costs and stores name them
MINUTE, HOUR = 60, 3600

# ------------------------------------------------------------------------------------------------ rewards and prices
# Everything that is given is a list of (kind, id, amount).

gem, rice, iron, mana, exp = (lambda n, k=k: (k, 0, n) for k in (1, 3, 4, 5, 6))
hero = lambda id, stars: (7, id, stars)
gear = lambda id, n=1: (8, id, n)
stuff = lambda id, n: (20, id, n)                # a material
item = lambda id, n=1: (21, id, n)               # a usable item, see GENERAL
tool = lambda id, n=1: (22, id, n)               # a battle item
LOG, STONE, HERB, FEATHER, HONEY, CLOTH, DUST, HORN, SHELL, SAND = range(16, 26)

SECONDS_PER_GEM = 180                            # an hour is 20 gems, a night's work 200
RICE_PER_GEM = IRON_PER_GEM = 100
GEMS_SINGLE, GEMS_TEN = 50, 450                  # ten for the price of nine
STAMINA, STAMINA_EVERY = 120, 4 * MINUTE         # full after a night; half an hour a day never runs out

# ------------------------------------------------------------------------------------------------ knobs: buildings

FIELD, MINE, STORE, GATE, ARENA, FORGE, FACTORY, ACADEMY, CASTLE, WELL, BOARD, ROADS = range(1, 13)
# Kind: text, place in the build list (-1: stands from the start and is never built), width and height in cells.
BUILDINGS = {
    FIELD: ('field', 1, 3), MINE: ('mine', 2, 3), STORE: ('store', 4, 3), GATE: ('gate', -1, 3), ARENA: ('arena', -1, 4), FORGE: ('forge', 7, 3),
    FACTORY: ('workshop', 6, 3), ACADEMY: ('academy', 5, 3), CASTLE: ('castle', -1, 4), WELL: ('well', 3, 3), BOARD: ('board', -1, 2), ROADS: ('roads', -1, 3),
}
LEVELS = 10
GROWS = FIELD, MINE, STORE, FORGE, FACTORY, ACADEMY, CASTLE, WELL
# How many of each the castle's level allows, from level 1 to 10. Every level brings something new.
ALLOWED = {
    FIELD: (1, 2, 2, 3, 3, 3, 4, 4, 4, 5), MINE: (1, 2, 2, 3, 3, 3, 4, 4, 4, 5), WELL: (1, 1, 2, 2, 3, 3, 3, 4, 4, 4), STORE: (1, 1, 1, 1, 2, 2, 2, 2, 3, 3),
    FACTORY: (0, 1, 1, 1, 1, 1, 1, 1, 1, 1), ACADEMY: (0, 1, 1, 1, 1, 1, 1, 1, 1, 1), FORGE: (0, 0, 1, 1, 1, 1, 1, 1, 1, 1),
    GATE: (1,) * 10, ARENA: (1,) * 10, BOARD: (1,) * 10, ROADS: (1,) * 10,
}
# One crew builds everything, one thing after another, so a day has as many long waits as visits.
TIMES = {
    'castle': (0, 30, 4 * MINUTE, 20 * MINUTE, HOUR, 2 * HOUR, 4 * HOUR, 7 * HOUR, 10 * HOUR, 12 * HOUR),
    'craft': (20, 40, 3 * MINUTE, 10 * MINUTE, 30 * MINUTE, HOUR, 2 * HOUR, 4 * HOUR, 6 * HOUR, 8 * HOUR),
    'field': (10, 20, 2 * MINUTE, 6 * MINUTE, 15 * MINUTE, 40 * MINUTE, 90 * MINUTE, 3 * HOUR, 5 * HOUR, 7 * HOUR),
}
TIME_OF = {CASTLE: 'castle', FORGE: 'craft', FACTORY: 'craft', ACADEMY: 'craft'}
# What a level costs: factor x level to the power. Iron builds the garden; its rice joins what quests bring, for the heroes.
COST_POWER = 3
COST = {FIELD: (IRON, 9), MINE: (RICE, 9), WELL: (RICE, 9), STORE: (IRON, 9), FACTORY: (RICE, 14), FORGE: (IRON, 14), ACADEMY: (RICE, 14), CASTLE: (IRON, 45)}

YIELD = {FIELD: 16, MINE: 28, WELL: 20}          # an hour at level 1
YIELD_GROWTH = 1.3                               # each further level
HOURS_HELD = 8, .5                               # hours until full at level 1, and more for each level
MANA_CAP = 3000                                  # without a storehouse
STORE_HOLDS, STORE_GROWTH = 2000, 1.38           # more for a storehouse of level 1; each further level


def tidy(n):
    """A number as a person would set it: two digits, then zeros; small ones in fives."""
    if n < 100: return max(5, round(n / 5) * 5) if n >= 10 else max(1, round(n))
    step = 10 ** (len(str(int(n))) - 2)
    return int(round(n / step) * step)


def cost(kind, level):
    what, factor = COST[kind]
    return what, 0 if kind == CASTLE and level == 1 else tidy(factor * level ** COST_POWER)


def seconds(kind, level): return TIMES[TIME_OF.get(kind, 'field')][level - 1]
def an_hour(kind, level): return round(YIELD[kind] * YIELD_GROWTH ** (level - 1))
def holds(kind, level):
    if kind == STORE: return tidy(STORE_HOLDS * STORE_GROWTH ** (level - 1))
    return tidy(an_hour(kind, level) * (HOURS_HELD[0] + HOURS_HELD[1] * (level - 1)))


# ------------------------------------------------------------------------------------------------ knobs: research

# What a research does better, with the groups that the report screen expects and the icon of each.
BETTER = {
    1: ((30401, 31801, 32801), 'bookshelf'), 2: ((30201, 31101, 32101), 'wheat'), 3: ((30301, 31301, 32301), 'gold-mine'), 4: ((30501, 31501, 32201), 'magic-potion'),
    5: ((30101, 31701, 32701), 'castle'), 6: ((30601, 31201, 32601), 'warehouse'), 7: ((30701, 31401, 32501), 'backpack'), 8: ((30801, 31601, 32401), 'holy-grail'),
    9: ((30901, 32001, 32901), 'gears'), 10: ((31001, 31901, 33001), 'anvil'),
}
STEPS = (1, 5), (6, 2), (6, 3)                   # levels and per cent a level, for the first, second and third group of each: 35 % in all
# Handicraft for travellers: the server adds it to what quests bring. Kind: icon; group: kind, levels, per cent a level.
TRAVEL = {21: 'wheat', 22: 'cog', 23: 'notebook', 24: 'backpack'}
# The trees from top to bottom: a storey needs the one above; two under two stand in two lines. The number is the academy's level.
TREE = [
    (1, 30201), (1, 30301, 30501), (2, 30101), (2, 30601, 30701, 30801), (3, 30401), (3, 30901, 31001),
    (4, 31101, 31301), (4, 31501), (5, 31201, 31401, 31601), (5, 31701), (5, 32001, 31901), (6, 31801),
    (6, 32101, 32301), (7, 32201), (7, 32601, 32501, 32401), (8, 32701), (8, 32901, 33001), (8, 32801),
]
TRAVEL_TREE = [(2, 40101), (3, 40201, 40301), (4, 40401), (5, 40501, 40601)]
TRAVEL_OF = {40101: (24, 1, 10), 40201: (21, 1, 10), 40301: (22, 1, 10), 40401: (23, 1, 10), 40501: (24, 6, 5), 40601: (21, 6, 5)}
RESEARCH_TIME = 60, 4 * MINUTE, 12 * MINUTE, 40 * MINUTE, 80 * MINUTE, 150 * MINUTE, 4 * HOUR, 6 * HOUR, 8 * HOUR, 10 * HOUR    # by the academy's level
RESEARCH_COST = 2, 6, 6                       # rice, iron, mana x rank to the power of a building's cost
RECIPE_COST = 4, 8, 0                          # the same for a recipe


def research():
    """Rows of (id, kind of study, rank, group, level, name, description, icon, groups before it, bonus kind, per cent)."""
    rows = []
    item_icons, gear_icons = [item['s_icon_id'] for item in records('item_setting')], [f'Icons/Forge/{icon}' for icon, *_ in FORGING]
    for kind, word, icons in (1, 'Item', item_icons), (2, 'Recipe_gear', gear_icons):
        for k in range(1, LEVELS + 1):
            id = kind * 10000 + k
            rows.append((id, kind, k, id, 1, f'{word}_{k}_name', f'{word}_{k}_info', icons[k - 1], [id - 1] if k > 1 else [], 0, 0))
    for tree, kind in (TREE, 3), (TRAVEL_TREE, 4):
        above = []
        for rank, *groups in tree:
            for n, group in enumerate(groups):
                if kind == 3:
                    better, tier = next((b, g.index(group)) for b, (g, _) in BETTER.items() if group in g)
                    (levels, percent), name, icon = STEPS[tier], f'RESEARCH_{30001 + tier * 10 + better - 1}', BETTER[better][1]
                else:
                    (better, levels, percent), name = TRAVEL_OF[group], f'Craft_{group}_name'
                    icon = TRAVEL[better]
                before = [above[n]] if len(above) == len(groups) == 2 else above
                for level in range(1, levels + 1):
                    rows.append((group + level - 1, kind, min(LEVELS, rank + (level - 1) // 2), group, level, name, f'Research_info_{better}', f'Icons/Research/{icon}', before, better, percent))
            above = groups
    return rows


def study_price(kind, rank, level):
    factors = RECIPE_COST if kind < 3 else RESEARCH_COST
    return [tidy(f * rank ** COST_POWER * (1 + .1 * (level - 1))) if f else 0 for f in factors]


# ------------------------------------------------------------------------------------------------ knobs: crafts

# The workshop's recipe k makes battle item k. Seconds, mana, materials for one.
WORKSHOP = [
    (60, 10, [(HERB, 1)]), (2 * MINUTE, 15, [(HERB, 1), (LOG, 1)]), (4 * MINUTE, 25, [(HONEY, 1), (HERB, 1)]), (6 * MINUTE, 40, [(LOG, 2), (FEATHER, 1)]),
    (10 * MINUTE, 60, [(HONEY, 2), (FEATHER, 1)]), (15 * MINUTE, 80, [(STONE, 2), (CLOTH, 1)]), (20 * MINUTE, 110, [(SHELL, 1), (HONEY, 2)]),
    (30 * MINUTE, 140, [(DUST, 1), (CLOTH, 1)]), (40 * MINUTE, 180, [(HORN, 1), (DUST, 1)]), (HOUR, 240, [(SAND, 1), (DUST, 1), (HONEY, 2)]),
]
# The forge's recipe k makes one of the kinds that equipment_list gives it. Icon, seconds, iron, mana, materials.
FORGING = [
    ('leather-boot', 3 * MINUTE, 120, 0, [(LOG, 3)]), ('broadsword', 6 * MINUTE, 200, 0, [(LOG, 4), (STONE, 2)]), ('leather-armor', 12 * MINUTE, 350, 0, [(STONE, 4), (FEATHER, 2)]),
    ('gloves', 20 * MINUTE, 600, 50, [(STONE, 5), (CLOTH, 3)]), ('breastplate', 40 * MINUTE, 1000, 100, [(CLOTH, 4), (SHELL, 2)]), ('gem-necklace', HOUR, 1500, 200, [(SHELL, 4), (FEATHER, 4)]),
    ('visored-helm', 90 * MINUTE, 2200, 300, [(DUST, 3), (CLOTH, 5)]), ('rune-sword', 2 * HOUR, 3000, 450, [(HORN, 3), (DUST, 4)]), ('winged-sword', 3 * HOUR, 4200, 600, [(HORN, 5), (SHELL, 5)]),
    ('crown', 4 * HOUR, 6000, 900, [(SAND, 3), (HORN, 6)]),
]

# ------------------------------------------------------------------------------------------------ knobs: usable items

APPLE, BREAD, GRAPES, DANGO = 11, 12, 13, 14
BLOSSOM, MOON, GOLD = 31, 32, 33                 # tickets
PASS = 41
# Id (type x 10 + n): text, stars, icon, effect, size, gems (0: not sold), most a period, period (1 day, 2 week, 3 month).
GENERAL = {
    APPLE: ('apple', 1, 'red-apple', 1, 20, 10, 5, 1), BREAD: ('bread', 3, 'bread', 2, STAMINA, 0, 0, 0), GRAPES: ('grapes', 2, 'grapes', 3, 50, 0, 0, 0), DANGO: ('dango', 3, 'dango', 4, 50, 30, 3, 1),
    21: ('boost_rice', 2, 'sheaf-of-rice', 1, 24, 30, 0, 0), 22: ('boost_iron', 2, 'nut-and-bolt', 2, 24, 30, 0, 0), 23: ('boost_mana', 2, 'crystal-ball', 3, 24, 30, 0, 0),
    24: ('boost_rice', 3, 'sheaf-of-rice', 1, 72, 75, 0, 0), 25: ('boost_iron', 3, 'nut-and-bolt', 2, 72, 75, 0, 0), 26: ('boost_mana', 3, 'crystal-ball', 3, 72, 75, 0, 0),
    BLOSSOM: ('blossom', 1, 'cherry-blossom', 0, 0, 0, 1, 1), MOON: ('moon', 3, 'crescent-moon', 0, 0, 45, 3, 2), GOLD: ('gold', 5, 'ticket', 0, 0, 400, 1, 3),
    PASS: ('pass', 2, 'scroll', 0, 0, 3, 10, 1),
    51: ('wind', 2, 'balloon', 1, 10 * MINUTE, 3, 0, 0), 52: ('wind', 3, 'balloon', 1, HOUR, 18, 0, 0), 53: ('build', 1, 'hammer-and-wrench', 2, 30 * MINUTE, 8, 0, 0),
    54: ('build', 2, 'hammer-and-wrench', 2, 3 * HOUR, 48, 0, 0), 55: ('study', 1, 'books', 3, 30 * MINUTE, 8, 0, 0), 56: ('study', 2, 'books', 3, 3 * HOUR, 48, 0, 0),
    57: ('craft', 1, 'gear', 4, 30 * MINUTE, 8, 0, 0), 58: ('craft', 2, 'gear', 4, 3 * HOUR, 48, 0, 0), 59: ('wind', 4, 'balloon', 1, 8 * HOUR, 140, 3, 2),
    61: ('rice', 1, 'rice', 1, 500, 5, 0, 0), 62: ('rice', 2, 'rice', 1, 3000, 28, 0, 0), 63: ('iron', 1, 'iron', 2, 500, 5, 0, 0), 64: ('iron', 2, 'iron', 2, 3000, 28, 0, 0),
    65: ('mana', 1, 'mana', 3, 300, 5, 0, 0), 66: ('mana', 2, 'mana', 3, 1500, 24, 0, 0), 67: ('letter', 2, 'love-letter', 4, 100, 0, 0, 0),
}
BOOST = 50, 50                                   # per cent more made and more held while a booster runs
SHELF = {1: 2, 2: 3, 3: 2, 4: 2, 5: 1, 6: 4}     # sub-tab of the shop by type: 1 speed, 2 other, 3 boosts, 4 resources

# ------------------------------------------------------------------------------------------------ knobs: draws

STARTERS = 11001, 10001, 10003, 10011, 10002
HEROES = [11001] + list(range(10001, 10030))
PITY = 60                                        # draws that fill the bar: the next one has five stars
# Chances by stars 1 to 5, per thousand; the second list is for the last card of a ten-draw.
ODDS = {
    'gacha_2021_0531_free': (550, 350, 95, 5, 0), 'gacha_2021_0531_Premium': (0, 600, 300, 80, 20), 'gacha_2021_0531_Premium2': (0, 0, 780, 180, 40),
    'gacha_2020_0309_Premium': (0, 600, 300, 80, 20), 'gacha_2020_0309_Premium2': (0, 0, 780, 180, 40),
    'gacha_2019_1210_free': (0, 500, 380, 100, 20), 'gacha_2019_1210_free2': (0, 0, 700, 240, 60),
}
NEIGHBOURS = STARTERS + (10006, 10010, 10012, 10014, 10016, 10017, 10022)     # who comes by blossom, and through the mirror
OFTEN = 4                                        # times as often as the others while the stars are three or fewer: the others are met on quests
GUESTS = {4: (10029, 10007, 10026), 5: (10023, 10011, 10019)}     # featured heroes of the two visiting banners
GUEST_WEIGHT = 6                                 # a featured hero comes as often as six others
# Id: text, type, permanent, draws before keeping, pity, free draw, gems for one and for ten, tickets for one and for ten, picture, small picture, odds, order.
BANNERS = [
    (1, 'first', 1, 1, 0, 0, 0, 0, 0, None, None, 'first_b', 'first_s', '', '', 0),
    (2, 'moon', 2, 1, 0, 1, 0, GEMS_SINGLE, GEMS_TEN, (MOON, 1), (GOLD, 1), 'moon_b', 'moon_s', 'gacha_2021_0531_Premium', 'gacha_2021_0531_Premium2', 20),
    (3, 'blossom', 2, 1, 0, 0, 1, 0, 0, (BLOSSOM, 1), (BLOSSOM, 10), 'blossom_b', 'blossom_s', 'gacha_2021_0531_free', '', 10),
    (4, 'tea', 3, 0, 0, 1, 0, GEMS_SINGLE, GEMS_TEN, None, None, '', 'tea_s', 'gacha_2020_0309_Premium', 'gacha_2020_0309_Premium2', 0),
    (5, 'sun', 3, 0, 0, 1, 0, GEMS_SINGLE, GEMS_TEN, None, None, 'sun_b', 'sun_s', 'gacha_2020_0309_Premium', 'gacha_2020_0309_Premium2', 0),
    (6, 'wish', 4, 0, 10, 0, 0, 0, 200, None, None, 'wish_b', 'wish_s', 'gacha_2019_1210_free', 'gacha_2019_1210_free2', 0),
]

# ------------------------------------------------------------------------------------------------ knobs: missions

make = lambda recipe, n: (1, n, recipe, 0)
forge = lambda recipe, n: (2, n, recipe, 0)
quest = lambda id: (3, id, 0, 0)
build = lambda kind, level, n=1: (4, n, kind, level)
study = lambda id: (5, id, 3 if 30000 < id < 40000 else id // 10000, 0)
heroes = lambda n, level: (6, n, level, 0)
stars = lambda area, n: (7, n, area, 0)

# A chapter: what to do, in the order in which the home screen proposes it, and what for; then the gift that ends it.
# Rewards help with what comes next: wood before the workshop, iron before the forge, mana before a row of levels.
CHAPTERS = [
    ([
        (build(MINE, 1), [rice(100), gem(5)]), (quest(201), [mana(50), stuff(HERB, 3)]), (build(FIELD, 2), [iron(100)]), (heroes(3, 2), [item(BLOSSOM), gem(5)]),
        (build(WELL, 1), [iron(100)]), (quest(203), [rice(150), item(APPLE)]), (build(STORE, 1), [item(51, 2), gem(5)]), (build(CASTLE, 2), [rice(200), iron(200)]),
    ], [gem(50), item(MOON), rice(300), iron(300), stuff(LOG, 6)]),
    ([
        (build(ACADEMY, 1), [iron(200), gem(5)]), (study(30201), [mana(100), item(55)]), (build(FACTORY, 1), [stuff(HONEY, 4), gem(5)]), (study(10001), [rice(200)]),
        (make(1, 3), [tool(1, 2), gem(5)]), (quest(205), [gem(10), item(BLOSSOM, 2)]), (build(CASTLE, 3), [iron(300), item(53)]), (heroes(5, 5), [mana(200), rice(300)]),
    ], [gem(50), item(MOON), rice(600), iron(600), stuff(STONE, 6)]),
    ([
        (build(FORGE, 1), [stuff(LOG, 6), gem(5)]), (study(20001), [iron(400), item(57)]), (forge(1, 2), [stuff(STONE, 4), gem(10)]), (quest(210), [gem(20), item(MOON)]),
        (build(FIELD, 4, 2), [iron(600), gem(5)]), (stars(2, 24), [gem(10), item(BLOSSOM, 3)]), (build(CASTLE, 4), [rice(600), iron(600)]), (heroes(5, 10), [mana(400), item(APPLE, 2)]),
    ], [gem(60), item(MOON), item(21), rice(1200), iron(1200)]),
    ([
        (build(MINE, 5, 2), [rice(1000), gem(5)]), (quest(305), [stuff(FEATHER, 5), gem(10)]), (build(CASTLE, 5), [item(54), gem(10)]), (study(30101), [rice(800), iron(800)]),
        (make(4, 4), [tool(4, 3), gem(5)]), (forge(3, 3), [stuff(CLOTH, 6), gem(10)]), (quest(310), [gem(20), item(MOON)]), (heroes(5, 16), [mana(1000), item(65, 2)]),
    ], [gem(70), item(MOON, 2), item(23), rice(2500), iron(2500)]),
    ([
        (build(WELL, 6, 2), [iron(2000), gem(5)]), (quest(407), [stuff(SHELL, 5), gem(10)]), (build(CASTLE, 6), [item(54, 2), gem(10)]), (study(31101), [rice(1500), iron(1500)]),
        (make(6, 5), [tool(6, 4), gem(5)]), (forge(5, 4), [stuff(DUST, 6), gem(10)]), (build(CASTLE, 7), [item(59), gem(15)]), (quest(503), [gem(20), item(MOON)]), (heroes(5, 25), [mana(2000), item(66)]),
    ], [gem(80), item(MOON, 2), item(24), rice(5000), iron(5000)]),
    ([
        (build(FIELD, 8, 3), [iron(5000), gem(10)]), (stars(5, 24), [stuff(HORN, 5), gem(15)]), (build(CASTLE, 8), [item(59), gem(15)]), (study(31701), [rice(3000), iron(3000)]),
        (forge(7, 2), [stuff(SAND, 4), gem(15)]), (quest(607), [gem(25), item(MOON, 2)]), (heroes(5, 38), [mana(4000), item(66, 2)]), (build(CASTLE, 9), [item(59, 2), gem(20)]), (quest(710), [gem(50), item(GOLD)]),
    ], [gem(150), item(GOLD), item(26), rice(10000), iron(10000)]),
]

# Daily missions: type, amount, resource, points, condition: a quest that must be open, or below 100 the castle's level. A hundred points are enough.
DAILY = [
    (1, 5, 0, 20, 0), (9, 2, 0, 10, 0), (10, 2, 0, 10, 0), (11, 2, 0, 10, 0), (5, 1, 0, 10, 0), (6, 3, 0, 10, 0), (12, 1, 0, 10, 0),
    (8, 1, 0, 20, 205), (2, 2, 0, 20, 206), (3, 2, 0, 10, 2), (4, 1, 0, 10, 3), (7, 1, 0, 10, 4), (15, 1, 0, 10, 203), (13, 1, 4, 10, 2),
]
CHESTS = {20: [rice(200), iron(200)], 40: [gem(5), item(51, 2)], 60: [mana(100), item(BLOSSOM), item(APPLE)], 80: [gem(10), item(PASS, 2)], 100: [gem(20), item(BLOSSOM), item(61)]}

# The first week: type and numbers as above, but with the types of this kind.
WEEK = {
    1: [((11, 203), [gem(5), rice(150)]), ((12, 1, CASTLE, 2), [gem(5), iron(150)]), ((7, 2), [item(BLOSSOM, 2)]), ((4, 10), [mana(150)]), ((14, 4), [item(51, 3), gem(5)])],
    2: [((15, 30201, 3), [gem(5), item(55)]), ((2, 3), [tool(2, 3), gem(5)]), ((17, 5, 5), [mana(200)]), ((11, 206), [gem(5), item(APPLE, 2)]), ((12, 1, CASTLE, 3), [item(53, 2), rice(400)])],
    3: [((6, 2), [stuff(1, 5), stuff(2, 5), gem(5)]), ((16, 1), [item(BLOSSOM, 2), gem(5)]), ((8, 2, 4), [rice(400), iron(400)]), ((14, 15), [item(MOON), gem(5)]), ((11, 210), [gem(10), item(APPLE, 2)])],
    4: [((3, 2), [stuff(LOG, 6), gem(5)]), ((5, 2), [iron(600), gem(5)]), ((1, 4), [gem(10), item(BLOSSOM, 2)]), ((12, 1, CASTLE, 4), [item(54), gem(5)]), ((17, 5, 9), [mana(400)])],
    5: [((13, 1), [stuff(3, 8), stuff(4, 8), stuff(5, 8)]), ((10, 5), [tool(3, 4), gem(5)]), ((12, 2, FIELD, 4), [iron(600), gem(5)]), ((11, 302), [gem(10), item(MOON)]), ((9, 1, 4), [item(61, 2), item(63, 2)])],
    6: [((1, 8), [gem(10), item(BLOSSOM, 3)]), ((6, 6), [stuff(FEATHER, 4), gem(5)]), ((15, 20002, 2), [iron(800), gem(5)]), ((17, 5, 12), [mana(800)]), ((18, 20, 2), [item(MOON), gem(5)])],
    7: [((7, 25), [item(MOON), gem(10)]), ((14, 40), [gem(15), item(DANGO)]), ((12, 1, CASTLE, 5), [item(54, 2), gem(10)]), ((11, 306), [gem(15), item(MOON)])],
}
WEEK_GIFT = hero(10029, 4)                       # Selene
WEEK_DAYS, WEEK_OPEN = 7, 10                     # three spare days for whoever missed one

# A letter a day, four weeks round; the seventh of each is the big one.
CALENDAR = [
    [rice(200)], [iron(200)], [item(BLOSSOM)], [gem(10)], [item(APPLE, 2)], [mana(200)], [gem(30), item(MOON)],
    [rice(600)], [iron(600)], [item(BLOSSOM)], [gem(10)], [item(51, 3)], [mana(400)], [gem(30), item(MOON), item(21)],
    [rice(1500)], [iron(1500)], [item(BLOSSOM, 2)], [gem(15)], [item(APPLE, 2)], [mana(800)], [gem(40), item(MOON), item(22)],
    [rice(3000)], [iron(3000)], [item(BLOSSOM, 2)], [gem(15)], [item(52, 2)], [mana(1500)], [gem(100), item(MOON, 2), item(59)],
]
WELCOME = [[gem(20), item(APPLE, 2)], [item(MOON)], [gem(20), iron(300)], [item(BLOSSOM, 3)], [gem(20), item(53, 2)], [item(MOON), item(GRAPES)], [gem(40), item(DANGO)]]

# Letters of thanks: a counter of the player's profile, its marks, and gems for each.
THANKS = [
    ('s1_quest_play_count', (10, 50, 150, 400, 1000), (5, 10, 15, 20, 30)), ('building_upgrade_count', (10, 30, 60, 100, 150), (5, 10, 15, 20, 30)),
    ('chara_level_up_count', (20, 100, 250, 500, 1000), (5, 10, 15, 20, 30)), ('gacha_play_count', (20, 60, 120, 250, 500), (5, 10, 15, 20, 30)),
    ('crafted_battle_item_num', (10, 50, 150, 400), (5, 10, 15, 20)), ('crafted_equipment_num', (5, 20, 60, 150), (5, 10, 15, 20)),
    ('pvp_win_count', (3, 15, 50, 120), (5, 10, 15, 20)), ('daily_dungeon_play_count', (5, 25, 80, 200), (5, 10, 15, 20)), ('max_combo_in_one_turn', (4, 6, 8, 10), (5, 10, 15, 20)),
]

# Chat stickers: moving ones, and the sound of some.
STICKERS, MOVING, HEARD = 12, (1, 3, 5), {1: 'evt_buildup_succeed_a', 6: 'ui_error', 9: 'evt_ascension'}

# ------------------------------------------------------------------------------------------------ knobs: arena

# League: trophies at which it is left, gift on first reaching it, weekly gift, trophies won and lost.
LEAGUES = [
    (150, [gem(10)], [gem(10), item(BLOSSOM)], 25, 5), (400, [gem(20)], [gem(15), item(BLOSSOM, 2)], 25, 8), (800, [gem(30), item(MOON)], [gem(20), item(MOON)], 25, 12),
    (1400, [gem(40), item(MOON)], [gem(30), item(MOON)], 25, 16), (2200, [gem(60), item(MOON, 2)], [gem(45), item(MOON, 2)], 25, 20), (-1, [gem(100), item(GOLD)], [gem(70), item(MOON, 3)], 25, 23),
]

# ------------------------------------------------------------------------------------------------ knobs: the map

WALL = [(24 + 4 * n) for n in range(7)]          # cells along the wall, level 1 to 7: one more with each chapter
FIRST_FOG = 16                                   # what the tutorial shows of the garden
STAND = [(CASTLE, -2, -2), (FIELD, -7, -2), (GATE, -2, 6), (ARENA, 4, -2), (ROADS, 6, 6), (BOARD, 0, -6)]     # the castle first: it must be record 1
TUTORIAL = {'mine': (-7, 4), 'thicket': (3, -6)}                 # free cells: where the first mine goes, and what is cleared first
# Four paths cross the lawn and frame the castle. One more leads to the gate in the wall, and short ones to the buildings.
ROAD = sorted({cell for n in range(-10, 10) for cell in ((n, -3), (n, 2), (2, n))} | {(-3, y) for y in range(-3, 10)} | {(-2, y) for y in range(-12, -3)}
              | {(-4, -1), (3, 0), (7, 3), (7, 4), (7, 5), (-1, 3), (-1, 4), (-1, 5)})
# Decorations that stand from the start: kind, x, y.
GREEN = [(10, -8, -8), (3, -3, -5), (3, -1, -8), (3, -3, -10), (3, -4, -4), (9, -6, -5), (4, -4, 3), (4, 8, -1), (5, -9, 0), (5, 3, 7), (5, 4, 4), (6, 4, -4), (3, 1, 4)]
# More of them along the wall and the front lawn. They come last, and only where no obstacle grows.
BORDER = [(4, -11, -9), (5, -9, -11), (3, -11, -11), (6, -6, -11), (4, -11, -5), (3, -11, -3), (6, -11, 0), (3, -9, -5), (3, -5, -9), (7, -4, -11), (7, 0, -11), (5, 3, -11), (4, 7, -11),
          (4, 11, 8), (5, 8, 11), (6, 11, 4), (4, 11, -1), (4, 4, 11), (6, 0, 11), (5, -4, 11), (5, 11, -6), (4, -11, 6), (3, 9, 9)]
# Obstacles: text, cells, seconds, reward, how common.
WILD = [
    ('bush', 1, 10, rice(60), 5), ('stump', 1, 30, iron(100), 4), ('rock', 1, MINUTE, iron(150), 4), ('tree', 1, 2 * MINUTE, rice(200), 5),
    ('blossom', 1, 3 * MINUTE, mana(80), 3), ('boulder', 2, 15 * MINUTE, iron(800), 2), ('crystal', 1, 10 * MINUTE, gem(3), 2), ('ruin', 2, 30 * MINUTE, gem(8), 1),
]
# Decorations: name, road, cells, currency (ObjType), price, castle's level, most pieces.
GARDENING = [
    ('deco_path', 1, 1, 3, 20, 1, 200), ('deco_bricks', 1, 1, 4, 40, 3, 200), ('deco_flowers', 0, 1, 3, 100, 1, 30), ('deco_tree', 0, 1, 3, 200, 1, 30), ('deco_blossom', 0, 1, 3, 300, 2, 30),
    ('deco_maple', 0, 1, 3, 300, 2, 30), ('deco_lantern', 0, 1, 4, 300, 2, 20), ('deco_flag', 0, 1, 4, 400, 3, 12), ('deco_bench', 0, 1, 4, 500, 3, 10), ('deco_fountain', 0, 2, 4, 2500, 4, 4),
    ('deco_pillar', 0, 1, 4, 1200, 5, 12), ('deco_pond', 0, 3, 5, 2000, 5, 3), ('deco_tea', 0, 2, 3, 5000, 6, 3), ('deco_statue', 0, 2, 1, 60, 4, 2), ('deco_balloon', 0, 2, 1, 120, 6, 2), ('deco_star', 0, 1, 1, 40, 3, 8),
]


def wild_things():
    """Where obstacles stand, ring after ring, the same every time. Those beyond the wall come into the garden when it grows."""
    dice, full = random.Random(7), set()
    def fill(x, y, w, h=None): full.update((x + i, y + j) for i in range(w) for j in range(h or w))
    for kind, x, y in STAND: fill(x - 1, y - 1, BUILDINGS[kind][2] + 2)
    fill(*[c - 1 for c in TUTORIAL['mine']], 5)
    for x, y in ROAD: fill(x, y, 1)
    for kind, x, y in GREEN: fill(x, y, GARDENING[kind - 1][2])
    for x in range(-4, 0): fill(x, -40, 1, 30)                    # the way to the gate stays clear
    things = [(1, *TUTORIAL['thicket'])]
    fill(*TUTORIAL['thicket'], 1)
    inner = 0
    for ring, size in enumerate(WALL):
        kinds = [n for n, w in enumerate(WILD, 1) for _ in range(w[4]) if ring or w[2] <= 3 * MINUTE]
        for _ in range(14 if not ring else 9 + ring):
            for _ in range(200):
                kind = dice.choice(kinds); w = WILD[kind - 1][1]
                x, y = (dice.randrange(-size // 2, size // 2 - w + 1) for _ in 'xy')
                cells = {(x + i, y + j) for i in range(w) for j in range(w)}
                near = {(a + i, b + j) for a, b in cells for i in (-1, 0, 1) for j in (-1, 0, 1)}
                if any(max(abs(a + .5), abs(b + .5)) < inner for a, b in cells) or near & full: continue
                full |= cells; things.append((kind, x, y)); break
        inner = size / 2
    return things

# ------------------------------------------------------------------------------------------------ writing

def slots(things, kind='n_type_{}', id='n_id_{}', amount='n_value_{}'):
    row = {}
    for n, (k, i, v) in enumerate(things, 1): row |= {kind.format(n): k, id.format(n): i, amount.format(n): v}
    return row


LOOT = {}
def loot(id, things, wall=0):
    assert id not in LOOT and len(things) <= 5
    LOOT[id] = slots(things) | {'n_id': id, 'n_wall_unlock': wall}
    return id


def write_buildings():
    table('building_type', ({'n_id': k, 's_name': f'Building_{k}_name', 's_info': f'Building_{k}_info', 's_info_after': f'Building_{k}_more', 'n_priority': place, 'n_size_x': size, 'n_size_y': size}
                            for k, (_, place, size) in BUILDINGS.items()))
    rows = []
    for k in BUILDINGS:
        for level in range(1, LEVELS + 1 if k in GROWS else 2):
            what, amount = cost(k, level) if k in GROWS else (0, 0)
            rows.append({'n_id': k * 100 + level, 'n_type': k, 'n_level': level, 'n_time': seconds(k, level) if k in GROWS else 0, 'n_material': what if amount else 0, 'n_material_num': amount})
    table('building_upgrade', rows)
    constants('building_upgrade', {'n_base_mana_capacity': MANA_CAP})
    columns = {FIELD: 'rice_field', MINE: 'mine', STORE: 'storage', GATE: 'gacha_building', ARENA: 'arena', FORGE: 'forge', FACTORY: 'factory', ACADEMY: 'academy', WELL: 'card_exp', BOARD: 'notice', ROADS: 'pve'}
    table('building_max_setting', ({'n_id': level} | {f'n_{c}': ALLOWED[k][level - 1] for k, c in columns.items()} for level in range(1, LEVELS + 1)))
    table('building_resource', ({'n_id': k * 100 + level, 'n_type': k, 'n_level': level, 'n_storage_material': {FIELD: RICE, MINE: IRON}.get(k, MANA), 'n_storage_total': holds(k, level),
                                 'n_production_per_hour_total': 0 if k == STORE else an_hour(k, level)} for k in (FIELD, MINE, STORE, WELL) for level in range(1, LEVELS + 1)))
    for name in 'building_resource_curve', 'building_camp_setting', 'building_walker', 'camp_card_list', 'camp_setting': table(name)


def write_research():
    rows = research()
    bonuses = {(kind, percent) for *_, kind, percent in rows if kind}
    table('building_base_setting', ({'n_id': kind * 100 + percent, 'n_category': kind, 'n_percentage': percent} for kind, percent in sorted(bonuses)))
    table('building_academy_setting', ({'n_id': id, 'n_category': kind, 'n_rank': rank, 'n_group_id': group, 'n_level': level, 's_name': name, 's_description': info,
                                        'n_time': RESEARCH_TIME[rank - 1] // (2 if kind < 3 else 1), 'n_refer_id': better * 100 + percent} | dict(zip(('n_rice', 'n_iron', 'n_mana'), study_price(kind, rank, level)))
                                       for id, kind, rank, group, level, name, info, _, _, better, percent in rows))
    table('building_academy_research_group', ({'n_gorup_id': group, 's_icon_id': icon} | {f'n_prev_research{n}': g for n, g in enumerate(before, 1)}
                                              for _, _, _, group, level, _, _, icon, before, *_ in rows if level == 1))


def write_crafts():
    needs = lambda things: {f'n_material{n}': i for n, (i, _) in enumerate(things, 1)} | {f'n_material{n}_num': a for n, (_, a) in enumerate(things, 1)}
    table('building_factory_setting', ({'n_id': k, 'n_item': k, 'n_time': time, 'n_resource1': MANA, 'n_resource1_num': cost} | needs(things) for k, (time, cost, things) in enumerate(WORKSHOP, 1)))
    table('building_forge_setting', ({'n_id': k, 's_name': f'Recipe_gear_{k}_name', 's_icon': icon, 's_description': f'Recipe_gear_{k}_info', 'n_time': time, 'n_resource1': IRON, 'n_resource1_num': a,
                                      'n_resource2': MANA if b else 0, 'n_resource2_num': b} | needs(things) for k, (icon, time, a, b, things) in enumerate(FORGING, 1)))


def write_items():
    table('general', ({'n_id': id, 's_name_id': f'Useful_{id}_name', 'n_rarity': stars, 's_icon_id': f'Icons/General/{icon}', 'n_type': id // 10, 'n_effect_type': effect, 'n_effect_param1': size,
                       'n_shop_id': id if gems or limit else -1, 's_info_text_id': f'Useful_{text}_info', 's_get_info_text_id': f'Useful_where_{id // 10}'}
                      for id, (text, stars, icon, effect, size, gems, limit, _) in GENERAL.items()))
    table('booster_effect', ({'n_id': n, 's_icon_id': f'Icons/Booster/{what}', 'n_param1': BOOST[0], 'n_param2': BOOST[1], 's_desc': f'Boost_{n}_info'} for n, what in enumerate(('rice', 'iron', 'mana'), 1)))
    sold = [(id, *row) for id, row in GENERAL.items() if row[5] or row[6]]
    table('resources_shop', ({'n_id': id, 'n_order': 1000 - id, 'n_price': gems, 'n_max_purchase_num': limit, 'n_reset_mode': period, 'n_child_tag': SHELF[id // 10], 'n_obj_type': 21, 'n_obj_id': id, 'n_obj_num': 1,
                              'n_pop': int(id in (APPLE, 21, 52, 62))} for id, _, _, _, _, _, gems, limit, period in sold))
    constants('resources_shop', {'n_purchase_rice_num_per_gem': RICE_PER_GEM, 'n_purchase_iron_num_per_gem': IRON_PER_GEM, 'n_purchase_seconds_per_gem': SECONDS_PER_GEM})
    table('stamp_shop', ({'n_id': n, 's_display_id': f'Sticker_{n}_name', 's_stamp_name': f'Stamp/sticker_{n}', 'n_stamp_width': 256, 'n_stamp_height': 256, 'n_stamp_animation': int(n in MOVING), 's_stamp_se': HEARD.get(n, '')}
                         for n in range(1, STICKERS + 1)))
    for name in 'condition_shop', 'battle_items_shop', 'pack_2019_1009', 'avatar_shop', 'border_shop', 'pin_emoji_shop', 'avatar', 'pin', 'border', 'profile_avatar_id', 'guild_avatar': table(name)


def write_offers():
    """Offers that the shop's screens know but nobody can pay for here."""
    packs = {1: ('Pack_start', 100, 1, 0, 1, [item(MOON, 2), rice(2000), iron(2000)]), 2: ('Pack_builder', 150, 1, 2, 0, [item(54, 3), iron(5000)]), 3: ('Pack_hero', 200, 1, 3, 0, [item(MOON, 3), mana(3000), rice(5000)])}
    gems = {11: ('Gems_handful', 'gems_1', 100, 0), 12: ('Gems_bag', 'gems_2', 500, 50), 13: ('Gems_chest', 'gems_3', 1500, 300), 14: ('Gems_cart', 'gems_4', 4000, 1200)}
    table('gift_pack_list', ({'n_pack_id': id, 's_pack_name': f'{text}_name', 's_pack_info': f'{text}_info', 'n_order': 10 - id, 'n_price': price, 'n_max_purchase_num': limit, 'n_reset_mode': period, 'n_pop': pop, 'n_place': 1}
                             for id, (text, price, limit, period, pop, _) in packs.items()))
    inside = [(id, thing) for id, pack in packs.items() for thing in pack[5]] + [(id, thing) for id, (_, _, paid, free) in gems.items() for thing in ((2, 0, paid), (1, 0, free)) if thing[2]]
    table('gift_pack_item', ({'n_seq': n, 'n_pack_id': id, 'n_item_type': k, 'n_item_id': i, 'n_item_num': a} for n, (id, (k, i, a)) in enumerate(inside, 1)))
    table('gems_shop_new', ({'n_pc_id': id - 10, 'n_pack_id': id, 'n_pack_id_first_purchase': id, 's_gem_name': f'{text}_name', 's_gem_icon': icon, 'n_pop': int(id == 12)} for id, (text, icon, _, _) in gems.items()))
    table('growth_fund', ({'n_id': area, 'n_area': area, 'n_item_type': 1, 'n_item_num': 50 * area, 'n_text_type': 2 if area == 1 else 1} for area in range(1, 8)))
    table('vip_pass', ({'n_id': n, 'n_price': price, 'n_day': 30, 'n_buy_type': k, 'n_buy_id': i, 'n_type_1': k, 'n_id_1': i, 'n_num_1': a, 's_obj_name': f'Pass_{n}_name', 's_obj_info': f'pass_info1_00{n}',
                        's_obj_info2': f'pass_info2_00{n}', 'n_pop': int(n == 3)} for n, (price, (k, i, a)) in enumerate([(150, item(62)), (150, item(64)), (300, gem(20))], 1)))


def condition(what):
    """Below 100 the castle's level, else a quest that must be open."""
    return {} if not what else {'n_unlock_palacelv': what, 's_error_text': 'Mission_needs_castle'} if what < 100 else {'n_unlock_stage': what, 's_error_text': 'Mission_needs_quest'}


def title(kind, n, second, third):
    """Text id of a garden mission by its kind and numbers; a week's mission uses the same texts."""
    if kind == 4: return 'Mission_build' if third == 1 and n == 1 else 'Mission_grow' if n == 1 else 'Mission_grow_many'
    return {1: 'Mission_make', 2: 'Mission_forge', 3: 'Mission_quest', 5: 'Mission_study', 6: 'Mission_heroes', 7: f'Mission_stars_{second}'}[kind]


def write_missions():
    chapters, missions = [], []
    for c, (todo, gift) in enumerate(CHAPTERS, 1):
        chapters.append({'n_id': c, 's_title': f'Chapter_{c}', 'n_bonus_id': loot(c * 100, gift, wall=c + 1)})
        for n, ((kind, a, b, d), things) in enumerate(todo, 1):
            before = todo[n - 2][0] if n > 1 else (0, 0, 0, 0)     # what needs the building or the recipe before it waits for it
            waits = kind == 5 and before[0] == 4 and before[2] in (ACADEMY, FACTORY, FORGE) or kind in (1, 2) and before[0] == 5 and before[1] < 30000
            missions.append({'n_id': c * 100 + n, 'n_chapter': c, 'n_priority': n, 'n_type': kind, 'n_value': a, 'n_value_2': b, 'n_value_3': d, 'n_bonus_id': loot(c * 100 + n, things),
                             's_text': title(kind, a, b, d), 'n_completed': c * 100 + n - 1 if waits else 0})
    table('garden_chapter', chapters)
    table('garden_mission', missions)
    table('daily_mission', ({'n_id': kind, 'n_type': kind, 'n_value': n, 'n_value_2': what, 'n_point': points, 's_text': f'Mission_day_{kind}'} | condition(needs) for kind, n, what, points, needs in DAILY))
    table('daily_mission_bouns', ({'n_id': n, 'n_point': points, 'n_bonus_id': loot(2000 + points, things)} for n, (points, things) in enumerate(CHESTS.items(), 1)))
    week, same = [], {11: 3, 12: 4, 15: 5, 17: 6, 18: 7}
    for day, todo in WEEK.items():
        for n, ((kind, *numbers), things) in enumerate(todo, 1):
            a, b, d = (numbers + [0, 0])[:3]
            week.append({'n_id': day * 10 + n, 'n_days': day, 'n_type': kind, 'n_value': a, 'n_value_2': b, 'n_value_3': d, 'n_bonus_id': loot(1000 + day * 10 + n, things),
                         's_text': title(same[kind], a, b, d) if kind in same else f'Mission_week_{kind}'})
    table('week_mission', week)
    constants('week_mission', {'n_last_reward_id': loot(1000, [WEEK_GIFT]), 'n_last_reward_days': WEEK_DAYS, 'n_mission_open_time': WEEK_OPEN})
    thanks = []
    for group, (counter, marks, gems) in enumerate(THANKS, 1):
        for step, (mark, g) in enumerate(zip(marks, gems), 1):
            id = 3000 + group * 10 + step
            thanks.append({'n_id': loot(id, [gem(g)]), 'n_category': group, 's_type': counter, 'l_value': mark, 'n_step': step, 'n_precondiction': id - 1 if step > 1 else 0, 's_title': f'Thanks_{group}_title', 's_description': f'Thanks_{group}_text', 'n_show': 1})
    table('achievement_ex', thanks)
    table('mission_loot', LOOT.values())


def write_letters():
    item_slots = lambda things: slots(things, 'n_item{}_type', 'n_item{}_id', 'n_item{}_value')
    table('D_LoginBonus', [{'n_id': 1, 'n_item_group_id': 1, 's_title_text_id': 'Letter_day_title', 's_description_text_id': 'Letter_day_text', 'n_valid': 1}])
    table('D_LoginBonus_item', ({'n_id': n, 'n_item_group_id': 1, 'n_special_flag': int(n % 7 == 0)} | item_slots(things) for n, things in enumerate(CALENDAR, 1)))
    table('E_LoginBonus', [{'n_id': 1, 'n_item_group_id': 1, 's_title_text_id': 'Letter_welcome_title', 's_description_text_id': 'Letter_welcome_text', 'n_condition_type': 1, 'n_running_days': len(WELCOME), 'n_valid': 1}])
    table('E_LoginBonus_item', ({'n_id': n, 'n_item_group_id': 1, 'n_special_flag': int(n == len(WELCOME))} | item_slots(things) for n, things in enumerate(WELCOME, 1)))
    table('LoginBonus_setting')
    constants('D_LoginBonus_item', {'n_item_kind_max': 3})
    constants('E_LoginBonus_item', {'n_item_kind_max': 8})


def write_arena():
    rewards = lambda things: slots(things, 'n_reward_type{}', 'n_reward_id{}', 'n_reward_num{}')
    table('pvp_league', ({'n_league': n, 'n_required_trophy': leave} | rewards(first) for n, (leave, first, *_) in enumerate(LEAGUES, 1)))
    table('Ranking_Rewards', ({'n_id': n, 'n_league': n} | rewards(weekly) for n, (_, _, weekly, *_) in enumerate(LEAGUES, 1)))
    factors = {f'f_trophies_gain_{n}': f for n, f in enumerate((1, 1.25, 1.5, 2, 2.5, 3, 3), 1)}
    table('pvp_5_matches_rewards', ({'n_id': wins + 1, 's_title_id': 'Letter_duels_title', 's_info_id': 'Letter_duels_text', 'n_elixir_min': 40 + 40 * wins, 'n_elixir_max': 80 + 80 * wins} | factors for wins in range(6)))
    constants('pvp_5_matches_rewards', {f'n_trophies_gain_{n}': r[3] for n, r in enumerate(LEAGUES, 1)} | {'n_trophies_gain_7': 25} | {f'n_trophies_league_{n}': r[4] for n, r in enumerate(LEAGUES, 1)} | {'n_max_rank_for_trophies_league_top': 100})


def cards(name):
    """What a draw may bring: (hero, stars, weight). The weights of each number of stars add up to its chance."""
    found = []
    for stars, chance in enumerate(ODDS[name], 1):
        share = {h: OFTEN if stars < 4 and h in NEIGHBOURS else 1 for h in (NEIGHBOURS if name == 'gacha_2021_0531_free' else HEROES)}
        found += [(h, stars, round(chance * 1000 * s / sum(share.values()))) for h, s in share.items() if chance]
    return found


def write_draws():
    rows = []
    for id, text, kind, regular, redraws, pity, free, one, ten, ticket, tickets, big, small, odds, sure, order in BANNERS:
        row = {'n_master_id': id, 's_name_id': f'Summon_{text}_name', 'n_type': kind, 'n_regular_gacha': regular, 'n_redraw_num': redraws, 'n_max_play_count': int(redraws > 0), 'n_tenjou_enabled': pity, 'n_free_gacha': free,
               'n_gem1': one, 'n_gem2': ten, 's_big_banner': big, 's_banner': small, 's_odds1': odds, 's_odds2': sure, 's_botton_text': f'Summon_{text}_ten' if ten or tickets else '', 'n_order': order}
        for name, t in ('', ticket), ('2', tickets):
            if t: row |= {f'n_token{name}_id': t[0], f'n_token{name}_num': t[1]}
        plates = ((0, -530), (-344, -500), (344, -500)) if big else ((0, -518),) * 3     # without a picture, one figure at a time stands in the middle
        for n, (guest, (x, y)) in enumerate(zip(GUESTS.get(id, ()), plates), 1): row |= {f'n_chara{n}_id': guest, f'n_chara{n}_rarity': 5 if n == 1 else 4, f'n_chara{n}_name_x': x, f'n_chara{n}_name_y': y}
        rows.append(row)
    table('gacha_config', rows)
    for name in ODDS:
        table(name, ({'n_id': n, 'n_chara_id': h, 'n_type': 7, 'n_rate': w, 'n_rarity': s, 'n_pickup_rate': w * GUEST_WEIGHT} for n, (h, s, w) in enumerate(cards(name), 1)))
    table('gacha_card_list')
    first = (10006, 2), (10016, 2), (10022, 2), (11001, 1), (10001, 1)
    table('tutorial_gacha', ({'n_id': n, 'n_group': g, 'n_chara': h, 'n_rarity': s, 'n_rate': 1} for n, (g, h, s) in enumerate([(1, h, 1) for h in STARTERS] + [(2, h, 3) for h in (10005, 10013, 10026, 10028)], 1)))
    constants('tutorial_gacha', {f'n_regular_chara_{n}': h for n, (h, _) in enumerate(first, 1)} | {f'n_regular_chara_{n}_rarity': s for n, (_, s) in enumerate(first, 1)} | {'n_group_1_odds_count': 4, 'n_group_2_odds_count': 1})


def write_map():
    table('obstacle_type', ({'n_id': n, 's_name': f'Wild_{text}', 'n_size_x': size, 'n_size_y': size, 'n_remove_time': time, {1: 'n_gem', 3: 'n_rice', 4: 'n_iron', 5: 'n_card_exp'}[k]: amount}
                            for n, (text, size, time, (k, _, amount), _) in enumerate(WILD, 1)))
    table('decoration_type', ({'n_id': n, 's_name': name, 's_info': f'{name}_info', 's_info_after': f'{name}_info', 'n_road': road, 'n_priority': n, 'n_material_type': k, 'n_material_value': price, 'n_unlock_level': castle,
                               'n_max_num': most, 'n_size_x': size, 'n_size_y': size} for n, (name, road, size, k, price, castle, most) in enumerate(GARDENING, 1)))
    flights = [(9, 9), (-9, 9), (-10, -10), (11, -11), (14, 3), (-15, 0), (0, 0)]
    table('wall_setting', ({'n_level': n, 'n_size_x': size, 'n_size_y': size, 'n_show_fog_around': 1, 'n_camera_x': x, 'n_camera_y': y, 'f_camera_scale': .7} for n, (size, (x, y)) in enumerate(zip(WALL, flights), 1)))
    constants('wall_setting', {'n_wall_under_fog_level': 1, 'n_tutorial_fog_size_x': FIRST_FOG, 'n_tutorial_fog_size_y': FIRST_FOG, 'n_tutorial_camera_x': 0, 'n_tutorial_camera_y': 0, 'f_tutorial_camera_scale': .7, 'n_tutorial_flag': 5})
    table('basic_building_map', ({'n_id': n, 'n_building_type': k, 'n_x': x, 'n_y': y} for n, (k, x, y) in enumerate(STAND, 1)))
    at = {k: (x, y) for k, x, y in STAND}
    things = [{'Position': {'x': x, 'y': y}, 'Key': key} for key, x, y in [(2001, x, y) for x, y in ROAD] + [(2000 + kind, x, y) for kind, x, y in GREEN] + [(3000 + kind, x, y) for kind, x, y in wild_things()]]
    wild = {(x + i, y + j) for kind, x, y in wild_things() for i in range(WILD[kind - 1][1]) for j in range(WILD[kind - 1][1])}
    things += [{'Position': {'x': x, 'y': y}, 'Key': 2000 + kind} for kind, x, y in BORDER if (x, y) not in wild]
    plan = {'CityMapName': 'garden', 'MapSize': {'x': 100, 'y': 100}, 'TileAssetName': ['Ground001', 'Ground002'], 'TileInfos': things}
    constants('basic_building_map', {'s_basic_map': json.dumps(plan, separators=(',', ':'))}
              | {f'n_{name}_{axis}': at[k][i] for name, k in (('basic_city', CASTLE), ('notice_building', BOARD), ('pve_building', ROADS), ('arena_building', ARENA)) for i, axis in enumerate('xy')})


def write_rules():
    constants('player_initialization', {'n_lv': 1, 'n_quest_stamina': STAMINA, 'n_rice': 800, 'n_iron': 800, 'n_mana': 300, 'n_gem': 100} | {f'n_chara_{n}': h for n, h in enumerate(STARTERS, 1)}
              | {'n_avatar_id': 11001, 'n_battle_item_id': 2, 'n_battle_item_num': 3, 'n_battle_item_id2': 7, 'n_battle_item_num2': 2})
    table('player_initialization'), table('system_const')
    constants('system_const.city', {
        'n_quest_stamina_recovery_time': STAMINA_EVERY, 'n_max_quest_stamina': STAMINA,
        'n_rename_required_gem': 50, 'n_default_deck_num': 5, 'n_max_extra_deck_num': 5, 'n_required_gem_for_deck_extension': 50, 'n_increase_cost_every_deck_buy': 50, 'n_max_equip_num': 500, 'n_continue_gem': 20,
        'n_gacha_tenjou': PITY, 'n_growth_time': 30,
        'n_reset_time': 400, 'n_reset_day_of_week': 1, 'n_reset_month': 1,
        'n_chat_msg_max_length': 100, 'n_keep_chat_msg_num_on_server': 100, 'n_chat_message_valid_day': 3, 'n_blacklist_max_size': 50,
        'n_max_mail_num_per_group': 100, 'n_max_protected_mail_num': 20, 'n_remove_received_mails_after_n_days': 30,
        'n_pvp_required_rice_base': 125, 'n_pvp_required_rice_per_level': 150, 'n_pvp_max_log_num': 50, 'n_pvp_daily_rewardable_count': 5, 'n_pvp_max_be_raided_count_when_offline': 5,
        'n_op_scenario': 1, 'n_after_tutorial_scenario': 2,
    })


def write():
    LOOT.clear()
    write_buildings(), write_research(), write_crafts(), write_items(), write_offers(), write_missions(), write_letters(), write_arena(), write_draws(), write_map(), write_rules()


# ------------------------------------------------------------------------------------------------ a month of play

def play(days=30, sessions=((8, 9), (13, 7), (20, 14)), seed=1, tell=True):
    """A person who plays half an hour a day, in three visits (hour, minutes), neither cleverly nor badly.
    Returns a row for each day; tell prints them: the longest waits in hours, minutes without anything to do, and
    how many of the visits ended with a crew (stuck) or an academy (bored) that had nothing to begin."""
    import battle as B                                            # what heroes cost and quests expect is set there
    dice = random.Random(seed)
    quests = {int(q['n_id']): {k: int(q[k] or 0) for k in ('n_stamina', 'n_drop_rice', 'n_drop_iron', 'n_stage_exp')} for q in records('normal_area_quest')}
    levels = [int(r['n_accumulate_exp'] or 0) for r in records('user_level')]
    presents = [int(r['n_gem'] or 0) for r in records('user_level')]
    order = sorted(quests)
    have = {'rice': 800, 'iron': 800, 'mana': 300, 'gem': 100}
    bag, mats = {}, {}
    houses = [[k, 1, 0, 0] for k, *_ in STAND]                    # kind, level, busy until, collected at
    now = 8 * HOUR; crew = study_end = 0; studying = None; done = {}; crafts = {FACTORY: [0, 0], FORGE: [0, 0]}; made = {}
    team, party = [1] * 5, {h: 1 for h in STARTERS}
    shards = {h: 0 for h in party}
    best, stamina, stamina_at, xp = 101, STAMINA, now, 0
    chapter, taken, week_taken, pity, draws, drawn5 = 1, set(), set(), 0, 0, 0
    counts, today, got_gems = {}, {}, 0
    castle = lambda: houses[0][1] - (houses[0][2] > now)
    level_of = lambda h: h[1] - (h[2] > now)
    bonus = lambda kind: sum(r[10] for r in RESEARCH if r[9] == kind and done.get(r[3], 0) >= r[0])
    RESEARCH = research(); BY_ID = {r[0]: r for r in RESEARCH}
    rank_of = lambda: max((r for r in range(6) if sum(B.RANK_SHARDS[:r]) <= sum(sorted(shards.values())[-5:]) / 5), default=0)

    def count(what, n=1):
        counts[what] = counts.get(what, 0) + n; today[what] = today.get(what, 0) + n

    def meet(h, stars):
        if h not in party: party[h] = stars; shards[h] = 0
        else: shards[h] += B.SHARDS_OF_COPY[stars - 1]; party[h] = max(party[h], stars)

    def draw(table_, sure=None):
        nonlocal pity, draws, drawn5
        chances = ODDS[sure or table_]
        if pity >= PITY and 'Premium' in table_: chances, pity = (0, 0, 0, 0, 1), -1
        stars = dice.choices(range(1, 6), chances)[0]
        if 'Premium' in table_: pity += 1
        draws += 1; drawn5 += stars == 5; count('draw')
        meet(dice.choices(*zip(*((h, w) for h, s, w in cards(table_) if s == stars)))[0], stars)

    def give(things):
        nonlocal got_gems
        for k, i, n in things:
            name = {1: 'gem', 3: 'rice', 4: 'iron', 5: 'mana'}.get(k)
            if name: have[name] += n
            if name == 'gem': got_gems += n
            if k == 7: meet(i, n)
            if k == 20: mats[i] = mats.get(i, 0) + n
            if k == 21:
                _, _, _, effect, size, *_ = GENERAL[i]
                if i // 10 == 6 and effect < 4: have[('rice', 'iron', 'mana')[effect - 1]] += size * n
                else: bag[i] = bag.get(i, 0) + n

    cap = lambda: MANA_CAP + sum(holds(STORE, level_of(h)) for h in houses if h[0] == STORE and level_of(h))
    def collect():
        for h in houses:
            if h[0] in YIELD and h[2] <= now and level_of(h):
                kind = {FIELD: 2, MINE: 3, WELL: 4}[h[0]]
                name = ('rice', 'iron', 'mana')[kind - 2]
                hours = (now - h[3]) / HOUR
                n = min(holds(h[0], h[1]) * (100 + bonus(kind + 4)) / 100, an_hour(h[0], h[1]) * hours * (100 + bonus(kind)) / 100)
                if name == 'mana': n = max(0, min(n, cap() - have['mana']))
                have[name] += int(n); h[3] = now; count('collect')

    def can_build():
        """What the crew could do now: (seconds, price, resource, house or kind)."""
        found = []
        for h in houses:
            if h[0] in GROWS and h[2] <= now and h[1] < LEVELS and (h[0] == CASTLE or h[1] < castle()):
                if h[0] in crafts and crafts[h[0]][0] > now or h[0] == ACADEMY and studying: continue
                what, n = cost(h[0], h[1] + 1); found.append((seconds(h[0], h[1] + 1), n, what, h))
        for k in GROWS:
            if k != CASTLE and sum(h[0] == k for h in houses) < ALLOWED[k][castle() - 1]:
                what, n = cost(k, 1); found.append((seconds(k, 1), n, what, k))
        faster = 100 - bonus(5)
        return [(t * faster / 100, n, w, x) for t, n, w, x in found]

    def wishes():
        """Houses that hold something up: they cannot grow while they work, so they rest until the crew comes."""
        low = {h[0]: h[1] for h in houses if h[0] in (ACADEMY, FACTORY, FORGE)}
        return [k for k, level in low.items() if level < castle() - 1 or any(m[2] > level for m in wanted({FACTORY: 1, FORGE: 2}.get(k, 0)))]

    afford = lambda what, n: have[('', 'rice', 'iron', 'mana')[what]] >= n
    def start_building(left):
        nonlocal crew
        if crew > now: return False
        choices = [c for c in can_build() if afford(c[2] or 1, c[1])]
        if not choices: return False
        first = [c for c in choices if isinstance(c[3], list) and c[3][0] in wishes()]
        short = [c for c in choices if c[0] <= left]
        want = lambda c: (isinstance(c[3], list), (c[3][0] != CASTLE) if isinstance(c[3], list) else 0, c[1])
        pick = first[0] if first else min(short, key=want) if short and left > 2 * MINUTE else max(choices, key=lambda c: (min(c[0], 10 * HOUR), isinstance(c[3], list) and c[3][0] == CASTLE))
        t, n, what, x = pick
        if what: have[('', 'rice', 'iron', 'mana')[what]] -= n
        if isinstance(x, int): x = [x, 0, 0, now]; houses.append(x)
        x[1] += 1; x[2] = crew = now + t; x[3] = max(x[3], now + t) if x[0] in YIELD else x[3]
        count('build'); log['wait'] = max(log['wait'], t)
        return True

    def wanted(kind):
        """What the open missions of the chapter ask for, of one kind."""
        return [m for n, (m, _) in enumerate(CHAPTERS[chapter - 1][0]) if m[0] == kind and (chapter, n) not in taken] if chapter <= len(CHAPTERS) else []

    def start_study():
        nonlocal studying, study_end
        labo = max((level_of(h) for h in houses if h[0] == ACADEMY), default=0)
        if studying and study_end <= now: done[BY_ID[studying][3]] = studying; studying = None; count('study')
        if ACADEMY in wishes() and studying is None and have['rice'] > cost(ACADEMY, labo + 1)[1]: return False
        if studying or not labo or any(h[0] == ACADEMY and h[2] > now for h in houses): return False
        open_ = []
        for r in RESEARCH:
            if r[2] > labo or done.get(r[3], 0) >= r[0] or r[4] > 1 and done.get(r[3], 0) != r[0] - 1 or any(g not in done for g in r[8]): continue
            price = study_price(r[1], r[2], r[4])
            if all(have[k] >= n for k, n in zip(('rice', 'iron', 'mana'), price)): open_.append((all(m[1] < r[0] or m[1] // 10000 != r[1] for m in wanted(5)), r[1] > 2, sum(price), r[0], price, RESEARCH_TIME[r[2] - 1] / (2 if r[1] < 3 else 1)))
        if not open_: return False
        *_, id, price, t = min(open_)
        for k, n in zip(('rice', 'iron', 'mana'), price): have[k] -= n
        studying, study_end = id, now + t * (100 - bonus(1)) / 100
        log['research'] = max(log['research'], t)
        return True

    def craft():
        for kind, recipes in (FACTORY, WORKSHOP), (FORGE, FORGING):
            level = max((level_of(h) for h in houses if h[0] == kind), default=0)
            if crafts[kind][0] > now or not level: continue
            if crafts[kind][1]: count('item' if kind == FACTORY else 'gear', crafts[kind][1]); crafts[kind][1] = 0
            if kind in wishes(): continue
            known = [k for k in range(1, level + 1) if (10000 if kind == FACTORY else 20000) + k in done]
            asked = [m[2] for m in wanted(1 if kind == FACTORY else 2) if m[2] in known and made.get((kind, m[2]), 0) < m[1]]
            for k in asked + known[::-1]:
                r = recipes[k - 1]; time, a, b, things = (r[0], 0, r[1], r[2]) if kind == FACTORY else (r[1], r[2], r[3], r[4])
                n = min([mats.get(i, 0) // m for i, m in things] + [have['iron'] // (a * 6) if a else 9, have['mana'] // (b * 6) if b else 9, 6])
                if n < 1: continue
                for i, m in things: mats[i] -= m * n
                have['iron'] -= a * n; have['mana'] -= b * n; crafts[kind] = [now + time * n, n]; made[kind, k] = made.get((kind, k), 0) + n; log['craft'] = max(log['craft'], time * n)
                break

    def needed(q):
        area, stage = divmod(q, 100); a, b = B.EXPECTED[area]
        return a[0] + (b[0] - a[0]) * (stage - 1) / 9

    def grow(spare=0):
        """Raises the lowest hero when there is enough; stars first when the level is capped. True when something was done."""
        low = min(range(5), key=lambda i: team[i]); now_ = team[low]
        stars = 1
        if now_ >= B.TOP_LEVEL: return False
        if spare < 0 and sum(team) / 5 >= needed(best) - 1: return False
        while stars < 5 and B.LEVEL_CAP[stars - 1] + 2 * rank_of() <= now_: stars += 1
        if stars > star[low]:
            owned = sorted(party.values(), reverse=True)
            price = 0 if len(owned) > 4 and owned[4] >= stars else B.STAR_UP[stars - 1][0]
            if have['rice'] < price: return False
            have['rice'] -= price; star[low] = stars; return True
        if have['rice'] < B.level_rice(now_) or have['mana'] < B.level_mana(now_): return False
        have['rice'] -= B.level_rice(now_); have['mana'] -= B.level_mana(now_); team[low] += 1; count('level')
        return True
    star = [1] * 5
    def saved():
        """Rice that is put aside for the garden's next building."""
        return min((c[1] for c in can_build() if c[2] == RICE), default=0) if castle() > 1 else 0

    def mission_done(m):
        kind, a, b, d = m
        if kind == 1: return made.get((FACTORY, b), 0) >= a
        if kind == 2: return made.get((FORGE, b), 0) >= a
        if kind == 3: return best >= a
        if kind == 4: return sum(h[0] == b and level_of(h) >= d for h in houses) >= a
        if kind == 5: return done.get(BY_ID[a][3], 0) >= a
        if kind == 6: return sum(t >= b for t in team) >= a
        if kind == 7: return sum(q // 100 == b and q <= best for q in order) * 2.6 >= a

    def week_done(m):
        kind, *n = m; n = (n + [0, 0])[:3]
        c = {1: 'duel', 2: 'item', 3: 'gear', 4: 'level', 5: 'gear', 6: 'dungeon', 7: 'draw', 8: 'use', 9: 'use', 10: 'quest', 13: 'build', 14: 'day', 16: 'build'}
        if kind in c: return counts.get(c[kind], 0) >= n[0]
        return mission_done(({11: 3, 12: 4, 15: 5, 17: 6, 18: 7}[kind], *n))

    def claim(day):
        nonlocal chapter
        while chapter <= len(CHAPTERS):
            todo, gift = CHAPTERS[chapter - 1]
            for n, (m, things) in enumerate(todo):
                if (chapter, n) not in taken and mission_done(m): taken.add((chapter, n)); give(things)
            if any((chapter, n) not in taken for n in range(len(todo))): break
            give(gift); log['chapter'] = chapter = chapter + 1
        for d in range(1, min(day, WEEK_DAYS) + 1):
            for n, (m, things) in enumerate(WEEK[d]):
                if day <= WEEK_OPEN and (d, n) not in week_taken and week_done(m): week_taken.add((d, n)); give(things)
        points = sum(p for k, n, _, p, needs in DAILY if (needs < 100 and castle() >= needs or needs >= 100 and best >= needs - 1)
                     and today.get({1: 'quest', 9: 'collect', 10: 'collect', 11: 'collect', 5: 'build', 6: 'level', 12: 'draw', 8: 'dungeon', 2: 'duel', 3: 'item', 4: 'gear', 7: 'gear', 15: 'quest', 13: 'use'}[k], 0) >= n)
        for p, things in CHESTS.items():
            if points >= p and p not in chests: chests.add(p); give(things); log['points'] = p; count('day', 2)
        for counter, marks, gems in THANKS:
            c = {'s1_quest_play_count': 'quest', 'building_upgrade_count': 'build', 'chara_level_up_count': 'level', 'gacha_play_count': 'draw', 'crafted_battle_item_num': 'item', 'crafted_equipment_num': 'gear', 'pvp_win_count': 'duel', 'daily_dungeon_play_count': 'dungeon'}.get(counter)
            for mark, g in zip(marks, gems):
                if c and counts.get(c, 0) >= mark and (counter, mark) not in taken: taken.add((counter, mark)); give([gem(g)])

    rows, last_free = [], -9
    for day in range(1, days + 1):
        today.clear(); chests = set(); log = {'wait': 0, 'research': 0, 'craft': 0, 'idle': 0, 'points': 0, 'stuck': 0, 'bored': 0, 'chapter': chapter, 'first': got_gems}
        give(CALENDAR[(day - 1) % 28]); give(WELCOME[day - 1] if day <= 7 else [])
        for hour, minutes in sessions:
            now = (day - 1) * 24 * HOUR + hour * HOUR; end = now + minutes * MINUTE
            stamina = min(STAMINA, stamina + (now - stamina_at) // STAMINA_EVERY) if stamina < STAMINA else stamina; stamina_at = now
            collect(); draw('gacha_2021_0531_free')
            while now < end:
                left, did = end - now, False
                claim(day); start_study(); craft()
                if start_building(left): now += 12; did = True; continue
                while bag.get(BLOSSOM, 0): bag[BLOSSOM] -= 1; draw('gacha_2021_0531_free'); now += 6
                while bag.get(MOON, 0): bag[MOON] -= 1; draw('gacha_2021_0531_Premium'); now += 8
                if have['gem'] >= GEMS_TEN or bag.get(GOLD, 0):
                    if bag.get(GOLD, 0): bag[GOLD] -= 1
                    else: have['gem'] -= GEMS_TEN
                    for n in range(10): draw('gacha_2021_0531_Premium', 'gacha_2021_0531_Premium2' if n == 9 else None)
                    now += 40; continue
                nxt = order[min(order.index(best) + 1, len(order) - 1)]
                strong = sum(team) / 5 >= needed(nxt) - 1
                if not strong and grow(have['rice'] - B.level_rice(min(team)) - saved()): now += 2; continue
                if day > 2 and today.get('dungeon', 0) < 2 and stamina >= 12 and best > 205: stamina -= 12; have['mana'] += 150 * (1 + (best > 400) * 2); count('dungeon'); now += 100; continue
                if day > 2 and today.get('duel', 0) < 2 and best > 206: count('duel'); now += 80; continue
                q = nxt if strong and nxt != best else best
                if q == best:                                     # nothing new: goes where the missing material grows
                    asked = [i for k, m in [(1, m) for m in wanted(1)] + [(2, m) for m in wanted(2)] for i, n in (WORKSHOP[m[2] - 1][2] if k == 1 else FORGING[m[2] - 1][4]) if mats.get(i, 0) < n * m[1]]
                    there = [x for x in order if x <= best and x > 101 and any(i in B.MATERIALS_OF[x // 100] for i in asked[:1])]
                    if there: q = there[-1]
                cost_ = quests[q]['n_stamina']
                if stamina < cost_ and bag.get(APPLE, 0): bag[APPLE] -= 1; stamina += 20
                if stamina >= cost_:
                    stamina -= cost_; have['rice'] += quests[q]['n_drop_rice'] * (100 + bonus(21)) // 100; have['iron'] += quests[q]['n_drop_iron'] * (100 + bonus(22)) // 100
                    before = sum(l <= xp for l in levels); xp += quests[q]['n_stage_exp']; after = sum(l <= xp for l in levels)
                    give([gem(sum(presents[before:after]))])
                    area = q // 100
                    for _ in range(3): m = dice.choice(B.MATERIALS_OF[area]); mats[m] = mats.get(m, 0) + 1
                    if dice.random() < .09 and area > 1: meet(dice.choice(B.FRIENDS_OF[area]), 1)
                    if q > best: best = q; give([gem(50 if q % 100 == 10 else 10)])
                    count('quest'); now += 95 if area > 2 else 75; continue
                log['idle'] += left / MINUTE; break
            collect(); claim(day); start_building(0); start_study(); craft()
            log['stuck'] += crew <= now
            log['bored'] += studying is None and any(h[0] == ACADEMY for h in houses)
            while have['rice'] > 2 * saved() + 500 and grow(): pass       # what is left over goes to the heroes
        rows.append(dict(day=day, castle=castle(), chapter=chapter, quest=best, team=round(sum(team) / 5), heroes=len(party), stars5=drawn5, draws=draws, wait=round(log['wait'] / HOUR, 1), research=round(log['research'] / HOUR, 1),
                         craft=round(log['craft'] / HOUR, 1), idle=round(log['idle']), stuck=log['stuck'], bored=log['bored'], points=log['points'], gems=got_gems - log['first'], week=len(week_taken), rice=have['rice'], iron=have['iron'], mana=have['mana'], cap=cap(), done=len(done)))
    if tell:
        print('  '.join(rows[0]))
        for r in rows: print('  '.join(str(v).rjust(len(k)) for k, v in r.items()))
    return rows


if __name__ == '__main__':
    play() if 'play' in sys.argv else write()
