using System.CommandLine;
using Game.Master;
using Game.Master.Core;
using static Game.Commands.Common;

namespace Game.Commands;

/// <summary>Loads the master tables for a command: those of the game, or those in a folder, where the files can have any names.</summary>
public static class MasterFiles
{
    public static Option<DirectoryInfo?> Option() => new("--content") { Description = "A folder of master files to use in place of the game's own." };

    /// <summary>Runs a command on the tables. A fault in the tables or in the command's arguments is printed as one line.</summary>
    public static int Use(DirectoryInfo? folder, Func<CoreTables, int> command)
    {
        try { return command(folder == null ? new(MasterData.LoadDataFromDataArray(PackedContent.Download.ReadFile(CoreTables.AssetKey))) : Read(folder)); }
        catch (Exception e) when (e is IOException or InvalidDataException or KeyNotFoundException)
        {
            return Refuse(e.Message);
        }
    }

    static CoreTables Read(DirectoryInfo folder)
    {
        var all = new MasterData();
        foreach (var file in folder.EnumerateFiles("*", SearchOption.AllDirectories).Where(IsMasterFile))
            foreach (var table in MasterData.LoadDataFromFile(file.FullName).AllTables) all.AddTable(table);
        return new(all);
    }

    static bool IsMasterFile(FileInfo file)
    {
        using var stream = file.OpenRead();
        Span<byte> start = stackalloc byte[sizeof(int)];
        return MasterData.IsMasterFile(start[..stream.ReadAtLeast(start, start.Length, throwOnEndOfStream: false)]);
    }
}
