/*
 * Fills a list with a fixed crew after the base panel's own Awake. Each row's KitRow gets one
 * entry and its index, from which it works out sample figures.
 */
namespace Orvane.Game.Engine.Menus;

/// <summary>Shows the pieces that panels are made of, for those who write one.</summary>
public sealed class KitGallery : TabbedMenuPanel
{
    /// <summary>
    /// Who ends the path of the portrait's sprite, so it has to match the sprite's name.
    /// </summary>
    private static readonly (string Who, string Name, string Post)[] crew =
    [
        ("una-wick", "Una Wick", "Engineer, on time or near it"), ("ilu-ven", "Ilu-Ven", "Gunner, candid to a fault"),
        ("grutt-the-neat", "Grutt the Neat", "Cook, good manners"), ("kettle-nine", "Kettle Nine", "Boils, mostly water"),
        ("joss-tinker", "Joss Tinker", "Pilot, knows a shortcut"), ("professor-ibble", "Professor Ibble", "Asks the star questions"),
    ];

    private ScrollList crewList = null!;

    protected override void Awake()
    {
        base.Awake();
        crewList.Show(crew.Length, (row, index) => row.Get<KitRow>()!.Show(crew[index].Who, crew[index].Name, crew[index].Post, index));
    }
}
