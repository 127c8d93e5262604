using Game.Bots;
using Game.Social;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

sealed class SocialSheets : IScreenSheets
{
    public IEnumerable<ScreenSheet> Sheets =>
    [
        OfNewPlayer("social-chat", game => game.OpenMenu<ChatUI>()),
        OfNewPlayer("social-mail", game => game.OpenMenu<MailBoxMenu>()),
        OfNewPlayer("social-profile", game => game.OpenMenu<ProfileUI>()),
    ];
}
