using GardenMissionRecord = Game.Master.Core.GardenMissionRecord;

namespace Game.Journeys;

/// <summary>What the open missions ask of a player, and what he needs before he can do it.</summary>
static class Wishes
{
    /// <summary>What costs no more than one part in this many of his stock is bought without a thought.</summary>
    const int Trifle = 10;

    extension(PlayerState player)
    {
        public bool IsAsked(DailyMissionType type) =>
            player.Tables.Core.DailyMission.Records.Values.Any(mission => mission.Type == (int)type && mission.GetState(player) == MissionState.Open);

        public bool IsAsked(SevenDaysMissionType type) => player.GetWeekMissions(type).Any();

        /// <summary>The missions of the chapter and of the seven days.</summary>
        public IEnumerable<IMission> GetOpenMissions() => [.. player.GetChapterMissions(), .. player.GetWeekMissions()];

        public int GetWishedHeroLevel() => player
            .GetGoals(GardenMissionType.OwnsSpecifiedLevelCharaNumUpTo, SevenDaysMissionType.OwnsSpecifiedLevelCharaNumUpTo)
            .Select(goal => goal.Value2).DefaultIfEmpty().Max();

        public IEnumerable<int> GetAreasShortOfStars() =>
            player.GetGoals(GardenMissionType.AreaStarNumUpTo, SevenDaysMissionType.AreaStarNumUpTo).Select(goal => goal.Value2);

        public IEnumerable<(BuildingType Place, int RecipeId, int Num)> GetWishedCrafts() =>
            from mission in player.GetChapterMissions()
            let type = (GardenMissionType)mission.Type
            where type is GardenMissionType.CraftedSpecifiedBattleItem or GardenMissionType.CraftedSpecifiedEquipment
            let place = type == GardenMissionType.CraftedSpecifiedEquipment ? BuildingType.Forge : BuildingType.Factory
            select (place, mission.Value2, mission.Value - player.MissionComp.GetGardenMissionCurrentValue(mission.Id));

        /// <summary>Those that are asked for, the recipes of the wished crafts, and all that lead to them.</summary>
        public IEnumerable<BuildingAcademySettingRecord> GetWishedResearches()
        {
            var academy = player.Tables.Core.BuildingAcademySetting;
            var asked = player.GetGoals(GardenMissionType.SpecifiedResearchFinished, SevenDaysMissionType.SpecifiedResearchFinished);
            var recipes = player.GetWishedCrafts().Select(craft => academy.GetRecordFromCategory(
                (int)(craft.Place == BuildingType.Forge ? ResearchCategory.Equipment : ResearchCategory.BattleItem), craft.RecipeId)!);
            return asked.Select(goal => academy[goal.Value]).Concat(recipes).SelectMany(GetWay);

            IEnumerable<BuildingAcademySettingRecord> GetWay(BuildingAcademySettingRecord? research)
            {
                if (research == null || player.IsDoneResearch(research.Id)) return [];
                var group = player.Tables.Core.BuildingAcademyResearchGroup[research.GroupId];
                return [research, .. new[] { group.PrevResearch1, group.PrevResearch2, group.PrevResearch3 }.Select(academy.Find).SelectMany(GetWay)];
            }
        }

        /// <summary>The buildings that have to grow. One that has to be built first has level 0.</summary>
        public List<BuildingData> GetWishedBuildings()
        {
            IEnumerable<(BuildingType Type, int Num, int Level)> wishes =
            [
                .. player.GetGoals(GardenMissionType.BuildingNumUpTo, SevenDaysMissionType.BuildingNumUpTo)
                    .Select(goal => ((BuildingType)goal.Value2, goal.Value, goal.Value3)),
                .. player.GetWishedCrafts().Select(craft => (craft.Place, 1, craft.RecipeId)),
                .. player.GetWishedResearches().Select(research => (BuildingType.Academy, 1, research.Rank)),
            ];
            if (!wishes.Any()) wishes = [(BuildingType.Base, 1, player.Tables.Core.BuildingMaxSetting.MaxBaseLevel)];
            return [.. wishes.SelectMany(wish => player.GetSites(wish.Type).Take(wish.Num).Where(site => site.Level < wish.Level))];
        }

        /// <summary>The buildings of a kind from the highest down, and then a new one if the castle allows it.</summary>
        public IEnumerable<BuildingData> GetSites(BuildingType type)
        {
            var city = player.CityComp;
            var standing = city.BuildingList.Where(thing => thing.Category == BuildingCategoryType.Building && thing.MasterId == (int)type).ToList();
            bool hasRoom = !CityRequestUtility.IsNotCreatableBuilding((int)type)
                && standing.Count < player.Tables.City.GetMaxNum((int)type, city.GetCurrentBaseLevel());
            if (hasRoom) standing.Add(new() { Category = BuildingCategoryType.Building, MasterId = (int)type });
            return standing.OrderByDescending(building => building.Level);
        }

        /// <summary>Null at the highest level.</summary>
        public Recipe? GetNextLevel(BuildingData site) => player.Tables.City.GetUpgradeInfo(site.MasterId, site.Level + 1)?.Recipe;

        /// <summary>Whether a price leaves enough for the next level of any wished building.</summary>
        public bool CanSpare(IEnumerable<ObjData> price)
        {
            var savings = player.GetWishedBuildings().SelectMany(site => player.GetNextLevel(site)!.Costs).ToLookup(cost => cost.Type, cost => cost.Num);
            return price.All(cost => savings[cost.Type].All(saved => player.GetNum(cost.Type) - cost.Num >= saved));
        }

        public bool IsTrifle(IEnumerable<ObjData> price) => player.CheckPrice(price.Where(cost => cost.Type != ObjType.Material), Trifle) == Result.Ok;

        IEnumerable<(int Value, int Value2, int Value3)> GetGoals(GardenMissionType inChapter, SevenDaysMissionType inWeek) =>
        [
            .. player.GetChapterMissions().Where(mission => mission.Type == (int)inChapter).Select(m => (m.Value, m.Value2, m.Value3)),
            .. player.GetWeekMissions(inWeek).Select(m => (m.Value, m.Value2, m.Value3)),
        ];

        /// <summary>Also those that still wait for another.</summary>
        IEnumerable<GardenMissionRecord> GetChapterMissions() => player.Tables.Core.GardenMission.OfChapter(player.BaseComp.GardenMissionChapter)
            .Where(mission => player.MissionComp.GetGardenMissionCurrentValue(mission.Id) < mission.RequestNum);

        IEnumerable<WeekMissionRecord> GetWeekMissions(SevenDaysMissionType? type = null) => player.Tables.Core.WeekMission.Records.Values
            .Where(mission => (type == null || mission.Type == (int)type) && mission.Days <= player.MissionComp.CurrentSevenDaysMissionDay)
            .Where(mission => mission.GetState(player) == MissionState.Open);
    }
}
