namespace Orvane.Game.Engine.Core.Handlers;

public static class OutcomeExtensions
{
    /// <summary>For a screen that may be gone when the answer comes, and then hears nothing: <c>this.WhileHere(ended => ...)</c>.</summary>
    public static Action<Outcome> WhileHere(this Component owner, Action<Outcome> done) => outcome =>
    {
        if (owner.Object.Exists()) done(outcome);
    };

    public static Action<Outcome<T>> WhileHere<T>(this Component owner, Action<Outcome<T>> done) where T : notnull => outcome =>
    {
        if (owner.Object.Exists()) done(outcome);
    };
}
