/*
 * Passes season designs on to the table and merges season points from replies into the player.
 */
namespace Orvane.Game.SeasonPass;

public sealed partial class SeasonManager
{
    public void LoadSeasonDesigns(Action<Outcome>? handler) => table.Load(handler);
    public void DownloadSeasonDesigns(Action<Outcome>? handler) => table.Download(handler);
    public void ParseSeasonDesigns(string xml) => table.Parse(xml);
    public void ParseSeasonDesign(string xml) => table.ParseRow(xml);

    /// <summary>Any reply may tell of season points.</summary>
    internal void TakeUp(UserSeason page)
    {
        OvUser user = My.User;
        // A page about another user must not overwrite the player's own points.
        if (page.UserId != user.Id) return;
        // MapFrom needs an object to fill, which a player without a season lacks.
        user.UserSeason ??= new();
        user.UserSeason.MapFrom(page);
    }
}
