using Orvane.Game.Engine.Menus;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Training;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Headless;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Home.Crew.Training;

public sealed class LateAnswerTests
{
    private const int CarryTheAnchor = 1;

    /// <summary>Or a click on the same pupil ends the lesson once more.</summary>
    [Fact]
    public void A_lesson_is_over_with_its_results_though_the_answer_to_something_else_is_late()
    {
        using RestartingServer server = new();
        int id = 0;
        HomeVisit visit = new(server: server, prepare: player =>
        {
            OvMainCharacter pupil = player.All<OvMainCharacter>()[1];
            pupil.RoomId = player.See(own => own.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Training).RoomId);
            (pupil.TrainingDesignId, pupil.TrainingEndDate) = (CarryTheAnchor, player.Now);
            id = player.Save(pupil).CharacterId;
        });
        CharacterEntity member = visit.Home.playerShipEntity!.characterEntities.Find(crew => crew.Character!.CharacterId == id)!;
        bool isLate = true;
        server.Holds = path => path.EndsWith("/MarkCharactersNotNew", StringComparison.Ordinal) ? () => Volatile.Read(ref isLate) : null;
        visit.Do(() =>
        {
            TrainingResultsMenuPanel.Open(new TrainingEnd(member.Character!, member.Character!.TrainingDesign, TrainingEndKind.Finished));
            CharacterManager.Instance.MarkCharactersNotNew(null);
        });
        visit.Game.Run(2);
        Assert.Equal((0, 0), (visit.Player.Get<OvMainCharacter>(id).TrainingDesignId, member.Character!.TrainingDesignId));
        Volatile.Write(ref isLate, false);
    }
}
