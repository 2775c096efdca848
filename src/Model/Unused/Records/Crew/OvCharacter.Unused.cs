using Orvane.Model.Designs.Crew;
namespace Orvane.Model.Records.Crew;

public partial class OvCharacter
{
    private Link<CharacterDesign> rootDesign;

    /// <summary>Goes up from record to record; −1 for one that was made from a design.</summary>
    public int creationID { get => field != 0 ? field : field = CharacterId == 0 ? -1 : Lookups.Current.NextCreationId(); }

    /// <summary>The member wears other kinds of equipment than the design from which its own was made.</summary>
    public bool ISMKCrew =>
        CharacterDesign is { } own && rootDesign.Get(own.RootCharacterDesignId) is { } root && root.EquipmentMask != own.EquipmentMask;
    public bool IsOwnCrewDonatedToFleet => IsOwnCrew && !DeploymentExpired;

    public double GetBasePercentageForLevel(int level) => 1 - GetFinalPercentageForLevel(level);

    public double GetResearchStatForLevel(int level) =>
        CharacterDesign is { } own ? GetStatForLevel(level, own.Research, own.FinalResearch, 0, 1) : 0;

    public sealed partial class CharacterStats
    {
        /// <summary>In hundredths, as hit points are.</summary>
        public double BigABL => Math.Round(ABL * 100, 10, MidpointRounding.AwayFromZero);
    }
}
