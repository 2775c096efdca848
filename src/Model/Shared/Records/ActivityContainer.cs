namespace Orvane.Model.Shared.Records;

[Wire("Activity")]
public sealed class ActivityContainer : RecordContainer<ActivityContainer, Activity>
{
    public List<Activity> activities => Records;
}
