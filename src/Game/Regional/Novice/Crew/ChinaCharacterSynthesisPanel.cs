namespace Orvane.Game.Regional.Novice.Crew;

/// <summary>Makes a new crew member of another one and fragments.</summary>
public sealed class ChinaCharacterSynthesisPanel : MenuPanel
{
    /// <summary>The action hears whether it was done.</summary>
    public void SetData(OvItem itemData, Action<bool>? endAction)
    {
        Pending.Note();
        endAction?.Invoke(false);
    }
}
