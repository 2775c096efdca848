using Orvane.Model.Rules;

namespace Orvane.Game.Engine.Config;

/// <summary>
/// What the game's editions do differently. As with places, all members are abstract: a new question has an answer for each edition,
/// or doesn't compile.
/// </summary>
public abstract class Edition
{
    private static readonly Edition plain = new PlainEdition(), regional = new RegionalEdition();

    public static Edition Current => Configuration.isChinaBuild ? regional : plain;

    /// <summary>The only language of this edition; none where the player chooses.</summary>
    public abstract string? Language { get; }

    /// <summary>
    /// Players come through an operator's channel. It signs them in, takes their money, and has pages and rules of its own.
    /// </summary>
    public abstract bool HasChannel { get; }

    /// <summary>Events, packages and monthly cards come and go.</summary>
    public abstract bool HasEvents { get; }

    /// <summary>Films can be watched for a reward.</summary>
    public abstract bool HasFilms { get; }

    /// <summary>Newcomers have a manual, and orders for rooms and crew that are ready to be taken.</summary>
    public abstract bool HelpsNewcomers { get; }

    /// <summary>Skins tell who has made them.</summary>
    public abstract bool NamesCreators { get; }

    /// <summary>A click on a price tells what it is.</summary>
    public abstract bool ExplainsPrices { get; }

    /// <summary>How many letters a captain's new name can have where letters are words; elsewhere as many as the first one.</summary>
    public abstract int LongestName { get; }
}

internal sealed class PlainEdition : Edition
{
    public override string? Language => null;
    public override bool HasChannel => false;
    public override bool HasEvents => false;
    public override bool HasFilms => true;
    public override bool HelpsNewcomers => false;
    public override bool NamesCreators => true;
    public override bool ExplainsPrices => true;
    public override int LongestName => (int)TextLimit.Name;
}

internal sealed class RegionalEdition : Edition
{
    public override string Language => "zh-Hans";
    public override bool HasChannel => true;
    public override bool HasEvents => true;
    public override bool HasFilms => false;
    public override bool HelpsNewcomers => true;
    public override bool NamesCreators => false;
    public override bool ExplainsPrices => false;
    public override int LongestName => (int)Names.LongestLater(GameHooks.Current.User.LanguageKey ?? "");
}
