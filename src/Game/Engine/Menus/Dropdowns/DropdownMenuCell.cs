namespace Orvane.Game.Engine.Menus.Dropdowns;

public sealed class DropdownMenuCell : ListRow<DropdownEntry>
{
    private static readonly Color chosen = ColorHelper.Lime;

    public Text buttonText = null!;
    public Image? buttonIcon;

    public void CellClicked() => Pick();

    protected override void Fill(DropdownEntry record)
    {
        Object.Name = record.Title;
        buttonText.Value = record.Title;
        buttonIcon?.ShowAny(record.Sprite);
    }

    protected override void Mark(bool isChosen) => Object.Get<Image>()!.Color = isChosen ? chosen : Color.White;
}
