/*
 * Lights one beam for each leg of a way through the stars, and keeps the beams so that PutOut can
 * destroy them; Light puts out the former way first.
 */
using Orvane.Game.Galaxy.Map;

namespace Orvane.Game.Galaxy.Effects;

/// <summary>Beams of light along a way through the stars.</summary>
internal sealed class LitWay(Template beam, SceneObject layer)
{
    /// <summary>From a star's middle to where its light begins.</summary>
    private const float Rim = 32;

    private readonly List<GSBeam> beams = [];

    public void Light(List<int> starSystems)
    {
        PutOut();
        Dictionary<int, SystemNodeEntity> stars = GalaxySceneController.Instance!.systemNodeEntitiesDictionary;
        // The way 3, 5, 8 gives the legs 3 to 5 and 5 to 8; with fewer than two stars there are
        // none.
        foreach ((int from, int to) in starSystems.Zip(starSystems.Skip(1)))
        {
            // A leg from a star to itself has no direction to normalize.
            if (stars.GetValueOrDefault(from) is not { } start || stars.GetValueOrDefault(to) is not { } end || start == end) continue;
            GSBeam light = beam.Create<GSBeam>(layer);
            Vector2 rim = Rim * Vector2.Normalize(end.Box.Position - start.Box.Position);
            // Between stars 100 apart the light runs from 32 to 68.
            light.StartFromPosToPos(start.Box.Position + rim, end.Box.Position - rim);
            beams.Add(light);
        }
    }

    public void PutOut()
    {
        foreach (GSBeam light in beams) light.Object.Destroy();
        beams.Clear();
    }
}
