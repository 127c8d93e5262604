namespace Game.Master;

/// <summary>The master data of a running game: texts, languages and banned words that ship with it, and all that is downloaded.</summary>
public sealed class MasterManager
{
    MasterSet? tables;

    public MasterManager(byte[] systemData)
    {
        var data = MasterData.LoadDataFromDataArray(systemData);
        var system = new SystemData(data);
        Language = system.Language;
        BannedWord = system.BannedWord;
        TextTable = new(Language, data);
    }

    public Language Language { get; }
    public BannedWord BannedWord { get; }
    public TextTable TextTable { get; }
    public MasterSet Tables => tables ?? throw new InvalidOperationException("The master data is not loaded yet.");

    public bool IsLoaded => tables != null;
    /// <summary>Whether the server uses newer tables. They must be loaded before the next request is sent.</summary>
    public bool ShouldUpdate { get; set; }

    /// <summary>
    /// Loads the downloaded master files, which <paramref name="load"/> finds by their addresses. If one is missing or damaged, nothing changes, and
    /// <paramref name="onError"/> receives its address and the cause.
    /// </summary>
    /// <param name="onWarning">Receives what is wrong with the files but does not stop the load.</param>
    public bool LoadMasterData(Func<string, byte[]> load, Action<string> onError, Action<string>? onWarning = null)
    {
        try
        {
            string[] textFiles = [TextTable.AssetKey, TextTable.UIAssetKey];
            var texts = TextTable.Read(textFiles.Select(address => MasterSet.Read(load, address, file => file)), onWarning);
            if (tables == null) tables = new(load);
            else tables.Load(load);
            TextTable.Load(texts);
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            onError(e.Message);
            return false;
        }
        ShouldUpdate = false;
        return true;
    }
}
