namespace Orvane.Game.Home.Scene.Deeds;

public sealed partial class ItemDeeds
{
    /// <summary>Covers the home scene for templates that throw something out by themselves.</summary>
    public void ShowEjectionPanel()
    {
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        Display.selectionBlocker.Active = true;
    }
}
