namespace Orvane.Game.Tests.Home.Scene;

/// <summary>
/// One game for all tests of a class that only look: <c>FooTests(SharedGame shared) : IClassFixture&lt;SharedGame&gt;</c>. Whoever
/// changes what another test could notice plays a game of their own.
/// </summary>
public sealed class SharedGame
{
    private readonly Player player = Player.AtHome(shipLevel: 3);

    public SharedGame() => Aboard = player.PlayAboard();

    /// <summary>Somebody is aboard, wherever the last test has left them.</summary>
    internal Bench Aboard { get; }

    /// <summary>They come home anew: what the last test has opened or moved there is as it was.</summary>
    internal HomeVisit ComeHome()
    {
        HomeVisit visit = new(player, Aboard);
        visit.ComeBack();
        return visit;
    }
}
