using static Game.Quest.AreaSelection;

namespace Game.Quest;

static class AreaExtension
{
    extension(IAreaRecord area)
    {
        /// <summary>The tab that lists it.</summary>
        public ToggleType Tab => area switch
        {
            DailyDungeonAreaRecord => ToggleType.Week,
            EventDungeonAreaRecord => ToggleType.Event,
            _ => ToggleType.Main,
        };

        /// <summary>Dungeons have no title of their own, and take the name of their tab.</summary>
        public string TitleId => area.Title != "" ? area.Title : area.Tab.NameId;
    }

    extension(ToggleType tab)
    {
        public string NameId => tab switch
        {
            ToggleType.Week => "Label_quest_daily",
            ToggleType.Event => "Label_quest_event",
            _ => "Label_quest_story",
        };
    }
}
