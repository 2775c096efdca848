/*
 * Feeds three replies to TakeAll and checks that the known research 65 gives way to 97 only if the
 * reply is a complete list, not an error or XML that breaks off.
 */
using Orvane.Game.Home.Rooms.Research;

namespace Orvane.Game.Tests.Home.Rooms.Research;

public sealed class ResearchDownloadTests
{
    [Theory]
    [InlineData("""<ListAllResearches><Researches><Research ResearchId="9" ResearchDesignId="97" ResearchState="Completed"/></Researches></ListAllResearches>""", 97)]
    [InlineData("""<ListAllResearches errorMessage="Not now."/>""", 65)]
    [InlineData("""<ListAllResearches><Researches><Research ResearchId="9" ResearchDesignId="97" ResearchState="Completed"/></Res""", 65)]
    public void Only_a_whole_list_takes_the_place_of_what_is_known(string reply, int known) => Benches.With().Game.Do(() =>
    {
        ResearchManager researches = ResearchManager.Instance;
        // This is known before the reply is read, so a failed reply must leave exactly this entry.
        researches.AddObjectToResearchDict(new() { ResearchId = 5, ResearchDesignId = 65, ResearchState = ResearchState.Completed });
        // The request tells whoever asked.
        _ = Record.Exception(() => researches.TakeAll(new Reply(reply)));
        Assert.Equal([known], researches.GetAllResearches().Select(research => research.ResearchDesignId));
    });
}
