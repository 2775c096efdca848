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
            sparks.Sprite = SpriteManager.GetSpriteByKey($"Props/charactersUpgradeEffect{i}")?.EngineSprite;
            sparks.Most = i * 5;
            sparks.Rate = i * 5 / seconds;
            sparks.Area = new(12, 8);
            sparks.Speed = new(speed);
            sparks.Direction = new(90);
            sparks.Life = new(0.6f, 1);
            sparks.Duration = seconds - 1;
            sparks.Colors = [Color.White, Color.White, Color.White.Faded(0)];
            sparks.SortingLayer = "CharacterParts";
            sparks.Order = 5;
            sparks.Box.Position = new(Spread(reach.X), Spread(reach.Y));
            sparks.Object.Add<TimedLife>().lifetime = seconds;
        }
    }

    private static float Spread(float reach) => (2 * Random.Shared.NextSingle() - 1) * reach;
}
