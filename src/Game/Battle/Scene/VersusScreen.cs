using Orvane.Model.Shared.Wire;

namespace Orvane.Game.Battle.Scene;

/// <summary>Shows both sides of a battle while its scene is being loaded.</summary>
public abstract class VersusScreen : Component
{
    public Text _lhsUsernameText = null!, _rhsUsernameText = null!;
    public Image topShip = null!, bottomShip = null!;

    private Action? endAction;

    /// <summary>Without a battle it keeps what it shows. In battles against the game's own ships, captains say more than ships.</summary>
    public void UpdateUI(OvBattle? battleModel)
    {
        if (battleModel == null) return;
        bool showsUsers = battleModel.BattleType is BattleType.PVE or BattleType.Mission;
        _lhsUsernameText.Value = showsUsers ? UserIn(battleModel.AttackingUserXml) : battleModel.AttackingShipName;
        _rhsUsernameText.Value = showsUsers ? UserIn(battleModel.DefendingUserXml) : battleModel.DefendingShipName;
        ShowShip(topShip, battleModel.AttackingShipXml);
        ShowShip(bottomShip, battleModel.DefendingShipXml);
    }

    /// <summary>The action runs when the screen has come, or gone.</summary>
    public void ToggleVisibility(bool isShown, Action? endAction)
    {
        this.endAction = endAction;
        foreach (Animator part in Object.GetAllBelow<Animator>()) part["IsShown"] = isShown;
    }

    /// <summary>The animation calls it at its end.</summary>
    public void AnimationEnded() => endAction?.Invoke();

    private static string UserIn(string xml) => OvObject.Deserialize<OvUser>(xml)?.Name ?? "";

    private static void ShowShip(Image picture, string xml)
    {
        int design = OvObject.Deserialize<OvShip>(xml)?.ShipDesignId ?? 0;
        int sprite = ShipManager.Instance.GetShipDesignById(design)?.ExteriorSpriteId ?? 0;
        picture.SetImageSprite(SpriteManager.Instance.GetSpriteById(sprite), nativeSize: false);
    }
}
