namespace Orvane.Game.Visuals.Widgets.Texts;

/// <summary>A number that counts up when something arrives, so that the player sees it. What is spent is gone at once.</summary>
public sealed class CountingText : Component
{
    private const float Seconds = 0.6f;

    private Func<int, string> write = static _ => "";
    private int? goal;
    private double shown, speed;

    public void Show(int amount, Func<int, string> format)
    {
        write = format;
        if (goal is not { } before || amount < before) shown = amount;
        if (amount != goal) speed = (amount - shown) / Seconds;
        goal = amount;
        Write();
    }

    protected override void Update()
    {
        if (shown >= goal) return;
        shown = Math.Min(goal!.Value, shown + speed * Stage.Clock.Delta);
        Write();
    }

    private void Write() => Object.Get<Text>()!.Value = write((int)shown);
}
