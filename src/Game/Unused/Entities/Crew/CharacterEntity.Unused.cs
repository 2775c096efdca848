namespace Orvane.Game.Entities.Crew;

public partial class CharacterEntity
{
    // From the left and the bottom edge of the ship.
    public double XCoordinateShipRelative =>
        ((shipEntity?.Width ?? 0) * 0.5 + (shipEntity is { Scale.X: < 0 } ? -Position.x : Position.x)).RoundToDigits(2);

    public double YCoordinateShipRelative => ((shipEntity?.Height ?? 0) * 0.5 + Position.y).RoundToDigits(2);

    public override void ResizeSceneObject() => Figure?.ResizeSceneObject();
}
