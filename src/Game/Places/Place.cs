using Orvane.Game.Net.Account;

namespace Orvane.Game.Places;

/// <summary>
/// Where the player is: at home, aboard the fleet's starbase or in the league. It answers whatever depends on that, so no screen
/// needs to know which places there are. All members are abstract: a new question has an answer for each place, or doesn't compile.
/// </summary>
public abstract class Place
{
    private static readonly Place home = new AtHome(), starbase = new AtStarbase(), league = new InLeague();

    public static Place Current => UserManager.stationLogin ? starbase : UserManager.leagueLogin ? league : home;

    public abstract Purse Purse { get; }
    public abstract Offers Offers { get; }
}

internal sealed class AtHome : Place
{
    public override Purse Purse { get; } = new HomePurse();
    public override Offers Offers { get; } = new HomeOffers();
}

internal sealed class AtStarbase : Place
{
    public override Purse Purse { get; } = new StarbasePurse();
    public override Offers Offers { get; } = new StarbaseOffers();
}

internal sealed class InLeague : Place
{
    public override Purse Purse { get; } = new LeaguePurse();
    public override Offers Offers { get; } = new LeagueOffers();
}
