namespace Orvane.Game.Visuals.Effects;

/// <summary>Ends its object once it has left the world on the left.</summary>
public sealed class ObjectDestroyer : Component
{
    public float distanceLimit = -5000;

    protected override void Update()
    {
        if (Box.WorldPosition.X < distanceLimit) Object.Destroy();
    }
}
