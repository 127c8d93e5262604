using System.Globalization;
using Game.Master.Core;
using static Game.Master.Core.TutorialCommands;

namespace Game.Story;

/// <summary>The commands with which a chapter controls the game, and their arguments.</summary>
public static class StoryCommands
{
    public const string MainPlaceName = "MainPlaceName", SubPlaceName = "SubPlaceName", HidePlaceName = "HidePlaceName";
    public const string PauseGameBgm = "PauseGameBgm", Raycast = "Raycast", SkipCancel = "SkipCancel";

    /// <summary>The variable that says whether one of the player's decks holds a hero.</summary>
    public const string DeckEditVariable = "DeckEdit";

    enum Kind { Integer, Number, Flag, Word, OptionalWord }

    static readonly Dictionary<string, Kind[]> Arguments = new()
    {
        [MainPlaceName] = [],
        [SubPlaceName] = [],
        [HidePlaceName] = [],
        [PauseGameBgm] = [],
        [Raycast] = [Kind.Flag],
        [SkipCancel] = [],
        [Menu] = [Kind.Flag, Kind.OptionalWord],
        [Attention] = [Kind.Word, Kind.OptionalWord, Kind.OptionalWord],
        [AttentionOff] = [],
        [CameraMove] = [Kind.Integer, Kind.Integer, Kind.Number],
        [CameraZoom] = [Kind.Number, Kind.Number],
        [WallUnlock] = [],
        [UseBuilding] = [Kind.Integer],
        [QuestSelect] = [],
        [DeckEdit] = [],
        [InputName] = [],
        [Collect] = [Kind.Integer],
        [UpgradeBuilding] = [Kind.Integer],
        [TutorialCommands.Gacha] = [],
        [Battle] = [],
        [RemoveObstacle] = [Kind.Integer, Kind.Integer],
        [Strength] = [],
        [CreateBuilding] = [Kind.Integer, Kind.Integer, Kind.Integer],
        [Finished] = [],
    };

    public static IEnumerable<string> All => Arguments.Keys;

    /// <summary>Whether a command needs the game's screens, and not only the stage of its story.</summary>
    public static bool IsOfTutorial(string id) => id.StartsWith("Tutorial_", StringComparison.Ordinal);

    /// <summary>What is wrong with a command as it is written; null when nothing is.</summary>
    public static string? Fault(string id, string[] arguments)
    {
        if (!Arguments.TryGetValue(id, out var kinds)) return $"there is no command {id}";
        bool fits = arguments.Length <= kinds.Length && kinds.Index().All(kind => Fits(kind.Item, arguments.ElementAtOrDefault(kind.Index)));
        return fits ? null : $"{id} takes {(kinds.Length == 0 ? "nothing" : string.Join(", ", kinds))}";
    }

    static bool Fits(Kind kind, string? argument) => kind switch
    {
        Kind.Integer => int.TryParse(argument, CultureInfo.InvariantCulture, out _),
        Kind.Number => float.TryParse(argument, CultureInfo.InvariantCulture, out _),
        Kind.Flag => bool.TryParse(argument, out _),
        Kind.Word => argument != null,
        _ => true,
    };

    /// <summary>Whether a command may be used only in the chapter of the step that asks for it.</summary>
    public static bool IsBoundToStep(string id) => id is InputName or Collect or UpgradeBuilding or Battle or RemoveObstacle or Strength or Finished;

    /// <summary>The parameter by which the table of steps identifies a command.</summary>
    public static int GetStepParam(CommandRow row) => row.Id is Collect or UpgradeBuilding or CreateBuilding ? row.Integer(0) : 0;
}
