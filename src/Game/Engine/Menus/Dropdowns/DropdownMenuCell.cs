namespace Orvane.Game.Engine.Menus.Dropdowns;

public sealed class DropdownMenuCell : ListRow<DropdownEntry>
{
    public Text buttonText = null!;
    public Image? buttonIcon;

    public void CellClicked() => Pick();

    protected override void Fill(DropdownEntry record)
    {
        Object.Name = record.Title;
        buttonText.Value = record.Title;
        buttonIcon?.ShowAny(record.Sprite);
    }
}
