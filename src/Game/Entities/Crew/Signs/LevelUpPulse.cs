using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Entities.Crew.Signs;

/// <summary>
/// Shows that a crew figure can have its next level: its bar changes color and back, and the number of its level takes turns
/// with an arrow.
/// </summary>
public sealed class LevelUpPulse : Component
{
    private const float ColorSeconds = 1, BlinkSeconds = 1.25f, FadeSeconds = 0.5f, ArrowMoment = BlinkSeconds - FadeSeconds;

    /// <summary>Color and number are both where they began. A sum of days would be too coarse to grow by a frame.</summary>
    private const float Round = 10;

    private static readonly Color green = ColorHelper.Lime;

    private CrewFigure? figure;
    private Color goal;
    private float elapsed, lastMoment;

    internal void Begin(CrewFigure who)
    {
        if (figure == who) return;
        figure = who;
        elapsed = 0;
        goal = who.Member.Character?.CharacterDesign?.Rarity == Rarity.Special ? green : ColorHelper.Yellow;
    }

    internal void End()
    {
        if (figure == null) return;
        if (figure.crewLevelText.Exists()) figure.crewLevelText.Color = Color.White;
        figure.SetBarColor(figure.barColor);
        figure = null;
    }

    protected override void Update()
    {
        if (figure == null) return;
        elapsed = (elapsed + Stage.Clock.Delta) % Round;
        float swing = 1 - Math.Abs(elapsed / ColorSeconds % 2 - 1);
        SpriteRendererOverride.SetColor(figure.bar,
            Color.Mix(figure.barColor, goal, swing) with { A = SpriteRendererOverride.GetColor(figure.bar).A });
        // The number fades in, stays, and makes way for the arrow. In the world and in menus they begin with the other one.
        float moment = (elapsed + (figure.Member.IsUI ? BlinkSeconds / 2 : 0)) % BlinkSeconds;
        if (lastMoment < ArrowMoment && moment >= ArrowMoment) figure.levelUpFlash?.Get<Particles>()?.Play();
        lastMoment = moment;
        float number = Math.Clamp(Math.Min(moment, BlinkSeconds - moment) / FadeSeconds, 0, 1);
        if (figure.crewLevelText.Exists()) figure.crewLevelText.Color = figure.crewLevelText.Color with { A = number };
        SpriteRendererOverride.SetAlpha(Object, 1 - number);
    }
}
