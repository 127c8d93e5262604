using Tavix.Engine;

namespace Tavix.Asset;

/// <summary>Shows an animated picture on its node, and nothing until that is loaded.</summary>
public sealed class GifImage : Component
{
    public enum State { None, Loading, Ready, Playing, Pause }

    /// <summary>The animated pictures that are in use, by URL.</summary>
    sealed class Known
    {
        public readonly Dictionary<string, WeakReference<GifImageData>> All = [];
    }

    /// <summary>In degrees per second.</summary>
    const float TurnSpeed = 30;

    Picture picture = null!;
    Routine? loading;
    string? address;
    GifImageData? gif;
    int frame, passes;
    TimeSpan next;

    /// <summary>A URL to load and play at the start, as for <see cref="SetGifFromUrl"/>; empty for none.</summary>
    public string LoadOnStartUrl { get; set; } = "";
    /// <summary>Whether the node turns, with everything on it, until the picture is loaded.</summary>
    public bool RotateOnLoading { get; set; }

    public State NowState { get; private set; }
    /// <summary>How often the animation is played; 0 or less means for ever.</summary>
    public int LoopCount => gif?.LoopCount ?? 0;
    public int Width => (int)(gif?.Size.X ?? 0);
    public int Height => (int)(gif?.Size.Y ?? 0);

    protected override void Build()
    {
        picture = Node.Get<Picture>() ?? Node.Add<Picture>();
        picture.KeepsAspect = true;
    }

    protected override void OnStarted()
    {
        if (LoadOnStartUrl != "") SetGifFromUrl(LoadOnStartUrl, autoPlay: true);
    }

    /// <summary>Loads an animated picture by its asset address. It replaces the current one.</summary>
    public void SetGifFromAddress(string address, bool autoPlay)
    {
        if (!IsGiven(address, "Address is nothing.")) return;
        Clear();
        this.address = address;
        Load(address, Host.Assets.Load<GifImageData>(address), autoPlay);
    }

    /// <summary>Loads an animated picture from the web, or from a file that is installed with the game. It replaces the current one.</summary>
    public void SetGifFromUrl(string url, bool autoPlay)
    {
        if (!IsGiven(url, "URL is nothing.")) return;
        Clear();
        var http = Host.Http;
        if (Host.GetOrCreate<Known>().All.TryGetValue(url, out var seen) && seen.TryGetTarget(out var shared)) Show(shared, autoPlay);
        else Load(url, Task.Run(() => Fetch(http, url)), autoPlay);
    }

    bool IsGiven(string name, string error)
    {
        if (name == "") Host.Log.Error(ToString(), error);
        return name != "";
    }

    /// <summary>Returns whether a call fits the current state, and logs a warning if not.</summary>
    bool Expect(bool fits, string warning)
    {
        if (!fits) Host.Log.Warn($"{this}: {warning}");
        return fits;
    }

    static async Task<GifImageData> Fetch(HttpClient http, string url)
    {
        bool isOnWeb = url.StartsWith("http", StringComparison.Ordinal);
        return GifImageData.Read(await (isOnWeb ? http.GetByteArrayAsync(url) : File.ReadAllBytesAsync(ShippedFile(url))));
    }

    void Load(string name, Task<GifImageData> task, bool autoPlay)
    {
        NowState = State.Loading;
        loading = StartRoutine(Wait());

        IEnumerator<Wait> Wait()
        {
            if (!task.IsCompleted) yield return task;
            if (task.IsCompletedSuccessfully)
            {
                if (address is null) Host.GetOrCreate<Known>().All[name] = new(task.Result);
                Show(task.Result, autoPlay);
                yield break;
            }
            NowState = State.None;
            // A request that takes too long counts as cancelled, and has no exception.
            Host.Log.Error($"File load error.\n{name}", task.Exception?.GetBaseException() ?? new TimeoutException("The host does not answer."));
        }
    }

    /// <summary>Returns the path of an installed file. A name that leads out of the program's folder is refused.</summary>
    static string ShippedFile(string name)
    {
        string folder = AppContext.BaseDirectory;
        string file = Path.GetFullPath(Path.Combine(folder, name));
        if (!file.StartsWith(folder, StringComparison.Ordinal)) throw new UnauthorizedAccessException($"{name} does not lie in the program's folder.");
        return file;
    }

    void Show(GifImageData loaded, bool autoPlay)
    {
        gif = loaded;
        NowState = State.Ready;
        if (RotateOnLoading) Node.Turn = 0;
        ShowFrame(0);
        if (autoPlay) Play();
    }

    /// <summary>Plays the animation from the beginning, as soon as it is loaded.</summary>
    public void Play()
    {
        if (!Expect(NowState == State.Ready, "State is not READY.")) return;
        NowState = State.Playing;
        passes = 0;
        ShowFrame(0);
    }

    public void Pause()
    {
        if (Expect(NowState == State.Playing, "State is not Playing.")) NowState = State.Pause;
    }

    public void Resume()
    {
        if (Expect(NowState == State.Pause, "State is not Pause.")) NowState = State.Playing;
    }

    /// <summary>Stops on the current frame.</summary>
    public void Stop()
    {
        if (Expect(NowState is State.Playing or State.Pause, "State is not Playing and Pause.")) NowState = State.Ready;
    }

    /// <summary>Removes the picture. Other components that show the same one are not affected.</summary>
    public void Clear()
    {
        loading?.Stop();
        if (address is not null) Host.Assets.Release<GifImageData>(address);
        address = null;
        gif = null;
        picture.Sprite = null;
        NowState = State.None;
    }

    protected override void OnDestroyed() => Clear();

    protected override void OnFrame()
    {
        if (NowState == State.Loading && RotateOnLoading) Node.Turn += TurnSpeed * (float)Host.Time.Delta.TotalSeconds;
        if (NowState != State.Playing || Host.Time.Now < next) return;
        if (frame + 1 < gif!.Frames.Length) ShowFrame(frame + 1);
        else if (LoopCount > 0 && ++passes >= LoopCount) Stop();
        else ShowFrame(0);
    }

    void ShowFrame(int index)
    {
        frame = index;
        var now = gif!.Frames[index];
        picture.Sprite = now.Picture;
        next = Host.Time.Now + TimeSpan.FromSeconds(now.Seconds);
    }
}
