using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Crew.Profile;

namespace Orvane.Game.Social.Fleet.Lending;

/// <summary>Somebody who is lent to the fleet, whose they are, and for how long.</summary>
public sealed class AllianceRequestMenuCharacterButton : ListRow<OvMainCharacter>
{
    private SceneObject figurePlace = null!;
    private Text levelText = null!, ownerNameText = null!, donationTimerText = null!;

    /// <summary>Without the clock that hangs over everybody who is away: the card has one.</summary>
    public static void CreateFigure(SceneObject place, OvMainCharacter member)
    {
        OvMainCharacter present = member.Copy();
        present.EquippedItems = member.EquippedItems;
        present.DeploymentDate = GameDate.Origin;
        present.OwnerShipId = present.ShipId;
        CrewCards.CreateFigure(place, present);
    }

    protected override void Start()
    {
        Follow(() => Math.Max(0, (int)Record.DeploymentTimeRemaining),
            left => donationTimerText.Value = SharedManager.Instance.ConvertTimeToString(left));
        AllianceRequestMenuPanel menu = Object.GetAbove<AllianceRequestMenuPanel>()!;
        Follow(() => (Record, menu.CurrentSort), shown =>
        {
            string level = "Lv.{0}".Translate(shown.Record.Level);
            // In another color, or the two would read as one number.
            levelText.Value = CrewFigure.StatOf(shown.Record, shown.CurrentSort) is { } value
                ? $"{level}  <color=white>{value.Translate()}</color>" : level;
        });
    }

    protected override void Fill(OvMainCharacter record)
    {
        CreateFigure(figurePlace, record);
        ownerNameText.Value = record.OwnerUsername.WithoutMarks();
    }
}
