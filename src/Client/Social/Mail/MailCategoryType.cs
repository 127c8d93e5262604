using System.ComponentModel;

namespace Game.Social;

/// <summary>
/// The categories of letters. Each letter belongs to the category of its type, except that Protect shows the protected letters of all others.
/// </summary>
public enum MailCategoryType
{
    [Description(Words.Letters)] Admin = 0,
    [Description(Words.KeptLetters)] Protect = 100000,
}
