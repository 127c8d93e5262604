namespace Game.UI;

public static class PlayerNames
{
    /// <summary>
    /// Returns the name to show for a player, even one who has not chosen a name yet. Players write their names themselves, so they must be shown
    /// without tags.
    /// </summary>
    public static string Shown(string name) => name != "" ? name : Localize("Label_profile_nameless");

    extension(OtherPlayerInfo other)
    {
        /// <inheritdoc cref="Shown"/>
        public string ShownName => Shown(other.Name);
    }
}
