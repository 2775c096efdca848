namespace Orvane.Model.Records.Crew;

public sealed partial class OvMainCharacter : CharacterManagementInterface;
