using Orvane.Game.Galaxy.Map;

namespace Orvane.Game.Galaxy.Effects;

/// <summary>Beams of light along a way through the stars.</summary>
internal sealed class LitWay(Template beam, SceneObject layer)
{
    private readonly List<GSBeam> beams = [];

    public void Light(List<int> starSystems)
    {
        PutOut();
        Dictionary<int, SystemNodeEntity> stars = GalaxySceneController.Instance!.systemNodeEntitiesDictionary;
        foreach ((int from, int to) in starSystems.Zip(starSystems.Skip(1)))
        {
            if (stars.GetValueOrDefault(from) is not { } start || stars.GetValueOrDefault(to) is not { } end || start == end) continue;
            GSBeam light = beam.Create<GSBeam>(layer);
            light.StartFromPosToPos(start.Box.Position, end.Box.Position);
            beams.Add(light);
        }
    }

    public void PutOut()
    {
        foreach (GSBeam light in beams) light.Object.Destroy();
        beams.Clear();
    }
}
