namespace Game.UI;

public static class PlayerNames
{
    /// <summary>Also for one who has not chosen a name yet. Players write it themselves: show it without tags.</summary>
    public static string Shown(string name) => name != "" ? name : Localize("Label_profile_nameless");

    extension(OtherPlayerInfo other)
    {
        /// <inheritdoc cref="Shown"/>
        public string ShownName => Shown(other.Name);
    }
}
