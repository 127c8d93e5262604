/*
 * Makes the generated files and hands them to a writer for the content folder. The exit code is 0
 * if the writer reports no lost lines, 1 for lost lines or invalid data, and 2 for wrong
 * arguments.
 */
using Game.Balance;

const string Overwrite = "--overwrite";
// Except removes the switch wherever it stands, so the folder may come before or after it.
string content = args.Except([Overwrite]).FirstOrDefault("content");
if (args.Except([Overwrite, content]).Any() || !Directory.Exists(content))
{
    Console.Error.WriteLine($"usage: balance [{Overwrite}] [CONTENT]   CONTENT is the folder with tables and texts");
    return 2;
}
try
{
    var lost = new ContentWriter(content).Write(MadeContent.Make(content), overwrites: args.Contains(Overwrite));
    foreach (string line in lost) Console.Error.WriteLine(Path.Combine(content, line));
    if (lost.Count == 0) return 0;
    Console.Error.WriteLine($"Nothing was written, or these lines would be lost. Put what should stay into the lists; {Overwrite} drops the rest.");
}
catch (InvalidDataException e)
{
    Console.Error.WriteLine(e.Message);
}
return 1;
