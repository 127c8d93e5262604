namespace Game.Master;

/// <summary>The enemies that the player meets at the same time.</summary>
public interface IWaveSettingRecord
{
    /// <summary>Ids in the table of the quest family's enemies; 0 and below leave a place empty.</summary>
    int Enemy1 { get; }
    int Enemy2 { get; }
    int Enemy3 { get; }
    int Enemy4 { get; }
    int Enemy5 { get; }
    /// <summary>Where the enemies stand.</summary>
    int Formation { get; }

    /// <summary>The enemy at a place from 0, empty places left out.</summary>
    IMonsterSettingRecord? GetMonsterSetting(int index);
}

public static class WaveSettingRecords
{
    public static int MonsterCount(this IWaveSettingRecord wave) => wave.Enemies().Count();

    internal static T? GetEnemy<T>(this IWaveSettingRecord wave, int index, Table<int, T> enemies) where T : class
    {
        int id = wave.Enemies().ElementAtOrDefault(index);
        return id > 0 ? enemies[id] : null;
    }

    static IEnumerable<int> Enemies(this IWaveSettingRecord wave) =>
        new[] { wave.Enemy1, wave.Enemy2, wave.Enemy3, wave.Enemy4, wave.Enemy5 }.Where(id => id > 0);
}
