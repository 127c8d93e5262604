using Game.Gacha;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

sealed class GachaSheets : IScreenSheets
{
    public IEnumerable<ScreenSheet> Sheets => [OfNewPlayer("summon-new-hero", game => game.OpenMenu<GachaGetCharaMenu>())];
}
