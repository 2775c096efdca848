using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>Where the channel gives its players something.</summary>
public sealed class GameBenefitsInfo : ActivityReply<GameBenefitsInfoMsg>;

public sealed class GameBenefitsInfoMsg
{
    /// <summary>The page that the button opens.</summary>
    public string? url { get; set; }
}
