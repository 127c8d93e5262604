using System.Globalization;
using Game.Players;
using Game.Utility;

namespace Msg;

public partial class ChangeNameCmd : ICheckedCmd
{
    /// <summary>In 16-bit units.</summary>
    public const int NameLength = 16;

    /// <summary>In gems. The first change is free, and so is every name that a player tries before the tutorial is over.</summary>
    public static int GetPrice(PlayerState player) =>
        player.BaseComp is { IsFreeChangeNameUsed: true, IsTutorialFinished: true } ? player.SystemConst.RenameRequiredGem : 0;

    public EnumResult<Result> Check(PlayerState player)
    {
        if (Name == player.BaseComp.Name) return Result.NothingChanged;
        // Other players see the name, so it must fit into one line of their screens.
        if (!Name.IsVisible() || Name.Length > NameLength || Name.Any(BreaksLines)) return Result.InvalidRequest;
        return player.CheckPrice(ObjType.FreeGem, GetPrice(player));
    }

    static bool BreaksLines(char c) =>
        char.GetUnicodeCategory(c) is UnicodeCategory.Control or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator;
}

public partial class GetOtherPlayerInfoCmd : ICheckedCmd
{
    public const int MaxCards = 100;

    public EnumResult<Result> Check(PlayerState player) => TargetZovidList.Count <= MaxCards ? Result.Ok : Result.InvalidRequest;
}

public partial class SetIconCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (player.BaseComp.Icon == CharaMasterId) return Result.NothingChanged;
        return player.CharaComp.GetChara(CharaMasterId) == null ? Result.CharaNotExists : Result.Ok;
    }
}
