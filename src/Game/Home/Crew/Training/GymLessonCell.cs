namespace Orvane.Game.Home.Crew.Training;

/// <summary>A lesson among the others.</summary>
public sealed class GymLessonCell : ListRow<TrainingDesign>
{
    public Image picture = null!;

    protected override void Fill(TrainingDesign record)
    {
        Object.Name = record.TrainingName;
        picture.SetPicture(record.Sprite);
    }
}
