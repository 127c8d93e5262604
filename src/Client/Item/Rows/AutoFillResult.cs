namespace Game.Item;

/// <summary>How many of one item an automatic use would take.</summary>
public readonly record struct AutoFillItem(int MasterId, int Count);

/// <summary>What an automatic use would take, and how it is described to the player.</summary>
public sealed record AutoFillResult(IReadOnlyList<AutoFillItem> ItemList, Sprite? Icon, string Title, string Message, string Warning, string ItemDesc);
