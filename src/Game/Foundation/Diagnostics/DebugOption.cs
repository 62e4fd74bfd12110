using System.Globalization;
using System.Reflection;

namespace Kestrane.Game.Foundation.Diagnostics;

/// <summary>An entry of the developer console: an action, or a value to read or change.</summary>
public sealed class DebugOption
{
    // So that the log shows the real exception, not the reflection wrapper.
    const BindingFlags Bare = BindingFlags.DoNotWrapExceptions;

    readonly DebugOptionAttribute info;
    readonly MethodInfo? action;
    readonly PropertyInfo? property;

    internal DebugOption(DebugOptionAttribute info, MemberInfo member)
    {
        this.info = info;
        action = member as MethodInfo;
        property = member as PropertyInfo;
        Name = info.Name ?? member.Name;
    }

    public string Category => info.Category;

    public string Name { get; }

    public bool ForDevelopment => info.ForDevelopment;

    public bool IsAction => action is not null;

    public bool IsSwitch => property?.PropertyType == typeof(bool);

    public bool IsNumber => property is not null && !IsSwitch && property.PropertyType != typeof(string);

    public bool IsReadOnly => property is { CanWrite: false };

    public object? Value => property?.GetValue(null, Bare, null, null, null);

    /// <summary>The value as text.</summary>
    public string Text => Convert.ToString(Value, CultureInfo.InvariantCulture) ?? "";

    public void Run() => action?.CreateDelegate<Action>()();

    /// <summary>Sets a value, or parses one from text. Numbers are clamped to their range.</summary>
    public void Set(object value)
    {
        try
        {
            property!.SetValue(null, Interpret(value, property.PropertyType), Bare, null, null, null);
            Log.Info($"[DebugConsole] {Name} value changed to {Text}");
            DebugOptions.OnPropertyChanged(property.Name);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            Log.Warning($"[DebugConsole] {Name} cannot be '{value}'.");
        }
    }

    /// <summary>Changes a number by this many steps, or cycles through the choices.</summary>
    public void Move(int steps)
    {
        if (Value is Enum choice && Enum.GetNames(choice.GetType()) is var names)
            Set(names[(Array.IndexOf(names, Text) + steps % names.Length + names.Length) % names.Length]);
        else // From the text on: the value itself may be a hair off, and the hairs would add up to 1.6000001.
            Set(Convert.ToDouble(Text, CultureInfo.InvariantCulture) + steps * info.Step);
    }

    object Interpret(object value, Type type)
    {
        if (type.IsEnum)
        {
            return Enum.TryParse(type, $"{value}", ignoreCase: true, out var choice) && Enum.IsDefined(type, choice)
                ? choice
                : throw new FormatException();
        }
        if (IsNumber)
            value = Math.Clamp(Convert.ToDouble(value, CultureInfo.InvariantCulture), info.Min, info.Max);
        return Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
    }
}
