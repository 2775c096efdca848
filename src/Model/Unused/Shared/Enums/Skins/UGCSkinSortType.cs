/*
 * Chooses how skins are listed; Votes is the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum UGCSkinSortType
{
    Votes,
    Newest,
    Oldest,
    Liked,
    MyCreations,
}
