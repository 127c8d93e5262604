using Game.Home;

namespace Game.City;

partial class WallManager
{
    const float CameraTime = .5f, FogFadeTime = .7f;
    /// <summary>Seconds in which the new wall appears, starting at the gate, and those for each of its pieces.</summary>
    const float GrowTime = 1.6f, PieceTime = .25f;
    /// <summary>The number of cells between two sparkles along the wall.</summary>
    const int SparkleGap = 3;
    /// <summary>How many cells the tower at the back of the wall hides behind it.</summary>
    const int TowerCells = 3;

    Routine? expansion;

    /// <summary>Whether there is a larger wall to show, and fog that can move back for it.</summary>
    bool CanGrow => WallLevel < Player.BaseComp.WallLevel && Settings.Find(WallLevel) is { ShowFogAround: > 0 } && Settings.Find(WallLevel + 1) is not null;

    /// <summary>
    /// Animates the growth of the garden, level by level, from the one that is shown to the player's own. At the first level, the tutorial's fog
    /// lifts. If there is nothing to show, it ends at once.
    /// </summary>
    public void FogExpand(Action? onComplete = null) => expansion = StartRoutine(Expand(expansion, onComplete));

    IEnumerator<Wait> Expand(Routine? earlier, Action? onComplete)
    {
        if (earlier is { IsDone: false }) yield return earlier;
        if (isTutorialFog || CanGrow)
        {
            using var hold = InputManager.Hold(this);
            var city = CityController.Instance;
            float usualScale = city.Camera.CitySize;
            city.Deselect();
            city.Camera.ShowMarks(false);
            HomeUI.Instance.FadeOut();
            var rules = Settings.Attribute;
            if (isTutorialFog) yield return StartRoutine(FogExpandAnimation(new(rules.TutorialCameraX, rules.TutorialCameraY), 1));
            while (CanGrow)
            {
                var shown = Settings[WallLevel];
                yield return StartRoutine(FogExpandAnimation(new(shown.CameraX, shown.CameraY), WallLevel + 1));
            }
            yield return city.Camera.Zoom(usualScale, CameraTime);
            city.Camera.ShowMarks(true);
            HomeUI.Instance.FadeIn();
        }
        onComplete?.Invoke();
    }

    /// <summary>
    /// Moves the view back until the whole new wall fills the window, and lets it grow. The tables also contain a scale, but the right one depends on the
    /// window.
    /// </summary>
    IEnumerator<Wait> FogExpandAnimation(Cell cameraCell, int level)
    {
        var city = CityController.Instance;
        yield return city.Camera.Focus(CellArea.Of(cameraCell).Middle, CameraTime);
        yield return city.Camera.ZoomToFill(GetWalled(level).Grow(WallBasicUnit, WallBasicUnit + TowerCells), CameraTime);
        isTutorialFog = false;
        ShowFog(level, FogFadeTime);
        yield return Wait.Frame; // building the wall together with the new lawn would make that frame late
        ShowWall(FogFadeTime);
        SoundEffects.Play("ui_building_wall");
        yield return StartRoutine(RunSparkles());
        SoundEffects.Play("ui_building_end");
        yield return Wait.Seconds(PieceTime);
    }

    /// <summary>Lets sparkles run along the wall from the gate to both sides, until they meet at the back.</summary>
    IEnumerator<Wait> RunSparkles()
    {
        var start = Host.Time.Now;
        var rim = Inside.Grow(1, 1).Cells().Where(cell => !Inside.Contains(cell) && (cell.X + cell.Y) % SparkleGap == 0);
        foreach (var place in rim.Select(cell => CellArea.Of(cell).Middle).OrderBy(GetWayFromGate).ToList())
        {
            while ((Host.Time.Now - start).TotalSeconds < GetWayFromGate(place) * GrowTime) yield return Wait.Frame;
            CityController.Instance.Vfx.PlayCityVfx(CityVfxType.WallSparkle, place, scale: 1.6f);
        }
    }

    /// <summary>
    /// Returns how far along the wall a position is from the middle of the side with the gate. 1 is the middle of the opposite side.
    /// </summary>
    static float GetWayFromGate(Vector2 place)
    {
        var grid = CellArea.GridAt(place);
        float x = Math.Abs(grid.X), y = grid.Y, side = Math.Max(x, Math.Abs(y));
        float way = y == -side ? x : y == side ? 4 * side - x : 2 * side + y;
        return way / (4 * side);
    }
}
