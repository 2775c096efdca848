namespace Orvane.Game.Social.Chat.Battle;

/// <summary>What one of both captains has said.</summary>
public sealed class BattleChatCell : ChatCell
{
    public SceneObject fleetLine = null!;

    protected override void Fill(OvMessage record)
    {
        base.Fill(record);
        fleetLine.Active = record.AllianceId != 0;
    }
}
