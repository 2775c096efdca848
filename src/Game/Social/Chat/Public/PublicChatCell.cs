namespace Orvane.Game.Social.Chat.Public;

/// <summary>What somebody has said to all. People who look after the game can be told by their badge and its color.</summary>
public sealed class PublicChatCell : ChatCell
{
    private const int AdminBadge = 2429, ManagerBadge = 12648;

    private Color? usual;

    protected override void Fill(OvMessage record)
    {
        base.Fill(record);
        usual ??= usernameText.Color;
        usernameText.Color = record.UserSpriteId switch
        {
            AdminBadge => ColorHelper.Red,
            ManagerBadge => ColorHelper.Magenta,
            _ => usual.Value,
        };
        messageText.Color = record.UserSpriteId is AdminBadge or ManagerBadge
            ? ColorHelper.GetColor(ColorHelper.ColorPresets.Tarnwick) : Color.White;
    }
}
