namespace Orvane.Game.Entities.Rooms;

/// <summary>What the room looks like. All of it may be absent.</summary>
public partial class RoomEntity
{
    /// <summary>The back one, behind the crew, and the front one.</summary>
    public SceneObject?[] door = new SceneObject?[2];

    public SceneObject? frame, frameBarContainer, statusIconContainer, logo, text, exterior;
    public SceneObject? timerText, notification, notificationText, quantityText, overlay, overlayIcon;

    /// <summary>One for each whole hit point.</summary>
    public List<SceneObject> hpBars = [];

    public RoomProgressBar? progressBar;
    public SceneObject? roomTargetingOverlay;

    /// <summary>A soft light; its alpha is its strength.</summary>
    public Image? roomLight;

    /// <summary>What waits above the room to be collected.</summary>
    public SceneObject? resourceObject;

    public OvAnimation? interiorAnim, exteriorAnim, interiorActivateAnim, exteriorActivateAnim;
    public SpriteDesign? interiorSprite, exteriorSprite, interiorDestroyedSprite, exteriorDestroyedSprite;

    public bool ShowHp
    {
        get;
        set
        {
            Pending.Note();
            field = value;
        }
    } = true;

    public bool SetHighlighted { get; set; } = true;

    public virtual void UpdateHPBars() => Pending.Note();

    /// <summary>Shows the room as it is now.</summary>
    public virtual void RefreshImage(bool customColorEnabled = false) => Pending.Note();

    public virtual void UpdateRoomStatusOverlay() => Pending.Note();

    /// <summary>A storage room shows how full it is.</summary>
    public virtual void SetRoomAnimationFrame() => Pending.Note();

    public void RunActivateAnimation() => Pending.Note();
    public virtual void EndInteriorActivateAnimation() => Pending.Note();
    public virtual void EndExteriorActivateAnimation() => Pending.Note();
    public void AnimateBlink(int blinks, float time) => Pending.Note();
    public virtual void CreateBuildSmokeParticles() => Pending.Note();

    /// <summary>The circles of its nearest and its farthest target.</summary>
    public void ToggleRangeMarker() => Pending.Note();

    public void ToggleRangeMarker(bool active) => Pending.Note();

    /// <summary>A printer shows what it has printed.</summary>
    public void CheckPrint() => Pending.Note();

    /// <summary>Removes all but the room itself.</summary>
    public void DestroyAll() => Pending.Note();
}
