/*
 * Fills a help window with a title, a text and a background picture, for one activity or for the
 * star party. ShowMenu looks up the subject in a fixed table that is built once, while
 * ShowStarPartyHelp goes past the table with a text of its own and a date before it. Both ways end
 * in Show, which sets the three nodes.
 */
using System.Collections.Frozen;
using Orvane.Game.Regional.LiveOps.Windows;

namespace Orvane.Game.Regional.Events.Theme;

/// <summary>Explains an activity.</summary>
public sealed class HelpThemeActivityPanel : MenuPanel<ActivityID>
{
    /// <summary>
    /// Two no-break spaces, to set in the first line of a text.
    /// </summary>
    private const string Indent = "\u00A0\u00A0";

    /// <summary>Title and text of each.</summary>
    private static readonly FrozenDictionary<ActivityID, (string Title, string Text)> helps
        = new Dictionary<ActivityID, (string Title, string Text)>
    {
        [ActivityID.ThemeActivity] = ("Post Round",
            "Tasks bring experience, and with enough of it the round reaches the next street.\n\nEach street has a reward for everybody, and a second one for those with the pass. The pass also opens the streets that lie behind you."),
        [ActivityID.ThemeTask] = ("Errands",
            "Some errands are for today, others have time until the activity ends. They bring experience for the round, and stamps for the exchange.\n\nThe ones that you have missed can be run late, for some ridudiv. What isn't taken on its day counts as missed."),
        [ActivityID.ThemeDailyGift] = ("Daily Parcel",
            "Whoever buys something in the bank today gets a parcel. Tomorrow there is another one."),
        [ActivityID.ThemeLimitedGift] = ("Under the Counter", "These packs cost ridudiv, and there are only a few for each captain."),
        [ActivityID.ThemeShop] = ("Stamp Exchange",
            "Errands bring stamps. Here they become something useful.\n\nAfter the activity they are only sticky."),
        [ActivityID.DysonSphere] = ("The Small Sphere",
            "Choose what your sphere likes, then feed it. Its tasks bring the food.\n\nWith each level it gives you something for having grown, and something because it is ripe."),
        [ActivityID.DailyTasks] = ("Food for the Sphere",
            "Each day has tasks of its own, and they bring what the sphere eats. Missed ones can be made up for with ridudiv. What isn't taken on its day counts as missed.\n\nFor so many tasks there is a reward on top."),
        [ActivityID.MonthlySupply] = ("Month Card",
            "You pay once, and each day of the month something waits for you here. Days on which you don't come are lost."),
    }.ToFrozenDictionary();

    /// <summary>
    /// These stand outside the table because ShowMenu finds texts by ActivityID, and the star
    /// party's help is asked for by its own method. The text is translated there, the title only in
    /// Show.
    /// </summary>
    private const string StarPartyTitle = "Star Party",
        StarPartyText = "Choose what your wishes are about. They come true one after the other, and stars pay for them. Tasks, the shop and the week card bring some. A task counts as missed if its stars aren't taken on its day.\n\nWhoever looks at the meteors before they come down may find their name on one.";

    private Text desText = null!;
    private Image wall = null!;

    protected override ActivityID Usual => ActivityID.ThemeActivity;

    public override void ShowMenu()
    {
        // A subject without an entry leaves title, text and picture as they are, and the base call
        // below still runs.
        if (helps.TryGetValue(Subject, out (string Title, string Text) help))
        {
            // The indent stands once before the whole text, so later paragraphs don't get it. It
            // is joined after the translation, so that Translate gets the string just as the table
            // has it.
            string indent = Subject is ActivityID.ThemeActivity or ActivityID.DysonSphere ? Indent : "";
            // The sphere and its daily tasks share a picture, and the other theme subjects fall to
            // the last arm. ThemeShop, for example, ends up with
            // "themeactivity/themeActivityHelpBg".
            Show(help.Title, indent + help.Text.Translate(), Subject switch
            {
                ActivityID.DysonSphere or ActivityID.DailyTasks => "dysonSphereHelpBg",
                ActivityID.MonthlySupply => "purchaseActivityBg",
                _ => "themeActivityHelpBg",
            });
        }
        base.ShowMenu();
    }

    /// <param name="dateTimeText">When it is, before everything else.</param>
    public void ShowStarPartyHelp(string dateTimeText) => Show(StarPartyTitle, dateTimeText + StarPartyText.Translate(),
        "starpartyHelpBg");

    /// <summary>
    /// Expects a text that is already translated, with its date or indent in place, but a title
    /// that is not. A caller that hands over a raw text would show it untranslated.
    /// </summary>
    private void Show(string title, string text, string background)
    {
        titleText!.Value = title.Translate();
        desText.Value = text;
        wall.SetPicture(ActivityPictures.Find($"themeactivity/{background}"));
    }
}
