namespace Game.Gacha;

/// <summary>A hero to reveal.</summary>
/// <param name="PrevRarity">0 if the player did not have the hero.</param>
/// <param name="ShardNum">
/// The shards that a hero the player already has has turned into. If null, it is the number for a card of <paramref name="CurrRarity"/>.
/// </param>
public sealed record CharaResult(int CharaId, int PrevRarity, int CurrRarity, int? ShardNum = null);

/// <summary>Reveals heroes one after the other. Any scene can open it on its own stack of menus.</summary>
public sealed class GachaGetCharaMenu : GachaMenuBase
{
    static readonly CharaResult[] Samples = [new(10002, 0, 2), new(10029, 0, 5), new(10007, 3, 4, 25), new(10001, 3, 3, 12)];

    readonly Queue<CharaResult> currQueue = [];
    CharaResultBehaviour resultBehaviour = null!;
    GelButton btnSkip = null!;
    Action? onSkip;

    protected override void Build()
    {
        base.Build();
        resultBehaviour = Node.Add("Reveal").CoverCanvas().Add<CharaResultBehaviour>();
        btnSkip = AddSkipButton();
    }

    protected override void OnUiAwake() => resultBehaviour.BtnNext.OnClickExt(OnNext, UiSound.Select);

    /// <param name="onSkip">Runs when the menu closes itself, after the last hero or when the player skips the rest.</param>
    public void SetResult(Action? onSkip, IEnumerable<CharaResult> results)
    {
        this.onSkip = onSkip;
        currQueue.Clear();
        foreach (var result in results.Where(result => Player.Tables.Core.CharacterTable.Find(result.CharaId) != null)) currQueue.Enqueue(result);
        OnNext();
    }

    /// <summary>Shows an example of each kind of reveal, for developers.</summary>
    public void SetTest(Action? onSkip) => SetResult(onSkip, Samples);

    public void ShowHideSkipBtn(bool show) => btnSkip.Node.Active = show;

    void OnNext()
    {
        if (currQueue.TryDequeue(out var next)) resultBehaviour.Run(next);
        else Leave();
    }

    internal override void Leave()
    {
        resultBehaviour.Halt();
        CloseUi();
        onSkip?.Invoke();
    }
}
