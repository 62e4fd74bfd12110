using Kestrane.Engine.Controls;
using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Interaction;

/// <summary>
/// Blocks all touches and keys while it is enabled, for example during a scene change. Only a system dialog can still be
/// answered.
/// </summary>
public sealed class InputBlocker : Component
{
    static readonly PerGame<HashSet<InputBlocker>> active = new(() => []);

    internal static bool IsActive => active.Value.Count > 0 && !SystemDialog.IsAnyOpen;

    /// <inheritdoc/>
    protected internal override void OnEnabled() => active.Value.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => active.Value.Remove(this);
}
