using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Collections;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Home.Scene;

/// <summary>Who and what is aboard when the player comes home, and what waits for them.</summary>
public partial class MainSceneController
{
    /// <summary>Finds anew which crew members make each other better, since that depends on who has a post.</summary>
    private void CheckCharacterCollections()
    {
        if (playerShipEntity is not { } ship) return;
        CollectionManager.Instance.ProcessCharacterCollections([.. ship.characterEntities], SceneName.ToString());
        foreach (CharacterEntity member in ship.characterEntities.ToArray())
            CollectionManager.Instance.CheckCollections(member, SceneName.ToString());
    }

    /// <summary>Crew who were hidden go on with what they were doing.</summary>
    private void WakeCrew()
    {
        foreach (CharacterEntity member in playerShipEntity?.characterEntities ?? [])
            if (member is { Object.IsShown: true, Character.IsAvailable: true }) member.InitializeAnimation();
    }

    /// <summary>Whoever joined the crew meanwhile and found a bunk steps aboard as soon as their pictures are here.</summary>
    private void WelcomeNewcomers()
    {
        ShipMainEntity ship = playerShipEntity!;
        CharacterDesign?[] unknown = [.. ship.OvShip!.Characters
            .Where(member => member.RoomId != 0 && ship.GetCharacterEntityByCharacterId(member.CharacterId) == null)
            .Select(static member => member.CharacterDesign)];
        if (unknown.Length > 0)
            this.Fetch(AssetDownloadHelper.FilesOf(unknown), () => ship.InitializeCrew(CrewQuarters.Instance!.CrewInputEvent, null));
    }

    private static int MarkOfBunks()
    {
        HashCode mark = new();
        foreach (OvCharacter member in My.Ship.Characters)
            if (member.RoomId != 0) mark.Add(member.CharacterId);
        return mark.ToHashCode();
    }

    private int MarkOfPosts()
    {
        HashCode mark = new();
        foreach (CharacterEntity member in playerShipEntity?.characterEntities ?? [])
            mark.Add((member.Id, member.Character?.CharacterDesignId, member.Character?.IsAvailable));
        return mark.ToHashCode();
    }

    /// <summary>The player may have to start anew.</summary>
    private static void CheckPendingServerMessage()
    {
        OvMessage? message = pendingServerMessage;
        pendingServerMessage = null;
        if (message is { ActivityType: ActivityType.UpdateSyncData })
            AlertController.ShowError(message.MessageString, static () => GameHooks.Current.StartAfresh());
    }
}
