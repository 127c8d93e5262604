namespace Game.UI;

public static class PlayerNames
{
    extension(OtherPlayerInfo other)
    {
        /// <summary>Also for one who has not chosen a name yet. Players write it themselves: show it without tags.</summary>
        public string ShownName => other.Name != "" ? other.Name : Localize("Label_profile_nameless");
    }
}
