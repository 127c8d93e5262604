namespace Game.City;

/// <summary>The wall around the garden and the fog beyond it. Both move outwards with each wall level.</summary>
public sealed partial class WallManager : SingletonBehaviour<WallManager>
{
    /// <summary>The number of cells that a long piece of the wall covers, and a short one. The wall is as thick as a short piece.</summary>
    const int WallBasicUnit = 4, WallShortUnit = 2;
    /// <summary>
    /// The sort order of the wall in the middle of the garden. It is lower than that of other objects, because a piece of wall is sorted by its front
    /// corner and they by their middle.
    /// </summary>
    const int MiddleOrder = CityBase.MiddleOrder - 5;

    /// <summary>The pictures of the pieces. Those named Right run along x, those named Left along y. L means long, S short.</summary>
    enum WallSprite { Gate, Bottom, Pillar, LRight, LLeft, SRight, SLeft }

    CityMap ground = null!;
    Fog fog = null!;
    Node pieces = null!;
    List<CityPicture> wall = [];
    bool isTutorialFog;

    /// <summary>The level that is shown. It stays below the player's until <see cref="FogExpand"/> has played.</summary>
    public int WallLevel { get; private set; }

    /// <summary>The cells on which objects can be placed.</summary>
    public CellArea Inside { get; private set; }

    /// <summary>Raised when wall and fog have been rebuilt. The argument is the number of seconds in which they fade in.</summary>
    public event Action<float>? Changed;

    static WallSetting Settings => Player.Tables.Core.WallSetting;

    static bool IsTutorialFog => !Player.BaseComp.IsTutorialFinished && Player.BaseComp.TutorialId <= Settings.Attribute.TutorialFlag;

    protected override void Build()
    {
        ground = Node.Add("Ground").Add<CityMap>();
        fog = Node.Add("Fog").Add<Fog>();
        pieces = Node.Add("Wall");
    }

    /// <summary>
    /// Builds the wall and the fog for a level, by default the player's. Below the first level, and until the tutorial removes it, fog hides the
    /// wall.
    /// </summary>
    public void SetWallAndFog(int? optionLevel = null)
    {
        int level = optionLevel ?? Player.BaseComp.WallLevel;
        isTutorialFog = level <= 0 || IsTutorialFog;
        ShowFog(level, fadeTime: 0);
        ShowWall(fadeTime: 0);
    }

    void ShowFog(int level, float fadeTime)
    {
        var rules = Settings.Attribute;
        WallLevel = level;
        Inside = isTutorialFog ? CellArea.Centred(rules.TutorialFogSizeX, rules.TutorialFogSizeY).Grow(WallShortUnit, WallShortUnit)
            : CellArea.Centred(Settings[level].SizeX, Settings[level].SizeY);
        var clearing = isTutorialFog ? Inside : GetInside(Inside.Width, Inside.Height).Grow(WallBasicUnit, WallBasicUnit);
        SetFog(clearing, isTutorialFog || Settings[level].ShowFogAround > 0, fadeTime);
    }

    void ShowWall(float fadeTime)
    {
        foreach (var piece in wall) piece.Fade(0, fadeTime, piece.Node.Destroy);
        wall = [];
        SetWall(GetWalled(WallLevel));
        if (fadeTime > 0)
            foreach (var piece in wall) piece.Appear(PieceTime, GetWayFromGate(piece.Node.Position) * GrowTime);
        Changed?.Invoke(fadeTime);
    }

    /// <summary>Replaces the fog. The old one fades out above the new one, which lies further out.</summary>
    void SetFog(CellArea clearing, bool isShown, float fadeTime)
    {
        var old = fog.Node;
        fog = Node.Add("Fog").Add<Fog>();
        fog.Node.Index = old.Index;
        fog.Active = isShown;
        fog.Clearing = clearing;
        fog.HasWall = !isTutorialFog;
        if (fadeTime > 0)
        {
            fog.Node.Alpha = 0;
            fog.Node.DoFade(1, fadeTime / 2);
            old.DoFade(0, fadeTime).With(Eases.InQuad).OnComplete(old.Destroy);
        }
        else old.Destroy();

        if (isShown) ground.BuildMap(fog.Opening);
        else ground.LoadAndBuildMap(Player.Tables.Core.BasicBuildingMap.Attribute.Map);
    }

    /// <summary>Returns the area inside the wall of a level. Below the first level that has a wall, this wall stands hidden in the fog.</summary>
    static CellArea GetWalled(int level)
    {
        var walled = Settings[Math.Max(level, Settings.Attribute.WallUnderFogLevel)];
        return GetInside(walled.SizeX, walled.SizeY);
    }

    /// <summary>Returns the area inside the wall, rounded up to whole pieces of wall.</summary>
    static CellArea GetInside(int sizeX, int sizeY)
    {
        static int RoundUp(int cells) => (cells + WallBasicUnit - 1) / WallBasicUnit * WallBasicUnit;
        return CellArea.Centred(RoundUp(sizeX), RoundUp(sizeY));
    }

    void SetWall(CellArea inside)
    {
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
        // The gate replaces two pieces: the last one before the middle, and the next one.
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
        if (fog.Active && !fog.Clearing.Contains(cells)) return;
        var piece = pieces.Add($"{sprite}").Add<CityPicture>();
        piece.Node.Position = cells.Middle;
        piece.Node.Sorting = new(0, MiddleOrder - x - y);
        piece.Show(AssetAddress.Wall($"{sprite}"));
        wall.Add(piece);
    }
}
