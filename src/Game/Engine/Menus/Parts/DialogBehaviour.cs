using System.Collections;

namespace Orvane.Game.Engine.Menus.Parts;

/// <summary>A speech bubble above somebody in the world, for a few seconds.</summary>
public sealed class DialogBehaviour : Component
{
    public Text text = null!;

    /// <summary>The bubble stays where its owner has put it.</summary>
    public bool absolutePos = true;

    private Routine? dialogEnumerator;
    private Vector2 placedPosition;

    public void ShowDialogAtPosition(Vector2 position, string message, float duration)
    {
        placedPosition = position;
        absolutePos = false;
        ShowDialogWithDuration(message, duration);
    }

    /// <summary>A new message takes the place of the last one, and its time begins anew.</summary>
    public void ShowDialogWithDuration(string message, float duration)
    {
        dialogEnumerator?.Stop();
        if (!Object.Active)
        {
            Object.Active = true;
            if (!absolutePos) Box.WorldPosition = placedPosition;
        }
        text.Value = message.Translate();
        dialogEnumerator = Run(HideLater(duration));
    }

    public void Hide()
    {
        dialogEnumerator?.Stop();
        Object.Active = false;
    }

    /// <summary>Nobody goes on with what they said before the player looked away.</summary>
    protected override void OnDisable() => Hide();

    private IEnumerator HideLater(float seconds)
    {
        yield return Yielders.Get(seconds);
        Hide();
    }
}
