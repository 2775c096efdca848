using Orvane.Game.Entities.Crew;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Headless;
using Orvane.Model.Records.Crew;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Home.Crew;

public sealed class CrewMenuTests
{
    private readonly HomeVisit visit = new(shipLevel: 3);

    private Bench Game => visit.Game;

    [Fact]
    public void A_tap_on_somebody_opens_their_profile_where_they_rise_a_level()
    {
        CharacterMainEntity figure = Figures.First(member => member.CurrentRoom?.RoomDesign?.RoomType == RoomType.Engine);
        OvMainCharacter stored = visit.Player.Get<OvMainCharacter>(figure.OvMainCharacter!.CharacterId);
        (stored.Level, stored.Xp) = (3, CrewLevels.ExperienceFor(4, Rarity.Common));
        visit.Player.Save(stored);
        visit.Ask(() => (figure.OvMainCharacter.Level, figure.OvMainCharacter.Xp) = (3, stored.Xp));
        figure.container!.Name = "somebody";
        Press("somebody");
        Assert.Equal((stored.CharacterName, "50"), (Game.TextOf("nameText"), Game.TextOf("levelUpText")));
        Press("levelUpButton");
        Assert.Equal((4, 4), (figure.OvMainCharacter.Level, visit.Player.Get<OvMainCharacter>(stored.CharacterId).Level));
        Assert.DoesNotContain(Game.Log, line => line.Level > LogLevel.Info);
    }

    private IEnumerable<CharacterMainEntity> Figures => visit.Home.playerShipEntity!.characterEntities.OfType<CharacterMainEntity>();

    private void Press(params string[] buttons)
    {
        foreach (string button in buttons)
        {
            Game.Click(button);
            Game.Run(0.6f);
        }
    }
}
