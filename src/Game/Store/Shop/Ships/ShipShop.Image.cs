using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Store.Shop.Ships;

/// <summary>The hull's picture can be dragged and looked at closely.</summary>
public abstract partial class ShipShop
{
    private const float SwapSeconds = 0.3f, ObstacleSeconds = 1;

    public float zoomSpeed = 0.01f, zoomMin = 0.2f, zoomMax = 3, scrollSensitivity = 1, pinchSensitivity = 1;

    /// <summary>How far the picture can be dragged, in percent of the screen for each unit of scale.</summary>
    public float maxDragDistanceX = 100, maxDragDistanceY = 100;

    public Image shipsSubMenuShipImage = null!;

    /// <summary>Hears of the pointer for the picture.</summary>
    public SceneObject shopShipTouchScreen = null!;

    private bool shipImageAnimating, isHeld;
    private Vector2 initialShopShipImagePos, initialShopShipMousePos;
    private float lastSpread;

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (Stage.Pointer.Fingers > 1) return;
        isHeld = true;
        MainSceneUIManager.Instance?.mouseDragging = true;
        initialShopShipImagePos = shipsSubMenuShipImage.Box.Position;
        initialShopShipMousePos = PlaceOf(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (Stage.Pointer is { Fingers: > 1 } fingers) Pinch(fingers);
        else if (isHeld) shipsSubMenuShipImage.Box.Position = Clamp(initialShopShipImagePos + PlaceOf(pointer) - initialShopShipMousePos);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        OnDrag(pointer);
        isHeld = false;
        MainSceneUIManager.Instance?.mouseDragging = false;
        lastSpread = 0;
    }

    public void OnScroll(PointerEvent pointer) => Zoom(pointer.Wheel * zoomSpeed * scrollSensitivity);

    /// <summary>Lets the last hull leave to one side, while the next one comes from the other.</summary>
    public void AnimateSwapShip(bool animateLeft)
    {
        SceneObject picture = shipsSubMenuShipImage.Object;
        Vector2 away = new((animateLeft ? -1 : 1) * Stage.Screen.Width, 0);
        Stage.Tweens.StopAll(picture);
        shipImageAnimating = true;
        DisplayShopShip(resetImagePos: false, updateShipImage: false);
        picture.Move(away, SwapSeconds).With(Ease.StrongIn).Then(() =>
        {
            DisplayShopShip(resetImagePos: false, updateShipImage: true);
            picture.Box.Position = -away;
            picture.Move(default, SwapSeconds).With(Ease.StrongOut).Then(() => shipImageAnimating = false);
        });
    }

    public void ShowWhole() => shipsSubMenuShipImage.Box.Scale = new(zoomMin);

    protected override void Awake()
    {
        SharedManager shared = SharedManager.Instance;
        shared.SetEventTrigger(shopShipTouchScreen, PointerMoment.DragStart, OnBeginDrag);
        shared.SetEventTrigger(shopShipTouchScreen, PointerMoment.Drag, OnDrag);
        shared.SetEventTrigger(shopShipTouchScreen, PointerMoment.DragEnd, OnEndDrag);
        shared.SetEventTrigger(shopShipTouchScreen, PointerMoment.Wheel, OnScroll);
        // It may count down, or go, while the player looks on.
        Follow(() => shopShips.Count > 0 ? FindObstacle(Shown) : default, obstacle =>
        {
            if (shopShips.Count > 0) ShowObstacle(obstacle);
        }, ObstacleSeconds);
    }

    /// <summary>Brings back a hull that was left too far away.</summary>
    protected override void Update()
    {
        if (!shipImageAnimating && !isHeld) shipsSubMenuShipImage.Box.Position = Clamp(shipsSubMenuShipImage.Box.Position);
    }

    private Vector2 PlaceOf(PointerEvent pointer) => shopShipTouchScreen.Box.FromScreen(pointer.Pixel);

    private Vector2 Clamp(Vector2 place)
    {
        Vector2 canvas = Object.GetAbove<Canvas>()?.Box.Size ?? default;
        Vector2 reach = new Vector2(maxDragDistanceX, maxDragDistanceY * 0.67f) / 100 * shipsSubMenuShipImage.Box.Scale * canvas;
        return Vector2.Clamp(place, -reach, reach);
    }

    private void Pinch(Pointer fingers)
    {
        float spread = Vector2.Distance(fingers.Touch(0) ?? default, fingers.Touch(1) ?? default);
        if (lastSpread > 0) Zoom((spread - lastSpread) * zoomSpeed * pinchSensitivity);
        lastSpread = spread;
    }

    private void Zoom(float by) =>
        shipsSubMenuShipImage.Box.Scale = new(Math.Clamp(shipsSubMenuShipImage.Box.Scale.X + by, zoomMin, zoomMax));
}
