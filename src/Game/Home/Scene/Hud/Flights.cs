using System.Globalization;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store.Visitors;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>
/// What flies over the display: new things to where they are kept, with a few sparks, and whoever leaves through the airlock.
/// </summary>
public sealed class Flights : HomePart<Flights>
{
    private const float LargeSize = 1.35f, GiftDelay = 1.5f;

    /// <summary>Shows how somebody leaves through the airlock, turning into the distance.</summary>
    public void EjectCrew(CharacterEntity character)
    {
        const float Seconds = 20, Speed = 100, Turn = 50;
        if (character is not { Figure: { } figure, Character: { } record } || Home is not { } home) return;
        CharacterEntity leaving = CharacterManager.Instance.CreateNonStandardCrewNew(Display.foreLayer, record);
        // Their pet would follow somebody who stands in a room.
        leaving.Figure?.RemovePetEntities();
        SceneObject copy = leaving.Object!;
        copy.Name = "EjectedCrew";
        copy.AcceptsPointer = false;
        copy.Find("Bars")?.Active = false;
        Vector2 start = home.foreCanvas.FromScreen(home.focusCamera.ToScreen(figure.Box.WorldPosition));
        Vector2 way = Vector2.Transform(new(Speed * Seconds, 0), Matrix3x2.CreateRotation(Random.Shared.NextSingle() * MathF.Tau));
        copy.Box.WorldPosition = start;
        copy.Box.Scale = new(home.focusCamera.ZoomAt(0) / home.foreCanvas.Scale);
        SoundManager.Instance.PlaySoundAt("MaleScream.ogg", figure.Box.WorldPosition);
        Stage.Tweens.Change(copy, Seconds, share =>
        {
            copy.Box.WorldPosition = start + way * share;
            copy.Box.Rotation = Turn * Seconds * share;
            copy.Alpha = 1 - share;
        }).Then(copy.Destroy);
    }

    /// <summary>Lets a new item fly from an icon into the inventory.</summary>
    public void CreateUINotificationForCombineItemSuccessfully(ItemDesign itemDesign, SceneObject icon) =>
        Fly(Home!.uiCanvas.Object, itemDesign.ImageSprite, LargeSize,
            InventoryBar.Instance!.equipmentInventoryIcon).Box.WorldPosition = icon.Box.WorldPosition;

    /// <summary>Lets ridudiv that were bought fly to their place, and what comes with them during a sale.</summary>
    public void CreateUINotificationForPurchasingSuccessfully(int packIndex, bool isSale, SceneObject container,
        SceneObject currencyTarget, SceneObject rewardTarget)
    {
        string pack = string.Create(CultureInfo.InvariantCulture, $"inAppPurchaseRiduDiv_{packIndex + 1}");
        Fly(container, SpriteManager.GetSpriteByKey(pack), 0.8f, currencyTarget);
        if (!isSale || SettingsManager.Instance.liveOps is not { } sale) return;
        switch (sale.SaleType)
        {
            case SaleType.Item:
                FlyLater(ItemManager.Instance.GetItemDesignByID(sale.SaleArgument)?.ImageSprite, LargeSize);
                break;
            case SaleType.Room:
                FlyLater(RoomManager.Instance.GetRoomDesignById(sale.SaleArgument)?.InteriorSprite, 1);
                break;
            case SaleType.Character when CharacterManager.Instance.GetCharacterDesignByID(sale.SaleArgument) is { } design:
                StepForward(design);
                break;
        }

        void FlyLater(SpriteDesign? sprite, float size) => Fly(container, sprite, size, rewardTarget, GiftDelay);

        void StepForward(CharacterDesign design)
        {
            OvMainCharacter record = new()
                { CharacterDesignId = design.CharacterDesignId, CharacterName = design.CharacterDesignName, Level = 1 };
            record.InitializeCharacter();
            SceneObject figure = CharacterManager.Instance.CreateCrewTemplate(container, record, hideHpBar: true).Object!;
            figure.Box.Scale = new(LargeSize);
            Send(figure, rewardTarget, 1);
        }
    }

    /// <summary>Lets something from the ship fly into the inventory bar, where nothing can be touched meanwhile.</summary>
    public void FlyToInventory(SceneObject picture, SceneObject target, Action landed)
    {
        InventoryBar? bar = InventoryBar.Instance;
        bar?.SetInventoryEnable(false);
        FlyToDisplay(picture, target, 0.1f, Ease.BackInOut, Ease.InOut).OrElse(Open).Then(() =>
        {
            Open();
            landed();
        });

        void Open() => bar?.SetInventoryEnable(true);
    }

    /// <summary>
    /// Takes something out of the world and lets it fly to a place of the display, shrinking. It can't be touched any more.
    /// </summary>
    public Tween FlyToDisplay(SceneObject picture, SceneObject target, float smallestSize, Ease shrinking, Ease moving)
    {
        const float Seconds = 1;
        picture.AcceptsPointer = false;
        Canvas canvas = Home!.uiCanvas;
        Vector2 place = canvas.FromScreen(Home.focusCamera.ToScreen(picture.Box.WorldPosition));
        float size = Home.focusCamera.ZoomAt(picture.Box.WorldDepth) / canvas.Scale;
        picture.MoveTo(canvas.Object);
        picture.Box.WorldPosition = place;
        picture.Box.Scale = new(size);
        picture.Grow(smallestSize, Seconds).With(shrinking);
        return picture.MoveInWorld(target.Box.WorldPosition, Seconds).With(moving);
    }

    /// <summary>Something has arrived where its kind is counted: the sign there jumps, once.</summary>
    public static void Greet(SceneObject icon)
    {
        const float Scale = 1.5f, Seconds = 0.2f;
        icon.Box.Scale = new(Scale);
        icon.Grow(1, Seconds);
    }

    private static SceneObject Fly(SceneObject parent, SpriteDesign? sprite, float size, SceneObject target, float delay = 0)
    {
        SceneObject picture = parent.AddPicture("Notice", sprite, "UI").Object;
        picture.Box.Scale = new(size);
        Send(picture, target, delay);
        return picture;
    }

    private static void Send(SceneObject picture, SceneObject target, float delay)
    {
        FloatTargetAnimate flight = picture.Add<FloatTargetAnimate>();
        flight.targetAnimate = target;
        flight.Delay = delay;
        Particles sparks = picture.AddPart("Sparks").Add<Particles>();
        sparks.Sprite = picture.Stage.Sprites.Find("effect/twinkle");
        sparks.Rate = 0;
        sparks.Burst = 12;
        sparks.Speed = new(20, 60);
        sparks.Life = new(0.4f, 0.8f);
        sparks.SortingLayer = "UI";
        sparks.Direction = new(0, 360);
    }
}
