/*
 * Draws moving lines and random flares over a ship's hull. OnEnable starts two coroutines:
 * DrawLines places its lines once, and Flare goes on for as long as it runs. Init has to give the
 * picture's size and the skin before the end of the frame in which this is enabled, because the
 * lines are placed from them.
 */
using System.Collections;

namespace Orvane.Game.Galaxy.Effects;

/// <summary>The stars that drift over a ship with a galaxy skin.</summary>
public sealed class GSShipSkinGalaxy : Component
{
    private const float DEFAULT_RATIO = 2.1f, SpeedFactor = 0.85f;

    public List<SceneObject> flares = [], flareLines = [];
    public Template? specialFlareTemplate, microLineTemplate;

    /// <summary>Taken in pairs: where a line begins and ends on the hull's picture. The first one's third value is its life in seconds.</summary>
    public List<Vector3> colStartEndPos = [];

    private Vector2 textureSize;
    private SceneObject? exteriorSkin;
    private float alpha = 1;

    /// <summary>The size is that of the hull's picture.</summary>
    public void Init(Vector2 size, SceneObject skin)
    {
        textureSize = size;
        exteriorSkin = skin;
    }

    public void SetParticleAlphaPercentage(float value)
    {
        // Remembered as well as applied, so that particles created later get the same alpha.
        alpha = value;
        foreach (Particles particles in Object.GetAllBelow<Particles>()) Fade(particles);
    }

    protected override void OnEnable()
    {
        Run(DrawLines());
        Run(Flare());
    }

    private IEnumerator DrawLines()
    {
        yield return Yielders.EndOfFrame;
        // The points are taken two by two, so an odd number gives no lines at all.
        if (microLineTemplate == null || colStartEndPos.Count % 2 != 0) yield break;
        float ratio = exteriorSkin?.Box.Scale.X ?? 1;
        for (int i = 0; i < colStartEndPos.Count; i += 2)
        {
            Vector2 start = PlaceOf(colStartEndPos[i]), way = PlaceOf(colStartEndPos[i + 1]) - start;
            // The lower limit keeps the division for the speed away from zero when a point has no
            // life set.
            float life = Math.Max(0.01f, colStartEndPos[i].Z), angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
            Particles line = microLineTemplate.Create<Particles>(Object);
            line.Life = new(life);
            line.Direction = new(angle);
            // Scales with the line's length and shrinks with its life. A way of 210 with a ratio
            // of 2.1 and a life of 1 gives 210 * 1 * 0.85 / 4.2 = 42.5.
            line.Speed = new(way.Length() * (ratio / DEFAULT_RATIO) * SpeedFactor / (2 * life * DEFAULT_RATIO));
            line.Box.Position = start;
            Fade(line);
        }
    }

    private IEnumerator Flare()
    {
        while (true)
        {
            yield return Yielders.Get(1);
            // One index serves both lists, so they must be equally long, or none of them is lit.
            if (flares.Count > 0 && flares.Count == flareLines.Count)
            {
                int chosen = Random.Shared.Next(flares.Count);
                flares[chosen].Active = flareLines[chosen].Active = true;
            }
            // The limit of 1 to 4 is drawn anew at each turn. The first flare is certain, a second
            // follows in 3 of 4 cases, a third then in half and a fourth in a quarter of them.
            for (int i = 0; specialFlareTemplate != null && i < Random.Shared.Next(1, 5); i++)
            {
                Particles flare = specialFlareTemplate.Create<Particles>(Object);
                Vector2 room = Object.Parent?.Box.Size ?? default;
                flare.Box.Scale = new(float.Lerp(0.35f, 1.25f, Random.Shared.NextSingle()));
                // Spread around the middle by up to half the parent's size each way; without a
                // parent they all start in the middle.
                flare.Box.Position = new Vector2(Random.Shared.NextSingle() - 0.5f, Random.Shared.NextSingle() - 0.5f) * room;
                Fade(flare);
                yield return Yielders.GetRandomFloat(0, 10);
            }
        }
    }

    private void Fade(Particles particles) => particles.Color = particles.Color with { A = alpha };

    /// <summary>
    /// Turns a point counted from the picture's top left, with y downwards, into one from its
    /// middle with y upwards. In a picture of 100 by 60, (50, 30) becomes (0, 0) and (0, 0) becomes
    /// (-105, 63).
    /// </summary>
    private Vector2 PlaceOf(Vector3 point) => new Vector2(point.X - textureSize.X / 2, textureSize.Y / 2 - point.Y) * DEFAULT_RATIO;
}
