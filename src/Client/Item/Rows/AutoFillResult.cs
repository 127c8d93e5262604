namespace Game.Item;

/// <summary>The number of one item that an automatic use would take.</summary>
public readonly record struct AutoFillItem(int MasterId, int Count);

/// <summary>The items that an automatic use would take, and their description for the player.</summary>
public sealed record AutoFillResult(IReadOnlyList<AutoFillItem> ItemList, Sprite? Icon, string Title, string Message, string Warning, string ItemDesc);
