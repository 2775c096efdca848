/*
 * Supplies the texts that ShowHints in this class puts on the loading screen, one at a time.
 * DownloadTranslations starts that coroutine only after the translations were asked for and the
 * language was chosen, since each text goes through Translate at the moment it is shown.
 */
namespace Orvane.Game.Startup;

public sealed partial class DownloadSceneController
{
    /// <summary>
    /// ShowHints draws an index by the array's length, so entries can be added or moved freely. At
    /// least two must stay: with one, its search for a different hint would spin without ever
    /// yielding, and with none the index would be out of range. Settings.SupportEmail is the one
    /// argument handed to Translate, so {0} is the only placeholder a text may use.
    /// </summary>
    private static readonly string[] hints =
    [
        "You can fire unwanted crew by dragging them into space",
        "Starships were meant to fly",
        "Donate crew to your Fleet by dragging them to the council",
        "Placing ridudiv in galaxies...",
        "Bug 9999 : Engineer 0",
        "All aboard. Mind the gap in spacetime.",
        "Don't forget to tell your mum how awesome Orvane is...",
        "If you didn't turn on push notifications, you're missing out...",
        "Somebody on the next ship has never heard of this one. Wave.",
        "Cookies are served in the Pantry. The Pantry denies it.",
        "The shield system can effectively counter most energy weapons",
        "Assigning power to ship engines allows your ship to dodge projectiles",
        "Send away teams using the teleport system",
        "Extra rooms and crew can be held in inventory",
        "You earn ridudiv when someone views the interior of your ship",
        "Turbofan lifts carry your crew to different ship levels",
        "Blow, blow, blow your ship...",
        "Orvane is in continuous full time development! Yippee!",
        "Hidden factions and ships can be unlocked",
        "Crews get tired from training. Try to rotate crews & workouts.",
        "Orvane is community driven and development is ongoing",
        "Please PM us with storyline suggestions, translation, or volunteering.",
        "Lv.40 crews of the same rarity can be merged into a higher rarity crew.",
        "Avoid rushing to higher ship levels without also upgrading your rooms and crews",
        "You can sell surplus items or buy needed items at the global Market",
        "Unlock new technologies by researching them at the Laboratory",
        "You can manage your rooms' and crews' behavior in battle by editing their AI",
        "Are you encountering any problems? Please contact support by sending an email to {0}.",
    ];
}
