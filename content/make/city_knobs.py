"""The numbers of the garden and its economy. city.py writes the tables from them; city.md tells the ideas behind them."""
import random

from tables import records

RICE, IRON, MANA = 1, 2, 3  # resources, as costs and stores name them
MINUTE, HOUR = 60, 3600

# ------------------------------------------------------------------------------------------------ rewards and prices
# Everything that is given is a list of (kind, id, amount).

gem = lambda n: (1, 0, n)
rice = lambda n: (3, 0, n)
iron = lambda n: (4, 0, n)
mana = lambda n: (5, 0, n)
hero = lambda id, stars: (7, id, stars)
material = lambda id, n: (20, id, n)
item = lambda id, n=1: (21, id, n)  # a usable item, see GENERAL
battle_item = lambda id, n=1: (22, id, n)
LOG, STONE, HERB, FEATHER, HONEY, CLOTH, DUST, HORN, SHELL, SAND = range(16, 26)

SECONDS_PER_GEM = 180  # an hour is 20 gems, a night's work 200
RICE_PER_GEM = IRON_PER_GEM = 100
GEMS_SINGLE, GEMS_TEN = 50, 450  # ten for the price of nine
STAMINA, STAMINA_EVERY = 120, 4 * MINUTE  # full after a night; half an hour a day never runs out

# ------------------------------------------------------------------------------------------------ buildings

FIELD, MINE, STORE, GATE, ARENA, FORGE, FACTORY, ACADEMY, CASTLE, WELL, BOARD, ROADS = range(1, 13)
# Kind: text, place in the build list (-1: stands from the start and is never built), width and height in cells.
BUILDINGS = {
    FIELD: ('field', 1, 3),
    MINE: ('mine', 2, 3),
    STORE: ('store', 4, 3),
    GATE: ('gate', -1, 3),
    ARENA: ('arena', -1, 4),
    FORGE: ('forge', 7, 3),
    FACTORY: ('workshop', 6, 3),
    ACADEMY: ('academy', 5, 3),
    CASTLE: ('castle', -1, 4),
    WELL: ('well', 3, 3),
    BOARD: ('board', -1, 2),
    ROADS: ('roads', -1, 3),
}
LEVELS = 10
GROWS = FIELD, MINE, STORE, FORGE, FACTORY, ACADEMY, CASTLE, WELL
# How many of each the castle's level allows, from level 1 to 10. Every level brings something new.
ALLOWED = {
    FIELD: (1, 2, 2, 3, 3, 3, 4, 4, 4, 5),
    MINE: (1, 2, 2, 3, 3, 3, 4, 4, 4, 5),
    WELL: (1, 1, 2, 2, 3, 3, 3, 4, 4, 4),
    STORE: (1, 1, 1, 1, 2, 2, 2, 2, 3, 3),
    FACTORY: (0, 1, 1, 1, 1, 1, 1, 1, 1, 1),
    ACADEMY: (0, 1, 1, 1, 1, 1, 1, 1, 1, 1),
    FORGE: (0, 0, 1, 1, 1, 1, 1, 1, 1, 1),
    GATE: (1,) * 10,
    ARENA: (1,) * 10,
    BOARD: (1,) * 10,
    ROADS: (1,) * 10,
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

YIELD = {FIELD: 16, MINE: 28, WELL: 20}  # an hour at level 1
YIELD_GROWTH = 1.3  # each further level
HOURS_HELD = 8, 0.5  # hours until full at level 1, and more for each level
MANA_CAP = 3000  # without a storehouse
STORE_HOLDS, STORE_GROWTH = 2000, 1.38  # more for a storehouse of level 1; each further level


def rounded(n):
    """A number as a person would set it: two digits, then zeros; small ones in fives."""
    if n < 100:
        return max(5, round(n / 5) * 5) if n >= 10 else max(1, round(n))
    step = 10 ** (len(str(int(n))) - 2)
    return int(round(n / step) * step)


def cost(kind, level):
    what, factor = COST[kind]
    return what, 0 if kind == CASTLE and level == 1 else rounded(factor * level**COST_POWER)


def seconds(kind, level):
    return TIMES[TIME_OF.get(kind, 'field')][level - 1]


def hourly_yield(kind, level):
    return round(YIELD[kind] * YIELD_GROWTH ** (level - 1))


def holds(kind, level):
    if kind == STORE:
        return rounded(STORE_HOLDS * STORE_GROWTH ** (level - 1))
    return rounded(hourly_yield(kind, level) * (HOURS_HELD[0] + HOURS_HELD[1] * (level - 1)))


# ------------------------------------------------------------------------------------------------ research

# What a research does better, with the groups that the report screen expects and the icon of each.
BETTER = {
    1: ((30401, 31801, 32801), 'bookshelf'),
    2: ((30201, 31101, 32101), 'wheat'),
    3: ((30301, 31301, 32301), 'gold-mine'),
    4: ((30501, 31501, 32201), 'magic-potion'),
    5: ((30101, 31701, 32701), 'castle'),
    6: ((30601, 31201, 32601), 'warehouse'),
    7: ((30701, 31401, 32501), 'backpack'),
    8: ((30801, 31601, 32401), 'holy-grail'),
    9: ((30901, 32001, 32901), 'gears'),
    10: ((31001, 31901, 33001), 'anvil'),
}
STEPS = (1, 5), (6, 2), (6, 3)  # levels and per cent a level, for the first, second and third group of each: 35 % in all
# Handicraft for travellers: the server adds it to what quests bring. Kind: icon; group: kind, levels, per cent a level.
TRAVEL = {21: 'wheat', 22: 'cog', 23: 'notebook', 24: 'backpack'}
# The trees from top to bottom: a storey needs the one above; two under two stand in two lines. The number is the academy's level.
TREE = [
    (1, 30201),
    (1, 30301, 30501),
    (2, 30101),
    (2, 30601, 30701, 30801),
    (3, 30401),
    (3, 30901, 31001),
    (4, 31101, 31301),
    (4, 31501),
    (5, 31201, 31401, 31601),
    (5, 31701),
    (5, 32001, 31901),
    (6, 31801),
    (6, 32101, 32301),
    (7, 32201),
    (7, 32601, 32501, 32401),
    (8, 32701),
    (8, 32901, 33001),
    (8, 32801),
]
TRAVEL_TREE = [(2, 40101), (3, 40201, 40301), (4, 40401), (5, 40501, 40601)]
TRAVEL_OF = {40101: (24, 1, 10), 40201: (21, 1, 10), 40301: (22, 1, 10), 40401: (23, 1, 10), 40501: (24, 6, 5), 40601: (21, 6, 5)}
RESEARCH_TIME = 60, 4 * MINUTE, 12 * MINUTE, 40 * MINUTE, 80 * MINUTE, 150 * MINUTE, 4 * HOUR, 6 * HOUR, 8 * HOUR, 10 * HOUR  # by the academy's level
RESEARCH_COST = 2, 6, 6  # rice, iron, mana x rank to the power of a building's cost
RECIPE_COST = 4, 8, 0  # the same for a recipe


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
                    rows.append(
                        (
                            group + level - 1,
                            kind,
                            min(LEVELS, rank + (level - 1) // 2),
                            group,
                            level,
                            name,
                            f'Research_info_{better}',
                            f'Icons/Research/{icon}',
                            before,
                            better,
                            percent,
                        )
                    )
            above = groups
    return rows


def study_price(kind, rank, level):
    factors = RECIPE_COST if kind < 3 else RESEARCH_COST
    return [rounded(f * rank**COST_POWER * (1 + 0.1 * (level - 1))) if f else 0 for f in factors]


# ------------------------------------------------------------------------------------------------ crafts

# The workshop's recipe k makes battle item k. Seconds, mana, materials for one.
WORKSHOP = [
    (60, 10, [(HERB, 1)]),
    (2 * MINUTE, 15, [(HERB, 1), (LOG, 1)]),
    (4 * MINUTE, 25, [(HONEY, 1), (HERB, 1)]),
    (6 * MINUTE, 40, [(LOG, 2), (FEATHER, 1)]),
    (10 * MINUTE, 60, [(HONEY, 2), (FEATHER, 1)]),
    (15 * MINUTE, 80, [(STONE, 2), (CLOTH, 1)]),
    (20 * MINUTE, 110, [(SHELL, 1), (HONEY, 2)]),
    (30 * MINUTE, 140, [(DUST, 1), (CLOTH, 1)]),
    (40 * MINUTE, 180, [(HORN, 1), (DUST, 1)]),
    (HOUR, 240, [(SAND, 1), (DUST, 1), (HONEY, 2)]),
]
# The forge's recipe k makes one of the kinds that equipment_list gives it. Icon, seconds, iron, mana, materials.
FORGING = [
    ('leather-boot', 3 * MINUTE, 120, 0, [(LOG, 3)]),
    ('broadsword', 6 * MINUTE, 200, 0, [(LOG, 4), (STONE, 2)]),
    ('leather-armor', 12 * MINUTE, 350, 0, [(STONE, 4), (FEATHER, 2)]),
    ('gloves', 20 * MINUTE, 600, 50, [(STONE, 5), (CLOTH, 3)]),
    ('breastplate', 40 * MINUTE, 1000, 100, [(CLOTH, 4), (SHELL, 2)]),
    ('gem-necklace', HOUR, 1500, 200, [(SHELL, 4), (FEATHER, 4)]),
    ('visored-helm', 90 * MINUTE, 2200, 300, [(DUST, 3), (CLOTH, 5)]),
    ('rune-sword', 2 * HOUR, 3000, 450, [(HORN, 3), (DUST, 4)]),
    ('winged-sword', 3 * HOUR, 4200, 600, [(HORN, 5), (SHELL, 5)]),
    ('crown', 4 * HOUR, 6000, 900, [(SAND, 3), (HORN, 6)]),
]

# ------------------------------------------------------------------------------------------------ usable items

APPLE, BREAD, GRAPES, DANGO = 11, 12, 13, 14
BLOSSOM, MOON, GOLD = 31, 32, 33  # tickets
PASS = 41
# Id (type x 10 + n): text, stars, icon, effect, size, gems (0: not sold), most a period, period (1 day, 2 week, 3 month).
GENERAL = {
    APPLE: ('apple', 1, 'red-apple', 1, 20, 10, 5, 1),
    BREAD: ('bread', 3, 'bread', 2, STAMINA, 0, 0, 0),
    GRAPES: ('grapes', 2, 'grapes', 3, 50, 0, 0, 0),
    DANGO: ('dango', 3, 'dango', 4, 50, 30, 3, 1),
    21: ('boost_rice', 2, 'sheaf-of-rice', 1, 24, 30, 0, 0),
    22: ('boost_iron', 2, 'nut-and-bolt', 2, 24, 30, 0, 0),
    23: ('boost_mana', 2, 'crystal-ball', 3, 24, 30, 0, 0),
    24: ('boost_rice', 3, 'sheaf-of-rice', 1, 72, 75, 0, 0),
    25: ('boost_iron', 3, 'nut-and-bolt', 2, 72, 75, 0, 0),
    26: ('boost_mana', 3, 'crystal-ball', 3, 72, 75, 0, 0),
    BLOSSOM: ('blossom', 1, 'cherry-blossom', 0, 0, 0, 1, 1),
    MOON: ('moon', 3, 'crescent-moon', 0, 0, 45, 3, 2),
    GOLD: ('gold', 5, 'ticket', 0, 0, 400, 1, 3),
    PASS: ('pass', 2, 'scroll', 0, 0, 3, 10, 1),
    51: ('wind', 2, 'balloon', 1, 10 * MINUTE, 3, 0, 0),
    52: ('wind', 3, 'balloon', 1, HOUR, 18, 0, 0),
    53: ('build', 1, 'hammer-and-wrench', 2, 30 * MINUTE, 8, 0, 0),
    54: ('build', 2, 'hammer-and-wrench', 2, 3 * HOUR, 48, 0, 0),
    55: ('study', 1, 'books', 3, 30 * MINUTE, 8, 0, 0),
    56: ('study', 2, 'books', 3, 3 * HOUR, 48, 0, 0),
    57: ('craft', 1, 'gear', 4, 30 * MINUTE, 8, 0, 0),
    58: ('craft', 2, 'gear', 4, 3 * HOUR, 48, 0, 0),
    59: ('wind', 4, 'balloon', 1, 8 * HOUR, 140, 3, 2),
    61: ('rice', 1, 'rice', 1, 500, 5, 0, 0),
    62: ('rice', 2, 'rice', 1, 3000, 28, 0, 0),
    63: ('iron', 1, 'iron', 2, 500, 5, 0, 0),
    64: ('iron', 2, 'iron', 2, 3000, 28, 0, 0),
    65: ('mana', 1, 'mana', 3, 300, 5, 0, 0),
    66: ('mana', 2, 'mana', 3, 1500, 24, 0, 0),
    67: ('letter', 2, 'love-letter', 4, 100, 0, 0, 0),
}
BOOST = 50, 50  # per cent more made and more held while a booster runs
SHELF = {1: 2, 2: 3, 3: 2, 4: 2, 5: 1, 6: 4}  # sub-tab of the shop by type: 1 speed, 2 other, 3 boosts, 4 resources

# ------------------------------------------------------------------------------------------------ draws

STARTERS = 11001, 10001, 10003, 10011, 10002
HEROES = [11001] + list(range(10001, 10030))
PITY = 60  # draws that fill the bar: the next one has five stars
# Chances by stars 1 to 5, per thousand; the second list is for the last card of a ten-draw.
ODDS = {
    'gacha_2021_0531_free': (550, 350, 95, 5, 0),
    'gacha_2021_0531_Premium': (0, 600, 300, 80, 20),
    'gacha_2021_0531_Premium2': (0, 0, 780, 180, 40),
    'gacha_2020_0309_Premium': (0, 600, 300, 80, 20),
    'gacha_2020_0309_Premium2': (0, 0, 780, 180, 40),
    'gacha_2019_1210_free': (0, 500, 380, 100, 20),
    'gacha_2019_1210_free2': (0, 0, 700, 240, 60),
}
NEIGHBOURS = STARTERS + (10006, 10010, 10012, 10014, 10016, 10017, 10022)  # who comes by blossom, and through the mirror
OFTEN = 4  # times as often as the others while the stars are three or fewer: the others are met on quests
GUESTS = {4: (10029, 10007, 10026), 5: (10023, 10011, 10019)}  # featured heroes of the two visiting banners
GUEST_WEIGHT = 6  # a featured hero comes as often as six others
# Id: text, type, permanent, draws before keeping, pity, free draw, gems for one and for ten, tickets for one and for ten, picture, small picture, odds, order.
BANNERS = [
    (1, 'first', 1, 1, 0, 0, 0, 0, 0, None, None, 'first_b', 'first_s', '', '', 0),
    (2, 'moon', 2, 1, 0, 1, 0, GEMS_SINGLE, GEMS_TEN, (MOON, 1), (GOLD, 1), 'moon_b', 'moon_s', 'gacha_2021_0531_Premium', 'gacha_2021_0531_Premium2', 20),
    (3, 'blossom', 2, 1, 0, 0, 1, 0, 0, (BLOSSOM, 1), (BLOSSOM, 10), 'blossom_b', 'blossom_s', 'gacha_2021_0531_free', '', 10),
    (4, 'tea', 3, 0, 0, 1, 0, GEMS_SINGLE, GEMS_TEN, None, None, '', 'tea_s', 'gacha_2020_0309_Premium', 'gacha_2020_0309_Premium2', 0),
    (5, 'sun', 3, 0, 0, 1, 0, GEMS_SINGLE, GEMS_TEN, None, None, 'sun_b', 'sun_s', 'gacha_2020_0309_Premium', 'gacha_2020_0309_Premium2', 0),
    (6, 'wish', 4, 0, 10, 0, 0, 0, 200, None, None, 'wish_b', 'wish_s', 'gacha_2019_1210_free', 'gacha_2019_1210_free2', 0),
]

# ------------------------------------------------------------------------------------------------ missions

MAKE, SMITH, WIN, BUILD, STUDY, RAISE, SHINE = range(1, 8)  # what a garden mission asks for, as GardenMissionType numbers it
make = lambda recipe, n: (MAKE, n, recipe, 0)
forge = lambda recipe, n: (SMITH, n, recipe, 0)
quest = lambda id: (WIN, id, 0, 0)
build = lambda kind, level, n=1: (BUILD, n, kind, level)
study = lambda id: (STUDY, id, id // 10000, 0)
heroes = lambda n, level: (RAISE, n, level, 0)
stars = lambda area, n: (SHINE, n, area, 0)

# A chapter: what to do, in the order in which the home screen proposes it, and what for; then the gift that ends it.
# The castle comes before the buildings that may not outgrow it, and the heroes' levels before the quest that needs them.
# Rewards help with what comes next: wood before the workshop, iron before the forge, mana before a row of levels.
CHAPTERS = [
    (
        [
            (build(MINE, 1), [rice(100), gem(5)]),
            (quest(201), [mana(50), material(HERB, 3)]),
            (build(FIELD, 2), [iron(100)]),
            (heroes(3, 2), [item(BLOSSOM), gem(5)]),
            (build(WELL, 1), [iron(100)]),
            (quest(203), [rice(150), item(APPLE)]),
            (build(STORE, 1), [item(51, 2), gem(5)]),
            (build(CASTLE, 2), [rice(200), iron(200)]),
        ],
        [gem(50), item(MOON), rice(300), iron(300), material(LOG, 6)],
    ),
    (
        [
            (build(ACADEMY, 1), [iron(200), gem(5)]),
            (study(30201), [mana(100), item(55)]),
            (build(FACTORY, 1), [material(HONEY, 4), gem(5)]),
            (study(10001), [rice(200)]),
            (make(1, 3), [battle_item(1, 2), gem(5)]),
            (quest(205), [gem(10), item(BLOSSOM, 2)]),
            (build(CASTLE, 3), [iron(300), item(53)]),
            (heroes(5, 5), [mana(200), rice(300)]),
        ],
        [gem(50), item(MOON), rice(600), iron(600), material(STONE, 6)],
    ),
    (
        [
            (build(FORGE, 1), [material(LOG, 6), gem(5)]),
            (study(20001), [iron(400), item(57)]),
            (forge(1, 2), [material(STONE, 4), gem(10)]),
            (heroes(5, 10), [mana(400), item(APPLE, 2)]),
            (quest(210), [gem(20), item(MOON)]),
            (build(CASTLE, 4), [rice(600), iron(600)]),
            (build(FIELD, 4, 2), [iron(600), gem(5)]),
            (stars(2, 24), [gem(10), item(BLOSSOM, 3)]),
        ],
        [gem(60), item(MOON), item(21), rice(1200), iron(1200)],
    ),
    (
        [
            (build(CASTLE, 5), [item(54), gem(10)]),
            (build(MINE, 5, 2), [rice(1000), gem(5)]),
            (quest(305), [material(FEATHER, 5), gem(10)]),
            (study(30101), [rice(800), iron(800)]),
            (make(4, 4), [battle_item(4, 3), gem(5)]),
            (forge(3, 3), [material(CLOTH, 6), gem(10)]),
            (heroes(5, 16), [mana(1000), item(65, 2)]),
            (quest(310), [gem(20), item(MOON)]),
        ],
        [gem(70), item(MOON, 2), item(23), rice(2500), iron(2500)],
    ),
    (
        [
            (build(CASTLE, 6), [item(54, 2), gem(10)]),
            (build(WELL, 6, 2), [iron(2000), gem(5)]),
            (quest(407), [material(SHELL, 5), gem(10)]),
            (study(31101), [rice(1500), iron(1500)]),
            (make(6, 5), [battle_item(6, 4), gem(5)]),
            (forge(5, 4), [material(DUST, 6), gem(10)]),
            (build(CASTLE, 7), [item(59), gem(15)]),
            (heroes(5, 25), [mana(2000), item(66)]),
            (quest(503), [gem(20), item(MOON)]),
        ],
        [gem(80), item(MOON, 2), item(24), rice(5000), iron(5000)],
    ),
    (
        [
            (build(CASTLE, 8), [item(59), gem(15)]),
            (build(FIELD, 8, 3), [iron(5000), gem(10)]),
            (stars(5, 24), [material(HORN, 5), gem(15)]),
            (study(31701), [rice(3000), iron(3000)]),
            (forge(7, 2), [material(SAND, 4), gem(15)]),
            (heroes(5, 38), [mana(4000), item(66, 2)]),
            (quest(607), [gem(25), item(MOON, 2)]),
            (build(CASTLE, 9), [item(59, 2), gem(20)]),
            (quest(710), [gem(50), item(GOLD)]),
        ],
        [gem(150), item(GOLD), item(26), rice(10000), iron(10000)],
    ),
]

# Daily missions: DailyMissionType, amount, resource, points, condition: a quest that must be open, or below 100 the castle's level. A hundred points are enough.
DAILY = [
    (1, 5, 0, 20, 0),
    (9, 2, 0, 10, 0),
    (10, 2, 0, 10, 0),
    (11, 2, 0, 10, 0),
    (5, 1, 0, 10, 0),
    (6, 3, 0, 10, 0),
    (12, 1, 0, 10, 0),
    (8, 1, 0, 20, 205),
    (2, 2, 0, 20, 206),
    (3, 2, 0, 10, 2),
    (4, 1, 0, 10, 3),
    (7, 1, 0, 10, 4),
    (15, 1, 0, 10, 203),
    (13, 1, 4, 10, 2),
]
CHESTS = {
    20: [rice(200), iron(200)],
    40: [gem(5), item(51, 2)],
    60: [mana(100), item(BLOSSOM), item(APPLE)],
    80: [gem(10), item(PASS, 2)],
    100: [gem(20), item(BLOSSOM), item(61)],
}

# The first week, day by day: a kind of SevenDaysMissionType with its numbers, and the reward.
WEEK = {
    1: [
        ((11, 203), [gem(5), rice(150)]),
        ((12, 1, CASTLE, 2), [gem(5), iron(150)]),
        ((7, 2), [item(BLOSSOM, 2)]),
        ((4, 10), [mana(150)]),
        ((14, 4), [item(51, 3), gem(5)]),
    ],
    2: [
        ((15, 30201, 3), [gem(5), item(55)]),
        ((2, 3), [battle_item(2, 3), gem(5)]),
        ((17, 5, 5), [mana(200)]),
        ((11, 206), [gem(5), item(APPLE, 2)]),
        ((12, 1, CASTLE, 3), [item(53, 2), rice(400)]),
    ],
    3: [
        ((6, 2), [material(1, 5), material(2, 5), gem(5)]),
        ((16, 1), [item(BLOSSOM, 2), gem(5)]),
        ((8, 2, 4), [rice(400), iron(400)]),
        ((14, 15), [item(MOON), gem(5)]),
        ((11, 210), [gem(10), item(APPLE, 2)]),
    ],
    4: [
        ((3, 2), [material(LOG, 6), gem(5)]),
        ((5, 2), [iron(600), gem(5)]),
        ((1, 4), [gem(10), item(BLOSSOM, 2)]),
        ((12, 1, CASTLE, 4), [item(54), gem(5)]),
        ((17, 5, 9), [mana(400)]),
    ],
    5: [
        ((13, 1), [material(3, 8), material(4, 8), material(5, 8)]),
        ((10, 5), [battle_item(3, 4), gem(5)]),
        ((12, 2, FIELD, 4), [iron(600), gem(5)]),
        ((11, 302), [gem(10), item(MOON)]),
        ((9, 1, 4), [item(61, 2), item(63, 2)]),
    ],
    6: [
        ((1, 8), [gem(10), item(BLOSSOM, 3)]),
        ((6, 6), [material(FEATHER, 4), gem(5)]),
        ((15, 20002, 2), [iron(800), gem(5)]),
        ((17, 5, 12), [mana(800)]),
        ((18, 20, 2), [item(MOON), gem(5)]),
    ],
    7: [((7, 25), [item(MOON), gem(10)]), ((14, 40), [gem(15), item(DANGO)]), ((12, 1, CASTLE, 5), [item(54, 2), gem(10)]), ((11, 306), [gem(15), item(MOON)])],
}
WEEK_GIFT = hero(10029, 4)  # Selene
WEEK_DAYS, WEEK_OPEN = 7, 10  # three spare days for whoever missed one

# A letter a day, four weeks round; the seventh of each is the big one.
CALENDAR = [
    [rice(200)],
    [iron(200)],
    [item(BLOSSOM)],
    [gem(10)],
    [item(APPLE, 2)],
    [mana(200)],
    [gem(30), item(MOON)],
    [rice(600)],
    [iron(600)],
    [item(BLOSSOM)],
    [gem(10)],
    [item(51, 3)],
    [mana(400)],
    [gem(30), item(MOON), item(21)],
    [rice(1500)],
    [iron(1500)],
    [item(BLOSSOM, 2)],
    [gem(15)],
    [item(APPLE, 2)],
    [mana(800)],
    [gem(40), item(MOON), item(22)],
    [rice(3000)],
    [iron(3000)],
    [item(BLOSSOM, 2)],
    [gem(15)],
    [item(52, 2)],
    [mana(1500)],
    [gem(100), item(MOON, 2), item(59)],
]
WELCOME = [
    [gem(20), item(APPLE, 2)],
    [item(MOON)],
    [gem(20), iron(300)],
    [item(BLOSSOM, 3)],
    [gem(20), item(53, 2)],
    [item(MOON), item(GRAPES)],
    [gem(40), item(DANGO)],
]

# Letters of thanks: a counter of the player's profile, its marks, and gems for each.
THANKS = [
    ('s1_quest_play_count', (10, 50, 150, 400, 1000), (5, 10, 15, 20, 30)),
    ('building_upgrade_count', (10, 30, 60, 100, 150), (5, 10, 15, 20, 30)),
    ('chara_level_up_count', (20, 100, 250, 500, 1000), (5, 10, 15, 20, 30)),
    ('gacha_play_count', (20, 60, 120, 250, 500), (5, 10, 15, 20, 30)),
    ('crafted_battle_item_num', (10, 50, 150, 400), (5, 10, 15, 20)),
    ('crafted_equipment_num', (5, 20, 60, 150), (5, 10, 15, 20)),
    ('pvp_win_count', (3, 15, 50, 120), (5, 10, 15, 20)),
    ('daily_dungeon_play_count', (5, 25, 80, 200), (5, 10, 15, 20)),
    ('max_combo_in_one_turn', (4, 6, 8, 10), (5, 10, 15, 20)),
]

# Chat stickers: moving ones, and the sound of some.
STICKERS, MOVING, HEARD = 12, (1, 3, 5), {1: 'evt_buildup_succeed_a', 6: 'ui_error', 9: 'evt_ascension'}

# ------------------------------------------------------------------------------------------------ arena

# League: trophies at which it is left, gift on first reaching it, weekly gift, trophies won and lost.
LEAGUES = [
    (150, [gem(10)], [gem(10), item(BLOSSOM)], 25, 5),
    (400, [gem(20)], [gem(15), item(BLOSSOM, 2)], 25, 8),
    (800, [gem(30), item(MOON)], [gem(20), item(MOON)], 25, 12),
    (1400, [gem(40), item(MOON)], [gem(30), item(MOON)], 25, 16),
    (2200, [gem(60), item(MOON, 2)], [gem(45), item(MOON, 2)], 25, 20),
    (-1, [gem(100), item(GOLD)], [gem(70), item(MOON, 3)], 25, 23),
]

# ------------------------------------------------------------------------------------------------ the map

WALL = [(24 + 4 * n) for n in range(7)]  # cells along the wall, level 1 to 7: one more with each chapter
FIRST_FOG = 16  # what the tutorial shows of the garden
FIRST_BUILDINGS = [(CASTLE, -2, -2), (FIELD, -7, -2), (GATE, -2, 6), (ARENA, 4, -2), (ROADS, 6, 6), (BOARD, 0, -6)]  # the castle first: it must be record 1
TUTORIAL = {'mine': (-7, 4), 'thicket': (3, -6)}  # free cells: where the first mine goes, and what is cleared first
# Four paths cross the lawn and frame the castle. One more leads to the gate in the wall, and short ones to the buildings.
ROAD = sorted(
    {cell for n in range(-10, 10) for cell in ((n, -3), (n, 2), (2, n))}
    | {(-3, y) for y in range(-3, 10)}
    | {(-2, y) for y in range(-12, -3)}
    | {(-4, -1), (3, 0), (7, 3), (7, 4), (7, 5), (-1, 3), (-1, 4), (-1, 5)}
)
# Decorations that stand from the start: kind, x, y.
FIRST_DECORATIONS = [
    (10, -8, -8),
    (3, -3, -5),
    (3, -1, -8),
    (3, -3, -10),
    (3, -4, -4),
    (9, -6, -5),
    (4, -4, 3),
    (4, 8, -1),
    (5, -9, 0),
    (5, 3, 7),
    (5, 4, 4),
    (6, 4, -4),
    (3, 1, 4),
]
# More of them along the wall and the front lawn. They come last, and only where no obstacle grows.
BORDER = [
    (4, -11, -9),
    (5, -9, -11),
    (3, -11, -11),
    (6, -6, -11),
    (4, -11, -5),
    (3, -11, -3),
    (6, -11, 0),
    (3, -9, -5),
    (3, -5, -9),
    (7, -4, -11),
    (7, 0, -11),
    (5, 3, -11),
    (4, 7, -11),
    (4, 11, 8),
    (5, 8, 11),
    (6, 11, 4),
    (4, 11, -1),
    (4, 4, 11),
    (6, 0, 11),
    (5, -4, 11),
    (5, 11, -6),
    (4, -11, 6),
    (3, 9, 9),
]
# Obstacles: text, cells, seconds, reward, how common.
OBSTACLES = [
    ('bush', 1, 10, rice(60), 5),
    ('stump', 1, 30, iron(100), 4),
    ('rock', 1, MINUTE, iron(150), 4),
    ('tree', 1, 2 * MINUTE, rice(200), 5),
    ('blossom', 1, 3 * MINUTE, mana(80), 3),
    ('boulder', 2, 15 * MINUTE, iron(800), 2),
    ('crystal', 1, 10 * MINUTE, gem(3), 2),
    ('ruin', 2, 30 * MINUTE, gem(8), 1),
]
# Decorations: name, road, cells, currency (ObjType), price, castle's level, most pieces.
DECORATIONS = [
    ('deco_path', 1, 1, 3, 20, 1, 200),
    ('deco_bricks', 1, 1, 4, 40, 3, 200),
    ('deco_flowers', 0, 1, 3, 100, 1, 30),
    ('deco_tree', 0, 1, 3, 200, 1, 30),
    ('deco_blossom', 0, 1, 3, 300, 2, 30),
    ('deco_maple', 0, 1, 3, 300, 2, 30),
    ('deco_lantern', 0, 1, 4, 300, 2, 20),
    ('deco_flag', 0, 1, 4, 400, 3, 12),
    ('deco_bench', 0, 1, 4, 500, 3, 10),
    ('deco_fountain', 0, 2, 4, 2500, 4, 4),
    ('deco_pillar', 0, 1, 4, 1200, 5, 12),
    ('deco_pond', 0, 3, 5, 2000, 5, 3),
    ('deco_tea', 0, 2, 3, 5000, 6, 3),
    ('deco_statue', 0, 2, 1, 60, 4, 2),
    ('deco_balloon', 0, 2, 1, 120, 6, 2),
    ('deco_star', 0, 1, 1, 40, 3, 8),
]


def obstacles():
    """Where obstacles stand, ring after ring, the same every time. Those beyond the wall come into the garden when it grows."""
    rng, full = random.Random(7), set()

    def fill(x, y, w, h=None):
        full.update((x + i, y + j) for i in range(w) for j in range(h or w))

    for kind, x, y in FIRST_BUILDINGS:
        fill(x - 1, y - 1, BUILDINGS[kind][2] + 2)
    fill(*[c - 1 for c in TUTORIAL['mine']], 5)
    for x, y in ROAD:
        fill(x, y, 1)
    for kind, x, y in FIRST_DECORATIONS:
        fill(x, y, DECORATIONS[kind - 1][2])
    for x in range(-4, 0):
        fill(x, -40, 1, 30)  # the way to the gate stays clear
    things = [(1, *TUTORIAL['thicket'])]
    fill(*TUTORIAL['thicket'], 1)
    inner = 0
    for ring, size in enumerate(WALL):
        kinds = [n for n, w in enumerate(OBSTACLES, 1) for _ in range(w[4]) if ring or w[2] <= 3 * MINUTE]
        for _ in range(14 if not ring else 9 + ring):
            for _ in range(200):
                kind = rng.choice(kinds)
                w = OBSTACLES[kind - 1][1]
                x, y = (rng.randrange(-size // 2, size // 2 - w + 1) for _ in 'xy')
                cells = {(x + i, y + j) for i in range(w) for j in range(w)}
                near = {(a + i, b + j) for a, b in cells for i in (-1, 0, 1) for j in (-1, 0, 1)}
                if any(max(abs(a + 0.5), abs(b + 0.5)) < inner for a, b in cells) or near & full:
                    continue
                full |= cells
                things.append((kind, x, y))
                break
        inner = size / 2
    return things
