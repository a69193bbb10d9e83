/*
 * Wraps one SQLite connection for the rest of the server. Open checks the file, applies the schema
 * and hands out the object; Run, Find, FindAll and Insert then all go through Prepare, which
 * reuses one command for each SQL text. Inside Do, the first of these calls begins a transaction
 * that the later ones share, and Do commits it or rolls it back. Connection, commands and
 * transaction are shared state without a lock, so callers must take turns.
 */
using Microsoft.Data.Sqlite;

namespace Quillo.Server.Api;

/// <summary>The game server's state, in one file that survives any end of the program.</summary>
internal sealed class ServerDatabase : IDisposable
{
    /// <summary>
    /// Runs at each opening, so each statement has to bear repetition. A table that exists is left
    /// as it is: a column added here doesn't reach older files. Other code leans on the keys: the
    /// one on scores is the conflict target when a better score replaces a worse one, and the one
    /// on profiles stops a second save.
    /// </summary>
    private const string Schema = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = FULL;
        CREATE TABLE IF NOT EXISTS players (
            id INTEGER PRIMARY KEY AUTOINCREMENT,
            created_at INTEGER NOT NULL,
            facebook_id TEXT UNIQUE, facebook_name TEXT, facebook_email TEXT,
            apple_id TEXT UNIQUE,
            push_address TEXT);
        CREATE TABLE IF NOT EXISTS devices (id TEXT PRIMARY KEY, player_id INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS heirs (guest_id INTEGER PRIMARY KEY, player_id INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS sessions (
            device_id TEXT PRIMARY KEY,
            player_id INTEGER NOT NULL,
            token BLOB NOT NULL UNIQUE,
            refresh_token BLOB NOT NULL UNIQUE,
            expires_at INTEGER NOT NULL,
            is_replaced INTEGER NOT NULL DEFAULT 0);
        CREATE INDEX IF NOT EXISTS sessions_of_player ON sessions (player_id);
        CREATE TABLE IF NOT EXISTS profiles (player_id INTEGER PRIMARY KEY, version INTEGER NOT NULL, json TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS payments (
            id TEXT PRIMARY KEY,
            player_id INTEGER NOT NULL,
            product_id TEXT NOT NULL,
            status INTEGER NOT NULL DEFAULT 0,
            prepared_at INTEGER NOT NULL,
            transaction_id TEXT UNIQUE,
            price TEXT NOT NULL DEFAULT '');
        CREATE INDEX IF NOT EXISTS payments_of_player ON payments (player_id, status);
        CREATE TABLE IF NOT EXISTS personas (player_id INTEGER PRIMARY KEY, body BLOB NOT NULL);
        CREATE TABLE IF NOT EXISTS scores (
            round_id TEXT NOT NULL,
            player_id INTEGER NOT NULL,
            score INTEGER NOT NULL,
            reached_at INTEGER NOT NULL,
            PRIMARY KEY (round_id, player_id));
        CREATE TABLE IF NOT EXISTS rounds (
            id TEXT PRIMARY KEY,
            kind TEXT NOT NULL,
            lane INTEGER NOT NULL,
            event TEXT NOT NULL,
            starts_at INTEGER NOT NULL,
            ends_at INTEGER NOT NULL,
            rewards_until INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS invitations (guest_id INTEGER PRIMARY KEY, host_id INTEGER NOT NULL, finished_at INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS gifts (
            id TEXT PRIMARY KEY,
            sender_id TEXT NOT NULL,
            receiver_id TEXT NOT NULL,
            status INTEGER NOT NULL,
            made_at INTEGER NOT NULL);
        CREATE INDEX IF NOT EXISTS gifts_of_sender ON gifts (sender_id, made_at);
        CREATE INDEX IF NOT EXISTS gifts_of_receiver ON gifts (receiver_id, made_at);
        CREATE TABLE IF NOT EXISTS claims (
            player_id INTEGER NOT NULL,
            item TEXT NOT NULL,
            claimed_at INTEGER NOT NULL,
            PRIMARY KEY (player_id, item));
        CREATE TABLE IF NOT EXISTS talks (
            id INTEGER PRIMARY KEY,
            player_id INTEGER NOT NULL,
            type INTEGER NOT NULL,
            text TEXT NOT NULL,
            written_at INTEGER NOT NULL,
            is_read INTEGER NOT NULL);
        CREATE INDEX IF NOT EXISTS talks_of_player ON talks (player_id, id);
        CREATE TABLE IF NOT EXISTS events (
            id TEXT NOT NULL UNIQUE,
            player_id INTEGER NOT NULL,
            created_at INTEGER NOT NULL,
            received_at INTEGER NOT NULL,
            body BLOB NOT NULL);
        """;

    /// <summary>
    /// SQLite's primary result codes for a malformed file and for one that is no database.
    /// </summary>
    private const int Corrupt = 11;
    private const int NoDatabase = 26;

    private readonly SqliteConnection _connection;
    private readonly Dictionary<string, SqliteCommand> _commands = [];
    private SqliteTransaction? _transaction;
    /// <summary>
    /// True only while Do runs its work; outside of it each statement stands for itself.
    /// </summary>
    private bool _isWorking;

    private ServerDatabase(string file)
    {
        PrivateFolder.Make(Path.GetDirectoryName(file)!);

        // The files that the database makes beside it are as private as this one.
        PrivateFolder.MakeFile(file);
        // Without pooling, Dispose really closes the file, which must happen before a damaged one
        // is moved away.
        _connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        _connection.Open();
    }

    /// <summary>Opens the state. A damaged one is set aside, and a new one begins.</summary>
    /// <param name="file">Made when it is missing.</param>
    /// <param name="warn">Hears of the damage.</param>
    public static ServerDatabase Open(string file, Action<string> warn)
    {
        // Stands before the try, so a failure to make or open the file goes to the caller and
        // nothing is set aside.
        var data = new ServerDatabase(file);
        try
        {
            // The check gives the single row "ok", or a text about the first problem, which
            // becomes the message. A file that is no database makes the query itself fail, and
            // IsDamage recognises that.
            if (data.Find("PRAGMA quick_check(1)", static row => row.GetString(0)) is not "ok" and var damage)
                throw new InvalidDataException(damage);
            // Has to run outside Do, since SQLite can't switch to WAL within a transaction.
            data.Run(Schema);
            return data;
        }
        catch (Exception failure) when (failure is InvalidDataException || IsDamage(failure))
        {
            data.Dispose();
            // The file is moved while this message is put together, so the call to SetAside must
            // stay even if the wording goes. The log files move along, or they would lie beside
            // the new database. The next Open then finds the path free and makes an empty file.
            warn($"The game server's state can't be read ({failure.Message}). It is kept as {DamagedFile.SetAside(file, "-wal", "-shm")}, and a new one begins.");
            return Open(file, warn);
        }
        catch
        {
            // Other failures, such as a locked file, say nothing about damage: the file stays
            // where it is.
            data.Dispose();
            throw;
        }
    }

    /// <summary>Whether a failure tells of a file that is damaged, or no database at all.</summary>
    public static bool IsDamage(Exception failure) => failure is SqliteException { SqliteErrorCode: Corrupt or NoDatabase };

    /// <summary>Does some work. When it fails, it has changed nothing.</summary>
    /// <remarks>Many requests need no data at all, and most only read: a transaction begins with the first access.</remarks>
    public T Do<T>(Func<T> work)
    {
        // Do must not be called from within its own work: the inner call would commit and drop the
        // transaction of the outer one.
        _isWorking = true;
        try
        {
            var result = work();
            // There is nothing to commit when the work has not touched the data.
            _transaction?.Commit();
            return result;
        }
        finally
        {
            _isWorking = false;
            // After a commit this does nothing; after a failure it rolls back. The field is
            // cleared so that the next work begins its own transaction.
            _transaction?.Dispose();
            _transaction = null;
        }
    }

    /// <param name="sql">Names its values $0, $1 and so on.</param>
    /// <param name="values">What they are.</param>
    /// <returns>How many rows have changed.</returns>
    public int Run(string sql, params ReadOnlySpan<object?> values) => Prepare(sql, values).ExecuteNonQuery();

    /// <summary>The first row, or null.</summary>
    public T? Find<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values)
        where T : class
    {
        // The reader is closed on return, which frees the cached command for the next call with
        // the same text.
        using var rows = Prepare(sql, values).ExecuteReader();
        return rows.Read() ? read(rows) : null;
    }

    public IReadOnlyList<T> FindAll<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values)
    {
        // All rows are copied into the list before the reader closes, so callers hold no open
        // query.
        using var rows = Prepare(sql, values).ExecuteReader();
        var found = new List<T>();
        while (rows.Read())
            found.Add(read(rows));
        return found;
    }

    /// <summary>The number that a new row has got.</summary>
    public long Insert(string sql, params ReadOnlySpan<object?> values) => (long)Prepare(sql + " RETURNING rowid", values).ExecuteScalar()!;

    public void Dispose()
    {
        foreach (var command in _commands.Values)
            command.Dispose();
        _connection.Dispose();
    }

    /// <summary>The database keeps what it has understood of a text, for the next time.</summary>
    private SqliteCommand Prepare(string sql, ReadOnlySpan<object?> values)
    {
        // The whole text is the key. Values belong in parameters, as a text with values written
        // into it would add a new command each time.
        if (!_commands.TryGetValue(sql, out var command))
        {
            command = _connection.CreateCommand();
            command.CommandText = sql;
            // The first call fixes the number of parameters, so each later call with the same text
            // must bring as many values.
            for (var i = 0; i < values.Length; i++)
                command.Parameters.AddWithValue($"${i}", DBNull.Value);
            _commands.Add(sql, command);
        }

        // A deferred transaction takes no write lock until something is written, so work that only
        // reads doesn't hold one.
        if (_isWorking)
            _transaction ??= _connection.BeginTransaction(deferred: true);
        // Set each time, because a reused command still holds the transaction of its last use, and
        // SQLite's library demands the current one.
        command.Transaction = _transaction;
        // The library refuses a plain null as a value; DBNull is what stores NULL.
        for (var i = 0; i < values.Length; i++)
            command.Parameters[i].Value = values[i] ?? DBNull.Value;
        return command;
    }
}
