using Orvane.Game.Competition.Collections;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Collections;
using Orvane.Game.Home.Scene;
using Orvane.Game.Tests.Home.Rooms;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Home.Crew.Collections;

public sealed class CollectionTests
{
    private const int Emberfall = 6, Punctuals = 7, KettleNine = 104, KettleTen = 139, KettleTenFused = 1000001;

    private HomeShip Ship => field ??= new(Player.AtHome());

    [Fact]
    public void The_album_counts_who_is_aboard_and_not_who_once_was()
    {
        HomeVisit visit = new();
        visit.Do(static () =>
        {
            My.User.UnlockedCharacterDesignIds =
                [.. CharacterManager.Instance.GetAllCharacterDesigns().Select(static design => design.CharacterDesignId)];
            CollectionDetailPanel.Open(new ShownCollection(CollectionManager.Instance.GetCollectionDesignList().Find(static design =>
                CollectionManager.Instance.GetCharacterCollection(design.CollectionDesignId, HomeScene.Name) is { } aboard
                && aboard.collectionCharactersDesigns.Count < design.MaxCombo)!, IncludesUnlocked: true));
        });
        visit.Game.Run(1);
        Assert.Contains("+1 crew", visit.Game.TextOf("collectionAbilityText"));
        // Nobody has had more of its members than there are.
        Assert.Matches(@"\((\d+)/\1\)$", visit.Game.TextOf("collectionNameText"));
    }

    /// <summary>Later steps of a line take the first one's place in these lists, whichever the player has met.</summary>
    [Theory]
    [InlineData(KettleTen, KettleTen)]
    [InlineData(KettleTenFused, KettleNine)]
    public void Whoever_has_served_aboard_stands_in_the_light(int met, int aboard)
    {
        HomeVisit visit = new();
        visit.Do(() =>
        {
            My.User.UnlockedCharacterDesignIds = [met];
            My.Ship.Characters[^1].CharacterDesignId = aboard;
            LadderMenuPanel.Open(LadderMenuTab.CrewCategory);
        });
        visit.Game.Settle(1);
        Assert.Equal(["Kettle Ten"], visit.Ask(() => visit.Game.Named("crewCategoryList").GetAllBelow<CollectionCrewCell>()
            .Where(static cell => cell.Record.IsOwn).Select(static cell => cell.Record.Design.CharacterDesignName).ToArray()));
        visit.Do(static () => CollectionDetailPanel.Open(new ShownCollection(
            Lookups.Current.Find<CharacterDesign>(KettleTen)!.CollectionDesign!, IncludesUnlocked: true)));
        visit.Game.Settle(1);
        Assert.Contains("(1/", visit.Game.TextOf("collectionNameText"));
    }

    [Fact]
    public void Whoever_is_busy_joins_their_collection_when_they_are_free()
    {
        HomeVisit visit = new();
        OvCharacter member = visit.Ask(static () => My.Ship.Characters.First(static member =>
            member is { RoomId: not 0, CharacterDesign.CollectionDesignId: not 0 }));
        Assert.True(Counts());
        visit.Do(() => member.AvailableDate = My.Now.AddHours(1));
        visit.Game.Run(1);
        Assert.False(Counts());
        visit.Game.Skip(TimeSpan.FromHours(1));
        visit.Game.Run(1);
        Assert.True(Counts());

        bool Counts() => visit.Ask(() => CollectionManager.Instance
            .GetCharacterCollection(member.CharacterDesign!.CollectionDesignId, HomeScene.Name)?
            .collectionCharactersDesigns.Contains(member.CharacterDesign) == true);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    public void Copies_and_second_captains_of_the_ship_s_race_make_nobody_stronger(int race, int captains) => Ship.Do(() =>
    {
        Ship.Record.OriginalRaceId = race;
        CharacterDesign[] members = [.. CharacterManager.Instance.GetAllCharacterDesigns()
            .Where(design => design.CollectionDesignId == Emberfall)];
        CharacterDesign[] chosen = [.. members.Where(design => design.IsCaptain).Take(2),
            .. members.Where(design => !design.IsCaptain).Take(1)];
        CharacterEntity[] crew = [.. chosen.Append(chosen[^1])
            .Select(design => new CharacterEntity { Character = new OvMainCharacter(design) })];
        crew = [.. crew,
            new CharacterEntity
            {
                Character = new OvMainCharacter(CharacterManager.Instance.GetAllCharacterDesigns()
                    .Find(design => design.CollectionDesignId == Punctuals)!) { AvailableDate = DateTime.MaxValue },
            }];
        CollectionManager.Instance.ProcessCharacterCollections(crew, "here");
        Assert.Equal(captains + 1, CollectionManager.Instance.GetCharacterCollection(Emberfall, "here")!.collectionCharactersDesigns.Count);
        Assert.Null(CollectionManager.Instance.GetCharacterCollection(Punctuals, "here"));
        CollectionManager.Instance.ProcessCharacterCollections([], "here");
        Assert.Null(CollectionManager.Instance.GetCharacterCollection(Emberfall, "here"));
    });
}
