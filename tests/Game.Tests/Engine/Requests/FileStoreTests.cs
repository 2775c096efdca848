/*
 * Checks how the copies of server replies are saved, read, versioned and discarded by the file
 * store. The tests work through Do, which runs an action inside the game with the settings manager
 * as the store. Messages go to heard and parsed elements to parsed, so a test can tell how much
 * was read before something failed. The disk is a MemoryFiles, which lets a test make it full or a
 * file unreadable.
 */
using Orvane.Game.Net.Transport;

namespace Orvane.Game.Tests.Engine.Requests;

public sealed partial class FileStoreTests
{
    private const string Good = "<ListThings><Things version=\"7\"><Thing/><Thing/></Things><Things/></ListThings>";
    /// <summary>
    /// Breaks off inside the second Things, so the first can still be parsed before the error
    /// shows.
    /// </summary>
    private const string Broken = "<ListThings><Things version=\"7\"><Thing/></Things><Things>";

    private readonly Bench game = Player.AtHome().Play();
    private readonly List<string> heard = [], parsed = [];

    [Theory]
    [InlineData(Good, 2, "")]
    [InlineData(Broken, 1, "An XML Parse error has occurred. Please try again.")]
    [InlineData("<ListThings errorMessage=\"Closed.\"><Things/></ListThings>", 1, "Closed.")]
    public void Only_a_reply_that_could_be_read_replaces_the_kept_copy(string reply, int elements, string told)
    {
        // Version 3 is the kept copy that a bad reply must leave alone. After Good the version on
        // disk is 7; after the broken reply or the one with an errorMessage it is still 3,
        // although one element was parsed in both cases.
        Do(store => store.SaveXml("Things", "<ListThings><Things version=\"3\"/></ListThings>"));
        Do(store => store.ReadXML(Hear, new() { xmlText = reply }, "ListThings", "Things", parsed.Add));
        Assert.Equal((elements, told), (parsed.Count, Assert.Single(heard)));
        Do(store => store.GetDesignTableVersionOnDisk("Things", "Things", version => Assert.Equal(reply == Good ? 7 : 3, version)));
    }

    [Fact]
    public void A_broken_copy_is_thrown_away()
    {
        Do(store => store.SaveXml("Things", Broken));
        // The first load meets the broken text and removes the copy; the second finds none, hence
        // the different message.
        Load();
        Load();
        Assert.Equal(["An XML Parse error has occurred. Please try again.", "Encountered an error while trying to load XML."], heard);

        void Load() => Do(store => store.LoadAndReadXML(Hear, "Things", "ListThings", "Things", parsed.Add));
    }

    [Fact]
    public void A_copy_that_only_root_may_read_is_named() => Do(store =>
    {
        store.SaveXml("Things", Good);
        ((MemoryFiles)game.Stage.Platform.Data).Foreign.Add($"{SimpleManager.dataServerPath}/Things.txt");
        store.LoadAndReadXML(Hear, "Things", "ListThings", "Things", parsed.Add);
        Assert.Contains("Things.txt", Assert.Single(heard));
    });

    [Fact]
    public void A_full_disk_keeps_no_old_copy_in_place_of_the_new_one() => Do(store =>
    {
        store.SaveXml("Things", "<Old/>");
        MemoryFiles disk = (MemoryFiles)game.Stage.Platform.Data;
        // The old copy exists before the disk fills up. When the new one can't be written, the old
        // must go too, or it would pass for the newer data.
        disk.IsFull = true;
        store.SaveXml("Things", Good);
        Assert.False(store.HasFile("Things"));
    });

    /// <summary>
    /// The version is taken from the Things element, not from the root: 7 and not 1 in the first
    /// row. A value that is no number, broken XML and a missing copy count as 0.
    /// </summary>
    [Theory]
    [InlineData("<ListThings version=\"1\"><Things version=\"7\"/></ListThings>", 7)]
    [InlineData("<Things version=\"7\"/>", 7)]
    [InlineData("<Things version=\"seven\"/>", 0)]
    [InlineData("<Things", 0)]
    [InlineData(null, 0)]
    public void A_copy_knows_its_version(string? text, int version) => Do(store =>
    {
        if (text != null) store.SaveXml("Things", text);
        store.GetDesignTableVersionOnDisk("Things", "Things", found => Assert.Equal(version, found));
    });

    [Fact]
    public void Each_server_has_its_own_copies() => Do(store =>
    {
        store.SaveXml("Things", Good);
        Assert.True(store.HasFile("Things"));
        // The same name now belongs to another server, so the copy saved before is not found.
        Configuration.Instance.ChangeServer("Dev");
        Assert.False(store.HasFile("Things"));
    });

    private void Do(Action<SimpleManager> action) => game.Do(() => action(SettingsManager.Instance));

    /// <summary>
    /// Success is recorded as an empty message, which the first row of the reply test expects.
    /// </summary>
    private void Hear(Outcome ended) => heard.Add(ended.Message);
}
