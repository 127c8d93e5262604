/*
 * Checks the profile of the player and of others: the picture, the name and the look-up. The test
 * framework makes a new instance of the class for each test, so each has a game of its own in the
 * field, which Dispose ends.
 */
using Game.Account;
using Game.Arena;
using Game.Social;

namespace Client.Tests;

public sealed class ProfileTests : IDisposable
{
    readonly PlayedGame game = PlayedGame.AtHome();

    public void Dispose() => game.Dispose();

    int Shown => game.Find("ProfileUI/Face").Get<FaceIcon>()!.Id;
    Drawing? PictureAtHome => game.Find("ButtonProfile").Get<Sketch>()!.Drawing;

    [Fact]
    public void The_picture_changes_only_when_the_server_has_taken_it()
    {
        // The picture in use is left out, since its face cannot be chosen again. The test needs
        // two other heroes.
        int[] others = [.. game.Player.CharaComp.CharaList.Select(hero => hero.MasterId).Where(id => id != game.Player.BaseComp.Icon)];
        var before = PictureAtHome;
        game.TapAndWait("ButtonProfile", "ButtonIcon", $"Face{others[0]}", "ButtonSet");
        Assert.NotEqual(before, PictureAtHome);
        Assert.Equal((others[0], others[0]), (Shown, (int)game.Player.BaseComp.Icon));
        Assert.False(game.Find($"Face{others[0]}").Interactable);

        // Refusing starts only after the first change went through, so the picture to fall back on
        // is others[0].
        using var relay = game.Refuse<SetIconCmd>(Result.CharaNotExists);
        game.TapAndWait($"Face{others[1]}", "ButtonSet");
        game.Answer("CharaNotExists", "ButtonOk");
        Assert.Equal(others[0], Shown);
        game.TapAndWait("CloseButton", "ButtonRename");
        Assert.True(game.Shows<DialogChangeName>());
    }

    [Fact]
    public void Another_player_without_a_picture_does_not_borrow_the_players_own()
    {
        int[] heroes = [.. game.Player.CharaComp.CharaList.Select(hero => hero.MasterId)];
        // The own picture becomes that of the second hero, so that borrowing it would differ from
        // the expected lowest id, provided the second hero is not the lowest.
        game.Send(new SetIconCmd { CharaMasterId = heroes[1] });
        game.OpenMenu<ProfileUI>(menu => menu.Setup(new OtherPlayerInfo()));
        Assert.Equal(heroes.Min(), Shown);
    }

    [Fact]
    public void The_longest_name_is_shown_whole_in_the_profile_and_in_the_arena()
    {
        const string longest = "桜井花子の庭園物語薔薇組委員会長";
        game.Send(new ChangeNameCmd { Name = longest });
        game.TapAndWait("ButtonProfile");
        AssertWhole("ProfileUI/Name");
        game.OpenMenu<ArenaUI>();
        AssertWhole("Me/Player/Name");

        void AssertWhole(string path)
        {
            var layout = game.Find(path).Get<Label>()!.Layout;
            // All 16 characters must stand on the first line; a name that is cut or wrapped has
            // fewer there. The text may shrink to fit, but not below Look.Small.
            Assert.Equal(longest.Length, layout.Lines[0].Count);
            Assert.True(layout.Size >= Look.Small, $"{path}: {layout.Size}");
        }
    }

    [Fact]
    public void A_look_up_without_a_card_opens_nothing_and_says_so()
    {
        game.Run(() => ProfileUI.LookUp(SceneController.Top.MenuUIManager, zovid: 5));
        game.Answer("Label_profile_missing", "ButtonOk");
        Assert.False(game.Shows<ProfileUI>());
    }
}
