namespace Orvane.Game.Galaxy.Map;

/// <summary>A marker on the map: a mission, a mine, a casino, or the sign of a ship.</summary>
public sealed class GalaxyMarkerEntity : GalaxySystemIndicator
{
    private const float ShareOfFrame = 0.9f, ArrowDistance = 5;

    public OvSystemMarker systemMarker = null!;
    public SpriteDesign? iconSprite;
    public Image markerArrow = null!;

    private Image frame => Object.Get<Image>()!;
    private Action? expireAction;
    private bool isShownCompleted;

    public MarkerType MarkerType { get; private set; }

    /// <summary>Shows its record as it is now.</summary>
    /// <param name="overrideSprite">In place of the record's own picture.</param>
    /// <param name="destroyAction">Runs when its time is over.</param>
    public void Initialise(SpriteDesign? overrideSprite, Color frameColor, Action? destroyAction)
    {
        expireAction = destroyAction;
        MarkerType = systemMarker.MarkerType;
        isShownCompleted = systemMarker.IsCompleted;
        iconSprite = isShownCompleted ? SpriteManager.GetSpriteByKey("NPCShipRewardBox")
            : overrideSprite ?? systemMarker.IconSprite ?? SpriteManager.GetSpriteByKey("blankPixel");
        (string frameKey, string arrowKey) = MarkerType switch
        {
            MarkerType.MissionObjective => ("MarkerFrame_Yellow", "MarkerArrow_Yellow"),
            MarkerType.NPCShip or MarkerType.MerchantShip => ("NPCShipMarkerFrame", "MarkerArrow_white"),
            _ => ("MarkerFrame_white", "MarkerArrow_white"),
        };
        frame.SetImageSprite(SpriteManager.GetSpriteByKey(frameKey));
        markerArrow.SetImageSprite(SpriteManager.GetSpriteByKey(arrowKey));
        frame.Color = markerArrow.Color = frameColor;
        attachedSprite.SetPicture(iconSprite);
        attachedSprite.Box.Size = Box.Size * ShareOfFrame;
    }

    /// <summary>It shows this very record as it is now.</summary>
    public bool Shows(OvSystemMarker marker) => systemMarker == marker && isShownCompleted == marker.IsCompleted;

    public void SetOvMarker(OvSystemMarker marker) => systemMarker = marker;
    public void SetExpireAction(Action? action) => expireAction = action;

    /// <summary>Leaves the map once its time is over, unless something waits here for the player. True when it has left.</summary>
    public bool LeaveInTime()
    {
        if (systemMarker is not { IsExpired: true } || systemMarker is { IsCompleted: true, IsCollected: false }) return false;
        MarkerExpired();
        return true;
    }

    /// <summary>The marker's time is over, or the player has taken what was here.</summary>
    public void MarkerExpired()
    {
        OvsDebug.Log($"{Object} has expired.");
        expireAction?.Invoke();
        Object.Destroy();
    }

    /// <summary>The arrow points from the frame to the star.</summary>
    public void RotateArrowTowardsTarget(Vector2 targetPosition)
    {
        Vector2 way = targetPosition - Box.Position;
        float distance = Box.Size.X / 2 + ArrowDistance;
        float length = way.Length() / Box.Scale.X;
        if (length == 0)
        {
            markerArrow.Box.Position = default;
            return;
        }
        Vector2 direction = Vector2.Normalize(way);
        markerArrow.Box.Position = direction * Math.Min(distance, length);
        // The picture points down.
        RotateArrowToAngle(float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X)) + 90);
    }

    public void RotateArrowToAngle(float angle) => markerArrow.Box.Rotation = angle;

    protected override void Update() => LeaveInTime();
}
