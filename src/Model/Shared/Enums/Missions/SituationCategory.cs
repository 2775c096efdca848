/*
 * Tells whether a situation holds for everyone or one player.
 */
namespace Orvane.Model.Shared.Enums;

public enum SituationCategory
{
    Global,
    User,
}
