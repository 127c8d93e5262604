namespace Game.Ranking;

public enum RankingCaetory { Player, Guild, Event }

/// <summary>Who leads a ranking, and where the player stands.</summary>
public sealed partial class RankingSubMenu : MenuUIBase
{
    protected override void Build()
    {
        base.Build();
        Node.Add<Page>();
    }

    /// <summary>Asks the server for the ranking, and shows it.</summary>
    public void Set(RankingCaetory category) { }
}
