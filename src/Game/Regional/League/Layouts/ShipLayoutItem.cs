namespace Orvane.Game.Regional.League.Layouts;

/// <summary>The card of a saved ship. The one in use says so, and needs no other mark.</summary>
public sealed class ShipLayoutItem : ListRow<ShipLayout>
{
    private Text titleText = null!, saveTimeText = null!;
    private Image shipImg = null!;
    private SceneObject usingIcon = null!, officialIcon = null!, titleIcon = null!, defendIcon = null!, nullObj = null!;

    protected override void Fill(ShipLayout layout)
    {
        titleText.Value = layout.Name;
        saveTimeText.Value = layout.Saved?.WithTime() ?? "";
        shipImg.SetPicture(My.Ship.ShipDesign?.MiniShipSprite);
        shipImg.Object.Active = !layout.IsEmpty;
        nullObj.Active = layout.IsEmpty;
        usingIcon.Active = layout.IsInUse;
        officialIcon.Active = titleIcon.Active = layout.IsRecommended;
        defendIcon.Active = layout.IsDefence;
    }

    protected override void Mark(bool isChosen) => base.Mark(isChosen && !Record.IsInUse);
}
