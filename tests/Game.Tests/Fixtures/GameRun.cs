using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>The real game with its real content, before its first scene; the given files are laid over the content.</summary>
sealed class GameRun(params (string Name, string Text)[] files)
    : HeadlessRun(HeadlessGame.Options() with { WebHandler = new TakenReward() }, files);
