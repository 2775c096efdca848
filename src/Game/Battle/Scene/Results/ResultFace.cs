namespace Orvane.Game.Battle.Scene.Results;

/// <summary>How an end looks and sounds.</summary>
/// <param name="IsGain">The panel with the rewards; the other one tells the losses.</param>
/// <param name="Banner">The banner's sprite.</param>
/// <param name="Word">What stands on it.</param>
/// <param name="Music">With null the battle's music goes on, and nothing bursts.</param>
/// <param name="Sound">The first that is heard of it.</param>
public sealed record ResultFace(bool IsGain, string Banner, string Word, string? Music = null, string Sound = "menuOpen.ogg")
{
    private const string League = "Assets/Resources_AA/ChinaResources/UI/league/leagueresult/";

    private static readonly ResultFace victory = new(IsGain: true, "victory", "Victory", "Win", "Victory.ogg"),
        defeat = new(IsGain: false, "defeat", "Defeat", "Loose", "interface/defeat"), timeout = new(IsGain: false, "timeout", "Time is up"),
        escape = new(IsGain: false, "escape", "Escaped");

    public static ResultFace Of(OutcomeType outcome, OvBattle battle, bool isDefender)
    {
        bool isWon = outcome == (isDefender ? OutcomeType.DefenderWon : OutcomeType.AttackerWon);
        ResultFace usual = outcome switch
        {
            OutcomeType.Draw => timeout,
            OutcomeType.AttackerRetreated => escape,
            _ => isWon ? victory : defeat,
        };
        // Whatever was shot off the other ship counts there, even in a defeat.
        if (battle.LeagueType == LeagueType.Legendary) return usual with { IsGain = true, Music = isWon ? usual.Music : null };
        return battle.BattleType != BattleType.NewLeague || usual == escape ? usual
            : usual with { Banner = League + (usual == timeout ? "draw.png" : isWon ? "winimg.png" : "lose.png") };
    }
}
