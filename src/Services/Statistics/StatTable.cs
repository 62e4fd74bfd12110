using System.Reflection;
using System.Text.RegularExpressions;

namespace Kestrane.Services.Statistics;

/// <summary>
/// The table of one record type: named as the type, with a column for each public property, and "Timestamp" as its key.
/// </summary>
sealed partial class StatTable
{
    const string Key = "Timestamp";

    /// <exception cref="ArgumentException">A name or a property's type is unfit for a table.</exception>
    public StatTable(Type type)
    {
        Type = type;
        Name = Checked(type.Name);
        Properties =
            [.. type.GetProperties(BindingFlags.Public | BindingFlags.Instance).Where(each => each.CanRead && each.CanWrite)];
        Create = $"CREATE TABLE \"{Name}\" ({string.Join(", ", Properties.Select(Definition))})";
        var columns = ColumnList(Properties.Select(each => each.Name));
        Insert = $"INSERT INTO \"{Name}\" ({columns}) VALUES ({string.Join(", ", Properties.Select(each => $"${each.Name}"))})";
        Select = $"SELECT {columns} FROM \"{Name}\" ORDER BY {Key}";
    }

    public Type Type { get; }

    public string Name { get; }

    public PropertyInfo[] Properties { get; }

    public string Create { get; }

    public string Insert { get; }

    public string Select { get; }

    /// <summary>Rebuilds the table with the old rows, keeping the columns that still exist.</summary>
    public string Migrate(IReadOnlyCollection<string> oldColumns)
    {
        var kept = ColumnList(Properties.Select(each => each.Name).Where(oldColumns.Contains));
        return $"""
            ALTER TABLE "{Name}" RENAME TO "{Name}_backup";
            {Create};
            INSERT INTO "{Name}" ({kept}) SELECT {kept} FROM "{Name}_backup";
            DROP TABLE "{Name}_backup"
            """;
    }

    static string ColumnList(IEnumerable<string> names) => string.Join(", ", names.Select(name => $"\"{name}\""));

    static string Definition(PropertyInfo property)
    {
        var affinity = Type.GetTypeCode(property.PropertyType) switch
        {
            TypeCode.String => "TEXT",
            TypeCode.Single or TypeCode.Double => "REAL",
            TypeCode.Boolean or (>= TypeCode.SByte and <= TypeCode.Int64) => "INTEGER",
            _ => throw new ArgumentException($"No column can hold {property.Name}, which is a {property.PropertyType.Name}."),
        };
        return $"\"{Checked(property.Name)}\" {affinity}{(property.Name == Key ? " PRIMARY KEY" : "")}";
    }

    // Names cannot be bound as parameters, so only plain ones may enter a statement.
    static string Checked(string name) =>
        PlainName().IsMatch(name) ? name : throw new ArgumentException($"'{name}' is not a valid table or column name.");

    [GeneratedRegex(@"\A[A-Za-z_][A-Za-z0-9_]*\z")]
    private static partial Regex PlainName();
}
