using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>What all pieces of the display at home know and do alike.</summary>
public abstract class HomePart : Component
{
    protected const float Countdown = 3;

    protected static MainSceneController? Home => MainSceneController.Instance;
    protected Prefs Prefs => Stage.Platform.Prefs;

    protected static void Write(Text? text, string value)
    {
        text?.Value = value;
    }

    protected static void Punch(SceneObject icon) => icon.Get<PunchAnimator>()?.StartAnimation(0.5f);

    protected static void Show(SceneObject? item, bool isShown)
    {
        item?.Active = isShown;
    }

    protected static void Remind(NotificationType type, int id, string title, string message, double seconds) =>
        NotificationController.Instance()
            .SendNotification(title.Translate(), message, My.DeviceTime.AddSeconds(seconds), type, id);
}

/// <summary>A piece of the display at home with a name of its own. There is none outside that scene.</summary>
public abstract class HomePart<T> : HomePart where T : HomePart<T>
{
    public static T? Instance => MainSceneUIManager.Instance?.Part<T>();

    protected static MainSceneUIManager Display => MainSceneUIManager.Instance!;
}
