namespace Orvane.Game.Store.Ads;

/// <summary>Mines faster for a while, for a video or with a membership.</summary>
public sealed class BoostAdMenuPanel : MenuPanel
{
    private static readonly PerRun<bool> updated = new();

    /// <summary>The server has already told how long the boost lasts.</summary>
    public static bool boostServerUpdated { get => updated.Value; set => updated.Value = value; }
}
