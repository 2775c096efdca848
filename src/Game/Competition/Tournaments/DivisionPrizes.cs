namespace Orvane.Game.Competition.Tournaments;

/// <summary>The prizes for a few places of a division that are all the same.</summary>
/// <param name="First">The first of these places, counted from 0.</param>
public sealed record DivisionPrizes(string Places, int First, OvResourceGroup[] Prizes)
{
    /// <summary>The first three places have prizes of their own; the last ones are for everybody whom the table doesn't name.</summary>
    private const int Podium = 3;

    public static List<DivisionPrizes> Of(DivisionDesign division)
    {
        string[] tiers = division.RewardStrings.Split(',');
        int same = tiers.Skip(Podium).TakeWhile(tier => tier == tiers[Podium]).Count();
        List<DivisionPrizes> all = [.. tiers.Take(Podium)
            .Select(static (tier, place) => Make("Top {0}:".Translate(place + 1), place, tier))];
        if (Podium + same < tiers.Length) all.Add(Make($"{Podium + 1} {"to".Translate()} {Podium + same}:", Podium, tiers[Podium]));
        if (tiers.Length > Podium) all.Add(Make("Rest:".Translate(), Podium + same < tiers.Length ? Podium + same : Podium, tiers[^1]));
        return all;
    }

    private static DivisionPrizes Make(string places, int first, string tier) =>
        new(places, first, [.. OvResourceGroup.ParseRewardStrings(tier)]);
}
