using Orvane.Game.Home.Rooms.Research;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Crew.Merging;

/// <summary>Chooses the copy that a crew member learns from.</summary>
public sealed class CrewMergeSelectionPanel : RetireePanel<OvCharacter>
{
    protected override OvCharacter Sample => My.Ship.OvMainCharacters[0];

    protected override bool Suits(OvMainCharacter member) => CrewGrowth.CanConsume(Subject, member);

    protected override (string Title, string Question) Ask(string retiree) =>
        (ResearchManager.Instance.GetResearchDesignById(CrewGrowth.EnhancingResearch)?.ResearchName ?? "",
            "Are you sure you want to consume {0} to enhance {1}?".Translate(retiree, Describe(Subject.Level, Subject.CharacterName))
            + (Subject.TrainingLeft == 0 ? ""
                : "\n" + "{0} has room for {1:# point|# points} of training without it.".Translate(Subject.CharacterName, Subject.TrainingLeft)));
}
