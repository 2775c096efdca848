namespace Orvane.Game.Engine.Menus.Dropdowns;

public sealed class DropdownMenuCell : Component
{
    public Text buttonText = null!;
    public Image? buttonIcon;
    public Action? clickAction;

    public void UpdateUI(string title, SpriteDesign? sprite)
    {
        buttonText.Value = title;
        if (buttonIcon == null) return;
        buttonIcon.Object.Active = sprite != null;
        buttonIcon.SetImageSprite(sprite, false);
    }

    public void CellClicked()
    {
        SoundManager.Click();
        clickAction?.Invoke();
    }
}
