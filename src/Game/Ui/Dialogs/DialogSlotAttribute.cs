namespace Kestrane.Game.Ui.Dialogs;

/// <summary>
/// Lets <see cref="DialogController"/> open a dialog by its type: <c>[DialogSlot(DialogType.Shop)]</c>. A class can serve several
/// types; which one it is opened as stands in <see cref="Dialog.DialogType"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class DialogSlotAttribute(DialogType type) : Attribute
{
    public DialogType Type => type;

    /// <summary>Whether it takes the place of the one that there is otherwise, for players who have the new look.</summary>
    public bool IsRebranded { get; init; }
}
