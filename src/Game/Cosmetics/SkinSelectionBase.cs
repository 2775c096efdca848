namespace Orvane.Game.Cosmetics;

/// <summary>An entry of a list of skins.</summary>
public abstract class SkinSelectionBase : Component
{
    /// <summary>None for how things look without one.</summary>
    public Skin? skin;

    public int SkinId => skin?.SkinId ?? 0;

    public void SetSelectionState(SkinSelectionState state) => Pending.Note();
}
