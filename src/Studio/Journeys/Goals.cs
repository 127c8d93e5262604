using GardenMissionRecord = Game.Master.Core.GardenMissionRecord;

namespace Game.Journeys;

/// <summary>Determines what the open missions require, and what the player needs for that.</summary>
static class Goals
{
    /// <summary>A price is accepted without further checks if it is at most this fraction of the player's stock.</summary>
    const int SmallShare = 10;

    extension(PlayerState player)
    {
        public bool IsRequired(DailyMissionType type) =>
            player.Tables.Core.DailyMission.Records.Values.Any(mission => mission.Type == (int)type && mission.GetState(player) == MissionState.Open);

        public bool IsRequired(SevenDaysMissionType type) => player.GetWeekMissions(type).Any();

        /// <summary>Returns the open missions of the chapter and of the seven days.</summary>
        public IEnumerable<IMission> GetOpenMissions() => [.. player.GetChapterMissions(), .. player.GetWeekMissions()];

        public int GetNeededHeroLevel() => player
            .GetGoals(GardenMissionType.OwnsSpecifiedLevelCharaNumUpTo, SevenDaysMissionType.OwnsSpecifiedLevelCharaNumUpTo)
            .Select(goal => goal.Value2).DefaultIfEmpty().Max();

        public IEnumerable<int> GetAreasShortOfStars() =>
            player.GetGoals(GardenMissionType.AreaStarNumUpTo, SevenDaysMissionType.AreaStarNumUpTo).Select(goal => goal.Value2);

        public IEnumerable<(BuildingType Place, int RecipeId, int Num)> GetNeededCrafts() =>
            from mission in player.GetChapterMissions()
            let type = (GardenMissionType)mission.Type
            where type is GardenMissionType.CraftedSpecifiedBattleItem or GardenMissionType.CraftedSpecifiedEquipment
            let place = type == GardenMissionType.CraftedSpecifiedEquipment ? BuildingType.Forge : BuildingType.Factory
            select (place, mission.Value2, mission.Value - player.MissionComp.GetGardenMissionCurrentValue(mission.Id));

        /// <summary>Returns the researches that missions require or that unlock a required recipe, with all their prerequisites.</summary>
        public IEnumerable<BuildingAcademySettingRecord> GetNeededResearches()
        {
            var academy = player.Tables.Core.BuildingAcademySetting;
            var asked = player.GetGoals(GardenMissionType.SpecifiedResearchFinished, SevenDaysMissionType.SpecifiedResearchFinished);
            var recipes = player.GetNeededCrafts().Select(craft => academy.GetRecordFromCategory(
                (int)(craft.Place == BuildingType.Forge ? ResearchCategory.Equipment : ResearchCategory.BattleItem), craft.RecipeId)!);
            return asked.Select(goal => academy[goal.Value]).Concat(recipes).SelectMany(GetWay);

            IEnumerable<BuildingAcademySettingRecord> GetWay(BuildingAcademySettingRecord? research)
            {
                if (research == null || player.IsDoneResearch(research.Id)) return [];
                var group = player.Tables.Core.BuildingAcademyResearchGroup[research.GroupId];
                return [research, .. new[] { group.PrevResearch1, group.PrevResearch2, group.PrevResearch3 }.Select(academy.Find).SelectMany(GetWay)];
            }
        }

        /// <summary>Returns the buildings that must be upgraded. Those that must be built first have level 0.</summary>
        public List<BuildingData> GetNeededBuildings()
        {
            IEnumerable<(BuildingType Type, int Num, int Level)> goals =
            [
                .. player.GetGoals(GardenMissionType.BuildingNumUpTo, SevenDaysMissionType.BuildingNumUpTo)
                    .Select(goal => ((BuildingType)goal.Value2, goal.Value, goal.Value3)),
                .. player.GetNeededCrafts().Select(craft => (craft.Place, 1, craft.RecipeId)),
                .. player.GetNeededResearches().Select(research => (BuildingType.Academy, 1, research.Rank)),
            ];
            if (!goals.Any()) goals = [(BuildingType.Base, 1, player.Tables.Core.BuildingMaxSetting.MaxBaseLevel)];
            return [.. goals.SelectMany(wish => player.GetSites(wish.Type).Take(wish.Num).Where(site => site.Level < wish.Level))];
        }

        /// <summary>Returns the buildings of a type, the highest first, and then a new one if the castle allows it.</summary>
        public IEnumerable<BuildingData> GetSites(BuildingType type)
        {
            var city = player.CityComp;
            var standing = city.BuildingList.Where(thing => thing.Category == BuildingCategoryType.Building && thing.MasterId == (int)type).ToList();
            bool hasRoom = !CityRequestUtility.IsNotCreatableBuilding((int)type)
                && standing.Count < player.Tables.City.GetMaxNum((int)type, city.GetCurrentBaseLevel());
            if (hasRoom) standing.Add(new() { Category = BuildingCategoryType.Building, MasterId = (int)type });
            return standing.OrderByDescending(building => building.Level);
        }

        /// <summary>Returns the next level of a building; null at the highest one.</summary>
        public Recipe? GetNextLevel(BuildingData site) => player.Tables.City.GetUpgradeInfo(site.MasterId, site.Level + 1)?.Recipe;

        /// <summary>Returns whether a price leaves enough for the next level of every required building.</summary>
        public bool CanSpare(IEnumerable<ObjData> price)
        {
            var savings = player.GetNeededBuildings().SelectMany(site => player.GetNextLevel(site)!.Costs).ToLookup(cost => cost.Type, cost => cost.Num);
            return price.All(cost => savings[cost.Type].All(saved => player.GetNum(cost.Type) - cost.Num >= saved));
        }

        public bool IsCheapEnough(IEnumerable<ObjData> price) => player.CheckPrice(price.Where(cost => cost.Type != ObjType.Material), SmallShare) == Result.Ok;

        IEnumerable<(int Value, int Value2, int Value3)> GetGoals(GardenMissionType inChapter, SevenDaysMissionType inWeek) =>
        [
            .. player.GetChapterMissions().Where(mission => mission.Type == (int)inChapter).Select(m => (m.Value, m.Value2, m.Value3)),
            .. player.GetWeekMissions(inWeek).Select(m => (m.Value, m.Value2, m.Value3)),
        ];

        /// <summary>Returns the missions of the chapter, including those that are still locked by another one.</summary>
        IEnumerable<GardenMissionRecord> GetChapterMissions() => player.Tables.Core.GardenMission.OfChapter(player.BaseComp.GardenMissionChapter)
            .Where(mission => player.MissionComp.GetGardenMissionCurrentValue(mission.Id) < mission.RequestNum);

        IEnumerable<WeekMissionRecord> GetWeekMissions(SevenDaysMissionType? type = null) => player.Tables.Core.WeekMission.Records.Values
            .Where(mission => (type == null || mission.Type == (int)type) && mission.Days <= player.MissionComp.CurrentSevenDaysMissionDay)
            .Where(mission => mission.GetState(player) == MissionState.Open);
    }
}
