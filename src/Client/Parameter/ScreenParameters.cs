namespace Game.Parameter;

// Each optional value here is a request to a screen. It is set just before the screen opens, and the screen clears it when it reads it.

public sealed class ScenarioParameter
{
    public List<string> ChapterNameList { get; } = [];
    /// <summary>Runs once, when the story has ended.</summary>
    public Action? OnComplete { get; set; }
    /// <summary>Whether the story is only shown, without opening screens, sending requests or being marked as played.</summary>
    public bool IsPreview { get; set; }

    public void Reset()
    {
        ChapterNameList.Clear();
        OnComplete = null;
        IsPreview = false;
    }
}

public sealed class ShopParameter
{
    public ShopType ToShop { get; set; } = ShopType.Package;

    public void Reset() => ToShop = ShopType.Package;
}

public sealed class GachaParameter
{
    /// <summary>The ticket that the player wants to use. The summoning opens on a banner that takes it.</summary>
    public int? TicketId { get; set; }
}

public sealed class NewsParameter
{
    /// <summary>Whether the news of the day are due. They may wait until an interrupted battle or summoning has ended.</summary>
    public bool IsDue { get; set; }
}

public sealed class InventoryParameter
{
    public GeneralItemTabType? Tab { get; set; }
}

public sealed class AcademyParameter
{
    public AcademyTab? Tab { get; set; }
    public AcademySubTab? SubTab { get; set; }
    /// <summary>The research to scroll to and point at.</summary>
    public BuildingAcademySettingRecord? Record { get; set; }
}

public sealed class BuildingParameter
{
    /// <summary>The building that the catalogue shows first and points at.</summary>
    public BuildingType? BuildingType { get; set; }
    /// <summary>The place for the next new building, instead of the first free cell.</summary>
    public (int X, int Y)? BuildPos { get; set; }
}

public sealed class ForgeParameter
{
    /// <summary>The recipe to scroll to and point at.</summary>
    public BuildingForgeSettingRecord? Record { get; set; }
}

public sealed class FactoryParameter
{
    /// <summary>The recipe to scroll to and point at.</summary>
    public BuildingFactorySettingRecord? Record { get; set; }
}

public sealed class DeckEditParameter
{
    public int? PageNo { get; set; }
    /// <summary>The position, from 0, of the battle item whose picker opens.</summary>
    public int? ItemIndex { get; set; }
}

/// <summary>The tabs of the quest menu: the story, daily dungeons, limited quests (of which there are none yet) and event dungeons.</summary>
public enum QuestTab { Main, Week, Limit, Event }

public enum GeneralItemTabType { Resource, SpeedUp, Booster, Others }

public enum AcademyTab { BattleItem = 1, Equipment, Base }

public enum AcademySubTab { Economic = 3, Military }
