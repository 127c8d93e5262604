using Game.Protocol;
using Tavix.Storage;

namespace Game.Net;

/// <summary>What this device remembers of the player: it is kept under his number, and saved at every change.</summary>
partial class PlayerManager
{
    /// <summary>The key that the local data is kept under; null until it has been read, so that nothing empty is written over it.</summary>
    string? localKey;

    /// <summary>What this device remembers of the player. Whoever changes it does so through Remember.</summary>
    public LocalPlayerData LocalData { get; private set; } = new();

    public void Remember(Action<LocalPlayerData> change)
    {
        change(LocalData);
        SavePlayerLocalData();
    }

    /// <summary>The account begins anew, and so does all that this device remembers of it.</summary>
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

    /// <summary>After a lost connection the player is the same, and so is what is known of him.</summary>
    void LoadPlayerLocalData(long zovId)
    {
        string key = $"local_data_{zovId}";
        if (key == localKey) return;
        Host.Log.Trace($"LoadPlayerLocalData() called, zovId={Masked.Id(zovId)}");
        localKey = key;
        LocalData = PlayerStorage.Get<LocalPlayerData>(key) ?? new();
    }

    protected override void OnFocusLost() => SavePlayerLocalData();
    protected override void OnGamePaused() => SavePlayerLocalData();
    protected override void OnGameQuit() => SavePlayerLocalData();
}
