using Orvane.Game.Adventure;
using Orvane.Game.Cosmetics;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Popups;

namespace Orvane.Game.Ai;

/// <summary>Ready-made AI, which new players of the regional edition can give to rooms and crew.</summary>
public sealed partial class AIManager
{
    /// <summary>Fetches the ready-made AI of new players.</summary>
    public void GetOneClickAIRequest(OvsDownloadCompletionHandler? handler) =>
        Send(Request.Json("/WebApi/CreateUserAndAI/GetBeginnerAI").With("argument", 0).Signed(), handler,
            reply => ParseOneClickAIData(reply.Text));

    public void ParseOneClickAIData(string jsonString)
    {
        if (OvJsonObject.Create<BeginnerAIListData>(jsonString) is not { } offered) return;
        if (offered.errorCode == 0) ActivityManager.Instance.UpdateBeginnerAIListData(offered);
        else AlertController.ShowAlert("Oops".Translate(), offered.errorMessage ?? "");
    }

    /// <summary>Gives one of them to a room or crew member; the argument is its id. Each callback gets its share of the reply.</summary>
    public void UseOneClickAIRequest(int argument, int beginnerAIId, Action<Outcome<List<OvResourceGroup>>>? endAction,
        Action<Outcome<List<OvCharacterAction>>>? endCharacterAction, Action<Outcome<List<OvRoomAction>>>? endRoomAction)
    {
        Grants grants = new();
        Send(Request.Json("/WebApi/CreateUserAndAI/UseBeginnerAI").With("argument", argument).With("BeginnerAIId", beginnerAIId).Signed(),
            ended =>
            {
                OvActivateItem written = ended.Value ?? new();
                endAction?.Invoke(new(grants.Join(OvResourceGroup.ParseRewardStrings(written.result)), ended.Error));
                endCharacterAction?.Invoke(new(written.CharacterActions, ended.Error));
                endRoomAction?.Invoke(new(written.RoomActions, ended.Error));
            }, reply =>
            {
                grants.Take(reply);
                reply.Each("Situation", SituationManager.Instance.ParseSituation);
                reply.Each("UserSkin", SkinManager.Instance.ParseUserSkin);
                reply.Each<OvUser>(UserManager.Instance.user.MapAllDataFromUser);
                return reply.Find<OvActivateItem>();
            });
    }
}
