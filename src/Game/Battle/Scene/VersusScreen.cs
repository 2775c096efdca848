using System.Collections;

namespace Orvane.Game.Battle.Scene;

/// <summary>Shows both sides of a battle while its scene is being loaded.</summary>
public abstract class VersusScreen : Component
{
    /// <summary>Of its size, while it waits for its pictures: those are fetched only for what is drawn.</summary>
    private const float Unseen = 0.002f;

    /// <summary>A busy computer reads for more than a second, and until it has the hull, one looks into an empty ship.</summary>
    private const float LongestLoading = 3;

    public Text _lhsUsernameText = null!, _rhsUsernameText = null!;
    public VSTransitionShip topShip = null!, bottomShip = null!;

    private SceneObject sides = null!;
    private Action? endAction;

    /// <summary>Without a battle the screen stays as it is. Against the game's own ships it names the captains, not the ships.</summary>
    public void UpdateUI(OvBattle? battleModel)
    {
        if (battleModel == null) return;
        bool showsUsers = battleModel.BattleType is BattleType.PVE or BattleType.Mission;
        _lhsUsernameText.Value = showsUsers ? battleModel.AttackingOvUser?.Name ?? "" : battleModel.AttackingShipName;
        _rhsUsernameText.Value = showsUsers ? battleModel.DefendingOvUser?.Name ?? "" : battleModel.DefendingShipName;
        DestroyShipImages();
        ShowShip(topShip, battleModel.AttackingOvShip);
        ShowShip(bottomShip, battleModel.DefendingOvShip);
    }

    /// <summary>The action runs when the screen has come, or gone; at once, if it is there or gone already.</summary>
    public void ToggleVisibility(bool isShown, Action? endAction)
    {
        this.endAction = endAction;
        StopRoutines();
        if (isShown) Run(Come());
        else Move(false);
    }

    private IEnumerator Come()
    {
        if (!Object.Get<Animator>()!["IsShown"]) sides.Box.Scale = new(Unseen);
        yield return Yielders.Pictures(Stage, LongestLoading);
        sides.Box.Scale = Vector2.One;
        Move(true);
    }

    private void Move(bool isShown)
    {
        Animator own = Object.Get<Animator>()!;
        bool changes = own["IsShown"] != isShown;
        foreach (Animator part in Object.GetAllBelow<Animator>()) part["IsShown"] = isShown;
        if (!changes && !own.IsPlaying) AnimationEnded();
    }

    /// <summary>The animation calls it at its end.</summary>
    public void AnimationEnded()
    {
        if (!Object.Get<Animator>()!["IsShown"])
        {
            DestroyShipImages();
            Object.Active = false;
        }
        Action? ended = endAction;
        endAction = null;
        ended?.Invoke();
    }

    public void DestroyShipImages()
    {
        topShip.DestroyShipImages();
        bottomShip.DestroyShipImages();
    }

    protected virtual void ShowShip(VSTransitionShip place, OvShip? ship) => place.UpdateDisplay(ship);
}
