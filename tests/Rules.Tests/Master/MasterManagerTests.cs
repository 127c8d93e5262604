/*
 * Tests how MasterManager loads table and text files and which text wins when several files know
 * an id. The manager starts with a shipped file holding languages, system texts and banned words;
 * LoadMasterData then fetches files through a function from address to bytes. A load takes effect
 * as a whole or not at all. The tables object stays the same across loads, so code that holds it
 * sees new rows.
 */
using Game.Master;
using Msg;

namespace Game.Tests.Master;

public class MasterManagerTests
{
    readonly MasterManager master = new(SmallTables.File(
        "language\nn_id s_column\n1 en\n2 ja",
        "text_system\nid en ja\nOk OK はい\nNo No いいえ",
        "banned_word\ns_word n_in_chat n_in_names\nugh 1 0\nwww 2 1"));
    readonly List<string> errors = [], warnings = [];

    /// <summary>
    /// The two text files have their own addresses, and any other address gets the same table file.
    /// </summary>
    bool Load(string level, string texts, string moreTexts)
    {
        var files = new Dictionary<string, byte[]> { [TextTable.AssetKey] = SmallTables.File(texts), [TextTable.UIAssetKey] = SmallTables.File(moreTexts) };
        byte[] tables = SmallTables.File(level);
        return master.LoadMasterData(address => files.GetValueOrDefault(address, tables), errors.Add, warnings.Add);
    }

    [Fact]
    public void A_text_is_looked_for_in_the_downloaded_files_then_in_the_shipped_one()
    {
        Assert.Equal("OK", master.TextTable.Find("Ok"));
        Assert.True(Load("user_level\nn_level\n1", "text_a\nid en ja\nOk Fine よし\nHi Hello やあ", "text_b\nid en\nHi Hey\nBye Bye"));
        Assert.Equal(Enumerable.Repeat("same TextId has already been added:(Hi)", 2), warnings); // one for each language

        // The first text file wins over the second for Hi, No comes from the shipped file, and an
        // id without a text is returned as it is.
        Assert.Equal(["Fine", "Hello", "No", "Bye", "Nothing"], new[] { "Ok", "Hi", "No", "Bye", "Nothing" }.Select(master.TextTable.Find));
        master.TextTable.CurrentLanguage = AppLanguageType.Ja;
        Assert.Equal(["よし", "いいえ", "Bye"], new[] { "Ok", "No", "Bye" }.Select(master.TextTable.Find));

        // A new load replaces the downloaded texts instead of adding to them, so Ok falls back to
        // the shipped text.
        Assert.True(Load("user_level\nn_level\n1", "text_a\nid en ja\nHi Hello やっほー", "text_b"));
        Assert.Equal(["はい", "やっほー"], new[] { "Ok", "Hi" }.Select(master.TextTable.Find));
        Assert.Equal(2, warnings.Count);

        // Removes only what was downloaded; the shipped texts remain.
        master.TextTable.Clear();
        Assert.Equal(["はい", "Hi"], new[] { "Ok", "Hi" }.Select(master.TextTable.Find));
    }

    [Fact]
    public void One_bad_file_leaves_everything_as_it_was_and_is_named()
    {
        Load("user_level\nn_level n_accumulate_exp\n1 10", "text_a\nid en\nHi Hello", "text_b");
        // Taken before the loads on purpose, to show that this same object gets the new rows.
        var tables = master.Tables;
        master.ShouldUpdate = true;

        byte[] newer = SmallTables.File("user_level\nn_level n_accumulate_exp\n1 20", "text_a\nid en\nHi Changed");
        // Cutting off the last byte damages one file. The newer rows and texts in the good files
        // must then not appear either.
        Assert.False(master.LoadMasterData(address => address == "Master/shop_master_data" ? newer[..^1] : newer, errors.Add));

        Assert.Equal("Master/shop_master_data: The master file is damaged.", Assert.Single(errors));
        // ShouldUpdate stays set after a failure, so the update is still due; only a successful
        // load clears it.
        Assert.Equal((10, "Hello", true), (tables.Core.UserLevel[1].AccumulateExp, master.TextTable.Find("Hi"), master.ShouldUpdate));

        Assert.True(master.LoadMasterData(_ => newer, errors.Add));
        Assert.Equal((20, "Changed", false), (tables.Core.UserLevel[1].AccumulateExp, master.TextTable.Find("Hi"), master.ShouldUpdate));

        // After a reset, reading the tables throws until the next load.
        tables.Reset();
        Assert.Throws<InvalidOperationException>(() => tables.Chara);
        Assert.True(master.LoadMasterData(_ => newer, errors.Add));
        // The new file has no rarities, so MaxRarity is 0.
        Assert.Equal(1, tables.Chara.MaxRarity + 1);
    }

    /// <summary>
    /// In n_in_chat, 1 bans a whole word and 2 bans it anywhere. Only www is banned in names.
    /// </summary>
    [Fact]
    public void Banned_words_say_where_they_are_banned() =>
        Assert.Equal("ugh|www|www",
            string.Join('|', master.BannedWord.WholeWordsInChat.Concat(master.BannedWord.AnywhereInChat).Concat(master.BannedWord.AnywhereInNames)));
}
