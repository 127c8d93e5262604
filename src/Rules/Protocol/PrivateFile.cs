using System.Text;
using Tavix.Engine;

namespace Game.Protocol;

/// <summary>Files that hold secrets.</summary>
public static class PrivateFile
{
    /// <summary>Replaces a file atomically with one that only this user may read.</summary>
    public static void Write(string file, string text) => FileReplacement.Write(file, Encoding.UTF8.GetBytes(text), isPrivate: true);
}
