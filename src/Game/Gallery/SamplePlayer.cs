/*
 * Stands in for the account so that screens and battles can run without a server. Enter loads the
 * tables from the packed content, fills the shared player state with heroes, a deck, a name and
 * gems, and then registers itself as the IAccount. Tables reads through that registration, so it
 * works only after Enter.
 */
using Game.Account;
using Game.Asset;
using Game.Master;
using Game.Net;
using Game.Players;
using Game.Utility;
using Msg;
using Tavix;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Web;

namespace Game.Gallery;

/// <summary>A player without a server: everything that he asks for is done at once.</summary>
public sealed class SamplePlayer : IAccount
{
    /// <summary>The tables of the running game.</summary>
    public static MasterTables Tables => ServiceLocator<IAccount>.Instance!.Player.Tables;

    public PlayerState Player => PlayerManager.Instance.State;
    public NGWord BannedWords { get; } = new([], [], ["rude"]);

    /// <summary>
    /// Sets the name unchecked and passes it on at once, without opening a dialog.
    /// </summary>
    public void ChangeName(string name, DialogManager dialogs, Action<string> onChanged) => onChanged(Player.Base.Name = name);
    public void Reset(DialogManager dialogs, System.Action onReset) => onReset();

    /// <summary>Gives the game a player in the middle of it.</summary>
    public static void Enter(GameHost game)
    {
        WebPages.Root = new(Path.Combine(PackedContent.Host, ContentHost.PagesFolder) + "/");
        var master = ServiceLocator<MasterManager>.Instance!;
        // A fault in the tables stops the start, rather than leaving a game with incomplete
        // tables.
        master.LoadMasterData(PackedContent.Download.ReadFile, fault => throw new InvalidDataException(fault));
        var sample = new SamplePlayer();
        sample.Player.Clock.Set(game.RealTime.GetUtcNow().ToUnixTimeMilliseconds());
        // Rarity, level and rank are derived from the id for variety: 10011 gets rarity 2, level
        // 51 and rank 3. An id divisible by 60, such as 10020, would get level 0.
        foreach (int hero in new[] { 11001, 10001, 10003, 10011, 10002 })
            sample.Player.Chara.CharaList.Put(new() { MasterId = hero, Rarity = hero % 5 + 1, Level = hero % 60, CharaRank = hero % 4 });
        // The deck refers to heroes by id, so these must be among the five added above.
        sample.Player.Chara.DeckList.Put(new() { Id = 1, Chara1 = 11001, Chara2 = 10001, Chara3 = 10003, Chara4 = 10011, Chara5 = 10002 });
        var player = sample.Player.Base;
        (player.Name, player.PaidGem, player.FreeGem) = ("Lina the Brave", 12_300, 45_980);
        player.SetFlag(PlayerFlagsType.IsTutorialFinished);
        player.SetFlag(PlayerFlagsType.IsFreeChangeNameUsed);
        ServiceLocator<IAccount>.SetLocator(sample);
    }
}
