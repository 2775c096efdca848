/*
 * Checks that an item is refused when it would change nothing for the ship, such as looks already
 * owned or a speed-up with no research running.
 */
using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Items;

public sealed class ItemUsageTests
{
    private const int Looks = 3, Hours = 3600;

    /// <summary>The ship has no stores at all, looks of its own and an hour of quiet.</summary>
    [Theory]
    [InlineData(ItemSubType.GasPack, 1, false)]
    [InlineData(ItemSubType.Skin, Looks, false)]
    [InlineData(ItemSubType.Skin, Looks + 1, true)]
    [InlineData(ItemSubType.Immunity, 1, false)]
    [InlineData(ItemSubType.Immunity, 2, true)]
    [InlineData(ItemSubType.SpeedUpResearch, 1, false)]
    [InlineData(ItemSubType.Scratchy, 1, true)]
    public void Nothing_is_used_that_would_do_nothing(ItemSubType kind, int argument, bool isOfUse)
    {
        TestWorld world = new() { User = new() { Id = 1 } };
        OvMainShip ship = world.With(Looks, new UserSkin { UserId = 1, SkinSetId = Looks }).Board(shipLevel: 1);
        // Quiet lasts exactly one hour from now, so an item of one hour adds nothing and one of
        // two hours does.
        ship.ImmunityDate = world.Now.AddSeconds(Hours);
        // One argument serves both kinds: it is the number of the looks for a skin and the hours,
        // turned into seconds, for immunity.
        ItemDesign thing = new() { ItemSubType = kind, ModuleArgument = argument, EnhancementValue = argument * Hours };
        Assert.Equal(isOfUse, ItemUsage.IsOfUse(ship, thing));
    }
}
