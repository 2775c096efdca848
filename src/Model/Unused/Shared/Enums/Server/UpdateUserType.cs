/*
 * Starts at 1, so the default 0 is no named update.
 */
namespace Orvane.Model.Shared.Enums;

public enum UpdateUserType
{
    UPDATE_HEART_BEAT_DATE = 1,
}
