using Orvane.Game.Adventure.Fights;
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Tests.Adventure.Fights;

/// <summary>A fight on foot against beginners, for tests of what comes after it.</summary>
internal static class EasyFight
{
    public const int Stamp = 104, Queue = 10403;

    public static IEnumerable<CharacterAdventureEntity> Crew =>
        AdventureSceneController.Instance!.uiManager.inventoryCharacterScroller.Object.GetAllBelow<CrewAdventureFigure>()
            .Select(static figure => (CharacterAdventureEntity)figure.Member);

    /// <summary>Three of the crew go, and they have learned all there is: on "Auto" they win.</summary>
    public static Bench Begin(Player player)
    {
        foreach (OvMainCharacter member in player.All<OvMainCharacter>())
        {
            member.Level = CrewLevels.Highest;
            player.Save(member);
        }
        Bench game = player.PlayAboard();
        game.GoToGroundBattle(Stamp, Queue);
        game.Run(1);
        game.Do(static () =>
        {
            foreach (CharacterAdventureEntity member in Crew.Take(GroundRules.Places).ToArray())
                AdventureSceneController.Instance!.AddCrewToBattle(member);
        });
        game.Click("startAdventureButton");
        game.Run(2);
        game.ClickThrough("gameSpeedButton");
        return game;
    }
}
