namespace Orvane.Game.Home.Menus;

/// <summary>One price on a button. A click tells what it is.</summary>
public sealed class CostButtonUI : Component
{
    public Image icon = null!;
    public Text text = null!;

    public void InitializeCost(OvResourceGroup resourceGroup) => Pending.Note();
}
