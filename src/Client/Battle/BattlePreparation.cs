using Game.InGame.Battle;

namespace Game.Battle;

/// <summary>
/// Prepares, behind the loading screen, what a battle may need later, so that nothing stalls or appears late when it is first used.
/// </summary>
static class BattlePreparation
{
    const int WarmUpMoves = 4;

    static readonly VoiceType[] Voices =
        [VoiceType.BattleStart, VoiceType.Attack1, VoiceType.Attack2, VoiceType.Attack3, VoiceType.Damage, VoiceType.Skill];

    public static void Run(CoreGameController battle)
    {
        var combat = battle.Combat;
        battle.SkillVfx.Prepare();
        battle.Sounds.Prepare(AudioType.SE, combat.ItemInfos.OfType<BattleItemInfo>().Select(item => item.Master.Se));
        battle.Sounds.Prepare(AudioType.VOICE, combat.Heroes.OfType<BattleHero>().SelectMany(hero => Voices.Select(hero.Master.GetVoice)));
        foreach (var address in FiguresOf(combat).DistinctBy(address => address[0])) Hold(battle.Node, address);
    }

    /// <summary>The figures that the battle shows: those of the team, those that skills need, and the enemies of all waves.</summary>
    static IEnumerable<string[]> FiguresOf(BattleCombat combat)
    {
        foreach (var unit in combat.Heroes.Concat(combat.Enemies).OfType<BattleUnit>()) yield return AssetAddress.CharacterModel(unit.Master.Id);
        foreach (var wave in combat.Quest?.Waves() ?? [])
            for (int place = 0; place < BattleUtility.MaxEnemy; place++)
                if (wave.GetMonsterSetting(place) is { } monster) yield return AssetAddress.MonsterModel(monster.MonsterId);
    }

    /// <summary>Keeps a figure loaded as long as the scene lasts.</summary>
    static void Hold(Node scene, string[] address) => scene.Add<AssetSlot<FigureData>>().Load(address, figure =>
    {
        if (figure is not null) scene.Host.Painter.Prepare(figure.Picture);
    });

    /// <summary>
    /// Plays a few moves in a separate battle, on another thread, while the loading screen appears. Code is compiled when it first runs, and the
    /// player's first move would otherwise have to wait for much of it. The board has all kinds of pieces.
    /// </summary>
    public static void WarmUp(CoreTables tables, BattleStart start)
    {
        var cells = Enumerable.Range(0, BattleUtility.Width * BattleUtility.Height).Select(i => $"{i % 5 + 1}|{i % 3}");
        Background.Run(() => BattleBot.Play(new BattleCore(tables, start, string.Join(',', cells)), WarmUpMoves));
    }
}
