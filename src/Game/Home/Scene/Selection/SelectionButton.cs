using Orvane.Game.Tutorial.Guide;

namespace Orvane.Game.Home.Scene.Selection;

/// <summary>A button of the menu beside what the player has chosen.</summary>
public sealed class SelectionButton : Component
{
    public Image icon = null!, costIcon = null!;
    public Text caption = null!;

    public void Show(SelectionOption option, Action<string> tell)
    {
        Button button = Object.Get<Button>()!;
        Object.Name = option.Name;
        Object.Get<GuideObject>()!.GuideEvent = option.IsGuided ? GuideEvent.ProfileButtonClicked : GuideEvent.None;
        if (option.Sprite != null) icon.SetImageSprite(option.Sprite, nativeSize: false);
        else icon.Sprite = Stage.Sprites.Find(option.Icon);
        icon.Object.Active = option.Sprite != null || option.Icon.Length > 0;
        if (option.CostSign != null) costIcon.SetImageSprite(option.CostSign, nativeSize: false);
        costIcon.Object.Active = option.CostSign != null;
        caption.Value = option.Caption;
        caption.Color = PriceColor.Of(!option.IsTooExpensive);
        button.Interactable = option.IsEnabled;
        button.Click = () =>
        {
            // The button may go with what it does.
            if (option.IsGuided) GuideController.Instance.ToggleGuideEvent(GuideEvent.ProfileButtonClicked, forceToggle: false);
            option.Click();
        };
        button.Hovered = isHovered => tell(isHovered ? option.Refusal : "");
    }
}
