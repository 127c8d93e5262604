using Tavix.Engine;

namespace Tavix.Asset;

/// <summary>Shows a moving picture on its node. Until the picture is there, nothing can be seen.</summary>
public sealed class GifImage : Component
{
    public enum State { None, Loading, Ready, Playing, Pause }

    /// <summary>Moving pictures that somebody shows, by their URL.</summary>
    sealed class Known
    {
        public readonly Dictionary<string, WeakReference<GifImageData>> All = [];
    }

    /// <summary>In degrees a second.</summary>
    const float TurnSpeed = 30;

    Picture picture = null!;
    Routine? loading;
    string? address;
    GifImageData? gif;
    int frame, passes;
    TimeSpan next;

    /// <summary>What it loads and plays by itself when it starts, as <see cref="SetGifFromUrl"/> takes it; empty for nothing.</summary>
    public string LoadOnStartUrl { get; set; } = "";
    /// <summary>Turns the node, with all that lies on it, until the picture is there.</summary>
    public bool RotateOnLoading { get; set; }

    public State NowState { get; private set; }
    /// <summary>How often it plays; 0 or less for ever.</summary>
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

    /// <summary>Loads the moving picture at an address, in place of what it shows or is still loading.</summary>
    public void SetGifFromAddress(string address, bool autoPlay)
    {
        if (!IsGiven(address, "Address is nothing.")) return;
        Clear();
        this.address = address;
        Load(address, Host.Assets.Load<GifImageData>(address), autoPlay);
    }

    /// <summary>The same from the web, or from a file that came with the program.</summary>
    public void SetGifFromUrl(string url, bool autoPlay)
    {
        if (!IsGiven(url, "URL is nothing.")) return;
        Clear();
        var http = Host.Http;
        if (Host.Own<Known>().All.TryGetValue(url, out var seen) && seen.TryGetTarget(out var shared)) Show(shared, autoPlay);
        else Load(url, Task.Run(() => Fetch(http, url)), autoPlay);
    }

    bool IsGiven(string name, string error)
    {
        if (name == "") Host.Log.Error(ToString(), error);
        return name != "";
    }

    /// <summary>Warns of a call that does not fit the present state.</summary>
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
                if (address is null) Host.Own<Known>().All[name] = new(task.Result);
                Show(task.Result, autoPlay);
                yield break;
            }
            NowState = State.None;
            Host.Log.Error($"File load error.\n{name}", task.Exception!.GetBaseException());
        }
    }

    /// <summary>Whoever names a file must not leave the program's folder.</summary>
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

    /// <summary>Plays from the beginning, when it is ready.</summary>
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

    /// <summary>Stays on the frame that is shown.</summary>
    public void Stop()
    {
        if (Expect(NowState is State.Playing or State.Pause, "State is not Playing and Pause.")) NowState = State.Ready;
    }

    /// <summary>Shows nothing any more. Others who show the same picture go on.</summary>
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
        if (NowState == State.Loading && RotateOnLoading) Node.Turn += TurnSpeed * (float)Host.Time.Passed.TotalSeconds;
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
