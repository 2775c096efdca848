using System.Runtime.CompilerServices;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Battle.Service;

/// <summary>Accepts battles: from then on they count.</summary>
public sealed partial class BattleManager
{
    internal const string TakenAlongKey = "ItemForNextBattle";

    /// <summary>
    /// What the player takes along into the next battle, if it is still there. They were promised that, so it also holds tomorrow.
    /// </summary>
    public OvItem? selectedBattleItem
    {
        get => Stage.Platform.Prefs.GetInt(TakenAlongKey) is not 0 and var id
            && My.Ship.GetItemByItemId(id) is { QuantityAvailable: > 0 } item ? item : null;
        set
        {
            int id = value?.ItemId ?? 0;
            if (id == Stage.Platform.Prefs.GetInt(TakenAlongKey)) return;
            Stage.Platform.Prefs.Set(TakenAlongKey, id);
            PlayerPrefsHelper.Save();
        }
    }

    /// <summary>Begins the battle that was offered, with an item's design or 0.</summary>
    public void AcceptBattle(Action<Outcome>? del, int battleId, int itemDesignId) =>
        Begin(Request.Post("/BattleService/AcceptBattle4").With("battleId", battleId).With("itemDesignId", itemDesignId).Signed(ByBattle),
            del);

    /// <summary>Finds an opponent and begins at once.</summary>
    public void CreateAndAcceptBattle(int clientHp, int itemDesignId, Action<Outcome>? del) => Begin(
        Request.Post("/BattleService/CreateAndAcceptBattle3").With("clientHp", clientHp).Signed(ByTime).With("itemDesignId", itemDesignId)
            .Secure(), del);

    private void Begin(Request request, Action<Outcome>? done, [CallerMemberName] string name = "") => Send(request, ended =>
    {
        if (ended.Succeeded && currentBattle is { } battle) OvsDebug.Log($"Battle {battle.BattleId} now starting");
        done?.Invoke(ended.Succeeded ? FaultOf(currentBattle) : ended);
    }, reply =>
    {
        // An offer that is refused is still to be turned down, and takes nothing along.
        if (reply.IsRefused) return;
        TakeBattle(reply);
        if (currentBattle != null) selectedBattleItem = null;
    }, name);

    /// <summary>Why the battle can't be fought, for the player; null when it can.</summary>
    private static OvServerMessage? FaultOf(OvBattle? battle)
    {
        if (battle == null)
            return new("XML Parse Error. Please check your Internet connection.".Translate(), ErrorCode.CriticalError);
        if (BattleFaults.Of(battle) is not { } fault) return null;
        OvsDebug.LogError($"Battle {battle.BattleId} can't be fought. {fault}");
        return new("An error has occurred. Please try again later.".Translate(), ErrorCode.CriticalError);
    }
}
