namespace Kestrane.Game.Dialogs;

/// <summary>A window that <see cref="DialogController"/> opens, and finds again by its type.</summary>
public abstract class Dialog : QVWindow
{
    public DialogType? Type { get; internal set; }
}
