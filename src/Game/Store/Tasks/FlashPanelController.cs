namespace Orvane.Game.Store.Tasks;

/// <summary>Tells the player of finished tasks, in a banner that goes by itself.</summary>
public sealed class FlashPanelController : Component
{
    /// <summary>The layer on which the banners are shown.</summary>
    public SceneObject? container;

    /// <summary>Leads to the task.</summary>
    public void OnFlashPanelClicked() => Pending.Note();
}
