using Game.Account;
using Game.Asset;
using Game.Master;
using Game.Players;
using Game.Utility;
using Msg;
using Tavix;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Web;

namespace Game.Gallery;

/// <summary>A player without a server: everything that he asks for is done at once.</summary>
public sealed class SamplePlayer(MasterTables tables, TimeProvider time) : IAccount
{
    /// <summary>The tables of the running game.</summary>
    public static MasterTables Tables => ServiceLocator<IAccount>.Instance!.Player.Tables;

    public PlayerState Player { get; } = new(tables, new(time));
    public NGWord BannedWords { get; } = new([], [], ["rude"]);

    public void ChangeName(string name, DialogManager dialogs, Action<string> onChanged) => onChanged(Player.Base.Name = name);
    public void Reset(DialogManager dialogs, System.Action onReset) => onReset();

    /// <summary>Gives the game a player in the middle of it.</summary>
    public static void Enter(GameHost game)
    {
        WebPages.Root = new(Path.Combine(PackedContent.Host, ContentHost.PagesFolder) + "/");
        var master = ServiceLocator<MasterManager>.Instance!;
        master.LoadMasterData(PackedContent.Download.ReadFile, fault => throw new InvalidDataException(fault));
        var sample = new SamplePlayer(master.Tables, game.RealTime);
        var player = sample.Player.Base;
        (player.Name, player.PaidGem, player.FreeGem) = ("Lina the Brave", 12_300, 45_980);
        player.SetFlag(PlayerFlagsType.IsTutorialFinished);
        player.SetFlag(PlayerFlagsType.IsFreeChangeNameUsed);
        ServiceLocator<IAccount>.SetLocator(sample);
    }
}
