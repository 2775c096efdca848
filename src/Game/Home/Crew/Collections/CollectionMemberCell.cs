using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Crew.Profile;

namespace Orvane.Game.Home.Crew.Collections;

/// <summary>Members aboard stand in the light, those who have been there in the shade. The others are still to come.</summary>
public sealed class CollectionMemberCell : ListRow<CollectionMember>
{
    private static readonly Color shade = new(0.5f, 0.5f, 0.5f);

    private SceneObject figurePlace = null!;

    protected override void Fill(CollectionMember record)
    {
        CrewFigure figure = CrewCards.CreateFigure(figurePlace, CrewCards.Beginner(record.Design)).Figure!;
        if (!record.IsKnown) figure.ShowShape();
        else if (!record.IsAboard) figure.SetPartsColor(shade, includeSubPart: true);
    }

    private void ShowProfile() => CharacterInfoPopupPanel.Open(CrewCards.Beginner(Record.Design));
}
