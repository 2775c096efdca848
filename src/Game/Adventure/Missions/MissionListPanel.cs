namespace Orvane.Game.Adventure.Missions;

/// <summary>The list beside the galaxy map: missions, encounters, traders and known systems.</summary>
public sealed class MissionListPanel : Component
{
    /// <summary>It has its rows.</summary>
    public bool isInitialized { get; private set; }

    /// <summary>Asks for all rows anew.</summary>
    public void RefreshMissions() => Pending.Note();
}
