using System.Runtime.CompilerServices;

namespace Orvane.Game.Battle.Service;

/// <summary>
/// Battles that have been fought: to be watched, gone on with, or checked. Whoever has left the search meanwhile hears nothing.
/// </summary>
public sealed partial class BattleManager
{
    /// <summary>Gets one battle to be watched, or one that is still open to be fought.</summary>
    public void GetBattle(int battleId, Action<Outcome>? del, bool getLiveAI = false)
    {
        string path = getLiveAI ? "/BattleService/GetLiveAIBattle" : Plan.isChinaLeague ? "/WebApi/BattleService/GetBattle"
            : "/BattleService/GetBattle2";
        Fetch(Request.Get(path).With("battleId", battleId), del, !getLiveAI, ErrorCode.NoError);
    }

    /// <summary>
    /// Gets the next battle to be checked. A ship that is missing has a code of its own, so that the battle can be reported.
    /// </summary>
    public void GetUnsyncBattle(Action<Outcome>? del) =>
        Fetch(Request.Get("/BattleService/GetUnsyncBattle").Secure(), del, isReplay: true, ErrorCode.RecaptchaFailed);

    public void SetUnsyncBattle(OvBattle unsyncBattle, bool isReplay)
    {
        unsyncBattle.isReplay = isReplay;
        SetTimeLimit(unsyncBattle);
        currentBattle = unsyncBattle;
    }

    private void Fetch(Request request, Action<Outcome>? done, bool isReplay, ErrorCode shipMissing, [CallerMemberName] string name = "")
    {
        int begun = Creations;
        bool isDropped = false;
        Send(request.Authorized(), ended =>
        {
            if (isDropped) return;
            if (ended.Succeeded && (currentBattle == null || !HasShips(currentBattle)))
                ended = new OvServerMessage("An error has occurred. Please try again later.".Translate(),
                    currentBattle == null ? ErrorCode.NoError : shipMissing);
            done?.Invoke(ended);
        }, reply =>
        {
            isDropped = begun != Creations;
            if (!isDropped) TakeBattle(reply, isReplay);
        }, name);
    }
}
