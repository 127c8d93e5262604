/*
 * Drives the equipment, hero and mana dialogs of a played game and checks what they show and which
 * commands they send. Game, Relay and the hero ids come from HeroGame: the first use of Game logs
 * in a prepared player whose requests pass Relay, so a test can refuse a command, let it through
 * again or count what was sent. Results are read from the player's state and from the nodes still
 * shown.
 */
using Game.Character;
using Game.Equip;
using Game.Item;

namespace Client.Tests;

public sealed class HeroDialogTests : HeroGame
{
    const int ManaItem = 66;

    /// <summary>
    /// Two taps bring the lock back to where it was, so nothing is sent. In the refused case one
    /// command is sent, but the piece stays unlocked.
    /// </summary>
    [Theory, InlineData(1, false, 1, 1), InlineData(2, false, 0, 0), InlineData(1, true, 1, 0)]
    public void A_lock_is_sent_once_at_closing_and_only_if_it_differs(int taps, bool isRefused, int sent, int locked)
    {
        int id = Game.Player.CharaComp.EquipmentList.First().Id, closed = 0;
        if (isRefused) Relay.Refuse<SetEquipmentsProtectedCmd>(Result.EquipmentNotExists);
        Game.OpenDialog<DialogEquipDetail>(dialog => dialog.Set(id, () => closed++));
        Game.TapAndWait([.. Enumerable.Repeat("ButtonLock", taps), "ButtonClose"]);

        Assert.Equal((sent, locked, 1), (Sent<SetEquipmentsProtectedCmd>().Length, Game.Player.CharaComp.GetEquipment(id)!.Protected, closed));
        Assert.Equal((false, isRefused), (Game.Shows<DialogEquipDetail>(), Game.Shows("EquipmentNotExists")));
    }

    [Fact]
    public void A_piece_that_is_not_owned_has_no_lock_and_shows_its_top_level()
    {
        Game.Run(() => ItemInfoUI.ShowItemDetail(SceneController.Top.GetDialogManager(), ObjType.Equipment, 21));
        Game.Step(Playing.Rest);
        Assert.Throws<ArgumentException>(() => Game.Find("ButtonLock"));
        string[] first = Game.TextsIn("Content/Values");
        Game.TapAndWait("ButtonSwitch");
        Assert.EndsWith(">35/35", Game.TextsIn("Content/Level")[0]);
        Assert.NotEqual(first, Game.TextsIn("Content/Values"));
    }

    [Fact]
    public void Heroes_of_rewards_are_shown_at_their_best_and_fast_paging_keeps_one_figure()
    {
        ObjData[] rewards = [new() { Type = ObjType.Chara, Id = Rosie, Num = 3 }, new() { Type = ObjType.Rice }, new() { Type = ObjType.Chara, Id = Aurel }];
        var dialog = Game.OpenDialog<DialogCharaDetail>(opened => opened.Set(rewards));
        Assert.EndsWith(">50/50", Game.TextsIn("Tray/Level")[0]);
        // From Rosie, previous wraps round to Aurel, next returns to Rosie and previous ends at
        // Aurel. The first tap does not wait, so the pages overlap.
        Game.Tap("ButtonPrevious");
        Game.TapAndWait("ButtonNext", "ButtonPrevious");
        Assert.Contains("Aurel", Shown.Texts(dialog.Node));
        Assert.Equal(1, Assert.Single(Shown.All<CharaSpineStrength>(dialog.Node)).Node.Alpha);
    }

    /// <summary>Drawing all of them would use up the memory and never end.</summary>
    [Fact]
    public void A_hero_to_whom_a_server_gives_a_billion_stars_is_drawn_with_a_few()
    {
        Hero(Rosie).Rarity = 1_000_000_000;
        Game.OpenMenu<CharaListTopMenu>();
        Game.Picture(108, 192).Dispose();
        Assert.NotEmpty(Shown.All<HeroCard>(Game.Host.Root));
    }

    [Fact]
    public void Mana_counts_as_used_only_when_the_server_agrees()
    {
        int used = 0;
        Game.OpenDialog<DialogCharaManaOver>(dialog => dialog.Set(ManaItem, 1, 10, null, () => used++));
        // The refusal makes a count taken at the tap differ from one taken at the answer: only the
        // latter leaves used at 0.
        Relay.Refuse<UseGeneralItemCmd>(Result.ItemNotExist);
        Game.Tap("ButtonUse");
        Game.Answer("ItemNotExist", "ButtonOk");
        Assert.Equal(0, used);

        // A null answer ends the refusal, and the command reaches the server.
        Relay.Answer = _ => null;
        Game.TapAndWait("ButtonUse");
        Assert.Equal((1, false), (used, Game.Shows<DialogCharaManaOver>()));
    }

    [Fact]
    public void A_mana_warning_leads_to_the_heroes_and_closes_what_lay_below_it()
    {
        // If only the warning closed, this dialog would still be found by Shows below.
        Game.Run(() => SceneController.Top.GetDialogManager().CreateOkDialog("", "Below"));
        Game.OpenDialog<DialogCharaManaOverS>(dialog => dialog.Set(SceneController.Top.MenuUIManager));
        Game.TapAndWait("ButtonYes");
        Assert.IsType<CharaListTopMenu>(TopMenu);
        Assert.False(Game.Shows<DialogBehaviour>());
        Game.AssertFree();
    }
}
