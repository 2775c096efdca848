namespace Orvane.Model.Shared.Enums;

/// <summary>The powers that a ship can fly for. The names are the keys of what players read.</summary>
public enum Faction
{
    Unknown,
    Pirate,
    Federation,
    Ventari,
}
