using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Tavix.Engine;

/// <summary>
/// Values that are stored on this machine by key: numbers, texts and whole records. Another thread writes them to the disk. The game saves them when
/// the player switches to another window and when it quits. A value that cannot be read counts as absent.
/// </summary>
public sealed class Settings
{
    readonly string? path;
    readonly AppLog log;
    readonly Action<Action> post;
    readonly JsonObject values = [];
    Task writing = Task.CompletedTask;
    volatile bool isChanged;
    bool isFailing;
    /// <summary>Whether the file of the last run could not be opened, and still has to be kept.</summary>
    bool isUnread;

    /// <param name="path">The file of the settings; without one they are lost when the game ends.</param>
    /// <param name="post">Runs an action on the game's own thread.</param>
    internal Settings(string? path, AppLog log, Action<Action> post)
    {
        this.path = path;
        this.log = log;
        this.post = post;
        if (!File.Exists(path)) return;
        try { values = Read(path); }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            log.Error("The settings could not be read and were reset", e.Message);
            isUnread = e is not JsonException;
        }
    }

    /// <summary>Raised when the settings could not be saved. It is raised again only after a save has succeeded.</summary>
    public event Action? SaveFailed;

    /// <summary>Reads the settings. A damaged file is renamed and kept, so that it can be repaired.</summary>
    static JsonObject Read(string path)
    {
        try
        {
            var json = JsonNode.Parse(File.ReadAllText(path), null, new() { AllowDuplicateProperties = false });
            return json as JsonObject ?? throw new JsonException("The file holds no settings.");
        }
        catch (JsonException)
        {
            SetAside(path);
            throw;
        }
    }

    static void SetAside(string path) => File.Move(path, path + ".damaged", true);

    public bool Has(string key) => values.ContainsKey(key);

    public T? Get<T>(string key, T? otherwise = default)
    {
        if (values[key] is not { } value) return otherwise;
        if (value is JsonValue plain && plain.TryGetValue(out T? same)) return same;
        try { return Records.IsLike<T>(value) ? value.Deserialize<T>(Records.Options) ?? otherwise : otherwise; }
        catch (JsonException e)
        {
            log.Error($"The setting {key} cannot be read", e.Message);
            return otherwise;
        }
    }

    public void Set<T>(string key, T value)
    {
        values[key] = value switch
        {
            bool truth => truth,
            int number => number,
            long number => number,
            float number when float.IsFinite(number) => number,
            string text => text,
            _ => JsonSerializer.SerializeToNode(value, Records.Options),
        };
        isChanged = true;
    }

    /// <summary>Reads a value from the file again, because another game that uses the same file may have changed it.</summary>
    public void Reload(string key)
    {
        writing.Wait();
        if (isFailing || !File.Exists(path)) return;
        try
        {
            var saved = Read(path)[key];
            if (saved is null) values.Remove(key);
            else values[key] = saved.DeepClone();
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            log.Error($"The setting {key} could not be read again", e.Message);
        }
    }

    /// <summary>Starts to save everything that was set so far. The task ends when that is done.</summary>
    public Task Save()
    {
        if (!isChanged || path is null) return writing;
        isChanged = false;
        byte[] contents = Encoding.UTF8.GetBytes(values.ToJsonString());
        return writing = writing.ContinueWith(_ => Write(path, contents), TaskScheduler.Default);
    }

    void Write(string file, byte[] contents)
    {
        try
        {
            if (isUnread && File.Exists(file)) SetAside(file);
            isUnread = false;
            FileReplacement.Write(file, contents, isPrivate: true); // they contain what logs the player in
            isFailing = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            isChanged = true; // the next save tries again
            log.Error("The settings are not saved", e.Message);
            if (!isFailing) post(() => SaveFailed?.Invoke());
            isFailing = true;
        }
    }

    /// <summary>
    /// Converts values to and from JSON. The serializer is slow to initialise, so
    /// it is not used for plain values, which are all that the game's start needs.
    /// </summary>
    static class Records
    {
        public static readonly JsonSerializerOptions Options = new()
        {
            IncludeFields = true,
            NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
            TypeInfoResolver = new DefaultJsonTypeInfoResolver(),
        };

        /// <summary>Whether a value has any member of this record. If it has none, it was written for another class.</summary>
        public static bool IsLike<T>(JsonNode value)
        {
            var type = Options.GetTypeInfo(typeof(T));
            if (value is not JsonObject { Count: > 0 } record || type.Kind != JsonTypeInfoKind.Object) return true;
            return type.Properties.Any(member => record.ContainsKey(member.Name));
        }
    }
}
