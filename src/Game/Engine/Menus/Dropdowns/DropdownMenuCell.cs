namespace Orvane.Game.Engine.Menus.Dropdowns;

public sealed class DropdownMenuCell : Component
{
    private static readonly Color pressed = new(0.75f, 0.75f, 0.75f);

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

    public void CellPointerDown() => Tint(pressed);
    public void CellPointerUp() => Tint(Color.White);

    public void CellClicked()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        clickAction?.Invoke();
    }

    private void Tint(Color color)
    {
        if (Object.Get<Image>() is { } image) image.Color = color;
    }
}
