/*
 * Checks how missing asset files are fetched, stored and judged to be current. The tests set up a
 * Configuration with the hosts, reset the directory paths and then start downloads, either through
 * AssetFileManager or through the panel of AlertController. Downloads go on while the bench
 * settles, so results are read after that. A FileServer plays the hosts and records the requests
 * it gets.
 */
using Orvane.Game.Startup;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Tests.Engine.Files;

public sealed class AssetFileTests
{
    private const string Picture = "hull/heron/meridian/exterior";

    [Fact]
    public void A_game_that_is_older_than_its_server_fetches_the_pictures_it_lacks()
    {
        MemoryFiles content = new();
        DiskFiles shipped = new(TestServer.Content);
        // Just templates and texts are copied, so this game can open its panels but has none of
        // the pictures.
        foreach (string file in shipped.List("templates").Concat(shipped.List("texts"))) content.Write(file, shipped.Read(file));
        Bench game = new(content, typeof(AssetFileManager).Assembly);
        HashSet<int> files = [];
        List<bool> ends = [];
        game.Do(() =>
        {
            Configuration.Begin(Deployment.At(Player.New().Address));
            AssetFileManager.ResetDirectoryPaths(false);
            // Reading the instances brings both managers up before the designs arrive.
            _ = (FileManager.Instance, SpriteManager.Instance);
            DataUnionManager.Instance.DownloadAllDesigns(null);
        });
        game.Settle();
        game.Do(() =>
        {
            SpriteDesign sprite = SpriteManager.GetSpriteByKey(Picture)!;
            AssetDownloadHelper.ExtractFileIds(files, sprite);
            // The design is known, but its picture is not on disk, so it shows the sprite for
            // missing ones.
            Assert.Same(game.Stage.Sprites.Missing, sprite.EngineSprite);
            // Forgets the missing sprite that was just looked up, so that the next look finds the
            // downloaded picture.
            SpriteManager.Instance.ClearEngineSpriteData();
            AlertController.StartAssetDownload(files, endAction: ends.Add);
        });
        game.Settle(0.1f);
        Assert.Equal([true], ends);
        game.Do(() =>
        {
            Sprite shown = SpriteManager.GetSpriteByKey(Picture)!.EngineSprite;
            Sprite drawn = new Bench(shipped).Stage.Sprites.Find(Picture)!;
            Assert.Equal(drawn.Source, shown.Source);
            // A bench with the full content gives the expected result. Both the part of the
            // texture that is shown and the bytes of the file must agree with it.
            Assert.Equal(shipped.Read(drawn.Texture.Path!), shown.Texture.Files!.Read(shown.Texture.Path!));
        });
    }

    /// <summary>"late.png" is on the second host alone.</summary>
    [Theory]
    [InlineData("good.png", true, "first 0")]
    [InlineData("folder/my file.png", true, "first 0")]
    [InlineData("late.png", true, "first 0", "first 1", "first 2", "second 3")]
    [InlineData("gone.png", false, "first 0", "first 1", "first 2", "second 3")]
    [InlineData("empty.png", false, "first 0", "first 1", "first 2", "second 3")]
    [InlineData("../prefs.json", false)]
    public void A_file_is_tried_four_times_on_two_hosts(string name, bool succeeds, params string[] requests)
    {
        using FileServer hosts = new(name);
        Bench game = Benches.Shipped();
        List<string> reports = [];
        OvFile file = new() { Id = 7, Filename = name, AwsFilename = name };
        game.Do(() =>
        {
            Configuration.Begin(new()
                { TapTapURL = hosts.Address, FileHost = $"{hosts.Address}/first", DevFileHost = $"{hosts.Address}/second" });
            AssetFileManager.ResetDirectoryPaths(false);
            AssetFileManager.Instance.downloadAssets(new([file]), told =>
            {
                // Progress is reported along the way too; only reports at 100 percent tell how the
                // file ended.
                if (told.Percent == 100) reports.Add($"{told.FileId} {told.Succeeded}");
            }, 1, 1);
        });
        game.Settle(0.5f);
        // Attempts are numbered through: 0 to 2 go to the first host and 3 to the second. An empty
        // answer counts as a failure and is tried again. The name that leads out of the directory
        // is refused before any request, hence its empty list.
        Assert.Equal(requests, hosts.Requests);
        Assert.Equal($"{file.Id} {succeeds}", reports[^1]);
        // What was reported must match the disk: a failed download leaves no file that counts as
        // present.
        game.Do(() => Assert.Equal(succeeds, FileManager.Instance.DoesFileExist(file)));
    }

    [Fact]
    public void A_copy_counts_until_the_server_has_a_newer_file()
    {
        Bench game = Benches.Shipped();
        game.Do(() =>
        {
            AssetFileManager.ResetDirectoryPaths(false);
            OvFile file = new() { AwsFilename = "picture.png" };
            IFiles disk = game.Stage.Platform.Data;
            string path = AssetFileManager.PathOf(file)!;
            Assert.False(FileManager.Instance.DoesFileExist(file));
            disk.Write(path, []);
            // An empty file never counts, even when its date is ignored.
            Assert.False(FileManager.Instance.DoesFileExist(file, ignoreModifiedDate: true));
            disk.Write(path, [1]);
            // A copy exactly as old as the server's file is still current. One second more on the
            // server's side makes it outdated, unless the caller ignores the date.
            file.DateUpdated = disk.ChangedAt(path);
            Assert.True(FileManager.Instance.DoesFileExist(file));
            file.DateUpdated += TimeSpan.FromSeconds(1);
            Assert.False(FileManager.Instance.DoesFileExist(file));
            Assert.True(FileManager.Instance.DoesFileExist(file, ignoreModifiedDate: true));
        });
    }

    [Fact]
    public void The_panel_counts_all_files_and_gives_up_after_the_third_that_fails()
    {
        using FileServer hosts = new("gone.png");
        Bench game = Benches.Shipped();
        List<string> ends = [];
        game.Do(() =>
        {
            Configuration.Begin(new()
                { TapTapURL = hosts.Address, FileHost = $"{hosts.Address}/first", DevFileHost = $"{hosts.Address}/second" });
            AssetFileManager.ResetDirectoryPaths(false);
            // Registers files 1 to 5. The ids 0 and 99 asked for below have no entry.
            FileManager.Instance.Read("<Files>"
                + string.Concat(Enumerable.Range(1, 5).Select(id => $"<File Id=\"{id}\" AwsFilename=\"{id}.png\"/>")) + "</Files>");
            AlertController.StartAssetDownload([1], endAction: success => ends.Add($"first {success}"));
            // It takes the panel from the first one.
            AlertController.StartAssetDownload([0, 1, 2, 3, 4, 99], 1, endAction: success => ends.Add($"second {success}"));
        });
        // The first download is told of its failure as soon as the second takes the panel, before
        // any frame has run.
        Assert.Equal(["first False"], ends);
        Assert.True(game.IsShown("AssetDownloadPanel(Clone)"));
        game.Settle();
        // The first end action is not called again when the second download gives up, and the
        // panel closes by itself.
        Assert.Equal(["first False", "second False"], ends);
        Assert.False(game.IsShown("AssetDownloadPanel(Clone)"));
    }
}
