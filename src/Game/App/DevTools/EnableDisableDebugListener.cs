namespace Kestrane.Game.App.DevTools;

/// <summary>Logs when its node is enabled or disabled, to find out what does it.</summary>
public sealed class EnableDisableDebugListener : Component
{
    /// <summary>What the log calls the object; its own name unless given.</summary>
    public string Label { get; init; } = "";

    public bool IncludeParentInfo { get; init; } = true;

    protected override void OnEnabled() => Note("enabled");

    protected override void OnDisabled() => Note("disabled");

    static string Describe(Node? node) => $"activeSelf={node?.ActiveSelf ?? false}, activeInHierarchy={node?.IsActive ?? false}";

    void Note(string change)
    {
        var label = string.IsNullOrWhiteSpace(Label) ? Node.Name : Label;
        var parent = IncludeParentInfo ? $", parent={Node.Parent?.Name ?? "<none>"} ({Describe(Node.Parent)})" : "";
        Log.Info($"[EnableDisableDebug] {label} {change}: {Describe(Node)}{parent}");
    }
}
