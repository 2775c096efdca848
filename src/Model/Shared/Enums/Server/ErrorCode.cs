namespace Orvane.Model.Shared.Enums;

public enum ErrorCode
{
    NoError,
    CriticalError,
    NonCriticalError = 100,
    Warning = 200,
    AuthenticationJWTFailed = 400,
    RecaptchaFailed,
    RecaptchaFailedThreeTimes,
    UserAccountBanned = 444,
    RequireClientUpdate = 999,
    EmailVerification = 300,
    AlreadyVerifiedReceipt = 123,
    TimeLimitReached = 403,
    Maintenance = 500,
    PurchaseNotMetRequirement = 124,
    PurchaseOnceOnlyError,
    PurchaseBundleInfoNotFound,
    PurchaseAlreadyRewarded,
    TooManyAccounts = 445,
}
