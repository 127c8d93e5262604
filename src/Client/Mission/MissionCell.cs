namespace Game.Mission;

/// <summary>A mission of the garden or of the seven days, with its rewards.</summary>
sealed class MissionCell : MissionRow
{
    public const float Height = 206;

    public RewardIcons Rewards { get; private set; } = null!;

    protected override Vector2 TitlePlace => new(30, 36);

    protected override void Build()
    {
        base.Build();
        Rewards = Node.Add("Rewards").FromTop(TitlePlace.X, 114, 600, 80).Add<RewardIcons>();
    }

    public override void Setup(IMission record, Action<IMission> onClaim)
    {
        base.Setup(record, onClaim);
        Rewards.Show(((IBonus)record).Bonus().Rewards);
    }
}
