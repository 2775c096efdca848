using Orvane.Game.Entities;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>
/// Something that the player takes into the hand. Until they let it go its record stays as it is, so it is never in two places or in
/// none, whatever happens on the way.
/// </summary>
public abstract class Load
{
    protected static MainSceneController Home => MainSceneController.Instance!;
    protected static MainSceneUIManager Display => MainSceneUIManager.Instance!;
    protected static ShipMainEntity Ship => Home.playerShipEntity!;

    /// <summary>The frame that follows the pointer. What is carried hangs on it.</summary>
    protected static SceneObject Highlight => Display.selectionHighlight;

    /// <summary>Puts what is seen of it below the carrier.</summary>
    public abstract void Lift(SceneObject carrier);

    /// <summary>
    /// The pointer is at a place of the ship: says what would happen there, and may move the frame to where it would happen.
    /// </summary>
    public abstract Prospect Hover(Vector2 place);

    /// <summary>Asked when it is let go.</summary>
    public virtual bool StaysInHand() => false;

    /// <summary>It hangs on a button that is held down. What only waits leaves the view to the player.</summary>
    public virtual bool IsHeld => true;

    /// <summary>
    /// The player has it no more, though it was in their hand: a guest's day may end, or the server agree late that it is used up.
    /// </summary>
    public virtual bool IsGone => false;

    /// <summary>It is over the list that it may have come from: there it only goes back.</summary>
    public virtual bool IsPutBack => false;

    /// <summary>However the carrying ends: takes away what was shown on the ship meanwhile.</summary>
    public virtual void LetGo() { }

    /// <summary>Puts the load where the player has let it go.</summary>
    public abstract void Drop();

    /// <summary>The player has changed their mind, or something has come between: it goes back to where it was.</summary>
    public abstract void Return();

    /// <summary>The card of what comes out of the inventory stays there, pale, until that has found its place.</summary>
    protected static void FadeCard(GameEntity card, bool isInHand)
    {
        card.Object?.Alpha = isInHand ? 0.4f : 1;
    }
}
