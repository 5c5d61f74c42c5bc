using Lexiglade.Shell;

namespace Lexiglade.Tests;

/// <summary>A whole start with the device online and its server away.</summary>
public class OutageTests
{
    [Theory]
    [InlineData("net fail 503", false)]
    [InlineData("net fail 503", true)]
    [InlineData("net stall", false)]
    [InlineData("net stall", true)]
    [InlineData("net lose", false)]
    [InlineData("net lose", true)]
    public void A_start_without_the_server_logs_warnings_and_no_error(string trouble, bool hasAccount)
    {
        using var game = hasAccount ? Game.StartReturning(level: 30, at: "2026-03-10T12:00") : Game.Prepare();
        game.TakeLog();
        game.Play(trouble);
        game.Kill(at: "2026-03-12T12:00");
        game.Until(() => Director.InitEnd, 90);
        game.Wait(35);

        var log = game.TakeLog();
        Assert.Equal("", string.Join('\n', log.Where(line => line.Kind is LogKind.Error or LogKind.Exception)));
        Assert.Contains(log, line => line.Kind == LogKind.Warning && line.Text.Contains("getConfig"));
    }
}
