namespace Orvane.Game.Galaxy.Panels;

/// <summary>A star on the way of a ship; the one where it is stands out.</summary>
public sealed class MarkerInfoTravelRouteButton : Component
{
    public Button button = null!;
    public Text buttonText = null!;

    /// <summary>The way here from the star before.</summary>
    public SceneObject link = null!;

    private Action? buttonAction;

    public void InitializeButton(string systemName, Action? clickAction, bool isCurrentSystem)
    {
        buttonText.Value = systemName;
        buttonAction = clickAction;
        button.Sprite = SpriteManager.GetSpriteByKey(isCurrentSystem ? "NPCShipButtonHighlight" : "select_frame_2")?.EngineSprite;
    }

    public void ButtonClicked()
    {
        SoundManager.Click();
        buttonAction?.Invoke();
    }
}
