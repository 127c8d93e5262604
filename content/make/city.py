#!/usr/bin/env python3
"""Writes everything of the garden and its economy: python3 content/make/city.py

Tables and constants only; their texts stand in texts/city.tsv and are written by hand.
Change a number in city_knobs.py and run it: the same numbers always give the same bytes."""
import json

from city_knobs import *
from tables import constants, table


def slots(things, kind='n_type_{}', id='n_id_{}', amount='n_value_{}'):
    row = {}
    for n, (k, i, v) in enumerate(things, 1):
        row |= {kind.format(n): k, id.format(n): i, amount.format(n): v}
    return row


LOOT = {}


def loot(id, things, wall=0):
    assert id not in LOOT and len(things) <= 5
    LOOT[id] = slots(things) | {'n_id': id, 'n_wall_unlock': wall}
    return id


def write_buildings():
    table(
        'building_type',
        (
            {
                'n_id': k,
                's_name': f'Building_{k}_name',
                's_info': f'Building_{k}_info',
                's_info_after': f'Building_{k}_more',
                'n_priority': place,
                'n_size_x': size,
                'n_size_y': size,
            }
            for k, (_, place, size) in BUILDINGS.items()
        ),
    )
    rows = []
    for k in BUILDINGS:
        for level in range(1, LEVELS + 1 if k in GROWS else 2):
            what, amount = cost(k, level) if k in GROWS else (0, 0)
            rows.append(
                {
                    'n_id': k * 100 + level,
                    'n_type': k,
                    'n_level': level,
                    'n_time': seconds(k, level) if k in GROWS else 0,
                    'n_material': what if amount else 0,
                    'n_material_num': amount,
                }
            )
    table('building_upgrade', rows)
    constants('building_upgrade', {'n_base_mana_capacity': MANA_CAP})
    columns = {
        FIELD: 'rice_field',
        MINE: 'mine',
        STORE: 'storage',
        GATE: 'gacha_building',
        ARENA: 'arena',
        FORGE: 'forge',
        FACTORY: 'factory',
        ACADEMY: 'academy',
        WELL: 'card_exp',
        BOARD: 'notice',
        ROADS: 'pve',
    }
    table('building_max_setting', ({'n_id': level} | {f'n_{c}': ALLOWED[k][level - 1] for k, c in columns.items()} for level in range(1, LEVELS + 1)))
    table(
        'building_resource',
        (
            {
                'n_id': k * 100 + level,
                'n_type': k,
                'n_level': level,
                'n_storage_material': {FIELD: RICE, MINE: IRON}.get(k, MANA),
                'n_storage_total': holds(k, level),
                'n_production_per_hour_total': 0 if k == STORE else hourly_yield(k, level),
            }
            for k in (FIELD, MINE, STORE, WELL)
            for level in range(1, LEVELS + 1)
        ),
    )
    for name in 'building_resource_curve', 'building_camp_setting', 'building_walker', 'camp_card_list', 'camp_setting':
        table(name)


def write_research():
    rows = research()
    bonuses = {(kind, percent) for *_, kind, percent in rows if kind}
    table('building_base_setting', ({'n_id': kind * 100 + percent, 'n_category': kind, 'n_percentage': percent} for kind, percent in sorted(bonuses)))
    table(
        'building_academy_setting',
        (
            {
                'n_id': id,
                'n_category': kind,
                'n_rank': rank,
                'n_group_id': group,
                'n_level': level,
                's_name': name,
                's_description': info,
                'n_time': RESEARCH_TIME[rank - 1] // (2 if kind < 3 else 1),
                'n_refer_id': better * 100 + percent,
            }
            | dict(zip(('n_rice', 'n_iron', 'n_mana'), study_price(kind, rank, level)))
            for id, kind, rank, group, level, name, info, _, _, better, percent in rows
        ),
    )
    table(
        'building_academy_research_group',
        (
            {'n_gorup_id': group, 's_icon_id': icon} | {f'n_prev_research{n}': g for n, g in enumerate(before, 1)}
            for _, _, _, group, level, _, _, icon, before, *_ in rows
            if level == 1
        ),
    )


def write_crafts():
    needs = lambda things: {f'n_material{n}': i for n, (i, _) in enumerate(things, 1)} | {f'n_material{n}_num': a for n, (_, a) in enumerate(things, 1)}
    table(
        'building_factory_setting',
        (
            {'n_id': k, 'n_item': k, 'n_time': time, 'n_resource1': MANA, 'n_resource1_num': cost} | needs(things)
            for k, (time, cost, things) in enumerate(WORKSHOP, 1)
        ),
    )
    table(
        'building_forge_setting',
        (
            {
                'n_id': k,
                's_name': f'Recipe_gear_{k}_name',
                's_icon': icon,
                's_description': f'Recipe_gear_{k}_info',
                'n_time': time,
                'n_resource1': IRON,
                'n_resource1_num': a,
                'n_resource2': MANA if b else 0,
                'n_resource2_num': b,
            }
            | needs(things)
            for k, (icon, time, a, b, things) in enumerate(FORGING, 1)
        ),
    )


def write_items():
    table(
        'general',
        (
            {
                'n_id': id,
                's_name_id': f'Useful_{id}_name',
                'n_rarity': stars,
                's_icon_id': f'Icons/General/{icon}',
                'n_type': id // 10,
                'n_effect_type': effect,
                'n_effect_param1': size,
                'n_shop_id': id if gems or limit else -1,
                's_info_text_id': f'Useful_{text}_info',
                's_get_info_text_id': f'Useful_where_{id // 10}',
            }
            for id, (text, stars, icon, effect, size, gems, limit, _) in GENERAL.items()
        ),
    )
    table(
        'booster_effect',
        (
            {'n_id': n, 's_icon_id': f'Icons/Booster/{what}', 'n_param1': BOOST[0], 'n_param2': BOOST[1], 's_desc': f'Boost_{n}_info'}
            for n, what in enumerate(('rice', 'iron', 'mana'), 1)
        ),
    )
    sold = [(id, *row) for id, row in GENERAL.items() if row[5] or row[6]]
    table(
        'resources_shop',
        (
            {
                'n_id': id,
                'n_order': 1000 - id,
                'n_price': gems,
                'n_max_purchase_num': limit,
                'n_reset_mode': period,
                'n_child_tag': SHELF[id // 10],
                'n_obj_type': 21,
                'n_obj_id': id,
                'n_obj_num': 1,
                'n_pop': int(id in (APPLE, 21, 52, 62)),
            }
            for id, _, _, _, _, _, gems, limit, period in sold
        ),
    )
    constants(
        'resources_shop',
        {'n_purchase_rice_num_per_gem': RICE_PER_GEM, 'n_purchase_iron_num_per_gem': IRON_PER_GEM, 'n_purchase_seconds_per_gem': SECONDS_PER_GEM},
    )
    table(
        'stamp_shop',
        (
            {
                'n_id': n,
                's_display_id': f'Sticker_{n}_name',
                's_stamp_name': f'Stamp/sticker_{n}',
                'n_stamp_width': 300,
                'n_stamp_height': 300,
                'n_stamp_animation': int(n in MOVING),
                's_stamp_se': HEARD.get(n, ''),
            }
            for n in range(1, STICKERS + 1)
        ),
    )
    for name in (
        'condition_shop',
        'battle_items_shop',
        'pack_2019_1009',
        'avatar_shop',
        'border_shop',
        'pin_emoji_shop',
        'avatar',
        'pin',
        'border',
        'profile_avatar_id',
        'guild_avatar',
    ):
        table(name)


def write_offers():
    """Offers that the shop's screens know but nobody can pay for here."""
    packs = {
        1: ('Pack_start', 100, 1, 0, 1, [item(MOON, 2), rice(2000), iron(2000)]),
        2: ('Pack_builder', 150, 1, 2, 0, [item(54, 3), iron(5000)]),
        3: ('Pack_hero', 200, 1, 3, 0, [item(MOON, 3), mana(3000), rice(5000)]),
    }
    gems = {
        11: ('Gems_handful', 'gems_1', 100, 0),
        12: ('Gems_bag', 'gems_2', 500, 50),
        13: ('Gems_chest', 'gems_3', 1500, 300),
        14: ('Gems_cart', 'gems_4', 4000, 1200),
    }
    table(
        'gift_pack_list',
        (
            {
                'n_pack_id': id,
                's_pack_name': f'{text}_name',
                's_pack_info': f'{text}_info',
                'n_order': 10 - id,
                'n_price': price,
                'n_max_purchase_num': limit,
                'n_reset_mode': period,
                'n_pop': pop,
                'n_place': 1,
            }
            for id, (text, price, limit, period, pop, _) in packs.items()
        ),
    )
    inside = [(id, thing) for id, pack in packs.items() for thing in pack[5]] + [
        (id, thing) for id, (_, _, paid, free) in gems.items() for thing in ((2, 0, paid), (1, 0, free)) if thing[2]
    ]
    table('gift_pack_item', ({'n_seq': n, 'n_pack_id': id, 'n_item_type': k, 'n_item_id': i, 'n_item_num': a} for n, (id, (k, i, a)) in enumerate(inside, 1)))
    table(
        'gems_shop_new',
        (
            {'n_pc_id': id - 10, 'n_pack_id': id, 'n_pack_id_first_purchase': id, 's_gem_name': f'{text}_name', 's_gem_icon': icon, 'n_pop': int(id == 12)}
            for id, (text, icon, _, _) in gems.items()
        ),
    )
    table(
        'growth_fund', ({'n_id': area, 'n_area': area, 'n_item_type': 1, 'n_item_num': 50 * area, 'n_text_type': 2 if area == 1 else 1} for area in range(1, 8))
    )
    table(
        'vip_pass',
        (
            {
                'n_id': n,
                'n_price': price,
                'n_day': 30,
                'n_buy_type': k,
                'n_buy_id': i,
                'n_type_1': k,
                'n_id_1': i,
                'n_num_1': a,
                's_obj_name': f'Pass_{n}_name',
                's_obj_info': f'pass_info1_00{n}',
                's_obj_info2': f'pass_info2_00{n}',
                'n_pop': int(n == 3),
            }
            for n, (price, (k, i, a)) in enumerate([(150, item(62)), (150, item(64)), (300, gem(20))], 1)
        ),
    )


def condition(what):
    """Below 100 the castle's level, else a quest that must be open."""
    return (
        {}
        if not what
        else {'n_unlock_palacelv': what, 's_error_text': 'Mission_needs_castle'}
        if what < 100
        else {'n_unlock_stage': what, 's_error_text': 'Mission_needs_quest'}
    )


def title(kind, n, second, third):
    """Text id of a garden mission by its kind and numbers; a week's mission uses the same texts."""
    if kind == BUILD:
        return 'Mission_build' if third == 1 and n == 1 else 'Mission_grow' if n == 1 else 'Mission_grow_many'
    return {
        MAKE: 'Mission_make',
        SMITH: 'Mission_forge',
        WIN: 'Mission_quest',
        STUDY: 'Mission_study',
        RAISE: 'Mission_heroes',
        SHINE: f'Mission_stars_{second}',
    }[kind]


def write_missions():
    chapters, missions = [], []
    for c, (todo, gift) in enumerate(CHAPTERS, 1):
        chapters.append({'n_id': c, 's_title': f'Chapter_{c}', 'n_bonus_id': loot(c * 100, gift, wall=c + 1)})
        for n, ((kind, a, b, d), things) in enumerate(todo, 1):
            before, value, building, _ = todo[n - 2][0] if n > 1 else (0, 0, 0, 0)
            needs_building = kind == STUDY and before == BUILD and building in (ACADEMY, FACTORY, FORGE)
            needs_recipe = kind in (MAKE, SMITH) and before == STUDY and value < 30000  # from there on researches bring no recipes
            missions.append(
                {
                    'n_id': c * 100 + n,
                    'n_chapter': c,
                    'n_priority': n,
                    'n_type': kind,
                    'n_value': a,
                    'n_value_2': b,
                    'n_value_3': d,
                    'n_bonus_id': loot(c * 100 + n, things),
                    's_text': title(kind, a, b, d),
                    'n_completed': c * 100 + n - 1 if needs_building or needs_recipe else 0,
                }
            )
    table('garden_chapter', chapters)
    table('garden_mission', missions)
    table(
        'daily_mission',
        (
            {'n_id': kind, 'n_type': kind, 'n_value': n, 'n_value_2': what, 'n_point': points, 's_text': f'Mission_day_{kind}'} | condition(needs)
            for kind, n, what, points, needs in DAILY
        ),
    )
    table(
        'daily_mission_bouns',
        ({'n_id': n, 'n_point': points, 'n_bonus_id': loot(2000 + points, things)} for n, (points, things) in enumerate(CHESTS.items(), 1)),
    )
    week, same = [], {11: WIN, 12: BUILD, 15: STUDY, 17: RAISE, 18: SHINE}  # kinds of the week that the garden has too
    for day, todo in WEEK.items():
        for n, ((kind, *numbers), things) in enumerate(todo, 1):
            a, b, d = (numbers + [0, 0])[:3]
            week.append(
                {
                    'n_id': day * 10 + n,
                    'n_days': day,
                    'n_type': kind,
                    'n_value': a,
                    'n_value_2': b,
                    'n_value_3': d,
                    'n_bonus_id': loot(1000 + day * 10 + n, things),
                    's_text': title(same[kind], a, b, d) if kind in same else f'Mission_week_{kind}',
                }
            )
    table('week_mission', week)
    constants('week_mission', {'n_last_reward_id': loot(1000, [WEEK_GIFT]), 'n_last_reward_days': WEEK_DAYS, 'n_mission_open_time': WEEK_OPEN})
    thanks = []
    for group, (counter, marks, gems) in enumerate(THANKS, 1):
        for step, (mark, g) in enumerate(zip(marks, gems), 1):
            id = 3000 + group * 10 + step
            thanks.append(
                {
                    'n_id': loot(id, [gem(g)]),
                    'n_category': group,
                    's_type': counter,
                    'l_value': mark,
                    'n_step': step,
                    'n_precondiction': id - 1 if step > 1 else 0,
                    's_title': f'Thanks_{group}_title',
                    's_description': f'Thanks_{group}_text',
                    'n_show': 1,
                }
            )
    table('achievement_ex', thanks)
    table('mission_loot', LOOT.values())


def write_letters():
    item_slots = lambda things: slots(things, 'n_item{}_type', 'n_item{}_id', 'n_item{}_value')
    table('D_LoginBonus', [{'n_id': 1, 'n_item_group_id': 1, 's_title_text_id': 'Letter_day_title', 's_description_text_id': 'Letter_day_text', 'n_valid': 1}])
    table(
        'D_LoginBonus_item', ({'n_id': n, 'n_item_group_id': 1, 'n_special_flag': int(n % 7 == 0)} | item_slots(things) for n, things in enumerate(CALENDAR, 1))
    )
    table(
        'E_LoginBonus',
        [
            {
                'n_id': 1,
                'n_item_group_id': 1,
                's_title_text_id': 'Letter_welcome_title',
                's_description_text_id': 'Letter_welcome_text',
                'n_condition_type': 1,
                'n_running_days': len(WELCOME),
                'n_valid': 1,
            }
        ],
    )
    table(
        'E_LoginBonus_item',
        ({'n_id': n, 'n_item_group_id': 1, 'n_special_flag': int(n == len(WELCOME))} | item_slots(things) for n, things in enumerate(WELCOME, 1)),
    )
    table('LoginBonus_setting')
    constants('D_LoginBonus_item', {'n_item_kind_max': 3})
    constants('E_LoginBonus_item', {'n_item_kind_max': 8})


def write_arena():
    rewards = lambda things: slots(things, 'n_reward_type{}', 'n_reward_id{}', 'n_reward_num{}')
    table('pvp_league', ({'n_league': n, 'n_required_trophy': leave} | rewards(first) for n, (leave, first, *_) in enumerate(LEAGUES, 1)))
    table('Ranking_Rewards', ({'n_id': n, 'n_league': n} | rewards(weekly) for n, (_, _, weekly, *_) in enumerate(LEAGUES, 1)))
    factors = {f'f_trophies_gain_{n}': f for n, f in enumerate((1, 1.25, 1.5, 2, 2.5, 3, 3), 1)}
    table(
        'pvp_5_matches_rewards',
        (
            {
                'n_id': wins + 1,
                's_title_id': 'Letter_duels_title',
                's_info_id': 'Letter_duels_text',
                'n_elixir_min': 40 + 40 * wins,
                'n_elixir_max': 80 + 80 * wins,
            }
            | factors
            for wins in range(6)
        ),
    )
    constants(
        'pvp_5_matches_rewards',
        {f'n_trophies_gain_{n}': r[3] for n, r in enumerate(LEAGUES, 1)}
        | {'n_trophies_gain_7': 25}
        | {f'n_trophies_league_{n}': r[4] for n, r in enumerate(LEAGUES, 1)}
        | {'n_max_rank_for_trophies_league_top': 100},
    )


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
        row = {
            'n_master_id': id,
            's_name_id': f'Summon_{text}_name',
            'n_type': kind,
            'n_regular_gacha': regular,
            'n_redraw_num': redraws,
            'n_max_play_count': int(redraws > 0),
            'n_tenjou_enabled': pity,
            'n_free_gacha': free,
            'n_gem1': one,
            'n_gem2': ten,
            's_big_banner': big,
            's_banner': small,
            's_odds1': odds,
            's_odds2': sure,
            's_botton_text': f'Summon_{text}_ten' if ten or tickets else '',
            'n_order': order,
        }
        for name, t in ('', ticket), ('2', tickets):
            if t:
                row |= {f'n_token{name}_id': t[0], f'n_token{name}_num': t[1]}
        plates = ((0, -530), (-344, -500), (344, -500)) if big else ((0, -518),) * 3  # without a picture, one figure at a time stands in the middle
        for n, (guest, (x, y)) in enumerate(zip(GUESTS.get(id, ()), plates), 1):
            row |= {f'n_chara{n}_id': guest, f'n_chara{n}_rarity': 5 if n == 1 else 4, f'n_chara{n}_name_x': x, f'n_chara{n}_name_y': y}
        rows.append(row)
    table('gacha_config', rows)
    for name in ODDS:
        table(
            name,
            (
                {'n_id': n, 'n_chara_id': h, 'n_type': 7, 'n_rate': w, 'n_rarity': s, 'n_pickup_rate': w * GUEST_WEIGHT}
                for n, (h, s, w) in enumerate(cards(name), 1)
            ),
        )
    table('gacha_card_list')
    first = (10006, 2), (10016, 2), (10022, 2), (10005, 1), (10013, 1)
    table(
        'tutorial_gacha',
        (
            {'n_id': n, 'n_group': g, 'n_chara': h, 'n_rarity': s, 'n_rate': 1}
            for n, (g, h, s) in enumerate([(1, h, 1) for h in STARTERS] + [(2, h, 3) for h in (10026, 10028)], 1)
        ),
    )
    constants(
        'tutorial_gacha',
        {f'n_regular_chara_{n}': h for n, (h, _) in enumerate(first, 1)}
        | {f'n_regular_chara_{n}_rarity': s for n, (_, s) in enumerate(first, 1)}
        | {'n_group_1_odds_count': 4, 'n_group_2_odds_count': 1},
    )


def write_map():
    table(
        'obstacle_type',
        (
            {
                'n_id': n,
                's_name': f'Wild_{text}',
                'n_size_x': size,
                'n_size_y': size,
                'n_remove_time': time,
                {1: 'n_gem', 3: 'n_rice', 4: 'n_iron', 5: 'n_card_exp'}[k]: amount,
            }
            for n, (text, size, time, (k, _, amount), _) in enumerate(OBSTACLES, 1)
        ),
    )
    table(
        'decoration_type',
        (
            {
                'n_id': n,
                's_name': name,
                's_info': f'{name}_info',
                's_info_after': f'{name}_info',
                'n_road': road,
                'n_priority': n,
                'n_material_type': k,
                'n_material_value': price,
                'n_unlock_level': castle,
                'n_max_num': most,
                'n_size_x': size,
                'n_size_y': size,
            }
            for n, (name, road, size, k, price, castle, most) in enumerate(DECORATIONS, 1)
        ),
    )
    flights = [(3, 3), (-9, 9), (-10, -10), (11, -11), (14, 3), (-15, 0), (0, 0)]
    table(
        'wall_setting',
        (
            {'n_level': n, 'n_size_x': size, 'n_size_y': size, 'n_show_fog_around': 1, 'n_camera_x': x, 'n_camera_y': y, 'f_camera_scale': 0.7}
            for n, (size, (x, y)) in enumerate(zip(WALL, flights), 1)
        ),
    )
    constants(
        'wall_setting',
        {
            'n_wall_under_fog_level': 1,
            'n_tutorial_fog_size_x': FIRST_FOG,
            'n_tutorial_fog_size_y': FIRST_FOG,
            'n_tutorial_camera_x': 0,
            'n_tutorial_camera_y': 0,
            'f_tutorial_camera_scale': 0.7,
            'n_tutorial_flag': 5,
        },
    )
    table('basic_building_map', ({'n_id': n, 'n_building_type': k, 'n_x': x, 'n_y': y} for n, (k, x, y) in enumerate(FIRST_BUILDINGS, 1)))
    at = {k: (x, y) for k, x, y in FIRST_BUILDINGS}
    things = [
        {'Position': {'x': x, 'y': y}, 'Key': key}
        for key, x, y in [(2001, x, y) for x, y in ROAD]
        + [(2000 + kind, x, y) for kind, x, y in FIRST_DECORATIONS]
        + [(3000 + kind, x, y) for kind, x, y in obstacles()]
    ]
    wild = {(x + i, y + j) for kind, x, y in obstacles() for i in range(OBSTACLES[kind - 1][1]) for j in range(OBSTACLES[kind - 1][1])}
    things += [{'Position': {'x': x, 'y': y}, 'Key': 2000 + kind} for kind, x, y in BORDER if (x, y) not in wild]
    plan = {'CityMapName': 'garden', 'MapSize': {'x': 100, 'y': 100}, 'TileAssetName': ['Ground001', 'Ground002'], 'TileInfos': things}
    constants(
        'basic_building_map',
        {'s_basic_map': json.dumps(plan, separators=(',', ':'))}
        | {
            f'n_{name}_{axis}': at[k][i]
            for name, k in (('basic_city', CASTLE), ('notice_building', BOARD), ('pve_building', ROADS), ('arena_building', ARENA))
            for i, axis in enumerate('xy')
        },
    )


def write_rules():
    constants(
        'player_initialization',
        {'n_lv': 1, 'n_quest_stamina': STAMINA, 'n_rice': 800, 'n_iron': 800, 'n_mana': 300, 'n_gem': 100}
        | {f'n_chara_{n}': h for n, h in enumerate(STARTERS, 1)}
        | {'n_avatar_id': 11001, 'n_battle_item_id': 2, 'n_battle_item_num': 3, 'n_battle_item_id2': 7, 'n_battle_item_num2': 2},
    )
    table('player_initialization')
    table('system_const')
    constants(
        'system_const.city',
        {
            'n_quest_stamina_recovery_time': STAMINA_EVERY,
            'n_max_quest_stamina': STAMINA,
            'n_rename_required_gem': 50,
            'n_default_deck_num': 5,
            'n_max_extra_deck_num': 5,
            'n_required_gem_for_deck_extension': 50,
            'n_increase_cost_every_deck_buy': 50,
            'n_max_equip_num': 500,
            'n_continue_gem': 20,
            'n_gacha_tenjou': PITY,
            'n_growth_time': 30,
            'n_reset_time': 400,
            'n_reset_day_of_week': 1,
            'n_reset_month': 1,
            'n_chat_msg_max_length': 100,
            'n_keep_chat_msg_num_on_server': 100,
            'n_chat_message_valid_day': 3,
            'n_blacklist_max_size': 50,
            'n_max_mail_num_per_group': 100,
            'n_max_protected_mail_num': 20,
            'n_remove_received_mails_after_n_days': 30,
            'n_pvp_required_rice_base': 125,
            'n_pvp_required_rice_per_level': 150,
            'n_pvp_max_log_num': 50,
            'n_pvp_daily_rewardable_count': 5,
            'n_pvp_max_be_raided_count_when_offline': 5,
            'n_op_scenario': 1,
            'n_after_tutorial_scenario': 2,
        },
    )


def main():
    write_buildings()
    write_research()
    write_crafts()
    write_items()
    write_offers()
    write_missions()
    write_letters()
    write_arena()
    write_draws()
    write_map()
    write_rules()


if __name__ == '__main__':
    main()
