using System.Reflection;

namespace Linxi.Host;

/// <summary>The settings that the engine starts with.</summary>
public sealed record EngineOptions
{
    /// <summary>The assemblies whose components content can use, besides the engine's own.</summary>
    public Assembly[] Assemblies { get; init; } = [];

    /// <summary>A file of a later folder hides the file of the same name in an earlier one.</summary>
    public string[] ContentFolders { get; init; } = [];

    /// <summary>Without a folder the preferences last only as long as the run.</summary>
    public string? SaveFolder { get; init; }

    public int Seed { get; init; }

    /// <summary>Without window, graphics and audio device. Such a run is <see cref="Deterministic"/>.</summary>
    public bool Headless { get; init; }

    /// <summary>
    /// Clock, calendar, background work and web requests advance with the steps, so that a run repeats exactly.
    /// </summary>
    public bool Deterministic { get => field || Headless; init; }

    /// <summary>The calendar at the first step of a deterministic run.</summary>
    public DateTime StartDate { get; init; } = new(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>The system's preferred language, as a code such as "en" or "zh".</summary>
    public string SystemLanguage { get; init; } = "en";

    /// <summary>The language that the player asked for on the command line.</summary>
    public string? Language { get; init; }

    /// <summary>Answers web requests in place of the network. A <see cref="DelegatingHandler"/> can pass them on to it.</summary>
    public HttpMessageHandler? WebHandler { get; init; }

    /// <summary>Gives labels the text for a key, in the player's language.</summary>
    public Func<string, string> Words { get; init; } = key => key;

    /// <summary>Names the shader that the materials of model files get.</summary>
    public Func<ModelSurface, string> ShaderFor { get; init; } = surface => $"lit/{surface}";
}
