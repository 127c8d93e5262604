/*
 * Offers the drawing of contact sheets on the command line: it prepares the Skia library and hands
 * the folder, name and language to ContactSheets.
 */
using System.CommandLine;
using Game.Gallery;

namespace Game.Commands;

/// <summary>Draws widgets and screens side by side.</summary>
sealed class GalleryCommand : Command
{
    readonly Argument<DirectoryInfo> folder = new("folder") { Description = "Where the pictures go." };
    /// <summary>
    /// The default is an empty text, with which every name begins, so that leaving it out selects
    /// all pictures.
    /// </summary>
    readonly Argument<string> name = new("name") { Description = "Only those whose names begin so.", DefaultValueFactory = _ => "" };
    readonly Option<AppLanguageType?> language = new("--language") { Description = "Only this language, at full size." };

    public GalleryCommand() : base("gallery", "Draw widgets and screens.")
    {
        Add(folder);
        Add(name);
        Add(language);
        SetAction(options =>
        {
            SKGraphics.Init();
            ContactSheets.Draw(options.GetRequiredValue(folder).FullName, options.GetValue(name)!, options.GetValue(language));
        });
    }
}
