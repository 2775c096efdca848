namespace Orvane.Game.Entities.Crew.Menus;

/// <summary>Somebody in a list, with the value that it is sorted by.</summary>
public abstract class FigureRow<T> : ListRow<T> where T : OvCharacter
{
    private CharacterUIEntity? member;

    protected abstract SortType SortedBy { get; }

    protected override void Fill(T record)
    {
        // The figure may have gone elsewhere.
        if (member?.Character != record || member.Object?.Parent != Object)
        {
            SharedManager.Instance.DestroyAllChildObjects(Object);
            member = CreateFigure(record);
        }
        member.Figure!.sortType = SortedBy;
    }

    /// <summary>Makes the figure in the row.</summary>
    protected abstract CharacterUIEntity CreateFigure(T record);
}
