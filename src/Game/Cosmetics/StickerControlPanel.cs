using Orvane.Game.Entities;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.Cosmetics;

/// <summary>Moves, scales and removes one sticker on the hull. It lies over the sticker wherever the camera goes.</summary>
public sealed class StickerControlPanel : Component
{
    public SceneObject dragIcon = null!, controlPanel = null!;
    public Slider scaleSlider = null!;

    /// <summary>Behind the hull: only what would fall off is seen.</summary>
    private const int ShadowOrder = -1;

    private StickerEntity? sticker;
    private Vector2 placeBefore;
    private Action<StickerControlPanel> chosen = null!, removed = null!;

    /// <summary>The sticker as it stands on the hull now.</summary>
    public OvSticker Record
    {
        get
        {
            OvSticker record = Sticker.OvSticker!;
            record.xPos = Sticker.Box.Offset.X;
            record.yPos = Sticker.Box.Offset.Y;
            record.Scale = Sticker.Box.Scale.X;
            return record;
        }
    }

    private StickerEntity Sticker => sticker!;
    private static MainSceneController Home => MainSceneController.Instance!;

    public void Hold(StickerEntity held, Action<StickerControlPanel> whenChosen, Action<StickerControlPanel> whenRemoved)
    {
        sticker = held;
        chosen = whenChosen;
        removed = whenRemoved;
        scaleSlider.Show(held.OvSticker!.Scale);
        held.controlPanel = Object;
        Image shadow = Home.playerShipEntity!.Figure!.shipExterior!
            .AddPicture("StickerShadow", held.OvSticker.ItemDesign!.LogoSprite, "Exterior", ShadowOrder);
        shadow.Color = ColorHelper.Red;
        held.shadow = shadow.Object;
        UpdateScale();
        SetChosen(false);
        SharedManager shared = SharedManager.Instance;
        shared.SetEventTrigger(dragIcon, PointerMoment.Down, _ => PickUp());
        foreach (PointerMoment moment in (ReadOnlySpan<PointerMoment>)[PointerMoment.DragStart, PointerMoment.Drag, PointerMoment.DragEnd])
            shared.SetEventTrigger(dragIcon, moment, Move);
        shared.SetEventTrigger(dragIcon, PointerMoment.Up, Drop);
    }

    /// <summary>Only the sticker that was touched last shows its tools, and it covers the others.</summary>
    public void SetChosen(bool isChosen)
    {
        controlPanel.Active = isChosen;
        if (!isChosen) return;
        Object.BringToFront();
        Sticker.Object.BringToFront();
    }

    public void DestroySticker() => Sticker.DestroySticker();

    protected override void LateUpdate()
    {
        if (!Sticker.Exists()) return;
        Vector2 middle = OnScreen(Sticker.Box.WorldPosition);
        Box.WorldPosition = middle;
        Vector2 corner = OnScreen(Sticker.Box.WorldPosition + Sticker.Box.Size * Sticker.Box.Scale / 2);
        dragIcon.Box.Size = Vector2.Abs(corner - middle) * 2 / Home.foreCanvas.Box.Scale;
    }

    private Vector2 OnScreen(Vector2 place) => Home.foreCanvas.FromScreen(Home.focusCamera.ToScreen(place));

    private void UpdateScale() => Sticker.Box.Scale = Sticker.shadow!.Box.Scale = new(scaleSlider.Value);

    private void DeleteClicked() => PromptStickerDestroy();

    private void PickUp()
    {
        Home.uiManager.mouseDragging = true;
        placeBefore = Sticker.Box.Offset;
        chosen(this);
    }

    private void Move(PointerEvent pointer)
    {
        pointer.IsHandled = true;
        if (Stage.Pointer.Fingers < 2 && !pointer.IsCanceled) Sticker.Box.WorldPosition = Home.GetTouchPositionInMainscene(pointer.Pixel);
    }

    private void Drop(PointerEvent pointer)
    {
        Home.uiManager.mouseDragging = false;
        if (pointer.IsCanceled) Sticker.Box.Offset = placeBefore;
        // The hull's picture has a wide margin, where a sticker would stay unseen.
        Vector2 reach = (Home.playerShipEntity!.Figure!.Box.Size + Sticker.Box.Size) / 2;
        Vector2 place = Vector2.Abs(Sticker.Box.Offset);
        if (place.X > reach.X || place.Y > reach.Y) PromptStickerDestroy();
    }

    private void PromptStickerDestroy() =>
        AlertController.ShowOptionPanel("Remove Sticker".Translate(),
            "Are you sure you wish to remove this sticker?".Translate(), () => removed(this), loses: true);
}
