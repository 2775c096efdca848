using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Training;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Net.Account;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Tests.Home.Scene.Carrying;

namespace Orvane.Game.Tests.Home.Crew.Training;

/// <summary>Somebody in the gym carries the anchor.</summary>
public sealed class TrainingTests
{
    private const int CarryTheAnchor = 1;

    private readonly HomeVisit visit;
    private readonly int id;
    private readonly CharacterEntity member;

    public TrainingTests()
    {
        int chosen = 0;
        visit = new(minerals: 5000, prepare: player =>
        {
            OvMainCharacter somebody = player.See(owner =>
                owner.All<OvMainCharacter>().First(static crew => crew.CharacterDesign is { IsCaptain: false, TrainingCapacity: > 0 }));
            somebody.RoomId = player.See(owner => owner.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Training).RoomId);
            chosen = player.Save(somebody).CharacterId;
        });
        id = chosen;
        member = visit.Home.playerShipEntity!.characterEntities.Find(crew => crew.Character!.CharacterId == id)!;
        visit.Do(() =>
        {
            TrainingManager.Instance.AddTraining(CarryTheAnchor, id, "", begun =>
            {
                Assert.Null(begun.Error);
                member.Character!.MapTrainingData(begun.Value);
                My.Ship.TotalMinerals -= Lesson.MineralCost;
            });
        });
        visit.Game.Settle();
    }

    private static TrainingDesign Lesson => TrainingManager.Instance.GetTrainingDesignById(CarryTheAnchor)!;
    private OvMainCharacter Stored => visit.Player.Get<OvMainCharacter>(id);
    private int StoredMinerals => visit.Player.All<OvMainItem>().Find(item => item.ItemDesignId == 3)!.Quantity;

    [Theory]
    [InlineData(TrainingEndKind.Finished, 900)]
    [InlineData(TrainingEndKind.Rushed, 100)]
    [InlineData(TrainingEndKind.Canceled, 450)]
    public void However_a_training_ends_the_player_sees_what_the_server_keeps(TrainingEndKind kind, int seconds)
    {
        Assert.Equal(CarryTheAnchor, member.Character!.TrainingDesignId);
        visit.Game.Skip(TimeSpan.FromSeconds(seconds));
        int ridudiv = visit.Ask(() => My.Purse.Ridudiv);
        visit.Do(() => TrainingResultsMenuPanel.Open(new TrainingEnd(member.Character!, Lesson, kind)));
        visit.Game.Run(2);

        Assert.Equal((0, 0), (Stored.TrainingDesignId, member.Character.TrainingDesignId));
        Assert.Equal((Stored.HpImprovement, Stored.StaminaImprovement),
            (member.Character.HpImprovement, member.Character.StaminaImprovement));
        if (kind != TrainingEndKind.Canceled) Assert.InRange(Stored.HpImprovement, 1, 5);
        Assert.Equal($"{Stored.HpImprovement}%", visit.Ask(() => TrainingResultsMenuPanel.Shown!.hpTrainingResult.text.Value));
        Assert.Equal(StoredMinerals, visit.Ask(() => My.Ship.TotalMinerals));
        Assert.Equal(kind == TrainingEndKind.Rushed, visit.Player.Get<OvUser>().Credits < ridudiv);
        visit.Game.Click("closeButton");
        visit.Game.Run(1);
        Assert.Null(visit.Ask(() => TrainingResultsMenuPanel.Shown));
    }

    [Fact]
    public void With_a_room_chosen_a_click_on_a_pupil_whose_lesson_is_over_tells_what_they_have_learned()
    {
        ShipHands hands = new(visit);
        hands.Choose(hands.Room(static room => room.RoomType == RoomType.Laser));
        hands.Choose(member);
        Assert.NotNull(hands.Display.selectedObject);
        visit.Game.Skip(TimeSpan.FromMinutes(15));
        hands.Choose(member);
        Assert.NotNull(visit.Ask(static () => TrainingResultsMenuPanel.Shown));
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "Teaches up to 1 point. There is room for 1.")]
    public void Whoever_has_nothing_left_to_learn_is_not_told_that_experience_is_useless(int left, string told)
    {
        const int TellItAgain = 10;
        visit.Do(() =>
        {
            member.Character!.PilotImprovement = member.Character.TotalTrainingCapacity - left;
            GymMenuPanel.Open(member);
            GymMenuPanel.Shown!.SelectGymItem(TrainingManager.Instance.GetTrainingDesignById(TellItAgain)!);
        });
        Assert.Equal((told, true), visit.Ask(static () =>
            (GymMenuPanel.Shown!.roomText.Value, GymMenuPanel.Shown!.confirmTrainingButton.Interactable)));
    }

    [Fact]
    public void Two_who_train_stand_side_by_side_whoever_came_first()
    {
        CharacterEntity other = visit.Home.playerShipEntity!.characterEntities.Find(crew => crew.CurrentRoom != member.CurrentRoom)!;
        visit.Do(() =>
        {
            (member.Character!.CharacterName, other.Character!.CharacterName) = ("Zed", "Amy");
            CharacterManager.Instance.MoveCrewToRoom(other, member.CurrentRoom!, visit.Home.playerShipEntity!);
        });
        visit.Game.Run(0.2f);
        Assert.True(member.Position.x > other.Position.x);
        visit.Do(() => (other.Character!.TrainingDesignId, other.Character.TrainingEndDate) = (CarryTheAnchor, My.Now.AddHours(1)));
        visit.Game.Run(0.2f);
        Assert.True(member.Position.x < other.Position.x);
    }

    [Fact]
    public void Nobody_stops_in_front_of_whoever_trains()
    {
        CharacterEntity other = visit.Home.playerShipEntity!.characterEntities.Find(crew =>
            crew.CurrentRoom is { } room && room != member.CurrentRoom)!;
        visit.Do(() =>
        {
            visit.Game.Stage.Platform.Prefs.Set("CrewWanderDisabled", 0);
            (member.Character!.CharacterName, other.Character!.CharacterName) = ("Zed", "Amy");
            CharacterManager.Instance.MoveCrewToRoom(other, member.CurrentRoom!, visit.Home.playerShipEntity!);
            member.Figure!.PlayTrainingAnimation();
        });
        visit.Game.Run(5);
        HashSet<double> stops = [];
        for (int second = 0; second < 60; second++)
        {
            double last = other.Position.x;
            visit.Game.Run(1);
            if (other.Position.x == last) stops.Add(last);
        }
        Assert.NotEmpty(stops);
        Assert.DoesNotContain(member.Position.x, stops);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(480, 8)]
    [InlineData(960, 16)]
    public void Whoever_leaves_a_lesson_is_as_tired_as_they_were_long_there(int minutes, int hours)
    {
        const int BitOfEverything = 11;
        visit.Player.Change<OvMainCharacter>(pupil =>
        {
            pupil.TrainingDesignId = BitOfEverything;
            pupil.Fatigue = 16;
            pupil.TrainingEndDate = visit.Player.Now.AddSeconds(58000 - (minutes * 60));
        }, id);
        visit.Player.Ask("/TrainingService/CancelTraining", ("characterId", id));
        Assert.Equal((0, hours), (Stored.TrainingDesignId, Stored.Fatigue));
    }

    [Fact]
    public void A_running_training_shows_its_gains_so_far_and_can_be_called_off()
    {
        List<Model.Records.Progress.Training> steps = [new(TrainingStat.Hp, 100), new(TrainingStat.Hp, 800)];
        visit.Player.Change<OvMainCharacter>(stored => stored.TrainingData = steps, id);
        visit.Do(() => member.Character!.TrainingData = steps);
        // The game finds that something has changed behind its back.
        visit.Do(static () => HeartbeatManager.Instance.CheckHeartbeat(null));
        visit.Game.Run(1);
        visit.Game.Skip(TimeSpan.FromSeconds(600));
        visit.Do(() => TrainingResultsMenuPanel.Open(new TrainingEnd(member.Character!, Lesson, TrainingEndKind.Finished)));
        visit.Game.Run(2);
        Assert.Equal("1%", visit.Ask(() => TrainingResultsMenuPanel.Shown!.hpTrainingResult.text.Value));
        Assert.Equal((CarryTheAnchor, 0), (Stored.TrainingDesignId, Stored.HpImprovement));
        Assert.Equal(0, member.Character!.HpImprovement);
        int before = StoredMinerals;
        visit.Game.Click("cancelTrainingButton");
        visit.Game.Run(4);
        visit.Game.Click("okButton");
        visit.Game.Run(2);
        Assert.Equal((0, 1), (Stored.TrainingDesignId, Stored.HpImprovement));
        Assert.Equal("+1%", visit.Ask(() => TrainingResultsMenuPanel.Shown!.hpTrainingResult.bonusText.Value));
        Assert.Equal(before + visit.Ask(() => Lesson.MineralCost) / 2, StoredMinerals);
    }

    [Fact]
    public void A_lesson_that_ends_while_the_player_reads_of_a_book_tells_its_own_gains()
    {
        visit.Do(() => TrainingResultsMenuPanel.Open(new TrainingEnd(member.Character!, null, TrainingEndKind.Taught)
        {
            Known = (member.Character!, member.Character!),
        }));
        visit.Game.Run(2);
        Assert.False(visit.Ask(() => TrainingResultsMenuPanel.Shown!.hpTrainingResult.Object.Active));
        visit.Game.Skip(TimeSpan.FromSeconds(900));
        visit.Game.Run(2);
        Assert.Equal($"{Stored.HpImprovement}%", visit.Ask(() => TrainingResultsMenuPanel.Shown!.hpTrainingResult.text.Value));
        Assert.Equal(visit.Ask(() => Lesson.TrainingName), visit.Ask(() => TrainingResultsMenuPanel.Shown!.trainingNameText.Value));
        Assert.Contains("Drag them there.", visit.Ask(() => TrainingResultsMenuPanel.Shown!.placeText.Value));
    }

    [Fact]
    public void A_training_teaches_no_more_than_a_book_that_was_read_meanwhile_has_left_room_for()
    {
        int room = visit.Ask(() => member.Character!.TotalTrainingCapacity);
        visit.Player.Change<OvMainCharacter>(stored =>
        {
            stored.TrainingData = [new(TrainingStat.Hp, 100), new(TrainingStat.Hp, 200), new(TrainingStat.Stamina, 300)];
            stored.PilotImprovement = room - 1;
        }, id);
        visit.Game.Skip(TimeSpan.FromSeconds(900));
        visit.Do(() => TrainingResultsMenuPanel.Open(new TrainingEnd(member.Character!, Lesson, TrainingEndKind.Finished)));
        visit.Game.Run(2);
        Assert.Equal((room, 1), (Stored.TrainingUsed, Stored.HpImprovement));
    }

    [Fact]
    public void A_line_of_trainings_ends_with_the_last_one_that_is_known() => Assert.Equal((102, 1), visit.Ask(() =>
    {
        int unknown = TrainingManager.Instance.GetTopAvailableTrainingDesign(Lesson).TrainingDesignId;
        ResearchManager.Instance.AddObjectToResearchDict(new()
            { ResearchId = 99999, ResearchDesignId = 17, ResearchState = ResearchState.Completed });
        return (TrainingManager.Instance.GetTopAvailableTrainingDesign(Lesson).TrainingDesignId, unknown);
    }));
}
