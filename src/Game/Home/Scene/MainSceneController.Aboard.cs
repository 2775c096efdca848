using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew.Collections;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Net.Account;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Home.Scene;

/// <summary>Who and what is aboard when the player comes home, and what waits for them.</summary>
public partial class MainSceneController
{
    /// <summary>Finds out anew which crew members make each other better.</summary>
    public void CheckCharacterCollections()
    {
        if (playerShipEntity is not { } ship) return;
        CollectionManager.Instance.ProcessCharacterCollections([.. ship.characterEntities.Where(static member => member.CurrentRoom != null)], SceneName.ToString());
        foreach (CharacterEntity member in ship.characterEntities.ToArray()) member.CheckCollections(SceneName.ToString());
    }

    /// <summary>Adds a cell for a stack to the inventory bar.</summary>
    public void CreateEquipment(OvMainItem item)
    {
        if (item.ItemDesign is not { } design) return;
        SceneObject cell = equipmentNormalTemplate.Create(uiManager.inventoryEquipmentList);
        cell.Name = $"{design.ItemDesignName}-{item.ItemId}";
        EquipmentInventoryItem entry = cell.Get<EquipmentInventoryItem>()!;
        entry.item = item;
        // A cell that has gone does not keep its place.
        if (!uiManager.dictEquipmentInventory.GetValueOrDefault(item.ItemId).Exists()) uiManager.dictEquipmentInventory[item.ItemId] = entry;
        bool isSingle = item.CanBeWorn || design.ItemSubType is ItemSubType.Module or ItemSubType.Sticker or ItemSubType.ShipSkin;
        entry.equipmentText.Value = isSingle ? item.QuantityDisplayString : item.Quantity.ToString(System.Globalization.CultureInfo.InvariantCulture);
        entry.equipmentText.Color = design.Rarity.RarityColor();
        entry.equipmentButton.SetImageSprite(design.ImageSprite);
        if (entry.newMarker != null) entry.newMarker.Active = item.IsNewThisSession;
        foreach (PointerMoment moment in equipmentMoments)
            SharedManager.Instance.SetEventTrigger(cell, moment, data => uiManager.EquipmentInputEvent(cell, moment, data));
    }

    private static readonly PointerMoment[] equipmentMoments =
    [
        PointerMoment.Click, PointerMoment.DragStart, PointerMoment.Drag, PointerMoment.DragEnd, PointerMoment.Enter, PointerMoment.Exit,
        PointerMoment.Down, PointerMoment.Up, PointerMoment.Wheel,
    ];

    private void CreateEquipmentInventory()
    {
        foreach (OvItem item in PlayerShip.ItemsBelongingToShip)
            if (item is OvMainItem { Quantity: > 0, ItemDesign.ItemType: ItemType.Equipment } stack) CreateEquipment(stack);
        uiManager.UpdateOrRefreshFullInventory();
    }

    private void InitializeCrews()
    {
        foreach (CharacterEntity member in playerShipEntity!.characterEntities.ToArray())
        {
            if (member is not CharacterMainEntity { Object.IsShown: true, Character: { } record } own) continue;
            if (!record.IsAvailable) own.Figure?.StartMergeTimer();
            else if (member.CurrentRoom is { } room)
            {
                own.InitializeAnimation();
                if (room.Room?.RoomType == RoomType.Training && record.TrainingDesignId != 0) own.Figure?.StartTraining();
                if (!record.DeploymentExpired || record.IsBorrowedCrew) own.Figure?.StartDonationTimer();
            }
        }
        Later(CheckCharacterCollections, 0.5f);
    }

    /// <summary>False when the player has to start anew.</summary>
    private static bool CheckPendingServerMessage()
    {
        OvMessage? message = pendingServerMessage;
        pendingServerMessage = null;
        if (message is not { ActivityType: ActivityType.UpdateSyncData }) return true;
        AlertController.ShowAlert("Oops".Translate(), message.MessageString, true, static () => GameController.ReloadGame(false));
        return false;
    }

    private void ProcessLoginRewards()
    {
        if (UserManager.loginRewardsString.Length == 0) return;
        OvResourceGroup[] rewards = SharedManager.ParseRewardStrings(UserManager.loginRewardsString);
        UserManager.loginRewardsString = "";
        HashSet<int> pictures = [];
        foreach (OvResourceGroup reward in rewards) AssetDownloadHelper.ExtractFileIds(pictures, reward);
        AlertController.StartAssetDownload(pictures, endAction: _ => LoginRewardAssetsLoaded(rewards));
    }

    private void LoginRewardAssetsLoaded(OvResourceGroup[] rewards)
    {
        AlertController.ShowRewardsAlert("Rewards Claimed!".Translate(), "You have received the following rewards:".Translate(), [.. rewards]);
        if (IsCurrentScene) uiManager.UpdateAllResourcePanels(refreshInventory: true);
    }
}
