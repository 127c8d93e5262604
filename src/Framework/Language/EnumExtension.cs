using System.ComponentModel;
using System.Reflection;

namespace Tavix.Language;

public static class EnumExtension
{
    /// <summary>Returns the name of a value in the player's language. Its text id is its description, or its name if it has none.</summary>
    public static string Description(this Enum value)
    {
        string name = value.ToString();
        var member = value.GetType().GetField(name) ?? throw new ArgumentException($"{value.GetType().Name} has no member {name}.");
        return StringLocalization.Localize(member.GetCustomAttribute<DescriptionAttribute>()?.Description ?? name);
    }
}
