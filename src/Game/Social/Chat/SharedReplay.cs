using System.Globalization;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;

namespace Orvane.Game.Social.Chat;

/// <summary>A battle that somebody has sent to their fleet or to a friend.</summary>
internal static class SharedReplay
{
    public static readonly Color Colour = Color.Parse("#ffeb04");

    public static void Watch(OvMessage message)
    {
        SoundManager.Click();
        if (!int.TryParse(message.ActivityArgument, CultureInfo.InvariantCulture, out int battle)) return;
        MatchmakingController.ForgetPlans();
        BattleManager.replayId = battle;
        BattleManager.replayViewerUserId = message.UserId;
        MatchmakingController.EnterInspection();
    }
}
