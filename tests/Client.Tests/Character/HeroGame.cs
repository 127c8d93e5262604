using Game.Character;

namespace Client.Tests;

/// <summary>A rich player in the garden, whose requests pass a relay.</summary>
public abstract class HeroGame : IDisposable
{
    /// <summary>A red, a blue and a purple hero of the first team, and a red one who is in no team.</summary>
    protected const int Rosie = 11001, Aurel = 10001, Mirra = 10002, Garnet = 10004;

    PlayedGame? played;

    private protected Relay Relay { get; } = new();
    protected PlayedGame Game => played ?? Begin(_ => { });

    protected CharaData Hero(int id) => Game.Player.CharaComp.GetChara(id)!;
    protected MenuUIBase? TopMenu => Game.Run(() => SceneController.Top.MenuUIManager.GetTopMenu());
    protected T[] Sent<T>() => [.. Relay.Received.OfType<T>()];

    protected PlayedGame Begin(Action<PlayerState> prepare)
    {
        played = PlayedGame.AtHome(player =>
        {
            Veteran.Prepare(player);
            foreach (int id in (int[])[Rosie, Aurel]) player.CharaComp.CharaList.Put(new() { MasterId = id, Rarity = 2, Level = 1, ShardNum = 15 });
            prepare(player);
        });
        played.Reroute(Relay.Before);
        played.LogInAgain();
        return played;
    }

    protected CharaStrengthMenu OpenGrowth(params int[] heroes) =>
        Game.OpenMenu<CharaStrengthMenu>(menu => menu.Set([.. heroes.Select(Hero)], 0, canStrength: true));

    protected Vector2 MiddleOf(string name) => Game.Find(name).CanvasPosition;

    protected void PressLong(Vector2 place)
    {
        Game.Touch(TouchPhase.Began, place);
        Game.Step(2);
        Game.Touch(TouchPhase.Ended, place);
        Game.Step(Playing.Rest);
    }

    /// <summary>The entries in view of the open picker that can be chosen.</summary>
    protected DeckPickerCell[] FreeEntries =>
        [.. Shown.All<DeckPickerCell>(Game.Host.Root).Where(cell => !cell.Node.Find<UsedShade>()!.Node.Active).OrderBy(cell => cell.DataIndex)];

    protected void Select(DeckPickerCell cell)
    {
        Game.Tap(cell.Button.Node.CanvasPosition);
        Game.Step(Playing.Rest);
    }

    protected void PutFirstFreeEntry()
    {
        Select(FreeEntries[0]);
        Game.TapAndWait("ButtonSet");
    }

    protected void ClosePicker()
    {
        Game.TapAndWait("Sheet/CloseButton");
        Game.Step(.1);
    }

    public void Dispose()
    {
        played?.Dispose();
        Relay.Dispose();
    }
}
