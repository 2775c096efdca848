using System.Globalization;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms.Figures;

namespace Orvane.Game.Entities.Rooms;

/// <summary>The stored rooms of one design and skin as a card of the inventory, or a design in a menu.</summary>
public sealed partial class RoomUIEntity : RoomEntity
{
    private const int MAX_STACK = 5, Step = 4;

    /// <summary>The pictures behind the card, which tell that there are more such rooms.</summary>
    private readonly List<SceneObject> stackRooms = [];

    private int quantity;

    /// <summary>Nobody stands in a card.</summary>
    public override IReadOnlyList<CharacterEntity> friendlyCharactersInRoom => [];

    public int skinId;

    /// <summary>One of the stored rooms that the card stands for.</summary>
    public override OvRoom? MovingRoom => shipEntity?.OvShip?.Rooms
        .FirstOrDefault(room =>
            room.RoomStatus == RoomStatus.Inventory && room.RoomDesignId == inventoryRoomDesign?.RoomDesignId
            && room.CurrentSkinId == skinId);

    /// <summary>How far the rooms behind the first one of so many reach beyond it.</summary>
    public static int StackDepth(RoomDesign design, int count) => Math.Max(0, Math.Min(count, MAX_STACK) - 1) * StepOf(design);

    public void ShowQuantity(int count)
    {
        quantity = count;
        if (Figure is not { } figure) return;
        if (figure.quantityText is not { } quantityText)
        {
            Text text = figure.Object.AddText("QuantityText", new(20, 10), "RoomOuter", 6);
            text.Outline = 1;
            text.Box.Pin(new(1, 0));
            text.Box.Offset = new(-2, 1);
            text.Align = new(1, 0);
            figure.quantityText = quantityText = text.Object;
        }
        quantityText.Get<Text>()!.Value = count.ToString(CultureInfo.InvariantCulture);
        quantityText.BringToFront();
        RefreshStackRoomUI(figure);
    }

    /// <summary>Makes the room look like one that isn't built yet.</summary>
    public void TurnIntoGhost()
    {
        if (Figure is not { } figure) return;
        figure.Object.Alpha = 0.7f;
        figure.frame?.Active = false;
        Material? ghost = figure.Stage.Templates.FindMaterial("GhostRoomHologram");
        foreach (SceneObject? part in (SceneObject?[])[figure.Object, .. figure.door])
            if (part.Exists() && part.Get<Image>() is { } image) image.Material = ghost;
    }

    /// <summary>Each further room lies a little behind and below the one before.</summary>
    private void RefreshStackRoomUI(RoomFigure figure)
    {
        int shown = quantity < 2 ? 0 : Math.Min(quantity, MAX_STACK);
        int step = StepOf(RoomDesign!);
        for (int i = stackRooms.Count; i < shown; i++)
        {
            Image copy = figure.Object.AddFrame("Stacked", figure.interiorSprite, figure.Box.Size, "RoomInner", -1 - i);
            copy.Material = figure.Object.Get<Image>()!.Material;
            copy.Box.Position = new(i * step, -i * step);
            copy.Object.SendToBack();
            if (figure.frame.Exists())
                copy.Object.AddFrame("Stacked-Frame", shipEntity?.OvShip?.ShipDesign?.RoomFrameSprite, figure.Box.Size, "RoomInner", -1 - i)
                    .Material = figure.Paint?.Hull;
            stackRooms.Add(copy.Object);
        }
        for (int i = 0; i < stackRooms.Count; i++) stackRooms[i].Active = i < shown;
    }

    private static int StepOf(RoomDesign design) => design.IsSingleGrid ? Step / 2 : Step;
}
