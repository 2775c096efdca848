namespace Orvane.Game.Regional.Channel.Payments;

/// <summary>Tells offers how payments ended.</summary>
public sealed class PaymentCallbackManager : Singleton<PaymentCallbackManager>
{
    /// <summary>Gets the payment's id.</summary>
    public event Action<string>? OnPaymentSuccess;

    /// <summary>Gets the error.</summary>
    public event Action<string>? OnPaymentFailure;

    public void TriggerPaymentSuccess(string orderId) => OnPaymentSuccess?.Invoke(orderId);
    public void TriggerPaymentFailure(string errorMessage) => OnPaymentFailure?.Invoke(errorMessage);
}
