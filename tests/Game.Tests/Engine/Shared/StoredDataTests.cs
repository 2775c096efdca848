/*
 * Checks that clearing stored data keeps within its bounds: version numbers are reset for the
 * current server only, and deleting temporary files spares the player's settings.
 */
namespace Orvane.Game.Tests.Engine.Shared;

public sealed class StoredDataTests
{
    [Fact]
    public void Clearing_the_versions_of_one_server_leaves_those_of_the_others()
    {
        Bench bench = Benches.Shipped();
        Prefs prefs = bench.Stage.Platform.Prefs;
        prefs.Set("DevFileVersion", 4);
        Configuration.Begin(Deployment.At("http://here"));
        StoredData.SaveDesignVersionPlayerPref("FileVersion", 7);
        Assert.Equal(7, prefs.GetInt("ChinaTapTapFileVersion"));

        StoredData.ClearPlayerPrefVersionNumbers();
        // A missing key would give the default of -1, so the 0 shows that clearing writes a zero
        // instead of removing the key.
        Assert.Equal((0, 4), (prefs.GetInt("ChinaTapTapFileVersion", -1), prefs.GetInt("DevFileVersion")));
    }

    [Fact]
    public void Clearing_the_cache_never_touches_what_the_player_has()
    {
        Bench bench = Benches.Shipped();
        StoredData.SaveDesignVersionPlayerPref("FileVersion", 7);
        bench.Run(0.1f); // writes the settings
        Assert.True(StoredData.DeleteTempFiles());
        Assert.True(bench.Stage.Platform.Data.Exists("prefs.json"));
    }
}
