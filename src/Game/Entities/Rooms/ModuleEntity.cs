namespace Orvane.Game.Entities.Rooms;

/// <summary>A module in a room.</summary>
public class ModuleEntity : GameEntity
{
    private const float HalfCell = (float)Grid.GRID_WIDTH / 2, Floor = 3, Ceiling = 15;

    public SceneObject? border, image, hpBarFrame, hpBar;
    public OvItem? Item;
    public RoomEntity? roomEntity;
    public bool selectable = true;
    public bool jobDone, visible;
    public AnimationObject? animationObject;
    public AnimationObjectNew? animationObjectNew;
    public OvAnimation? idleAnimation;

    public override GameEntityType GameEntityType => GameEntityType.Module;

    /// <summary>Puts the item into a slot of the room, counted from 0.</summary>
    public virtual void InitializeModule(OvItem item, RoomEntity room, int index)
    {
        (shipEntity, Item, roomEntity) = (room.shipEntity, item, room);
        visible = ShipManager.Instance.playerOvShip is { } own && own.ShipId == shipEntity?.OvShip?.ShipId;
        idleAnimation = item.ItemDesign?.Metadata?.IdleAnimation;
        if (room.moduleContainer.Exists() && item.ItemDesign is { } design) BuildPicture(room.moduleContainer, design, index);
    }

    /// <summary>Hangs it from the ceiling when it is one that hangs.</summary>
    public void UpdateSpritePosition()
    {
        if (!image.Exists() || Item?.ItemDesign is not { } design || roomEntity == null) return;
        bool hangs = (design.ModuleType == ModuleType.WaterSprinkler) != (design.Metadata?.ReverseModulePosition ?? false);
        if (!hangs) return;
        image.Box.Position = new(0, (float)roomEntity.Height - image.Box.Size.Y - Ceiling);
        if (border.Exists()) border.Box.Position = image.Box.Position;
    }

    public void PlayIdleAnimation()
    {
        if (idleAnimation == null || !image.Exists()) return;
        if (animationObjectNew.Exists()) animationObjectNew.StopAnimation();
        animationObjectNew = AnimationManager.Instance.AddAnimationToObjectNew(image, idleAnimation);
        animationObjectNew.PlayAnimation(loop: true);
    }

    /// <summary>Its ship is drawn mirrored; only the bar of its hit points stays as it is.</summary>
    internal void Flip()
    {
        foreach (SceneObject? part in (SceneObject?[])[border, image])
            if (part?.Get<Image>() is { } picture) picture.FlipX = true;
    }

    /// <summary>On the floor, in the middle of its column. A room that is one cell wide has it at its left wall.</summary>
    private void BuildPicture(SceneObject container, ItemDesign design, int index)
    {
        SceneObject item = container.AddPart("Module");
        ShowOn(item);
        border = item.AddPicture("Border", design.BorderSprite, "RoomInner", 2).Object;
        image = item.AddPicture("Image", design.ImageSprite, "RoomInner", 3).Object;
        SpriteRendererOverride.SetColor(border, Color.Black with { A = design.IsDestroyed ? 0 : 1 });
        int column = roomEntity!.RoomDesign is { Columns: < 2 } ? index - 1 : index;
        Vector2 size = image.Box.Size;
        item.Box.Size = size;
        item.Box.Position = new(HalfCell + column * 2 * HalfCell - (float)roomEntity.Width / 2, Floor + (size.Y - (float)roomEntity.Height) / 2);
        UpdateSpritePosition();
        ListenToPointer(item);
        PlayIdleAnimation();
    }

    /// <summary>At home the player moves modules about.</summary>
    private void ListenToPointer(SceneObject item)
    {
        if (GameController.CurrentScene is not (GameSceneName.MainScene or GameSceneName.LoadingScene or GameSceneName.LeagueMainScene))
        {
            border!.Active = false;
            return;
        }
        image!.Get<Image>()!.BlocksPointer = true;
        foreach (PointerMoment moment in (PointerMoment[])[PointerMoment.Click, PointerMoment.DragStart, PointerMoment.Drag, PointerMoment.DragEnd])
        {
            SharedManager.Instance.SetEventTrigger(item, moment, data =>
            {
                if (GameController.CurrentUIManager is MainSceneUIManager home) home.ModuleInputEvent(item, moment, data);
            });
        }
    }
}
