using System.Collections;
using Orvane.Game.Visuals.Widgets.Pictures;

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

    private Routine? refresh;

    /// <summary>Shows the frame around the words, in their size.</summary>
    public void DelayedUpdateSprite()
    {
        refresh?.Stop();
        refresh = Run(Refresh());
    }

    private IEnumerator Refresh()
    {
        if (chatTextFrame == null) yield break;
        chatTextFrame.Active = true;
        chatText?.Object.Active = true;
        // The words have their size once they have been drawn.
        yield return Wait.Drawn;
        chatTextFrame.Get<SpriteRendererInit>()?.UpdateSprite();
    }
}
