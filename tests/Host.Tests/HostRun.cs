namespace Linxi.Host.Tests;

/// <summary>The bare host with the given files as its only content, and the components of these tests.</summary>
sealed class HostRun(params (string Name, string Text)[] files) : HeadlessRun(Options, files)
{
    public static EngineOptions Options => new() { Assemblies = [typeof(HostRun).Assembly] };
}
