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

    /// <summary>Names the effects that still matter. The dialog opens in the player's turn only.</summary>
    protected static string[] DescribeBuffs(BattleChara chara)
    {
        var lasting = chara.Buffs.Where(buff => chara.GetTurnsLeft(buff) > 0);
        string[] names = [.. lasting.Select(Describe)];
        return names.Length > 0 ? names : [Localize(Words.NoEffects)];

        string Describe(BattleBuff buff) =>
            Localize("Label_battle_effect_turns", Localize(buff.Master.BuffName), Localize(Words.TurnsLeft, chara.GetTurnsLeft(buff)));
    }
}
