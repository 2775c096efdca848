using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Battle;

/// <summary>What a crew member does next in an adventure. It never travels.</summary>
public sealed class OvAdventureCommand
{
    public int frame { get; set; }
    public AdventureCommandTypes commandType { get; set; }
    public IBattleEntity? target { get; set; }
}
