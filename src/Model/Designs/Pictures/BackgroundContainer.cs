/*
 * Holds the backgrounds under their wire name, with backgrounds reading Records.
 */
namespace Orvane.Model.Designs.Pictures;

[Wire("Backgrounds")]
public sealed class BackgroundContainer : DesignAbstractContainer<BackgroundContainer, OvBackground>
{
    public List<OvBackground> backgrounds => Records;
}
