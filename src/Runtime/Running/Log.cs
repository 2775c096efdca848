namespace Orvane.Runtime;

public enum LogLevel { Info, Warning, Error }

/// <summary>One line of the log, with the place in the game where it was written.</summary>
public readonly record struct LogLine(LogLevel Level, string Text, string Scene, long Frame)
{
    public override string ToString() => $"{Level}: {Text} [{Scene}, frame {Frame}]";
}

/// <summary>What the game has to say to its developers. The back end decides where the lines go.</summary>
public sealed class Log
{
    private readonly GameRun run;

    internal Log(GameRun run) => this.run = run;

    public event Action<LogLine>? Written;

    public void Info(string text) => Write(LogLevel.Info, text);
    public void Warning(string text) => Write(LogLevel.Warning, text);
    public void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>A fault in the content names its file and line; any other one tells where it happened in the code.</summary>
    public void Error(Exception error) => Write(LogLevel.Error, error is TemplateException ? error.Message : error.ToString());

    private void Write(LogLevel level, string text)
    {
        // The stage itself may have something to say while it is being made.
        Stage? stage = run.Stage;
        Written?.Invoke(new(level, text, stage?.Scenes?.Active?.Name ?? "", stage?.Clock.Frame ?? 0));
    }
}
