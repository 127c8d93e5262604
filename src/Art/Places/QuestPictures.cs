/*
 * Builds the quest menu's pictures by name, or returns null for an unknown name. A tab has two
 * pictures of the same height, a wide landscape from Header and a group of figures from Company,
 * while SetOut paints landscape and figures into one. Within a picture, later figures cover
 * earlier ones, so the order of the calls matters.
 */
namespace Art;

/// <summary>The pictures of the quest menu: that of its first page, and for each tab a landscape with a group of heroes or monsters.</summary>
public static class QuestPictures
{
    const float HeaderHeight = 400;
    /// <summary>The group stands on the right half of the canvas, beside the text.</summary>
    const float CompanyLeft = 540;

    public static Picture? Find(string name) => name switch
    {
        "set_out" => Picture.Scene(932, 1448, SetOut),
        "header_story" => Header("meadow"),
        "header_daily" => Header("brook"),
        "header_limit" => Header("lake"),
        "header_event" => Header("clouds"),
        "company_story" => Company(ink =>
        {
            Cast.Friend(ink, "Fenn", 640, 326, .9f);
            Cast.Friend(ink, "Aurel", 786, 332, .9f);
            Cast.Friend(ink, "Rosie", 946, 338, .94f, clip: "win", at: .84f, bare: true);
        }),
        "company_daily" => Company(ink =>
        {
            Cast.Foe(ink, "Lime Jelly", 640, 310, .9f);
            Cast.Foe(ink, "Ice Golem", 950, 320, .78f);
            Cast.Friend(ink, "Coral", 790, 334, .92f);
        }),
        "company_limit" => Company(ink =>
        {
            Cast.Foe(ink, "Dusk Bat", 640, 290, .9f);
            Cast.Friend(ink, "Maple", 786, 332, .9f);
            Cast.Friend(ink, "Vesper", 940, 338, .94f, "calm");
        }),
        "company_event" => Company(ink =>
        {
            Cast.Foe(ink, "Peach Jelly", 630, 310, .9f);
            Cast.Friend(ink, "Luca", 786, 332, .9f);
            Cast.Friend(ink, "Fleur", 936, 338, .94f, "wink");
        }),
        _ => null,
    };

    static Picture Header(string place) =>
        Picture.Scene(Places.Panorama, HeaderHeight, ink => Places.Draw(ink, place, Places.Panorama, HeaderHeight, horizon: .62f));

    /// <summary>
    /// The groups are placed in coordinates of the whole canvas, but their picture holds only its
    /// right half. The shift to the left makes up for this: a figure at x = 640 lands at 100.
    /// </summary>
    static Picture Company(Action<Ink> draw) =>
        Picture.Scene(CompanyLeft, HeaderHeight, ink => ink.At(-CompanyLeft, 0, () => draw(ink)));

    static void SetOut(Ink ink)
    {
        // The size repeats the one in Find and must change with it. The figures follow from back
        // to front: the heroes come after the foes, and stand lower and larger towards the end.
        Places.Draw(ink, "meadow", 932, 1448, horizon: .52f, zoom: 1.15f);
        Cast.Foe(ink, "Jade Drake", 620, 730, 1.6f);
        Cast.Foe(ink, "Dusk Bat", 210, 410, 1.4f);
        Cast.Friend(ink, "Fenn", 150, 920, 1.6f);
        Cast.Friend(ink, "Vesper", 806, 1050, 1.6f, "calm");
        Cast.Friend(ink, "Aurel", 200, 1326, 2);
        Cast.Friend(ink, "Rosie", 532, 1352, 2.1f, clip: "talk");
    }
}
