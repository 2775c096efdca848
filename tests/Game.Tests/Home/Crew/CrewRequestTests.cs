using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew;
using Orvane.Game.Tests.Home.Rooms;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Tests.Home.Crew;

public sealed class CrewRequestTests
{
    private const int PimOstler = 101, PatchedVest = 1201;

    private readonly Player player = Player.AtHome(3);
    private readonly HomeShip ship;

    public CrewRequestTests() => ship = new(player);

    private static CharacterManager Crew => CharacterManager.Instance;

    [Fact]
    public void A_level_takes_experience_and_gas_and_is_refused_without()
    {
        OvMainCharacter member = Change(Any, member =>
        {
            member.Level = 3;
            member.Xp = 0;
        });
        Do(done => Crew.UpgradeCharacter(Figure(member).Character!, ended => done(ended)));
        Assert.NotNull(ship.Heard.Single());
        Change(member, member => member.Xp = CrewLevels.ExperienceFor(4, Rarity.Common));
        int gas = ship.StoredGas;
        Do(done => Crew.UpgradeCharacter(Figure(member).Character!, ended => done(ended)));
        Assert.Equal((null, 4, 4, gas - 50), (ship.Heard[1], Stored(member)!.Level, Figure(member).Character!.Level, ship.StoredGas));
    }

    [Fact]
    public void A_favourite_is_marked_beside_other_marks_and_can_not_be_fired()
    {
        OvMainCharacter member = Change(Any, member => member.Flags = 6);
        OvCharacter? told = null;
        ship.Do(() => Crew.SetCharacterFlags(Figure(member).Character!, changed => told = changed.Value));
        Assert.Equal((7, 7), (told!.Flags, Figure(member).Character!.Flags));
        Do(done => Crew.DeleteCharacter(member.CharacterId, done));
        Assert.NotNull(ship.Heard.Single());
        Change(member, member => member.Flags = 6);
        int minerals = ship.StoredMinerals;
        Do(done => Crew.DeleteCharacter(member.CharacterId, done));
        Assert.Equal((null, null, minerals + 100), (ship.Heard[1], Stored(member), ship.StoredMinerals));
    }

    [Fact]
    public void Nobody_has_more_than_four_of_ten_roles()
    {
        (int Tags, bool IsKept)[] cases = [(0b1000001011, true), (0b1000001111, false), (1 << 10, false)];
        Assert.All(cases.Zip(Members), known =>
        {
            ((int tags, bool isKept), OvMainCharacter member) = known;
            bool? told = null;
            ship.Do(() => Crew.UpdateCharacterTagFlags(member.CharacterId, tags, kept => told = kept));
            Assert.Equal((isKept, isKept ? tags : 0), (told, Stored(member)!.TagFlags));
        });
    }

    [Fact]
    public void Somebody_wears_one_thing_of_a_kind_and_nobody_wears_what_another_has_on()
    {
        OvMainCharacter[] two = [.. Members.Take(2)
            .Select(member => Change(member, member => member.CharacterDesignId = Wearing(ItemSubType.EquipmentBody)))];
        int vest = Stow(PatchedVest);
        int second = Stow(PatchedVest + 10);
        Do(done => Crew.WearItem(two[0].CharacterId, vest, done));
        Do(done => Crew.WearItem(two[1].CharacterId, vest, done));
        Assert.Equal((true, false), (ship.Heard[0] == null, ship.Heard[1] == null));
        Do(done => Crew.WearItem(two[0].CharacterId, second, done));
        Assert.Equal([second], Stored(two[0])!.EquippedItemIds);
        Do(done => Crew.RemoveAllItems(two[0].CharacterId, done));
        Assert.Empty(Stored(two[0])!.EquippedItemIds);
        Do(done => Crew.WearItem(two[1].CharacterId, vest, done));

        // Two vests and one that isn't there any more.
        Change(two[1], member => member.EquippedItemIds = [vest, second, 1]);
        Do(done => Crew.FixInvalidEquipment($"{two[1].CharacterId}", done));
        Assert.Equal([vest], Stored(two[1])!.EquippedItemIds);
        Assert.Equal([vest], Figure(two[1]).Character!.EquippedItems.Select(item => item.ItemId));
    }

    [Fact]
    public void Hiring_costs_what_the_ship_s_crew_makes_it_cost_and_ends_for_the_day()
    {
        HomeShip.Give(player, 100_000);
        DrawDesign board = Draw(1);
        List<OvMainCharacter?> hired = [];
        for (int i = 0; i < 4; i++)
        {
            int price = player.See(owner => DrawPrices.Of(owner.World.Get<DrawDesign>(board.DrawDesignId), owner.Ship));
            int minerals = ship.StoredMinerals;
            ship.Do(() => Crew.DrawNewCharacter(board, ended => hired.Add(ended.Value)));
            Assert.Equal(minerals - (i < 3 ? price : 0), ship.StoredMinerals);
        }
        Assert.Equal([true, true, true, false], hired.Select(member => member != null));
        Assert.All(hired.Take(3), member => Assert.Contains(member, ship.Record.OvMainCharacters));
        Assert.Equal(3, ship.Do(() => Game.Net.Account.UserManager.Instance.user.DrawsUsedToday));
    }

    [Fact]
    public void A_promised_hero_comes()
    {
        DrawDesign hunter = Draw(3);
        OvUser user = player.Get<OvUser>();
        user.Credits = 10_000;
        user.CrewDraws.Draws[hunter.DrawDesignId] = 24;
        player.Save(user);
        OvMainCharacter? hero = null;
        ship.Do(() => Crew.DrawNewCharacter(hunter, ended => hero = ended.Value));
        Assert.Equal((Rarity.Hero, 0),
            (ship.Do(() => hero!.CharacterDesign!.Rarity), player.Get<OvUser>().CrewDraws.Draws[hunter.DrawDesignId]));
    }

    [Fact]
    public void Two_veterans_become_somebody_better_who_takes_time_to_arrive()
    {
        Research(CrewGrowth.MergingResearch);
        HomeShip.Give(player, 125_000);
        int bedroom = player.See(static owner => owner.All<OvMainRoom>().Find(static room => room.RoomType == RoomType.Bedroom)!.RoomId);
        OvMainCharacter[] two = [.. Members.Take(2)
            .Select(member =>
                Change(member, member =>
                {
                    member.CharacterDesignId = PimOstler;
                    member.Level = 40;
                    member.RoomId = bedroom;
                }))];
        OvMainCharacter? pupil = null;
        ship.Do(() => Crew.PrestigeCharacters(two[0].CharacterId, two[1].CharacterId, ended =>
        {
            ship.Hear(ended);
            pupil = ended.Value;
        }));
        Assert.Null(ship.Heard.Single());
        Assert.Equal((Rarity.Elite, false, 0),
            (ship.Do(() => pupil!.CharacterDesign!.Rarity), ship.Do(() => pupil!.IsAvailable), ship.StoredMinerals));
        Assert.All(two, member => Assert.Null(Stored(member)));
        Do(done => Crew.SpeedUpMerge(pupil!.CharacterId, done));
        Assert.True(Stored(pupil!)!.AvailableDate <= player.Now);
    }

    [Fact]
    public void Somebody_learns_from_a_copy_who_is_not_above_them()
    {
        Research(CrewGrowth.EnhancingResearch);
        OvMainCharacter[] two = [.. Members.Take(2)
            .Select((member, i) => Change(member, member =>
            {
                member.CharacterDesignId = PimOstler;
                member.Level = 5 + i;
            }))];
        OvMainCharacter? better = null;
        void Learn(int from, int who) => ship.Do(() => Crew.ConsumeCharacter(two[from].CharacterId, two[who].CharacterId, ended =>
        {
            ship.Hear(ended);
            better = ended.Value;
        }));
        Learn(1, 0);
        Assert.NotNull(ship.Heard.Single());
        Learn(0, 1);
        Assert.Equal((1, null), (Stored(two[1])!.BoostLevel, Stored(two[0])));
        Assert.Same(Figure(two[1]).Character, better);
        Assert.Contains(better, ship.Record.OvMainCharacters);
    }

    private IEnumerable<OvMainCharacter> Members =>
        player.See(static owner => owner.All<OvMainCharacter>().FindAll(static member => !member.IsCaptain));
    private OvMainCharacter Any => Members.First();

    private CharacterEntity Figure(OvCharacter member) =>
        ship.Entity.characterEntities.Find(figure => figure.Character!.CharacterId == member.CharacterId)!;
    private OvMainCharacter? Stored(OvCharacter member) =>
        player.All<OvMainCharacter>().Find(stored => stored.CharacterId == member.CharacterId);

    private int Wearing(ItemSubType kind) =>
        ship.Do(() => Crew.GetAllCharacterDesigns().Find(design => design.CanWear(kind) && !design.IsCaptain)!.CharacterDesignId);

    private DrawDesign Draw(int id) => ship.Do(() => Crew.GetAllDrawDesigns().Find(draw => draw.DrawDesignId == id)!);

    private void Do(Action<Action<Outcome>> request) => ship.Do(() => request(ship.Hear));

    /// <summary>On the server, and in the game.</summary>
    private OvMainCharacter Change(OvMainCharacter member, Action<OvCharacter> change)
    {
        OvMainCharacter stored = Stored(member)!;
        change(stored);
        player.Save(stored);
        ship.Do(() => change(Figure(member).Character!));
        return stored;
    }

    private int Stow(int design)
    {
        int shipId = ship.Record.ShipId;
        OvMainItem stack = player.Save(new OvMainItem { ItemDesignId = design, Quantity = 1, ShipId = shipId });
        ship.Do(() => My.Ship.AddItemToShip(stack));
        return stack.ItemId;
    }

    private void Research(int design) => player.Save(new OvResearch { ResearchDesignId = design, ResearchState = ResearchState.Completed });
}
