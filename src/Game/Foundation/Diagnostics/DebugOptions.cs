using System.Reflection;

namespace Kestrane.Game.Foundation.Diagnostics;

/// <summary>All entries of the developer console. Features add theirs with <see cref="DebugOptionAttribute"/>.</summary>
public static class DebugOptions
{
    static readonly Lazy<DebugOption[]> all = new(() =>
        [.. from type in typeof(DebugOptions).Assembly.GetTypes()
            from member in type.GetMembers(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            let info = member.GetCustomAttribute<DebugOptionAttribute>()
            where info is not null
            let option = new DebugOption(info, member)
            orderby option.Category, option.Name
            select option]);

    /// <summary>Raised with the name of a property that was changed in the console.</summary>
    public static readonly Signal<string> PropertyChanged = new();

    /// <summary>The options available in this build.</summary>
    public static IEnumerable<DebugOption> Current =>
        all.Value.Where(static option => !option.ForDevelopment || GameInstance.Current.Options.Development);

    public static void OnPropertyChanged(string propertyName) => PropertyChanged.Raise(propertyName);
}
