using System.ComponentModel;

namespace Game.Social;

/// <summary>A letter belongs to the category of its type. Protect has none of its own: it shows the protected ones of all others.</summary>
public enum MailCategoryType
{
    [Description(Words.Letters)] Admin = 0,
    [Description(Words.KeptLetters)] Protect = 100000,
}
