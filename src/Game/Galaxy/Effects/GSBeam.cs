namespace Orvane.Game.Galaxy.Effects;

/// <summary>A beam of light between two points, with sparks along it.</summary>
public sealed class GSBeam : Component
{
    /// <summary>The sparks drift a little across the beam.</summary>
    private const float ANGLE_DIFF = 6.7f;

    public Particles beamSystem = null!;
    public Image spriteRenderer = null!;

    public void StartFromPosToPos(Vector2 originPos, Vector2 destination)
    {
        Vector2 way = destination - originPos;
        float angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        float length = way.Length();
        Box.Position = (originPos + destination) / 2;
        Box.Rotation = angle;
        spriteRenderer.Box.Size = spriteRenderer.Box.Size with { X = length };
        beamSystem.Area = beamSystem.Area with { X = length };
        beamSystem.Box.Rotation = 180 - ANGLE_DIFF;
    }
}
