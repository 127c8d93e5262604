using System.Net;
using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Text;

namespace Tavix.Engine;

/// <summary>There is no room for what must be written.</summary>
public sealed class DiskFullException(long needed) : IOException($"The disk is full: {needed} bytes are needed.")
{
    public long Needed => needed;
}

/// <summary>
/// A copy of what a host of static files offers: the catalog, and of its bundles those that were asked for. A broken download goes on
/// where it ended; nothing is used before its hash proved right.
/// </summary>
/// <param name="folder">Where the copy lies.</param>
/// <param name="locate">Turns a location of the catalog into a URL.</param>
public sealed class ContentMirror(HttpClient http, string folder, Func<string, string> locate) : IAssetSource
{
    const int AtOnce = 4, Tries = 3, Piece = 1 << 16;
    static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(20), Rest = TimeSpan.FromSeconds(.5);

    readonly Dictionary<string, Task> running = [];

    /// <summary>What the host offered when it was last asked, in this run or before.</summary>
    public Catalog Catalog { get; private set; } = ReadCopy(Path.Combine(folder, Catalog.FileName)) ?? new([]);

    static Catalog? ReadCopy(string file)
    {
        try { return File.Exists(file) ? Catalog.Read(File.ReadAllText(file)) : null; }
        catch (InvalidDataException) { return null; } // the host has another one
    }

    /// <summary>Asks the host for a newer catalog. Bundles that it does not name any more are deleted.</summary>
    public async Task Update()
    {
        string hash = (await http.GetStringAsync(locate("BASE_URL/" + Catalog.HashFileName))).Trim();
        if (Catalog.Hash == hash) return; // the copy on the disk says nothing: another game on this folder may have renewed it
        byte[] newer = await http.GetByteArrayAsync(locate("BASE_URL/" + Catalog.FileName));
        if (Catalog.HashOf(newer) != hash) throw new InvalidDataException("The catalog was damaged on its way.");
        Catalog = Catalog.Read(Encoding.UTF8.GetString(newer));
        SafeFile.Write(Path.Combine(folder, Catalog.FileName), newer);
        AssetFolder.DropOthers(folder, Catalog.Bundles);
    }

    string FileOf(BundleInfo bundle) => Path.Combine(folder, bundle.FileName);
    static string PartOf(string file) => file + ".part";

    /// <summary>The bundles that carry a label, or that an address needs, and are not here yet.</summary>
    public IReadOnlyList<BundleInfo> Missing(IReadOnlyCollection<string> keys) =>
        [.. Catalog.Bundles.Where(b => !File.Exists(FileOf(b)) && (b.Labels.Any(keys.Contains) || b.Assets.Any(a => keys.Contains(a.Address))))];

    /// <summary>How much of them must still be downloaded.</summary>
    public long BytesLeft(IEnumerable<BundleInfo> bundles) =>
        bundles.Where(b => !File.Exists(FileOf(b))).Sum(b => b.Size - Math.Min(b.Size, LengthOf(PartOf(FileOf(b)))));

    static long LengthOf(string file) => new FileInfo(file) is { Exists: true } there ? there.Length : 0;

    /// <summary>Downloads bundles, some at once. A <see cref="DiskFullException"/> says that there is no room for them.</summary>
    public async Task Download(IReadOnlyCollection<BundleInfo> bundles)
    {
        if (bundles.Count == 0) return;
        Directory.CreateDirectory(folder);
        if (IsDiskFull()) throw new DiskFullException(BytesLeft(bundles));
        try { await Parallel.ForEachAsync(bundles, new ParallelOptions { MaxDegreeOfParallelism = AtOnce }, async (bundle, _) => await Get(bundle)); }
        catch (IOException) when (IsDiskFull()) { throw new DiskFullException(BytesLeft(bundles)); }

        bool IsDiskFull() => FreeSpace() < BytesLeft(bundles);
    }

    /// <summary>Null on a network path, which Windows does not count as a drive.</summary>
    long? FreeSpace()
    {
        try { return new DriveInfo(Path.GetFullPath(folder)).AvailableFreeSpace; }
        catch (Exception e) when (e is ArgumentException or IOException or UnauthorizedAccessException) { return null; }
    }

    async Task<string> IAssetSource.Fetch(BundleInfo bundle, bool isDamaged)
    {
        if (isDamaged) File.Delete(FileOf(bundle));
        if (!File.Exists(FileOf(bundle))) await Get(bundle);
        return FileOf(bundle);
    }

    /// <summary>One download for all who want the same bundle.</summary>
    Task Get(BundleInfo bundle)
    {
        lock (running)
        {
            if (!running.TryGetValue(bundle.Hash, out var download) || download.IsCompleted)
                running[bundle.Hash] = download = Task.Run(() => GetWhole(bundle));
            return download;
        }
    }

    async Task GetWhole(BundleInfo bundle)
    {
        Directory.CreateDirectory(folder);
        string part = PartOf(FileOf(bundle));
        for (int failed = 0; ;)
        {
            long before = LengthOf(part);
            try
            {
                await GetRest(bundle, part);
                FileReplacement.Replace(FileOf(bundle), part);
                return;
            }
            catch (Exception e)
                when (e is HttpRequestException or HttpIOException or OperationCanceledException or EndOfStreamException or InvalidDataException)
            {
                // A connection that breaks again and again still brings the file, as long as each time more of it arrives.
                if (LengthOf(part) > before) failed = 0;
                else if (++failed == Tries) throw new IOException($"The content cannot be downloaded: {e.Message}", e);
                else await Task.Delay(Rest * failed);
            }
        }
    }

    async Task GetRest(BundleInfo bundle, string part)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        await using var file = new FileStream(part, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        byte[] piece = new byte[Piece];
        int read;
        while ((read = await file.ReadAsync(piece)) > 0) hash.AppendData(piece, 0, read);

        if (file.Length < bundle.Size)
        {
            using var silence = new CancellationTokenSource(LongestSilence);
            using var request = new HttpRequestMessage(HttpMethod.Get, locate(bundle.Location));
            if (file.Length > 0) request.Headers.Range = new RangeHeaderValue(file.Length, null);
            using var reply = await http.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, silence.Token);
            reply.EnsureSuccessStatusCode();
            if (reply.StatusCode != HttpStatusCode.PartialContent && file.Length > 0)
            {
                file.SetLength(0); // the host sends all of it once more
                hash.GetHashAndReset();
            }
            await using var body = await reply.Content.ReadAsStreamAsync(silence.Token);
            while (file.Length <= bundle.Size && (read = await body.ReadAsync(piece, silence.Token)) > 0)
            {
                silence.CancelAfter(LongestSilence);
                hash.AppendData(piece, 0, read);
                await file.WriteAsync(piece.AsMemory(0, read), CancellationToken.None);
            }
            await file.FlushAsync(CancellationToken.None);
            if (file.Length < bundle.Size) throw new EndOfStreamException("The connection was cut.");
        }
        if (file.Length == bundle.Size && Convert.ToHexStringLower(hash.GetHashAndReset()) == bundle.Hash) return;
        file.SetLength(0);
        throw new InvalidDataException($"{bundle.Location} is not what the catalog says.");
    }
}
