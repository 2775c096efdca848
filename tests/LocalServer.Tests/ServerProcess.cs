using System.Diagnostics;

namespace Orvane.ServerTests;

/// <summary>
/// The server in a process of its own, which a test can kill: this same program, told to run <see cref="ServerProgram"/>.
/// </summary>
internal sealed class ServerProcess : IDisposable
{
    public const string Folder = "ORVANE_TEST_SERVER";
    private readonly Process process;

    public ServerProcess(string folder)
    {
        ProcessStartInfo start = new(Environment.ProcessPath!) { RedirectStandardInput = true, RedirectStandardOutput = true };
        if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet") start.ArgumentList.Add(typeof(ServerProcess).Assembly.Location);
        foreach (string word in new[] { "-noColor", "-explicit", "only", "-method", $"*.{nameof(ServerProgram.Serve)}" })
            start.ArgumentList.Add(word);
        start.Environment[Folder] = folder;
        process = Process.Start(start)!;
        string? line;
        do line = process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The server's process didn't start.");
        while (!line.StartsWith("http", StringComparison.Ordinal));
        Address = line.Split(' ')[0];
        Token = line.Split(' ')[1];
    }

    public string Address { get; }
    public string Token { get; }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
