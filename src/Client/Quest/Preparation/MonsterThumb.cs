/*
 * Loads a monster's icon and draws the frame around it in the load callback, so the frame keeps
 * its former drawing until the face arrives.
 */
namespace Game.Quest;

/// <summary>An enemy's face in the frame of its rarity.</summary>
public sealed class MonsterThumb : Component
{
    AssetSlot<Sprite> icon = null!;
    Sketch frame = null!;

    protected override void Build()
    {
        icon = Node.Add<AssetSlot<Sprite>>();
        frame = Node.AddSketch();
    }

    public void Setup(MonsterTableRecord monster) =>
        icon.Load(AssetAddress.MonsterIcon(monster), face => frame.Drawing = new FaceFrame(monster.Rarity, Attribute: 0, face));
}
