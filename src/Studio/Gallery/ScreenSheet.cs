using System.Text.RegularExpressions;
using Game.Samples;

namespace Game.Gallery;

/// <summary>The sheets of a feature. The gallery and the screen check find all classes that implement this.</summary>
public interface IScreenSheets
{
    IEnumerable<ScreenSheet> Sheets { get; }
}

/// <summary>One state of a screen. The gallery draws it in four languages, and a test checks it in each of them.</summary>
public sealed record ScreenSheet
{
    public static readonly AppLanguageType[] Languages = [AppLanguageType.En, AppLanguageType.Ja, AppLanguageType.ZhHans, AppLanguageType.ZhHant];

    readonly Func<AppLanguageType, HeadlessGame> begin;
    readonly Action<HeadlessGame> open;

    ScreenSheet(string name, Func<AppLanguageType, HeadlessGame> begin, Action<HeadlessGame> open)
    {
        Name = name;
        this.begin = begin;
        this.open = open;
    }

    public static IReadOnlyList<ScreenSheet> All { get; } =
    [
        .. typeof(ScreenSheet).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IScreenSheets)))
            .SelectMany(type => ((IScreenSheets)Activator.CreateInstance(type)!).Sheets),
    ];

    public string Name { get; }

    /// <summary>The name of the checked node. By default this is the top dialog, then the top menu, then the scene.</summary>
    public string? Top { get; init; }

    /// <summary>Patterns of faults that are intended, such as "dead.*ButtonGuild". A comment beside them gives the reason.</summary>
    public string[] ExpectedFaults { get; init; } = [];

    /// <summary>A sheet that begins in the garden of a new player, with a real server.</summary>
    public static ScreenSheet OfNewPlayer(string name, Action<PlayedGame> open) => Of(name, null, open);

    /// <summary>A sheet that begins in the garden of a <see cref="Veteran"/>.</summary>
    public static ScreenSheet OfVeteran(string name, Action<PlayedGame> open) => Of(name, Veteran.Prepare, open);

    /// <summary>A sheet that begins in the garden of a player who was prepared on the server.</summary>
    public static ScreenSheet Of(string name, Action<PlayerState>? prepare, Action<PlayedGame> open, bool isDeveloper = false) =>
        new(name, language => PlayedGame.AtHome(prepare, language, isDeveloper), game => open((PlayedGame)game));

    /// <summary>A sheet that begins at the title, with a player who has reached a step of the tutorial.</summary>
    public static ScreenSheet OfTutorial(string name, int step, Action<PlayedGame> open) =>
        new(name, language => PlayedGame.BeforeTutorial(player => player.BaseComp.TutorialId = step, language), game => open((PlayedGame)game));

    /// <summary>A sheet that needs no server, for the screens of the framework and for staged battles.</summary>
    public static ScreenSheet OfSample(string name, Action<HeadlessGame> open) => new(name, language => new SampleGame(language), open);

    /// <summary>Creates the game in its first state.</summary>
    public HeadlessGame Begin(AppLanguageType language) => begin(language);

    /// <summary>Opens the screen in such a game, and waits until it is at rest.</summary>
    public void Open(HeadlessGame game)
    {
        open(game);
        game.Step(Playing.Rest);
    }

    /// <summary>Creates a game that shows the screen at rest.</summary>
    public HeadlessGame Show(AppLanguageType language)
    {
        var game = Begin(language);
        try
        {
            Open(game);
            return game;
        }
        catch (Exception e)
        {
            game.Dispose();
            throw new InvalidOperationException($"The sheet {Name} cannot be shown in {language}: {e.Message}", e);
        }
    }

    /// <summary>Returns the faults of the screen in a game that shows it.</summary>
    public string[] Faults(HeadlessGame game) => game.Run(() =>
        ScreenCheck.Faults(TopNode(game)).Where(fault => !ExpectedFaults.Any(pattern => Regex.IsMatch(fault, pattern))).ToArray());

    Node TopNode(HeadlessGame game)
    {
        if (Top != null) return game.Find(Top);
        var scene = SceneController.Top;
        var dialog = Shown.All<DialogBehaviour>(scene.Node).LastOrDefault();
        return dialog?.Node ?? scene.MenuUIManager.GetTopMenu()?.Node ?? scene.Node;
    }
}
