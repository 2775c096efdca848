using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Ai;
using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Ai;

/// <summary>The editor offers what the tables hold, and a battle does all of it.</summary>
public sealed class BattleOrderTests
{
    private const int Always = 1, SecondsEach = 3, Frames = 40;

    private static readonly DesignTables tables = new(Path.Combine(TestServer.Content, "designs"));
    private static readonly Fights fights = new(tables);

    [Fact]
    public void Every_condition_holds_at_some_time_and_fails_at_another()
    {
        HashSet<ConditionTypeDesign> neverHeld = [.. tables.All<ConditionTypeDesign>()
            .Where(static design => design.ConditionTypeAvailability != 0)];
        // Few ships have a third kind of anything.
        HashSet<ConditionTypeDesign> neverFailed = [.. neverHeld.Where(static design =>
            design is { ConditionTypeId: not Always, ConditionTypeParameter: not ConditionTypeParameter.DeployCount })];
        for (int seed = 1; seed <= 50; seed++)
        {
            OvBattle battle = fights.Draw(seed, 10 - (seed % 10));
            // Only players leave their rockets at home.
            ShipCollection<OvBattleRoom> rooms = battle.DefendingOvShip!.OvBattleRooms;
            if (seed == 1) rooms.Replace([.. rooms.Where(static room => room.RoomDesign!.RoomType != RoomType.Missile)]);
            BattleFrameController fight = fights.Begin(battle);
            while (fight.battleRunning && fight.currentFrame < 150 * Frames)
            {
                if (fight.currentFrame > 60 * Frames) Trouble(fight);
                fight.RunTo(fight.currentFrame + Frames / 2);
                Look(fight);
            }
            foreach (RoomBattleEntity room in Ships(fight).SelectMany(static ship => ship.roomEntities).Cast<RoomBattleEntity>())
            {
                room.TempDefense = 50;
                room.TakeDamage(1_000_000, 0, ignoreModules: true);
            }
            Look(fight);
        }
        Assert.Equal("", Names(neverHeld));
        Assert.Equal("", Names(neverFailed));

        void Look(BattleFrameController fight)
        {
            foreach (ShipBattleEntity ship in Ships(fight))
            {
                neverHeld.RemoveWhere(condition => Askers(condition, ship).Any(asker => fight.Holds(condition, asker)));
                neverFailed.RemoveWhere(condition => Askers(condition, ship).Any(asker => !fight.Holds(condition, asker)));
            }
        }

        static IEnumerable<GameEntity> Askers(ConditionTypeDesign condition, ShipBattleEntity ship) =>
            (condition.ConditionTypeAvailability & (int)ConditionTypeAvailabilityMask.TargetRoom) != 0
                ? ship.roomEntities : ship.characterEntities;

        static string Names(IEnumerable<ConditionTypeDesign> designs) =>
            string.Join(", ", designs.Select(static design => design.ConditionTypeName));
    }

    [Fact]
    public void Every_action_is_done()
    {
        List<string> undone = [];
        foreach (ActionTypeDesign action in tables.All<ActionTypeDesign>())
        {
            bool? done = null;
            for (int seed = 1; done == null && seed <= 60; seed++) done = IsDone(fights.Begin(fights.Draw(seed, 10 - (seed % 10))), action);
            if (done != true) undone.Add($"{action.ActionTypeName}{(done == null ? " (never tried)" : "")}");
        }
        Assert.Equal("", string.Join(", ", undone));
    }

    private static ShipBattleEntity[] Ships(BattleFrameController fight) => [fight.attackingShipEntity!, fight.defendingShipEntity!];

    /// <summary>What seldom happens by itself.</summary>
    private static void Trouble(BattleFrameController fight)
    {
        foreach (ShipBattleEntity ship in Ships(fight))
        {
            foreach (CharacterBattleEntity member in ship.characterEntities.Cast<CharacterBattleEntity>())
            {
                member.Character!.StaminaImprovement = 20;
                member.Stamina = 1;
                member.IsHealing = true;
                member.TargetRoom?.InvulnerableCount = Frames;
            }
            List<CraftEntity> crafts = [];
            ship.GetDeployedCraftsFromShip(crafts);
            foreach (CraftEntity craft in crafts) craft.SlowCount = Frames;
        }
    }

    /// <summary>None where the ships have nothing to show it with.</summary>
    private static bool? IsDone(BattleFrameController fight, ActionTypeDesign action) => action.ActionTypeCategory switch
    {
        ActionTypeCategory.SetPower => SetsPower(fight, action),
        ActionTypeCategory.SetItem => Loads(fight, action),
        ActionTypeCategory.UseSpecialPower => UsesPower(fight, action),
        _ when action.ConditionTypeCategory is ConditionTypeCategory.YourShip or ConditionTypeCategory.CurrentRoom
            or ConditionTypeCategory.OriginRoom => Goes(fight, action),
        _ => Aims(fight, action),
    };

    private static bool? SetsPower(BattleFrameController fight, ActionTypeDesign action)
    {
        const int FullPower = 1, NoPower = 2;
        ShipBattleEntity ship = fight.attackingShipEntity!;
        if (Rooms(ship).FirstOrDefault(static room =>
            room.RoomDesign is { RoomType: RoomType.Laser or RoomType.Missile, ServerMaxSystemPower: > 1 }) is not { } room) return null;
        int most = room.AvailableSystemPower, value = action.ActionTypeParameterValue;
        bool isSkip = action.ActionTypeKey == "SkipSetPower";
        Order(room, isSkip ? [action.ActionTypeId, .. Enumerable.Repeat(NoPower, value), FullPower] : [action.ActionTypeId, FullPower]);
        int before = room.AssignedPower;
        foreach (RoomBattleEntity other in Rooms(ship).Where(other => other != room)) Order(other, [NoPower]);
        fight.RunTo(fight.currentFrame + (SecondsEach * Frames));
        int wanted = isSkip ? most
            : action.ActionTypeKey == "KeepCurrentPower" ? before
            : action.ActionTypeParameterRelativity != ActionTypeParameterRelativity.Relative ? Math.Min(value, most)
            : value > 0 ? most : 0;
        return room.AssignedPower == wanted;
    }

    private static bool? Loads(BattleFrameController fight, ActionTypeDesign action)
    {
        ShipBattleEntity ship = fight.attackingShipEntity!;
        RoomType type = action.RoomType == RoomType.None ? RoomType.Missile : action.RoomType;
        if (Rooms(ship).FirstOrDefault(room => room.RoomDesign!.RoomType == type) is not { RoomDesign: { } design } room) return null;
        IEnumerable<ItemDesign> missingItems = tables.All<ItemDesign>()
            .Where(item =>
                item.ItemType == design.ManufactureType && item.Rank == design.ItemRank
                && ship.OvShip!.GetItemByItemDesignId(item.ItemDesignId) == null);
        foreach (ItemDesign missing in missingItems)
            ship.OvShip!.ItemsBelongingToShip.Add(new OvBattleItem
            {
                ItemId = 900_000 + missing.ItemDesignId,
                ItemDesignId = missing.ItemDesignId,
                ShipId = ship.OvShip.ShipId,
            });
        List<OvItem> items = ship.OvShip!.GetItemsByTypeAndRank(design.ManufactureType, design.ItemRank, getAvailableOnly: false);
        const int First = 61, Second = 62;
        int wanted = action.ActionTypeKey == "SkipSetItem" ? 1 : action.IsOrderIndexAction ? action.ActionTypeParameterValue : -1;
        if (items.Count <= Math.Max(wanted, 1)) return null;
        foreach (OvItem item in items) item.Quantity = 5;
        Order(room, action.ActionTypeKey == "SkipSetItem" ? [action.ActionTypeId, First, Second] : [action.ActionTypeId]);
        fight.RunTo(fight.currentFrame + (SecondsEach * Frames));
        return wanted >= 0 ? room.AmmoItem?.ItemDesignId == items[wanted].ItemDesignId : room.AmmoItem != null;
    }

    private static bool? UsesPower(BattleFrameController fight, ActionTypeDesign action)
    {
        const int UseAbility = 81;
        if (Crew(fight.attackingShipEntity!)
            .FirstOrDefault(static member =>
                member.Character is { Level: >= 10,
                    CharacterDesign.SpecialAbilityType: SpecialAbilityType.HealSelfHp or SpecialAbilityType.FireWalk
                        or SpecialAbilityType.Invulnerability }) is not { } member) return null;
        member.Hp /= 2;
        Order(member,
            action.ActionTypeKey == "SkipSpecialPower"
                ? [action.ActionTypeId, .. Enumerable.Repeat(UseAbility, action.ActionTypeParameterValue)] : [action.ActionTypeId]);
        fight.RunTo(fight.currentFrame + (SecondsEach * Frames));
        return member.SpecialUsed == (action.ActionTypeKey == "" && action.ActionTypeParameterValue > 0);
    }

    private static bool? Goes(BattleFrameController fight, ActionTypeDesign action)
    {
        RoomBattleEntity[] goals = [.. Rooms(fight.attackingShipEntity!).Where(room => Fits(room, action))];
        if (Crew(fight.attackingShipEntity!).FirstOrDefault(member => action.ConditionTypeCategory == ConditionTypeCategory.YourShip
            ? Array.Exists(goals, room => room.GetCharacterPositionFromRoom(member, getTrue: false) != -1)
            : member.CurrentRoom?.RoomDesign is { Rows: > 1 }) is not { } member) return null;
        RoomBattleEntity? stood = member.CurrentRoom, home = member.OriginRoom;
        Order(member, [action.ActionTypeId]);
        fight.RunTo(fight.currentFrame + 2);
        return action.ConditionTypeCategory switch
        {
            ConditionTypeCategory.CurrentRoom => member.TargetRoom == stood,
            ConditionTypeCategory.OriginRoom => member.TargetRoom == home,
            _ => member.TargetRoom is { } goal && goal.shipEntity == member.shipEntity && Fits(goal, action),
        };
    }

    private static bool? Aims(BattleFrameController fight, ActionTypeDesign action)
    {
        const int Reactor = 15, Shield = 14, ReactorStands = 55;
        ShipBattleEntity ship = fight.attackingShipEntity!;
        ShipBattleEntity enemy = fight.defendingShipEntity!;
        if (Rooms(ship).FirstOrDefault(static room => room.RoomDesign!.RoomType == RoomType.Laser) is not WeaponRoomEntity gun) return null;
        RoomBattleEntity[] twins = [.. Rooms(enemy).GroupBy(static room => room.RoomDesign!.RoomType)
            .FirstOrDefault(static kind => kind.Key is RoomType.Laser or RoomType.Missile && kind.Count() > 1)
                ?? Enumerable.Empty<RoomBattleEntity>()];
        switch (action.ActionTypeKey)
        {
            case "":
                if (!Rooms(enemy).Any(room => Fits(room, action) && room.MaxHp > 0)) return null;
                break;
            case "TargetCurrentTarget" or "TargetAnotherTarget":
                if (twins.Length < 2) return null;
                gun.TargetRoom = twins[0];
                break;
        }
        Order(gun, action.ActionTypeKey == "SkipSetTarget"
            ? [action.ActionTypeId, .. Enumerable.Repeat(Reactor, action.ActionTypeParameterValue), Shield]
            : [action.ActionTypeId, Reactor],
            action.ActionTypeKey == "TargetConditionRoom" ? ReactorStands : Always);
        fight.RunTo(fight.currentFrame + 2);
        return action.ActionTypeKey switch
        {
            "SetNoTarget" => gun.TargetRoom == null,
            "TargetConditionRoom" => gun.TargetRoom?.RoomDesign?.RoomType == RoomType.Reactor,
            "SkipSetTarget" => gun.TargetRoom?.RoomDesign?.RoomType == RoomType.Shield,
            "TargetCurrentTarget" => gun.TargetRoom == twins[0],
            "TargetAnotherTarget" => gun.TargetRoom != twins[0] && twins.Contains(gun.TargetRoom),
            _ => gun.TargetRoom is { } target && target.shipEntity == enemy && Fits(target, action),
        };
    }

    private static bool Fits(RoomBattleEntity room, ActionTypeDesign action) => room.RoomDesign is { } design
        && (action.RoomType == RoomType.None || design.RoomType == action.RoomType)
        && (action.RoomCategoryType == CategoryType.None || design.CategoryType == action.RoomCategoryType);

    private static IEnumerable<RoomBattleEntity> Rooms(ShipBattleEntity ship) => ship.roomEntities.Cast<RoomBattleEntity>();
    private static IEnumerable<CharacterBattleEntity> Crew(ShipBattleEntity ship) => ship.characterEntities.Cast<CharacterBattleEntity>();

    private static void Order(RoomBattleEntity room, int[] actions, int condition = Always)
    {
        room.Room!.RoomActions = [.. actions.Select((action, index) =>
            new OvRoomAction { RoomActionIndex = index, ConditionTypeId = index == 0 ? condition : Always, ActionTypeId = action })];
        room.Room.ArrangeActions();
    }

    private static void Order(CharacterBattleEntity member, int[] actions)
    {
        member.Character!.CharacterActions = [.. actions.Select(static (action, index) =>
            new OvCharacterAction { CharacterActionIndex = index, ConditionTypeId = Always, ActionTypeId = action })];
        member.Character.ArrangeActions();
    }
}
