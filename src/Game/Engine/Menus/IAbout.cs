namespace Orvane.Game.Engine.Menus;

/// <summary>A panel or scene that has to know what it is about before it appears.</summary>
public interface IAbout<in TSubject>
{
    /// <summary>Tells what the panel or scene is about, before anything on it wakes.</summary>
    void Take(TSubject subject);
}
