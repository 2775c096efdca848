namespace Orvane.Model.Records.Crew;

public partial class OvCharacter
{
    /// <summary>A member's abilities at its level. The temporary gains last for one battle.</summary>
    public sealed partial class CharacterStats(OvCharacter member)
    {
        public OvCharacter Character { get; } = member;

        public double tempHP { get; set; }
        public double tempATK { get; set; }
        public double tempRPR { get; set; }
        public double tempPLT { get; set; }
        public double tempWPN { get; set; }
        public double tempSCI { get; set; }
        public double tempENG { get; set; }
        public double tempABL { get; set; }
        public double tempSTA { get; set; }
        public double tempRST { get; set; }
    }
}
