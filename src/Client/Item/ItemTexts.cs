namespace Game.Item;

/// <summary>The texts and sounds for everything that the player can own. A hero means the hero's shards here.</summary>
public static class ItemTexts
{
    const float MessageTime = 1;

    public static string Name(ObjType type, int id) =>
        type == ObjType.Chara ? Say(ItemUtility.GetCharaPieceName(Player, id)) : Say(new(ItemUtility.GetItemName(Player, type, id)));

    public static string Desc(ObjType type, int id) =>
        type == ObjType.Chara ? Say(ItemUtility.GetCharaPieceDesc(Player, id)) : Say(new(ItemUtility.GetItemDesc(Player, type, id)));

    /// <summary>Returns where to get it.</summary>
    public static string GetInfo(ObjType type, int id) => type == ObjType.Chara
        ? Say(ItemUtility.GetCharaPieceGetInfo(Player, id))
        : string.Join('\n', ItemUtility.GetItemGetInfo(Player, type, id).Select(Say));

    /// <summary>Returns a text such as "Left: 3".</summary>
    public static string Stock(int num) => $"{Localize(Words.ItemsLeft)}{num}";

    /// <summary>Plays the sounds for receiving several things. Packs of resources are silent among them.</summary>
    public static void PlaySE(IEnumerable<ObjData> things) => Play(ItemUtility.GetPickupSounds(things.Select(thing => thing.Type)));

    /// <summary>Plays the sound of one thing. A pack has the sound of its resource.</summary>
    public static void PlaySE(ObjType type, int id) => Play(ItemUtility.GetPickupSounds(Player, type, id));

    static void Play(IEnumerable<string> clips)
    {
        foreach (string clip in clips) SoundEffects.Play(clip);
    }

    /// <summary>Shows the message that an item has been used.</summary>
    public static void ShowUsed(string textId = Words.ItemUsed) => TipPopup.Instance.ShowDialogMessage(Localize(textId), MessageTime);

    static string Say(Phrase? phrase) => phrase is null or { TextId: "" } ? "" : phrase.Say(id => Localize(id));
}
