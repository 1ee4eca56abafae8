using System.Reflection;

namespace Linxi.Host;

/// <summary>The settings that the engine starts with.</summary>
public sealed record EngineOptions
{
    /// <summary>The assemblies whose components content can use, besides the engine's own.</summary>
    public Assembly[] Assemblies { get; init; } = [];

    /// <summary>The folders with content. A file of a later folder hides the file of the same name in an earlier one.</summary>
    public string[] ContentFolders { get; init; } = [];

    /// <summary>The folder of the save. Without one the preferences last only as long as the run.</summary>
    public string? SaveFolder { get; init; }

    public int Seed { get; init; }

    /// <summary>Whether to run without window, graphics and audio device. Such a run is <see cref="Deterministic"/>.</summary>
    public bool Headless { get; init; }

    /// <summary>
    /// Whether clock, calendar, background work and web requests advance with the steps, so that a run repeats exactly.
    /// </summary>
    public bool Deterministic { get => field || Headless; init; }

    /// <summary>The date and time at the first step of a deterministic run.</summary>
    public DateTime StartDate { get; init; } = new(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>The system's preferred language, as a code such as "en" or "zh".</summary>
    public string SystemLanguage { get; init; } = "en";

    /// <summary>The language that the player asked for on the command line.</summary>
    public string? Language { get; init; }

    /// <summary>Answers web requests in place of the network. A <see cref="DelegatingHandler"/> can pass them on to it.</summary>
    public HttpMessageHandler? WebHandler { get; init; }

    /// <summary>Returns the text for a word key in the player's language, for labels.</summary>
    public Func<string, string> Words { get; init; } = key => key;

    /// <summary>Chooses the shader for the materials of model files.</summary>
    public Func<ModelSurface, string> ShaderFor { get; init; } = surface => $"lit/{surface}";
}
