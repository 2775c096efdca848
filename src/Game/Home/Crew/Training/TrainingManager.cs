using System.Runtime.CompilerServices;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Crew.Training;

/// <summary>All trainings, and the requests by which crew members train.</summary>
public sealed partial class TrainingManager : DesignManager<TrainingManager>
{
    private readonly DesignTable<TrainingDesign> designs;

    public TrainingManager()
    {
        designs = Table("TrainingDesigns", TrainingDesignContainer.LoadFromText, all => all.TrainingDesignContainer,
            design => design.TrainingDesignId);
        designs.Changed = () => designs.Rows.Sort(static (one, other) =>
            (one.Duration, one.TrainingDesignId).CompareTo((other.Duration, other.TrainingDesignId)));
    }

    /// <summary>All trainings, the shortest first.</summary>
    public List<TrainingDesign> GetTrainingDesignList() => [.. designs.Rows];

    public TrainingDesign? GetTrainingDesignById(int trainingDesignId) => designs.Find(trainingDesignId);

    /// <summary>The best improvement of a training that the player has researched; the training itself without one.</summary>
    public TrainingDesign GetTopAvailableTrainingDesign(TrainingDesign trainingDesign) => Chains.From(trainingDesign, last =>
        GetTrainingDesignList()
            .Find(next =>
                next.RequiredTrainingDesignId == last.TrainingDesignId
                && ResearchManager.Instance.HasCompletedResearch(next.RequiredResearchDesignId))).Last();

    public void AddTraining(int trainingDesignId, int characterId, string trainingStartDate, Action<Outcome<OvCharacter>>? endAction) =>
        SendForMember(Request.Post("/TrainingService/AddTraining").With("trainingDesignId", trainingDesignId)
            .With("characterId", characterId)
            .With("trainingStartDate", trainingStartDate).Authorized(), endAction);

    /// <summary>How far somebody has come who still trains.</summary>
    public void GetTrainingUpdate(int characterId, Action<Outcome<OvCharacter>>? del) =>
        SendForMember(About("/TrainingService/GetTrainingUpdate", characterId).Authorized(), del,
            static member => member.UpdateStatsWithTrainingData());

    public void FinishTraining(int characterId, Action<Outcome<OvCharacter>>? del) =>
        SendForMember(About("/TrainingService/FinishTraining", characterId).Authorized(), del);

    public void CancelTraining(int characterId, Action<Outcome<OvCharacter>>? del) =>
        SendForMember(About("/TrainingService/CancelTraining", characterId).Authorized(), del);

    public void RushTraining(int characterId, string finishDate, Action<Outcome<OvCharacter>>? del) =>
        SendForMember(About("/TrainingService/SpeedUpTrainingUsingCredits", characterId).With("finishDate", finishDate).Authorized(), del);

    public void RushTrainingBoostGauge(int characterId, Action<Outcome<OvCharacter>>? del) =>
        SendForMember(About("/TrainingService/SpeedUpTrainingUsingBoostGauge", characterId).Timed().Authorized(), del,
            name: "SpeedUpTrainingUsingBoostGauge");

    private static Request About(string path, int characterId) => Request.Post(path).With("characterId", characterId);

    /// <param name="take">What the answer tells; by default how the member is from now on.</param>
    private void SendForMember(Request request, Action<Outcome<OvCharacter>>? endAction, Action<OvCharacter>? take = null,
        [CallerMemberName] string name = "") =>
        Send(request, endAction, reply =>
        {
            OvMainCharacter? member = reply.Find<OvMainCharacter>();
            member?.InitializeCharacter();
            if (member != null) (take ?? Keep)(member);
            return member;
        }, name);

    /// <summary>The record waits while more is asked about them. Until then a click would begin or end the lesson once more.</summary>
    private static void Keep(OvCharacter told) => My.ShipIfAny?.GetCharacterbyCharacterId(told.CharacterId)?.MapTrainingData(told);
}
