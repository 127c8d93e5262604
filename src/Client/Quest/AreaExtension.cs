namespace Game.Quest;

static class AreaExtension
{
    extension(IAreaRecord area)
    {
        /// <summary>The tab that lists the area.</summary>
        public QuestTab Tab => area switch
        {
            DailyDungeonAreaRecord => QuestTab.Week,
            EventDungeonAreaRecord => QuestTab.Event,
            _ => QuestTab.Main,
        };

        /// <summary>The text id of the title. Dungeons have none of their own, and use the name of their tab.</summary>
        public string TitleId => area.Title != "" ? area.Title : area.Tab.NameId;
    }

    extension(QuestTab tab)
    {
        public string NameId => tab switch
        {
            QuestTab.Week => "Label_quest_daily",
            QuestTab.Limit => "Label_quest_limit",
            QuestTab.Event => "Label_quest_event",
            _ => "Label_quest_story",
        };
    }
}
