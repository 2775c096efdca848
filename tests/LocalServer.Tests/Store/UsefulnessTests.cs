/*
 * Checks what Usefulness.WhyNot objects to in goods for a certain ship. Each test prepares a
 * player and hands item ids to Expect, which makes a group of one piece of each and looks at the
 * message. A null stands for no objection. Any other text need only occur somewhere in the
 * message, which is why a case can be as short as "5".
 */
using Orvane.Headless;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.ServerTests.Store;

public sealed class UsefulnessTests
{
    private const int Plans = 3921, Wreath = 401, VelvetSample = 3951, PicnicCloth = 3751, BorrowedTime = 3941, EarlyPage = 3971,
        Ember = 563, LanternPaper = 3753, BottledWeather = 3911, ShortGoodbye = 3781, Parcel = 3711, JarOfMinutes = 3851,
        BorrowedMedal = 1521, GoodCoat = 1241, SevenDeckBoots = 1341;

    /// <summary>
    /// Most items stand here with the levels on both sides of their limit: VelvetSample is refused
    /// at level 4 and welcome at level 5. Plans have a limit at each end, so 4 is too early, 6 fits
    /// and 7 is too late.
    /// </summary>
    [Theory]
    [InlineData(4, Plans, "Yours has level 4: keep the plans.")]
    [InlineData(7, Plans, "Yours has level 7, but somebody else will want the plans.")]
    [InlineData(6, Plans, null)]
    [InlineData(4, VelvetSample, "5")]
    [InlineData(5, VelvetSample, null)]
    [InlineData(2, EarlyPage, "from ship level 3 on")]
    [InlineData(3, EarlyPage, null)]
    [InlineData(6, Ember, "Research Paint Shop first")]
    [InlineData(1, BottledWeather, "Build a laboratory first")]
    [InlineData(3, BottledWeather, null)]
    [InlineData(3, BorrowedTime, "No research in your laboratory takes so long")]
    [InlineData(6, BorrowedTime, null)]
    [InlineData(2, JarOfMinutes, "No room on your ship takes so long")]
    [InlineData(3, JarOfMinutes, null)]
    [InlineData(2, BorrowedMedal, "Abilities begin at level 10")]
    [InlineData(3, BorrowedMedal, null)]
    [InlineData(6, ShortGoodbye, "Research Good Company first")]
    [InlineData(1, SevenDeckBoots, "Nobody aboard has a slot for this")]
    [InlineData(1, GoodCoat, null)]
    public void What_is_for_ships_of_another_size_is_told_before_it_is_paid(int shipLevel, int item, string? told) =>
        Expect(told, Player.AtHome(shipLevel), item);

    [Fact]
    public void Of_some_things_one_is_enough()
    {
        Player player = Player.AtHome(shipLevel: 6);
        player.Do(static own =>
        {
            // With all research completed the answers turn round: BorrowedTime, welcome at level 6
            // in the cases above, has nothing left to shorten, while ShortGoodbye and Ember no
            // longer lack their research.
            foreach (ResearchDesign design in own.World.Tables.All<ResearchDesign>())
                own.Save(new OvResearch
                    { ResearchDesignId = design.ResearchDesignId, ShipId = own.Ship.ShipId, ResearchState = ResearchState.Completed });
        });
        Expect("finished all there is to research", player, BorrowedTime);
        Expect(null, player, ShortGoodbye);
        Expect(null, player, PicnicCloth);
        Expect(null, player, Ember);
        player.Do(static own => own.Receive(new(CurrencyType.Item, 1, PicnicCloth), LocalServer.Rest.Comes));
        Expect("one is enough", player, PicnicCloth);
        player.Do(static own => own.Receive(new(CurrencyType.Item, 1, LanternPaper), LocalServer.Rest.Comes));
        // No Ember was received, only LanternPaper, and still Ember is refused: owning another
        // item can be enough.
        Expect("one is enough", player, Ember);
        // Wreath is used as the id of a ship design here, not of an item: once it is unlocked, the
        // plans are of no more use.
        player.Change<OvUser>(static user => user.UnlockedShipDesignIds = $"{Wreath}");
        Expect("one is enough", player, Plans);
    }

    [Fact]
    public void Of_several_things_together_one_that_is_of_use_is_enough()
    {
        Player player = Player.AtHome(shipLevel: 2);
        // Neither item is of use at level 2, and the message is that of the first one. With Parcel
        // in place of Ember the objection to EarlyPage is dropped as well.
        Expect("from ship level 3 on", player, EarlyPage, Ember);
        Expect(null, player, EarlyPage, Parcel);
    }

    private static void Expect(string? told, Player player, params int[] items)
    {
        string? objection = player.See(own =>
        {
            using LocalServer.Player.Scope rules = own.Rules();
            // The rules' scope ends when this lambda returns, so the message is taken out while it
            // is still open.
            return Usefulness.WhyNot(own.Ship, [.. items.Select(static item => new OvResourceGroup(CurrencyType.Item, 1, item))])?.Message;
        });
        if (told == null) Assert.Null(objection);
        else Assert.Contains(told, objection);
    }
}
