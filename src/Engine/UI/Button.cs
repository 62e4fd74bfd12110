using Kestrane.Engine.Core;
using Kestrane.Engine.Interaction;

namespace Kestrane.Engine.UI;

/// <summary>Does something when it is tapped.</summary>
public sealed class Button : Control, IClickHandler
{
    /// <summary>Raised at a tap. Code can raise it too, whatever the button's state.</summary>
    public Listeners OnClick { get; } = new();

    void IClickHandler.OnClick(Touch touch)
    {
        if (IsUsable)
            OnClick.Raise();
    }
}
