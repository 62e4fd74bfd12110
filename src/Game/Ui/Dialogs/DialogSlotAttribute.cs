namespace Kestrane.Game.Ui.Dialogs;

/// <summary>
/// Registers a dialog with <see cref="DialogController"/>: <c>[DialogSlot(DialogType.Shop)]</c>. A class can serve several
/// types; <see cref="Dialog.DialogType"/> tells which one was requested.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class DialogSlotAttribute(DialogType type) : Attribute
{
    public DialogType Type => type;

    /// <summary>Whether it replaces the default dialog in the new look.</summary>
    public bool IsRebranded { get; init; }
}
