using System.ComponentModel;
using System.Reflection;

namespace Tavix.Language;

public static class EnumExtension
{
    /// <summary>What a value is called in the player's language. Its text id is in its description, or else is its name.</summary>
    public static string Description(this Enum value)
    {
        string name = value.ToString();
        var member = value.GetType().GetField(name) ?? throw new ArgumentException($"{value.GetType().Name} has no member {name}.");
        return StringLocalization.Localize(member.GetCustomAttribute<DescriptionAttribute>()?.Description ?? name);
    }
}
