using Kestrane.Engine.Core;
using Kestrane.Engine.Interaction;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;

namespace Kestrane.Engine.Controls;

/// <summary>
/// A modal dialog above everything else, which needs no scene and no running game time. Dialogs queue up and are shown one at a
/// time. The caller builds the content below its node. A routine can wait for it.
/// </summary>
public sealed class SystemDialog : Component, IWait
{
    static readonly PerGame<List<SystemDialog>> open = new(() => []);

    bool canCancel;

    /// <summary>How it was closed.</summary>
    public DialogAnswer Answer { get; private set; }

    /// <summary>Raised with the answer.</summary>
    public Listeners<DialogAnswer> OnClosed { get; } = new();

    /// <inheritdoc/>
    public bool IsOver => Answer != DialogAnswer.None;

    internal static bool IsAnyOpen => open.Value.Count > 0;

    /// <summary>Opens an empty dialog, or queues it behind those that are open.</summary>
    /// <param name="canCancel">Whether the back key and a click beside its content close it.</param>
    public static SystemDialog Show(bool canCancel = false)
    {
        var root = new Node("System dialog", GameInstance.Current.World.Persistent.Root) { ActiveSelf = false };
        root.Add(new Canvas { Match = null, TurnsWithWindow = true, SortingOrder = int.MaxValue - 1 });
        var dialog = root.Add(new SystemDialog { canCancel = canCancel });
        var beside = new Node("Beside", root).Fill();
        beside.Add(new Image { Color = new(0x1E, 0x12, 0x40, 0xC0) });
        beside.Add(new Button { HasNavigation = false, Guard = TapGuard.Leaving }).OnClick.Add(() => dialog.GoBack());
        BackKey.Add(dialog, dialog.GoBack, BackLayer.System);
        open.Value.Add(dialog);
        open.Value[0].Node.Show();
        return dialog;
    }

    /// <summary>Closes it.</summary>
    public void Close(DialogAnswer answer = DialogAnswer.Cancelled)
    {
        if (IsOver)
            return;
        Answer = answer;
        open.Value.Remove(this);
        Node.Destroy();
        if (open.Value.Count > 0)
            open.Value[0].Node.Show();
        OnClosed.Raise(answer);
    }

    bool GoBack()
    {
        if (canCancel)
            Close();
        return true;
    }
}
