using Orvane.Game.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Entities;

/// <summary>A room that is being built or upgraded: its countdown, and its end.</summary>
public partial class RoomMainEntity
{
    private bool isCountingDown;
    private int shownSeconds = -1;

    public void StartRoomConstructionTimer()
    {
        shownSeconds = -1;
        ShowCountdown(true);
        Object?.Get<Image>()?.Show(RoomDesign?.ConstructionSprite);
    }

    public void StopRoomConstructionTimer() => ShowCountdown(false);

    /// <summary>It takes the place of the room's name.</summary>
    private void ShowCountdown(bool isShown)
    {
        isCountingDown = isShown;
        Figure?.timerText?.Active = isShown;
        Figure?.logo?.Active = !isShown;
        Figure?.text?.Active = !isShown;
    }

    /// <summary>The room is what it was to become, or again what it was.</summary>
    public void ConstructionFinished(bool canceled)
    {
        if (Room is not { } room || shipEntity?.OvShip is not { } ship) return;
        if (Object is { } picture)
        {
            SoundManager.Instance.PlaySoundAt("constructionComplete.ogg", picture.Box.WorldPosition);
            if (!canceled) SoundManager.Instance.PlaySoundAt("ship/built", picture.Box.WorldPosition);
        }
        room.RoomStatus = RoomStatus.Normal;
        if (canceled)
        {
            room.UpgradeRoomDesignId = 0;
            room.CurrentSkinId = room.PreviousSkinId;
        }
        RoomDesign? design = canceled ? room.RoomDesign : room.UpgradeToRoomDesign ?? room.RoomDesign;
        // What it makes counts from then on, however late the player sees it.
        DateTime end = canceled || design == null ? My.Now : room.ConstructionStartDate.AddSeconds(design.ConstructionTime);
        RoomManager.Instance.ReplaceRoomNew(ship, this, design, constructing: false, isMainSceneEntity, room.CurrentSkinId);
        RoomWorks.StartMaking(room, end);
        if (room.RoomType == RoomType.Engine) shipEntity.Figure?.CreateOrRefreshThrusters();
        RefreshDisplay();
        TellTutorial();
    }

    private void CountDown()
    {
        if (!isCountingDown || Room is not { } room) return;
        double left = room.ConstructionTimeRemaining;
        if ((int)left != shownSeconds && Figure?.timerText?.Get<Text>() is { } timer)
            timer.Value = SharedManager.Instance.ConvertTimeToString(shownSeconds = (int)left);
        if (left > 0) return;
        StopRoomConstructionTimer();
        ConstructionFinished(canceled: false);
    }

    private void RefreshDisplay()
    {
        if (MainSceneUIManager.Instance is not { } display) return;
        if (Object != null && display.selectedObject == Object) display.PutEverythingDown();
    }
}
