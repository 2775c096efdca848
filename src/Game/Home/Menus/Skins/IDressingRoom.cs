using Orvane.Game.Cosmetics;

namespace Orvane.Game.Home.Menus.Skins;

/// <summary>A menu about something that can wear skins.</summary>
public interface IDressingRoom
{
    /// <summary>How it looks without one.</summary>
    (string Name, string Description) OwnLook { get; }

    /// <summary>All that it could wear: first those of its design, then those of what it once was.</summary>
    IEnumerable<Skin> Looks { get; }

    bool Wears(Skin? skin);
    void Describe(SkinSelectionBase entry, Skin? skin);
    void Preview(SceneObject place, Skin? skin);
    void Wear(Skin? skin);
}
