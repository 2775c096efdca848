using Orvane.Game.Ai.Editor;
using Orvane.Game.Ai.Owners;
using Orvane.Game.Entities;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Novice.Crew;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Ai;

/// <summary>The orders of a room or a crew member. In a battle they are gone through from the first to the last.</summary>
public sealed partial class AIMenuPanel : MenuPanel<GameEntity>
{
    public ScrollList aiList = null!;

    /// <summary>The older form of the list, for players who are used to it.</summary>
    public ClassicAIList classicList = null!;

    public Button newCommandButton = null!, deleteAllButton = null!, easyButton = null!;

    /// <summary>Whose orders are shown. The panel opens with somebody; the player may turn to others.</summary>
    public GameEntity selectedEntity { get; private set; } = null!;

    public AIEntityType aiEntityType => Owner.Kind;

    protected override GameEntity Sample => SampleEntity;

    internal static AiOwner SampleOwner => AiOwner.Of(SampleEntity)!;

    private static GameEntity SampleEntity =>
        MainSceneController.Instance!.playerShipEntity!.roomEntities.Find(static room => room.Room?.RoomType == RoomType.Missile)
        ?? MainSceneController.Instance!.playerShipEntity!.roomEntities[0];

    internal AiOwner Owner { get; private set; } = null!;

    public override void ShowMenu()
    {
        SetEntity(Subject);
        titleText!.Value = aiEntityType == AIEntityType.Character ? "Crew AI".Translate() : "Room AI".Translate();
        FillSwitcher();
        Follow(() => Owner.Orders.Select(static order => (order.OrderId, order.ConditionTypeId, order.ActionTypeId)).ToArray(),
            _ => InitializeAIMenu());
        TutorialManager.Instance.ShowTip(TutorialTip.AI);
        base.ShowMenu();
    }

    /// <summary>Called when the editor has closed.</summary>
    public override void MenuReturnedCallback()
    {
        TutorialManager.Instance.StepComplete(TutorialStep.ConfirmAICommand);
        UpdateAIMenu();
    }

    public void CloseButtonClicked()
    {
        bool isTaught = My.Place.Standing.Learns && TutorialManager.tutorialing
            && TutorialManager.Instance.CurrentStep > TutorialStep.ConfirmAICommand;
        // Said before the menu has gone, or something else would come before the last words.
        if (isTaught) TutorialManager.Instance.BroadcastDoTutorial();
        CloseMenu(() =>
        {
            if (isTaught) UserManager.Instance.UpdateTutorialStep(TutorialStep.EndAITutorial);
        });
    }

    /// <summary>A row for each order, in their order.</summary>
    public void InitializeAIMenu()
    {
        shown = [.. Owner.Orders];
        aiList.Object.Active = FeatureManager.enableScrollViewAI;
        classicList.Object.Active = !FeatureManager.enableScrollViewAI;
        if (FeatureManager.enableScrollViewAI) aiList.Show(shown);
        else classicList.Show(this, shown);
        UpdateAIMenu();
    }

    public void UpdateAIMenu()
    {
        bool mayEdit = AiOwner.MayEdit;
        bool hasOrders = Owner.Orders.Count > 0;
        newCommandButton.Object.Active = mayEdit;
        deleteAllButton.Object.Active = copyButton.Object.Active = mayEdit && hasOrders;
        easyButton.Object.Active = mayEdit && Edition.Current.HelpsNewcomers;
        pasteButton.Object.Active = Owner.IsPasteValid;
        ResetCopyPasteButtons();
        UpdateWarnings();
    }

    public void NewAICommandClicked()
    {
        if (Owner.Orders.Count < My.Ship.MaximumAICommands) AiEditMenuPanel.Open(new AiEdit(Owner, null, CurrentAIEditStep.Condition));
        else AlertController.ShowAlert("Maximum Reached".Translate(),
            (Array.Exists(My.Ship.Rooms, static room => room is { RoomType: RoomType.Command, RoomDesign.UpgradedRoomDesigns.Count: 0 })
                ? "Your Command Center can't remember more orders."
                : "You have reached the maximum amount of AI commands allowed. You may upgrade your Command room to increase this limit.")
            .Translate(), isError: true);
    }

    public void AIConditionSelectionClicked(int index) => AiEditMenuPanel.Open(new AiEdit(Owner, index, CurrentAIEditStep.Condition));
    public void AIActionSelectionClicked(int index) => AiEditMenuPanel.Open(new AiEdit(Owner, index, CurrentAIEditStep.Action));

    public void DeleteAICommand(int index) => SendAndWait(ended => Owner.Delete(index, ended));

    public void DeleteAllAICommandsButtonClicked() => Owner.AskToForget("Delete All AI Commands", () => SendAndWait(Owner.DeleteAll));

    /// <summary>The regional edition's short way to orders.</summary>
    public void NoviceEasyAIEditClicked()
    {
        NoviceEasyAIEditMenuPanel.Open(selectedEntity)?.UseAICompleteAction = () => PasteComplete(true);
    }

    /// <summary>One request at a time; the player waits for it.</summary>
    private void SendAndWait(Action<Action<Outcome>> request, Action<Outcome>? then = null)
    {
        request(this.WaitForAnswer(ended =>
        {
            AlertController.ShowFailure(ended);
            then?.Invoke(ended);
        }));
    }
}
