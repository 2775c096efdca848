/*
 * Marks the role of a contributor, None being the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum Contributor
{
    None,
    Mod,
    Translator,
    CommunityManager,
}
