namespace Orvane.Game.Social;

public sealed partial class AllianceManager
{
    public void GetAlliance(int allianceId, Action<Outcome<OvAlliance>>? endAction) =>
        Send(Request.Get("/AllianceService/GetAlliance").With("allianceId", allianceId).Authorized(), endAction,
            static reply => reply.Find<OvAlliance>());
}
