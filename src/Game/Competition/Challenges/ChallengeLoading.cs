using System.Collections;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Net.Transport.Realtime;

namespace Orvane.Game.Competition.Challenges;

/// <summary>Both sides fetch what their battle shows, and see how far the other one is. The battle begins when both are ready.</summary>
public sealed class ChallengeLoading : Component
{
    private const int SecondsToLoad = 60, SecondsBetweenReports = 5, DownloadsAtOnce = 10, Loaded = 100, Step = 10;
    private const float SlideSeconds = 0.5f;

    private Image player1Icon = null!, player2Icon = null!, player1ProgressSlider = null!, player2ProgressSlider = null!;
    private Routine? wait, updateChallengeRoutine;
    private OvBattle? match;
    private Action begin = null!;
    private Action<string> giveUp = null!, fail = null!;

    /// <summary>How far both sides are, in percent. It never goes down.</summary>
    private int attackerProgress, defenderProgress;

    /// <summary>The server knows the battle, so it counts.</summary>
    public bool isReady { get; private set; }

    /// <param name="begin">Runs when both sides are ready.</param>
    /// <param name="giveUp">Gets the reason when they never are.</param>
    /// <param name="fail">Gets the reason when there is no battle any more.</param>
    public void InitializeMatch(OvBattle battle, Action begin, Action<string> giveUp, Action<string> fail)
    {
        match = battle;
        this.begin = begin;
        this.giveUp = giveUp;
        this.fail = fail;
        SoundManager.Instance.PlaySound("found.ogg");
        PusherManager.Instance.SubscribeToChannel(PusherChannelType.Battle, "message", $"{battle.BattleId}");
        attackerProgress = defenderProgress = 0;
        player1ProgressSlider.FillAmount = player2ProgressSlider.FillAmount = 0;
        player1Icon.SetPicture(My.User.IconSprite);
        player2Icon.SetPicture(BattleLoading.OpponentOf(battle).Captain?.IconSprite);
        Object.Active = true;
        wait = Object.After(SecondsToLoad, () => this.giveUp($"{"Session timed out.".Translate()} {"Please try again.".Translate()}"));
        DownloadAssetFiles(battle);
    }

    /// <summary>The attacker's side comes first; the second number of each is how much it has.</summary>
    public void MatchProgressUpdate(string sides)
    {
        if (sides.Split('|') is not [var attacker, var defender, ..] || match is not { } battle
            || Math.Min(attackerProgress, defenderProgress) >= Loaded) return;
        attackerProgress = Math.Max(attackerProgress, PercentOf(attacker));
        defenderProgress = Math.Max(defenderProgress, PercentOf(defender));
        bool attacks = battle.AttackingUserId == My.User.Id;
        Slide(player1ProgressSlider, attacks ? attackerProgress : defenderProgress);
        Slide(player2ProgressSlider, attacks ? defenderProgress : attackerProgress);
        if (Math.Min(attackerProgress, defenderProgress) < Loaded) return;
        isReady = true;
        wait?.Stop();
        updateChallengeRoutine?.Stop();
        wait = Object.After(SlideSeconds, begin);
    }

    /// <summary>Replies that are still on their way aren't heard.</summary>
    public void Close()
    {
        if (match != null) PusherManager.Instance.UnsubscribeFromChannel(PusherChannelType.Battle);
        match = null;
        isReady = false;
        wait?.Stop();
        updateChallengeRoutine?.Stop();
    }

    /// <summary>A file that can't be had holds nobody up: the battle asks for it again.</summary>
    private void DownloadAssetFiles(OvBattle battle)
    {
        Stack<OvFile> missing = new(BattleFiles.Of(battle).Select(FileManager.Instance.GetFileById).OfType<OvFile>()
            .Where(static file => !FileManager.Instance.DoesFileExist(file)));
        int required = missing.Count;
        if (required == 0)
        {
            updateChallengeRoutine = Run(UpdateChallengeRoutine(battle));
            return;
        }
        HashSet<int> fetched = [];
        AssetFileManager.Instance.downloadAssets(missing, file =>
        {
            if (IsDestroyed || match != battle || file.Percent < Loaded || !fetched.Add(file.FileId)) return;
            if (fetched.Count == required) updateChallengeRoutine = Run(UpdateChallengeRoutine(battle));
            else if (NewsOf(fetched.Count, required) is { } percent)
                ChallengeManager.Instance.UpdateChallengeLoading(battle.BattleId, percent, null);
        }, 0, DownloadsAtOnce);
    }

    /// <summary>How far a side is, in percent, if this file has brought it into another tenth.</summary>
    public static int? NewsOf(int fetched, int required)
    {
        int percent = fetched * Loaded / required, before = (fetched - 1) * Loaded / required;
        return percent / Step > before / Step ? percent : null;
    }

    /// <summary>Says so until both are known to be ready. A game that doesn't listen yet would miss the answer.</summary>
    private IEnumerator UpdateChallengeRoutine(OvBattle battle)
    {
        while (!PusherManager.Instance.IsSubscribed($"battle-{battle.BattleId}")) yield return null;
        // Without another captain it counts from here on, however long it takes.
        if (!battle.IsLive)
        {
            isReady = true;
            wait?.Stop();
        }
        while (true)
        {
            ChallengeManager.Instance.UpdateChallengeLoading(battle.BattleId, Loaded, this.WhileHere(ended =>
            {
                if (match == battle && ended.Error is { } error) fail(error.Message);
            }));
            yield return Yielders.Get(SecondsBetweenReports);
        }
    }

    private void Slide(Image bar, int percent) =>
        Stage.Tweens.Value(bar.Object, bar.FillAmount, (float)percent / Loaded, SlideSeconds, share => bar.FillAmount = share);

    private static int PercentOf(string side) => side.Split(':') is [_, var percent, ..] ? percent.ToNumber() : 0;
}
