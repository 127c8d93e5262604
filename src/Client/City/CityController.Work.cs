namespace Game.City;

/// <summary>Announces what was finished while no garden was shown, as soon as the player can see it.</summary>
partial class CityController
{
    const float TimePerFurtherLine = 1;

    /// <summary>
    /// Whether each object announces by itself what is finished. Before that, everything waits for one common message, which the news of the day or a
    /// menu would hide.
    /// </summary>
    public bool AnnouncesAtOnce { get; private set; }

    /// <summary>Whether the player sees the garden, and nothing covers it.</summary>
    public bool IsInView => !TransitionManager.Instance.IsLoadingScene && TransitionManager.Instance.TopScene == SceneType.CityScene
        && Scene.MenuUIManager.IsEmpty && !Scene.GetDialogManager().HasDialog;

    void FollowWork()
    {
        var city = Player.CityComp;
        if (!AnnouncesAtOnce)
        {
            GardenWork[] finished = [.. (LocalData.GardenWork ?? []).Where(city.IsFinished)];
            bool isTutorialFinished = Player.BaseComp.IsTutorialFinished;
            bool isHidden = !IsInView || ParameterManager.Instance.NewsParameter.IsDue;
            if (isTutorialFinished && (city.HasUnreportedEnd || finished.Length > 0 && isHidden)) return;
            AnnouncesAtOnce = true;
            if (isTutorialFinished && finished.Length > 0) AnnounceTogether(finished);
        }
        List<GardenWork> running = [.. city.GetWork().Where(work => !city.IsFinished(work))];
        if (LocalData.GardenWork?.SequenceEqual(running) != true) PlayerManager.Instance.Remember(local => local.GardenWork = running);
    }

    void AnnounceTogether(GardenWork[] finished)
    {
        foreach (var work in finished)
            if (work.Task == BuildingTaskType.Unknown && objects.GetValueOrDefault(work.BuildingId) is CityBuilding building) building.PlayCompleteEffect();
        string text = string.Join('\n', finished.Select(Describe));
        float time = CityBase.MessageTime + (finished.Length - 1) * TimePerFurtherLine;
        var first = finished.Select(work => objects.GetValueOrDefault(work.BuildingId)).FirstOrDefault(thing => thing is not null);
        if (first is null) TipPopup.Instance.ShowDialogMessage(text, time);
        else first.ShowMessage(text, time);
    }

    string Describe(GardenWork work)
    {
        var (textId, name) = work.Category == BuildingCategoryType.Obstacle
            ? (Words.ClearedAway, Localize(Player.Tables.Core.ObstacleType.GetObstacleInfo(work.Target)?.Name ?? ""))
            : ((CityBuilding)objects[work.BuildingId]).DescribeEnd(work);
        return Localize(textId, name);
    }
}
