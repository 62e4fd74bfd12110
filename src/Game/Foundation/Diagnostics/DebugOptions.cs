using System.Reflection;

namespace Kestrane.Game.Foundation.Diagnostics;

/// <summary>
/// All that stands on the sheet of the developers' console. Features put it there with <see cref="DebugOptionAttribute"/>.
/// </summary>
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

    /// <summary>Tells which property was changed on the sheet.</summary>
    public static readonly Signal<string> PropertyChanged = new();

    /// <summary>Those that the running build has.</summary>
    public static IEnumerable<DebugOption> Current =>
        all.Value.Where(static option => !option.ForDevelopment || GameInstance.Current.Options.Development);
}
