using System.Collections;
using System.Text.Json.Nodes;

namespace Orvane.Game.Startup;

/// <summary>Gives a new captain a name and a ship, until they can choose both.</summary>
public sealed class FirstShip : Component
{
    private const int Sparrow = 201;

    protected override void Start() => Run(Launch());

    private IEnumerator Launch()
    {
        Pending.Note();
        // Long enough to read it.
        yield return Yielders.Get(4);
        UserManager.Instance.CreateRoleRandomNameRequest(new(Object, reply => UserManager.Instance.CreateRoleRequest(GoHome,
            genderType: Random.Shared.Next(1, 3), raceType: 1, $"{JsonNode.Parse(reply!.message)!["UserName"]}", Sparrow)));
    }

    private static void GoHome(string message, bool succeeded, ErrorCode errorCode)
    {
        if (succeeded) GameController.ReloadGame(false);
        else AlertController.ShowAlert("Error".Translate(), message, closeAction: () => GameController.ReloadGame(false));
    }
}
