/*
 * Recycles edges: GetConnection hands out a cleared or new one and tracks it as used until it is
 * freed singly or with all the others.
 */
namespace Linxi.Game;

// A pool of the edges from which bosses build their routes.
public sealed partial class LogicRoot
{
    readonly Stack<RunTimePathConnection> freeConnections = [];
    readonly HashSet<RunTimePathConnection> usedConnections = [];

    public RunTimePathConnection GetConnection()
    {
        if (freeConnections.TryPop(out var connection)) connection.Clear();
        else connection = new RunTimePathConnection();
        usedConnections.Add(connection);
        return connection;
    }

    public void FreeConnection(RunTimePathConnection connection)
    {
        // An edge that isn't in use is ignored, so freeing one twice can't hand it to two routes.
        if (usedConnections.Remove(connection)) freeConnections.Push(connection);
    }

    public void FreeAllConnection()
    {
        foreach (var connection in usedConnections)
            freeConnections.Push(connection);
        usedConnections.Clear();
    }
}
