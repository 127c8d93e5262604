/*
 * Lays out a name with two icon-and-number facts side by side below it. Both Setup overloads go
 * through Show, which fills all labels and decides whether the rank is visible.
 */
using Game.UI;

namespace Game.Arena;

/// <summary>A player's name, with the trophies and, if known, the rank below it.</summary>
public sealed class PlayerInfo : Component
{
    public const float Height = 132;
    /// <summary>
    /// RankLeft is also the width of each fact, so the trophies span 0 to 190 and the rank 190 to
    /// 380.
    /// </summary>
    const float LineTop = 70, LineHeight = 56, RankLeft = 190;

    Label txtPlayer = null!, txtPoint = null!, txtRank = null!;

    protected override void Build()
    {
        txtPlayer = Node.Add("Name").FromTop(0, 6, Node.Size.X, 66).AddPlainLabel(Styles.Title.Left());
        txtPlayer.IsCut = false; // the longest names are shrunk a little
        txtPoint = AddFact("Trophies", 0, Symbols.Trophy);
        txtRank = AddFact("Rank", RankLeft, Symbols.Podium);
    }

    Label AddFact(string name, float left, Symbol symbol)
    {
        var fact = Node.Add(name).FromTop(left, LineTop, RankLeft, LineHeight);
        fact.Add("Icon").At(24, LineHeight / 2, 62, 62).AddSketch(symbol);
        // The number starts at 58 and is 190 - 66 = 124 wide, so it ends at 182, 8 short of the
        // next fact.
        return fact.Add("Num").FromTop(58, 0, RankLeft - 66, LineHeight).AddLabel(Styles.Large.Left());
    }

    public void Setup(OtherPlayerInfo info) => Show(info, hasRank: true);

    public void Setup(PlayerState player) => Show(new() { Name = player.BaseComp.Name, Trophy = player.BaseComp.Trophy }, hasRank: false);

    void Show(OtherPlayerInfo info, bool hasRank)
    {
        txtPlayer.Text = info.ShownName;
        txtPoint.Text = $"{info.Trophy}";
        txtRank.Text = $"{info.PvpRanking}";
        // The label's parent is the whole fact, so the icon disappears with the number.
        txtRank.Node.Parent!.Active = hasRank;
    }
}
