using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.League.Home;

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
    public abstract Facilities Facilities { get; }
    public abstract Berths Berths { get; }
    public abstract Standing Standing { get; }
    public abstract BattleTerms Battles { get; }

    /// <summary>The scene to which other scenes lead back.</summary>
    public abstract GameSceneName Scene { get; }

    /// <summary>How a player arrives who doesn't come from another scene here.</summary>
    public abstract Homecoming Arrival { get; }

    /// <summary>What the button says that leads to the player's own ship; none for somebody who is there.</summary>
    public abstract string? WayHome { get; }

    /// <summary>What the player gets is for the ship here. Otherwise it waits at home.</summary>
    public abstract bool TakesDeliveries { get; }

    /// <summary>Nobody else takes the player's place while the server doesn't hear of them.</summary>
    public abstract bool IsKept { get; }

    /// <summary>The request as the server wants it from here.</summary>
    public abstract Request Address(Request request, string inLeague);

    /// <summary>Goes on with what the server knows.</summary>
    public abstract void StartAfresh();
}

internal sealed class AtHome : Place
{
    public override Purse Purse { get; } = new HomePurse();
    public override Offers Offers { get; } = new HomeOffers();
    public override Facilities Facilities { get; } = new HomeFacilities();
    public override Berths Berths { get; } = new HomeBerths();
    public override Standing Standing { get; } = new HomeStanding();
    public override BattleTerms Battles { get; } = new HomeBattles();
    public override GameSceneName Scene => GameSceneName.MainScene;
    public override Homecoming Arrival => Homecoming.Jump;
    public override string? WayHome => null;
    public override bool TakesDeliveries => true;
    public override bool IsKept => true;
    public override Request Address(Request request, string inLeague) => request;
    public override void StartAfresh() => GameController.ReloadGame();
}

/// <summary>One member at a time is at its helm, signed in with the starbase's own account.</summary>
internal sealed class AtStarbase : Place
{
    public override Purse Purse { get; } = new StarbasePurse();
    public override Offers Offers { get; } = new StarbaseOffers();
    public override Facilities Facilities { get; } = new StarbaseFacilities();
    public override Berths Berths { get; } = new StarbaseBerths();
    public override Standing Standing { get; } = new StarbaseStanding();
    public override BattleTerms Battles { get; } = new StarbaseBattles();
    public override GameSceneName Scene => GameSceneName.MainScene;
    public override Homecoming Arrival => Homecoming.AtRest;
    public override string WayHome => "Return";
    public override bool TakesDeliveries => true;
    public override bool IsKept => false;
    public override Request Address(Request request, string inLeague) => request;

    /// <summary>Whoever visits the starbase stays there.</summary>
    public override void StartAfresh() => HomeScene.ComeAboardAgain();
}

/// <summary>The player has another ship there, for which the server has requests of its own.</summary>
internal sealed class InLeague : Place
{
    public override Purse Purse { get; } = new LeaguePurse();
    public override Offers Offers { get; } = new LeagueOffers();
    public override Facilities Facilities { get; } = new LeagueFacilities();
    public override Berths Berths { get; } = new LeagueBerths();
    public override Standing Standing { get; } = new LeagueStanding();
    public override BattleTerms Battles { get; } = new LeagueBattles();
    public override GameSceneName Scene => GameSceneName.LeagueMainScene;
    public override Homecoming Arrival => Homecoming.Jump;
    public override string WayHome => "返回";
    public override bool TakesDeliveries => false;
    public override bool IsKept => true;
    public override Request Address(Request request, string inLeague) =>
        request.InLeague(ChinaLeagueManager.Instance.currChinaLeagueGameType, inLeague);

    /// <summary>Whoever is in the league stays there.</summary>
    public override void StartAfresh()
    {
        if (LeagueLayouts.Instance is { } league) league.ComeAboardAgain();
        else GameController.ReloadGame();
    }
}
