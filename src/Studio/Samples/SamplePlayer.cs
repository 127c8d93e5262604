/*
 * Fills the player of a running game with fixed data, so that screens have something to show.
 * Enter loads the master data first, then sets the clock, the heroes, the deck and the profile.
 */
using Tavix.Web;

namespace Game.Samples;

/// <summary>A player without a server, to show screens with.</summary>
public static class SamplePlayer
{
    /// <summary>The tables of the running game.</summary>
    public static MasterSet Tables => Player.Tables;

    /// <summary>Adds a player with some progress to the game.</summary>
    public static void Enter(GameHost game)
    {
        WebPages.Root = new(Path.Combine(PackedContent.Host, ContentHost.PagesFolder) + "/");
        var master = ServiceLocator<MasterManager>.Instance!;
        // A fault in the data throws at once, so no screen is shown with incomplete tables.
        master.LoadMasterData(PackedContent.Download.ReadFile, fault => throw new InvalidDataException(fault));
        var sample = Player;
        sample.Clock.Set(game.RealTime.GetUtcNow().ToUnixTimeMilliseconds());
        // The values come from the id, so the heroes differ but stay the same in each run: 10003
        // gets rarity 4, level 43 and rank 3. An id divisible by 60 would get level 0.
        foreach (int hero in new[] { 11001, 10001, 10003, 10011, 10002 })
            sample.CharaComp.CharaList.Put(new() { MasterId = hero, Rarity = hero % 5 + 1, Level = hero % 60, CharaRank = hero % 4 });
        // The deck names the same five ids as the loop above, so change both together.
        sample.CharaComp.DeckList.Put(new() { Id = 1, Chara1 = 11001, Chara2 = 10001, Chara3 = 10003, Chara4 = 10011, Chara5 = 10002 });
        var player = sample.BaseComp;
        player.Name = "Lina the Brave";
        player.PaidGem = 12_300;
        player.FreeGem = 45_980;
        player.SetFlag(PlayerFlagsType.IsTutorialFinished);
        player.SetFlag(PlayerFlagsType.IsFreeChangeNameUsed);
        FirstVisits.MarkSeen();
    }
}
