namespace Orvane.Model.Records.Regional;

/// <summary>A button in the regional edition's column of activities.</summary>
public sealed partial class Activity : OvObject
{
    [Wire(Element = true)] public string _name { get; set; } = "";

    /// <summary>The number of the activity's kind.</summary>
    [Wire(Element = true)] public int _activityType { get; set; }

    [Wire(Element = true)] public int _activityID { get; set; }
    [Wire(Element = true)] public int IconSpriteId { get; set; }
}
