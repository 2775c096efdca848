namespace Orvane.Game.Battle.Service;

public static class BattleVerification
{
    extension(Configuration configuration)
    {
        /// <summary>The account that has battles replayed is signed in, or a battle that was interrupted is being finished.</summary>
        public bool BattleVerificationMode => configuration.IsBattleVerificationUser || BattleManager.unfinalizedBattle != null;
    }
}
