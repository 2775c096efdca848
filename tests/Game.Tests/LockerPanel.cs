using Orvane.Game.Engine.Menus;

namespace Orvane.Game.Tests;

/// <summary>What the example of the templates' readme needs.</summary>
public sealed class LockerPanel : MenuPanel
{
    public TextField searchField = null!;
    public Dropdown orderChoice = null!;
    public Text mineralsText = null!, chosenText = null!, attackText = null!, storyText = null!, priceText = null!;
    public Button sellButton = null!;
    public ScrollList itemList = null!;

    protected override void Start() => itemList.Show(3, (row, index) => row.Get<LockerRow>()!.nameText.Value = $"Thing {index}");

    private void Search(string name) => storyText.Value = name;
    private void Sort(int order) => itemList.JumpTo(order);
    private void Sell() => itemList.Refresh();
}

public sealed class LockerRow : Component
{
    public Image picture = null!;
    public Text nameText = null!, countText = null!;

    private void Choose() => Object.GetAbove<LockerPanel>()!.chosenText.Value = nameText.Value;
}
