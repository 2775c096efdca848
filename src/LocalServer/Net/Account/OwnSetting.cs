namespace Orvane.LocalServer;

/// <summary>Settings that stay on the server.</summary>
[Wire("Setting")]
public sealed class OwnSetting : OvObject
{
    [Wire] public int SettingId { get; set; }

    /// <summary>The codes of people who make something for the game, by which players can support them.</summary>
    [Wire] public string CreatorCodes { get; set; } = "";

    /// <summary>The rules of the month's tournament, for everybody to read.</summary>
    [Wire] public string TournamentNews { get; set; } = "";

    /// <summary>The share in percent that captains lose at the end of each month of what they have above so many trophies.</summary>
    [Wire] public int MonthlyTrophyLoss { get; set; }

    [Wire] public int MonthlyTrophiesKept { get; set; }

    /// <summary>What comes with a captain's first refit.</summary>
    [Wire] public string FirstRefitGift { get; set; } = "";

    /// <summary>What players of the region get for a good word and a phone, and for writing about the game.</summary>
    [Wire] public string ReviewGift { get; set; } = "";

    [Wire] public string PraiseGift { get; set; } = "";

    internal static OwnSetting Of(World world) => world.Tables.All<OwnSetting>()[0];
}
