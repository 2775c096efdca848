using Orvane.Game.Home.Crew;

namespace Orvane.Game.Tests.Settings.Diagnostics;

public sealed class CrewBuilderTests
{
    [Theory]
    [InlineData(UserType.Mission, "Successfully !", 1)]
    [InlineData(UserType.Verified, "Failed. Check error log !", 0)]
    public void Crew_for_nothing_is_for_those_who_make_missions(UserType kind, string result, int added)
    {
        Player player = Player.AtHome();
        player.Change<OvUser>(user => user.UserType = kind);
        int before = player.All<OvMainCharacter>().Count;
        Bench bench = player.Play();
        CharacterManager.Instance.DownloadCharacterDesigns(null);
        bench.Settle();
        bench.Open("CrewBuilder");
        Assert.Equal("Pim Ostler", bench.TextOf("crewDesignName"));
        TextField level = bench.Named("inputLevel").Get<TextField>()!;
        level.Value = "99";
        level.Ended!(level.Value);
        Assert.Equal("40", level.Value);

        bench.Click("addButton");
        bench.Settle(1);
        Assert.Equal(result, bench.TextOf("txtResult"));
        Assert.Equal(before + added, player.All<OvMainCharacter>().Count);
        Assert.Equal(added, player.All<OvMainCharacter>().Count(member => member is { CharacterDesignId: 101, Level: 40 }));
    }
}
