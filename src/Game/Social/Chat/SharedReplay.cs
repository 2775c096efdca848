using System.Globalization;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking.Inspection;

namespace Orvane.Game.Social.Chat;

/// <summary>A battle that somebody has sent to their fleet or to a friend.</summary>
internal static class SharedReplay
{
    public static readonly Color Color = Color.Parse("#ffeb04");

    public static void Watch(OvMessage message)
    {
        SoundManager.Click();
        if (!int.TryParse(message.ActivityArgument, CultureInfo.InvariantCulture, out int battle)) return;
        InspectSceneController.Enter(new BattlePlan
        {
            replayId = battle,
            replayViewerUserId = message.UserId,
            WayBack = ChatMenuPanel.WayBack,
        });
    }
}
