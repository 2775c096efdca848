using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>How a new player becomes a captain: looks, a name, the first ship.</summary>
internal static class CaptainAnswers
{
    /// <summary>Captains belong to the group of their ship's faction; those of the first one are in this.</summary>
    private const int FirstGroup = 6;

    [Serves("/WebApi/CreateUserAndAI/GetRandomName")]
    private static object GetRandomName(Player player) => new { UserName = CaptainNames.Any(player) };

    [Serves("/UserService/SetGenderType")]
    private static Reply SetGenderType(Player player, GenderType genderType) => ChangeLook(player, user => user.GenderType = genderType);

    [Serves("/UserService/SetRaceType")]
    private static Reply SetRaceType(Player player, RaceType raceType) => ChangeLook(player, user => user.RaceType = raceType);

    /// <summary>Players who want a taken name are offered another one, and keep their own until then.</summary>
    [Serves("/UserService/SetStarshipName2")]
    private static Reply SetStarshipName(Player player, string starshipName)
    {
        string name = CaptainNames.Check(starshipName);
        if (!CaptainNames.IsFree(player, name)) return new Reply().With("suggestedName", CaptainNames.Like(player, name));
        bool isCaptain = player.All<OvShip>().Count > 0;
        OvUser user = player.Today;
        if (isCaptain && user.Name != name) throw new Refusal("You have a name already. You can change it in your profile.");
        CaptainNames.GiveName(player, user, name);
        return new Reply(player.Save(user)).With("skipChooseShip", isCaptain);
    }

    [Serves("/WebApi/CreateUserAndAI/SetUserInfoAndCreateShip", Root = "ChooseShip")]
    private static Reply CreateCaptain(Player player, GenderType genderType, RaceType raceType, string starshipName, int shipDesignId)
    {
        string name = CaptainNames.Check(starshipName);
        if (!CaptainNames.IsFree(player, name))
            throw new Refusal("Somebody else is called {0}. {1} is free.", name, CaptainNames.Like(player, name));
        OvShip ship = Launch(player, genderType, raceType, shipDesignId);
        player.Change(user => CaptainNames.GiveName(player, user, name));
        return new(ship);
    }

    /// <summary>Lets somebody who has chosen a name before choose a ship.</summary>
    [Serves("/ShipService/ChooseShip2")]
    private static Reply ChooseShip(Player player, GenderType genderType, RaceType raceType, int shipDesignId)
    {
        string name = CaptainNames.Check(player.Get<OvUser>().Name);
        Launch(player, genderType, raceType, shipDesignId);
        player.Change(user => CaptainNames.GiveName(player, user, name));
        return new(player.Get<OvShip>());
    }

    private static Reply ChangeLook(Player player, Action<OvUser> choose)
    {
        if (player.All<OvShip>().Count > 0) throw new Refusal("Your captain is aboard already.");
        return new(player.Change(choose));
    }

    private static OvShip Launch(Player player, GenderType gender, RaceType race, int shipDesignId)
    {
        World world = player.World;
        if (player.All<OvShip>().Count > 0) throw new Refusal("You have a ship already.");
        ReadyShip plan = world.Tables.All<ReadyShip>()
            .FirstOrDefault(ship => ship.ShipUse == "Starter" && ship.ShipDesignId == shipDesignId)
            ?? throw new Refusal("This ship isn't for new captains. Please choose another one.");
        int group = FirstGroup - 1 + world.Get<ShipDesign>(shipDesignId).RaceId;
        CharacterDesign captain = world.Tables.All<CharacterDesign>().FirstOrDefault(design => design.CollectionDesignId == group
            && design.HasFlag(CharacterDesignFlagType.IsCaptain) && design.GenderType == gender && design.RaceType == race)
            ?? throw new Refusal("Please choose a captain.");

        OvShip ship = Shipyard.HandOver(plan, captain.CharacterDesignId, player);
        OvUser user = player.Today;
        user.GenderType = gender;
        user.RaceType = race;
        user.CaptainCharacterDesignId = captain.CharacterDesignId;
        user.IconSpriteId = captain.ProfileSpriteId;
        user.ShipDesignId = shipDesignId;
        user.UnlockedShipDesigns = [world.Get<ShipDesign>(shipDesignId)];
        user.Credits += plan.Ridudiv;
        // The gauge fills from now on, or the first hulls would be had for nothing.
        user.LastBoostDate = player.Now;
        player.Save(user);
        return ship;
    }
}
