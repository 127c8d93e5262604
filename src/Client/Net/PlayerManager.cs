using Game.Net.Transport;
using Game.Protocol;
using Game.Settings;
using Google.Protobuf;

namespace Game.Net;

/// <summary>The player and the connection, for the whole run of the game. It notifies all screens of changes.</summary>
public sealed partial class PlayerManager : SingletonBehaviour<PlayerManager>
{
    const float LossMessageSeconds = 4;

    static readonly TimeSpan CheckInterval = TimeSpan.FromSeconds(.25);

    Player? player;
    /// <summary>Whether the game has closed the connection itself, so that its end need not be reported.</summary>
    bool isDisconnectWanted;

    // The values of which the screens were last notified.
    ConnectionState lastConnection;
    (int Stamina, long? BoostEnd, long NextReset) lastTimeValues;
    IntervalTimer timeCheck = null!;

    internal RequestQueue Turns { get; } = new();

    /// <summary>Available once the master data is loaded.</summary>
    public Player Player => player ??= Create();
    public PlayerState State => Player.State;
    public bool IsConnected => player?.Connection == ConnectionState.Connected;

    Player Create()
    {
        var created = new Player(ServiceLocator<MasterManager>.Instance!.Tables, Host.RealTime, Host.Log);
        created.TraceMsgContent = Configs.Instance.IsDeveloper;
        created.Received += OnReceived;
        return created;
    }

    protected override void Init()
    {
        timeCheck = new(Host.RealTime, CheckInterval);
        StartRoutine(Play());
    }

    /// <summary>
    /// Updates the player in every frame. This is a routine, because only a routine can make a frame wait for the server's reply, which tests need.
    /// </summary>
    IEnumerator<Wait> Play()
    {
        System.Action update = Update;
        while (true)
        {
            Host.Try(this, update);
            yield return NextFrame;
        }
    }

    Wait NextFrame => player?.ReplyArrived is { } news ? Wait.FrameOf(news) : Wait.Frame;

    void Update()
    {
        if (player == null) return;
        player.Update();
        if (player.Connection != lastConnection) OnConnectingStateChanged(player.Connection);
        if (timeCheck.IsTimeUp()) NotifyTimeChanges();
    }

    void OnConnectingStateChanged(ConnectionState connection)
    {
        bool isLost = lastConnection == ConnectionState.Connected && connection == ConnectionState.Disconnected;
        lastConnection = connection;
        if (connection == ConnectionState.Connected) isDisconnectWanted = false;
        GameEvent.Trigger(GameEventData.PlayerStateChanged, (long)connection);
        if (!isLost) return;
        if (!isDisconnectWanted) Host.Log.Warn($"player lost connection with GameServer, zovId={Player.MaskedId}");
        SavePlayerLocalData();
        GameEvent.Trigger(GameEventData.LostConnectionWithGameServer);
        // A running request reports the lost connection itself. Otherwise the player gets a message and can go on; the next request connects again.
        if (Turns.IsIdle && !isDisconnectWanted) TipPopup.Instance.ShowDialogMessage(Localize("ClientDisconnected"), LossMessageSeconds);
    }

    /// <summary>
    /// Notifies the screens of changes that come with the time and without a message from the server: stamina is restored, boosts end, and a new day
    /// begins.
    /// </summary>
    void NotifyTimeChanges()
    {
        var now = (State.QuestComp.QuestStamina, State.BoostItemEndTime, State.BaseComp.NextEightHourlyResetTime);
        if (now == lastTimeValues) return;
        if (now.QuestStamina > Math.Max(lastTimeValues.Stamina, State.BaseComp.QuestStamina))
        {
            string updateTime = MsgHelper.ToDateTimeString(State.QuestComp.QuestStaminaUpdateTime);
            Host.Log.Debug($"stamina recovery, type={StaminaType.Quest}, value={now.QuestStamina}, updateTime={updateTime}");
        }
        lastTimeValues = now;
        GameEvent.Trigger(GameEventData.PlayerStateChanged);
    }

    void OnReceived(IMessage message, PlayerChangeKinds news)
    {
        if (message is LoginReply { Rtext: ReplyTexts.OpenElsewhere }) StartRoutine(OnLoggedInElsewhere());
        if (message is LoginReply { Rcode: Result.Ok }) LocalData.GardenWork ??= [.. State.CityComp.GetWork()];
        if (news.HasFlag(PlayerChangeKinds.Tables)) ServiceLocator<MasterManager>.Instance!.ShouldUpdate = true;
        if (news.HasFlag(PlayerChangeKinds.Sync)) GameEvent.Trigger(GameEventData.PlayerSync);
        if (news.HasFlag(PlayerChangeKinds.Mail)) GameEvent.Trigger(GameEventData.NewMailComing);
        if (news.HasFlag(PlayerChangeKinds.Icon)) GameEvent.Trigger(GameEventData.PlayerIconChanged);
        if (news.HasFlag(PlayerChangeKinds.Chat))
            GameEvent.Trigger(GameEventData.ChatDataUpdated, 0, message is BoardcastNewChatTask one ? [one.Chat] : State.SocialComp.ChatDataList);
        if (MsgHelper.CheckIsReplyMsgResultOk(message)) GameEvent.Trigger(GameEventData.PlayerStateChanged);
    }

    protected override void OnDestroyed() => player?.Dispose();
}
