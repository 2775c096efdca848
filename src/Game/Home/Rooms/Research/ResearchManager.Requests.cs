namespace Orvane.Game.Home.Rooms.Research;

/// <summary>What the player asks of the server for their research. The end of one is applied by whoever asked for it.</summary>
public sealed partial class ResearchManager
{
    private static OvUser User => UserManager.Instance.user;

    public void StartResearch(int researchDesignId, DateTime researchStartDate, Action<OvServerMessage?, OvResearch?>? endAction)
    {
        OvResearch? begun = null;
        Ask(Request.Post("/ResearchService/AddResearch").With("researchDesignId", researchDesignId).With("researchStartDate", researchStartDate).Authorised(),
            reply => reply.Each("Research", xml => begun = ParseResearch(xml)), (_, error) => endAction?.Invoke(error, begun), "AddResearch");
    }

    /// <summary>The record stays until the asker removes it.</summary>
    public void CancelResearch(int researchId, Action<OvServerMessage?>? endAction) =>
        Send(Request.Post("/ResearchService/CancelResearch").With("researchId", researchId).Authorised(), reply =>
        {
            reply.Each<OvUser>(User.MapAllDataFromUser);
            TakeItems(reply);
        }, endAction);

    public void RushResearch(int researchId, OvsTypedActionCompletionHandler<OvServerMessage>? endAction) =>
        Send(Request.Post("/ResearchService/SpeedUpResearchUsingCredits").With("researchId", researchId).Authorised(), reply =>
        {
            reply.Each<OvUser>(static user => User.Credits = user.Credits);
            TakeItems(reply);
            reply.Each<OvResearch>(AddObjectToResearchDict);
        }, endAction);

    public void RushResearchBoostGauge(int researchId, OvsTypedActionCompletionHandler<OvServerMessage>? endAction) =>
        Send(Request.Post("/ResearchService/SpeedUpResearchUsingBoostGauge").With("researchId", researchId).Timed().Authorised(), reply =>
        {
            reply.Each<OvUser>(User.MapBoostDataFromUser);
            TakeItems(reply);
            reply.Each<OvResearch>(AddObjectToResearchDict);
        }, endAction, "SpeedUpResearchUsingBoostGauge");

    private static void TakeItems(Reply reply) => reply.Each<OvMainItem>(static item => ShipManager.Instance.PlayerShip.AddItemToShip(item));
}
