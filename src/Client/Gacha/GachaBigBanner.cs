using Game.Character;
using Game.Master.Gacha;

namespace Game.Gacha;

/// <summary>
/// The large picture of a banner with its name plates. A banner without a picture shows its featured heroes in turn, in front of the mirror.
/// </summary>
public sealed class GachaBigBanner : Component
{
    public const float Height = Art.Summons.Height;
    const float ChangeSpineTime = 4, FadeSeconds = .3f, Feet = 1056, FigureHeight = 780;

    Node? shown;
    GachaConfigRecord? banner;
    Routine? rotation;

    /// <summary>The banner's heroes, except those that are missing in the tables.</summary>
    public IReadOnlyList<FeaturedChara> Featured { get; private set; } = [];

    /// <summary>The index of the featured hero whose figure is shown; 0 for a banner with a picture.</summary>
    public int CharaIndex { get; private set; }

    /// <summary>
    /// Shows a banner. Everything that was shown or being loaded for the previous one is removed with its node, so none of it can appear late.
    /// </summary>
    public void SetGachaData(GachaData gachaData)
    {
        if (banner?.MasterId == gachaData.MasterDataRecord.MasterId) return;
        banner = gachaData.MasterDataRecord;
        Featured = [.. banner.Featured.Where(hero => Player.Tables.Core.CharacterTable.Find(hero.CharaId) != null)];
        CharaIndex = 0;
        rotation?.Stop();
        shown?.Destroy();
        shown = AddLayer(Node, "Banner");
        if (banner.BigBanner == "") ShowMirror(shown);
        else ShowPicture(shown, banner);
    }

    static Node AddLayer(Node parent, string name) => parent.Add(name).FromTop(0, 0, Canvas.Width, Height);

    static void FadeIn(Node node)
    {
        node.Alpha = 0;
        node.DoFade(1, FadeSeconds);
    }

    void ShowPicture(Node layer, GachaConfigRecord record)
    {
        Load(layer.Add("Landscape").At(Canvas.Width / 2, Height / 2, Panorama.Width, Height).Add<Panorama>().Picture, AssetAddress.GachaPlace(record));
        var heroes = layer.Add("Picture").At(Canvas.Width / 2, Height / 2, Art.Summons.Width, Height).Add<Picture>();
        heroes.Overflows = true;
        Load(heroes, AssetAddress.GachaBigBanner(record));
        Twinkle.Scatter(layer, (190, 470, 70), (890, 460, 90), (270, 320, 50), (810, 300, 56), (60, 560, 60), (1020, 570, 50));
        foreach (var hero in Featured) AddPlate(layer, hero).DoPop(0, FadeSeconds);
    }

    static void Load(Picture picture, string[] addresses) => picture.Node.Add<AssetSlot<Sprite>>().Load(addresses, sprite =>
    {
        picture.Sprite = sprite;
        FadeIn(picture.Node);
    });

    void ShowMirror(Node layer)
    {
        var mirror = layer.Add("Mirror").At(Canvas.Width / 2, 610).Add<Mirror>();
        mirror.Node.Scale = new(.7f);
        layer.Add("Shadow").At(Canvas.Width / 2, Feet, 380, 64).AddSketch(new FootShadow());
        Twinkle.Scatter(layer, (200, 450, 70), (890, 470, 90), (110, 760, 56), (980, 740, 60));
        if (Featured.Count > 0) rotation = StartRoutine(Rotate(layer));
    }

    IEnumerator<Wait> Rotate(Node layer)
    {
        Node? current = null;
        for (int index = 0; current is null || Featured.Count > 1; index = (index + 1) % Featured.Count)
        {
            var next = AddLayer(layer, "Featured");
            var figure = ShowSpine(next, Featured[index]);
            yield return Wait.Until(() => figure.Figure is not null);
            CharaIndex = index;
            FadeInOut(current, next);
            current = next;
            yield return Wait.Seconds(ChangeSpineTime);
        }
    }

    /// <summary>Adds a hero with a name plate to a layer, which is invisible until it fades in.</summary>
    static FigureView ShowSpine(Node layer, FeaturedChara hero)
    {
        layer.Alpha = 0;
        var figure = layer.Add("Figure").At(Canvas.Width / 2, Feet).Add<FigureView>();
        figure.ShowHero(hero.CharaId, FigureHeight);
        AddPlate(layer, hero);
        return figure;
    }

    static void FadeInOut(Node? outgoing, Node incoming)
    {
        outgoing?.DoFade(0, FadeSeconds).OnComplete(outgoing.Destroy);
        FadeIn(incoming);
    }

    static Node AddPlate(Node layer, FeaturedChara hero)
    {
        var plate = layer.Add("CharaName").Add<GachaCharaNameUI>();
        plate.SetCharaName(hero);
        return plate.Node;
    }
}
