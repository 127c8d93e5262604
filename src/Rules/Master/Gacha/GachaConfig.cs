using Msg;

namespace Game.Master.Gacha;

public partial class GachaConfigRecord
{
    /// Some banners take only gems that were paid for.
    public ObjType GemType => PaidGemOnly == 1 ? ObjType.PaidGem : ObjType.FreeGem;
}
