using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.Tests.Adventure.Missions;

public sealed class MissionsMenuPanelTests
{
    [Fact]
    public void Before_a_fight_captains_read_how_many_have_to_level_up_to_learn_more_and_get_to_the_cheapest()
    {
        Bench game = Player.AtHome(shipLevel: 3).PlayAboard();
        game.ShowPanel("MissionsMenuPanel");
        Assert.False(game.IsShown("learnedOutText"));
        game.Do(static () =>
        {
            int level = 3;
            foreach (OvCharacter member in MainSceneController.Instance!.playerShipEntity!.characterEntities
                .Select(static figure => figure.Character!).Where(static member => member.RoomId != 0).Take(2))
            {
                member.Level = --level;
                member.Xp = member.MaxXP;
            }
        });
        game.Run(0.1f);
        Assert.StartsWith("2 of your crew learn ", game.TextOf("learnedOutText"));
        game.Click("learnedOutButton");
        game.Run(1);
        Assert.True(game.IsShown("levelUpButton"));
        Assert.Equal(1, game.Ask(static () => CharacterMenuPanel.Shown!.Subject.Character!.Level));
    }

    [Fact]
    public void The_hull_is_asked_before_a_challenge_opens()
    {
        Player player = Player.AtHome(shipLevel: 4);
        player.Change<OvShip>(static ship => ship.Hp = 1);
        Bench game = player.PlayAboard();
        game.ShowPanel("MissionsMenuPanel");
        Assert.NotEqual(ChallengeType.GalaxyMap, game.Ask(static () => ChallengeManager.Instance.CurrentChallenge!.ChallengeType));
        game.Click("challengeButton");
        game.Run(1);
        Assert.False(game.IsShown("ChallengeMenuPanel(Clone)"));
        game.Click("OptionPanel(Clone)/okButton");
        game.Run(1);
        Assert.True(game.IsShown("ChallengeMenuPanel(Clone)"));
    }
}
