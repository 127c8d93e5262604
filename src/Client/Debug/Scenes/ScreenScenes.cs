/*
 * Wraps single screens of the game in scenes of their own. MenuScene opens its menu when the
 * player's data is ready, lets Fill set it up, and leaves when it closes. The leaderboard is a
 * component and not a menu, so it is placed on a card instead.
 */
using Game.Ranking;
using Game.Social;

namespace Game.Debug;

/// <summary>A scene with a single menu of the game. It ends when the menu closes.</summary>
public abstract class MenuScene<T> : ToolScene where T : MenuUIBase, new()
{
    protected override string Title => CurrScene.Name;
    protected override Requirement Needs => Requirement.Player;

    protected virtual void Fill(T menu) { }

    protected override void OnReady() => MenuUIManager.CreateMenuUi<T>(Fill).MenuClosedCallback += Leave;
}

public sealed class AccountController : MenuScene<ProfileUI>
{
    public override SceneType CurrScene => SceneType.Account;

    protected override void Fill(ProfileUI menu) => menu.Setup(Player.Profile);
}

public sealed class ChatController : MenuScene<ChatUI>
{
    public override SceneType CurrScene => SceneType.Chat;
}

public sealed class MailBoxController : MenuScene<MailBoxMenu>
{
    public override SceneType CurrScene => SceneType.MailBox;
}

public sealed class LeaderBoardController : ToolScene
{
    const float ListHeight = 1650;

    public override SceneType CurrScene => SceneType.LeaderBoard;
    protected override string Title => "Leaderboard";
    protected override Requirement Needs => Requirement.Player;

    protected override void OnReady()
    {
        // The card has no rows, just the list's height. AddPart takes the gap of 24 off again, so
        // the list is 1626 high.
        AddCard(rows: 0, more: ListHeight);
        AddPart("List", ListHeight).Add<LeaderBoardUI>();
    }
}
