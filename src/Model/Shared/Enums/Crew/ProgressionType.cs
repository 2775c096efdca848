/*
 * Names the curves by which a value grows between levels.
 */
namespace Orvane.Model.Shared.Enums;

public enum ProgressionType
{
    Linear,
    EaseIn,
    EaseOut,
}
