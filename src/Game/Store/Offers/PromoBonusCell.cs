namespace Orvane.Game.Store.Offers;

/// <summary>A small frame with one thing that the player gets.</summary>
public sealed class PromoBonusCell : Component
{
    public void UpdateResourceGroup(OvResourceGroup resourceGroup) => Pending.Note();

    /// <summary>Greyed out, as what the player has already got.</summary>
    public void SetGary(bool isShow) => Pending.Note();

    public void SetSize(int size) => Pending.Note();
}
