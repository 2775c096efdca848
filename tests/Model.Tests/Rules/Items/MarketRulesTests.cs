/*
 * Checks that market places come from a completed permit research, here three, and that a running
 * membership adds one to them but gives none by itself.
 */
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Progress;
using Orvane.Model.Rules.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Items;

public sealed class MarketRulesTests
{
    private const int Permit = 80;

    [Theory]
    [InlineData(false, false, 0)]
    [InlineData(false, true, 0)]
    [InlineData(true, false, 3)]
    [InlineData(true, true, 4)]
    public void Members_have_one_more_place_on_the_market_but_only_with_a_permit(bool hasPermit, bool isMember, int places)
    {
        TestWorld world = new();
        world.User = new() { VipExpiryDate = world.Now.AddDays(isMember ? 1 : -1) };
        // Design and research share the id 80. A research still running counts as no permit.
        world.With(Permit, new ResearchDesign { ResearchDesignType = ResearchDesignType.TradeCapacity, Argument = 3 })
            .With(Permit, new OvResearch
            {
                ResearchDesignId = Permit,
                ResearchState = hasPermit ? ResearchState.Completed : ResearchState.Researching,
            });
        Assert.Equal(places, MarketRules.Places(world.User));
    }
}
