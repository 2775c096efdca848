
namespace Orvane.Game.Social.Chat;

/// <summary>Whoever is at the helm of a starbase reads the chats and says nothing.</summary>
internal static class StarbaseMute
{
    public static bool Allows()
    {
        string? reason = My.Place.Standing.Silence;
        if (reason != null) AlertController.ShowAlert("小问题".Translate(), reason.Translate());
        return reason == null;
    }
}
