/*
 * Draws two vector signs, a fire and a crown. Both move the origin to the middle of the lower
 * edge, so their shapes rise through negative y. The fire stretches with its box, while the crown
 * keeps its own size.
 */
using static Art.Ink;

namespace Game.Battle.Views;

/// <summary>The dark fire behind a boss.</summary>
sealed record BossFire : Drawing
{
    const float Drawn = 200;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Art.Ink(canvas);
        canvas.Translate(width / 2, height);
        // The path is laid out for a box of 200 by 200, so a box of 300 by 400 stretches it 1.5
        // times in width and 2 times in height.
        canvas.Scale(width / Drawn, height / Drawn);
        var flames = Path("M-50,-2 C-92,-10 -100,-50 -96,-92 Q-90,-80 -82,-76 C-92,-106 -84,-130 -70,-156 Q-66,-136 -56,-130 C-58,-154 -46,-170 -34,-184 " +
            "Q-32,-166 -22,-160 Q-14,-184 4,-199 Q6,-174 22,-160 Q34,-168 38,-186 C50,-168 58,-152 56,-130 Q68,-138 72,-158 C86,-130 92,-106 82,-76 " +
            "Q92,-80 97,-94 C100,-50 92,-10 50,-2Z");
        ink.Fill(flames, Down(flames.Bounds, Hex("ff5a4a").WithAlpha(225), Hex("a01c58").WithAlpha(215), Hex("3d1040").WithAlpha(40)));
        // Scaling about the origin at the foot keeps the inner flame rooted there: the highest
        // tip, at y = -199, comes down to about -163.
        var heart = Map(flames, SKMatrix.CreateScale(.8f, .82f));
        ink.Fill(heart, Down(heart.Bounds, Hex("5a1448").WithAlpha(200), Hex("3d1040").WithAlpha(60)));
    }
}

sealed record BossCrown : Drawing
{
    public override float Margin => 10;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Art.Ink(canvas);
        canvas.Translate(width / 2, height);
        ink.Shape(Path("M-42,-4 L-54,-58 L-26,-36 L0,-70 L26,-36 L54,-58 L42,-4 Q0,4 -42,-4Z"), Look.Gold, 5, 7);
        foreach (var (x, y) in new[] { (-54f, -60f), (0, -72), (54, -60) }) ink.Shape(Oval(x, y, 7, 7), Look.Cream, 4, 2);
        ink.Shape(Soft(2, (0, -38), (12, -22), (0, -7), (-12, -22)), Look.Alert, 3, 3);
    }
}
