namespace Orvane.Game.Tests;

/// <summary>What the example of the templates' readme needs.</summary>
public sealed class LockerPanel : MenuPanel<string>
{
    public TextField searchField = null!;
    public Dropdown orderChoice = null!;
    public Text mineralsText = null!, chosenText = null!, attackText = null!, storyText = null!, priceText = null!;
    public Button sellButton = null!;
    public ScrollList itemList = null!;

    protected override string Sample => "Una Wick";

    protected override void Start() => itemList.Show(["Thing 0", "Thing 1", "Thing 2"], Choose);

    private void Choose(string thing) => chosenText.Value = thing;
    private void Search(string name) => storyText.Value = name;
    private void Sort(int order) => itemList.JumpTo(order);
    private void Sell() => itemList.Refresh();
}

public sealed class LockerRow : ListRow<string>
{
    public Image picture = null!;
    public Text nameText = null!, countText = null!;

    protected override void Fill(string record) => nameText.Value = record;
}
