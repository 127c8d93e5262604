using Game.Character;
using Game.Equip;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

sealed class HeroSheets : IScreenSheets
{
    public IEnumerable<ScreenSheet> Sheets =>
    [
        OfVeteran("heroes-list", game => game.OpenMenu<CharaListTopMenu>()),
        OfVeteran("heroes-team", game => game.OpenMenu<DeckEditMenu>()),
        OfNewPlayer("heroes-detail", game => game.OpenDialog<DialogCharaDetail>()),
        OfNewPlayer("heroes-gear", game => game.OpenDialog<DialogEquipDetail>()),
        OfNewPlayer("heroes-mana", game => game.OpenDialog<DialogCharaManaOver>()),
        OfNewPlayer("heroes-mana-boost", game => game.OpenDialog<DialogCharaManaOverS>()),
    ];
}
