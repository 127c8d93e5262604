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

        /// <summary>A thin line on paper.</summary>
        public Node AddRule(float x, float y, float width) => node.Add("Rule").FromTop(x, y, width, 4).AddSketch(new Pill(Look.Rule)).Node;
    }
}
