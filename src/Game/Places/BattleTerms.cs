using Orvane.Game.Regional.League;

namespace Orvane.Game.Places;

/// <summary>How battles go that begin where the player is.</summary>
public abstract class BattleTerms
{
    /// <summary>The player commands their ship; otherwise it fights by the orders that it has been given before.</summary>
    public abstract bool Commands { get; }

    /// <summary>One can get away from a battle, and not only surrender.</summary>
    public abstract bool Escapes { get; }

    /// <summary>Battles bring points for the season.</summary>
    public abstract bool CountForSeason { get; }

    /// <summary>Why the player can't fight with their own ship; none when they can.</summary>
    public abstract string? Absence { get; }

    /// <summary>Tells the server how a battle has ended.</summary>
    public abstract Request Finalise();
}

internal sealed class HomeBattles : BattleTerms
{
    public override bool Commands => true;
    public override bool Escapes => true;
    public override bool CountForSeason => true;
    public override string? Absence => null;
    public override Request Finalise() => Request.Post("/BattleService/FinaliseBattle14");
}

internal sealed class StarbaseBattles : BattleTerms
{
    public override bool Commands => true;
    public override bool Escapes => true;
    public override bool CountForSeason => true;
    public override string? Absence => null;
    public override Request Finalise() => Request.Post("/BattleService/FinaliseBattle14");
}

internal sealed class LeagueBattles : BattleTerms
{
    public override bool Commands => false;
    public override bool Escapes => false;
    public override bool CountForSeason => false;
    public override string Absence => "Your own ship is at home. Please return to it first.";

    public override Request Finalise()
    {
        ChinaLeagueGameType game = ChinaLeagueManager.Instance.currChinaLeagueGameType;
        return Request.Post(game == ChinaLeagueGameType.BrawlGame
            ? "/WebApi/BattleService/FinaliseBrawlBattle" : "/WebApi/BattleService/FinaliseLeagueBattle").With("gameTypeInt", (int)game);
    }
}
