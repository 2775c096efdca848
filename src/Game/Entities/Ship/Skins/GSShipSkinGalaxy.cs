using System.Collections;

namespace Orvane.Game.Entities.Ship.Skins;

/// <summary>The stars that flare up and shoot over a ship with a galaxy skin.</summary>
public sealed class GSShipSkinGalaxy : Component
{
    /// <summary>The bright ones, and the line of light through each of them.</summary>
    public List<SceneObject> flares = [], flareLines = [];

    /// <summary>A small one that ends by itself, and one that shoots again and again.</summary>
    public Template specialFlareTemplate = null!, microLineTemplate = null!;

    /// <summary>
    /// Taken in pairs: where a line begins and ends on the hull's picture. The first one's third value is its life in seconds.
    /// </summary>
    public Vector3[] colStartEndPos = [];

    private Vector2 textureSize;
    private SceneObject? exteriorSkin;
    private bool hasLines;

    /// <summary>The size is that of the hull's picture.</summary>
    public void Init(Vector2 size, SceneObject skin)
    {
        textureSize = size;
        exteriorSkin = skin;
    }

    public void SetParticleAlphaPercentage(float value) => Object.Alpha = value;

    protected override void OnEnable()
    {
        Run(DrawLines());
        Run(Flare());
    }

    private IEnumerator DrawLines()
    {
        yield return Yielders.EndOfFrame;
        if (hasLines || exteriorSkin == null || colStartEndPos.Length % 2 != 0) yield break;
        hasLines = true;
        for (int i = 0; i < colStartEndPos.Length; i += 2)
        {
            Vector2 start = PlaceOf(colStartEndPos[i]);
            Vector2 way = PlaceOf(colStartEndPos[i + 1]) - start;
            float life = Math.Max(0.01f, colStartEndPos[i].Z);
            Particles line = microLineTemplate.Create<Particles>(Object);
            line.Life = new(life);
            line.Direction = new(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
            line.Speed = new(way.Length() / life);
            line.Box.Position = start;
        }
    }

    private IEnumerator Flare()
    {
        while (true)
        {
            yield return Yielders.Get(1);
            if (flares.Count > 0 && flares.Count == flareLines.Count)
            {
                int chosen = Random.Shared.Next(flares.Count);
                Restart(flares[chosen]);
                Restart(flareLines[chosen]);
            }
            // The end is drawn anew in each turn: four at once are rare.
            for (int i = 0; i < Random.Shared.Next(1, 5); i++)
            {
                Vector2 room = Object.Parent?.Box.Size ?? default;
                SceneObject flare = specialFlareTemplate.Create(Object);
                flare.Box.Scale = new(float.Lerp(0.35f, 1.25f, Random.Shared.NextSingle()));
                flare.Box.Position = new Vector2(Random.Shared.NextSingle() - 0.5f, Random.Shared.NextSingle() - 0.5f) * room;
                yield return Yielders.GetRandomFloat(0, 10);
            }
        }
    }

    private static void Restart(SceneObject light)
    {
        light.Active = false;
        light.Active = true;
    }

    /// <summary>The point is counted from the upper left corner of the picture, however large that lies on the hull.</summary>
    private Vector2 PlaceOf(Vector3 point) =>
        new Vector2(point.X - textureSize.X / 2, textureSize.Y / 2 - point.Y) * (exteriorSkin!.Box.Size.X / Math.Max(1, textureSize.X));
}
