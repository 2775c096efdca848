using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Crew.Training;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Tests.Home.Crew;

/// <summary>What was asked about somebody is done, though the answer to something else is late.</summary>
public sealed class LateAnswerTests
{
    private const int CarryTheAnchor = 1;

    /// <summary>Or a click on the same pupil ends the lesson once more.</summary>
    [Fact]
    public void A_lesson_is_over_with_its_results()
    {
        (OvCharacter stored, OvCharacter held, _) = AskAbout(static (player, pupil) =>
        {
            pupil.RoomId = player.See(own => own.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Training).RoomId);
            (pupil.TrainingDesignId, pupil.TrainingEndDate) = (CarryTheAnchor, player.Now);
        }, static member =>
            TrainingResultsMenuPanel.Open(new TrainingEnd(member.Character!, member.Character!.TrainingDesign, TrainingEndKind.Finished)));
        Assert.Equal((0, 0), (stored.TrainingDesignId, held.TrainingDesignId));
    }

    /// <summary>Or the tutorial, which goes on then, waits behind it.</summary>
    [Fact]
    public void A_profile_closes_after_the_last_level_that_was_earned()
    {
        (OvCharacter stored, OvCharacter held, Bench game) = AskAbout(
            static (player, pupil) => (pupil.Level, pupil.Xp) =
                (1, player.See(_ => CrewLevels.ExperienceFor(2, pupil.CharacterDesign!.Rarity))),
            static member => CharacterMenuPanel.Open(member)!.UpgradeCharacter());
        Assert.Equal((2, 2, false), (stored.Level, held.Level, game.IsShown("levelUpButton")));
    }

    private static (OvCharacter Stored, OvCharacter Held, Bench Game) AskAbout(
        Action<Player, OvMainCharacter> prepare, Action<CharacterEntity> ask)
    {
        using RestartingServer server = new();
        int id = 0;
        HomeVisit visit = new(server: server, prepare: player =>
        {
            OvMainCharacter pupil = player.All<OvMainCharacter>()[1];
            prepare(player, pupil);
            id = player.Save(pupil).CharacterId;
        });
        CharacterEntity member = visit.Home.playerShipEntity!.characterEntities.Find(crew => crew.Character!.CharacterId == id)!;
        bool isLate = true;
        server.Holds = path => path.EndsWith("/MarkCharactersNotNew", StringComparison.Ordinal) ? () => Volatile.Read(ref isLate) : null;
        visit.Do(() =>
        {
            ask(member);
            CharacterManager.Instance.MarkCharactersNotNew(null);
        });
        visit.Game.Run(2);
        Volatile.Write(ref isLate, false);
        return (visit.Player.Get<OvMainCharacter>(id), member.Character!, visit.Game);
    }
}
