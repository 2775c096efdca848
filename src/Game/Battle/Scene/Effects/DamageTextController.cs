namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>A number or a word that jumps up from its place, falls and fades.</summary>
public sealed class DamageTextController : Component, MemoryPoolObject
{
    private const float Gravity = 160, MostDrift = 25, Delay = 0.5f, FadeSeconds = 1;

    /// <summary>The smallest and the greatest speed of a jump, in units a second.</summary>
    public Vector2 jumpForce;

    private PoolUse use;
    private Vector2 speed;

    public bool InUse { get => use.InUse; set => use.InUse = value; }
    public bool CanReuse => use.CanReuse;

    /// <summary>In hundredths of a hit point. What is below 0 was healed.</summary>
    public static string TextOf(double damage)
    {
        if (damage < 0) return $"<color=lime>+{FormatPoints(-damage)}</color>";
        return damage < 0.1 ? "-0.x" : $"-{FormatPoints(damage)}";
    }

    public void Show(Vector2 place, double damage) => Show(place, TextOf(damage));

    public void Show(Vector2 place, string text)
    {
        Object.Get<Text>()!.Value = text;
        Box.Position = place;
        // Several of one moment part on their way.
        speed = new((Random.Shared.NextSingle() * 2 - 1) * MostDrift, float.Lerp(jumpForce.X, jumpForce.Y, Random.Shared.NextSingle()));
        Object.Alpha = 1;
        Object.Fade(0, FadeSeconds).After(Delay).Then(CompleteCallback);
    }

    protected override void Update()
    {
        Box.Position += speed * Stage.Clock.Delta;
        speed.Y -= Gravity * Stage.Clock.Delta;
    }

    private static string FormatPoints(double hundredths) => Math.Round(hundredths / 100, 1).Written("0.#");

    private void CompleteCallback()
    {
        use.Release();
        Object.Active = false;
    }
}
