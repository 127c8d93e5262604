using Game.InGame.Battle;
using Game.Item;

namespace Game.Battle.Views;

/// <summary>
/// Dims the board and says what the chosen item does and whom to tap. A touch on it goes through to the board, and deselects the item.
/// </summary>
public sealed class DisplayItemInfo : Component
{
    const float TextLeft = 216, Edge = 32, CardHeight = 296;

    /// <summary>Green, like the arrows over the possible targets. It has no background, because it would look like a button.</summary>
    static readonly TextStyle PromptStyle = new(Look.Large, Look.Life, Align: SKTextAlign.Left);

    ItemInfoUI item = null!;
    Label title = null!, desc = null!, prompt = null!;

    protected override void Build()
    {
        Node.AddSketch(new Glass(26, 170, Rim: false));
        var card = Node.Add("Card").At(Node.Size.X / 2, Node.Size.Y / 2 - 20, Node.Size.X - 80, CardHeight);
        float textWidth = card.Size.X - TextLeft - Edge;
        card.AddSketch(new Glass(36, 255));
        item = card.Add("Item").FromTop(Edge, 34, 156, 156).Add<ItemInfoUI>();
        item.HasStars = false;
        title = card.Add("Title").FromTop(TextLeft, 26, textWidth, 60).AddLabel(new(Look.Title, Look.Cream, Align: SKTextAlign.Left));
        desc = card.Add("Text").FromTop(TextLeft, 94, textWidth, 104).Add<Label>();
        desc.Style = new(Look.Body, Look.White, Align: SKTextAlign.Left) { LineHeight = 1.3f, Drop = 0 };
        desc.Wraps = true;
        prompt = card.Add("Prompt").FromTop(TextLeft, 210, textWidth, 60).AddLabel(PromptStyle);
        Node.Active = false;
    }

    public void Setup(BattleItemInfo info)
    {
        item.Set(ObjType.BattleItem, info.Master.Id);
        title.Text = Localize(info.Master.NameTextId);
        desc.Text = Localize(info.Master.InfoTextId);
        prompt.Text = Localize(info switch
        {
            { Master.Shuffle: > 0 } => "Label_battle_tap_shuffle",
            { TargetType: TargetType.MyAll } => "Label_battle_tap_team",
            { TargetType: TargetType.OpAll } => "Label_battle_tap_enemies",
            _ => info.TargetType.IsForAllies ? "Label_battle_tap_hero" : "Label_battle_tap_enemy",
        });
        Node.Active = true;
    }
}
