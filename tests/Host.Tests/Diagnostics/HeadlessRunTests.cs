namespace Linxi.Host.Tests;

public sealed class HeadlessRunTests
{
    /// <summary>A run begins with a window of its own, so an earlier size would be lost without a word.</summary>
    [Fact]
    public void A_window_resized_before_its_run_is_refused()
    {
        Screen.Resize(960, 720);
        Assert.Throws<InvalidOperationException>(() => new HostRun());
        using var run = new HostRun();
        Screen.Resize(960, 720);
        run.Step();
        Assert.Equal(960, Screen.Width);
    }
}
