namespace Orvane.Game.Social;

public sealed partial class MessageManager
{
    public void ParseXMLMessage(string data, bool isPusher = false)
    {
        OvMessage? message = OvObject.Deserialize<OvMessage>(data);
        SharedManager.Instance.SendTaskToMainThread(() => AddNewMessage(message, isPusher));
    }

    public void ParseXMLMessages(string data, bool isPusher = false)
    {
        List<OvMessage> page = MessageContainer.LoadFromText(data).messages;
        SharedManager.Instance.SendTaskToMainThread(() =>
        {
            foreach (OvMessage message in page) AddNewMessage(message, isPusher);
        });
    }

    /// <summary>Forgets all but the important ones.</summary>
    public void ClearAllMessages()
    {
        Version++;
        publicMessageDict.Clear();
        globalMessageDict.Clear();
        privateMessageDict.Clear();
        inboxMessageDict.Clear();
        hasWholeInbox = false;
        allianceMessageDict.Clear();
        marketMessageDict.Clear();
        loadedChannels.Clear();
    }

    /// <summary>Such a letter brings what somebody has paid for at the bank.</summary>
    public bool IsPurchaseMessages(OvMessage msg) => msg is
        { UserName: "tarnwick", ActivityType: ActivityType.Reward, MessageType: MessageType.System, UserId: OvMessage.SystemUserId };

    /// <summary>Hands a page of offers to whoever has looked for them last. It is kept nowhere.</summary>
    public void ParseQueryXMLMessages(string xml)
    {
        List<OvMessage> page = MessageContainer.LoadFromText(xml).messages;
        SharedManager.Instance.SendTaskToMainThread(() => currentMarketQueryAction?.Invoke(page));
    }
}
