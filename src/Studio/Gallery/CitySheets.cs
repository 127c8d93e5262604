using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

sealed class CitySheets : IScreenSheets
{
    public IEnumerable<ScreenSheet> Sheets =>
    [
        OfNewPlayer("city-menu", game => game.Tap("ButtonMenu")),
        OfVeteran("city-grown", _ => { }),
    ];
}
