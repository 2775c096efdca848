namespace Orvane.Game.SeasonPass;

/// <summary>Leads to the season.</summary>
public sealed class BPHeadquartersButton : Component
{
    /// <summary>How many rewards wait.</summary>
    public void UpdateCollectibleCounter() => Pending.Note();
}
