using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Entities.Crew.Signs;

/// <summary>Small lights that rise around a crew member.</summary>
internal static class CrewSparks
{
    /// <summary>Each burst has more of them than the one before. They start somewhere within the reach.</summary>
    public static void Rise(SceneObject figure, int bursts, float speed, float seconds, Vector2 reach)
    {
        for (int i = 1; i <= bursts; i++)
        {
            Particles sparks = figure.AddPart("Sparks").Add<Particles>();
            (sparks.Sprite, sparks.Most, sparks.Rate) = (figure.Stage.Sprites.Find("effect/twinkle"), i * 5, i * 5);
            (sparks.Speed, sparks.Direction, sparks.Life, sparks.Duration) = (new(speed), new(90), new(0.6f, 1), seconds - 1);
            (sparks.Size, sparks.SortingLayer, sparks.Order) = (new(0.3f, 0.6f), "CharacterParts", 5);
            sparks.Box.Position = new(Spread(reach.X), Spread(reach.Y));
            sparks.Object.Add<TimedLife>().lifetime = seconds;
        }
    }

    private static float Spread(float reach) => (2 * Random.Shared.NextSingle() - 1) * reach;
}
