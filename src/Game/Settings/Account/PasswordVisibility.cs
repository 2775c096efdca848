namespace Orvane.Game.Settings.Account;

/// <summary>The eye beside a password.</summary>
internal static class PasswordVisibility
{
    public static void Toggle(TextField field, Button eye)
    {
        SoundManager.Click();
        bool isHidden = field.Content == TextContent.Password;
        field.Content = isHidden ? TextContent.Text : TextContent.Password;
        eye.Icon = SpriteManager.GetSpriteByKey(isHidden ? "VisibilityOffIcon" : "VisibilityIcon")?.EngineSprite;
    }
}
