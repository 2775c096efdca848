using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Items.Use;
using Orvane.Game.Tests.Home.Rooms;
using Orvane.Model.Rules.Items;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.Game.Tests.Home.Items;

public sealed class ItemRequestTests
{
    private const int WoolCap = 1101, Goggles = 1111, BestHat = 1141, NameTag = 3731, SpentNanny = 2461, Nanny = 2361,
        Medal = 3751, BottledWeather = 3911;

    private readonly Player player = Player.AtHome(5);
    private readonly HomeShip ship;

    public ItemRequestTests() => ship = new(player);

    private static ItemManager Items => ItemManager.Instance;

    /// <summary>Twice the need is there, two are made, and nothing is left. Fine gear comes in pieces, each with a bonus.</summary>
    [Fact]
    public void Everything_that_has_a_recipe_can_be_made_of_just_that()
    {
        ItemDesign[] products = ship.Do(() => Items.GetItemDesignsList().Where(static design => design.Ingredients.Count > 0).ToArray());
        Assert.True(products.Length > 30);
        foreach (ItemDesign product in products)
        {
            foreach (OvResourceGroup entry in product.Ingredients) Stow(entry.resourceId, 2 * entry.quantity);
            List<OvItem> changed = [];
            ship.Do(() => Items.CombineItem("", product.ItemDesignId, 2, ended =>
            {
                ship.Hear(ended);
                changed = ended.Value!;
            }));
            Assert.True(ship.Heard[^1] == null, $"{product.ItemDesignName}: {ship.Heard[^1]}");
            bool isFine = Recipes.IsOneOfAKind(product);
            Assert.Equal(isFine ? 2 : 1, changed.Count(item => item.ItemDesignId == product.ItemDesignId));
            Assert.All(changed.Where(item => item.ItemDesignId == product.ItemDesignId),
                item => Assert.Equal(isFine, item.BonusEnhancementValue > 0));
            Assert.All(product.Ingredients,
                entry => Assert.Equal((0, 0), (Kept(entry.resourceId), ship.Do(() => Recipes.AmountHeld(ship.Record, entry.resourceId)))));
            Assert.Equal(2, Kept(product.ItemDesignId));
            foreach (OvMainItem made in player.All<OvMainItem>().Where(item => item.ItemDesignId == product.ItemDesignId)) Set(made, 0);
        }
    }

    [Fact]
    public void Somebody_whose_hat_has_become_part_of_a_better_one_is_bareheaded_in_the_game_too()
    {
        const int TheBestHat = 1151;
        ItemDesign product = ship.Do(static () => Items.GetItemDesignByID(TheBestHat)!);
        foreach (OvResourceGroup entry in product.Ingredients) Stow(entry.resourceId, entry.quantity);
        OvMainItem hat = player.All<OvMainItem>().First(static item => item is { ItemDesignId: BestHat, Quantity: > 0 });
        OvMainCharacter member = player.See(static own =>
            own.All<OvMainCharacter>().First(static member => member.CharacterDesign!.CanWear(ItemSubType.EquipmentHead)));
        ship.Do(() => CharacterManager.Instance.WearItem(member.CharacterId, hat.ItemId, ship.Hear));
        ship.Do(() => Wearer().EquippedItems = [ship.Record.GetItemByItemId(hat.ItemId)!]);
        ship.Do(() => Items.CombineItem("", TheBestHat, 1, ended => ship.Hear(ended)));
        Assert.All(ship.Heard, Assert.Null);
        Assert.Empty(player.Get<OvMainCharacter>(member.CharacterId).EquippedItemIds);
        Assert.Empty(ship.Do(() => Wearer().EquippedItems));

        OvCharacter Wearer() => ship.Record.Characters.First(known => known.CharacterId == member.CharacterId);
    }

    [Fact]
    public void A_present_is_the_other_player_s_from_now_on_and_comes_with_a_letter()
    {
        Player friend = Player.AtHome(3);
        int caps = Stow(WoolCap, 1);
        ship.Do(() => Items.GiftItem(caps, friend.Id, ship.Hear));
        player.Change<OvUser>(static user => user.Trophy = 1000);
        ship.Do(() => Items.GiftItem(caps, friend.Id, ship.Hear));
        ship.Do(() => Items.GiftItem(caps, friend.Id, ship.Hear));
        Assert.StartsWith("New captains need their things", ship.Heard[0], StringComparison.Ordinal);
        Assert.Equal([null, "You don't have so many: Wool Cap."], ship.Heard.Skip(1));
        Assert.Equal((0, 1),
            (Kept(WoolCap), friend.All<OvMainItem>().Where(static item => item.ItemDesignId == WoolCap).Sum(static item => item.Quantity)));
        Assert.Contains(friend.All<OvMessage>(), static letter => letter.MessageString.Contains("1 Wool Cap"));

        friend.Save(new OvFriend { FriendUserId = player.Id, FriendType = FriendType.Ignore });
        caps = Stow(WoolCap, 2);
        ship.Do(() => Items.GiftItem(caps, friend.Id, ship.Hear));
        Assert.Equal(($"{friend.Get<OvUser>().Name} didn't take your present. You still have it.", 2), (ship.Heard[^1], Kept(WoolCap)));
        Assert.Single(friend.All<OvMessage>());
    }

    /// <summary>Wherever it comes from.</summary>
    [Fact]
    public void Each_piece_of_fine_gear_has_a_bonus_of_its_own()
    {
        player.Do(static own => own.Receive(new(CurrencyType.Item, 2, BestHat), Rest.Comes));
        OvMainItem[] hats = [.. player.All<OvMainItem>().Where(static item => item.ItemDesignId == BestHat)];
        Assert.Equal([1, 1], hats.Select(static hat => hat.Quantity));
        Assert.All(hats, static hat => Assert.True(hat.BonusEnhancementValue > 0));
    }

    [Fact]
    public void More_of_the_same_situation_lasts_longer()
    {
        int bottles = Stow(BottledWeather, 2);
        for (int i = 0; i < 2; i++)
        {
            Assert.Null(ship.Do(() => ItemUses.Of(ItemSubType.Situation).WhyNot!(Items.GetItemDesignByID(BottledWeather)!)));
            ship.Do(() => Items.UseItem(bottles, 0, ended => ship.Hear(ended)));
        }
        Assert.Equal([null, null], ship.Heard);
        Assert.Equal(player.Now.AddDays(2), player.All<Situation>().Single().EndDate, TimeSpan.FromMinutes(1));
    }

    [Fact]
    public void A_broken_module_is_mended_for_its_price()
    {
        HomeShip.Give(player, 2000);
        int spent = Stow(SpentNanny, 3);
        ship.Do(() => Items.RepairItem(0, spent, 2, ended => ship.Hear(ended)));
        ship.Do(() => Items.RepairItem(0, spent, 2, ended => ship.Hear(ended)));
        Assert.Equal([null, "You don't have so many that are broken."], ship.Heard);
        Assert.Equal((1, 2, 400), (Kept(SpentNanny), Kept(Nanny), ship.StoredMinerals));
    }

    /// <summary>Amounts of nothing, less than nothing or more than there is, and what is somebody else's.</summary>
    [Fact]
    public void Nonsense_is_answered_with_a_sentence_and_changes_nothing()
    {
        int caps = Stow(WoolCap, 3);
        int tag = Stow(NameTag, 1);
        int paper = Stow(Medal, 1);
        Player other = Player.AtHome(3);
        int foreign =
            other.Save(new OvMainItem { ItemDesignId = WoolCap, Quantity = 3, ShipId = other.See(static own => own.Ship.ShipId) }).ItemId;
        OvMainCharacter member = player.All<OvMainCharacter>()[0];
        (string Path, (string, object)[] Values)[] requests =
        [
            ("/ItemService/ActivateItem3", [("itemId", foreign)]),
            ("/ItemService/ActivateItem3", [("itemId", caps)]),
            ("/ItemService/ConsumeItem2", [("itemId", caps), ("quantity", 0), ("characterId", member.CharacterId)]),
            ("/ItemService/CombineItem4", [("itemIds", ""), ("itemDesignId", Goggles), ("quantity", -1)]),
            ("/ItemService/CombineItem4", [("itemIds", ""), ("itemDesignId", Goggles), ("quantity", 1_500_000_000)]),
            ("/ItemService/CombineItem4", [("itemIds", foreign), ("itemDesignId", BestHat), ("quantity", 1)]),
            ("/ItemService/DeleteItem3", [("itemId", caps), ("remainingQuantity", 3)]),
            ("/ItemService/DeleteItem3", [("itemId", caps), ("remainingQuantity", -1)]),
            ("/ItemService/DeleteItem3", [("itemId", caps), ("remainingQuantity", 9)]),
            ("/ItemService/DeleteItem3", [("itemId", foreign), ("remainingQuantity", 0)]),
            ("/ItemService/GiftItem", [("itemId", caps), ("toUserId", player.Id), ("quantity", 1)]),
            ("/ItemService/GiftItem", [("itemId", caps), ("toUserId", other.Id), ("quantity", -2)]),
            ("/ItemService/ActivateRenameItem", [("itemId", tag), ("characterId", member.CharacterId), ("newName", "<b>")]),
            ("/ItemService/RepairBrokenModules", [("roomId", 0), ("itemid", caps), ("quantity", 1)]),
            ("/WebApi/UserService/RushBoostGaugeByItem", [("argument", paper), ("quantity", 1)]),
        ];
        Assert.All(requests,
            request => Assert.Matches("^[A-Z].*[.!]$",
                player.Ask(request.Path, request.Values).Refusal() ?? "nothing"));
        Assert.Equal((3, 1, 1, 3), (Kept(WoolCap), Kept(NameTag), Kept(Medal), other.Get<OvMainItem>(foreign).Quantity));
    }

    private int Kept(int design) => player.All<OvMainItem>().Where(item => item.ItemDesignId == design).Sum(static item => item.Quantity);

    /// <summary>On the server, and in the game.</summary>
    private int Stow(int design, int quantity) =>
        Set(player.All<OvMainItem>().Find(item => item.ItemDesignId == design)
            ?? new OvMainItem { ItemDesignId = design, ShipId = ship.Record.ShipId }, quantity);

    private int Set(OvMainItem stack, int quantity)
    {
        stack.Quantity = quantity;
        player.Save(stack);
        ship.Do(() => ship.Record.AddItemToShip(stack));
        return stack.ItemId;
    }
}
