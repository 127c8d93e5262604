using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Tavix.Engine;

/// <summary>
/// What this machine keeps for a game, by keys: numbers, texts and whole records. Another thread writes it down, and the game does so by
/// itself when it is paused and when it quits. What cannot be read counts as absent.
/// </summary>
public sealed class Settings
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver(),
    };

    readonly string? path;
    readonly Log log;
    readonly Dictionary<string, JsonElement> values = [];
    Task writing = Task.CompletedTask;
    bool isChanged;

    /// <param name="path">Its file; a game without one forgets its settings when it ends.</param>
    internal Settings(string? path, Log log)
    {
        (this.path, this.log) = (path, log);
        if (path is null || !File.Exists(path)) return;
        try { values = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(File.ReadAllBytes(path)) ?? []; }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            log.Error("the settings, which begin anew", e);
            if (e is JsonException) File.Move(path, path + ".damaged", true);
        }
    }

    public bool Has(string key) => values.ContainsKey(key);

    public T? Get<T>(string key, T? otherwise = default)
    {
        if (!values.TryGetValue(key, out var value) || !IsLike<T>(value)) return otherwise;
        try { return value.Deserialize<T>(Options) ?? otherwise; }
        catch (JsonException e)
        {
            log.Error($"the setting {key}", e);
            return otherwise;
        }
    }

    public void Set<T>(string key, T value)
    {
        values[key] = JsonSerializer.SerializeToElement(value, Options);
        isChanged = true;
    }

    /// <summary>A record of another class has none of the members that this one is made of.</summary>
    static bool IsLike<T>(JsonElement value)
    {
        if (value.ValueKind != JsonValueKind.Object || Options.GetTypeInfo(typeof(T)) is not { Kind: JsonTypeInfoKind.Object, Properties: var members }) return true;
        return !value.EnumerateObject().Any() || members.Any(m => value.TryGetProperty(m.Name, out _));
    }

    /// <summary>Begins to write down all that was set so far; the task ends when it is done.</summary>
    public Task Save()
    {
        if (!isChanged || path is null) return writing;
        isChanged = false;
        byte[] contents = JsonSerializer.SerializeToUtf8Bytes(values, Options);
        return writing = writing.ContinueWith(_ => Write(contents), TaskScheduler.Default);
    }

    void Write(byte[] contents)
    {
        try { SafeFile.Write(path!, contents); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            isChanged = true; // the next time may go well
            log.Error("The settings are not saved", e.Message);
        }
    }
}
