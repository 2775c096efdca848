/*
 * Picks the zoom direction for fitting; ZoomOut is the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum FitType
{
    ZoomOut,
    ZoomIn,
}
