using System.Globalization;
using Orvane.Game.Entities;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store.Visitors;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>What is new flies to where it is kept, with a few sparks.</summary>
public partial class MainSceneUIManager
{
    private const float LargeSize = 1.35f, GiftDelay = 1.5f;

    /// <summary>Lets a new item fly from an icon into the inventory.</summary>
    public void CreateUINotificationForCombineItemSuccessfully(ItemDesign itemDesign, SceneObject icon) =>
        Fly(Home!.uiCanvas.Object, itemDesign.ImageSprite, LargeSize, equipmentInventoryIcon).Box.WorldPosition = icon.Box.WorldPosition;

    /// <summary>The same for ridudiv that were bought, and for what comes with them while there is a sale.</summary>
    public void CreateUINotificationForPurchasingSuccessfully(int packIndex, bool isSale, SceneObject container, SceneObject currencyTarget, SceneObject rewardTarget)
    {
        Fly(container, SpriteManager.GetSpriteByKey("inAppPurchaseRiduDiv_" + (packIndex + 1).ToString(CultureInfo.InvariantCulture)), 0.8f, currencyTarget);
        if (!isSale || SettingsManager.Instance.liveOps is not { } sale) return;
        switch (sale.SaleType)
        {
            case SaleType.Item: FlyLater(ItemManager.Instance.GetItemDesignByID(sale.SaleArgument)?.ImageSprite, LargeSize); break;
            case SaleType.Room: FlyLater(RoomManager.Instance.GetRoomDesignById(sale.SaleArgument)?.InteriorSprite, 1); break;
            case SaleType.Character when CharacterManager.Instance.GetCharacterDesignByID(sale.SaleArgument) is { } design: StepForward(design); break;
        }

        void FlyLater(SpriteDesign? sprite, float size) => Fly(container, sprite, size, rewardTarget, GiftDelay);

        void StepForward(CharacterDesign design)
        {
            OvMainCharacter record = new() { CharacterDesignId = design.CharacterDesignId, CharacterName = design.CharacterDesignName, Level = 1 };
            record.InitializeCharacter();
            SceneObject figure = CharacterManager.Instance.CreateCrewTemplate(container, record, hideHpBar: true).Object!;
            figure.Box.Scale = new(LargeSize);
            Send(figure, rewardTarget, 1);
            figure.After(2, static () => SoundManager.Instance.PlaySound("ridudiv.ogg"));
        }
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
