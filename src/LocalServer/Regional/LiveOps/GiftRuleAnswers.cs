namespace Orvane.LocalServer;

internal static class GiftRuleAnswers
{
    /// <summary>Only the regional edition has such offers.</summary>
    [Serves("/php/setting/GiftRuleSetting.json", Anonymous = true)]
    private static object List(World world)
    {
        ILookup<GiftOccasion, GiftRule> rules = (world.IsRegional ? world.Tables.All<GiftRule>() : [])
            .ToLookup(static rule => rule.Occasion);
        int today = (int)(world.CurrentTime - Turn.Origin).TotalDays;
        GiftRule? firstDefeat = rules[GiftOccasion.FirstDefeat].FirstOrDefault();
        return new
        {
            // Those for the same players take turns, a day each.
            giftRuleList = rules[GiftOccasion.Visit].GroupBy(static rule => (rule.Days, rule.Level))
                .Select(alike => alike.ElementAt(today % alike.Count())).Select(static rule => new
            {
                joinGameDays = rule.Days,
                conditionList = rule.Level == 0 ? [] : new[] { new { condition = ">=", level = rule.Level } },
                giftPromotionDesignList = rule.PromotionDesignIds.Select(static id => new { idList = new[] { id } }),
            }),
            // Without a rule no ship is so large.
            monthCardLevelUp = rules[GiftOccasion.MonthCard].Select(static rule => rule.Level).FirstOrDefault(int.MaxValue),
            monthCardLevelUpCondition = ">=",
            firstBattleFailureLevel = firstDefeat?.Level ?? 0,
            firstBattleFailurePromotionDesignList = firstDefeat?.PromotionDesignIds ?? [],
            repeatedDefeatsNumGiftList = rules[GiftOccasion.Defeats].Select(static rule => new
            {
                repeatedDefeatsLevel = rule.Level,
                times = rule.Defeats,
                repeatedDefeatsPromotionDesignList = rule.PromotionDesignIds,
            }),
        };
    }
}
