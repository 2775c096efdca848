/*
 * Keeps a list of free, undonated crew other than the captain in step with the player's ship, and
 * passes the chosen one to CrewQuarters.
 */
using Orvane.Game.Home.Scene.Deeds;

namespace Orvane.Game.Social.Fleet.Lending;

/// <summary>Chooses who of the player's crew serves the fleet for a day.</summary>
public sealed class LendingPanel : MenuPanel
{
    private ScrollList crewList = null!;
    private SceneObject nobodyText = null!;
    private Button lendButton = null!;

    protected override void Start() => Follow(static () => My.Ship.OvMainCharacters
        .Where(static member => member is { IsOwnCrewNotDonated: true, IsAvailable: true, IsCaptain: false })
        .OrderByDescending(static member => member.Level).ToArray(), crew =>
        {
            crewList.Show(crew, Choose);
            // A choice that is still listed survives a refresh; otherwise the first, highest in
            // level, takes its place. An empty list gives null, which Lend passes over.
            crewList.Chosen = crew.Contains(crewList.Chosen) ? crewList.Chosen : crew.FirstOrDefault();
            nobodyText.Active = crew.Length == 0;
            lendButton.Interactable = crew.Length > 0;
        });

    private void Choose(OvMainCharacter member) => crewList.Chosen = member;

    private void Lend()
    {
        if (crewList.Chosen is OvMainCharacter member) CrewQuarters.Instance!.AskToLend(member);
    }
}
