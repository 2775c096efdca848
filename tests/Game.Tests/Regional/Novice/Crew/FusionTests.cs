/*
 * Plays the fusion of a crew member through the client's menus against a local server, and counts
 * veterans, newcomers and springs afterwards. Each test calls ComeHomeWith first, since that
 * creates the visit through which Game reaches the client; then Fuse presses the buttons and
 * Aboard does the counting.
 */
using Orvane.Game.Regional.League;
using Orvane.Game.Tests.Home.Scene;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.Game.Tests.Regional.Novice.Crew;

/// <summary>Kettle Nine has learned all there is to learn, and ten springs would make it Kettle Ten.</summary>
public sealed class FusionTests(SharedRegion region) : IClassFixture<SharedRegion>
{
    private const int KettleNine = 104, KettleTen = 1_000_001, Spring = 3716;

    private readonly RestartingServer server = region.Server;
    private HomeVisit visit = null!;

    private Bench Game => visit.Game;

    [Fact]
    public void A_veteran_and_enough_fragments_become_somebody_else()
    {
        ComeHomeWith(springs: 12);
        Fuse();
        // Twelve springs less the ten that a fusion takes leave 2, and the veteran has given way
        // to the newcomer.
        Assert.Equal((0, 1, 2), Aboard());
        // The veteran went in at level 40, so a 1 here shows that the level isn't carried over.
        Assert.Equal(1,
            visit.Player.See(static owner =>
                owner.All<OvMainCharacter>().Single(static member => member.CharacterDesignId == KettleTen).Level));
        Assert.DoesNotContain(visit.Home.playerShipEntity!.characterEntities,
            static figure => figure.Character!.CharacterDesignId == KettleNine);
    }

    [Fact]
    public void Too_few_fragments_cost_nobody_their_place()
    {
        ComeHomeWith(springs: 9);
        Fuse();
        Assert.Contains("Not enough Spring of a Kettle", Game.TextOf("message"));
        Assert.Equal((1, 0, 9), Aboard());
        Assert.True(Game.IsShown("fuseButton"));
    }

    private void ComeHomeWith(int springs) => visit = new(server: server, prepare: player => player.See(owner =>
    {
        owner.Receive(new(CurrencyType.Item, springs, Spring), Rest.Comes);
        OvMainCharacter veteran = (OvMainCharacter)owner.Receive(new(CurrencyType.Character, 1, KettleNine), Rest.Comes);
        veteran.Level = 40;
        return owner.Save(veteran);
    }));

    private void Fuse()
    {
        Game.Do(LeagueMenus.OpenStash);
        Game.Settle(1);
        // The same four clicks run in both tests, so a refusal is read only after okButton has
        // been pressed.
        foreach (string button in new[] { "blendButton", "fuseButton", "consumeButton", "okButton" })
        {
            Game.Click(button);
            Game.Settle(1);
        }
    }

    /// <summary>Veterans, newcomers and springs, as the game shows them and as the server has them.</summary>
    private (int, int, int) Aboard()
    {
        (int, int, int) shown = visit.Ask(() =>
            Count(My.Ship.OvMainCharacters, My.Ship.OvMainItems));
        // Client and server must agree before anything is returned, so each caller's single
        // assertion covers both.
        Assert.Equal(visit.Player.See(static owner => Count(owner.All<OvMainCharacter>(), owner.All<OvMainItem>())), shown);
        return shown;
    }

    /// <summary>
    /// Springs are summed by quantity because one item record can stand for several of them.
    /// </summary>
    private static (int, int, int) Count(IEnumerable<OvMainCharacter> crew, IEnumerable<OvMainItem> items) =>
        (crew.Count(static member => member.CharacterDesignId == KettleNine),
            crew.Count(static member => member.CharacterDesignId == KettleTen),
            items.Where(static item => item.ItemDesignId == Spring).Sum(static item => item.Quantity));
}
