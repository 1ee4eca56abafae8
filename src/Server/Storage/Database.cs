using Microsoft.Data.Sqlite;

namespace Linxi.Server;

/// <summary>
/// An SQLite connection for one thread at a time. Queries are interpolated strings whose values become parameters, so no player's
/// text can reach the SQL.
/// </summary>
sealed class Database : IDisposable
{
    const int ReadOnly = 8, Corrupt = 11, CannotOpen = 14, NotADatabase = 26;
    const int PageSize = 4096;

    readonly SqliteConnection connection;
    readonly long mostPages;
    readonly Dictionary<string, SqliteCommand> commands = [];
    SqliteTransaction? transaction;

    Database(string file, long largest)
    {
        mostPages = largest / PageSize;

        // All requests wait while another program locks the file, so it is better to fail soon.
        var options = new SqliteConnectionStringBuilder { DataSource = file, Pooling = false, DefaultTimeout = 1 };
        connection = new SqliteConnection(options.ToString());
        try
        {
            connection.Open();
            ExecuteScript($"PRAGMA page_size = {PageSize}; PRAGMA max_page_count = {mostPages}");
            ExecuteScript("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL");
            if (QueryFirst($"PRAGMA quick_check(1)", row => row.GetString(0)) is var found and not "ok")
                throw new SqliteException(found, Corrupt);
            ExecuteScript(Schema.Sql);
            if (QueryNumber($"SELECT count(*) FROM pragma_table_info('receipts') WHERE name = 'time'") == 0)
                ExecuteScript(Schema.AddReceiptTimes);
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Whether less than a quarter of the database is still free.</summary>
    public bool IsShortOfRoom =>
        QueryNumber($"SELECT page_count - freelist_count FROM pragma_page_count, pragma_freelist_count") > mostPages * 3 / 4;

    /// <summary>The number of rows that were written since the start.</summary>
    public long Changes => QueryNumber($"SELECT total_changes()");

    /// <summary>Opens or creates a database; in memory without a file. A damaged file is set aside.</summary>
    /// <param name="largest">The size in bytes at which it is full.</param>
    /// <exception cref="UnauthorizedAccessException">Nothing can be written there.</exception>
    /// <exception cref="IOException">Something is in the way that may pass, such as a lock or a full disk.</exception>
    public static Database Open(string? file, long largest)
    {
        if (file == null) return new(":memory:", largest);
        try
        {
            return new(file, largest);
        }
        catch (SqliteException damage) when (damage.SqliteErrorCode is Corrupt or NotADatabase)
        {
            SetAside(file);
            return new(file, largest);
        }
        catch (SqliteException fault)
        {
            string message = $"{file} can't be opened: {fault.Message}";
            throw fault.SqliteErrorCode is ReadOnly or CannotOpen
                ? new UnauthorizedAccessException(message, fault)
                : new IOException(message, fault);
        }
    }

    public SqliteTransaction Begin() => transaction = connection.BeginTransaction();

    public void Execute(FormattableString sql) => Prepare(sql).ExecuteNonQuery();

    public List<T> Query<T>(FormattableString sql, Func<SqliteDataReader, T> read)
    {
        using var reader = Prepare(sql).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    /// <summary>The first row; without one the type's default, which is zeros for numbers and tuples of them.</summary>
    public T? QueryFirst<T>(FormattableString sql, Func<SqliteDataReader, T> read) => Query(sql, read).FirstOrDefault();

    public long QueryNumber(FormattableString sql) => QueryFirst(sql, row => row.GetInt64(0));

    public void Dispose()
    {
        foreach (var command in commands.Values) command.Dispose();
        connection.Dispose();
    }

    SqliteCommand Prepare(FormattableString sql)
    {
        if (!commands.TryGetValue(sql.Format, out var command))
        {
            command = connection.CreateCommand();
            object[] names = [.. Enumerable.Range(0, sql.ArgumentCount).Select(index => $"$value{index}")];
            command.CommandText = string.Format(sql.Format, names);
            foreach (string name in names) command.Parameters.Add(new SqliteParameter(name, null));
            commands[sql.Format] = command;
        }
        for (int i = 0; i < sql.ArgumentCount; i++)
            command.Parameters[i].Value = sql.GetArgument(i);
        command.Transaction = transaction;
        return command;
    }

    void ExecuteScript(string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    static void SetAside(string file)
    {
        string aside = Enumerable.Range(1, int.MaxValue).Select(number => $"{file}.damaged{number}")
            .First(name => !File.Exists(name));
        foreach (string part in new[] { "", "-wal", "-shm" }.Where(part => File.Exists(file + part)))
            File.Move(file + part, aside + part);
    }
}
