namespace Orvane.Game.Galaxy.Effects;

/// <summary>A number that rises over a room and vanishes.</summary>
public sealed class GSThreeDText : Component
{
    public Text text = null!;
    public Animator? animator;

    /// <summary>A size of 0 and a black color leave those of the template.</summary>
    public void SetText(string msg, int fontSize, int r, int g, int b)
    {
        if (fontSize != 0) text.Font = fontSize;
        if (r > 0 || g > 0 || b > 0) text.Color = new(r / 255f, g / 255f, b / 255f);
        text.Value = msg;
        animator?.Enabled = true;
    }

    /// <summary>The text's motion is over.</summary>
    public void DestroyOnFinish() => Object.Destroy();
}
