using Orvane.Game.Entities.Ship;
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Entities.Rooms.Figures;

/// <summary>What a module looks like: it stands on the floor of its room, or hangs from the ceiling.</summary>
public sealed class ModuleFigure : EntityPicture
{
    private const string Layer = "RoomInner";
    private const float HalfCell = (float)Grid.GRID_WIDTH / 2, Floor = 3, Ceiling = 15, BarWidth = 18, BarHeight = 3, AboveBar = 3;

    /// <summary>The length of the pipe by which a hanging module is fixed to the ceiling. Between them lies the room's name.</summary>
    private const float Pipe = 11;

    private static readonly PointerMoment[] heard = [PointerMoment.Click, PointerMoment.DragStart,
        PointerMoment.Drag, PointerMoment.DragEnd];
    private static readonly Color health = ColorHelper.Lime, paused = new(0.5f, 0.5f, 0.5f), metal = Color.Parse("#738396");

    public SceneObject border = null!, image = null!;

    /// <summary>The bar of the module's hit points; a battle shows it for a while after a hit.</summary>
    public SceneObject hpBarFrame = null!, hpBar = null!;
    public AnimationObjectNew? animationObjectNew;
    public OvAnimation? idleAnimation;

    private ModuleEntity Module => (ModuleEntity)Entity!;

    /// <summary>Puts the module on the floor, in the middle of its column. A room that is one cell wide has it at its left wall.</summary>
    public static ModuleFigure Build(ModuleEntity module, SceneObject container, ItemDesign design, int index)
    {
        RoomEntity room = module.roomEntity!;
        ModuleFigure figure = container.AddPart("Module").Add<ModuleFigure>();
        module.ShowOn(figure.Object);
        figure.border = figure.Object.AddPicture("Border", design.BorderSprite, Layer, 2).Object;
        figure.image = figure.Object.AddPicture("Image", design.ImageSprite, Layer, 3).Object;
        figure.FrameChosen(false);
        int column = room.RoomDesign is { Columns: < 2 } ? index - 1 : index;
        Vector2 size = figure.image.Box.Size;
        figure.Box.Size = size;
        figure.Box.Position = new(HalfCell + column * 2 * HalfCell - (float)room.Width / 2, Floor + (size.Y - (float)room.Height) / 2);
        figure.AddBar();
        figure.UpdateSpritePosition();
        figure.ListenToPointer();
        figure.idleAnimation = design.Metadata?.IdleAnimation;
        figure.PlayIdleAnimation();
        return figure;
    }

    /// <summary>Puts a module that hangs to the ceiling.</summary>
    public void UpdateSpritePosition()
    {
        if (Module is not { Item.ItemDesign: { } design, roomEntity: { } room }) return;
        bool hangs = (design.ModuleType == ModuleType.WaterSprinkler) != (design.Metadata?.ReverseModulePosition ?? false);
        if (!hangs) return;
        image.Box.Position = new(0, (float)room.Height - image.Box.Size.Y - Ceiling);
        border.Box.Position = image.Box.Position;
        SceneObject pipe = image.AddPlane("Pipe", new(4, Pipe), Color.Black, Layer, 2);
        pipe.Box.Position = new(0, (image.Box.Size.Y + Pipe) / 2 - 1);
        pipe.AddPlane("Metal", new(2, Pipe), metal, Layer, 2);
    }

    /// <summary>While it is carried, it hangs from nothing but the pointer.</summary>
    public void TakeDown() => image.Box.Position = border.Box.Position = default;

    /// <summary>Only the chosen module has a frame: its picture has an outline of its own.</summary>
    public void FrameChosen(bool isChosen) => SpriteRendererOverride.SetColor(border, Color.White with { A = isChosen ? 1 : 0 });

    public void PlayIdleAnimation()
    {
        if (idleAnimation == null) return;
        if (animationObjectNew.Exists()) animationObjectNew.StopAnimation();
        animationObjectNew = AnimationManager.Instance.AddAnimationToObjectNew(image, idleAnimation);
        animationObjectNew.PlayAnimation(loop: true);
    }

    /// <summary>Turns the picture, which looks to the right by itself.</summary>
    public void Face(bool left) => image.Get<Image>()!.FlipX = left;

    /// <summary>A paused one is dark and stands still.</summary>
    public void ShowState(bool isBroken, bool isPaused)
    {
        if (Module.Item?.ItemDesign is not { } design || image.Get<Image>() is not { } picture) return;
        if (animationObjectNew.Exists()) animationObjectNew.StopAnimation();
        picture.Show(isBroken && design.Metadata?.DestroyedSprite is { } broken ? broken : design.ImageSprite);
        picture.Color = isPaused ? paused : Color.White;
        if (!isBroken && !isPaused) PlayIdleAnimation();
    }

    public void ShowHealth(float part, float alpha)
    {
        hpBarFrame.Active = alpha > 0;
        hpBarFrame.Alpha = Math.Min(1, alpha);
        hpBar.Box.Size = new(BarWidth * Math.Clamp(part, 0, 1), BarHeight);
    }

    /// <summary>Mirrors the module with its ship. Only the bar of its hit points stays as it is.</summary>
    internal void Flip()
    {
        border.Get<Image>()!.FlipX = true;
        image.Get<Image>()!.FlipX = true;
    }

    private void AddBar()
    {
        hpBarFrame = Object.AddPlane("HpBar", new(BarWidth + 2, BarHeight + 2), Color.Black, Layer, 4);
        hpBarFrame.Box.Position = new(0, Box.Size.Y / 2 + AboveBar);
        hpBar = hpBarFrame.AddPlane("Bar", new(BarWidth, BarHeight), health, Layer, 5);
        hpBar.Box.Pivot = new(0, 0.5f);
        hpBar.Box.Offset = new(-BarWidth / 2, 0);
        hpBarFrame.Active = false;
    }

    /// <summary>At home the player can move modules about.</summary>
    private void ListenToPointer()
    {
        if (GameController.CurrentScene is not (GameSceneName.MainScene or GameSceneName.LoadingScene or GameSceneName.LeagueMainScene))
        {
            border.Active = false;
            return;
        }
        image.Get<Image>()!.BlocksPointer = true;
        foreach (PointerMoment moment in heard)
        {
            SharedManager.Instance.SetEventTrigger(Object, moment, data =>
                GameController.CurrentUIManager?.ModuleInputEvent(Object, moment, data));
        }
    }
}
