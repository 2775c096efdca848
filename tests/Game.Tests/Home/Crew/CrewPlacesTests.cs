using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew.Blending;
using Orvane.Game.Home.Crew.Training;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Tests.Home.Crew;

/// <summary>Where crew learns, and where it retires.</summary>
public sealed class CrewPlacesTests
{
    private const int JumpRope = 3761;

    private readonly HomeVisit visit = new(shipLevel: 4, minerals: 6000, prepare: static player => player.See(static own =>
    {
        OvMainCharacter[] crew = [.. own.All<OvMainCharacter>().Where(static member => !member.IsCaptain)];
        crew[0].RoomId = RoomOf(own, RoomType.Training).RoomId;
        crew[1].RoomId = crew[2].RoomId = 0;
        crew[2].CharacterDesignId = own.World.Tables.All<CharacterDesign>()
            .First(design => design.Rarity > crew[1].CharacterDesign!.Rarity && !design.IsCaptain).CharacterDesignId;
        foreach (OvMainCharacter member in crew) own.Save(member);
        OvMainRoom lounge = RoomOf(own, RoomType.Recycling);
        lounge.CapacityUsed = 10;
        return own.Save(lounge);
    }));

    private (int Points, int Retired) Lounge =>
        visit.Player.See(static own =>
        {
            OvMainRoom room = RoomOf(own, RoomType.Recycling);
            return (room.CapacityUsed, room.BlendedCrews.Count);
        });

    private static OvMainRoom RoomOf(LocalServer.Player player, RoomType type) =>
        player.All<OvMainRoom>().Find(room => room.RoomType == type)!;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_lesson_is_paid_and_begun_on_both_sides(bool leavesAtOnce)
    {
        CharacterEntity pupil = visit.Home.playerShipEntity!.characterEntities.Find(static member =>
            member.CurrentRoom?.RoomDesign?.RoomType == RoomType.Training)!;
        visit.Do(() => GymMenuPanel.Open(pupil));
        visit.Game.Run(0.6f);
        visit.Game.ClickThrough("Argue With the Bag");
        GymMenuPanel gym = visit.Game.Stage.Find<GymMenuPanel>()!;
        visit.Do(() =>
        {
            gym.ConfirmTraining();
            if (leavesAtOnce) gym.Object.Destroy();
        });
        // The panel goes with the next frame, before there is an answer.
        visit.Game.WaitsForAnswers = !leavesAtOnce;
        visit.Game.Run(1 / 60f);
        visit.Game.WaitsForAnswers = true;
        visit.Game.Settle();
        OvMainCharacter stored = visit.Player.Get<OvMainCharacter>(pupil.Id);
        Assert.Equal((2, 2), (stored.TrainingDesignId, pupil.Character!.TrainingDesignId));
        Assert.Equal(stored.TrainingEndDate, pupil.Character.TrainingEndDate);
        Assert.Equal((5500, 5500),
            (visit.Player.See(static player => player.Ship.TotalMinerals),
                visit.Ask(static () => My.Ship.TotalMinerals)));
        Assert.DoesNotContain(visit.Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void Whoever_has_learned_all_they_can_is_not_asked_to_pay_for_more()
    {
        CharacterEntity pupil = visit.Home.playerShipEntity!.characterEntities.Find(static member =>
            member.CurrentRoom?.RoomDesign?.RoomType == RoomType.Training)!;
        OvMainCharacter stored = visit.Player.Get<OvMainCharacter>(pupil.Id);
        pupil.Character!.HpImprovement = stored.HpImprovement = pupil.Character.TotalTrainingCapacity;
        visit.Player.Save(stored);
        int minerals = visit.Player.See(static player => player.Ship.TotalMinerals);
        visit.Do(() => GymMenuPanel.Open(pupil));
        visit.Game.Run(0.6f);
        Assert.False(visit.Game.Named("confirmTrainingButton").Get<Button>()!.Interactable);
        Assert.Equal("This crew member has learned all they can.",
            visit.Player.Ask("/TrainingService/AddTraining", ("trainingDesignId", 2), ("characterId", pupil.Id)).Refusal());
        Assert.Equal(minerals, visit.Player.See(static player => player.Ship.TotalMinerals));
    }

    [Fact]
    public void Whoever_has_little_left_to_learn_reads_that_it_brings_nothing_and_begins_unasked()
    {
        CharacterEntity pupil = visit.Home.playerShipEntity!.characterEntities.Find(static member =>
            member.CurrentRoom?.RoomDesign?.RoomType == RoomType.Training)!;
        OvMainCharacter stored = visit.Player.Get<OvMainCharacter>(pupil.Id);
        pupil.Character!.HpImprovement = stored.HpImprovement = pupil.Character.TotalTrainingCapacity - 1;
        visit.Player.Save(stored);
        visit.Do(() => GymMenuPanel.Open(pupil));
        visit.Game.Run(0.6f);
        Assert.EndsWith($"HP won't rise by it at level {stored.Level}.", visit.Game.TextOf("roomText"), StringComparison.Ordinal);
        visit.Do(() => visit.Game.Stage.Find<GymMenuPanel>()!.ConfirmTraining());
        visit.Game.Settle();
        Assert.NotEqual(0, visit.Player.Get<OvMainCharacter>(pupil.Id).TrainingDesignId);
    }

    /// <summary>The gym teaches them as well as anybody else, and tells veterans what there is room for.</summary>
    [Fact]
    public void The_captain_trains_like_everybody_else()
    {
        OvMainCharacter captain = visit.Player.See(static own => own.All<OvMainCharacter>().First(static member => member.IsCaptain));
        visit.Player.Change<OvMainCharacter>(
            stored => stored.RoomId = visit.Player.See(static own => RoomOf(own, RoomType.Training).RoomId), captain.CharacterId);
        Assert.Null(visit.Player.Ask("/TrainingService/AddTraining", ("trainingDesignId", 2), ("characterId", captain.CharacterId))
            .Refusal());
        Assert.Equal(2, visit.Player.Get<OvMainCharacter>(captain.CharacterId).TrainingDesignId);
    }

    [Fact]
    public void Somebody_retires_and_what_they_knew_becomes_an_item()
    {
        int crew = visit.Player.All<OvMainCharacter>().Count;
        visit.Ask(() =>
            BlenderMenuPanel.Open(My.Ship.OvMainRooms.First(static room => room.RoomDesign?.RoomType == RoomType.Recycling)));
        visit.Game.Run(0.6f);
        OvMainCharacter leaver = visit.Player.All<OvMainCharacter>()
            .Find(member => member.CharacterName == visit.Game.TextOf("selectedCrewNameText"))!;
        int left = visit.Ask(() => DnaPoints.Of(leaver.CharacterDesign!.Rarity));
        string rarity = visit.Game.TextOf("rarityFilterButtonText");
        visit.Game.ClickThrough("blendButton");
        visit.Game.Run(3);
        visit.Game.ClickThrough("okButton");
        Assert.Equal((crew - 1, (10 + left, 1)), (visit.Player.All<OvMainCharacter>().Count, Lounge));
        Assert.DoesNotContain(leaver.CharacterId,
            visit.Ask(static () => My.Ship.Characters.Select(static member => member.CharacterId).ToArray()));
        Assert.Equal((rarity, "+0"), (visit.Game.TextOf("rarityFilterButtonText"), visit.Game.TextOf("pointsContributionText")));

        visit.Game.ClickThrough("Jump Rope", "purchasePanelYesButton");
        visit.Game.Settle();
        Assert.Equal((left, 0), Lounge);
        Assert.Equal(1, visit.Player.All<OvMainItem>().Find(static item => item.ItemDesignId == JumpRope)?.Quantity);
        Assert.Equal(1, visit.Ask(static () => My.Ship.GetItemByItemDesignId(JumpRope)?.Quantity));
        Assert.DoesNotContain(visit.Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void Whoever_is_to_retire_tells_what_they_can_do()
    {
        visit.Do(static () => BlenderMenuPanel.Open(My.Ship.OvMainRooms.First(static room => room.RoomType == RoomType.Recycling)));
        visit.Game.Run(0.6f);
        visit.Game.Click("selectedCrewFrame");
        visit.Game.Run(0.5f);
        Assert.True(visit.Game.IsShown("closeStatsButton"));
        visit.Game.ClickThrough("profileButton", "favouriteButton", "CharacterMenuPanel(Clone)/closeButton");
        Assert.Equal((false, true), (visit.Game.IsShown("closeStatsButton"), visit.Game.IsShown("crewLockPanel")));
        visit.Game.ClickThrough("blendButton");
        Assert.True(visit.Game.IsShown("AlertPanel(Clone)"));
    }

    [Fact]
    public void Whoever_can_make_better_things_is_offered_no_more_than_two_rarities_below()
    {
        visit.Do(static () =>
        {
            OvMainRoom lounge = My.Ship.OvMainRooms.First(static room => room.RoomType == RoomType.Recycling);
            lounge.CapacityUsed = DnaPoints.For(Rarity.Epic);
            BlenderMenuPanel.Open(lounge);
        });
        visit.Game.Run(0.6f);
        Assert.Equal("ELITE", visit.Game.TextOf("currentUnlockRarityText"));
        visit.Game.ClickThrough("previousUnlockedRarityButton");
        Assert.Equal("ALL", visit.Game.TextOf("currentUnlockRarityText"));
        Assert.Equal((false, true), (visit.Game.IsShown("Jump Rope"), visit.Game.IsShown("Margin Notes")));
    }

    [Fact]
    public void The_lounge_counts_up_to_what_opens_next_and_then_to_what_it_holds()
    {
        const int Second = 3402, Third = 3403;
        OvMainRoom lounge = visit.Ask(static () => My.Ship.OvMainRooms.First(static room => room.RoomType == RoomType.Recycling));
        visit.Do(() => BlenderMenuPanel.Open(lounge));
        Assert.All([(Second, 0, 10), (Second, 1500, 1600), (Second, 1700, 2000), (Third, 1700, 5000)], entry =>
        {
            (lounge.RoomDesignId, lounge.CapacityUsed, int most) = entry;
            visit.Game.Run(0.6f);
            Assert.EndsWith($"/{most}", visit.Game.TextOf("totalPointsBarText"));
        });
    }

    [Theory]
    [InlineData(RoomStatus.Normal)]
    [InlineData(RoomStatus.Building)]
    public void Somebody_can_be_led_from_their_room_into_retirement_also_while_the_lounge_is_being_built(RoomStatus status)
    {
        visit.Player.Do(own =>
        {
            OvMainRoom lounge = RoomOf(own, RoomType.Recycling);
            lounge.ServerRoomStatus = status;
            lounge.ConstructionStartDate = own.Now;
            own.Save(lounge);
        });
        CharacterEntity leaver = visit.Home.playerShipEntity!.characterEntities.Find(static member =>
            member.CurrentRoom?.RoomDesign?.RoomType == RoomType.Training)!;
        visit.Do(() => CrewQuarters.Instance!.PlaceCrew(leaver,
            visit.Home.playerShipEntity.roomEntities.OfType<RoomMainEntity>()
                .First(static room => room.RoomDesign?.RoomType == RoomType.Recycling)));
        visit.Game.Run(5);
        visit.Game.ClickThrough("okButton");
        visit.Game.Settle();
        Assert.Equal(1, Lounge.Retired);
        Assert.DoesNotContain(visit.Player.All<OvMainCharacter>(), member => member.CharacterId == leaver.Id);
        Assert.DoesNotContain(visit.Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void Nobody_retires_to_a_lounge_without_a_free_chair()
    {
        ShipMainEntity ship = visit.Home.playerShipEntity!;
        RoomMainEntity lounge = ship.roomEntities.OfType<RoomMainEntity>()
            .First(static room => room.RoomDesign?.RoomType == RoomType.Recycling);
        CharacterEntity leaver = ship.characterEntities[0];
        visit.Do(() =>
        {
            foreach (OvCharacter other in My.Ship.Characters.Where(member => member != leaver.Character).Take(lounge.RoomDesign!.Columns))
                other.RoomId = lounge.Id;
            CrewQuarters.Instance!.PlaceCrew(leaver, lounge);
        });
        visit.Game.Run(1);
        Assert.StartsWith("You can only put", visit.Game.TextOf("AlertPanel(Clone)/message"));
    }
}
