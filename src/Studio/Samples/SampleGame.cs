/*
 * Sets up a headless game that starts on an empty backdrop with a sample player. The constructors
 * load the fonts and hand Begin to the base class, which fills the host; Dispose releases both.
 */
using Tavix.Language;

namespace Game.Samples;

/// <summary>A game without a server and without a window: the <see cref="SamplePlayer"/> in front of a <see cref="Backdrop"/>.</summary>
public sealed class SampleGame : HeadlessGame
{
    readonly FontStack fonts;

    public SampleGame(AppLanguageType language = AppLanguageType.En) : this(Start.LoadFonts(), language) { }

    /// <summary>
    /// This second constructor exists so that one font stack can go to the base class and also be
    /// kept for Dispose.
    /// </summary>
    SampleGame(FontStack fonts, AppLanguageType language) : base(fonts, host => Begin(host, language)) => this.fonts = fonts;

    static void Begin(GameHost host, AppLanguageType language)
    {
        host.Assets.Shared = AssetSharing.Assets;
        Start.Assemble(host);
        LanguageManager.Instance.Switch(language);
        host.Assets.Add(PackedContent.Download);
        SamplePlayer.Enter(host);
        host.Scenes.Add(nameof(Backdrop), scene => scene.Add<Backdrop>());
        // The title and the city also show the backdrop, so a transition to them needs no real
        // scene.
        host.Scenes.Add(SceneType.TitleScene.Name, scene => scene.Add<Backdrop>());
        host.Scenes.Add(SceneType.CityScene.Name, scene => scene.Add<Backdrop>());
        host.Scenes.Active = host.Scenes.Load(nameof(Backdrop));
    }

    public override void Dispose()
    {
        base.Dispose();
        // The fonts go last, because the game was built on them.
        fonts.Dispose();
    }
}
