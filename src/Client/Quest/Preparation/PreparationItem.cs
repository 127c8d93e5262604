/*
 * Shows a team as a row of five heroes, or a notice if it has none. The Setup overloads lead from
 * a deck id to a team and then to a list of pairs of hero and equipment, and Show fills or clears
 * each place. Cells can be set up again for another team, so places without a hero are cleared as
 * well.
 */
using Game.Character;

namespace Game.Quest;

/// <summary>A team for a battle: one of the player's, or that of another player.</summary>
public sealed class PreparationItem : ListCell
{
    const int Places = 5;

    readonly AssetSlot<Sprite>[] portraits = new AssetSlot<Sprite>[Places];
    TeamRow charaList = null!;
    Label nobody = null!;

    protected override void Build()
    {
        var (width, height) = (Node.Size.X, Node.Size.Y);
        charaList = Node.Add("Team").FromTop(0, 0, width, height).Add<TeamRow>();
        nobody = Node.Add("Nobody").FromTop(Look.Space, 0, width - 2 * Look.Space, height).AddLabel(Styles.Body);
        for (int i = 0; i < Places; i++) portraits[i] = Node.Add<AssetSlot<Sprite>>();
    }

    /// <summary>Shows one of the player's teams.</summary>
    public void Setup(int deckId) => Setup(Player.CharaComp.GetTeam(deckId));

    /// <summary>
    /// Pairs heroes and equipment by position. Zip stops at the shorter list, so a hero beyond the
    /// last entry of Equipments would not be shown.
    /// </summary>
    public void Setup(TeamData? team) => Setup(team is null ? [] : [.. team.Charas.Zip(team.Equipments)]);

    /// <param name="places">The places from left to right. Missing ones stay empty.</param>
    public void Setup(IReadOnlyList<(CharaData? Chara, EquipmentData? Piece)> places)
    {
        for (int i = 0; i < Places; i++)
        {
            // Beyond the end of the list this gives a pair of nulls, which Show treats as an empty
            // place.
            var (chara, piece) = places.ElementAtOrDefault(i);
            Show(i, chara, piece);
        }
        nobody.Text = places.Any(place => place.Chara is not null) ? "" : Localize("Label_quest_team_empty");
    }

    void Show(int place, CharaData? chara, EquipmentData? piece)
    {
        var tables = Player.Tables.Core;
        // A hero whose MasterId is not in the table is shown as an empty place too.
        if (chara is null || tables.CharacterTable.Find(chara.MasterId) is not { } kind)
        {
            portraits[place].Clear();
            charaList.Clear(place);
            return;
        }
        string level = CommonFunc.FormatLevel(chara.Level), power = $"{CharacterUtility.CalcCharaPowerWithEquipment(tables, chara, piece)}";
        // The place is drawn in the callback, so its level and power appear together with the
        // portrait.
        portraits[place].Load(AssetAddress.CharacterThumb(kind), sprite =>
            charaList.Show(place, new(sprite, kind.Attribute, chara.Rarity, chara.CharaRank), level, power));
    }
}
