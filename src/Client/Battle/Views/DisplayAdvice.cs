namespace Game.Battle.Views;

/// <summary>What a player has to know about the board.</summary>
public enum Lesson { Swap, SpecialPiece }

/// <summary>A line over the board for a player who hesitates. It tells only what he has not yet done in this battle.</summary>
public sealed class DisplayAdvice : Plate
{
    static readonly PlateStyle Words = new(new Glass(29, 232), new(Look.Body, Look.Cream), 58, 56, Longest: 600);

    readonly HashSet<Lesson> learnt = [];

    protected override PlateStyle Style => Words;

    public void Learn(Lesson lesson)
    {
        learnt.Add(lesson);
        Hide();
    }

    public void Show(bool hasSwap, bool hasSpecialPiece)
    {
        if (Text != "") return;
        if (hasSwap && !learnt.Contains(Lesson.Swap)) Text = Localize("Label_battle_advice_swap");
        else if (hasSpecialPiece && !learnt.Contains(Lesson.SpecialPiece)) Text = Localize("Label_battle_advice_special");
        else return;
        Node.Alpha = 0;
        Node.DoFade(1, .2);
    }

    public void Hide() => Text = "";
}
