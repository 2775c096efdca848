namespace Orvane.Game.Entities.Crew.Signs;

/// <summary>
/// Shows that a crew member can have its next level: its bar changes colour and back, and the number of its level takes turns
/// with an arrow.
/// </summary>
public sealed class LevelUpPulse : Component
{
    private const float ColorSeconds = 1, BlinkSeconds = 1.25f, FadeSeconds = 0.5f;
    private static readonly Color yellow = new(1, 0.92156863f, 0.015686275f), green = new(0, 1, 0);

    private CharacterEntity? member;
    private Color goal;
    private float elapsed;

    internal void Begin(CharacterEntity who)
    {
        if (member == who) return;
        (member, elapsed) = (who, 0);
        goal = who.Character?.CharacterDesign?.Rarity == Rarity.Special ? green : yellow;
    }

    internal void End()
    {
        if (member == null) return;
        if (member.crewLevelText.Exists()) member.crewLevelText.Color = Color.White;
        member.SetBarColor(member.barColor);
        member = null;
    }

    protected override void Update()
    {
        if (member == null) return;
        elapsed += Stage.Clock.Delta;
        float swing = 1 - Math.Abs(elapsed / ColorSeconds % 2 - 1);
        SpriteRendererOverride.SetColor(member.bar, Color.Mix(member.barColor, goal, swing) with { A = SpriteRendererOverride.GetColor(member.bar).A });
        // The number fades in, stays, and makes way for the arrow. In the world and in menus they begin with the other one.
        float moment = (elapsed + (member.IsUI ? BlinkSeconds / 2 : 0)) % BlinkSeconds;
        float number = Math.Clamp(Math.Min(moment, BlinkSeconds - moment) / FadeSeconds, 0, 1);
        if (member.crewLevelText.Exists()) member.crewLevelText.Color = member.crewLevelText.Color with { A = number };
        SpriteRendererOverride.SetAlpha(Object, 1 - number);
    }
}
