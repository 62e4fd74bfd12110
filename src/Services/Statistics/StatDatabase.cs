/*
 * Keeps records in SQLite tables whose columns follow the properties of the record types. Write
 * and Read pass a job to Queue, which chains it behind the previous one; Persist runs it and
 * decides whether a failure is retried, met with a recreated file or turned into a fallback value.
 * The connection and the table cache belong to the running job and have no lock, so Dispose closes
 * them only after the last job.
 */
using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Kestrane.Services.Statistics;

/// <summary>
/// Stores records in a SQLite file. Jobs run in order on a background thread, so a read sees every earlier write. A locked file
/// is retried; a damaged one is set aside and recreated.
/// </summary>
public sealed class StatDatabase(string path) : IDisposable
{
    const int Busy = 5;
    const int Locked = 6;
    const int Corrupt = 11;
    const int Constraint = 19;
    const int NotADatabase = 26;

    readonly Dictionary<Type, StatTable> tables = [];
    SqliteConnection? connection;
    Task working = Task.CompletedTask;
    volatile bool isClosing;

    SqliteConnection Connection => connection ??= Open();

    /// <summary>Writes records in one transaction. A rejected one is logged and does not affect the others.</summary>
    public Task Write(IReadOnlyList<object> records) => Queue(() => Insert(records), otherwise: 0);

    /// <summary>All records of a type, the oldest first; empty when they cannot be read.</summary>
    public Task<List<T>> Read<T>()
        where T : new() => Queue(ReadRows<T>, otherwise: []);

    /// <summary>Waits for all queued jobs.</summary>
    public void Dispose()
    {
        // Must precede the wait: a job retrying on a locked file gives up only once this is set,
        // and Wait would last as long as the lock.
        isClosing = true;
        working.Wait();
        Close();
    }

    Task<T> Queue<T>(Func<T> job, T otherwise)
    {
        // Persist turns a job's exception into the fallback, so a failed job does not stop the
        // next. Calls must not overlap, as working is read and replaced without a lock.
        var queued = working.ContinueWith(_ => Persist(job, otherwise), TaskScheduler.Default);
        working = queued;
        return queued;
    }

    T Persist<T>(Func<T> job, T otherwise)
    {
        var (wasLocked, wasRenewed) = (false, false);
        while (true)
        {
            try
            {
                return job();
            }
            catch (SqliteException e) when (e.SqliteErrorCode is Busy or Locked && !isClosing)
            {
                if (!wasLocked) // Each try has waited a second.
                    Log.Warning("[Statistics] The database is locked; trying again until it is free.");
                wasLocked = true;
            }
            catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NotADatabase && !wasRenewed)
            {
                Log.Error($"[Statistics] The database is damaged and is recreated: {e.Message}");
                // Allows one renewal per job: if the next try finds damage again, the last catch
                // ends the loop with the fallback.
                wasRenewed = true;
                Close();
                Log.Guard("[Statistics]", () => SafeFile.SetAside(path));
            }
            catch (Exception e)
            {
                Log.Error("[Statistics] The database cannot be used", e);
                return otherwise;
            }
        }
    }

    SqliteConnection Open()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Without pooling, disposing really closes the file, which Persist needs before setting it
        // aside. The timeout lets a command wait about a second for a lock before it throws.
        var opened = new SqliteConnection(
            new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 }.ToString());
        opened.Open();
        return opened;
    }

    void Close()
    {
        connection?.Dispose();
        connection = null;
        // A recreated file has no tables, so TableOf must look again.
        tables.Clear();
    }

    int Insert(IReadOnlyList<object> records)
    {
        // ToList makes TableOf run before the transaction begins; it may open one of its own, and
        // SQLite cannot nest them.
        var byTable = records.GroupBy(record => TableOf(record.GetType())).ToList();
        using var transaction = Connection.BeginTransaction();
        foreach (var rows in byTable)
        {
            using var insert = Command(rows.Key.Insert);
            foreach (var row in rows)
                InsertRow(insert, rows.Key, row);
        }
        transaction.Commit();
        return records.Count;
    }

    static void InsertRow(SqliteCommand insert, StatTable table, object row)
    {
        insert.Parameters.Clear();
        foreach (var property in table.Properties)
            insert.Parameters.AddWithValue($"${property.Name}", property.GetValue(row) ?? DBNull.Value);
        // Only a broken constraint or an unusable value costs just its row. A lock or damage goes
        // up to Persist, which can repeat the whole batch because the uncommitted transaction is
        // rolled back.
        try
        {
            insert.ExecuteNonQuery();
        }
        catch (Exception e) when (e is SqliteException { SqliteErrorCode: Constraint } or InvalidOperationException)
        {
            Log.Error($"[Statistics] A {table.Name} was not stored: {e.Message}");
        }
    }

    List<T> ReadRows<T>()
        where T : new()
    {
        var table = TableOf(typeof(T));
        using var select = Command(table.Select);
        using var reader = select.ExecuteReader();
        List<T> rows = [];
        while (reader.Read())
        {
            var row = new T();
            // Columns are matched by position, so Select must list them in the order of
            // Properties. NULL leaves the value that the constructor set.
            foreach (var (column, property) in table.Properties.Index().Where(each => !reader.IsDBNull(each.Index)))
                property.SetValue(row, Converted(reader.GetValue(column), property.PropertyType));
            rows.Add(row);
        }
        return rows;

        // SQLite integers arrive as long: a stored 3 becomes an int 3, or the enum value 3.
        static object Converted(object value, Type type) =>
            type.IsEnum ? Enum.ToObject(type, value) : Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
    }

    // A type's table is examined once: created, or migrated when the type has gained a property.
    StatTable TableOf(Type type)
    {
        if (tables.TryGetValue(type, out var known))
            return known;
        var table = new StatTable(type);
        var columns = ColumnsOf(table.Name);
        // No columns means no table yet. Columns without a property change nothing; with
        // properties A and B but only column A, Migrate gets [A].
        if (!table.Properties.All(property => columns.Contains(property.Name)))
        {
            using var transaction = Connection.BeginTransaction();
            using var change = Command(columns.Count == 0 ? table.Create : table.Migrate(columns));
            change.ExecuteNonQuery();
            transaction.Commit();
        }
        return tables[type] = table;
    }

    List<string> ColumnsOf(string table)
    {
        using var query = Command("SELECT name FROM pragma_table_info($table)");
        query.Parameters.AddWithValue("$table", table);
        using var reader = query.ExecuteReader();
        List<string> names = [];
        while (reader.Read())
            names.Add(reader.GetString(0));
        return names;
    }

    SqliteCommand Command(string statement)
    {
        var command = Connection.CreateCommand();
        command.CommandText = statement;
        return command;
    }
}
