namespace Game.Social;

/// <summary>What the screens of chat, mail and profiles are all built from.</summary>
static class SocialParts
{
    extension(Node node)
    {
        /// <summary>A label for what players or the server have written: tags show as typed, and what is too long is cut.</summary>
        public Label AddPlainLabel(TextStyle style)
        {
            var label = node.AddLabel(style);
            label.IsPlain = label.IsCut = true;
            return label;
        }

        public Sketch AddSketch(Drawing? drawing)
        {
            var sketch = node.Add<Sketch>();
            sketch.Drawing = drawing;
            return sketch;
        }

        /// <summary>A thin line on paper.</summary>
        public Node AddRule(float x, float y, float width) => node.Add("Rule").FromTop(x, y, width, 4).AddSketch(new Pill(Look.Rule)).Node;

        /// <summary>A picture and a text in the middle of a list that has nothing to show.</summary>
        public Node AddEmptyNotice(float x, float y, Symbol symbol, string textId)
        {
            var notice = node.Add("Empty").At(x, y, 800, 360);
            notice.Add("Symbol").At(400, 110, 220, 220).AddSketch(symbol);
            notice.Add("Text").FromTop(0, 230, 800, 130).AddLabel(Styles.SoftBody with { Drop = 0 }, Localize(textId)).Wraps = true;
            return notice;
        }
    }
}
