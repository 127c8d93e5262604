/*
 * Reads a script file line by line, plays each line as its own battle and writes the traces to
 * standard output. MasterFiles.Use loads the tables and hands them to Play, whose result becomes
 * the exit code. The first line that fails ends the run with its position, and later lines are not
 * played.
 */
using System.CommandLine;
using System.Text;
using System.Text.Json;
using Game.InGame.Battle;
using Game.Master.Core;
using static Game.Commands.Common;

namespace Game.Commands;

/// <summary>Plays battles from script files, and prints what happens in them.</summary>
sealed class BattleCommand : Command
{
    readonly Argument<FileInfo> scripts =
        new Argument<FileInfo>("scripts") { Description = "A file of battle scripts, one in each line." }.AcceptExistingOnly();
    readonly Option<bool> outcome = new("--outcome") { Description = "Also print what each input gave to the screen." };
    readonly Option<DirectoryInfo?> content = MasterFiles.Option();

    public BattleCommand() : base("battle", "Play battle scripts and print their traces.")
    {
        Add(scripts);
        Add(outcome);
        Add(content);
        SetAction(options =>
            MasterFiles.Use(options.GetValue(content), tables => Play(tables, options.GetRequiredValue(scripts), options.GetValue(outcome))));
    }

    static int Play(CoreTables tables, FileInfo scripts, bool withOutcome)
    {
        // No byte order mark and a fixed line end, so that the output does not differ between
        // systems.
        using var output = new StreamWriter(Console.OpenStandardOutput(), new UTF8Encoding(false)) { NewLine = "\n" };
        foreach (var (index, line) in File.ReadLines(scripts.FullName).Index())
        {
            if (string.IsNullOrWhiteSpace(line)) continue;
            try
            {
                foreach (string trace in BattleTrace.Play(tables, BattleScript.Parse(line), withOutcome)) output.WriteLine(trace);
            }
            catch (Exception e) when (e is JsonException or FormatException or KeyNotFoundException or InvalidDataException)
            {
                // The writer is buffered, so without this the reason would be printed before the
                // traces of earlier battles.
                output.Flush();
                return Refuse($"{scripts.Name}({index + 1}): {e.Message}");
            }
        }
        return 0;
    }
}
