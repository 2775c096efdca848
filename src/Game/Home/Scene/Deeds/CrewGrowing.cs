using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Crew.Training;
using Orvane.Game.Home.Menus;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Store;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Home.Scene.Deeds;

/// <summary>How crew members grow.</summary>
public sealed partial class CrewGrowing : HomePart<CrewGrowing>
{
    private readonly HashSet<int> rising = [];

    /// <summary>The price of a member's next level, in gas.</summary>
    public static int LevelUpCost(OvCharacter member) =>
        RoomPrice.OfGrowth(0, CrewGrowth.LevelUpCost(member, ResearchManager.Instance.GetAllResearches())).Gas;

    /// <summary>
    /// Raises a crew member's level for gas. One of the actions runs at the end, the second if the player doesn't want to or can't pay.
    /// </summary>
    public void UpgradeCharacter(CharacterEntity character, Action? closeAction, Action? cancelAction)
    {
        if (character.Character is { } member)
            AlertController.Ask(CrewTolls.Teach(My.Place.Facilities.HasCopies), "Level Up".Translate(),
                "Raise {0} to level {1}?".Translate(member.CharacterName, member.Level + 1),
                () => Raise(character, member, closeAction, cancelAction), cancelAction);
    }

    private void Raise(CharacterEntity character, OvCharacter member, Action? closeAction, Action? cancelAction)
    {
        int cost = LevelUpCost(member);
        int missing = cost - My.Ship.TotalGas;
        if (missing <= 0)
        {
            StartCharacterUpgrade(character, closeAction, null);
            TutorialManager.Instance.StepComplete(TutorialStep.TapCharacterUpgradeButton);
            return;
        }
        OvResourceGroup gas = missing.ToGasObject();
        OvResourceGroup price = Prices.GetRidudivRequiredToPurchaseResources(gas).ToRidudivObject();
        AlertController.ShowMissingResourceOptionPanel("Not enough resources".Translate(), gas, price, () =>
        {
            if (!RidudivExchange.CanPay(price)) cancelAction?.Invoke();
            else RidudivExchange.ConvertRidudivToResource(gas, price,
                this.WhileHere(bought => StartCharacterUpgrade(character, closeAction, bought.Error)));
        }, cancelAction);
    }

    public void StartCharacterUpgrade(CharacterEntity character, Action? closeAction, OvServerMessage? error)
    {
        if (error != null)
        {
            AlertController.ShowError(error.Message, closeAction);
            return;
        }
        OvCharacter member = character.Character!;
        rising.Add(member.CharacterId);
        // The second half of a double click would pay for another level, whose price nobody has read.
        Stage.Pointer.SpendClick();
        CharacterManager.Instance.UpgradeCharacter(member, ended =>
        {
            rising.Remove(member.CharacterId);
            CharacterUpgradeComplete(character, ended, closeAction);
        });
    }

    /// <summary>The server hasn't answered yet, so nobody knows the price of the level after this one.</summary>
    public bool IsRising(OvCharacter member) => rising.Contains(member.CharacterId);

    public void CharacterUpgradeComplete(CharacterEntity character, Outcome ended, Action? endAction)
    {
        if (!ended.Succeeded)
        {
            AlertController.ShowError(ended.Message, endAction);
            return;
        }
        // Members in the inventory have no place to celebrate.
        if (character is CharacterMainEntity risen) PlayCharacterLevelUpAnimation(risen);
        endAction?.Invoke();
        Display.selectionBlocker.Active = false;
    }

    public void PlayCharacterLevelUpAnimation(CharacterMainEntity character)
    {
        const float JumpsFor = 3.5f;
        if (character.Figure is not { } figure) return;
        figure.RunLevelUpEffect();
        figure.PlayBounceAnimation();
        SoundManager.Instance.PlaySoundAt("levelUp.ogg", figure.Box.WorldPosition);
        SharedManager.Instance.DelayAction(() => character.Figure?.SetControlState(true), JumpsFor);
    }

    /// <summary>Somebody has retired: their figure leaves the ship.</summary>
    public void RemoveCrew(OvCharacter member)
    {
        if (Home?.playerShipEntity?.GetCharacterEntityByCharacterId(member.CharacterId) is not { } figure) return;
        Flights.Instance?.EjectCrew(figure);
        CrewQuarters.Dismiss(figure);
        figure.Object?.Destroy();
    }

    /// <summary>The profile of whoever is chosen.</summary>
    public void OpenCharacterProfileMenu()
    {
        if (Display.selectedCharacter is not { } member) return;
        CharacterMenuPanel.Open(member);
        Display.Deselect();
    }

    /// <summary>Opens the gym for a member who stands there.</summary>
    public void OpenGymMenu()
    {
        if (Display.selectedCharacter is not { CurrentRoom.RoomDesign.RoomType: RoomType.Training } member) return;
        GymMenuPanel.Open(member);
        Display.Deselect();
    }

    /// <summary>Chooses a training, or looks at how it goes.</summary>
    public void SelectionTrainingButtonClicked()
    {
        if (EntityPicture.Of<CharacterMainEntity>(Display.selectedObject) is not { Character: { } record } member) return;
        if (record.TrainingDesignId == 0) OpenGymMenu();
        else OpenTrainingResultsMenu(member, TrainingEndKind.Finished);
    }

    /// <summary>
    /// The end of a training or of a merge comes sooner, for ridudiv.
    /// The last minutes are free, and trainings can use the boost gauge.
    /// </summary>
    public void RushCharacterClicked()
    {
        if (EntityPicture.Of<CharacterMainEntity>(Display.selectedObject) is not { Character: { } record } member) return;
        Display.selectedCharacter = member;
        bool isMerging = !record.IsAvailable;
        if (!isMerging && member.CurrentRoom?.Room?.RoomType != RoomType.Training) return;
        double Left() => ((isMerging ? record.AvailableDate : record.TrainingEndDate) - My.Now).TotalSeconds;
        if (!isMerging && BoostGaugeUI.ReadyFor(Left()) is { } gauge)
            gauge.Offer("Rush", "Speed up crew training by {0}?", Left, () => RushCharacterTrainingBoostGauge(member));
        else new RushOffer(Left, price =>
            (isMerging ? "Speed up crew prestige merge for {0} Ridudiv?" : "Speed up crew training for {0} Ridudiv?")
                .Translate(price.quantity)).Ask("Rush".Translate(), price =>
                {
                    if (isMerging) RushCharacterMerge(member, price);
                    else RushCharacterTraining(member, price);
                });
    }

    /// <summary>A player who is away hears of the training's end.</summary>
    internal static void RemindOfTraining(OvCharacter member) => Remind(NotificationType.Training, member.CharacterId,
        "Crew Training Complete", "Training for {0} is now complete.".Translate(member.CharacterName),
        (member.TrainingEndDate - My.Now).TotalSeconds);

    public void OpenTrainingResultsMenu(CharacterMainEntity member, TrainingEndKind kind,
        (OvCharacter Before, OvCharacter After)? known = null)
    {
        OvCharacter record = member.Character!;
        TrainingDesign? training = TrainingManager.Instance.GetTrainingDesignById((known?.Before ?? record).TrainingDesignId);
        TrainingResultsMenuPanel.Open(new TrainingEnd(record, training, kind) { Known = known });
        Display.PutEverythingDown();
    }

    private void EndTraining(CharacterMainEntity member, TrainingEndKind kind, (OvCharacter Before, OvCharacter After)? known = null)
    {
        Display.selectionBlocker.Active = false;
        OpenTrainingResultsMenu(member, kind, known);
    }

    /// <summary>The panel with the results ends the training.</summary>
    private void RushCharacterTraining(CharacterMainEntity member, OvResourceGroup price)
    {
        if (!RidudivExchange.CanPay(price)) return;
        My.Purse.Ridudiv -= price.quantity;
        EndTraining(member, TrainingEndKind.Rushed);
    }

    private void RushCharacterTrainingBoostGauge(CharacterMainEntity member)
    {
        OvCharacter before = member.Character!.DeepCopy();
        TrainingManager.Instance.RushTrainingBoostGauge(member.Id, this.WaitForAnswer<OvCharacter>(ended =>
        {
            if (ended.Value is not { } trained)
            {
                AlertController.ShowFailure(ended);
                return;
            }
            if (trained.TrainingDesignId == 0)
            {
                EndTraining(member, TrainingEndKind.Boosted, (before, TrainingEnd.Trained(before, trained)));
                return;
            }
            Display.PutEverythingDown();
            RemindOfTraining(trained);
        }));
    }

    private void RushCharacterMerge(CharacterMainEntity member, OvResourceGroup price)
    {
        if (!RidudivExchange.CanPay(price)) return;
        CharacterManager.Instance.SpeedUpMerge(member.Id, this.WaitForAnswer(ended =>
        {
            AlertController.ShowFailure(ended);
            if (ended.Succeeded) Display.Deselect();
        }));
    }
}
