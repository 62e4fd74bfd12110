using Kestrane.Engine.Core;
using Kestrane.Engine.Interaction;

namespace Kestrane.Engine.Controls;

/// <summary>Does something when it is tapped.</summary>
public class Button : Control, IClickHandler
{
    /// <summary>Raised on a tap. Code can raise it too, whatever the button's state.</summary>
    public Listeners OnClick { get; } = new();

    void IClickHandler.OnClick(Touch touch)
    {
        if (IsUsable)
            Click();
    }

    /// <summary>Handles a tap on a usable button.</summary>
    protected virtual void Click() => OnClick.Raise();
}
