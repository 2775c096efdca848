using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew.Collections;
using Orvane.Game.Home.Crew.Equipment;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Tests.Home.Crew.Profile;

public sealed class CrewMenuTests
{
    private readonly HomeVisit visit = new(shipLevel: 3);

    private Bench Game => visit.Game;

    [Fact]
    public void A_tap_on_somebody_opens_their_profile_where_a_double_click_raises_them_by_one_level()
    {
        CharacterMainEntity figure = LearnedEngineer(level: 3, deserved: 5);
        figure.Figure!.container!.Name = "somebody";
        Game.ClickThrough("somebody");
        Game.ClickThrough("characterProfileButton");
        Assert.Equal((figure.OvMainCharacter!.CharacterName, "50"), (Game.TextOf("nameText"), Game.TextOf("levelUpText")));
        Game.Click("levelUpButton");
        Game.Settle();
        Game.ClickThrough("levelUpButton");
        Assert.Equal((4, 4), (figure.OvMainCharacter.Level, Stored(figure).Level));
        Assert.DoesNotContain(Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void The_next_level_is_offered_when_the_last_one_is_granted_and_paid()
    {
        CharacterMainEntity figure = LearnedEngineer(level: 3, deserved: 5);
        CharacterMenuPanel profile = visit.Ask(() => CharacterMenuPanel.Open(figure)!);
        Game.Run(1);
        Assert.True(profile.levelUpButton.Interactable);
        int before = visit.Ask(() =>
        {
            profile.UpgradeCharacter();
            // Nobody is offered a second one at the price of the first.
            profile.UpdateProfile();
            Assert.False(profile.levelUpButton.Interactable);
            return My.Ship.TotalGas;
        });
        Game.Settle();
        int held = visit.Ask(static () => My.Ship.TotalGas);
        Assert.Equal((4, before - 50, before - 50), (Stored(figure).Level, visit.Player.See(static owner => owner.Ship.TotalGas), held));
        Assert.True(profile.levelUpButton.Interactable);
    }

    [Fact]
    public void Whoever_can_pay_neither_gas_nor_ridudiv_can_try_again()
    {
        CharacterMainEntity figure = LearnedEngineer(level: 3, deserved: 4);
        CharacterMenuPanel profile = visit.Ask(() =>
        {
            My.Ship.TotalGas = My.Purse.Ridudiv = 0;
            return CharacterMenuPanel.Open(figure)!;
        });
        Game.Run(1);
        Game.ClickThrough("levelUpButton", "okPurchaseButton", "noButton");
        Assert.True(profile.levelUpButton.Interactable);
    }

    [Fact]
    public void What_somebody_puts_on_shows_at_once_and_takes_the_place_of_what_they_wore()
    {
        const int Stapler = 1401, Blade = 1431, PimOstler = 101;
        CharacterMainEntity figure = Engineer;
        int shipId = figure.OvMainCharacter!.ShipId;
        OvMainCharacter stored = Stored(figure);
        stored.CharacterDesignId = PimOstler;
        visit.Player.Save(stored);
        OvMainItem[] weapons = [.. new[] { Stapler, Blade }
            .Select(design => visit.Player.Save(new OvMainItem { ItemDesignId = design, Quantity = 1, ShipId = shipId }))];
        double before = visit.Ask(() =>
        {
            foreach (OvMainItem weapon in weapons) My.Ship.AddItemToShip(weapon);
            figure.OvMainCharacter.CharacterDesignId = PimOstler;
            CharacterMenuPanel.Open(figure);
            return figure.OvMainCharacter.currentStats.ATK;
        });
        Game.Run(0.6f);
        Game.ClickThrough("inventoryTab", "EquipmentWeaponButton", "Stapler", "equipButton", "Plasma Blade");
        // A double click doesn't take it off again.
        Game.Click("equipButton");
        Game.Settle();
        Game.ClickThrough("equipButton");
        Assert.Equal("Remove", Game.TextOf("equipButtonText"));
        Assert.False(Game.Named("allButton").Interactable);
        Assert.Equal([weapons[1].ItemId], Stored(figure).EquippedItemIds);
        Assert.Equal([weapons[1].ItemId], figure.OvMainCharacter.EquippedItemIds);
        Assert.Equal(before + 0.4, visit.Ask(() => figure.OvMainCharacter.currentStats.ATK), 3);
        Game.ClickThrough("unequipAllButton");
        Assert.Empty(Stored(figure).EquippedItemIds);
        // Whoever looks what can be made of it comes back to its wearer.
        Game.ClickThrough("upgradeButton", "cancelButton");
        Game.Run(1);
        Assert.True(Game.IsWithinReach(Game.Named("equipButton")));
        Assert.DoesNotContain(Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void The_values_turn_to_the_next_level_and_back()
    {
        visit.Do(() => CharacterInventoryMenuPanel.Open(Engineer));
        Game.Run(0.6f);
        (bool, bool, bool)[] seen = [.. Enumerable.Range(0, 3).Select(_ =>
        {
            (bool, bool, bool) now =
                (Game.TextOf("characterMenuStatsEngine/upgradeText").Length > 0, IsSigned("Stamina"), IsSigned("WalkSpeed"));
            Game.Click("characterMenuStatsPanel");
            Game.Run(0.6f);
            return now;
        })];
        Assert.Equal([(false, true, true), (true, false, true), (false, true, true)], seen);

        bool IsSigned(string value) => Game.Named($"characterMenuStats{value}/upgradeIcon").Get<Image>()!.IsRunning;
    }

    [Fact]
    public void Values_that_the_player_has_turned_show_the_next_level_again_with_new_gear()
    {
        const int Stapler = 1401;
        CharacterMainEntity figure = LearnedEngineer(level: 3, deserved: 4);
        CharacterMenuStatsPanelNew values = visit.Ask(() => CharacterMenuPanel.Open(figure)!).statsPanel;
        Game.Run(0.6f);
        visit.Do(values.StatsDisplayToggleClicked);
        Game.Run(6);
        // The fitting room has values of its own.
        visit.Do(() => CharacterInventoryMenuPanel.Open(figure));
        PutOn(98);
        visit.Do(static () => CharacterInventoryMenuPanel.Shown!.CloseMenu());
        Game.Run(1);
        Assert.False(values.displayUpgradeStats);
        PutOn(99);
        Assert.True(values.displayUpgradeStats);

        void PutOn(int item)
        {
            OvMainItem worn = new() { ItemId = item, ItemDesignId = Stapler, Quantity = 1 };
            visit.Do(() => figure.OvMainCharacter!.EquippedItems = [worn]);
            Game.Run(0.1f);
        }
    }

    [Fact]
    public void Whoever_may_not_wear_something_can_still_choose()
    {
        const int PimOstler = 101, Stapler = 1401;
        CharacterMainEntity figure = Engineer;
        visit.Do(() =>
        {
            figure.OvMainCharacter!.CharacterDesignId = PimOstler;
            My.Ship.AddItemToShip(new OvMainItem { ItemId = 987_654, ItemDesignId = Stapler, Quantity = 1, ShipId = My.Ship.ShipId });
            CharacterMenuPanel.Open(figure);
        });
        Game.Run(0.6f);
        Game.ClickThrough("inventoryTab", "Stapler", "equipButton");
        Assert.True(Game.IsShown("AlertPanel(Clone)"));
        Assert.Equal("Equip", Game.TextOf("equipButtonText"));
        Assert.True(Game.Named("equipButton").Get<Button>()!.Interactable);
    }

    [Fact]
    public void Whoever_is_dressed_during_a_merge_wears_it_at_once_on_their_page()
    {
        CharacterMainEntity figure = Engineer;
        ItemDesign hat = visit.Ask(() => Lookups.Current.ListOf<ItemDesign>().First(design => design.IsGear
            && ((int)design.ItemSubType & (int)figure.OvMainCharacter!.CharacterDesign!.EquipmentMask) != 0));
        DateTime merged = visit.Player.Now.AddHours(6);
        visit.Player.Change<OvMainCharacter>(member => member.AvailableDate = merged, figure.OvMainCharacter!.CharacterId);
        OvMainItem gear = visit.Player.Save(new OvMainItem
        {
            ItemDesignId = hat.ItemDesignId, Quantity = 1, ShipId = visit.Player.Get<OvShip>().ShipId,
        });
        visit.Do(() =>
        {
            figure.OvMainCharacter!.AvailableDate = merged;
            My.Ship.AddItemToShip(gear);
            CharacterMenuPanel.Open(figure);
        });
        Game.Run(0.6f);
        Game.ClickThrough("inventoryTab", hat.ItemDesignName, "equipButton");
        Assert.Equal("Remove", Game.TextOf("equipButtonText"));
        Assert.True(Game.Named("unequipAllButton").Get<Button>()!.Interactable);
    }

    [Fact]
    public void A_copy_retires_and_the_member_reaches_their_next_step()
    {
        const int PimOstler = 101;
        CharacterMainEntity[] two = [.. visit.Home.playerShipEntity!.characterEntities.OfType<CharacterMainEntity>()
            .Where(member => member.OvMainCharacter is { IsCaptain: false }).Take(2)];
        foreach (CharacterMainEntity member in two)
        {
            OvMainCharacter stored = Stored(member);
            stored.CharacterDesignId = PimOstler;
            visit.Player.Save(stored);
        }
        OvResearch research =
            visit.Player.Save(new OvResearch { ResearchDesignId = CrewGrowth.EnhancingResearch, ResearchState = ResearchState.Completed });
        visit.Do(() =>
        {
            ResearchManager.Instance.AddObjectToResearchDict(research);
            foreach (CharacterMainEntity member in two)
            {
                member.OvMainCharacter!.CharacterDesignId = PimOstler;
                member.OvMainCharacter.Level = Stored(member).Level;
            }
            CharacterMenuPanel.Open(two[0]);
        });
        Game.Run(0.6f);
        string training = Game.TextOf("trainingText");
        Game.ClickThrough("mergeTab", "mergeButton", "consumeButton", "okButton");
        Game.Run(12);
        Assert.Equal((1, 1), (Stored(two[0]).BoostLevel, two[0].OvMainCharacter!.BoostLevel));
        Assert.Contains(two[0].OvMainCharacter, visit.Ask(() => My.Ship.OvMainCharacters.ToArray()));
        Assert.DoesNotContain(two[1], visit.Home.playerShipEntity.characterEntities);
        Assert.True(Game.IsShown("mergePage"));
        Assert.False(Game.Named("mergeButton").Get<Button>()!.Interactable);
        Assert.NotEqual(training, Game.TextOf("trainingText"));
        Assert.DoesNotContain(Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void A_card_tells_what_its_member_has_learned_meanwhile()
    {
        CharacterMainEntity figure = Engineer;
        visit.Do(() => CharacterInfoPopupPanel.Open(figure.OvMainCharacter!));
        Game.Run(1);
        string health = Game.TextOf("hpStat/barText");
        visit.Do(() => figure.OvMainCharacter!.Level += 15);
        Game.Run(0.1f);
        Assert.NotEqual(health, Game.TextOf("hpStat/barText"));
    }

    [Fact]
    public void A_card_shows_the_ability_unless_its_collection_lacks_members()
    {
        CollectionManager collections = visit.Ask(static () => CollectionManager.Instance);
        Assert.Equal([true, false], new[] { true, false }.Select(isOfCollection =>
        {
            visit.Do(() => CharacterInfoPopupPanel.Open(Lookups.Current.ListOf<CharacterDesign>().First(design =>
                design.CollectionDesignId != 0 == isOfCollection
                && collections.GetCharacterCollection(design.CollectionDesignId, HomeScene.Name) == null)));
            Game.Run(1);
            bool isShown = Game.IsShown("abilityIcon");
            Game.Click("closeButton");
            Game.Run(1);
            return isShown;
        }));
    }

    private CharacterMainEntity Engineer => visit.Home.playerShipEntity!.characterEntities.OfType<CharacterMainEntity>()
        .First(member => member.CurrentRoom?.RoomDesign?.RoomType == RoomType.Engine);

    /// <summary>The engineer with that level, and the experience for another one.</summary>
    private CharacterMainEntity LearnedEngineer(int level, int deserved)
    {
        CharacterMainEntity figure = Engineer;
        OvMainCharacter stored = Stored(figure);
        visit.Do(() =>
        {
            foreach (OvMainCharacter record in new[] { stored, figure.OvMainCharacter! })
                (record.Level, record.Xp) = (level, CrewLevels.ExperienceFor(deserved, Rarity.Common));
        });
        visit.Player.Save(stored);
        return figure;
    }

    private OvMainCharacter Stored(CharacterMainEntity figure) => visit.Player.Get<OvMainCharacter>(figure.OvMainCharacter!.CharacterId);
}
