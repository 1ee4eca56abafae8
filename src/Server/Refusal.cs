namespace Linxi.Server;

/// <summary>Ends a handler with the reply "error" and a reason. It rolls nothing back.</summary>
sealed class Refusal(string reason) : Exception(reason);
