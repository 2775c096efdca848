using Orvane.Game.Adventure;
using Orvane.Game.Adventure.Story;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Tests.Galaxy;

namespace Orvane.Game.Tests.Adventure;

/// <summary>Somebody who reads missions: taps until something can be chosen, and takes one way after the other.</summary>
internal sealed class MissionVisit
{
    private const int LongestStory = 80;
    private const float Moment = 0.7f, Step = 0.35f;

    /// <summary>What leads out of a story that has come to its end.</summary>
    private static readonly string[] onwards =
        ["AlertPanel(Clone)/button", "gameOverButton", "continueButton", "storyTapButton", "matchmakingStartBattleButton"];

    private readonly Player player;
    private readonly Bench game;

    public MissionVisit(Player player)
    {
        this.player = player;
        game = player.PlayAboard();
    }

    /// <summary>Where each way ends: the scene of a fight, or home.</summary>
    public List<(string Way, string Scene)> WalkAllWays(MissionDesign mission)
    {
        List<(string, string)> ends = [];
        Stack<int[]> left = new([[]]);
        OvUser ready = Prepare(mission);
        while (left.TryPop(out int[]? choices))
        {
            Begin(mission, ready);
            List<int> made = [];
            while (Read() is { Length: > 0 } offered)
            {
                int choice = made.Count < choices.Length ? choices[made.Count] : offered[0];
                if (made.Count >= choices.Length)
                    foreach (int other in offered[1..]) left.Push([.. made, other]);
                made.Add(choice);
                game.Click($"choice-{choice}");
            }
            ends.Add((string.Join('>', made), Leave()));
        }
        return ends;
    }

    /// <summary>The player is where the mission is told, and has done what comes before it.</summary>
    private OvUser Prepare(MissionDesign mission)
    {
        if (mission.StarSystemId != 0)
        {
            player.Rest(mission.StarSystemId);
            player.Know(mission.StarSystemId);
        }
        OvUser user = player.Get<OvUser>();
        user.CompletedMissionDesignIds = player.See(known =>
        {
            List<int> before = [];
            for (int id = mission.RequiredMissionDesignId; id != 0; id = known.World.Find<MissionDesign>(id)?.RequiredMissionDesignId ?? 0)
                before.Add(id);
            return before;
        });
        user.CompletedMissionEventIds = [];
        user.DailyMissionsAttemptedString = "";
        user.VipExpiryDate = DateTime.MaxValue.Date; // some are for members
        return user;
    }

    private void Begin(MissionDesign mission, OvUser user)
    {
        player.Save(user);
        int? message = mission.MissionType == MissionDesignType.Surprise
            ? player.Save(new OvMessage
            {
                MessageType = MessageType.Mission,
                ToUserId = player.Id,
                Argument = $"{mission.MissionDesignId}",
            }).MessageId : null;
        game.Do(() =>
        {
            My.User.MapAllDataFromUser(user);
            My.User.CompletedMissionDesignIds = user.CompletedMissionDesignIds;
            My.User.CompletedMissionEventIds = [];
            MissionManager.Instance.completedMissionEventDict.Clear();
            AlertController.ToggleVSTransitionScreen(false);
            StorySceneController.Enter(new ToldMission(mission, message));
        });
        PassFrom(game.Stage.Scenes.Active, 1.5f);
    }

    /// <summary>The choices that the player can take; none at the end of the way.</summary>
    private int[] Read()
    {
        for (int taps = 0; taps < LongestStory; taps++)
        {
            game.Run(Moment);
            // Where nobody answers, the choice itself leads on.
            if (game.Stage.Scenes.Active.Name != nameof(GameSceneName.StoryScene) || game.IsShown("VictoryPanel(Clone)")) return [];
            StorySelection[] choices = [.. game.Stage.FindAll<StorySelection>()];
            Assert.False(choices.Length > 0 && game.Stage.Find<StoryTeller>() is { IsTelling: true },
                "Choices take the taps of whoever listens.");
            if (choices.Length > 0)
                return game.Ask<int[]>(() =>
                    [.. choices.Where(static choice => ExpressionHelper.EvaluateForPlayer(choice.OvMissionEvent.RequirementString))
                        .Select(static choice => choice.OvMissionEvent.MissionEventId)]);
            if (game.IsShown("continueButton")) return [];
            if (game.IsShown("AlertPanel(Clone)"))
                throw new InvalidOperationException($"The story stopped: {game.TextOf("AlertPanel(Clone)/message")}");
            game.Click("storyTapButton");
        }
        throw new InvalidOperationException("The story goes on and on, or nothing can be pressed.");
    }

    /// <summary>Presses on what leads on until the player is in a fight or at home.</summary>
    private string Leave()
    {
        for (int presses = 0; presses < LongestStory; presses++)
        {
            SceneObject scene = game.Stage.Scenes.Active;
            if (scene.Name is not (nameof(GameSceneName.StoryScene) or nameof(GameSceneName.InspectScene))) return scene.Name;
            string? button = Array.Find(onwards, name => game.IsShown(name) && game.IsWithinReach(game.Named(name)));
            if (button != null) game.Click(button);
            PassFrom(scene, Moment);
        }
        throw new InvalidOperationException("There is no way out of the story.");
    }

    /// <summary>Plays on for so long, or until another scene stands.</summary>
    private void PassFrom(SceneObject scene, float seconds)
    {
        for (; seconds > 0 && game.Stage.Scenes.Active == scene; seconds -= Step) game.Run(Step);
    }
}
