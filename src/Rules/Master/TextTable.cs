using Msg;

namespace Game.Master;

/// <summary>
/// All texts of the game in every language that a player can choose. Those that ship with the game are there from the start; downloaded ones take
/// precedence.
/// </summary>
public sealed class TextTable
{
    public const string AssetKey = "Master/master_text_data", UIAssetKey = "Master/master_new_text_ui_data", Prefix = "text_";

    readonly string[] columns;
    readonly Dictionary<AppLanguageType, int> languages;
    readonly Dictionary<string, string?[]> shipped;
    Dictionary<string, string?[]> downloaded = [];

    public TextTable(Language language, MasterData data)
    {
        columns = [.. language.Records.Values.Select(l => l.Column)];
        languages = language.Records.Keys.Index().ToDictionary(l => (AppLanguageType)l.Item, l => l.Index);
        shipped = Read([data]);
    }

    public AppLanguageType CurrentLanguage { get; set; } = AppLanguageType.En;

    /// <summary>The text in the player's language; the id itself if there is none.</summary>
    public string Find(string textId) => Find(textId, CurrentLanguage);

    public string Find(string textId, AppLanguageType language)
    {
        int at = languages.GetValueOrDefault(language);
        return downloaded.GetValueOrDefault(textId)?[at] ?? shipped.GetValueOrDefault(textId)?[at] ?? textId;
    }

    /// <summary>Forgets all downloaded texts. Those that ship with the game stay.</summary>
    public void Clear() => downloaded = [];

    /// <summary>Reads downloaded texts, without using them yet. If an id has several texts, the first is used.</summary>
    /// <param name="onWarning">Is called for each further text of an id, once for every language.</param>
    internal Dictionary<string, string?[]> Read(IEnumerable<MasterData> files, Action<string>? onWarning = null)
    {
        var texts = new Dictionary<string, string?[]>();
        foreach (var table in files.SelectMany(file => file.AllTables).Where(table => table.Name.StartsWith(Prefix, StringComparison.Ordinal)))
        {
            int[] at = [.. columns.Select(table.IndexOf)];
            foreach (var record in table.AllRecords)
            {
                if (record.StringID is not { } id || texts.TryAdd(id, [.. at.Select(i => record.GetData(i) as string)])) continue;
                foreach (int _ in at) onWarning?.Invoke($"same TextId has already been added:({id})");
            }
        }
        return texts;
    }

    /// <summary>Replaces the texts of the last download.</summary>
    internal void Load(Dictionary<string, string?[]> texts) => downloaded = texts;
}
