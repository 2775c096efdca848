/*
 * Fades the picture out, or switches the whole object; a second Hide in a row does nothing, as
 * isActive is already false.
 */
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Effects;

public sealed partial class AnimationObjectSetter
{
    /// <summary>The object stays active, only its picture goes.</summary>
    public void Hide()
    {
        if (!isActive) return;
        isActive = false;
        // The fade starts from white, whatever tint the picture had.
        SpriteRendererOverride.SetColor(Object, Color.White);
        SharedManager.Instance.DoFadeImage(Object, 0, FadeSeconds, zeroHide: false);
    }

    public void SetActiveState(bool state)
    {
        if (Object.Exists()) Object.Active = state;
    }
}
