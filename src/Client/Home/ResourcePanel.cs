using System.Globalization;
using Game.Debug;
using Game.Net;
using Msg;
using Tavix.Engine;
using Tavix.Event;
using Tavix.Inputs;
using Tavix.Utility;

namespace Game.Home;

/// <summary>The bar over the garden: the player's gems, rice, iron and mana. What he receives flies here.</summary>
public sealed partial class ResourcePanel : Component
{
    /// <summary>What a developer gets for a press on the mana.</summary>
    const int CheatedMana = 10_000;

    protected override void OnCreated()
    {
        RegisterRewardCollect();
        GameEvent.Listen(this, Refresh, GameEventData.PlayerStateChanged, GameEventData.PlayerSync);
        if (!Configs.Instance.IsDeveloper) return;
        mana.HasMore = mana.Interactable = true;
        mana.OnClickExt(_ => AddMana());
    }

    protected override void OnEnabled() => Refresh();

    void Refresh()
    {
        var player = PlayerManager.Instance.State.Base;
        gems.Text = CommonFunc.GetResourceNumFormat(player.Gems);
        rice.Text = CommonFunc.GetResourceNumFormat(player.Rice);
        iron.Text = CommonFunc.GetResourceNumFormat(player.Iron);
        mana.Text = player.Mana.ToString(CultureInfo.InvariantCulture);
    }

    void RegisterRewardCollect()
    {
        var flights = RewardCollect.Instance;
        flights.Register(ObjType.FreeGem, gems.Node);
        flights.Register(ObjType.PaidGem, gems.Node);
        flights.Register(ObjType.Rice, rice.Node);
        flights.Register(ObjType.Iron, iron.Node);
        flights.Register(ObjType.Mana, mana.Node);
    }

    void AddMana()
    {
        var cheat = new SendCheatCodeCmd { Type = CheatCodeType.AddResource, Param1 = (int)ResourceType.Mana, Param2 = CheatedMana };
        cheat.Request(onOk: _ => RewardCollect.Instance.Collect(new() { Type = ObjType.Mana, Num = CheatedMana }, from: Node.Parent!));
    }
}
