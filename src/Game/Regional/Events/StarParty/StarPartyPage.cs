using Orvane.Model.Records.StarParty;

namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>A page of the party's window. What it tells follows the party's state.</summary>
public abstract class StarPartyPage : Component
{
    protected static StarPartyActivityManager Host => StarPartyActivityManager.Instance;

    protected static StarPartyAllInfo Party => Host.StarPartyAllInfo ?? new();

    /// <summary>Call it after something has come aboard or was paid for. It may have been stars.</summary>
    protected static void UpdateResources() => Host.RequestStarInfo(null);
}
