/*
 * Turns raw settings into values the game can use: ids into sprites, a text into search costs,
 * bits into answers. The sprite properties each pair an id with a Link field of their own. Search
 * costs are parsed from CostStringToSearch and read by OvUser.CurrentBattleSearchCost.
 */
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Account;

public sealed partial class Setting
{
    private Parsed<List<OvResourceGroup>> costsToSearch = new("");
    private Link<SpriteDesign> merchantInterior, merchantExterior, title, subtitle, left, right, ship;

    /// <summary>What a search costs then: one entry for each ship level, separated by commas.</summary>
    [Wire] public string CostStringToSearch { get => costsToSearch.Text ?? ""; set => costsToSearch.Text = value; }

    /// <summary>
    /// Zero entries are kept because position stands for ship level: level 3 reads index 2, and a
    /// dropped free entry would shift the later prices.
    /// </summary>
    public List<OvResourceGroup> CostsToSearch =>
        costsToSearch.Get(text => [.. OvResourceGroup.ParseRewardStrings(text, includeZero: true, separator: ',')]);

    public SpriteDesign? MerchantShipInteriorSprite => merchantInterior.Get(MerchantShipInteriorSpriteId);
    public SpriteDesign? MerchantShipExteriorSprite => merchantExterior.Get(MerchantShipExteriorSpriteId);
    public SpriteDesign? LoadingTitleSprite => title.Get(LoadingTitleSpriteId);
    public SpriteDesign? LoadingSubtitleSprite => subtitle.Get(LoadingSubtitleSpriteId);
    public SpriteDesign? LeftLoadingSprite => left.Get(LeftLoadingSpriteId);
    public SpriteDesign? RightLoadingSprite => right.Get(RightLoadingSpriteId);
    public SpriteDesign? LoadingShipSprite => ship.Get(LoadingShipSpriteId);

    public string SupportEmail => string.IsNullOrWhiteSpace(SupportEmailString) ? Lookups.Current.SupportEmail : SupportEmailString;

    /// <summary>
    /// One shared bit is enough, so a combined flag doesn't require all of its bits.
    /// </summary>
    public bool IsFlagEnabled(SettingFlags flag) => (Flags & (long)flag) > 0;
}
