using Orvane.Game.Ai;
using Orvane.Game.Ai.Owners;
using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.LocalServer;
using Orvane.Model.Rules;
using static Orvane.Game.Tests.Battle.Exhibition;

namespace Orvane.Game.Tests.Ai;

/// <summary>
/// Whatever the editor offers to a kind of room, or to crew, can hold and is done. It is tried aboard a ship that has one room of each
/// kind, and all that can be loaded.
/// </summary>
public sealed class BattleOrderTests
{
    private const int FullPower = 1, NoPower = 2, UseAbility = 81, SaveAbility = 82, EnemyReactor = 15, EnemyShield = 14, FirstItem = 61;
    private const int AnyRoom = 11, StayHere = 42, NextOfKind = 31, LoadMostRoomDamage = 69, LoadLongestEmp = 73, LoadLongestFire = 74;
    private const int LoadThroughArmor = 78, LoadBiggestHoles = 79, LoadSturdiest = 86, LoadStrongest = 87, LoadHandiest = 88;
    private const int Always = OrderList.Always, OwnRoomDamaged = 33, EnemyReactorStands = 55, TargetStands = 113, Frames = 40;
    private const int Moments = 400;

    public static TheoryData<string> Followers => [.. Kinds.Select(static design => design.RoomName), "Crew"];

    [Fact]
    public void Every_condition_that_is_offered_holds_at_some_time_and_fails_at_another()
    {
        HashSet<(string, ConditionTypeDesign)> neverHeld = [], neverFailed = [];
        foreach (ReadyShip enemy in (ReadyShip[])[Full, Of(Best(RoomType.Reactor), Best(RoomType.Shield)), Battles.Opponents(1).First()])
        {
            BattleFrameController fight = Battles.Begin(Battles.Between(Full, enemy, 5));
            foreach (CharacterBattleEntity member in Crew(fight.attackingShipEntity!)) Order(member, UseAbility);
            (string Name, GameEntity Asker, ConditionTypeDesign[] Offered)[] askers =
                [.. Askers(fight).Select(static asker => (NameOf(asker), asker,
                    AiOffer.Conditions(AiOwner.Of(asker)!).SelectMany(static subject => subject).ToArray()))];
            if (enemy == Full)
                foreach ((string name, _, ConditionTypeDesign[] offered) in askers)
                {
                    neverHeld.UnionWith(offered.Select(condition => (name, condition)));
                    // To see a third kind of rocket, somebody would have to load it.
                    neverFailed.UnionWith(offered.Where(static condition => condition.ConditionParameterArgument == 0)
                        .Select(condition => (name, condition)));
                }
            for (int moment = 0; moment < Moments; moment++)
            {
                // At first everybody is at home.
                if (moment > 0) Stir(fight, moment);
                fight.RunTo(fight.currentFrame + (Frames / 4));
                foreach ((string name, GameEntity asker, ConditionTypeDesign[] offered) in askers)
                    if (asker is not CharacterBattleEntity { IsAlive: false })
                        foreach (ConditionTypeDesign condition in offered)
                            (fight.Holds(condition, asker) ? neverHeld : neverFailed).Remove((name, condition));
            }
        }
        Assert.True(neverHeld.Count + neverFailed.Count == 0, $"Never held:\n{Names(neverHeld)}\nNever failed:\n{Names(neverFailed)}");

        static string Names(IEnumerable<(string Name, ConditionTypeDesign Condition)> pairs) => string.Join("\n",
            pairs.GroupBy(static pair => pair.Name, static pair => pair.Condition.ConditionTypeName)
                .Select(static kind => $"{kind.Key}: {string.Join(", ", kind)}"));
    }

    [Theory]
    [InlineData("Heckler Lv.2", "Own Cooldown > 0|Target Is a Weapon", "Random Enemy Weapon|No Target|Own Reload > 90%")]
    [InlineData("Sunlance Lv.2", "Random Enemy Weapon|Own Reload > 90%", "Own Cooldown > 0|Cooldown Half Over")]
    [InlineData("Flak Turret Lv.3", "Own Reload > 90%|Enemies Here > 0", "Random Enemy Weapon|No Target|Target Room HP > 0")]
    [InlineData("Sticky Floor Lv.2", "Own Power = 0|Own Invulnerability", "Own Reload > 90%|Target Is a Weapon")]
    [InlineData("Rocket Rack Lv.10", "6th Rocket Out = 0", "1st Craft Out = 0")]
    [InlineData("Android Bay Lv.3", "Load the Strongest|Androids Out = 0", "Load the Longest EMP|Crafts Out = 0|Random Enemy Weapon")]
    [InlineData("Crew", "Own Med Bay|Being Healed|Target Room HP > 0", "No Target|Own Invulnerability|Own Reload > 90%")]
    public void Only_what_somebody_has_is_offered(string follower, string offered, string others)
    {
        AiOwner owner = AiOwner.Of(Askers(Begin()).First(asker => NameOf(asker) == follower))!;
        string[] names = [.. AiOffer.Conditions(owner).SelectMany(static subject => subject).Select(static line => line.ConditionTypeName),
            .. AiOffer.Actions(owner, Tables.Find<ConditionTypeDesign>(Always)!).Select(static action => action.ActionTypeName)];
        Assert.Empty(offered.Split('|').Except(names));
        Assert.Empty(others.Split('|').Intersect(names));
    }

    [Theory]
    [MemberData(nameof(Followers))]
    public void Every_action_that_is_offered_is_done(string follower)
    {
        List<string> undone = [];
        foreach (int condition in (ReadOnlySpan<int>)[Always, EnemyReactorStands, OwnRoomDamaged])
        {
            ActionTypeDesign[] offered = [.. AiOffer.Actions(AiOwner.Of(Start().Asker)!, Tables.Find<ConditionTypeDesign>(condition)!)];
            foreach (ActionTypeDesign action in offered)
            {
                if (condition != Always && action.ActionTypeKey != "TargetConditionRoom") continue;
                (BattleFrameController fight, GameEntity asker) = Start();
                if (!IsDone(fight, asker, condition, action)) undone.Add(action.ActionTypeName);
            }
        }
        Assert.Equal("", string.Join(", ", undone));

        (BattleFrameController Fight, GameEntity Asker) Start()
        {
            BattleFrameController fight = Begin();
            return (fight, Askers(fight).First(asker => NameOf(asker) == follower));
        }
    }

    [Theory]
    [InlineData("Android Bay Lv.3", new[] { LoadStrongest }, "Porter|Doorman", "Doorman")]
    [InlineData("Android Bay Lv.3", new[] { LoadSturdiest }, "Porter|Doorman", "Doorman")]
    [InlineData("Android Bay Lv.3", new[] { LoadHandiest }, "Porter|Doorman", "Porter")]
    [InlineData("Rocket Rack Lv.10", new[] { LoadLongestEmp, LoadLongestFire }, "Confetti|Hush|Hot Soup", "Hush")]
    [InlineData("Rocket Rack Lv.10", new[] { LoadLongestFire }, "Confetti|Hot Soup", "Hot Soup")]
    [InlineData("Rocket Rack Lv.10", new[] { LoadBiggestHoles, LoadThroughArmor }, "Confetti|Nutcracker", "Nutcracker")]
    [InlineData("Rocket Rack Lv.10", new[] { LoadMostRoomDamage }, "Nutcracker|Doorbell", "Doorbell")]
    [InlineData("Rocket Rack Lv.10", new[] { LoadBiggestHoles }, "Confetti", "Confetti")]
    [InlineData("Rocket Rack Lv.10", new[] { LoadBiggestHoles, 61 }, "", null)]
    public void What_has_most_of_something_is_loaded(string name, int[] actions, string stock, string? loaded)
    {
        BattleFrameController fight = Begin();
        RoomBattleEntity room = Rooms(fight.attackingShipEntity!).First(room => room.RoomDesign!.RoomName == name);
        foreach (OvItem item in fight.attackingShipEntity!.OvShip!.ItemsBelongingToShip)
            item.Quantity = stock.Split('|').Contains(item.ItemDesign!.ItemDesignName) ? 5 : 0;
        Order(room, actions);
        fight.RunTo(fight.currentFrame + 2);
        Assert.Equal(loaded, room.AmmoItem?.ItemDesign?.ItemDesignName);
    }

    [Fact]
    public void Better_ammunition_from_before_its_research_does_not_change_what_an_order_loads()
    {
        const int LoadSecond = 62;
        BattleFrameController fight = Begin();
        RoomBattleEntity rack = fight.attackingShipEntity!.RoomsOfType(RoomType.Missile)[0];
        Assert.Contains(rack.ShipBattleEntity!.OvShip!.Items, static item => item.ItemDesign!.ItemDesignName == "Nutcracker II");
        Order(rack, LoadSecond);
        fight.RunTo(fight.currentFrame + 2);
        // What is loaded, what the editor names, and what "2nd Rocket Out" counts.
        Assert.All((OvItem?[])[rack.AmmoItem, AiOwner.Of(rack)!.Items[1], rack.ItemOfSlot(2)],
            static item => Assert.Equal("Confetti", item?.ItemDesign?.ItemDesignName));
    }

    [Fact]
    public void A_craft_that_takes_off_is_not_taken_for_a_slowed_one()
    {
        const int CraftIsSlowed = 140;
        BattleFrameController fight = Begin();
        ShipBattleEntity ship = fight.attackingShipEntity!;
        CharacterBattleEntity watcher = Crew(fight.defendingShipEntity!).First();
        watcher.Hp /= 2;
        Order(CraftIsSlowed, watcher, UseAbility);
        CarrierRoomEntity hangar = (CarrierRoomEntity)ship.RoomsOfType(RoomType.Carrier)[0];
        ship.TotalPowerAvailable = hangar.AvailableSystemPower;
        Order(hangar, FullPower, FirstItem, AnyRoom);
        while (hangar.crafts.Count == 0 && fight.currentFrame < 60 * Frames) fight.RunTo(fight.currentFrame + 1);
        Assert.Equal((1, false), (hangar.crafts.Count, watcher.SpecialUsed));
        hangar.crafts[0].AffectedByEMP(Frames);
        fight.RunTo(fight.currentFrame + 2);
        Assert.True(watcher.SpecialUsed);
    }

    [Theory]
    [InlineData(Always)]
    [InlineData(TargetStands)]
    public void A_gun_gives_each_room_of_a_kind_its_volley(int condition)
    {
        BattleFrameController fight = Begin();
        RoomBattleEntity gun = fight.attackingShipEntity!.RoomsOfType(RoomType.Laser)[0];
        List<RoomBattleEntity> racks = fight.defendingShipEntity!.RoomsOfType(RoomType.Missile);
        gun.TargetRoom = racks[0];
        gun.ShipBattleEntity!.TotalPowerAvailable = gun.AvailableSystemPower;
        Order(condition, gun, NextOfKind, FullPower);
        List<RoomBattleEntity> fired = [];
        for (int frame = 0; frame < 100 * Frames && fired.Count < 2 * racks.Count; frame++)
        {
            RoomBattleEntity? target = gun.TargetRoom;
            fight.UpdateNextFrame();
            if (gun.TargetRoom == target) continue;
            fired.Add(target!);
            Assert.Equal(fired.Count, gun.Room.RoomReport!.activations);
        }
        Assert.Equal(2 * racks.Count, fired.Count);
        Assert.Equal(racks, fired.Take(racks.Count).OrderBy(static room => room.Id));
    }

    [Fact]
    public void Who_finds_no_next_room_of_the_same_kind_follows_the_next_order()
    {
        BattleFrameController fight = Begin();
        ShipBattleEntity ship = fight.attackingShipEntity!, enemy = fight.defendingShipEntity!;
        RoomBattleEntity gun = ship.RoomsOfType(RoomType.Laser)[0], reactor = Assert.Single(enemy.RoomsOfType(RoomType.Reactor));
        CharacterBattleEntity member = Crew(ship).First();
        gun.TargetRoom = member.TargetRoom = reactor;
        Order(gun, NextOfKind, EnemyShield);
        Order(member, NextOfKind, EnemyShield);
        fight.RunTo(fight.currentFrame + 2);
        Assert.All((RoomBattleEntity?[])[gun.TargetRoom, member.TargetRoom],
            static target => Assert.Equal(RoomType.Shield, target?.RoomDesign.RoomType));
    }

    [Fact]
    public void Crew_repair_a_room_before_they_go_to_the_next_of_the_same_kind()
    {
        BattleFrameController fight = Begin();
        List<RoomBattleEntity> racks = fight.attackingShipEntity!.RoomsOfType(RoomType.Missile);
        foreach (RoomBattleEntity rack in racks) rack.Hp = rack.MaxHp / 2;
        CharacterBattleEntity member = Crew(fight.attackingShipEntity!).First(member => member.CurrentRoom == racks[0]);
        Order(member, NextOfKind);
        for (int second = 0; second < 120; second++) fight.RunTo(fight.currentFrame + Frames);
        Assert.All(racks, static rack => Assert.Equal(rack.MaxHp, rack.Hp));
    }

    [Fact]
    public void A_Sunlance_is_not_meant_where_an_order_says_weapon()
    {
        const int AnyWeapon = 12, WeaponStands = 57;
        BattleFrameController fight = Begin();
        RoomBattleEntity lance = fight.defendingShipEntity!.RoomsOfType(RoomType.SuperWeapon)[0];
        foreach (RoomBattleEntity other in Rooms(fight.defendingShipEntity).Where(room => room != lance)) other.Hp = 0;
        RoomBattleEntity gun = fight.attackingShipEntity!.RoomsOfType(RoomType.Laser)[0];
        Order(gun, AnyWeapon);
        fight.RunTo(2);
        Assert.Null(gun.TargetRoom);
        List<int> weapons = [];
        fight.AddIdsThatSatisfy(Tables.Find<ConditionTypeDesign>(WeaponStands)!, gun, weapons);
        Assert.Empty(weapons);
        Order(gun, AnyRoom);
        fight.RunTo(4);
        Assert.Equal(lance, gun.TargetRoom);
    }

    [Fact]
    public void Enemies_are_here_once_they_have_come_to_stay_but_not_for_a_guard_in_a_gate()
    {
        ConditionTypeDesign enemyIsHere = Tables.Find<ConditionTypeDesign>(107)!;
        BattleFrameController fight = Begin();
        ShipBattleEntity ship = fight.attackingShipEntity!;
        RoomBattleEntity gate = ship.RoomsOfType(RoomType.Trap)[0];
        CharacterBattleEntity guard = Crew(ship).First(), intruder = Crew(fight.defendingShipEntity!).First();
        ship.ChangeRoom(guard, guard.CurrentRoom, gate);
        intruder.CurrentRoom = gate;
        gate.CharacterEnter(intruder);
        Assert.False(fight.Holds(enemyIsHere, gate));
        gate.CharacterTargeting(intruder);
        Assert.Equal((true, false), (fight.Holds(enemyIsHere, gate), fight.Holds(enemyIsHere, guard)));
    }

    [Fact]
    public void A_new_Heckler_heckles_what_shoots()
    {
        BattleFrameController fight = Begin();
        RoomBattleEntity heckler = fight.attackingShipEntity!.RoomsOfType(RoomType.Hacker)[0];
        fight.attackingShipEntity.TotalPowerAvailable = heckler.AvailableSystemPower;
        Order(heckler, [.. FirstOrders.Of(heckler.RoomDesign).Select(static order => order.Action)]);
        fight.RunTo(2);
        RoomBattleEntity target = heckler.TargetRoom!;
        Assert.True(target.RoomDesign!.HasFlag(RoomFlags.RequireTarget));
        fight.RunTo(Frames);
        Assert.Equal(heckler, target.ForcedTargetRoom);
    }

    [Fact]
    public void Whoever_shall_stay_stays_in_any_room()
    {
        BattleFrameController fight = Begin();
        CharacterBattleEntity[] crew = [.. Crew(fight.attackingShipEntity!)];
        foreach (CharacterBattleEntity member in crew) Order(member, StayHere, EnemyReactor);
        fight.RunTo(Frames);
        Assert.Contains(crew, static member => member.CurrentRoom!.RoomDesign!.Rows == 1);
        Assert.All(crew, static member => Assert.Equal(member.OriginRoom, member.TargetRoom));
    }

    /// <summary>Each time, the orders below would do something else.</summary>
    private static bool IsDone(BattleFrameController fight, GameEntity asker, int condition, ActionTypeDesign action) =>
        action.ActionTypeCategory switch
        {
            ActionTypeCategory.SetPower => SetsPower(fight, (RoomBattleEntity)asker, action),
            ActionTypeCategory.SetItem => Loads(fight, (RoomBattleEntity)asker, action),
            ActionTypeCategory.UseSpecialPower => UsesPower(fight, (CharacterBattleEntity)asker, action),
            _ => Aims(fight, asker, condition, action),
        };

    private static bool SetsPower(BattleFrameController fight, RoomBattleEntity room, ActionTypeDesign action)
    {
        int most = room.AvailableSystemPower, value = action.ActionTypeParameterValue;
        int wanted = action.ActionTypeKey.Length > 0 ? most
            : action.ActionTypeParameterRelativity != ActionTypeParameterRelativity.Relative ? Math.Min(value, most)
            : value > 0 ? most : 0;
        bool isKept = action.ActionTypeKey == "KeepCurrentPower";
        room.ShipBattleEntity!.TotalPowerAvailable = most;
        Order(room, wanted == 0 || isKept ? FullPower : NoPower);
        fight.RunTo(fight.currentFrame + 2);
        int other = wanted == 0 ? FullPower : NoPower;
        Order(room, action.ActionTypeKey == "SkipSetPower"
            ? [action.ActionTypeId, .. Enumerable.Repeat(NoPower, value), FullPower] : [action.ActionTypeId, other]);
        fight.RunTo(fight.currentFrame + most + 1);
        return room.AssignedPower == wanted;
    }

    private static bool Loads(BattleFrameController fight, RoomBattleEntity room, ActionTypeDesign action)
    {
        bool isSkip = action.ActionTypeKey == "SkipSetItem";
        int wanted = isSkip ? 1 : action.IsOrderIndexAction ? action.ActionTypeParameterValue : -1;
        Order(room, isSkip ? [action.ActionTypeId, FirstItem, FirstItem + 1] : [action.ActionTypeId]);
        fight.RunTo(fight.currentFrame + 2);
        return room.AmmoItem is { } loaded && (wanted < 0 || loaded.ItemDesignId == room.ItemOfSlot(wanted + 1)?.ItemDesignId);
    }

    private static bool UsesPower(BattleFrameController fight, CharacterBattleEntity member, ActionTypeDesign action)
    {
        member.Hp /= 2;
        bool isSkip = action.ActionTypeKey == "SkipSpecialPower";
        Order(member, [action.ActionTypeId, .. Enumerable.Repeat(SaveAbility, isSkip ? action.ActionTypeParameterValue : 0), UseAbility]);
        fight.RunTo(fight.currentFrame + 2);
        return member.SpecialUsed == (isSkip || action.ActionTypeParameterValue > 0);
    }

    private static bool Aims(BattleFrameController fight, GameEntity asker, int condition, ActionTypeDesign action)
    {
        ShipBattleEntity ship = fight.attackingShipEntity!, enemy = fight.defendingShipEntity!;
        RoomBattleEntity before = enemy.RoomsOfType(RoomType.Laser)[0], damaged = ship.RoomsOfType(RoomType.Bridge)[0];
        damaged.Hp /= 2;
        RoomBattleEntity? stood = (asker as CharacterBattleEntity)?.CurrentRoom;
        if (action.ConditionTypeCategory == ConditionTypeCategory.TargetRoom || action.ActionTypeKey == "SetNoTarget")
        {
            if (asker is CharacterBattleEntity member) member.TargetRoom = before;
            else ((RoomBattleEntity)asker).TargetRoom = before;
            before.DisableCount = action.ActionTypeKey == "TargetAnotherTarget" ? 1 : 0;
        }
        Order(condition, asker, action.ActionTypeKey == "SkipSetTarget"
            ? [action.ActionTypeId, .. Enumerable.Repeat(EnemyReactor, action.ActionTypeParameterValue), EnemyShield]
            : [action.ActionTypeId, action.RoomType == RoomType.Reactor ? EnemyShield : EnemyReactor]);
        fight.RunTo(fight.currentFrame + 1);
        RoomBattleEntity? target = asker is CharacterBattleEntity { TargetRoom: var goal } ? goal : ((RoomBattleEntity)asker).TargetRoom;
        return action.ActionTypeKey switch
        {
            "SetNoTarget" => target == null,
            "TargetConditionRoom" => condition == OwnRoomDamaged ? target == damaged : target?.RoomDesign?.RoomType == RoomType.Reactor,
            "SkipSetTarget" => target?.RoomDesign?.RoomType == RoomType.Shield,
            "TargetCurrentTarget" => target == before,
            "TargetAnotherTarget" => target != before && target?.RoomDesign?.RoomType == before.RoomDesign!.RoomType,
            _ when action.ConditionTypeCategory is ConditionTypeCategory.CurrentRoom or ConditionTypeCategory.OriginRoom => target == stood,
            _ => target?.shipEntity == (action.ConditionTypeCategory == ConditionTypeCategory.YourShip ? ship : enemy)
                && target.RoomDesign!.IsMeantBy(action.RoomCategoryType, action.RoomType),
        };
    }

    /// <summary>What seldom happens by itself. Towards the end, everything breaks.</summary>
    private static void Stir(BattleFrameController fight, int moment)
    {
        bool isLate = moment > Moments - 50;
        foreach (ShipBattleEntity ship in Ships(fight))
        {
            ship.Hp = ship.MaxHp * (1 - (moment % 10 / 10.0));
            ship.TotalPowerAvailable = moment % 3;
            if (isLate) ship.AvailableEvasion = 0;
            if (moment % 20 == 0) ship.CloakingFrame = Frames / 2;
            List<RoomBattleEntity> enemies = ship.enemyShipEntity!.RoomEntitiesWithHp;
            foreach (RoomBattleEntity room in Rooms(ship))
            {
                room.InvulnerableCount = moment % 10 == 1 ? Frames / 2 : 0;
                room.BurningCount = moment % 10 == 4 ? Frames / 2 : 0;
                room.PauseCount = moment % 10 == 6 ? Frames / 2 : 0;
                room.TempDefense = moment % 10 == 8 ? 50 : 0;
                if (moment % 10 == 3) room.SpeedUpLoading(50);
                if (room.TargetRoom != null) room.TargetRoom = enemies[moment % enemies.Count];
                if (isLate) room.TakeDamage((int)room.MaxHp / 10, 0, ignoreModules: true);
            }
            foreach (CharacterBattleEntity member in Crew(ship).Where(static member => member.IsAlive))
            {
                member.Hp = member.MaxHp * (1 - (moment % 10 / 10.0));
                member.Character!.StaminaImprovement = 20;
                member.Stamina = moment % 10 == 9 ? 1 : member.MaxStamina;
            }
            RoomBattleEntity[] rooms = [.. Rooms(ship)];
            foreach (CharacterBattleEntity visitor in Crew(ship.enemyShipEntity!).Where(static member => member.IsAlive).Take(2))
            {
                RoomBattleEntity goal = rooms[moment % rooms.Length];
                visitor.StunCount = visitor.PauseCount = 0;
                ship.CharacterChangeTargetRoom(goal, visitor);
                visitor.TargetRoom = goal;
                if (!visitor.IsOnAnotherShip) fight.TeleportToShip(ship.enemyShipEntity!, visitor, null);
                fight.TeleportCharacterToTargetRoom(visitor, goal, stunOnTeleport: false);
                ship.ChangeRoom(visitor, visitor.CurrentRoom, goal);
            }
            List<CraftEntity> crafts = [];
            ship.GetDeployedCraftsFromShip(crafts);
            foreach (CraftEntity craft in crafts)
            {
                craft.SlowCount = moment % 2 * Frames;
                // Until the end, flak leaves enough of them to count.
                craft.InvulnerableCount = isLate ? 0 : Frames;
            }
        }
    }

    private static ShipBattleEntity[] Ships(BattleFrameController fight) => [fight.attackingShipEntity!, fight.defendingShipEntity!];
    private static IEnumerable<RoomBattleEntity> Rooms(ShipBattleEntity ship) => ship.roomEntities.Cast<RoomBattleEntity>();
    private static IEnumerable<CharacterBattleEntity> Crew(ShipBattleEntity ship) => ship.characterEntities.Cast<CharacterBattleEntity>();

    private static IEnumerable<GameEntity> Askers(BattleFrameController fight) =>
        [.. Rooms(fight.attackingShipEntity!).Where(static room => room.RoomDesign!.FollowsOrders), .. Crew(fight.attackingShipEntity!)];

    private static string NameOf(GameEntity asker) => asker is RoomBattleEntity room ? room.RoomDesign!.RoomName : "Crew";
}
