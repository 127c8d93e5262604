using Msg;

namespace Game.Master.Gacha;

public partial class GachaConfigRecord
{
    /// The tutorial has a banner of its own, which nobody sees later.
    public bool IsTutorial => Type == 1;

    /// Some banners take only gems that were paid for.
    public ObjType GemType => PaidGemOnly == 1 ? ObjType.PaidGem : ObjType.FreeGem;
}
