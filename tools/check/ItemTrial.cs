using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.Data;

/// <summary>A captain uses what is in their locker, each kind of thing as the game would, and with something for it to do.</summary>
internal sealed class ItemTrial(Player player)
{
    private int names;

    /// <summary>Why that didn't work. Gear, modules and blueprints are kept, and some things are taken into a battle.</summary>
    public string? Use(int itemDesignId)
    {
        (int member, int site, int research) = player.Do(MakeOccasion);
        (int stack, ItemSubType kind, int book) = player.See(own =>
        {
            OvMainItem item = own.All<OvMainItem>().First(item => item.ItemDesignId == itemDesignId && item.Quantity > 0);
            ItemDesign design = item.ItemDesign!;
            return (item.ItemId, design.IsBattleItem || design.IsGear ? ItemSubType.None : design.ItemSubType, design.RoomDesignId);
        });
        switch (kind)
        {
            case ItemSubType.None or ItemSubType.Artifact or ItemSubType.Module or ItemSubType.Sticker or ItemSubType.ShipSkin
                or ItemSubType.BlueprintRoom or ItemSubType.BlueprintShip:
                return null;
            case ItemSubType.ReducePrestige:
                player.Change<OvMainCharacter>(away => away.AvailableDate = player.Now.AddDays(1), member);
                return UseOnCrew();
            case ItemSubType.InstantXP or ItemSubType.InstantTraining or ItemSubType.ReduceFatigue or ItemSubType.ResetTraining:
                return UseOnCrew();
            case ItemSubType.Rename:
                return Ask("/ItemService/ActivateRenameItem", ("itemId", stack), ("characterId", member), ("newName", $"Nib {++names}"));
            case ItemSubType.BoostGauge:
                return Ask("/WebApi/UserService/RushBoostGaugeByItem", ("argument", stack), ("quantity", 1));
            case ItemSubType.RoomSpeedUp:
                return Ask("/WebApi/RoomService/SpeedUpRoomConstructionUsingItem",
                    ("argument", site), ("quantity", 1), ("itemId", stack));
            case ItemSubType.ResearchSpeedUp:
                return Ask("/WebApi/ResearchService/SpeedUpResearchUsingItem",
                    ("argument", research), ("quantity", 1), ("itemId", stack));
            case ItemSubType.AIBook: return UseOn(book == 0 ? member : ReaderOf(book));
            case ItemSubType.Rearm:
                player.Do(SpendRockets);
                return UseOn(site);
            default: return UseOn(site);
        }

        string? UseOn(int target) => Ask("/ItemService/ActivateItem3", ("itemId", stack), ("targetId", target));
        string? UseOnCrew() => Ask("/ItemService/ConsumeItem2", ("itemId", stack), ("quantity", 1), ("characterId", member));
    }

    private string? Ask(string path, params (string, object)[] values) => player.Ask(path, values).Refusal();

    /// <summary>A room of that type; a new one where none is aboard.</summary>
    private int ReaderOf(int roomDesignId) => player.Do(own => own.All<OvMainRoom>()
        .Find(room => own.World.Get<RoomDesign>(roomDesignId).RoomType == room.RoomType)
        ?? own.Save(new OvMainRoom
            { RoomDesignId = roomDesignId, ShipId = own.Ship.ShipId, ServerRoomStatus = RoomStatus.Inventory })).RoomId;

    /// <summary>One is left.</summary>
    private static void SpendRockets(LocalServer.Player own)
    {
        const int Nutcracker = 2011;
        own.All<OvMainItem>().FindAll(static item => item.ItemDesign?.ItemType == ItemType.Missile).ForEach(own.Delete);
        own.Receive(new(CurrencyType.Item, 1) { resourceId = Nutcracker }, Rest.Comes);
    }

    /// <summary>
    /// Something to do for whatever is used: a beaten hull, half empty stores, a tired member of the crew who has learned a little, a
    /// research and a room under way. Gives the ids of member, room and research.
    /// </summary>
    private static (int Member, int Site, int Research) MakeOccasion(LocalServer.Player own)
    {
        own.Change(user =>
        {
            user.CooldownExpiryDate = user.LastBoostDate = own.Now;
            user.BoostAmount = 0;
        });
        foreach (Situation lucky in own.All<Situation>())
        {
            lucky.RemainingCount = 0;
            own.Save(lucky);
        }
        own.Pay(new(CurrencyType.Gas, Math.Max(0, own.Ship.TotalGas - own.Ship.GasCapacity / 2)));
        own.Pay(new(CurrencyType.Mineral, Math.Max(0, own.Ship.TotalMinerals - own.Ship.MineralCapacity / 2)));
        OvShip ship = own.Get<OvShip>();
        ship.Hp = 1;
        ship.UpdateDate = ship.ImmunityDate = own.Now;
        own.Save(ship);
        OvMainCharacter member = own.All<OvMainCharacter>().First(static member => !member.IsCaptain);
        member.Fatigue = int.MaxValue;
        member.Xp = member.AttackImprovement = member.RepairImprovement = member.AbilityImprovement = member.StaminaImprovement = 0;
        member.HpImprovement = 1;
        member.AvailableDate = own.Now;
        own.Save(member);
        OvResearch research = own.All<OvResearch>()[0];
        research.ResearchState = ResearchState.Researching;
        research.ResearchStartDate = own.Now;
        own.Save(research);
        OvMainRoom room = own.All<OvMainRoom>().First(static room => room.RoomDesign!.ConstructionTime > 0);
        RoomWorks.Begin(room, room.RoomDesign!, own.Now);
        own.Save(room);
        return (member.CharacterId, room.RoomId, research.ResearchId);
    }
}
