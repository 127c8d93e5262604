using Game.Utility;
using R3;

namespace Game.City;

/// <summary>The top of a speed-up dialog: what the player is waiting for, and the time left. It reports the end of the wait.</summary>
public sealed class CitySkipTarget : Component
{
    public const float Height = 214;

    static readonly TimeSpan RefreshInterval = TimeSpan.FromSeconds(.5);

    Label progressText = null!;
    Gauge progressFill = null!;
    GelButton cancelButton = null!;

    public MeadowView Icon { get; private set; } = null!;

    protected override void Build()
    {
        Node.AddSketch(new Tray());
        Icon = Node.Add("View").FromTop(20, 20, 174, 174).Add<MeadowView>();
        progressText = Node.Add("Time").FromTop(222, 28, Node.Size.X - 244, 64).AddLabel(Styles.Title.Left());
        progressFill = Node.Add("Gauge").FromTop(226, 128, Node.Size.X - 256, 34).Add<Gauge>();
        cancelButton = Node.Add("ButtonStop").FromTop(Node.Size.X - 222, 106, 200, GelButton.Small).AddButton(Role.Danger, Localize("Label_build_stop"));
        cancelButton.Node.Active = false;
    }

    public void OfferCancel(Action onCancel)
    {
        cancelButton.Node.Active = true;
        cancelButton.OnClickExt(onCancel, UiSound.Cancel);
        progressFill.Node.FromTop(226, 128, Node.Size.X - 474, 34);
    }

    /// <param name="getWait">Returns the current end of the wait and its whole length, in milliseconds.</param>
    /// <param name="onOver">Runs once, when no time is left.</param>
    public void Set(Func<(long EndTime, long Duration)> getWait, Action onOver)
    {
        bool isOver = false;
        Observable.Interval(RefreshInterval, Host.RealTime).Listen(this, _ => Check());
        GameEvent.Listen(this, Check, GameEventData.PlayerStateChanged);
        Refresh();

        void Check()
        {
            if (isOver || Refresh()) return;
            isOver = true;
            onOver();
        }

        bool Refresh()
        {
            var (endTime, duration) = getWait();
            var left = DateTimeEx.GetLeftTimeSpan(endTime, Player.CurrentServerTime);
            progressText.Text = DateTimeUtil.SecondToLocalizeTime((int)left.TotalSeconds);
            progressFill.Value = (float)Math.Min(1, left.TotalMilliseconds / Math.Max(1, duration));
            return left > TimeSpan.Zero;
        }
    }
}
