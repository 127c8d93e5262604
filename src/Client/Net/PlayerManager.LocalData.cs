using Game.Protocol;
using Tavix.Storage;

namespace Game.Net;

/// <summary>The player's data that is stored only on this device. It is stored under the player's id, and saved after every change.</summary>
partial class PlayerManager
{
    /// <summary>
    /// The key under which the local data is stored. It is null until the data has been read, so that empty data cannot overwrite it, and while the garden
    /// is open in another game, which then saves the latest data.
    /// </summary>
    string? localKey;

    /// <summary>The player's data on this device. To change it, call Remember.</summary>
    public LocalPlayerData LocalData { get; private set; } = new();

    public void Remember(Action<LocalPlayerData> change)
    {
        change(LocalData);
        SavePlayerLocalData();
    }

    /// <summary>Clears the data on this device, because the account has been reset.</summary>
    public void ResetLocalData()
    {
        LocalData = new();
        SavePlayerLocalData();
    }

    void SavePlayerLocalData()
    {
        if (localKey == null) return;
        Host.Log.Trace($"SavePlayerLocalData() called, zovId={player?.MaskedId}");
        PlayerStorage.Set(localKey, LocalData);
        PlayerStorage.Save();
    }

    /// <summary>Loads the data on this device. After a lost connection the player is the same, so it is not loaded again.</summary>
    void LoadPlayerLocalData(long zovId)
    {
        string key = $"local_data_{zovId}";
        if (key == localKey) return;
        Host.Log.Trace($"LoadPlayerLocalData() called, zovId={Masked.Id(zovId)}");
        localKey = key;
        PlayerStorage.Reload(key); // another game may have played in this garden since this one was started
        LocalData = PlayerStorage.Get<LocalPlayerData>(key) ?? new();
    }

    protected override void OnFocusLost() => SavePlayerLocalData();
    protected override void OnGamePaused() => SavePlayerLocalData();
    protected override void OnGameQuit() => SavePlayerLocalData();
}
