using System.Runtime.CompilerServices;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Home.Crew.Training;

/// <summary>What the player asks of the server for those who train. They come back as new records; the asker takes what it needs.</summary>
public sealed partial class TrainingManager
{
    public void AddTraining(int trainingDesignId, int characterId, string trainingStartDate, Action<Outcome<OvCharacter>>? endAction) =>
        Ask(Request.Post("/TrainingService/AddTraining").With("trainingDesignId", trainingDesignId).With("characterId", characterId)
            .With("trainingStartDate", trainingStartDate).Authorised(), endAction);

    /// <summary>How far somebody has come who still trains.</summary>
    public void GetTrainingUpdate(int characterId, Action<Outcome<OvCharacter>>? del) =>
        Ask(About("/TrainingService/GetTrainingUpdate", characterId).Authorised(), del,
            static (member, _) => member.UpdateStatsWithTrainingData());

    public void FinishTraining(int characterId, Action<Outcome<OvCharacter>>? del) =>
        Ask(About("/TrainingService/FinishTraining", characterId).Authorised(), del, static (_, reply) => TakeItems(reply));

    public void CancelTraining(int characterId, Action<Outcome<OvCharacter>>? del) =>
        Ask(About("/TrainingService/CancelTraining", characterId).Authorised(), del, static (_, reply) => TakeItems(reply));

    public void RushTraining(int characterId, string finishDate, Action<Outcome<OvCharacter>>? del) =>
        Ask(About("/TrainingService/SpeedUpTrainingUsingCredits", characterId).With("finishDate", finishDate).Authorised(), del);

    public void RushTrainingBoostGauge(int characterId, Action<Outcome<OvCharacter>>? del) =>
        Ask(About("/TrainingService/SpeedUpTrainingUsingBoostGauge", characterId).Timed().Authorised(), del,
            static (_, reply) => reply.Each<OvUser>(UserManager.Instance.user.MapBoostDataFromUser), "SpeedUpTrainingUsingBoostGauge");

    private static Request About(string path, int characterId) => Request.Post(path).With("characterId", characterId);
    private static void TakeItems(Reply reply) =>
        reply.Each<OvMainItem>(static item => ShipManager.Instance.PlayerShip.AddItemToShip(item));

    private void Ask(Request request, Action<Outcome<OvCharacter>>? endAction, Action<OvCharacter, Reply>? take = null,
        [CallerMemberName] string name = "") =>
        Send(request, endAction, reply =>
        {
            OvCharacter? member = null;
            reply.Each("Character", xml => member = CharacterManager.Instance.ParseCharacter<OvMainCharacter>(xml));
            if (member != null) take?.Invoke(member, reply);
            return member;
        }, name);
}
