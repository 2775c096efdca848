using Orvane.Game.Adventure.Fights;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Headless;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;

namespace Orvane.Game.Tests.Adventure;

/// <summary>A fight of crew against crew, as its player has it in hand.</summary>
public sealed class GroundSceneTests
{
    private const int Stamp = 104, Queue = 10403, Hat = 1141;

    private readonly Player player = Player.AtHome(shipLevel: 4).ReadyFor(Stamp);

    [Fact]
    public void What_crew_wear_counts_on_the_ground()
    {
        OvMainCharacter member = player.All<OvMainCharacter>().First(static one => one.RoomId != 0);
        member.EquippedItemIds = [player.Save(new OvMainItem { ItemDesignId = Hat, Quantity = 1, ShipId = member.ShipId }).ItemId];
        player.Save(member);
        Bench game = Begin();
        game.Game.Do(() => Assert.Single(Crew.First(one => one.Character!.CharacterId == member.CharacterId).Character!.EquippedItems));
    }

    [Fact]
    public void Whoever_takes_a_target_back_can_still_give_a_command()
    {
        Bench game = Begin();
        game.Game.Do(static () => AdventureSceneController.Instance!.AddCrewToBattle(Crew.First()));
        game.Click("startAdventureButton");
        for (int i = 0; i < 60 && !game.IsShown("attackCommandButton"); i++) game.Run(0.5f);
        game.Click("attackCommandButton");
        game.Click("cancelTargetButton");
        game.Click("autoBattleButton");
        Assert.True(game.IsShown("waitCommandButton"));
    }

    private static IEnumerable<CharacterAdventureEntity> Crew =>
        AdventureSceneController.Instance!.uiManager.inventoryCharacterList.Children.Select(EntityPicture.Of<CharacterAdventureEntity>).OfType<CharacterAdventureEntity>();

    private Bench Begin()
    {
        Bench game = player.PlayAboard();
        game.GoToGroundBattle(Stamp, Queue);
        game.Run(1);
        return game;
    }
}
