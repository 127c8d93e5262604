namespace Game.City;

public enum CityObjType { UnknownObjType, Building, Decoration, Obstacle }

/// <summary>An object of the garden as a plain record, for JSON.</summary>
public sealed record CityObjData
{
    public CityObjType CityObjType { get; set; }

    /// <summary>The master id: which building, decoration or obstacle it is.</summary>
    public int Type { get; set; }

    public int Id { get; set; }
    public string SpritePath { get; set; } = "";
    public int BasePosX { get; set; }
    public int BasePosY { get; set; }
    public int Width { get; set; }
    public int Height { get; set; }
    public long CreateTime { get; set; }
    public int Level { get; set; }

    /// <summary>When the work on it ends; 0 for none.</summary>
    public long EndTime { get; set; }
}

/// <summary>All objects of a garden.</summary>
public sealed record CityObjList(CityObjData[] ObjList);
