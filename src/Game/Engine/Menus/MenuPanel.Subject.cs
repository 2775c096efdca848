namespace Orvane.Game.Engine.Menus;

/// <summary>A menu about something: a room, an item, a player. It knows it from its first moment on.</summary>
public abstract class MenuPanel<TSubject> : MenuPanel, IAbout<TSubject>
{
    private TSubject? subject;
    private bool isTold;

    public TSubject Subject => isTold ? subject! : Usual;

    /// <summary>What the panel is about when nobody says so.</summary>
    protected virtual TSubject Usual =>
        throw new InvalidOperationException($"{GetType().Name} was opened, but nobody said what it is about.");

    /// <summary>What pictures and tests show it with, out of what the player at hand owns.</summary>
    protected virtual TSubject Sample => Usual;

    public void Take(TSubject about)
    {
        subject = about;
        isTold = true;
    }

    protected internal sealed override void TakeSample() => Take(Sample);
}
