using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>Something small that is carried over the ship. A room that is a place for it flashes.</summary>
public abstract class HoveringLoad : Load
{
    private SceneObject? flash;

    /// <summary>The room below it.</summary>
    protected RoomMainEntity? Hovered { get; private set; }

    /// <summary>For a thing with nothing below it. Where nobody may part with things, it only goes back.</summary>
    protected static Prospect WayOut => Prospect.Bad(My.Place.Facilities.PartsWithThings ? "Throw it out?".Translate() : "");

    public override bool IsPutBack => Hovered == null && InventoryBar.Instance?.HasListAt(Pixel) == true;

    /// <summary>Where its middle is on the screen.</summary>
    protected static Vector2 Pixel => Vector2.Transform(default, Highlight.Box.ToScreen);

    public override void Lift(SceneObject carrier)
    {
        Display.hand.ShowFrame(default, default, isVisible: false);
        SceneObject picture = Show();
        picture.MoveTo(carrier);
        picture.Box.Position = default;
        // Nobody sees the frame, but what the player reads keeps clear of it.
        Highlight.Box.Size = picture.Box.Size;
    }

    public override Prospect Hover(Vector2 place)
    {
        RoomMainEntity? room = Ship.GetRoomEntityAtPosition(place) is { Room.RoomStatus: not RoomStatus.Inventory } found ? found : null;
        if (room != Hovered)
        {
            Hovered = room;
            SetRoomFlashEffect(room != null && IsFor(room) ? room : null);
        }
        Prospect prospect = HoverOver(room);
        return IsPutBack ? new(ProspectKind.Unchanged) : prospect;
    }

    public override void LetGo() => SetRoomFlashEffect(null);

    /// <summary>Makes the picture that follows the pointer.</summary>
    protected abstract SceneObject Show();

    protected abstract Prospect HoverOver(RoomMainEntity? room);

    /// <summary>Whether the room flashes, as a place for it.</summary>
    protected virtual bool IsFor(RoomMainEntity room) => true;

    private void SetRoomFlashEffect(RoomMainEntity? room)
    {
        flash?.Destroy();
        flash = null;
        if (room?.Object is not { } picture || Ship.Figure?.templateLayer is not { } layer) return;
        flash = picture.Stage.Templates.Create("RoomFlashEffect", layer);
        flash.Box.Size = picture.Box.Size;
        flash.Box.Position = room.LocalPosition.ConvertToVector2();
        flash.Get<SpriteRenderFlashEffect>()!.StartSlowFlashAnimation();
    }
}
