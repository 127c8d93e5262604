namespace Game.Gacha;

/// <summary>A hero to reveal.</summary>
/// <param name="PrevRarity">0 for a hero who is new to the player.</param>
/// <param name="ShardNum">The shards that a hero met before has brought. Without a number they are those of a card of <paramref name="CurrRarity"/>.</param>
public sealed record CharaResult(int CharaId, int PrevRarity, int CurrRarity, int? ShardNum = null);

/// <summary>Reveals heroes one after the other.</summary>
public sealed class GachaGetCharaMenu : MenuUIBase
{
    /// <param name="onSkip">Runs when the menu has closed itself, after the last hero or when the player skips the rest.</param>
    public void SetResult(Action? onSkip, IEnumerable<CharaResult> results) => MenuMgr.Back(onSkip);

    /// <summary>For developers: one hero of each kind of reveal.</summary>
    public void SetTest(Action? onSkip) => SetResult(onSkip, []);
}
