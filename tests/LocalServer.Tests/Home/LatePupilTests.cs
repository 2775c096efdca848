using Orvane.Headless;
using Orvane.Model.Records.Crew;

namespace Orvane.ServerTests.Home;

public sealed class LatePupilTests
{
    [Fact]
    public void The_game_hears_what_a_pupil_has_learned_who_left_the_gym()
    {
        const int Anchor = 102;
        Player player = Player.AtHome(shipLevel: 5);
        int pupil = player.All<OvMainCharacter>()[0].CharacterId;
        player.Change<OvMainCharacter>(member =>
        {
            member.TrainingDesignId = Anchor;
            member.TrainingEndDate = player.Now.AddMinutes(10);
        }, pupil);
        player.Clock.Move(TimeSpan.FromHours(1));
        player.Ask("/ResearchService/ListAllResearches");
        Assert.Contains(player.Changes.Elements("Character"), told =>
            (int)told.Attribute("CharacterId")! == pupil && (int)told.Attribute("TrainingDesignId")! == 0);
    }
}
