namespace Game.City;

/// <summary>The neighbours of a cell on the city's map; upper is +y.</summary>
[Flags]
public enum CellAround { None = 0, Left = 1, UpperLeft = 2, Upper = 4, UpperRight = 8, Right = 16, LowerRight = 32, Lower = 64, LowerLeft = 128 }
