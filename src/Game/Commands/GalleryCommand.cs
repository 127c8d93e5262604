using SkiaSharp;

namespace Game.Commands;

using System.CommandLine;

/// <summary>Draws every widget, to look at them side by side.</summary>
sealed class GalleryCommand : Command
{
    readonly Argument<DirectoryInfo> folder = new("folder") { Description = "Where the pictures go." };

    public GalleryCommand() : base("gallery", "Draw every widget.")
    {
        Add(folder);
        SetAction(options =>
        {
            SKGraphics.Init();
            Gallery.Gallery.Draw(options.GetRequiredValue(folder).FullName);
        });
    }
}
