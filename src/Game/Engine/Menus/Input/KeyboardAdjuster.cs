/*
 * Moves the panel's lower edge with the keyboard's share of the screen while the field is
 * selected, and restores it afterwards. Start saves the resting edge and height, on which later
 * moves are based. LateUpdate acts when the share changes, and runs or resets the actions along
 * with the panel.
 */
namespace Orvane.Game.Engine.Menus.Input;

/// <summary>Lifts a panel above the keyboard on the screen while the player writes in its field.</summary>
public sealed class KeyboardAdjuster : Component
{
    public SceneObject panel = null!;
    public TextField inputField = null!;

    /// <summary>What moves along.</summary>
    public List<KeyboardAjustAction> actions = [];

    private Vector2 panelOffsetMinOriginal;
    private float panelHeightOriginal, currentKeyboardHeightRatio;

    protected override void Start()
    {
        panelOffsetMinOriginal = panel.Box.LowerLeft;
        panelHeightOriginal = panel.Box.Size.Y;
    }

    protected override void LateUpdate()
    {
        float ratio = inputField.IsSelected ? Stage.Platform.Device.KeyboardShare : 0;
        if (ratio == currentKeyboardHeightRatio) return;
        currentKeyboardHeightRatio = ratio;
        // A share of 0.4 and a height of 1000 give a Y of 400, which replaces the saved Y and
        // isn't added to it.
        panel.Box.LowerLeft = ratio == 0 ? panelOffsetMinOriginal : panelOffsetMinOriginal with { Y = ratio * panelHeightOriginal };
        foreach (KeyboardAjustAction action in actions)
        {
            if (ratio == 0) action.Reset();
            else action.Action();
        }
    }
}
