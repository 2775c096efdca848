using System.Runtime.InteropServices;

namespace Orvane.Desktop;

/// <summary>Hears when the system or the console asks the program to end, so that it can save first.</summary>
internal sealed class Ending : IDisposable
{
    private readonly PosixSignalRegistration[] signals;
    private volatile bool isAsked;

    public Ending() =>
        signals = [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }
            .Select(signal => PosixSignalRegistration.Create(signal, HandleSignal))];

    public bool IsAsked => isAsked;

    public void Dispose()
    {
        foreach (PosixSignalRegistration signal in signals) signal.Dispose();
    }

    private void HandleSignal(PosixSignalContext context) => isAsked = context.Cancel = true;
}
