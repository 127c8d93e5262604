using Game.Home;

namespace Game.City;

partial class WallManager
{
    const float CameraTime = .5f, FogFadeTime = .7f;
    /// <summary>The cells from one sparkle to the next along a wall that appears.</summary>
    const int SparkleGap = 6;

    Routine? expansion;

    /// <summary>
    /// Lets the garden grow before the player's eyes: from the level that is shown to his own, one at a time. The tutorial's fog lifts to the
    /// first level. With nothing to show it ends at once.
    /// </summary>
    public void FogExpand(Action? onComplete = null) => expansion = StartRoutine(Expand(expansion, onComplete));

    IEnumerator<Wait> Expand(Routine? earlier, Action? onComplete)
    {
        if (earlier is { IsDone: false }) yield return earlier;
        if (isTutorialFog || WallLevel < Player.BaseComp.WallLevel)
        {
            using var hold = InputManager.Hold(this);
            CityController.Instance.Deselect();
            HomeUI.Instance.FadeOut();
            var rules = Settings.Attribute;
            if (isTutorialFog) yield return StartRoutine(FogExpandAnimation(new(rules.TutorialCameraX, rules.TutorialCameraY), rules.TutorialCameraScale, 1));
            while (WallLevel < Player.BaseComp.WallLevel)
            {
                var shown = Settings[WallLevel];
                yield return StartRoutine(FogExpandAnimation(new(shown.CameraX, shown.CameraY), shown.CameraScale, WallLevel + 1));
            }
            HomeUI.Instance.FadeIn();
        }
        onComplete?.Invoke();
    }

    IEnumerator<Wait> FogExpandAnimation(Cell cameraCell, float cameraZoom, int level)
    {
        var city = CityController.Instance;
        yield return city.Camera.Focus(CellArea.Of(cameraCell).Middle, CameraTime);
        yield return city.Camera.Zoom(cameraZoom, CameraTime);
        isTutorialFog = false;
        ShowFog(level, FogFadeTime);
        yield return Wait.Frame; // with the new lawn, the wall would make that frame late
        ShowWall(FogFadeTime);
        SoundEffects.Play("ui_building_end");
        var rim = Inside.Grow(1, 1).Cells().Where(cell => !Inside.Contains(cell) && (cell.X % SparkleGap == 0 || cell.Y % SparkleGap == 0));
        foreach (var cell in rim) city.Vfx.PlayCityVfx(CityVfxType.Sparkle, CellArea.Of(cell).Middle, scale: 2);
        yield return Wait.Seconds(FogFadeTime);
    }
}
