/*
 * Tells whether completion is measured in wins or in hit points.
 */
namespace Orvane.Model.Shared.Enums;

public enum CompletionValueType
{
    None,
    Wins,
    Hp,
}
