using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Hires crew by chance.</summary>
internal static class DrawAnswers
{
    [Serves("/CharacterService/Draw", Checksum = "clientDateTime drawDesignId key")]
    private static Reply Hire(Player player, int drawDesignId)
    {
        DrawDesign draw = player.World.Get<DrawDesign>(drawDesignId);
        if (draw.Cost is not { } cost || !player.All<OvResearch>().Fulfill(draw.RequiredResearchDesignId))
            throw new Refusal("This isn't for you yet.");
        OvUser user = player.Today;
        if (user.ServerDrawsUsedToday >= DrawPrices.DrawsADay(player.World.Setting, player.Membership))
            throw new Refusal("Come back tomorrow.");
        if (CrewPlaces.IsFull(player.Ship))
            throw new Refusal("Please fire some crew before recruiting new ones.");
        player.Pay(new(cost.resourceType, DrawPrices.Of(draw, player.Ship)));

        CharacterDesign design = ChooseNewcomer(player.World, draw, user);
        bool isHero = design.Rarity == Rarity.Hero;
        user.HeroBonusChance = isHero ? 0 : user.HeroBonusChance + draw.BonusIncrease;
        user.CrewDraws.Draws[drawDesignId] = isHero ? 0 : user.CrewDraws.Draws.GetValueOrDefault(drawDesignId) + 1;
        user.ServerDrawsUsedToday++;
        player.Save(user);
        OvMainCharacter newcomer = Shipyard.TakeAboard(player, design.CharacterDesignId);
        TaskBook.Count(player, ObjectiveType.RecruitCrew);
        return new(newcomer);
    }

    /// <summary>Draws one of the designs, each by its chance.</summary>
    public static CharacterDesign Draw(IEnumerable<CharacterDesign> designs) =>
        designs.ToArray().Draw(static design => Math.Max(1, design.Chance), Random.Shared.NextDouble());

    /// <summary>A Hero comes at the latest when the draw promises one, and sooner to those who have waited.</summary>
    private static CharacterDesign ChooseNewcomer(World world, DrawDesign draw, OvUser user)
    {
        CharacterDesign[] offered = [.. world.Tables.All<CharacterDesign>().Where(design => design is { IsCaptain: false, Chance: > 0 }
            && (int)design.Rarity >= draw.MinCrewRarity && (int)design.Rarity <= draw.MaxCrewRarity)];
        CharacterDesign[] heroes = [.. offered.Where(design => design.Rarity == Rarity.Hero)];
        bool isPromised = draw.GuaranteedHeroicDraws > 0
            && user.CrewDraws.Draws.GetValueOrDefault(draw.DrawDesignId) + 1 >= draw.GuaranteedHeroicDraws;
        return Draw(heroes.Length > 0 && (isPromised || Random.Shared.Next(100) < user.HeroBonusChance) ? heroes : offered);
    }
}
