using System.Collections;

namespace Orvane.Game.Visuals.Widgets.Texts;

/// <summary>Lets words appear letter by letter, as fast on a slow computer as on a good one.</summary>
public static class Typewriter
{
    private const float LettersPerSecond = 60;

    /// <param name="text">Where the words appear.</param>
    /// <param name="words">All of them.</param>
    /// <param name="sound">Heard with every second letter.</param>
    /// <param name="isSkipped">The reader wants to see all at once.</param>
    public static IEnumerator Type(this Text text, string words, string? sound = null, Func<bool>? isSkipped = null)
    {
        text.Value = words;
        text.Letters = 0;
        float letters = 1;
        while (letters < words.Length && isSkipped?.Invoke() != true)
        {
            if (sound != null && text.Letters / 2 < (int)letters / 2) SoundManager.Instance.PlaySound(sound);
            text.Letters = (int)letters;
            yield return null;
            letters += LettersPerSecond * text.Stage.Clock.RealDelta;
        }
        text.Letters = int.MaxValue;
    }
}
