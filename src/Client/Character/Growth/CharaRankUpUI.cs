/*
 * Shows the shards for the next rank and plays the rank-up, in which the shards fly to the hero
 * before grow shows the new rank.
 */
namespace Game.Character;

/// <summary>The hero's shards, and the number that the next rank needs.</summary>
public sealed class CharaRankUpUI : CharaStrengthUIBase
{
    const double EndPause = .5;

    CostItemInfoUI costInfo = null!;

    protected override void Build() => costInfo = Node.Add("Shards").FromTop(264, 44, 640, 208).Add<CostItemInfoUI>();

    public override void Refresh(CharaData chara) =>
        costInfo.Set(ObjType.Chara, chara.MasterId, Player.Tables.Chara.GetRankUpRequiredShard(chara.CharaRank), chara.ShardNum);

    public override IEnumerator<Wait> OnStrength(CharaSpineStrength spine, Action grow)
    {
        yield return StartRoutine(Fly(costInfo, spine, "rank", "evt_char_awaken"));
        grow();
        // The menu's controls stay blocked during this pause, as RunBlocking waits for the
        // routine.
        yield return Wait.Seconds(EndPause);
    }
}
