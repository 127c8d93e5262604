/*
 * Decides whether the player may change the name or the icon, by returning the first result that
 * applies; neither check assigns anything to the player.
 */
using Game.Players;

namespace Msg;

public partial class ChangeNameCmd : ICheckedCmd
{
    /// <summary>In 16-bit units.</summary>
    public const int NameLength = 16;

    public EnumResult<Result> Check(PlayerState player)
    {
        if (string.IsNullOrWhiteSpace(Name) || Name.Length > NameLength) return Result.InvalidRequest;
        if (Name == player.Base.Name) return Result.NothingChanged;
        // Until the flag is set, a rename costs nothing, so the player's gems are not looked at.
        bool isFree = !player.Base.HasFlag(PlayerFlagsType.IsFreeChangeNameUsed);
        return isFree ? Result.Ok : player.CheckPrice(ObjType.FreeGem, player.SystemConst.RenameRequiredGem);
    }
}

public partial class SetIconCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        // Comes before the lookup, so the current icon gives NothingChanged whether or not the
        // character is found.
        if (player.Base.Icon == CharaMasterId) return Result.NothingChanged;
        return player.Chara.GetChara(CharaMasterId) == null ? Result.CharaNotExists : Result.Ok;
    }
}
