namespace Orvane.Model.Shared.Enums;

/// <summary>The colors of the frames in which the activities sell things.</summary>
public enum PROMOTIONTYPE
{
    None = 0,
    Blue = 1,
    Golden = 2,
    Purple = 3,
    Red = 4,
    Max = 99,
}
