using System.Net;
using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Text;

namespace Tavix.Engine;

/// <summary>Thrown when the disk has no room for a file.</summary>
public sealed class DiskFullException(long needed) : IOException($"The disk is full: {needed} bytes are needed.")
{
    public long Needed => needed;
}

/// <summary>
/// A local copy of the content on a file server: the catalog and the requested bundles. An interrupted
/// download continues where it stopped, and a file is used only after its hash was checked.
/// </summary>
/// <param name="folder">The folder of the copy.</param>
/// <param name="locate">Turns a location of the catalog into a URL.</param>
public sealed class ContentMirror(HttpClient http, string folder, Func<string, string> locate) : IAssetSource
{
    const int MaxParallel = 4, MaxAttempts = 3, Piece = 1 << 16;
    static readonly TimeSpan ReadTimeout = TimeSpan.FromSeconds(20), Rest = TimeSpan.FromSeconds(.5);

    readonly Dictionary<string, Task> running = [];

    /// <summary>The latest catalog that was downloaded, in this run or an earlier one.</summary>
    public Catalog Catalog { get; private set; } = ReadCopy(Path.Combine(folder, Catalog.FileName)) ?? new([]);

    static Catalog? ReadCopy(string file)
    {
        try { return File.Exists(file) ? Catalog.Read(File.ReadAllText(file)) : null; }
        catch (InvalidDataException) { return null; } // a damaged copy is downloaded again
    }

    /// <summary>Downloads the catalog if there is a newer one, and deletes the bundles that it no longer names.</summary>
    public async Task Update()
    {
        string hash = Encoding.ASCII.GetString(await Read(Catalog.HashFileName)).Trim();
        if (Catalog.Hash == hash) return; // compared with the catalog in memory, since another game with this folder may have replaced the file
        byte[] newer = await Read(Catalog.FileName);
        if (Catalog.HashOf(newer) != hash) throw new InvalidDataException("The catalog was damaged during the download.");
        Catalog = Catalog.Read(Encoding.UTF8.GetString(newer));
        try { SafeFile.Write(Path.Combine(folder, Catalog.FileName), newer); }
        catch (IOException e) when (LockedFile.IsCauseOf(e)) { } // another game that uses this folder is writing the same catalog
        AssetFolder.DropOthers(folder, Catalog.Bundles);
    }

    async Task<byte[]> Read(string file)
    {
        try { return await http.GetByteArrayAsync(locate("BASE_URL/" + file)); }
        // Otherwise the update would count as cancelled, which looks like a success to those who only check for a fault.
        catch (OperationCanceledException e) { throw new TimeoutException($"{file} did not arrive in time.", e); }
    }

    string FileOf(BundleInfo bundle) => Path.Combine(folder, bundle.FileName);
    static string PartOf(string file) => file + ".part";

    /// <summary>Returns the bundles that have one of these labels or addresses and are not downloaded yet.</summary>
    public IReadOnlyList<BundleInfo> Missing(IReadOnlyCollection<string> keys) =>
        [.. Catalog.Bundles.Where(b => !File.Exists(FileOf(b)) && (b.Labels.Any(keys.Contains) || b.Assets.Any(a => keys.Contains(a.Address))))];

    /// <summary>Returns how many bytes of these bundles must still be downloaded.</summary>
    public long BytesLeft(IEnumerable<BundleInfo> bundles) =>
        bundles.Where(b => !File.Exists(FileOf(b))).Sum(b => b.Size - Math.Min(b.Size, LengthOf(PartOf(FileOf(b)))));

    static long LengthOf(string file) => new FileInfo(file) is { Exists: true } there ? there.Length : 0;

    /// <summary>Downloads bundles, several at a time. Throws a <see cref="DiskFullException"/> if there is no room for them.</summary>
    public async Task Download(IReadOnlyCollection<BundleInfo> bundles)
    {
        if (bundles.Count == 0) return;
        Directory.CreateDirectory(folder);
        if (IsDiskFull()) throw new DiskFullException(BytesLeft(bundles));
        try { await Parallel.ForEachAsync(bundles, new ParallelOptions { MaxDegreeOfParallelism = MaxParallel }, async (bundle, _) => await Get(bundle)); }
        catch (IOException) when (IsDiskFull()) { throw new DiskFullException(BytesLeft(bundles)); }

        bool IsDiskFull() => FreeSpace() < BytesLeft(bundles);
    }

    /// <summary>Returns the free space in bytes; null on a network path, which Windows does not count as a drive.</summary>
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

    /// <summary>Starts the download of a bundle, or returns the one that is running.</summary>
    Task Get(BundleInfo bundle)
    {
        lock (running)
        {
            if (!running.TryGetValue(bundle.Hash, out var download) || download.IsCompleted)
                running[bundle.Hash] = download = Task.Run(() => DownloadBundle(bundle));
            return download;
        }
    }

    async Task DownloadBundle(BundleInfo bundle)
    {
        Directory.CreateDirectory(folder);
        string part = PartOf(FileOf(bundle));
        for (int failed = 0; !File.Exists(FileOf(bundle));)
        {
            long before = LengthOf(part);
            try
            {
                await Resume(bundle, part);
                FileReplacement.Replace(FileOf(bundle), part);
            }
            // Another game that uses this folder is downloading the same file, or has just completed it.
            catch (IOException e) when (LockedFile.IsCauseOf(e) || File.Exists(FileOf(bundle))) { await Task.Delay(Rest); }
            catch (Exception e)
                when (e is HttpRequestException or HttpIOException or OperationCanceledException or EndOfStreamException or InvalidDataException)
            {
                // Tries count again from 0 whenever some data has arrived, so that even a bad connection completes the file.
                if (LengthOf(part) > before) failed = 0;
                else if (++failed == MaxAttempts) throw new IOException($"The content cannot be downloaded: {e.Message}", e);
                else await Task.Delay(Rest * failed);
            }
        }
    }

    async Task Resume(BundleInfo bundle, string part)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        await using var file = new FileStream(part, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        byte[] piece = new byte[Piece];
        int read;
        while ((read = await file.ReadAsync(piece)) > 0) hash.AppendData(piece, 0, read);

        if (file.Length < bundle.Size)
        {
            using var silence = new CancellationTokenSource(ReadTimeout);
            using var request = new HttpRequestMessage(HttpMethod.Get, locate(bundle.Location));
            if (file.Length > 0) request.Headers.Range = new RangeHeaderValue(file.Length, null);
            using var reply = await http.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, silence.Token);
            reply.EnsureSuccessStatusCode();
            if (reply.StatusCode != HttpStatusCode.PartialContent && file.Length > 0)
            {
                file.SetLength(0); // the server sends the whole file again
                hash.GetHashAndReset();
            }
            await using var body = await reply.Content.ReadAsStreamAsync(silence.Token);
            while (file.Length <= bundle.Size && (read = await body.ReadAsync(piece, silence.Token)) > 0)
            {
                silence.CancelAfter(ReadTimeout);
                hash.AppendData(piece, 0, read);
                await file.WriteAsync(piece.AsMemory(0, read), CancellationToken.None);
            }
            await file.FlushAsync(CancellationToken.None);
            if (file.Length < bundle.Size) throw new EndOfStreamException("The connection was cut.");
        }
        if (file.Length == bundle.Size && Convert.ToHexStringLower(hash.GetHashAndReset()) == bundle.Hash) return;
        file.SetLength(0);
        throw new InvalidDataException($"{bundle.Location} does not match the catalog.");
    }
}
