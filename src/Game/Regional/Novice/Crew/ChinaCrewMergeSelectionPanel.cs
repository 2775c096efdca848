/*
 * Narrows the general panel for giving up a crew member to the veterans that a fusion recipe
 * takes, and words the confirming question with the veteran and the newcomer.
 */
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Merging;
using Orvane.Game.Regional.League;

namespace Orvane.Game.Regional.Novice.Crew;

/// <summary>Chooses the veteran who becomes somebody else.</summary>
public sealed class ChinaCrewMergeSelectionPanel : RetireePanel<ChinaCharacterCompositeDesign>
{
    protected override ChinaCharacterCompositeDesign Sample =>
        ChinaLeagueManager.Instance.ChinaCharacterCompositeData?.CharacterCompositeDesigns.FirstOrDefault() ?? new();

    protected override bool Suits(OvMainCharacter member) => Subject.Takes(member);

    /// <summary>
    /// An unknown newcomer leaves an empty name in the question instead of failing.
    /// </summary>
    protected override (string Title, string Question) Ask(string retiree) => ("合成".Translate(),
        "你确定要消耗 {0} 合成 {1} 吗?".Translate(retiree,
            Describe(1, CharacterManager.Instance.GetCharacterDesignByID(Subject.NewCharacterDesignId)?.CharacterDesignName ?? "")));
}
