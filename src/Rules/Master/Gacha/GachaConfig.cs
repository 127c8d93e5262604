using Msg;

namespace Game.Master.Gacha;

public partial class GachaConfigRecord
{
    /// <summary>The tutorial has a banner of its own, which nobody sees later.</summary>
    public bool IsTutorial => Type == 1;

    /// <summary>Some banners take only gems that were paid for.</summary>
    public ObjType GemType => PaidGemOnly == 1 ? ObjType.PaidGem : ObjType.FreeGem;
}
