/*
 * Runs the packer on a temporary copy of the content and checks its output byte for byte, along
 * with the faults that it reports. The constructor makes the copy and Dispose deletes it, so a
 * test may change or damage files freely. Each test first writes its own assets.txt with List,
 * then calls Pack, which returns the faults and leaves the result in a folder beside the copy.
 * Packing into the same folder again tests what is reused, and Hashes compares whole folders.
 */
using System.Security.Cryptography;
using Game.Asset;
using Game.Pack;
using Tavix.Engine;

namespace Pack.Tests;

/// <summary>The game's own tables and texts, with a short list of assets.</summary>
public sealed class PackerTests : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory("pack-").FullName;

    public PackerTests()
    {
        string content = Project.PathOf("content");
        foreach (string file in Directory.GetFiles(content, "*", SearchOption.AllDirectories))
        {
            // Only one sound is copied, which keeps the copy small. A test that lists any other
            // sound gets a fault for it.
            if (file.EndsWith(".ogg") && !file.EndsWith("ui_error.ogg")) continue;
            string copy = PathOf("content/" + Path.GetRelativePath(content, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Fact]
    public void The_same_content_gives_the_same_bytes_whatever_was_packed_before()
    {
        List("[shipped]", "Sound/ui_error", "[rest: Title]", "Monster/{1-2}/{Icon|Prefab}", "VFX/City/dust", "Master/shop_master_data");
        Assert.Empty(Pack("fresh"));

        File.WriteAllText(PathOf("content/pages/En/gone.html"), "");
        // This file is not removed before the last packing, while "fresh" was packed without it.
        // The equal hashes therefore also show that it does not reach the output.
        File.WriteAllText(PathOf("content/pages/En/.DS_Store"), "");
        // WriteAllLines ended the list with a line break, so the added address stands on a line of
        // its own.
        File.AppendAllText(PathOf("content/assets.txt"), "Monster/3/Icon");
        Assert.Empty(Pack("used"));
        File.Delete(PathOf("content/pages/En/gone.html"));
        // Goes back to the first list, so the output has to lose both the extra asset and the
        // deleted page to match "fresh".
        List("[shipped]", "Sound/ui_error", "[rest: Title]", "Monster/{1-2}/{Icon|Prefab}", "VFX/City/dust", "Master/shop_master_data");
        Assert.Empty(Pack("used"));
        Assert.Equal(Hashes("fresh"), Hashes("used"));

        string catalog = PathOf($"used/host/{ContentHost.Folder}/{Catalog.FileName}");
        // The old date serves as a mark: packing unchanged content must leave the catalog
        // unwritten, or the date would be a new one.
        File.SetLastWriteTimeUtc(catalog, DateTime.UnixEpoch);
        Assert.Empty(Pack("used"));
        Assert.Equal(DateTime.UnixEpoch, File.GetLastWriteTimeUtc(catalog));
    }

    [Fact]
    public void Nothing_is_reused_from_a_damaged_bundle()
    {
        List("[shipped]", "Monster/1/Icon");
        Assert.Empty(Pack("out"));
        string bundle = Directory.GetFiles(PathOf("out/shipped"), "*.bundle").Single();
        byte[] whole = File.ReadAllBytes(bundle);
        // The zeros keep the length of the file, so its size does not give the damage away.
        File.WriteAllBytes(bundle, new byte[whole.Length]);

        // The comment line changes the list but not the assets it asks for, so the bundle must
        // come out with the same bytes as before.
        List("[shipped]", "Monster/1/Icon", "# changed");
        Assert.Empty(Pack("out"));
        Assert.Equal(whole, File.ReadAllBytes(bundle));
    }

    [Fact]
    public void A_bundle_or_page_that_is_damaged_or_missing_is_packed_again()
    {
        List("[shipped]", "Sound/ui_error", "[rest: Title]", "Monster/1/Icon");
        Assert.Empty(Pack("out"));
        string[] whole = Hashes("out");
        string[] packed =
        [
            .. Directory.GetFiles(PathOf("out"), "*.bundle", SearchOption.AllDirectories),
            Directory.GetFiles(PathOf("out"), "*.html", SearchOption.AllDirectories)[0],
        ];
        // Deleting comes first, and the packing after it must restore the file, because the second
        // harm reads its length. Each round thus starts from a whole output.
        foreach (string each in packed)
            foreach (var harm in new Action<string>[] { File.Delete, file => File.WriteAllBytes(file, new byte[new FileInfo(file).Length]) })
            {
                harm(each);
                Assert.Empty(Pack("out"));
                Assert.Equal(whole, Hashes("out"));
            }
    }

    [Fact]
    public void Each_address_that_cannot_be_packed_is_reported_with_its_line()
    {
        string materials = PathOf("content/tables/item_material.tsv");
        File.WriteAllText(materials, File.ReadAllText(materials).Replace("Material/stone_1_2", "Material/stone_9_2"));
        // The index counts from zero and the reported line from one. Should the text not be found,
        // the result would be 0.
        int line = Array.FindIndex(File.ReadAllLines(materials), text => text.Contains("stone_9_2")) + 1;
        List("Sound/ui_error", "[shipped]", "Sound/ui_{error|terror}", "{item_material.s_icon_id}", "{item_material.s_icon}", "Sound/{sound/none_*}",
            "Character/10099/Prefab", "Core/Area/099/banner");

        Assert.Equal(
        [
            "assets.txt(1): an address stands before the first bundle",
            "assets.txt(5): item_material has no column s_icon",
            "assets.txt(6): no file is called sound/none_*",
            "assets.txt(3): there is no Sound/ui_terror",
            "assets.txt(7): there is no Character/10099/Prefab",
            "assets.txt(8): there is no Core/Area/099/banner",
            $"tables/item_material.tsv({line}): there is no Icons/Material/stone_9_2",
        ], Pack("out"));
        // A packing with faults must not leave even an empty output folder.
        Assert.False(Directory.Exists(PathOf("out")));
    }

    [Fact]
    public void A_packed_chapter_needs_its_places_and_its_music()
    {
        // The chapter itself and one of its places are listed; the other place and the music are
        // not, and each is reported at its line in the story's source.
        List("[shipped]", "Story/opening.chapter", "Story/Place/gate-dusk");
        Assert.Equal(
            ["stories/opening.md(2): Story/Place/meadow-dusk is not in assets.txt", "stories/opening.md(3): Sound/farewell is not in assets.txt"], Pack("out"));
    }

    string PathOf(string file) => Path.Combine(root, file);

    void List(params string[] lines) => File.WriteAllLines(PathOf("content/assets.txt"), lines);

    IReadOnlyList<string> Pack(string output) => new Packer(PathOf("content"), PathOf(output)).Run();

    /// <summary>
    /// The path is taken relative to the output and the files are sorted, so two folders can be
    /// compared, and a missing or extra file shows up as well as a changed one.
    /// </summary>
    string[] Hashes(string output) =>
    [
        .. Directory.GetFiles(PathOf(output), "*", SearchOption.AllDirectories).Order()
            .Select(file => $"{Path.GetRelativePath(PathOf(output), file)} {Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(file)))}"),
    ];
}
