using Orvane.Model.Designs.Crew;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Crew that is given up for better crew.</summary>
internal static class CrewMergeAnswers
{
    /// <summary>Two veterans retire, and some time later somebody of the next rarity takes their place.</summary>
    [Serves("/CharacterService/PrestigeCharacters", Aboard = "characterId1")]
    private static Reply Merge(Player player, int characterId1, int characterId2)
    {
        OvMainCharacter first = player.Get<OvMainCharacter>(characterId1);
        OvMainCharacter second = player.Get<OvMainCharacter>(characterId2);
        CrewPair pair = new(first, second);
        if (!player.All<OvResearch>().Fulfill(CrewGrowth.MergingResearch)) throw new Refusal("Your laboratory can't do this yet.");
        if (first.RoomId != second.RoomId || player.Find<OvMainRoom>(first.RoomId) is not { RoomType: RoomType.Bedroom })
            throw new Refusal("Both must share a bunk room.");
        if (!pair.CanMerge) throw new Refusal("These two can't become one.");
        player.AtHome.Pay(new(CurrencyType.Mineral, CrewGrowth.MergePrice(pair.Rarity)));
        CharacterDesign pupil = DrawAnswers.Draw(player.World.Tables.All<CharacterDesign>()
            .Where(design => design.Rarity == pair.PupilRarity && design.HasFlag(CharacterDesignFlagType.CanCreateViaPrestige)));
        player.Delete(first);
        player.Delete(second);
        OvMainCharacter newcomer = Shipyard.Hire(player, player.Ship, pupil.CharacterDesignId, CrewGrowth.PupilLevel, first.RoomId);
        newcomer.AvailableDate = player.Now + CrewGrowth.MergeTime(pupil.Rarity);
        newcomer.IsNew = true;
        return new Reply(player.Save(newcomer));
    }

    [Serves("/CharacterService/SpeedUpEgg", Aboard = "characterId")]
    private static Reply SpeedUp(Player player, int characterId)
    {
        OvMainCharacter member = player.Get<OvMainCharacter>(characterId);
        if (!member.IsAvailable)
        {
            player.AtHome.PayForTime((member.AvailableDate - player.Now).TotalSeconds);
            // No letter has to tell of this end.
            member.AvailableDate = GameDate.Origin;
            player.Save(member);
        }
        return new Reply();
    }

    /// <summary>A copy retires and leaves the member more room to learn.</summary>
    [Serves("/CharacterService/ConsumeCharacter")]
    private static Reply Enhance(Player player, int consumedCharacterId, int consumingCharacterId)
    {
        OvMainCharacter copy = player.Get<OvMainCharacter>(consumedCharacterId);
        OvMainCharacter member = player.Get<OvMainCharacter>(consumingCharacterId);
        if (!player.All<OvResearch>().Fulfill(CrewGrowth.EnhancingResearch)) throw new Refusal("Your laboratory can't do this yet.");
        if (!CrewGrowth.CanEnhance(member) || !CrewGrowth.CanConsume(member, copy) || copy.IsFavourite)
            throw new Refusal("These two can't become one.");
        player.Delete(copy);
        member.BoostLevel++;
        return new(player.Save(member));
    }
}
