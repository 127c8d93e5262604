namespace Game.UI;

public static class AvatarExtension
{
    /// <summary>Shows the hero whom a player has chosen as his picture, or a stand-in if the tables do not know him.</summary>
    public static void ShowIcon(this Avatar avatar, long heroId)
    {
        var hero = PlayerManager.Instance.State.Tables.Core.CharacterTable.Find((int)heroId);
        var face = avatar.Node.Get<AssetSlot<Sprite>>() ?? avatar.Node.Add<AssetSlot<Sprite>>();
        face.Load(hero is null ? ["Character/Default/Icon"] : AssetAddress.CharacterIcon(hero), avatar.Show);
    }
}
