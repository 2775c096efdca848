using System.Collections;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Home.Crew.Training;

/// <summary>What somebody in a gym can learn there, for how much, and who they would be afterwards.</summary>
public sealed partial class GymMenuPanel : MenuPanel<CharacterEntity>
{
    private const float ViewSeconds = 5, FadeSeconds = 0.5f;
    public Image characterPortrait = null!, trainingBar = null!, selectedItemImage = null!, confirmTrainingCostIcon = null!;
    public Text trainingText = null!, selectedItemNameText = null!, selectedItemDescriptionText = null!, roomText = null!,
        trainingTimeText = null!, confirmTrainingCostText = null!;
    public SceneObject statsPanel = null!, trainingTimeIcon = null!;
    public ScrollList itemsList = null!;
    public TrainingResultsPanel gains = null!;
    public Button confirmTrainingButton = null!;

    private TrainingDesign? currentTrainingDesignSelection;
    private bool showingTrainedStats;

    protected override CharacterEntity Sample
    {
        get
        {
            ShipEntity ship = MainSceneController.Instance!.playerShipEntity!;
            CharacterEntity member = ship.characterEntities[0];
            member.CurrentRoom = ship.roomEntities.Find(static room => room.RoomDesign?.RoomType == RoomType.Training)
                ?? member.CurrentRoom;
            return member;
        }
    }

    private OvCharacter Member => Subject.Character!;

    private RoomPrice Price =>
        currentTrainingDesignSelection == null
            ? default : RoomPrice.OfGrowth(currentTrainingDesignSelection.MineralCost, currentTrainingDesignSelection.GasCost);

    public override void ShowMenu()
    {
        if (Subject.CurrentRoom?.RoomDesign is not { RoomType: RoomType.Training })
        {
            Leave();
            return;
        }
        titleText!.Value = Member.CharacterName;
        characterPortrait.SetPicture(Member.ProfileSprite);
        ShowStats();
        UpdateGymList();
        Run(StatsPanelAnimation());
        base.ShowMenu();
    }

    /// <summary>Lists the best training of each kind that this gym can teach.</summary>
    public void UpdateGymList()
    {
        TrainingManager trainings = TrainingManager.Instance;
        TrainingDesign[] offered = Subject.CurrentRoom?.RoomDesign is not { } gym ? []
            : [.. trainings.GetTrainingDesignList()
                .Where(design => design.RequiredTrainingDesignId == 0 && gym.Teaches(design, ResearchManager.Instance.GetAllResearches()))
                .Select(trainings.GetTopAvailableTrainingDesign)];
        itemsList.Show(offered, SelectGymItem);
        if (offered.Length > 0) SelectGymItem(offered[0]);
        else confirmTrainingButton.Interactable = false;
    }

    public void SelectGymItem(TrainingDesign design)
    {
        SoundManager.Click();
        currentTrainingDesignSelection = design;
        itemsList.Chosen = design;
        selectedItemImage.SetPicture(design.Sprite);
        selectedItemNameText.Value = design.TrainingName;
        selectedItemDescriptionText.Value = design.TrainingDescription;
        bool canLearn = Member.CanLearn(design);
        confirmTrainingButton.Interactable = canLearn;
        trainingTimeIcon.Active = canLearn && design.Duration > 0;
        trainingTimeText.Object.Active = !canLearn || design.Duration > 0;
        trainingTimeText.Value = canLearn ? SharedManager.Instance.ConvertTimeToString(design.Duration) : "Fully trained".Translate();
        int left = Member.TrainingLeft;
        gains.ShowTrainingResultsPanel(design, left);
        roomText.Value = left > 0 ? "Teaches up to {0:# point|# points}. There is room for {1}.".Translate(Math.Min(design.HighestGain, left), left)
            + TellNextStep(design) : "";
        OvResourceGroup? cost = Price.Main;
        confirmTrainingCostIcon.ShowAny(cost?.GetSpriteForReward());
        confirmTrainingCostText.Value = cost == null ? "FREE".Translate() : cost.quantity.ToAmountString();
        confirmTrainingCostText.Color = PriceColor.Of(Price.IsAtHand);
        ShowStats();
    }

    public void ConfirmTraining()
    {
        if (currentTrainingDesignSelection is not { } chosen) return;
        AlertController.Ask(CrewTolls.Teach(My.Place.Facilities.HasCopies), chosen.TrainingName,
            "Do you want to start this training?".Translate(), () => Price.Raise(this, () => BeginTraining(chosen)));
    }

    /// <summary>Whoever leaves the gym before there is an answer has paid, and trains.</summary>
    private void BeginTraining(TrainingDesign chosen)
    {
        TrainingManager.Instance.AddTraining(chosen.TrainingDesignId, Member.CharacterId, $"{My.Now:s}",
            AlertController.WaitThen<OvCharacter>(trainee =>
            {
                CrewGrowing.RemindOfTraining(trainee);
                if (this.Exists()) CloseMenu();
            }));
    }

    /// <summary>Shows in turn who the member is, and who they would be.</summary>
    private IEnumerator StatsPanelAnimation()
    {
        while (true)
        {
            yield return Yielders.Get(ViewSeconds);
            statsPanel.Fade(0, FadeSeconds);
            showingTrainedStats = !showingTrainedStats;
            yield return Yielders.Get(FadeSeconds);
            ShowStats();
            statsPanel.Fade(1, FadeSeconds);
        }
    }
}
