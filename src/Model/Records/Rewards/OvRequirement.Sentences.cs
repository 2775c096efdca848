/*
 * Words a requirement as a sentence for the player, without checking whether it is met.
 * GetTranslatedString first turns the operator into a pattern index and a number to show, then
 * chooses by type the pattern and the name that goes into it. One index serves all the pattern
 * arrays, so a new array needs its three entries in the same order. Names come from designs, enums
 * or fixed keys, and the FillSentence overloads color them and pass them with the pattern to
 * Translate. Lookups.Current provides both the designs and the translations.
 */
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Galaxy;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Designs.Research;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Rules.Requirements;
using Orvane.Model.Shared.Enums;
using Kind = Orvane.Model.Shared.Enums.RequirementConditionType;

namespace Orvane.Model.Records.Rewards;

public sealed partial class OvRequirement
{
    /// <summary>
    /// The fallback for a type that has no sentence of its own, and for a name that can't be found.
    /// </summary>
    private const string Special = "Special requirements not met to unlock this ship.";

    // Exactly so much, at least so much, and less.
    private static readonly string[]
        aboard =
            ["Your ship must contain {0} {1}.", "Your ship must contain at least {0} {1}.", "Your ship must contain less than {0} {1}."],
        inHand = ["You require {0} {1}.", "You require at least {0} {1}.", "You need to have less than {0} {1}."],
        owned = ["You must own {0} {1}.", "You must own at least {0} {1}.", "You must own less than {0} {1}."],
        stores = ["You require {0} {1} storage capacity.", "You require at least {0} {1} storage capacity.",
            "You need to have less than {0} {1} storage capacity."],
        onMap = ["Galaxy Map must have {0} {1}.", "Galaxy Map must have at least {0} {1}.", "Galaxy Map must have less than {0} {1}."],
        levelAboard =
        [
            "Your ship must contain {0} level {1} crews.", "Your ship must contain at least {0} level {1} crews.",
            "Your ship must contain less than {0} level {1} crews.",
        ],
        levelOwned = ["You must own {0} level {1} crews.", "You must own at least {0} level {1} crews.",
            "You must own less than {0} level {1} crews."],
        rarityAboard = ["Your ship must contain {0} {1} crews.", "Your ship must contain at least {0} {1} crews.",
            "Your ship must contain less than {0} {1} crews."],
        rarityOwned = ["You must own {0} {1} crews.", "You must own at least {0} {1} crews.", "You must own less than {0} {1} crews."],
        shipLevel = ["You must command a Level {0} ship.", "You must command a Level {0} or higher ship.",
            "You must command a Level {0} or lower ship."],
        explored = ["You must have explored {0} by {1}%.", "You must have explored {0} by at least {1}%.",
            "You must have explored {0} by less than {1}%."],
        bought =
        [
            "You must have made a bank purchase {0} ago.", "You must have made a bank purchase at least {0} ago.",
            "You must have made a bank purchase less than {0} ago.",
        ];

    /// <summary>What the player lacks, as a sentence.</summary>
    public string GetTranslatedString()
    {
        // An argument that is no number gives id 0. The patterns know only "at least" and "less
        // than", so the other two comparisons move the goal by one, which works because goals are
        // whole numbers: more than 4 becomes at least 5, and at most 4 becomes less than 5. An
        // operator that isn't listed is worded as an exact amount.
        int id = ArgumentId;
        (int how, int number) = requirementOperator switch
        {
            RequirementOperator.Greater => (1, goal + 1),
            RequirementOperator.GreaterOrEquals => (1, goal),
            RequirementOperator.Less => (2, goal),
            RequirementOperator.LessOrEquals => (2, goal + 1),
            _ => (0, goal),
        };
        // Where the id sits depends on the type: Faction, Division, Promotion, Situation and Skin
        // have it in the goal, Mission and Research in the argument, and their sentences ignore
        // the operator. For ShipLevel, "at most 5" arrives here as 6 and is taken back to 5, while
        // "less than 5" reads "Level 4 or lower". LastPurchase swaps patterns 1 and 2 and uses the
        // goal itself: at least -3600 means a purchase less than an hour ago. SystemExploration
        // skips FillSentence because its pattern has the name before the number. When a guard
        // fails, the last case answers.
        return type switch
        {
            Kind.Room => FillSentence(aboard[how], number, Find<RoomDesign>(id)?.RoomName),
            Kind.Character => FillSentence(aboard[how], number, Find<CharacterDesign>(id)?.CharacterDesignName),
            Kind.Ridudiv => FillSentence(inHand[how], number, Translate("Ridudiv")),
            Kind.Doves => FillSentence(inHand[how], number, Translate("Reward Points")),
            Kind.Trophies => FillSentence(inHand[how], number, Translate("Trophies")),
            Kind.Item => FillSentence(inHand[how], number, Find<ItemDesign>(id)?.ItemDesignName),
            Kind.AllRooms => FillSentence(owned[how], number, Find<RoomDesign>(id)?.RoomName),
            Kind.AllCharacters => FillSentence(owned[how], number, Find<CharacterDesign>(id)?.CharacterDesignName),
            Kind.AllItems => FillSentence(owned[how], number, Find<ItemDesign>(id)?.ItemDesignName),
            Kind.Capacity => FillSentence(stores[how], number, (ItemType)id switch
            {
                ItemType.Equipment => Translate("Item"),
                ItemType.Gas => Translate("Gas"),
                ItemType.Mineral => Translate("Mineral"),
                _ => null,
            }),
            Kind.Marker => FillSentence(onMap[how], number, ExpressionHelper.GetMarkerName((MarkerType)id)),
            Kind.CharactersOfLevel => FillSentence(levelAboard[how], number, $"{id}"),
            Kind.AllCharactersOfLevel => FillSentence(levelOwned[how], number, $"{id}"),
            Kind.CharactersOfRarity => FillSentence(rarityAboard[how], number, Translate($"{(Rarity)id}")),
            Kind.AllCharactersOfRarity => FillSentence(rarityOwned[how], number, Translate($"{(Rarity)id}")),
            // "Or lower" includes the number that is named.
            Kind.ShipLevel => FillSentence(shipLevel[how], $"{(how == 2 ? number - 1 : number)}"),
            Kind.SystemExploration when Find<StarSystemDesign>(id) is { } design =>
                Lookups.Current.Translate(explored[how], Yellow(design.StarSystemTitle), number),
            // The tables count it down from 0: what is less lies further back.
            Kind.LastPurchase => FillSentence(bought[how == 0 ? 0 : 3 - how],
                Lookups.Current.Translate("{0}", TimeSpan.FromSeconds(-goal))),
            Kind.Faction => Lookups.Current.Translate("You must be part of the {0} Faction.", Translate($"{(Faction)goal}")),
            Kind.Division => FillSentence("You must qualify in {0}.", Find<DivisionDesign>(goal)?.DivisionName),
            Kind.Membership =>
                Translate(goal != 0 ? "You must have a Membership Subscription." : "You must not have a Membership Subscription."),
            Kind.Mission => FillSentence("You must have successfully completed {0}.", Find<MissionDesign>(id)?.MissionTitle, "\""),
            Kind.Research => FillSentence("You must have researched {0}.", Find<ResearchDesign>(id)?.ResearchName, "\""),
            Kind.Promotion => FillSentence("You must have purchased {0}.", Find<OvPromotionDesign>(goal)?.Title, "\""),
            Kind.Situation => FillSentence("{0} must be active.", Find<SituationDesign>(goal)?.SituationName, "\""),
            Kind.Skin when Find<SkinSet>(goal) is { } set =>
                Lookups.Current.Translate("You must have unlocked {0} to use this skin.", set.SkinSetName),
            _ => Translate(Special),
        };
    }

    /// <summary>
    /// For patterns with the number as {0} and the name as {1}. A null name, from an unknown id or
    /// a capacity type that isn't listed, gives the general sentence instead of one with a gap.
    /// </summary>
    private static string FillSentence(string pattern, int number, string? what) =>
        what == null ? Translate(Special) : Lookups.Current.Translate(pattern, number, Yellow(what));

    /// <summary>
    /// For patterns with {0} alone. The compiler picks this overload when the second argument is a
    /// string, which is why ShipLevel formats its number first. The quotes stay outside the color.
    /// </summary>
    private static string FillSentence(string pattern, string? what, string quote = "") =>
        what == null ? Translate(Special) : Lookups.Current.Translate(pattern, quote + Yellow(what) + quote);

    /// <summary>
    /// The tags become part of the sentence, so whatever displays it must understand them.
    /// </summary>
    private static string Yellow(string text) => $"<color=yellow>{text}</color>";

    /// <summary>
    /// Null is a normal result here: it makes FillSentence, or a failed guard, end in the general
    /// sentence.
    /// </summary>
    private static T? Find<T>(int id) where T : OvObject, new() => Lookups.Current.Find<T>(id);

    /// <summary>
    /// For texts without placeholders; patterns with arguments go to Lookups.Current.Translate
    /// directly.
    /// </summary>
    private static string Translate(string key) => Lookups.Current.Translate(key);
}
