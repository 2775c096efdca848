namespace Orvane.Game.Visuals.Background;

/// <summary>Another player's ship that passes by, and may say something.</summary>
public sealed class BackgroundShip : Component
{
    /// <summary>0 for a ship of nobody in particular.</summary>
    public int userId;

    public SceneObject? chatTextBox, chatTextFrame;
    public Text? chatText;
    public bool inUse;
    public SpriteDesign? sprite;

    /// <summary>Shows the ship, and the frame of its words in their size.</summary>
    public void DelayedUpdateSprite() => Pending.Note();
}
