/*
 * Shows one row of the research tree and draws the connections to the row below it. Set places the
 * nodes, binds them to their groups and ends with RefreshCellView, which updates the nodes and
 * works out the branches again. Nodes and branches take their positions from the same table,
 * Places, so that a branch ends where the next row puts its node.
 */
using Art;
using static Art.Ink;

namespace Game.City;

/// <summary>A row of the tree with the branches that lead down from it. A golden branch leads to a group that is open.</summary>
public sealed class ResearchMultiNode : ListCell
{
    public const float Height = 290;

    /// <summary>
    /// The branches start 20 above the lower end of the nodes, which are 216 high, and use the
    /// remaining 94 of the row.
    /// </summary>
    const float BranchTop = 196;

    /// <summary>The positions of one, two or three nodes, from the middle of the row.</summary>
    static readonly float[][] Places = [[0], [-250, 250], [-306, 0, 306]];

    Sketch branches = null!;
    ResearchNode[] nodes = [];
    ResearchMultiData row = null!;

    protected override void Build()
    {
        branches = Node.Add("Branches").FromTop(0, BranchTop, Node.Size.X, Height - BranchTop).AddSketch();
        // The largest number of nodes is created once. Set hides those that a shorter row doesn't
        // need.
        nodes = [.. Enumerable.Range(0, ResearchMultiData.MaxGroups).Select(_ => Node.Add("Node").Add<ResearchNode>())];
    }

    public void Set(ResearchMultiData row, Action<ResearchCellData> onOpen)
    {
        this.row = row;
        foreach (var (i, node) in nodes.Index()) node.Node.Active = i < row.Groups.Length;
        foreach (var (node, (group, x)) in nodes.Zip(Place(row.Groups)))
        {
            node.Node.At(Node.Size.X / 2 + x, ResearchNode.Height / 2);
            node.Set(group, onOpen);
        }
        RefreshCellView();
    }

    /// <summary>
    /// The group must be in this row, since a missing one would give the index -1.
    /// ResearchTree.Reveal looks for the right row first.
    /// </summary>
    public Node Find(int groupId) => nodes[Array.FindIndex(row.Groups, group => group.GroupId == groupId)].Node;

    public override void RefreshCellView()
    {
        foreach (var node in nodes.Take(row.Groups.Length)) node.Refresh();
        // Every group above is paired with every group below, and a pair stays if the lower one
        // requires the upper. The lower group alone decides the colour.
        branches.Drawing = new Branches(
        [
            .. from above in Place(row.Groups)
               from below in Place(row.Below)
               where below.Group.PrevIdList.Contains(above.Group.GroupId)
               select new Branch(above.X, below.X, below.Group.IsDone || below.Group.IsPossible),
        ]);
    }

    /// <summary>
    /// Two groups get -250 and 250. For an empty array the lambda never runs, so the bottom row,
    /// which has nothing below it, doesn't look up Places[-1].
    /// </summary>
    static IEnumerable<(ResearchCellData Group, float X)> Place(ResearchCellData[] groups) =>
        groups.Select((group, i) => (group, Places[groups.Length - 1][i]));

    readonly record struct Branch(float From, float To, bool IsLit);

    sealed record Branches(Branch[] All) : Drawing
    {
        /// <summary>
        /// A record would compare the arrays by reference. Comparing their elements makes the
        /// drawings of two refreshes equal if no branch has changed, and the hash has to follow the
        /// same rule.
        /// </summary>
        public bool Equals(Branches? other) => other is not null && All.AsSpan().SequenceEqual(other.All);
        public override int GetHashCode() => All.Aggregate(0, (hash, branch) => HashCode.Combine(hash, branch));

        /// <summary>All branches of a kind are drawn as one path, so that no outline crosses a fork.</summary>
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            canvas.ClipRect(SKRect.Create(width, height));
            // Branch positions are measured from the middle of the row.
            canvas.Translate(width / 2, 0);
            var (pale, lit) = (Join(false), Join(true));
            // Pale branches come first, so that golden ones cover them where they meet. Each wide
            // stroke of 20 leaves an outline of 4.5 on both sides of the 11 above it.
            ink.Stroke(pale, Hex("b99a7a"), 20);
            ink.Stroke(pale, Hex("ead6b4"), 11);
            ink.Stroke(lit, Line, 20);
            ink.Stroke(lit, Hex("ffc23c"), 11);
            ink.Stroke(Move(lit, 0, -2.5f), Hex("fff0b0"), 3);

            SKPath Join(bool isLit)
            {
                using var path = new SKPathBuilder();
                // At a height of 94, a branch goes down to about 54.5, then sideways, then down to
                // the end.
                float fork = height * .58f;
                foreach (var (from, to, _) in All.Where(branch => branch.IsLit == isLit))
                    path.AddPoly([new(from, 0), new(from, fork), new(to, fork), new(to, height)], close: false);
                return path.Detach();
            }
        }
    }
}
