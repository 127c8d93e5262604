namespace Game.City;

/// <summary>The wall around the garden and the fog beyond it. Both stand further out at each wall level.</summary>
public sealed class WallManager : SingletonBehaviour<WallManager>
{
    /// <summary>The cells that a long piece of the wall takes, and a short one. The wall is as thick as a short one.</summary>
    const int WallBasicUnit = 4, WallShortUnit = 2;
    /// <summary>The order of a piece that would begin in the middle of the garden.</summary>
    const int MiddleOrder = 203;

    /// <summary>Right ones run along x, left ones along y; L is long and S short.</summary>
    enum WallSprite { Gate, Bottom, Pillar, LRight, LLeft, SRight, SLeft }

    CityMap ground = null!;
    Fog fog = null!;
    Node? wall;

    /// <summary>The level that is shown.</summary>
    public int WallLevel { get; private set; }

    /// <summary>The garden with its wall, as far as the fog has left them.</summary>
    public CellArea Clearing { get; private set; }

    /// <summary>Wall and fog stand anew.</summary>
    public event Action? Changed;

    static PlayerState Player => PlayerManager.Instance.State;

    protected override void Build()
    {
        ground = Node.Add("Ground").Add<CityMap>();
        fog = Node.Add("Fog").Add<Fog>();
    }

    public void FogExpand(Action? onComplete = null) => onComplete?.Invoke();

    public bool IsUnderFog(CellArea cells) => fog.Active && !Clearing.Contains(cells);

    /// <summary>Builds both for a level. Until the tutorial clears it, and below the first level, the fog reaches over the wall.</summary>
    public void SetWallAndFog(int level)
    {
        var settings = Player.Tables.Core.WallSetting;
        var rules = settings.Attribute;
        var walled = settings[Math.Max(level, rules.WallUnderFogLevel)];
        bool isTutorialFog = level <= 0 || !Player.BaseComp.IsTutorialFinished && Player.BaseComp.TutorialId <= rules.TutorialFlag;

        WallLevel = level;
        Clearing = isTutorialFog ? CellArea.Centred(rules.TutorialFogSizeX, rules.TutorialFogSizeY).Grow(WallShortUnit, WallShortUnit)
            : GetInside(settings[level].SizeX, settings[level].SizeY).Grow(WallBasicUnit, WallBasicUnit);
        fog.Active = isTutorialFog || settings[level].ShowFogAround > 0;
        fog.Clearing = Clearing;
        var mapSize = Player.Tables.Core.BasicBuildingMap.Attribute.Map.MapSize;
        ground.BuildMap(fog.Active ? fog.Opening : CellArea.Centred(mapSize.X, mapSize.Y));
        SetWall(GetInside(walled.SizeX, walled.SizeY));
        Changed?.Invoke();
    }

    /// <summary>A garden of some size, made as large as whole pieces of wall need.</summary>
    static CellArea GetInside(int sizeX, int sizeY)
    {
        static int RoundUp(int cells) => (cells + WallBasicUnit - 1) / WallBasicUnit * WallBasicUnit;
        return CellArea.Centred(RoundUp(sizeX), RoundUp(sizeY));
    }

    void SetWall(CellArea inside)
    {
        wall?.Destroy();
        wall = Node.Add("Wall");
        int endX = inside.X + inside.Width, endY = inside.Y + inside.Height;
        int frontX = inside.X - WallBasicUnit, frontY = inside.Y - WallBasicUnit;
        int backX = endX + WallShortUnit, backY = endY + WallShortUnit;

        CreateWall(frontX, frontY, WallSprite.Bottom);
        CreateWall(frontX, endY, WallSprite.SLeft);
        CreateWall(frontX, backY, WallSprite.Pillar);
        CreateWall(frontX + WallShortUnit, backY, WallSprite.SRight);
        CreateWall(endX, frontY, WallSprite.SRight);
        CreateWall(backX, frontY, WallSprite.Pillar);
        CreateWall(backX, frontY + WallShortUnit, WallSprite.SLeft);
        CreateWall(endX, backY, WallSprite.SRight);
        CreateWall(backX, endY, WallSprite.SLeft);
        CreateWall(backX, backY, WallSprite.Pillar);

        for (int y = inside.Y; y < endY; y += WallBasicUnit)
        {
            CreateWall(frontX, y, WallSprite.LLeft);
            CreateWall(backX, y, WallSprite.LLeft);
        }
        // The gate takes the place of two pieces: the last one before the middle, and the next.
        int gateX = inside.X + (-1 - inside.X) / WallBasicUnit * WallBasicUnit;
        for (int x = inside.X; x < endX; x += WallBasicUnit)
        {
            CreateWall(x, backY, WallSprite.LRight);
            if (x != gateX + WallBasicUnit) CreateWall(x, frontY, x == gateX ? WallSprite.Gate : WallSprite.LRight);
        }
    }

    void CreateWall(int x, int y, WallSprite sprite)
    {
        CellArea cells = sprite switch
        {
            WallSprite.Gate => new(x, y, 2 * WallBasicUnit, WallShortUnit),
            WallSprite.Bottom => new(x, y, WallBasicUnit, WallBasicUnit),
            WallSprite.LRight => new(x, y, WallBasicUnit, WallShortUnit),
            WallSprite.LLeft => new(x, y, WallShortUnit, WallBasicUnit),
            _ => new(x, y, WallShortUnit, WallShortUnit),
        };
        if (IsUnderFog(cells)) return;
        var piece = wall!.Add($"{sprite}");
        piece.Sorting = new(0, MiddleOrder - x - y);
        piece.Add<CityPicture>().Show(AssetAddress.Wall($"{sprite}"), cells);
    }
}
