using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Things that somebody of the crew takes, reads or is called by.</summary>
internal static class CrewItemAnswers
{
    [Serves("/ItemService/ConsumeItem2", Aboard = "characterId", Checksum = "clientDateTime itemId quantity characterId key")]
    private static Reply Consume(Player player, int itemId, int quantity, int characterId)
    {
        OvMainItem stack = Stock.Free(player, itemId, quantity);
        OvMainCharacter member = player.Get<OvMainCharacter>(characterId);
        ItemDesign design = stack.ItemDesign!;
        if (!member.CanConsumeItem(stack)) throw new Refusal("{0} has no use for this now.", member.CharacterName);
        if (quantity > 1 && !design.IsXPBook) throw new Refusal("One at a time, please.");
        switch (design.ItemSubType)
        {
            case ItemSubType.InstantXP:
                member.Xp += (int)Math.Min(CrewLevels.ExperienceLeft(member), (long)CrewLevels.ExperienceIn(design) * quantity);
                break;
            case ItemSubType.InstantTraining when design.TrainingDesign is { } lesson: TrainingPlan.Teach(member, lesson); break;
            case ItemSubType.ReduceFatigue: member.Fatigue = 0; break;
            case ItemSubType.ReducePrestige: member.AvailableDate = member.AvailableDate.AddSeconds(-design.EnhancementValue); break;
            case ItemSubType.ResetTraining:
                member.HpImprovement = member.AttackImprovement = member.RepairImprovement = 0;
                member.AbilityImprovement = member.StaminaImprovement = member.PilotImprovement = 0;
                member.ScienceImprovement = member.EngineImprovement = member.WeaponImprovement = 0;
                break;
            default: throw new Refusal("This is for nobody of the crew.");
        }
        Stock.Use(player, stack, quantity);
        return new(player.Save(member));
    }

    [Serves("/ItemService/ActivateRenameItem", Aboard = "characterId")]
    private static Reply Rename(Player player, int itemId, int characterId, string newName)
    {
        OvMainItem stack = Stock.Free(player, itemId);
        if (stack.ItemDesign!.ItemSubType != ItemSubType.Rename) throw new Refusal("Nobody can be renamed with this.");
        OvMainCharacter member = player.Get<OvMainCharacter>(characterId);
        if (Names.RefuseTag(newName) is { } reason) throw new Refusal(reason);
        string name = Names.OnTag(newName, player.Get<OvUser>());
        if (name == member.CharacterName) throw new Refusal("This is their name already.");
        member.CharacterName = name;
        player.Save(member);
        Stock.Use(player, stack);
        return new();
    }
}
