/*
 * Offers ready-made orders for one room or crew member in two views: a list for the chosen level
 * and the details of one entry. PythonClicked sets the level and LoadAIItem fills the list from
 * the shared activity data; choosing an entry opens its details, where AIConfirmClicked can apply
 * it. The field currBeginnerAIDesign tells which view is open, so both the back button and the
 * confirm button depend on it.
 */
using Orvane.Game.Ai;
using Orvane.Game.Ai.Owners;
using Orvane.Game.Entities;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene;
using Orvane.Game.Regional.LiveOps;
using Orvane.Model.Rules.Items;

namespace Orvane.Game.Regional.Novice.Crew;

/// <summary>Gives a room or a crew member ready-made orders, after a look at them.</summary>
public sealed class NoviceEasyAIEditMenuPanel : MenuPanel<GameEntity>
{
    private const string LevelKey = "NoviceEasyAITab";

    /// <summary>Runs when orders were given.</summary>
    public Action? UseAICompleteAction;

    private SceneObject aiItemPanel = null!, aiDetailsPanel = null!, aiTrans = null!, noPresetText = null!;
    private Template noviceEasyAIEditButtonItemTemplate = null!;
    private Button python1Button = null!, python2Button = null!;
    private ScrollList noviceEasyAIEditButtonItemTrans = null!, aiDetailsItemTrans = null!;
    /// <summary>
    /// Null while the list is shown; otherwise the orders whose details are open.
    /// </summary>
    private BeginnerAIDesign? currBeginnerAIDesign;

    /// <summary>The level that is shown; 0 while the player has no way to the one that they looked at last.</summary>
    private int curLev;

    protected override GameEntity Sample => MainSceneController.Instance!.playerShipEntity!.characterEntities[0];

    private static BeginnerAIListData? Known => ActivityManager.Instance.beginnerAIListData;

    private AiOwner Owner => AiOwner.Of(Subject)!;

    public override void ShowMenu()
    {
        base.ShowMenu();
        if (Known == null) AIManager.Instance.GetOneClickAIRequest(null);
        // The level looked at last is kept in the preferences, with 1 for a player who has none.
        // It passes through the same research check as a click.
        PythonClicked(Stage.Platform.Prefs.GetInt(LevelKey, 1));
        Follow(static () => Known, _ => LoadAIItem());
    }

    /// <summary>Shows the orders of a level.</summary>
    public void PythonClicked(int level)
    {
        // Level 1 is open to everyone. A refusal returns before anything is stored, so the former
        // level stays, or 0 when the panel has just opened.
        if (level != 1 && !ResearchManager.Instance.HasCompletedResearch(ItemUsage.OrdersResearch))
        {
            AlertController.ShowAlert("提示".Translate(), "舰长，请先完成蟒蛇2.0的研究。研究条件：实验室达到{0}级。"
                .Translate(ResearchManager.Instance.GetResearchDesignById(ItemUsage.OrdersResearch)?.RequiredLabLevel));
            return;
        }
        curLev = level;
        // The button of the current level is disabled, which marks it and prevents a second click.
        python1Button.Interactable = level != 1;
        python2Button.Interactable = level == 1;
        Stage.Platform.Prefs.Set(LevelKey, level);
        ShowAIItemPanel();
        LoadAIItem();
    }

    public void AIConfirmClicked()
    {
        // Nothing is chosen while the list is open, so there is nothing to confirm.
        if (currBeginnerAIDesign is not { } preset) return;
        Owner.AskToForget(preset.Name ?? "", () => Owner.UsePreset(preset.BeginnerAIId, this.WaitThen(() =>
        {
            // The list is requested again because its records say who uses which orders, and these
            // have just changed.
            AIManager.Instance.GetOneClickAIRequest(null);
            CloseMenu();
            UseAICompleteAction?.Invoke();
        })));
    }

    /// <summary>Leads from the orders of one member back to all of them.</summary>
    public override void BackButtonPressed()
    {
        if (currBeginnerAIDesign == null) base.BackButtonPressed();
        else ShowAIItemPanel();
    }

    private void LoadAIItem()
    {
        OfferedOrders[] offered = [.. GetAIDataList()];
        noviceEasyAIEditButtonItemTrans.Show(offered, ShowAIItemDetails);
        // The notice needs loaded data and an allowed level; otherwise an empty list doesn't mean
        // that no orders exist.
        noPresetText.Active = Known != null && curLev > 0 && offered.Length == 0;
    }

    private void ShowAIItemPanel()
    {
        currBeginnerAIDesign = null;
        aiItemPanel.Active = true;
        aiDetailsPanel.Active = false;
    }

    private void ShowAIItemDetails(OfferedOrders offer)
    {
        currBeginnerAIDesign = offer.Design;
        aiItemPanel.Active = false;
        aiDetailsPanel.Active = true;
        // The details repeat the chosen row at the top, where a click on it leads back to the
        // list.
        noviceEasyAIEditButtonItemTemplate.Fill(aiTrans, [offer],
            (NoviceEasyAIEditButtonItem item, OfferedOrders orders) => item.Show(orders, _ => ShowAIItemPanel()));
        aiDetailsItemTrans.Show(BookLine.Of(currBeginnerAIDesign.ItemDesignId, Owner));
    }

    /// <summary>The orders that suit the room's line, or any crew member.</summary>
    private IEnumerable<OfferedOrders> GetAIDataList()
    {
        if (Known is not { } known) return [];
        RoomDesign? room = Owner.Room;
        // Without a room the owner counts as crew, and the room's design is not compared. For a
        // room, the level, the target type and the root design must all match.
        int target = room == null ? BeginnerAIDesign.ForCrew : BeginnerAIDesign.ForRooms;
        return known.BeginnerAIList.Where(offer =>
            offer.Lv == curLev && offer.TargetType == target && (room == null || offer.RootRoomDesignId == room.RootRoomDesignId))
            .OrderBy(static offer => offer.AIType).ThenBy(static offer => offer.BeginnerAIId)
            .Select(offer =>
                new OfferedOrders(offer,
                    Array.Exists(known.Records,
                        used => used.BeginnerAIId == offer.BeginnerAIId && used.TargetType == target && used.TargetId == Owner.Id)));
    }
}
