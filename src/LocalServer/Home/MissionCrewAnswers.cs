using Orvane.Model.Designs.Crew;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Crew for the ships that players meet in missions.</summary>
internal static class MissionCrewAnswers
{
    /// <summary>Costs nothing, so it is for the accounts that make missions alone.</summary>
    [Serves("/CharacterService/CreateMissionCharacter")]
    private static Reply Create(Player player, int characterDesignId, int characterLevel)
    {
        if (player.Get<OvUser>().UserType is not (UserType.Mission or UserType.Administrator))
            throw new Refusal("Only accounts that make missions can do that.");
        int shipId = player.Get<OvShip>().ShipId;
        return new Reply(player.Save(new OvMainCharacter
        {
            CharacterDesignId = characterDesignId,
            CharacterName = player.Say(player.World.Get<CharacterDesign>(characterDesignId).CharacterDesignName),
            Level = Math.Clamp(characterLevel, 1, CrewLevels.Highest),
            ShipId = shipId,
            OwnerShipId = shipId,
        }));
    }
}
