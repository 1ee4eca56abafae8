using System.Collections.Concurrent;
using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Linxi.Server.Web;

/// <summary>
/// Refuses a client who holds too many connections open, since each costs memory, whether it asks for anything or not.
/// </summary>
/// <param name="proxy">All clients of a proxy share its address, so it has no limit.</param>
sealed class ConnectionLimit(IPAddress? proxy)
{
    // A game that starts may open twenty, and fifty players may share an address.
    public const int PerClient = 1000;

    readonly ConcurrentDictionary<string, int> open = [];

    public ConnectionDelegate Over(ConnectionDelegate next) => async connection =>
    {
        var address = (connection.RemoteEndPoint as IPEndPoint)?.Address;
        if (address == null || address.MapToIPv6().Equals(proxy?.MapToIPv6()))
        {
            await next(connection);
            return;
        }
        string client = WebServer.Client(address);
        try
        {
            if (open.AddOrUpdate(client, 1, static (_, count) => count + 1) > PerClient) connection.Abort();
            else await next(connection);
        }
        finally
        {
            // The last one to leave takes the entry along, unless somebody has just come.
            if (open.AddOrUpdate(client, 0, static (_, count) => count - 1) == 0) open.TryRemove(new(client, 0));
        }
    };
}
