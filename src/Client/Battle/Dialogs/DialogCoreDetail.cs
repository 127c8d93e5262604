using Game.InGame.Battle;

namespace Game.Battle.Dialogs;

/// <summary>Shows a fighter's current state. A tap anywhere closes it.</summary>
public abstract partial class DialogCoreDetail : DialogBehaviour
{
    protected override void Init()
    {
        blocker.OnClickExt(CloseDialog);
    }

    public override bool Close() => CloseByBackKey();

    protected static string DescribeHp(string textId, BattleChara chara) =>
        Localize(textId, Math.Max(0, chara.CalcCurrHp), chara.CalcMaxHp);

    protected static string[] DescribeBuffs(BattleChara chara) => chara.Buffs.Count == 0
        ? [Localize(Words.NoEffects)]
        : [.. chara.Buffs.Select(buff => $"{Localize(buff.Master.BuffName)}({Localize(Words.TurnsLeft, buff.CurrTurn)})")];
}
