/*
 * Filters the banned words by their InChat and InNames codes; each access scans Records again and
 * builds a new array.
 */
namespace Game.Master;

public partial class BannedWord
{
    public string[] WholeWordsInChat => Where(word => word.InChat == 1);
    public string[] AnywhereInChat => Where(word => word.InChat == 2);
    public string[] AnywhereInNames => Where(word => word.InNames == 1);

    string[] Where(Func<BannedWordRecord, bool> isBanned) => [.. Records.Values.Where(isBanned).Select(word => word.Word)];
}
