namespace Linxi.Server;

/// <summary>Ends a handler with the reply "error" and a reason. The transaction isn't rolled back.</summary>
sealed class Refusal(string reason) : Exception(reason);
