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

    /// <summary>After too many wrong passwords the right one, too, has to wait.</summary>
    TooManyTries = 429,

    /// <summary>The server couldn't keep it just now. Whoever asks again may have more luck.</summary>
    NotKept = 507,
}
