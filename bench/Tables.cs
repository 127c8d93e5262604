using System.Diagnostics;
using Game.Master;
using Game.Pack;

namespace Bench;

/// <summary>What loading all tables and texts costs: in a program that has just been started, and once its code is warm.</summary>
static class Tables
{
    const int Rounds = 50;

    /// <summary>Packs the tables, and starts itself several times with their folder.</summary>
    public static void Run(string[] args)
    {
        if (args is [var packed])
        {
            Load(packed);
            return;
        }
        var folder = Directory.CreateTempSubdirectory();
        foreach (var (address, data) in new Content(Folders.Content).Files) File.WriteAllBytes(FileOf(folder.FullName, address), data.Write());
        for (int i = 0; i < 5; i++) Process.Start(Environment.ProcessPath!, ["tables", folder.FullName]).WaitForExit();
        folder.Delete(recursive: true);
    }

    static void Load(string folder)
    {
        double first = Measure(), sum = 0;
        for (int i = 0; i < Rounds; i++) Measure();
        for (int i = 0; i < Rounds; i++) sum += Measure();
        Console.WriteLine($"all tables and texts: {first:F0} ms at the first start, {sum / Rounds:F1} ms warm");

        double Measure()
        {
            var watch = Stopwatch.StartNew();
            var master = new MasterManager(Read(SystemData.AssetKey));
            if (!master.LoadMasterData(Read, Console.Error.WriteLine)) Environment.Exit(1);
            return watch.Elapsed.TotalMilliseconds;
        }

        byte[] Read(string address) => File.ReadAllBytes(FileOf(folder, address));
    }

    static string FileOf(string folder, string address) => Path.Combine(folder, address.Replace('/', '_'));
}
