/*
 * Describes a range of trophies with its mineral and gas rewards, and finds the league's logo from
 * its id when the logo is asked for.
 */
using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Offers;

/// <summary>A range of trophies, and what a player in it earns.</summary>
public sealed partial class OvLeague : OvObject
{
    /// <summary>The legends' own league.</summary>
    public const int Highest = 16;

    private Link<SpriteDesign> logo;

    [Wire] public int LeagueId { get; set; }
    [Wire] public string LeagueName { get; set; } = "";
    [Wire] public int MinTrophy { get; set; }
    [Wire] public int MaxTrophy { get; set; }
    [Wire] public int MineralReward { get; set; }
    [Wire] public int GasReward { get; set; }
    [Wire] public int LogoSpriteId { get; set; }
    [Wire] public int BackgroundSpriteId { get; set; }
    [Wire] public int LargeLogoSpriteId { get; set; }

    /// <summary>
    /// Goes by LogoSpriteId; the large logo has an id of its own and isn't what this returns.
    /// </summary>
    public SpriteDesign? LogoSprite => logo.Get(LogoSpriteId);
}
