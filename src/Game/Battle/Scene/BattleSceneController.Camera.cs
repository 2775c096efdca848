using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Battle.Scene;

/// <summary>Where the player looks: at one of the ships, or wherever they drag the view.</summary>
public sealed partial class BattleSceneController
{
    private const float FocusSeconds = 0.5f, Nearest = 4, Farthest = 0.5f;

    /// <summary>In the world's units.</summary>
    public float fieldSize_x => Field.Width;

    private BattleField Field => BattleField.Of(attackingShipEntity?.OvShip?.ShipDesign, defendingShipEntity?.OvShip?.ShipDesign);

    /// <summary>Moves the view to a ship or to something on it.</summary>
    public void SetFocusTargetNew(SceneObject? target, bool animate, float animTime, bool fromDrag, bool zeroY)
    {
        if (!target.Exists()) return;
        Vector2 place = target.Box.WorldPosition;
        if (zeroY) place.Y = 0;
        Stage.Tweens.StopAll(gameCamera.Object);
        if (animate) gameCamera.Object.MoveInWorld(place, animTime).With(Ease.InOut);
        else gameCamera.Box.WorldPosition = place;
    }

    protected override void Awake()
    {
        foreach (Canvas canvas in battleBackground.GetAllBelow<Canvas>()) canvas.Camera = gameCamera;
        gameCamera.Zoom = MathF.Max(1, MathF.Floor(MathF.Min(Stage.Screen.Width / 640f, Stage.Screen.Height / 360f)));
        gameCamera.Object.Get<CameraFXController>()!.lowHealthEffect = lowHealth;
        SharedManager.Instance.SetEventTrigger(ground, PointerMoment.Drag, Drag);
        SharedManager.Instance.SetEventTrigger(ground, PointerMoment.Wheel, Turn);
    }

    private void Drag(PointerEvent data)
    {
        if (!allowInput) return;
        Stage.Tweens.StopAll(gameCamera.Object);
        Vector2 place = gameCamera.Box.WorldPosition + new Vector2(-data.Delta.X, data.Delta.Y) / gameCamera.Zoom;
        gameCamera.Box.WorldPosition = Vector2.Clamp(place, default, new(Field.Width, Field.Height));
    }

    /// <summary>Halves and doubles: the art keeps whole pixels.</summary>
    private void Turn(PointerEvent data)
    {
        if (allowInput) gameCamera.Zoom = Math.Clamp(data.Wheel > 0 ? gameCamera.Zoom * 2 : gameCamera.Zoom / 2, Farthest, Nearest);
    }
}
