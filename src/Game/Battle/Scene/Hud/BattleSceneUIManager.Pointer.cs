using Orvane.Game.Battle.Scene.Effects;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>What hangs on the pointer, and the line from whoever gets a command to where it leads.</summary>
public sealed partial class BattleSceneUIManager
{
    /// <summary>Lies under all controls.</summary>
    public SceneObject selectionLayer = null!;

    public Image dragAimIcon = null!;

    /// <summary>How far the weapon has to reach.</summary>
    public TargetRangeUpdater aimRange = null!;

    public Polyline targetLine = null!;

    private const double WarningSpeed = 4.5;

    private readonly Vector2[] ends = new Vector2[2];

    protected override void Update()
    {
        // It waits for its battle.
        if (uiShipEntity is null) return;
        WarnOfEnd();
        if (SelectedMember is { IsAlive: false }) CancelCrewTarget();
        if (energyCriticalBarIcon.Active) energyCriticalBarIcon.Alpha = 0.7f + (float)Math.Sin(Stage.Clock.RealNow * WarningSpeed) / 3;
        Vector2 pixel = Stage.Pointer.Touch(0) ?? Stage.Pointer.Pixel;
        Vector2 pointer = selectionLayer.Box.FromScreen(pixel);
        SceneObject? below = mouseAttached ? Stage.DrawList.Pick(pixel) : null;
        // Controls would cover a part of it.
        dragAimIcon.Object.Active = Aiming != null && below?.GetAbove<BattleSceneUIManager>() == null;
        dragAimIcon.Box.Position = pointer;
        if (Aiming != null) aimRange.target = Aiming.Object;
        bool hasLine = SelectedMember is { } member ? below?.GetAbove<EntityPicture>()?.Entity != member
            : FeatureManager.enableTargetingLine;
        targetLine.Object.Active = hasLine && FindEnds(pointer);
        if (Stage.Pointer.WasPressed(PointerButton.Right) && mouseAttached) LetGo();
    }

    /// <summary>
    /// Finds the ends of the line: from a member to the pointer, or from a room to its target. False when there is no line.
    /// </summary>
    private bool FindEnds(Vector2 pointer)
    {
        GameEntity? target = currentSelectedRoomEntity?.TargetRoom;
        if ((SelectedMember ?? (target == null ? null : (GameEntity?)currentSelectedRoomEntity)) is not { } actor
            || GameController.CurrentSceneController?.GetCamera(CameraType.Scene) is not { } camera) return false;
        ends[0] = PlaceOf(actor);
        ends[1] = SelectedMember != null || target == null ? pointer : PlaceOf(target);
        targetLine.Points = ends;
        return true;

        Vector2 PlaceOf(GameEntity entity) => selectionLayer.Box.FromScreen(camera.ToScreen(SceneBattleView.PlaceOf(entity)));
    }
}
