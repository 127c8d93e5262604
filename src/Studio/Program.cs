/*
 * Parses the command line, runs the chosen command and returns its exit code.
 */
using System.CommandLine;
using Game.Commands;

var root = new RootCommand("The developers' tools for looking at the game and measuring it.")
{
    new BotCommand(), new GalleryCommand(), new JourneyCommand(), new LoudnessCommand(),
};
return root.Parse(args).Invoke();
